/*
 * Maps the names of page parts to the Pictures that paint them. All is filled once, when the class
 * is initialised: boxes come from Pieces, while many other entries pair a fixed size with a
 * painter from Frames, Controls, Cells or Workshop. Those painters use fixed coordinates, so a
 * size here and the numbers in its painter must change together. Private helpers build the
 * families that differ only in an argument. Round makes a new Picture for whatever icon and colour
 * it gets, so it is called directly and has no entry in the table.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>
/// Pieces of pages, by the names that page files use. Boxes keep their borders when they are stretched; shades are stretched as a
/// whole.
/// </summary>
static class Kit
{
    /// <summary>
    /// Has to stay above All: static fields are initialised in the order they are written, and the
    /// Shade entries read this one while All is being built. It is Ink.Black without opacity, so a
    /// shade between the two changes in alpha alone.
    /// </summary>
    static readonly SKColor Clear = Ink.Black.Alpha(0);

    /// <summary>
    /// Keys are case-sensitive, and the indexer throws for a name that is missing. A name written
    /// twice here doesn't fail: the later entry silently replaces the earlier one.
    /// </summary>
    public static readonly Dictionary<string, Picture> All = new()
    {
        // boxes
        ["window"] = Pieces.Window.Picture,
        ["inset"] = Pieces.Inset.Picture,
        ["slip"] = Pieces.Slip.Picture,
        ["tooltip"] = Pieces.Tooltip.Picture,
        ["card"] = Pieces.Card.Picture,
        ["row"] = Pieces.Row.Picture,
        ["row-on"] = Pieces.RowSelected.Picture,
        ["tab"] = Pieces.Tab.Picture,
        ["tab-on"] = Pieces.TabSelected.Picture,
        ["field"] = Pieces.Field.Picture,
        ["selection"] = Pieces.Selection.Picture,
        ["bar"] = Pieces.Bar.Picture,
        ["edge"] = Pieces.Edge.Picture,
        ["button"] = Button(ButtonKind.Main),
        ["button-down"] = Button(ButtonKind.Main, ButtonState.Pressed),
        ["button-off"] = Button(ButtonKind.Main, ButtonState.Disabled),
        ["second"] = Button(ButtonKind.Second),
        ["second-down"] = Button(ButtonKind.Second, ButtonState.Pressed),
        ["plain"] = Button(ButtonKind.Plain),
        ["plain-down"] = Button(ButtonKind.Plain, ButtonState.Pressed),
        ["ribbon"] = new(160, 72, g => Frames.Ribbon(g, 80, 35, 73)) { Border = new(44, 0, 44, 0) },
        ["flag"] = new(70, 34, g => g.Shape("M2 2h66l-9 15l9 15h-66Z", Ink.Cinnabar, 4, 2)) { Border = new(12, 0, 16, 0) },
        ["header"] = new(48, 72, Frames.Header) { Border = new(16, 0, 16, 0) },
        ["track"] = new(10, 28, g => g.Line("M5 6V22", Ink.Black.Alpha(.7f), 6)) { Border = new(0, 10, 0, 10) },
        ["thumb"] = new(10, 28, g => g.Line("M5 6V22", Ink.Gold, 5)) { Border = new(0, 10, 0, 10) },

        // light and shade
        ["shade-top"] = Shade([Ink.Black, Clear]),
        ["shade-bottom"] = Shade([Clear, Ink.Black]),
        ["dusk"] = new(8, 140, g =>   // gets darker, then stays so however far it is stretched
        {
            // The blend ends at 130, above the 132 rows that the top border keeps fixed. With 4
            // more fixed at the bottom, only rows 132 to 136 stretch, and they already have the
            // final colour, so no gradient gets pulled apart.
            using var dusk = Brushwork.Blend(new(0, 0, 8, 130), [Clear, Ink.Hex("#221C1A")]);
            g.DrawRect(0, 0, 8, 140, dusk);
        })
        { Border = new(0, 132, 0, 4) },
        ["hush"] = new(334, 188, Frames.Hush),
        ["glow"] = new(128, 128, g => g.Glow(64, 64, 64, Ink.Hex("#FFC64A").Alpha(.85f))),
        ["light"] = new(128, 128, g => g.Glow(64, 64, 64, SKColors.White)),
        ["news"] = new(400, 52, Frames.News),
        ["rule"] = new(240, 8, Frames.Rule),
        ["announced"] = new(300, 54, Splash.Strip),
        ["runs"] = new(100, 100, Runs),

        // signs
        ["back"] = new(56, 56, Frames.Back),
        ["close"] = new(52, 52, Frames.Close),
        ["next"] = new(54, 54, Frames.Next),
        ["help"] = new(48, 48, Frames.Help),
        ["more"] = new(32, 32, Frames.More),
        ["dot"] = new(24, 24, Controls.RedDot),
        ["bullet"] = new(16, 18, g => g.Fill("M8 0L16 9L8 18L0 9Z", Ink.Cinnabar.Light(.15f))),
        ["grows"] = new(22, 20, g => g.Shape("M2 7h8V2l10 8l-10 8v-5H2Z", Ink.Hex("#8FE06A"), 2.4f, 0)),
        ["goes-on"] = new(24, 16, g => g.Fill("M1 1h22l-11 13Z", Ink.GoldHigh)),
        ["tip"] = new(36, 20, Frames.Tip),
        ["toggle"] = new(68, 36, g => Controls.Toggle(g, false)),
        ["toggle-on"] = new(68, 36, g => Controls.Toggle(g, true)),
        ["check"] = new(36, 36, g => Controls.Check(g, false)),
        ["check-on"] = new(36, 36, g => Controls.Check(g, true)),
        ["knob"] = new(34, 34, Controls.Knob),

        // the page over the map
        ["level"] = new(44, 44, g => g.Oval(22, 21, 18, 18, Ink.Cinnabar, 4, 3)),
        ["peg"] = new(24, 24, g => g.Oval(12, 12, 9, 9, Ink.GoldLow, 3, 2)),
        ["tired"] = new(334, 188, Frames.Tired),

        // ranks
        ["medal-1"] = Medals.Gold,
        ["medal-2"] = Medals.Silver,
        ["medal-3"] = Medals.Bronze,
        ["medal"] = Medals.Token,

        // signs on cells and charts
        ["place"] = Cell(Cells.Free),
        ["cell"] = Cell(g => Cells.Empty(g, false)),
        ["cell-locked"] = Cell(g => Cells.Empty(g, true)),
        ["locked"] = Badge("padlock", "#F0D79A"),
        ["eaten"] = Badge("chopsticks", "#C8402F"),
        ["sealed"] = Badge("wax-seal", "#D0553F"),
        ["unsealed"] = Badge("paper-knife", "#D8E0E6"),
        ["worn"] = new(58, 26, Workshop.Flag),
        ["hole"] = new(64, 64, Workshop.Hole),
        ["hole-on"] = new(72, 72, Workshop.ChosenHole),
        ["ring"] = new(230, 230, Workshop.Ring),
        ["ring-full"] = new(230, 230, Workshop.FullRing),
        ["relic"] = new(64, 64, g => MeridianChart.Relic(g, 32, 32)),

        // whole screens
        ["page"] = Ground(1334),
        ["page-wide"] = Ground(1750),
        ["page-high"] = Ground(1000),
        ["world"] = new(1334, WorldMap.High, WorldMap.Draw),
        ["card-back"] = Cards.CardBack,
    };

    static Picture Button(ButtonKind kind, ButtonState state = ButtonState.Normal) => Pieces.Button(kind, state).Picture;
    /// <summary>
    /// Cells paints for a square of Cells.Size, with the padlock and the plus centred on 64, half
    /// of 128.
    /// </summary>
    static Picture Cell(Action<SKCanvas> paint) => new(Cells.Size, Cells.Size, paint);
    /// <summary>
    /// The 750 repeats the Height constant in Frames.Ground and must follow it. Only the width
    /// varies, and the moon moves with it, 324 from the right edge: at x 1010 for 1334, at 676 for
    /// 1000.
    /// </summary>
    static Picture Ground(int width) => new(width, 750, g => Frames.Ground(g, width));
    static Picture Badge(string icon, string material) => new(32, 32, g =>
    {
        // Radius 13 around 16 leaves 3 on each side of the 32 square for the outline.
        g.Oval(16, 16, 13, 13, Ink.Lacquer, 2.4f, 0);
        g.Icon(icon, 16, 16, 19, Ink.Hex(material));
    });
    /// <summary>
    /// Colours run from top to bottom, so black first darkens the upper edge. No Border is set, so
    /// the whole gradient stretches with the picture.
    /// </summary>
    static Picture Shade(SKColor[] colors) => new(64, 64, g =>
    {
        using var shade = Brushwork.Blend(new(0, 0, 64, 64), colors);
        g.DrawRect(0, 0, 64, 64, shade);
    });

    /// <summary>A light that runs round a button.</summary>
    static void Runs(SKCanvas g)
    {
        // Arcs start at 30, 150 and 270 degrees and sweep 84 each, which leaves three equal gaps
        // of 36.
        for (int i = 0; i < 3; i++)
        {
            using var run = Brushwork.Arc(50, 50, 43, 30 + i * 120, 84);
            g.Brush(run, 8, Ink.Hex("#FFC64A"), .1f, .05f);
        }
    }

    /// <summary>A round button of lacquer and gold with an icon, for the map and for skills.</summary>
    public static Picture Round(string icon, SKColor c) => new(76, 76, g =>
    {
        // Half of the 76 square, with 3 left around the disc for its outline. The steps match the
        // disc in HeroPieces.SkillIcon, so a change of style belongs in both.
        const float Middle = 38, Radius = 35;
        using var path = Brushwork.OvalPath(Middle, Middle, Radius, Radius);
        g.Shape(path, Ink.LacquerHigh, 6, 0);
        // The light sits 10.5 above the middle, at y 27.5, and fades out over 42. The foot of the
        // disc is 45.5 away, so Clamp fills the last stretch there with plain Ink.Lacquer.
        using (var wash = new SKPaint
        {
            IsAntialias = true,
            Shader = SKShader.CreateRadialGradient(new(Middle, Middle - Radius * .3f), Radius * 1.2f,
                [Ink.Mix(c, Ink.LacquerHigh, .45f), Ink.Lacquer], SKShaderTileMode.Clamp)
        }) g.DrawPath(path, wash);
        // Drawn after the wash, which would otherwise cover its inner part: at radius 34 and width
        // 3 it spans 32.5 to 35.5.
        using (var rim = Brushwork.Pen(Ink.Gold, 3)) g.DrawCircle(Middle, Middle, Radius - 1, rim);
        g.Icon(icon, Middle, Middle - 1, Radius * 1.26f, c);
    });
}
