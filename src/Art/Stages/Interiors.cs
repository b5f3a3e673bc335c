using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>
/// Rooms behind pages that are read: out of focus, half dark, with a lamp at the upper left. Little more than their colour shows
/// between the panels, so each room has another one.
/// </summary>
static class Interiors
{
    const int Wide = 1334, High = 750, Floor = 596;
    static readonly SKColor Fire = Ink.Hex("#FF9A3C"), Sun = Ink.Hex("#FFE3A0"), Candle = Ink.Hex("#FFC878");

    public static void Smithy(SKCanvas g) => Draw(g, "#6E4238", "#3E2C2A", Fire, () =>
    {
        g.Shape("M860 620V300Q1010 190 1160 300V620Z", Ink.Hex("#8A5546"), 8, 12);
        g.Shape("M920 600V440Q1010 340 1100 440V600Z", Ink.Hex("#2A1412"), 7, 0);
        g.Glow(1010, 540, 330, Fire.Alpha(.95f));
        for (int i = -2; i < 3; i++)
            g.Shape($"M{1000 + i * 34} 600Q{984 + i * 34} 530 {1010 + i * 30} {470 + i * i * 16}Q{1044 + i * 30} 540 {1034 + i * 34} 600Z",
                Ink.Hex(i % 2 == 0 ? "#FFD25E" : "#F0783A"), 0, 0);
        foreach (var (thing, x) in ((string, float)[])[("katana", 350), ("flat-hammer", 510), ("horseshoe", 670)])
            g.Icon(thing, x, 240, 130, Ink.Hex("#C2CBD0"));
        g.Line("M270 168H800", Ink.Hex("#2E2422"), 14);
        g.Shape("M420 520H690L640 560H600V620H660V660H440V620H500V560Q440 560 420 520Z", Ink.Hex("#8E9AA2"), 7, 12);
        g.Glow(560, 510, 120, Fire.Alpha(.7f));
    });

    public static void Kitchen(SKCanvas g) => Draw(g, "#B07B48", "#7A4E34", Candle, () =>
    {
        Shelf(g, 250, 700, 210, ["covered-jar", "bowl-of-rice", "honey-jar", "covered-jar", "garlic"]);
        Shelf(g, 250, 700, 340, ["bowl-of-rice", "cloth-jar", "bowl-of-rice", "amphora", "bowl-of-rice"]);
        ZhouPengDu.Stove(g, 960, 660, 3.3f);
        Props.Steam(g, 960, 300, 130, .8f);
        for (int i = 0; i < 7; i++) g.Shape($"M{770 + i * 60} 92q26 50 0 112q-26 -62 0 -112Z", Ink.Hex(i % 2 == 0 ? "#D8502E" : "#E8E0C8"), 4, 5);
    });

    public static void Library(SKCanvas g) => Draw(g, "#4E7486", "#5E4A3C", Sun, () =>
    {
        g.Shape("M160 110H470V470H160Z", Ink.Hex("#F7EBC4"), 12, 0);
        g.Line("M263 110V470M367 110V470M160 230H470M160 350H470", Ink.Hex("#7A5A40"), 8);
        g.Fill("M170 470L470 110L1000 700H560Z", Sun.Alpha(.28f), 22);
        Scenery rack = Regions.ById("ShaiShuPo").Thing("book-rack");
        for (int i = 0; i < 3; i++) g.At(700 + i * 250, 610, () => rack.Draw(g, i), 2.5f + i % 2 * .5f);
        for (int i = 0; i < 5; i++) g.Shape($"M{600 + i * 160} 84h46v{150 + i * 37 % 80}h-46Z", Ink.Hex("#F2E8CC"), 4, 4);
    });

    public static void Loft(SKCanvas g) => Draw(g, "#8E6A3E", "#5E4630", Sun, () =>
    {
        g.Line("M-40 420L520 60M1374 420L814 60M667 60V300", Ink.Hex("#4A3424"), 34);
        g.Shape("M240 130L420 90V260L240 300Z", Ink.Hex("#FFF0C0"), 10, 0);
        g.Fill("M240 300L420 90L980 700H420Z", Sun.Alpha(.34f), 24);
        g.Shape("M-40 620Q60 380 250 470Q380 520 420 640H-40Z", Ink.Hex("#E0B450"), 7, 14);
        foreach (var (x, y, size, level) in ((float, float, float, int)[])[(1010, 640, 3.2f, 3), (1240, 640, 2.4f, 1), (800, 650, 2.2f, 2)])
            g.At(x, y, () => Chests.Draw(g, level, 0), size);
        g.At(560, 640, () => Props.Crates(g, 2), 2.4f);
        for (int i = 0; i < 6; i++) g.Shape($"M{760 + i * 90} 130q34 44 0 {96 + i % 2 * 20}q-34 -56 0 -{96 + i % 2 * 20}Z", Ink.Hex("#B8503A"), 4, 5);
    });

    public static void Hall(SKCanvas g) => Draw(g, "#9A5A3C", "#6A4230", Candle, () =>
    {
        foreach (int x in (int[])[260, 1090])
        {
            g.Shape($"M{x - 130} 150H{x + 130}V450H{x - 130}Z", Ink.Hex("#7FA9A8"), 12, 0);
            g.Fill($"M{x - 124} 330Q{x} 240 {x + 124} 330V444H{x - 124}Z", Ink.Hex("#E8B98A"));
            g.Line($"M{x} 150V450", Ink.Hex("#6E3E2A"), 9);
        }
        g.Shape("M560 110H780V430H560Z", Ink.Hex("#EAD8AC"), 8, 6);
        g.Text("粥", 670, 336, 190, Ink.Cinnabar, Align.Centre, Fonts.Brush);
        for (int i = 0; i < 4; i++) Props.Lantern(g, 120 + i * 365, 84, 3.4f);
        g.Shape("M-40 560H1374V606H-40Z", Ink.Hex("#C98A52"), 6, 0);
        g.Shape("M-40 604H1374V800H-40Z", Ink.Hex("#7E4E32"), 6, 0);
        for (int i = 0; i < 9; i++) g.Icon("congee", 70 + i * 150, 540, 96, Ink.Hex("#F5F0E4"));
    });

    public static void Market(SKCanvas g) => Draw(g, "#8FB4B8", "#B59A74", Sun, () =>
    {
        Region town = Regions.ById("BanQiaoZhen");
        for (int i = 0; i < 4; i++) g.At(130 + i * 360, 560, () => town.Thing(i % 2 == 0 ? "tall-shop" : "tall-shop-west").Draw(g, i + 1), 1.5f);
        foreach (var (cloth, x) in ((string, float)[])[("#C8503A", 250), ("#E0A83E", 670), ("#4F8FA6", 1090)])
            g.At(x, 680, () => Props.Stall(g, Ink.Hex(cloth)), 3.1f);
    });

    public static void Office(SKCanvas g) => Draw(g, "#5E6A58", "#4E3C32", Candle, () =>
    {
        var random = new Random(5);
        string[] papers = ["#F2E6C4", "#E5CF9A", "#F0D8C0", "#D8E0D0"];
        for (int i = 0; i < 26; i++)
            g.At(250 + i % 9 * 122 + random.Between(-12, 12), 170 + i / 9 * 128, () =>
            {
                g.Shape("M-36 -50H36V50H-36Z", Ink.Hex(papers[i % 4]), 4, 4);
                g.Line("M-18 -30V30M0 -30V14M18 -30V26", Ink.Soft.Alpha(.7f), 5);
                g.Dot(0, -44, 7, 7, Ink.Cinnabar);
            }, turn: random.Between(-7, 7));
        g.Shape("M-40 590H1374V630H-40Z", Ink.Hex("#A8683E"), 6, 0);
        g.Shape("M-40 628H1374V800H-40Z", Ink.Hex("#6E4230"), 6, 0);
        for (int i = 0; i < 4; i++)
            g.Shape($"M{820 + i * 12} {562 - i * 30}h{230 - i * 22}v28h-{230 - i * 22}Z", Ink.Hex(i % 2 == 0 ? "#3F6478" : "#B4503C"), 5, 5);
        g.Shape("M196 596V490H224V596Z", Ink.Hex("#F5EBD8"), 4, 6);
        g.Glow(210, 460, 150, Fire.Alpha(.95f));
    });

    static void Shelf(SKCanvas g, float from, float to, float y, string[] things)
    {
        for (int i = 0; i < things.Length; i++)
            g.Icon(things[i], from + (i + .5f) * (to - from) / things.Length, y - 46, 92, Ink.Hex(i % 2 == 0 ? "#C8804A" : "#9AB0A8"));
        g.Shape($"M{from} {y}H{to}V{y + 14}H{from}Z", Ink.Hex("#5A3A2A"), 5, 3);
    }

    static void Draw(SKCanvas g, string wall, string floor, SKColor light, Action things)
    {
        const float Soft = 8, Beyond = 40;
        SKColor boards = Ink.Hex(wall), ground = Ink.Hex(floor);
        var night = Ink.Hex("#17100E");
        using (var blur = new SKPaint { ImageFilter = SKImageFilter.CreateBlur(Soft, Soft, SKShaderTileMode.Clamp) })
        {
            g.SaveLayer(blur);
            using (var wash = Brushwork.Blend(new(0, 70, 0, Floor), [boards.Dark(.3f), boards, boards.Dark(.12f)]))
                g.DrawRect(-Beyond, -Beyond, Wide + 2 * Beyond, Floor + Beyond, wash);
            for (int x = 0; x < Wide; x += 96) g.Line($"M{x} 60V{Floor}", boards.Dark(.4f).Alpha(.6f), 5);
            using (var wash = Brushwork.Blend(new(0, Floor, 0, High), [ground.Light(.16f), ground])) g.DrawRect(-Beyond, Floor, Wide + 2 * Beyond, 300, wash);
            things();
            g.Restore();
        }
        using (var dim = Brushwork.Blend(new(0, 0, Wide, High), [night.Alpha(.06f), night.Alpha(.24f), night.Alpha(.38f)], slanted: true))
            g.DrawRect(0, 0, Wide, High, dim);
        g.Glow(150, 150, 620, light.Alpha(.34f));
    }
}
