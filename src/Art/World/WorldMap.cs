/*
 * Paints the overview map, 1334 wide and `High` high, from back to front. `Draw` lays down sea and
 * coast, then soils, rivers and plants clipped to the land, then roads, places, a tint of old
 * paper and the names. The regions' ids tie it together: `Places` gives a point for an id, and
 * roads, soils, plants and names look it up there. `Random` has fixed seeds, so waves and plants
 * keep their places from one painting to the next.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>The painted map of the whole land. Pages put their buttons at the places given here.</summary>
static class WorldMap
{
    /// <summary>
    /// Points count from the top of the usual screen of 750, without the sea above it. Each id in
    /// `Regions.All` and each end in `Roads` needs an entry, or the lookup throws.
    /// </summary>
    public static readonly Dictionary<string, SKPoint> Places = new()
    {
        ["ZhouPengDu"] = new(150, 540),
        ["ShaiShuPo"] = new(178, 330),
        ["BanQiaoZhen"] = new(352, 612),
        ["GengGuLing"] = new(338, 196),
        ["CuTanWan"] = new(530, 668),
        ["FengZhengDian"] = new(474, 396),
        ["XiuShuiZhai"] = new(706, 626),
        ["QiPanTian"] = new(664, 468),
        ["TangYuanLing"] = new(566, 200),
        ["TuoLingJing"] = new(780, 288),
        ["DaoYingHu"] = new(846, 474),
        ["JunZiGou"] = new(892, 656),
        ["XuanDengZhan"] = new(1034, 540),
        ["ChenChuanTan"] = new(1182, 664),
        ["MeiYaShan"] = new(972, 318),
        ["JieGuangSi"] = new(1076, 184),
        ["WuZiYuan"] = new(1206, 316),
        ["LiangQingDu"] = new(1254, 496),
    };

    /// <summary>
    /// A pair stands here once, and its order matters: `Road` bends to the other side if the ends
    /// are swapped.
    /// </summary>
    static readonly (string From, string To)[] Roads =
    [
        ("ZhouPengDu", "ShaiShuPo"), ("ZhouPengDu", "BanQiaoZhen"), ("ShaiShuPo", "BanQiaoZhen"), ("ShaiShuPo", "GengGuLing"),
        ("BanQiaoZhen", "CuTanWan"), ("GengGuLing", "FengZhengDian"), ("CuTanWan", "FengZhengDian"), ("CuTanWan", "XiuShuiZhai"),
        ("FengZhengDian", "QiPanTian"), ("FengZhengDian", "TangYuanLing"), ("XiuShuiZhai", "QiPanTian"), ("QiPanTian", "DaoYingHu"),
        ("TangYuanLing", "TuoLingJing"), ("TuoLingJing", "DaoYingHu"), ("TuoLingJing", "MeiYaShan"), ("DaoYingHu", "JunZiGou"),
        ("JunZiGou", "XuanDengZhan"), ("XuanDengZhan", "ChenChuanTan"), ("XuanDengZhan", "MeiYaShan"), ("ChenChuanTan", "WuZiYuan"),
        ("ChenChuanTan", "LiangQingDu"), ("MeiYaShan", "JieGuangSi"), ("JieGuangSi", "WuZiYuan"), ("WuZiYuan", "LiangQingDu"),
    ];

    /// <summary>
    /// One outline for shadow, foam, land and clip, so they fit together. It begins and ends at x
    /// -40, so the land runs off the picture on the left.
    /// </summary>
    const string Coast = "M-40 150Q60 96 180 104T430 74T700 92T960 70T1200 92T1322 190Q1296 260 1330 330T1312 470Q1352 560 1290 640T1140 730"
        + "Q1060 700 980 742T760 716Q690 700 640 738T420 722Q330 690 240 726T-40 700Z";

    /// <summary>Height of the picture. The land fills the usual screen of 750; higher ones see more of the sea around it.</summary>
    public const int High = 1080;
    /// <summary>Pixels of sea above and below the usual screen.</summary>
    const int Beyond = (High - 750) / 2;

    public static void Draw(SKCanvas g)
    {
        // Moves the origin down by 165, so all that follows can use the coordinates of the usual
        // screen. The shift is not taken back here; the caller's canvas keeps it.
        g.Translate(0, Beyond);
        using (var sea = Brushwork.Blend(new(0, 0, 1334, 750), [Ink.Hex("#B4CCC4"), Ink.Hex("#8FB4B4")])) g.DrawRect(0, -Beyond, 1334, High, sea);
        var r = new Random(6);
        for (int i = 0; i < 300; i++)
        {
            float x = r.Between(0, 1334), y = r.Between(-Beyond, 750 + Beyond);
            g.Line($"M{x - 13} {y}q6 -7 13 0t13 0", SKColors.White.Alpha(.4f), 1.8f);
        }
        g.At(4, 8, () => g.Fill(Coast, Ink.Hex("#3E6468").Alpha(.5f), 8));
        // The line is 17 wide and centred on the coast. The land painted next covers the inner
        // half, which leaves about 8 pixels of foam outside.
        using (var foam = Brushwork.Pen(Ink.Hex("#E4EEE4").Alpha(.8f), 17))
        {
            using var coast = ((PathData)Coast).ToPath();
            g.DrawPath(coast, foam);
        }
        g.Shape(Coast, Ink.Hex("#E6D6AE"), 4, 0);
        g.Inside(Coast, () =>
        {
            Soils(g);
            Rivers(g);
            Wilds(g);
        });
        foreach (var (from, to) in Roads) Road(g, Places[from], Places[to]);
        // From north to south, so that a nearer place overlaps the one behind it.
        foreach (var region in Regions.All.OrderBy(x => Places[x.Id].Y)) Place(g, region, Places[region.Id]);
        // Multiplying by white changes nothing, so the middle stays clear and the edges turn
        // brown. The names come after this and keep their full colour.
        using (var old = new SKPaint
        {
            BlendMode = SKBlendMode.Multiply,
            Shader = SKShader.CreateRadialGradient(new(667, 375), 860, [SKColors.White, Ink.Hex("#F4E4C4"), Ink.Hex("#A88A64")],
                [0, .62f, 1], SKShaderTileMode.Clamp)
        }) g.DrawRect(0, -Beyond, 1334, High, old);
        foreach (var region in Regions.All) Name(g, region.Name, Places[region.Id]);
    }

    /// <summary>Colours the land of each region up to its neighbours, with wavy borders.</summary>
    static void Soils(SKCanvas g)
    {
        var places = Regions.All.Select(r => (At: Places[r.Id],
            Color: Ink.Mix(r.Dim == SKColors.White ? r.Soil.Mid : Ink.Mix(r.Soil.High, r.Dim, .45f), Ink.Hex("#EAD9B0"), .34f))).ToArray();
        using var land = Brushwork.Blank(1334, 750);
        // Rows can be painted at the same time because each writes only its own pixels. The span
        // is taken inside the lambda, as a lambda cannot capture one.
        Parallel.For(0, 750, y =>
        {
            var row = MemoryMarshal.Cast<byte, uint>(land.GetPixelSpan().Slice(y * land.RowBytes, land.RowBytes));
            for (int x = 0; x < 1334; x++)
            {
                // Noise shifts the point before distances are measured, which makes the borders
                // wavy: a cloud value of .7 moves it by 18.
                float wx = x + 90 * (Noise.Cloud(x / 90f, y / 90f, 3) - .5f), wy = y - 20 + 90 * (Noise.Cloud(x / 90f, y / 90f, 8) - .5f),
                    near = float.MaxValue, next = float.MaxValue;
                var c = SKColors.White;
                foreach (var p in places)
                {
                    // With the 20 taken off `wy`, a region's centre lies 20 above its place: for a
                    // place at y 540, at 520 before the noise.
                    float d = MathF.Sqrt((p.At.X - wx) * (p.At.X - wx) + (p.At.Y - 40 - wy) * (p.At.Y - 40 - wy));
                    // Keeps the two smallest distances. For 50, 30, 40 the pair goes from 50 alone
                    // to 30 and 50, then to 30 and 40. Their difference, here 10, shrinks to zero
                    // at a border, and the tone uses it to mark the border.
                    if (d < near)
                    {
                        next = near;
                        near = d;
                        c = p.Color;
                    }
                    else if (d < next) next = d;
                }
                float tone = .93f + .13f * Noise.Cloud(x / 40f, y / 40f, 5) - .13f * Noise.Step(5, 1.5f, next - near);
                // The tone can pass 1, so channels are capped at 255 before they are packed;
                // otherwise a bright one would spill into its neighbour. `Brushwork.Blue` and
                // `Brushwork.Red` give the byte in which a channel lies.
                row[x] = 0xff000000 | (uint)Math.Min(255, c.Blue * tone) << 8 * Brushwork.Blue | (uint)Math.Min(255, c.Green * tone) << 8
                    | (uint)Math.Min(255, c.Red * tone) << 8 * Brushwork.Red;
            }
        });
        g.DrawBitmap(land, 0, 0, SKSamplingOptions.Default);
    }

    /// <summary>Plants of each region between the places.</summary>
    static void Wilds(SKCanvas g)
    {
        var r = new Random(8);
        for (int i = 0; i < 330; i++)
        {
            // `y` grows with `i`, from 118 to about 716, so lower plants are painted over higher
            // ones. Plant 165 stands at 418.
            float x = r.Between(16, 1318), y = 118 + i / 330f * 600;
            var region = Regions.All.MinBy(k => SKPoint.Distance(Places[k.Id], new(x, y + 30)))!;
            var p = Places[region.Id];
            // Leaves a box free around each place, 82 to either side, 92 above and 56 below. The
            // test for an empty `Wild` must come before the remainder on the next line, which
            // would divide by zero.
            if (Places.Values.Any(q => MathF.Abs(q.X - x) < 82 && y > q.Y - 92 && y < q.Y + 56) || region.Wild.Length == 0) continue;
            g.At(x, y, () => OfRegion(g, region, () => region.Wild[i % region.Wild.Length](g, i % 5)), r.Between(.19f, .26f));
        }
    }

    /// <summary>Draws something of a region: without colours, if the region has none.</summary>
    static void OfRegion(SKCanvas g, Region region, Action draw)
    {
        if (region.InkOnly) Atmosphere.InInk(g, draw);
        else draw();
    }

    /// <summary>Rivers, thin at their source and broad at the sea.</summary>
    static void Rivers(SKCanvas g)
    {
        // The second river of each pair starts at a point on the first: (300, 300), (630, 300) and
        // (900, 340). Move both together. All run on to y 800, and the clip ends them at the
        // coast.
        foreach (var (d, w) in ((string, float)[])[("M430 130C350 190 400 270 300 300S300 420 240 440S100 600 60 800", 25),
            ("M300 300C400 330 330 470 270 490S280 650 210 800", 17),
            ("M690 120C600 170 690 260 630 300S560 420 590 500S640 640 610 800", 25),
            ("M630 300C740 370 740 440 770 520S800 650 780 800", 18),
            ("M880 110C920 180 850 250 900 340S960 440 940 510S1010 660 1020 800", 25),
            ("M900 340C1050 400 1120 400 1130 470S1100 560 1110 620S1080 700 1090 800", 19)])
        {
            // Three strokes make one river: a dark one that shows 2.5 pixels as a bank on either
            // side, the water, and a highlight a fifth as wide.
            g.Brush(d, w + 5, Ink.Hex("#4E7478"), .1f, 1);
            g.Brush(d, w, Ink.Hex("#9CC8C4"), .1f, 1);
            g.Brush(d, w * .2f, SKColors.White.Alpha(.55f), .1f, 1);
        }
    }

    static void Road(SKCanvas g, SKPoint a, SKPoint b)
    {
        // The control point lies beside the middle, by .14 of the road's length at right angles.
        // From (150, 540) to (178, 330) the middle (164, 435) moves to about (134.6, 431.1).
        using var line = ((PathData)$"M{a}Q{(a.X + b.X) / 2 + (b.Y - a.Y) * .14f} {(a.Y + b.Y) / 2 - (b.X - a.X) * .14f} {b}").ToPath();
        foreach (var p in Curve.Walk(line, 13))
        {
            g.Dot(p.X, p.Y + 1, 3.8f, 3, Ink.Hex("#6E4E38"));
            g.Dot(p.X, p.Y, 2.6f, 2, Ink.Hex("#F6E4BC"));
        }
    }

    static void Place(SKCanvas g, Region region, SKPoint p)
    {
        // `Horizon` needs at least three entries: the first and last stand at the sides, the third
        // in front.
        Scenery left = region.Thing(region.Horizon[0]), right = region.Thing(region.Horizon[^1]), sign = region.Thing(region.Horizon[2]);
        // Scales by area, so wide and tall things look equally big: a box of 200 by 50 has the
        // root 100, and size 112 gives 1.12. The box must not be empty.
        float Fit(Scenery s, float size) => size / MathF.Sqrt(s.Box.Width * s.Box.Height);
        OfRegion(g, region, () =>
        {
            g.At(p.X - 54, p.Y - 12, () => left.Draw(g, 2), Fit(left, 56));
            g.At(p.X + 54, p.Y - 12, () => right.Draw(g, 5), Fit(right, 56));
            g.At(p.X, p.Y, () => sign.Draw(g, 3), Fit(sign, 112));
        });
    }

    static void Name(SKCanvas g, string name, SKPoint p)
    {
        // Half the width of the lettering plus a margin of 13, so the ribbon grows with the name;
        // its notched ends take 6 of that margin.
        float half = Lettering.Width(name, 23, Fonts.Brush) / 2 + 13;
        g.Shape($"M{p.X - half} {p.Y + 4}H{p.X + half}L{p.X + half - 6} {p.Y + 18}L{p.X + half} {p.Y + 32}H{p.X - half}L{p.X - half + 6} {p.Y + 18}Z",
            Ink.Hex("#7A3A2C"), 3, 2);
        g.TextMid(name, p.X, p.Y + 18, 23, Ink.GoldHigh, Align.Centre, Fonts.Brush, 2);
    }
}
