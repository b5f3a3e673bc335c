/*
 * Paints small pictures of a craft's workplace. Each public method hands the private Draw a wall
 * colour, a light colour, the icons for the shelf and a callback with the tools. Draw paints the
 * common room, runs the callback and lays the shades over the result. The callback shares Draw's
 * coordinates and its rounded clip, so a shape may run past the edges.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Workplaces: a shelf, a table, and the tools of a craft. 516 x 204, dark at the left, where names go.</summary>
static class Workplaces
{
    /// <summary>
    /// Table is the height of the table's back edge, where the boards of the wall end.
    /// </summary>
    const float Wide = 516, High = 204, Table = 158;

    public static void Stove(SKCanvas g) => Draw(g, Ink.Hex("#86543A"), Ink.Hex("#FF9A4A"), ["covered-jar", "garlic", "bowl-of-rice", "honey-jar"], () =>
    {
        g.Shape("M336 206V120H486V206Z", Ink.Hex("#B06A4C"), 4, 6);
        // Odd rows move by 16, half of a brick's 32, so the upright joints are staggered.
        for (int row = 0; row < 4; row++)
            for (int i = 0; i < 5; i++) g.Line($"M{340 + i * 32 + row % 2 * 16} {124 + row * 20}v18", Ink.Hex("#7E4634"), 2);
        for (int row = 1; row < 4; row++) g.Line($"M338 {122 + row * 20}H484", Ink.Hex("#7E4634"), 2);
        g.Shape("M380 206V176Q411 144 442 176V206Z", Ink.Hex("#2E1614"), 4, 0);
        g.Glow(411, 196, 62, Ink.Hex("#FFB04A").Alpha(.9f));
        // The middle flame is yellow and rises to 166, the outer ones to 178. Their feet at 208
        // lie below the picture's 204, so the clip cuts them off.
        for (int i = -1; i < 2; i++)
            g.Shape($"M{402 + i * 17} 208Q{396 + i * 17} 186 {410 + i * 17} {(i == 0 ? 166 : 178)}Q{422 + i * 17} 190 {418 + i * 17} 208Z",
                Ink.Hex(i == 0 ? "#F7C24E" : "#E8703A"), 2.4f, 2);
        // The pan hangs down to 130 and the stove begins at 120, so the pan has to come later to
        // lie in front.
        g.Shape("M346 84Q352 130 384 130H438Q470 130 476 84Z", Ink.Hex("#5E6468"), 4.4f, 6);
        g.Oval(411, 84, 66, 11, Ink.Hex("#F3EAD2"), 4, 0);
        g.Icon("ladle", 470, 56, 66, Ink.Hex("#B57B3E"));
    });

    public static void Oven(SKCanvas g) => Draw(g, Ink.Hex("#5E6A4C"), Ink.Hex("#D8E08A"), ["amphora", "cloth-jar", "round-potion", "covered-jar"], () =>
    {
        for (int i = 0; i < 3; i++) g.Icon("herbs-bundle", 276 + i * 46, 92, 46, Ink.Hex(i == 1 ? "#B59A4A" : "#86B060"));
        g.Icon("pestle-mortar", 304, 132, 62, Ink.Hex("#9AA39A"));
        g.Icon("medicine-pot", 424, 104, 112, Ink.Hex("#A5703F"));
    });

    public static void Anvil(SKCanvas g) => Draw(g, Ink.Hex("#5A3E3A"), Ink.Hex("#FF7A3A"), ["katana", "horseshoe", "flat-hammer", "saber-slash"], () =>
    {
        g.Glow(500, 110, 120, Ink.Hex("#FF8A3C").Alpha(.6f));
        g.Icon("gear-hammer", 334, 150, 46, Ink.Hex("#B9C0C4"));
        g.Icon("anvil-impact", 420, 106, 120, Ink.Hex("#9AA6AE"));
    });

    public static void Desk(SKCanvas g) => Draw(g, Ink.Hex("#4F5C74"), Ink.Hex("#FFD98A"), ["tied-scroll", "white-book", "book-pile", "scroll-unfurled"], () =>
    {
        g.Icon("candle-light", 478, 112, 84, Ink.Hex("#EBC052"));
        g.Icon("book-pile", 304, 128, 66, Ink.Hex("#7FA8C9"));
        g.Icon("deed", 396, 112, 102, Ink.Hex("#E5CF9A"));
    });

    public static void JadeTable(SKCanvas g) => Draw(g, Ink.Hex("#3E625C"), Ink.Hex("#A8F0D0"), ["emerald", "gems", "crystal-growth", "rupee"], () =>
    {
        g.Icon("crystal-cluster", 306, 126, 70, Ink.Hex("#7FC0A8"));
        g.Icon("stone-wheel", 420, 108, 108, Ink.Hex("#C9C0A8"));
    });

    /// <summary>
    /// The shelf takes four icons, at x 262 to 466; a fifth would be centred on 534, outside the
    /// 516.
    /// </summary>
    static void Draw(SKCanvas g, SKColor wall, SKColor light, string[] shelf, Action work)
    {
        var r = new SKRect(0, 0, Wide, High);
        using var box = Controls.RoundPath(r, 10);
        g.Inside(box, () =>
        {
            using (var plaster = Brushwork.Blend(r, [wall.Dark(.35f), wall, wall.Dark(.1f)])) g.DrawRect(r, plaster);
            for (int i = 0; i < 9; i++) g.Line($"M{i * 64 + 22} 0V{Table}", wall.Dark(.45f).Alpha(.5f), 3);
            g.Shape($"M200 50H{Wide + 10}V58H200Z", wall.Dark(.4f), 3, 2);
            // i % 2 * .5f is 0 or .5, so every second icon gets a share of brown and the row does
            // not look uniform.
            for (int i = 0; i < shelf.Length; i++) g.Icon(shelf[i], 262 + i * 68, 30, 36, Ink.Mix(wall.Light(.25f), Ink.Hex("#B57B3E"), i % 2 * .5f));
            g.Glow(412, 96, 190, light.Alpha(.42f));
            g.Shape($"M-10 {Table}H{Wide + 10}V{High + 10}H-10Z", Ink.Hex("#7A4E34"), 4, 0);
            g.Line($"M0 {Table + 5}H{Wide}", Ink.Hex("#B9845A"), 4);
            work();
            // The shades come after work, so the left side stays dark under a name whatever a
            // workplace puts there.
            g.Shade(new(0, 0, 400, High), .97f, 0, sideways: true);
            g.Shade(new(0, High - 34, Wide, High), 0, .75f);
        });
    }
}
