using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>阿欠 on the first picture: on the bank before dawn, with his ladle, looking back over his shoulder at the player.</summary>
static class Waiter
{
    const float Middle = 181, Low = 716, Size = .4f;
    static readonly Posture Stands = new(new(330, 404, 262, 350, Turn: -52), new(60, 430, 74, 500, Palm.Fist, 170))
    { Away = true, Lean = -3, Shoulders = 5, Nod = 3, Head = (4, 6) };
    static Look Who => Heroes.All["阿欠"] with { Back = Tool.None };

    /// <summary>The waiter alone. He stands on the middle of the lower edge.</summary>
    public static Picture Himself => On(new(-20, 0, 382, 736), new(Middle, Low), g =>
    {
        Look k = Who;
        SKColor red = BattleDress.Apron(k);
        Props.Shadow(g, 130, 22, Middle, Low, .4f);
        Legs(g, k);
        Portrait.Bust(g, k, Mood.Happy, Stands);
        g.Line("M102 536H262", k.Trim, 12);
        g.Shape("M126 268Q120 300 150 316Q190 330 226 312Q246 296 238 266Q216 292 182 294Q146 292 126 268Z", red, 4.4f, 6);
        g.Brush("M134 292Q170 314 226 298", 5, red.Dark(.4f), .3f, .1f);
    });

    /// <summary>The cloth at his neck, a picture of its own because the wind moves it.</summary>
    public static Picture Cloth => On(new(-120, 250, 190, 390), new(156, 318), g =>
    {
        g.Shape("M150 300C90 262 40 330 -30 288C-60 272 -84 282 -104 296L-88 312L-108 330"
            + "C-70 330 -50 322 -26 336C50 380 96 322 156 336Z", BattleDress.Apron(Who).Dark(.1f), 4.4f, 7);
        g.Line("M-78 288L-62 304L-82 324M-62 284L-46 302L-64 322", Ink.White, 5);
    });

    /// <summary>Two small figures who fight far out over the water.</summary>
    public static Picture Duel => new(220, 130, g =>
    {
        var far = Ink.Hex("#4A5474");
        foreach (float x in (float[])[64, 156]) g.Brush($"M{x - 24} 121H{x + 24}", 3, SKColors.White.Alpha(.8f), .1f, .1f);
        using var dusk = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(far.Alpha(.86f), SKBlendMode.SrcATop) };
        g.SaveLayer(dusk);
        g.At(62, 112, () => BattleActor.Draw(g, Heroes.All["苗半勺"], "skill1", .5f), .4f);
        g.At(160, 92, () => BattleActor.Draw(g, Heroes.All["言凿凿"], "attack3", .5f), .4f, mirror: true);
        g.Restore();
    });

    static Picture On(SKRect sheet, SKPoint pivot, Action<SKCanvas> paint) => new(sheet.Width * Size, sheet.Height * Size, g =>
    {
        g.Scale(Size);
        g.Translate(-sheet.Left, -sheet.Top);
        paint(g);
    })
    { Pivot = new((pivot.X - sheet.Left) / sheet.Width, (pivot.Y - sheet.Top) / sheet.Height) };

    static void Legs(SKCanvas g, Look k)
    {
        SKColor cloth = BattleDress.Trousers(k);
        foreach (int e in (int[])[-1, 1])
        {
            float x = Middle + e * 42, foot = x + e * 18;
            g.Shape($"M{x - 40} 500H{x + 40}Q{x + 46} 600 {foot + 26} 668H{foot - 26}Q{x - 40} 600 {x - 40} 500Z", cloth.Dark(e < 0 ? .12f : 0), 4.4f, 8);
            g.Brush($"M{x - e * 16} 560Q{x - e * 6} 600 {foot - e * 8} 650", 6, cloth.Dark(.4f).Alpha(.7f), .2f, 0);
            g.Shape($"M{foot - 29} 656H{foot + 29}L{foot + 34 + e * 10} 708Q{foot} 722 {foot - 34 + e * 10} 708Z", BattleDress.Shoes(k, e < 0), 4.4f, 5);
        }
        // his apron from behind
        g.Shape("M84 470H278L296 566Q262 580 236 570L232 520H130L126 570Q96 578 68 564Z", BattleDress.Apron(k), 4.4f, 8);
    }
}
