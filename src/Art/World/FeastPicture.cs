using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>
/// The picture at the end of the story, seen from under the eaves of the shed: tables go down to the water, and all heroes and
/// people of the story sit at them.
/// </summary>
static class FeastPicture
{
    const int Width = 1334, Height = 750;
    /// <summary>Pixels painted beyond each side, for windows wider than 16 : 9.</summary>
    const int Side = 240;
    const float Middle = Width / 2;
    static readonly SKRect All = new(-Side, 0, Width + Side, Height);
    static readonly SKPoint Sun = new(846, 104);
    static readonly SKColor Wood = Ink.Hex("#C4925E"), Haze = Ink.Hex("#FFEFCB");

    /// <summary>A table across the whole picture.</summary>
    /// <param name="Y">The table's far edge in the middle of the picture.</param>
    /// <param name="Size">Scale of the guests.</param>
    /// <param name="Step">Pixels between two guests.</param>
    /// <param name="Shift">Pixels by which all seats are moved to the right.</param>
    /// <param name="Taken">Pixels on both sides of the middle that stay free for the pot and those beside it.</param>
    /// <param name="Air">Strength of the haze before the table, from 0 to 1.</param>
    sealed record Row(float Y, float Size, float Step, float Shift, float Taken, float Air)
    {
        /// <summary>Height of the table's far edge, which bends towards the viewer at both ends.</summary>
        public float Edge(float x) => Y + 30 * Size * (x - Middle) * (x - Middle) / (Middle * Middle);
        public float Deep => 78 * Size;
    }

    static readonly Row Front = new(618, .62f, 140, 24, 390, 0);
    static readonly Row[] Rows = [new(354, .19f, 46, 12, 0, .34f), new(404, .275f, 66, -20, 0, .22f), new(482, .4f, 95, 52, 145, .1f), Front];
    /// <summary>Seat beside the goose, for the child who looks after it.</summary>
    const int GooseSeat = 4;

    public static readonly Dictionary<string, Picture> Layers = new()
    {
        ["far"] = new(All.Width, Height, g => { g.Translate(Side, 0); Land(g); Light(g); }) { Border = new(0, 4, 0, 706) },
        ["eaves"] = new(All.Width, 120, g => { g.Translate(Side, 0); Eaves(g); }),
        ["guests"] = Atmosphere.Part(All, Guests, Light),
    };

    static void Guests(SKCanvas g)
    {
        Bank(g);
        var guests = Heroes.All.Values.Prepend(Folk.All["崔婶"]).Concat(Folk.All.Values).Except(Hosts).Where(who => who.Phantom == null);
        var seated = Rows.Reverse().SelectMany(Seats).OrderBy(seat => MathF.Abs(seat.X - Middle) > Middle).Zip(guests).ToLookup(s => s.First.Row);
        foreach (Row row in Rows)
        {
            using var air = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(Haze.Alpha(row.Air), SKBlendMode.SrcATop) };
            g.SaveLayer(air);
            int n = 0;
            foreach (var ((_, x), who) in seated[row].OrderByDescending(seat => MathF.Abs(seat.First.X - Middle))) Sit(g, row, x, Eating(who, n++));
            if (row == Front) Family(g);
            Table(g, row);
            g.Restore();
        }
        ZhouPengDu.Stove(g, Middle, 742, 1.5f);
        g.At(111, 736, () => StartGoose.Body(g), 1.06f);
    }

    /// <summary>Free seats of a table, from the middle outwards.</summary>
    static IEnumerable<(Row Row, float X)> Seats(Row row)
    {
        for (int i = 0; i * row.Step < Middle + Side + row.Step; i++)
            foreach (int side in i == 0 ? (int[])[1] : [-1, 1])
            {
                float away = side * i * row.Step + row.Shift;
                if (MathF.Abs(away) >= row.Taken && (row != Front || side * i != -GooseSeat)) yield return (row, Middle + away);
            }
    }

    static readonly Look[] Hosts = [.. new[] { "阿欠", "不欠", "莫还", "祝平生", "邓三更" }.Select(name => Heroes.All[name]),
        Folk.All["小豆子"], Folk.All["喝粥的客人"]];

    static readonly Posture[] Ways =
        [Postures.Carries, Postures.Laughs, Postures.Offers, Postures.Folds, Postures.Hugs, Postures.Carries.Mirrored, Postures.Proud];

    static Look Eating(Look k, int n) => k with
    {
        Tool = Tool.Bowl, Off = Tool.None, Back = Tool.None, Posture = Ways[n % Ways.Length], Facing = n % 3 == 1 ? Facing.Left : Facing.Right,
        Rest = k.Rest is Mood.Calm or Mood.Sad ? Mood.Happy : k.Rest,
    };

    static void Sit(SKCanvas g, Row row, float x, Look who, float lower = 0)
    {
        float y = row.Edge(x);
        g.Save();
        g.ClipRect(new(-Side, 0, Width + Side, y + row.Deep * .5f));
        g.At(x - 181 * row.Size, y + lower - 432 * row.Size, () => Portrait.Bust(g, who), row.Size);
        g.Restore();
    }

    static void Family(SKCanvas g)
    {
        void Place(float seat, Look who, float lower = 0) => Sit(g, Front, Middle + seat * Front.Step, who, lower);
        Look Awake(string name, Tool tool, Posture way) => Heroes.All[name] with
        {
            Tool = tool, Off = Tool.None, Back = Tool.None, Posture = way, Rest = Mood.Happy,
        };
        Look Asleep(string name) => Awake(name, Tool.Pillow, Postures.Sleeps) with { Rest = Mood.Sleepy };
        Place(-GooseSeat, Folk.All["小豆子"] with { Tool = Tool.Bowl });
        Place(2.5f, Asleep("邓三更"));
        Place(1.5f, Asleep("祝平生") with { Rest = Mood.Happy, Eyes = Eyes.Gentle });
        Place(-1.95f, Awake("不欠", Tool.None, Postures.Folds));
        Place(-1.05f, Awake("阿欠", Tool.Bowl, Postures.Carries) with { Facing = Facing.Left });
        Place(0, Awake("莫还", Tool.Ladle, Postures.Strikes), -46);
    }

    static readonly (string Name, string Colour)[] Dishes =
    [
        ("congee", "#F5F0E4"), ("dumplings", "#F0E6CE"), ("congee", "#F5F0E4"), ("braised-pork", "#B0503E"), ("pickle-congee", "#6F8A3A"),
        ("congee", "#F5F0E4"), ("dumpling-bao", "#F7EBD3"), ("noodles", "#B83A2C"), ("congee", "#F5F0E4"), ("lotus-soup", "#F0C8BC"),
    ];

    static void Table(SKCanvas g, Row row)
    {
        float s = row.Size, edge = row.Edge(-Side), dip = 2 * row.Y - edge;
        PathData Board(float from, float to) => $"M{-Side - 9} {edge + from}Q{Middle} {dip + from} {Width + Side + 9} {edge + from}"
            + $"V{edge + to}Q{Middle} {dip + to} {-Side - 9} {edge + to}Z";
        g.Fill(Board(row.Deep, row.Deep + 70 * s), Ink.Hex("#3A4A2E").Alpha(.5f), 12 * s);
        g.Shape(Board(row.Deep, row.Deep + 24 * s), Wood.Dark(.28f), 5 * s, 0);
        g.Shape(Board(0, row.Deep), Wood, 5 * s, 0);
        int n = 0;
        for (float x = -Side; x < Width + Side; x += row.Step * .56f, n++)
        {
            // Two sleepers lie here with their heads on the table.
            if (row == Front && x is > Middle - 100 and < Middle + 300) continue;
            var (dish, colour) = Dishes[n * 7 % Dishes.Length];
            g.Icon(dish, x, row.Edge(x) + row.Deep * (n % 2 == 0 ? .34f : .6f), 86 * s, Ink.Hex(colour));
        }
        if (row == Front) g.Icon("empty-bowl", Middle + 136, row.Y + 26, 34, Ink.Hex("#D0573E"));
    }

    static void Land(SKCanvas g)
    {
        Hills.Draw(g, new(-Side, 0, Width + Side, 330), Ink.Hex("#8A94A8"), 61, 4, .4f, false, new("#8FBBD0", "#FFE9C0", "#8A94A8"), behind: () =>
        {
            g.Glow(Sun.X, Sun.Y, 460, Ink.Hex("#FFE6A8").Alpha(.9f));
            g.Glow(Sun.X, Sun.Y, 130, Ink.Hex("#FFF6D8").Alpha(.95f));
            g.Dot(Sun.X, Sun.Y, 40, 40, Ink.Hex("#FFFDF0"));
        });
        Atmosphere.Mist(g, 700, 252, 900, 60, .7f, Ink.Hex("#FFF0D0"));
        using var water = Brushwork.Blend(new(0, 262, 0, 420), [Ink.Hex("#FFEBC0"), Ink.Hex("#9CCBC6"), Ink.Hex("#4F9298")], [0, .3f, 1]);
        g.DrawRect(-Side, 262, All.Width, Height - 262, water);
    }

    static void Bank(SKCanvas g)
    {
        g.At(-120, 330, () => Plants.Willow(g, 4, ZhouPengDu.Willows), 1.1f);
        g.At(1196, 326, () => ZhouPengDu.Region.Things["closed-door"].Draw(g, 1), .9f);
        g.At(1330, 340, () => Plants.Willow(g, 2, ZhouPengDu.Willows), 1.15f);
        g.At(1040, 330, () => Plants.Blossom(g, 5, Ink.Hex("#EBB0A8")), .7f);
        const string Edge = "M-260 318Q200 304 520 316T1100 310T1600 318V760H-260Z";
        g.Shape(Edge, Ink.Hex("#A9B46C"), 4, 0);
        using var soil = Ground.Paint(new(0, 0, (int)All.Width, Height - 300), ZhouPengDu.Region.Soil, 6);
        g.Inside(Edge, () => g.DrawBitmap(soil, -Side, 300, SKSamplingOptions.Default));
    }

    /// <summary>The thatched eaves with lanterns, seen from below.</summary>
    static void Eaves(SKCanvas g)
    {
        var r = new Random(3);
        foreach (float x in (float[])[-120, 560, 1040, 1290, 1480]) Props.Lantern(g, x, 36, 1.5f);
        for (float x = -Side - 10; x < Width + Side + 10; x += 7)
            g.Brush($"M{x} -12Q{x + r.Between(-4, 4)} 14 {x + r.Between(-9, 9)} {r.Between(22, 42)}", 13,
                Ink.Mix(Ink.Hex("#C2A05E"), Ink.Hex("#7A5A34"), r.Between(0, .6f)), .9f, .3f);
    }

    static void Light(SKCanvas g) => Atmosphere.Slant(g, All, Sun, Ink.Hex("#FFE2A8"), Ink.Hex("#4A3A5A"), .7f);
}
