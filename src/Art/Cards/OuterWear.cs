/*
 * Paints what a figure wears over the robe, and marks on its chest, as shapes on a sheet whose
 * middle is column 181. PortraitBody calls Behind before hair, robe and arms, and Front after the
 * upper arms but before the head and forearms, so the order of calls decides what covers what.
 * Both run under the chest's matrix, so the two halves of a cloak lean and widen together. Vat
 * runs near the end, outside that matrix, in place of knees, forearms and hands.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Things worn over the robe: aprons, cloaks, fur, armour, and a vat.</summary>
static class OuterWear
{
    static readonly SKColor Lilac = Ink.Hex("#CFA6D6");

    public static void Behind(SKCanvas g, Look k)
    {
        if (k.Over == Over.Cloak)
            g.Shape("M104 300Q40 312 8 400Q-4 460 -6 530H368Q364 460 352 400Q322 312 258 300Z", k.Trim.Dark(.3f), 4.4f, 0);
    }

    /// <summary>
    /// Shapes clipped to `robe` end at its edge, while those drawn outside the clip can also cover
    /// the upper arms. The caller owns the path and skips this call for postures that are Away.
    /// </summary>
    public static void Front(SKCanvas g, Look k, SKPath robe)
    {
        // Values without a case, such as Sleeves and Vat, add nothing here. The marks below the
        // switch are still drawn, on top of whatever was worn.
        switch (k.Over)
        {
            case Over.Apron:
                var cloth = BattleDress.Apron(k);
                g.Inside(robe, () =>
                {
                    g.Band("M126 372Q108 330 118 286M238 372Q256 330 244 288", cloth, 12, false);
                    g.Shape("M116 366Q181 380 248 366L262 530H100Z", cloth, 4, 6);
                    g.Line("M122 380Q181 393 243 380", cloth.Dark(.35f), 2.4f);
                    g.Shape("M142 424H222V478Q181 490 142 478Z", cloth.Light(.12f), 3, 3);
                    g.Line("M148 430v40M216 430v40", cloth.Dark(.3f), 2);
                });
                break;
            case Over.Waiter:
                var red = BattleDress.Apron(k);
                g.Inside(robe, () =>
                {
                    g.Shape("M60 420Q181 440 302 420V540H60Z", red, 4, 6);
                    g.Line("M80 436Q181 455 282 436", red.Dark(.35f), 2.4f);
                });
                g.Shape("M146 322L120 364L136 380L162 370L166 322Z", red, 3.8f, 5);
                g.Line("M126 354L141 368L163 358", Ink.White, 4);
                g.Shape("M124 270Q110 300 140 318Q181 344 226 318Q252 300 238 268Q222 298 181 302Q142 298 124 270Z", red, 4, 6);
                g.Brush("M132 294Q160 322 200 320M140 310Q176 330 208 322", 4, red.Dark(.4f), .3f, .1f);
                g.Oval(154, 321, 17, 14, red.Light(.06f), 3.8f, 4);
                break;
            case Over.Cloak:
                // The factor e mirrors the shape about column 181: an offset of 58 gives column
                // 123 on the left and 239 on the right.
                foreach (int e in (int[])[-1, 1])   // only the collar lies in front of the arms
                    g.Shape($"M{181 + e * 58} 288Q{181 + e * 122} 292 {181 + e * 144} 368Q{181 + e * 116} 392 {181 + e * 82} 376"
                        + $"Q{181 + e * 78} 340 {181 + e * 50} 318Z", k.Trim, 4.4f, 7);
                g.Band("M122 312Q181 344 240 312", Ink.Gold, 5);
                g.Oval(120, 311, 12, 12, Ink.Gold, 4, 3);
                g.Oval(242, 311, 12, 12, Ink.Gold, 4, 3);
                break;
            case Over.StrawCape:
                var straw = BattleDress.Straw;
                var under = new Lock[17];
                var upper = new Lock[13];
                // The row rises by a sine towards the middle: lock 8 starts at row 320, lock 0
                // near 362. The remainder varies the fourth value from 120 to 139 without chance,
                // so a redraw looks the same.
                for (int i = 0; i < 17; i++)
                    under[i] = new(45 + i * 17, 366 - 46 * MathF.Sin((i + .5f) / 17 * MathF.PI), (i - 8) * 1.6f, 120 + i * 7 % 20, 28, 3);
                for (int i = 0; i < 13; i++)
                    upper[i] = new(70 + i * 18.5f, 318 - 14 * MathF.Sin((i + .5f) / 13 * MathF.PI), (i - 6) * 5, 78 + i * 11 % 18, 28, 3);
                // The darker lower layer comes first, so that the upper one overlaps it.
                g.Locks(straw.Dark(.15f), 4, under);
                g.Hair(straw, 4, "M112 288Q181 334 250 288L300 328Q181 360 60 328Z", upper);
                g.Band("M114 292Q181 342 248 292", Pencil.Hemp, 10, false);
                break;
            case Over.Fleece: Fleece(g); break;
            case Over.Armour:
                var plank = BattleDress.Plank;
                g.Inside(robe, () =>
                {
                    // Four planks start at rows 352, 396, 440 and 484. They are 42 high at the
                    // sides but 44 apart, and the outlines fill the gap.
                    for (int i = 0; i < 4; i++)
                    {
                        float y = 352 + i * 44;
                        g.Shape($"M84 {y}Q181 {y + 12} 280 {y}L286 {y + 42}Q181 {y + 56} 78 {y + 42}Z", plank.Dark(i % 2 * .14f), 4, 6);
                        g.Line($"M104 {y + 20}q30 6 60 4M190 {y + 26}q36 0 70 -6", plank.Dark(.45f), 2);
                        foreach (int x in (int[])[96, 266]) g.Oval(x, y + 20, 5, 5, Pencil.Steel, 2.6f, 1);
                    }
                });
                // Counts down so that the upper shoulder plates overlap the lower, darker ones.
                // They stay outside the robe's clip because they reach over the arms.
                foreach (int e in (int[])[-1, 1]) for (int i = 2; i >= 0; i--)
                    g.Shape($"M{181 + e * 76} {302 + i * 22}Q{181 + e * 130} {292 + i * 24} {181 + e * 170} {348 + i * 28}"
                        + $"Q{181 + e * 126} {330 + i * 28} {181 + e * 82} {340 + i * 20}Z", Pencil.Iron.Dark(i * .12f), 4, 5);
                break;
            case Over.Quilt:
                // One closed outline: down the left, along the hem, up the right and back around
                // the front opening. The robe shows there, between columns 132 and 230 at the hem.
                using (var quilt = ((PathData)("M92 286Q20 300 2 420V530H360V420Q342 300 268 286Q250 306 262 340Q246 420 230 530H132Q116 420 100 340"
                    + "Q112 306 92 286Z")).ToPath())
                {
                    g.Shape(quilt, Lilac, 4.4f, 9);
                    g.Inside(quilt, () =>
                    {
                        // Remainders scatter the blossoms evenly but repeatably: number 7 lands at
                        // column 10 + 371 % 350 = 31 and row 308 + 259 % 190 = 377.
                        for (int i = 0; i < 26; i++) BattleDress.Blossom(g, 10 + i * 53 % 350, 308 + i * 37 % 190, 9);
                        g.Line("M84 300Q90 410 120 530M278 300Q272 410 242 530", Ink.White, 8);
                    });
                }
                break;
            case Over.Padding:
                g.Inside(robe, () =>
                {
                    g.Shape("M82 322Q181 372 280 322L290 530H72Z", k.Trim, 4.4f, 8);
                    // Seams spread towards the hem by a fifth of their distance from the middle:
                    // 118 ends at 105.4, 244 at 256.6.
                    foreach (int x in (int[])[118, 150, 212, 244])
                        g.Line($"M{x} 340Q{x + (x - 181) * .1f} 430 {x + (x - 181) * .2f} 530", k.Trim.Dark(.35f), 3);
                });
                g.Shape("M206 372H262V412H206Z", Ink.White, 3.4f, 2);
                g.Sign("陪练", 234, 400, 23, Pencil.Red, Fonts.Bold);
                g.Line("M234 372V346", Pencil.Red, 3);
                break;
        }
        if (k.Mark == Mark.Footprints)
            foreach (var (x, y, turn) in ((float, float, float)[])[(100, 338, -24), (262, 334, 28)]) g.At(x, y, () =>
            {
                g.Dot(0, 8, 13, 21, Ink.Hex("#5A4636").Alpha(.75f));
                // Four toes, of which the middle two sit 4 pixels higher.
                for (int i = 0; i < 4; i++) g.Dot(-10 + i * 6.6f, -18 - (i is 1 or 2 ? 4 : 0), 3.6f, 4.4f, Ink.Hex("#5A4636").Alpha(.75f));
            }, turn: turn);
        if (k.Mark == Mark.Handprint)   // a handprint of five drops
            foreach (var (x, y, r) in ((float, float, float)[])[(150, 372, 6), (163, 356, 7), (180, 352, 7.4f), (196, 360, 6.4f), (204, 382, 7.6f)])
                g.Dot(x, y, r, r * 1.25f, Ink.Black.Alpha(.9f));
        if (k.Mark == Mark.Shells)
            for (int i = 0; i < 9; i++)
            {
                // The angle runs from -1.1 to 1.1 radians, so shell 4 hangs lowest, at (181, 358),
                // and the ends sit near row 322. The turn of -a * 50 points the lower ends away
                // from the neck.
                float a = (i / 8f - .5f) * 2.2f, x = 181 + MathF.Sin(a) * 74, y = 292 + MathF.Cos(a) * 66;
                g.At(x, y, () =>
                {
                    g.Shape("M0 -9Q14 -8 12 6L0 13L-12 6Q-14 -8 0 -9Z", i % 2 == 0 ? Ink.White : Ink.Hex("#E8B8A0"), 3, 2);
                    g.Line("M0 -7V10M-6 -5L-2 10M6 -5L2 10", Ink.Hex("#A8806A"), 1.6f);
                }, turn: -a * 50);
            }
    }

    static void Fleece(SKCanvas g)
    {
        var wool = BattleDress.Wool;
        using var all = new SKPath();
        using var curls = new SKPathBuilder();
        for (int row = 0; row < 2; row++)
            for (int i = 0; i < 11 + row * 2; i++)
            {
                // Dividing by one less than the row's count puts the last curl at +.5, which keeps
                // the arc symmetric. Neighbours lie closer than an oval's radius, so the wool has
                // no gaps.
                float a = (i / (10f + row * 2) - .5f) * (2.9f - row * .12f), x = 181 + MathF.Sin(a) * (74 + row * 34),
                    y = 262 + MathF.Cos(a) * (60 + row * 32);
                using var curl = Brushwork.OvalPath(x, y, 26, 25);
                // Uniting the ovals leaves one outline around the whole fleece instead of lines
                // between curls.
                all.Op(curl, SKPathOp.Union, all);
                curls.MoveTo(x - 9, y);
                curls.QuadTo(x - 4, y + 11, x + 4, y + 4);
                curls.QuadTo(x + 8, y - 5, x - 1, y - 5);
            }
        g.Shape(all, wool, 4.4f, 6);
        // The strokes are drawn after the wool, which would otherwise cover them.
        using var drawn = curls.Detach();
        using var pen = Brushwork.Pen(wool.Dark(.24f), 2.4f);
        g.DrawPath(drawn, pen);
    }

    /// <summary>A vat, from which its owner looks out.</summary>
    public static void Vat(SKCanvas g)
    {
        var clay = BattleDress.Clay;
        g.Shape("M8 346Q-44 440 0 540H362Q406 440 354 346Z", clay, 5, 12);
        // The rim overlaps the top of the vat's body. PortraitBody puts the fingers at row 338 to
        // match it, so the two must move together.
        g.Shape("M-10 322Q181 352 372 322L366 354Q181 386 -4 354Z", clay.Dark(.2f), 5, 6);
        g.Line("M10 340Q181 366 352 340", clay.Light(.3f), 4);
        g.Shape("M181 366L227 410L181 454L135 410Z", Pencil.Red, 4, 5);
        g.Sign("缸", 181, 427, 46, Ink.GoldHigh);
    }
}
