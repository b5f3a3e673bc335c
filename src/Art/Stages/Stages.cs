/*
 * Collects the painted backgrounds and props under string keys, so that a caller needs only All
 * and a name. Each entry pairs a size with a paint delegate, and small factories supply what
 * groups of entries share: page size, pivot, margin, or a shift of the origin. Backgrounds and
 * panels are painted in coordinates of a page of 1334 x 750, most props around a point of their
 * own, and the factories translate between these and the picture's own corner. A new prop
 * therefore needs a factory that matches the coordinates its painter uses.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Backgrounds of pages that are mostly a picture, and the things that stand on them.</summary>
static class Stages
{
    static Picture Screen(Action<SKCanvas> paint) => new(1334, 750, paint);

    /// <summary>A picture that is placed by its lower edge, so that this edge stays in sight in wide windows.</summary>
    static Picture Standing(Action<SKCanvas> paint) => new(1334, 750, paint) { Pivot = new(.5f, 1) };

    /// <summary>
    /// A background that is painted from below the page's header on. The 70 pixels above repeat its upper edge mirrored: high windows
    /// show them.
    /// </summary>
    static Picture UnderHeader(Action<SKCanvas> paint) => Screen(g =>
    {
        // The painter runs twice, so it must give the same result both times, for example by
        // seeding its random numbers with a constant; otherwise the mirrored strip wouldn't meet
        // the picture at y 70.
        const float Top = 70;
        g.Save();
        g.ClipRect(new(0, 0, 1334, Top));
        // Shift and flip together send y to 140 - y: the row at 70 stays in place and the row at
        // 140 lands on 0. The order matters, since a shift after the flip would go upwards.
        g.Translate(0, 2 * Top);
        g.Scale(1, -1);
        paint(g);
        g.Restore();
        // This pass isn't clipped, so whatever a painter draws above y 70 covers the mirrored
        // strip.
        paint(g);
    });

    /// <summary>Panel beside a column of tabs, in a gold edge: the part of the page from (168, 88) to (1310, 730).</summary>
    static Picture Panel(Action<SKCanvas> paint) => new(1150, 650, g =>
    {
        // The box measures 1142 x 642; the picture is 8 larger each way, which leaves a margin of
        // 4 on every side for the half of the edge that falls outside the box.
        var r = new SKRect(168, 88, 1310, 730);
        using var box = Controls.RoundPath(r, 12);
        // Moves the corner (168, 88) to (4, 4), so that painters can go on using page coordinates.
        g.Translate(4 - r.Left, 4 - r.Top);
        g.Shape(box, Ink.Lacquer, 6, 0);
        g.Inside(box, () => paint(g));
        // The rim comes last, because its inner half lies over the painted contents.
        using var rim = Brushwork.Pen(Ink.Gold, 2.6f);
        g.DrawPath(box, rim);
    })
    { Bleed = 4 };

    /// <summary>Panel without an edge, with a strip above that only high windows show.</summary>
    static Picture HighPanel(Action<SKCanvas> paint) => new(1142, 642 + Errands.Above, g =>
    {
        // Page point (168, 88) lands at (0, Errands.Above), and what is painted higher than y 88
        // fills the strip. The page's y 730 falls on the lower edge, where the pivot is.
        g.Translate(-168, Errands.Above - 88);
        paint(g);
    })
    { Pivot = new(.5f, 1) };

    /// <summary>
    /// A picture of a thing that stands or hangs at a point, with the room that it takes to the left, above, to the right and below.
    /// </summary>
    static Picture Around(float left, float top, float right, float bottom, Action<SKCanvas> paint) =>
        new(left + right, top + bottom, g =>
        {
            // The painter's origin and the pivot are the same point, once in units and once as a
            // fraction. For the landing, 136, 24, 136 and 60 give a picture of 272 x 84 with its
            // pivot at (.5, .286). Neither sum may be zero, as the pivot divides by them.
            g.Translate(left, top);
            paint(g);
        })
        { Pivot = new(left / (left + right), top / (top + bottom)) };

    /// <summary>
    /// Built as a whole when the class is first used, so an exception in one entry makes all of
    /// them unreachable. The indexer form lets a repeated key silently replace the earlier entry,
    /// and looking up an unknown key with the indexer throws. Entries that translate inline cut a
    /// window out of a larger drawing: "boss-pot" shows what BossWeek.Pot paints from (-2, 384) on.
    /// </summary>
    public static readonly Dictionary<string, Picture> All = new()
    {
        ["tavern"] = UnderHeader(Tavern.Room),
        ["tavern-table"] = Screen(Tavern.Table),
        ["training"] = UnderHeader(TrainingYard.Draw),
        ["island"] = UnderHeader(MirrorLake.Draw),
        ["practice"] = UnderHeader(CloudTerrace.Draw),
        ["heat-road"] = UnderHeader(HeatRoad.Draw),
        ["dice"] = UnderHeader(DiceTable.Wall),
        ["dice-table"] = Around(93, 75, 1427, 825, DiceTable.Draw),
        ["sign-in"] = Panel(Welfare.LongTable),
        ["saved"] = Panel(g => Welfare.Savings(g, true)),
        ["saved-today"] = Panel(g => Welfare.Savings(g, false)),
        ["errand-road"] = HighPanel(Errands.Road),
        ["errand-tower"] = HighPanel(Errands.Tower),
        ["errand-gates"] = HighPanel(Errands.Wall),
        ["sealed-gate"] = new(590, 750, SealedPlaces.MoonGate),
        ["sealed-wall"] = UnderHeader(SealedPlaces.Wall),
        ["tower-stair"] = Screen(SealedPlaces.TowerStair),
        ["smithy"] = Screen(Interiors.Smithy),
        ["kitchen"] = Screen(Interiors.Kitchen),
        ["library"] = Screen(Interiors.Library),
        ["loft"] = Screen(Interiors.Loft),
        ["hall"] = Screen(Interiors.Hall),
        ["market"] = Screen(Interiors.Market),
        ["office"] = Screen(Interiors.Office),
        ["kites"] = Standing(KiteMeadow.Draw),
        ["notices"] = new(1334, 900, NoticeBoard.Draw),
        ["newspaper-wall"] = Screen(Newspaper.Wall),
        ["newspaper"] = new(900, 600, Newspaper.Paper),
        ["tower-chest"] = new(440, 330, g => { g.Translate(220, 300); g.Scale(2.9f); Chests.Draw(g, 4, 0); }),
        ["rays"] = Screen(Rays),

        ["day"] = new(1286, 214, DayStrip.Draw),
        ["ledger"] = new(992, 650, Ledger.Draw) { Border = new(0, 234, 0, 344) },
        ["booklet"] = new(Ledger.BookletWidth, Ledger.BookletHeight, Ledger.Booklet) { Border = new(0, 56, 0, Ledger.BookletHeight - 132) },
        ["slip"] = new(356, 74, g => Ledger.Slip(g, false)),
        ["slip-on"] = new(356, 74, g => Ledger.Slip(g, true)),
        ["regulars"] = new(636, 642, g => Booth.Draw(g, "ZhouPengDu", "木小刨", "葛三碗", "姜嫩")) { Border = Cards.Sky(642, .11f) },
        ["rare-guests"] = new(636, 642, g => Booth.Draw(g, "CuTanWan", "霍嗖嗖", "汤小圆", "颜翻天")) { Border = Cards.Sky(642, .11f) },
        ["debt-wall"] = new(440, 642, Notes.Wall) { Border = new(0, 24, 0, 600) },
        ["debt"] = new(440, 642, Notes.Debt),
        ["title"] = new(420, 210, Title.Draw),

        ["stove"] = Workplace(Workplaces.Stove),
        ["oven"] = Workplace(Workplaces.Oven),
        ["anvil"] = Workplace(Workplaces.Anvil),
        ["desk"] = Workplace(Workplaces.Desk),
        ["jade-table"] = Workplace(Workplaces.JadeTable),

        ["landing"] = Around(136, 24, 136, 60, MirrorLake.Landing),
        ["cushion"] = Around(130, 28, 130, 48, CloudTerrace.Cushion),
        ["incense"] = Around(22, 98, 22, 14, CloudTerrace.Incense),
        ["bowl"] = Around(66, 50, 66, 18, g => Welfare.Bowl(g, true)),
        ["bowl-empty"] = Around(66, 50, 66, 18, g => Welfare.Bowl(g, false)),
        ["parcel-red"] = Parcel("#A8483A"),
        ["parcel-blue"] = Parcel("#466F86"),
        ["parcel-green"] = Parcel("#718C4A"),
        ["parcel-gold"] = Parcel("#B48534"),
        ["awning-red"] = Awning("#B4503C"),
        ["awning-blue"] = Awning("#4F7F96"),
        ["awning-green"] = Awning("#7F9A55"),
        ["awning-gold"] = Awning("#C9973F"),
        ["gate-1"] = Gate("#7A7A8E", false),
        ["gate-1-open"] = Gate("#7A7A8E", true),
        ["gate-2"] = Gate("#6A7FA8", false),
        ["gate-2-open"] = Gate("#6A7FA8", true),
        ["gate-3"] = Gate("#A8566A", false),
        ["gate-3-open"] = Gate("#A8566A", true),
        ["gate-4"] = Gate("#A88460", false),
        ["gate-4-open"] = Gate("#A88460", true),
        ["cup"] = Around(140, 134, 140, 48, g => Dice.Cup(g, 114)),
        ["dish"] = Around(140, 40, 140, 48, g => Dice.Dish(g, 114)),
        ["big"] = new(470, 240, g => DiceTable.Side(g, true, false)),
        ["big-on"] = new(470, 240, g => DiceTable.Side(g, true, true)),
        ["small"] = new(470, 240, g => DiceTable.Side(g, false, false)),
        ["small-on"] = new(470, 240, g => DiceTable.Side(g, false, true)),
        ["boss-pot"] = new(412, 370, g => { g.Translate(2, -384); BossWeek.Pot(g); }),
        ["debts"] = new(360, 652, g => { g.Translate(-24, -98); BossWeek.Board(g); }),
        ["tally-1"] = Tally(1),
        ["tally-2"] = Tally(2),
        ["tally-3"] = Tally(3),
        ["tally-4"] = Tally(4),
        ["tally-5"] = Tally(5),
        ["station"] = Station(72, 26, Ink.Black.Alpha(.24f), Ink.Paper.Alpha(.85f), 2.6f),
        ["station-on"] = Station(80, 30, Ink.Hex("#FFC64A").Alpha(.6f), Ink.Hex("#FFE08A"), 5),
        ["ink-door"] = new(667, 375, InkDoor),
        ["waiter"] = Waiter.Himself,
        ["waiter-cloth"] = Waiter.Cloth,
        ["duel"] = Waiter.Duel,
        ["hearsay"] = new(1334, WorldMap.High, KnownLands.Draw),
        ["mist-1"] = Mist(1),
        ["mist-2"] = Mist(2),
        ["mist-3"] = Mist(3),
        ["kite-red"] = Kite("#D0573E"),
        ["kite-gold"] = Kite("#E8B43C"),
        ["kite-green"] = Kite("#5F9A8A"),
        ["kite-violet"] = Kite("#7F6AA8"),
        ["kite-blue"] = Kite("#4F86B0"),
    };

    /// <summary>Ink strokes from the left that cover half the screen, with frayed ends.</summary>
    static void InkDoor(SKCanvas g)
    {
        const int Strokes = 11;
        var random = new Random(6);
        // The solid part reaches x 540 and the strokes start at 440, so their beginnings are
        // hidden and only the ends show.
        g.Fill("M0 0H540V375H0Z", Ink.Black);
        for (int i = 0; i < Strokes; i++)
        {
            // Centres lie about 34 apart, from y 17 to 358, less than the thinnest stroke of 40,
            // so neighbours overlap. The ends stay short of the picture's width of 667.
            float y = (i + .5f) * 375 / Strokes, far = random.Between(590, 660), sink = random.Between(-9, 9);
            g.Brush($"M440 {y}Q540 {y + sink} {far} {y - sink * .4f}", random.Between(40, 56), Ink.Black, 1, .55f, random);
            // Strokes 1, 4, 7 and 10 get a drop. All numbers come from one sequence, so an added
            // or reordered draw changes everything after it.
            if (i % 3 == 1) g.Dot(far + random.Between(-4, 8), y + random.Between(-12, 12), random.Between(2, 5), random.Between(2, 4), Ink.Black);
        }
    }

    /// <summary>Rays behind a prize in the middle of the screen.</summary>
    static void Rays(SKCanvas g)
    {
        Atmosphere.Rays(g, 667, 366, 760, Ink.GoldHigh.Alpha(.22f));
        g.Glow(667, 366, 460, Ink.Hex("#FFC64A").Alpha(.5f));
    }

    /// <summary>
    /// The size follows from the ranges in KnownLands.Mist: centres from 56 to 184 with half widths
    /// up to 56 span 0 to 240.
    /// </summary>
    static Picture Mist(int seed) => new(240, 124, g => KnownLands.Mist(g, seed));
    static Picture Workplace(Action<SKCanvas> paint) => new(516, 204, paint);
    static Picture Tally(int strokes) => new(80, 80, g => BossWeek.Tally(g, strokes));
    static Picture Gate(string wood, bool open) => Around(200, 230, 200, 10, g => Errands.Gate(g, wood, open));
    /// <summary>
    /// The colour is parsed when the picture is painted, not when All is built.
    /// </summary>
    static Picture Parcel(string cloth) => new(262, 316, g => Welfare.Parcel(g, Ink.Hex(cloth)));
    static Picture Awning(string cloth) => new(524, 50, g => Welfare.Awning(g, Ink.Hex(cloth)));
    /// <summary>
    /// The kite reaches from -104 to the tail's end at 186 and 92 to either side; the room given
    /// here leaves some space for outlines.
    /// </summary>
    static Picture Kite(string color) => Around(100, 110, 100, 192, g => KiteMeadow.Kite(g, Ink.Hex(color)));

    /// <summary>Oval on the ground that marks a station in a fight.</summary>
    static Picture Station(float wide, float high, SKColor ground, SKColor edge, float line) => new(2 * wide + 6, 2 * high + 6, g =>
    {
        using SKPaint wash = Brushwork.Wash(ground), pen = Brushwork.Pen(edge, line);
        // The centre is 3 further in than the radii, so an edge line may be up to 6 wide: the
        // widest here, 5, sticks out by 2.5.
        g.DrawOval(wide + 3, high + 3, wide, high, wash);
        g.DrawOval(wide + 3, high + 3, wide, high, pen);
    });
}
