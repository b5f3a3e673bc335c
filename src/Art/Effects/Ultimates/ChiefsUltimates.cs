using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Ultimates of bosses. They fill the field.</summary>
static class ChiefsUltimates
{
    public static readonly Dictionary<int, Signature> All = new()
    {
        [2204903] = new(Nightfall.Draw, "#FFC45E", 1f),
        [2205003] = new(BackToBed.Draw, "#E9A0A8", 1.15f),
        [2205502] = new(OnceMore.Draw, "#C8905A", 1.2f),
        [2206102] = new(CutLoose.Draw, "#8DB552", 1.1f),
        [2206203] = new(SmashedPot.Draw, "#7D8791", 1f),
        [2206303] = new(Checkmate.Draw, "#BDB8A6", 1.4f),
        [2206402] = new(Hug.Draw, "#F8FBFD", 1f),
        [2206502] = new(SignHere.Draw, "#F6D9C6", 1.13f),
        [2206603] = new(LittleFuneral.Draw, "#FBF6EA", 1.06f),
        [2206702] = new(KeepThemLit.Draw, "#FFC24A", 1.1f),
        [2206802] = new(MovingHouse.Draw, "#B5533C", 1.2f),
        [2206903] = new(SnuffedOut.Draw, "#4A4460", 1.06f),
        [2207003] = new(WithInterest.Draw, "#B0443A", 1.05f),
    };

    public static readonly SKColor Cream = Ink.Hex("#FFF6DE"), Red = Ink.Hex("#C8402E"), Gold = Ink.Hex("#F2C14E"), Wood = Ink.Hex("#A86E3C"),
        Earth = Ink.Hex("#7A5438");

    /// <summary>Mixes the order of nine stations, so that things don't happen row by row.</summary>
    public static int Order(int i) => i * 4 % 9;

    public static readonly Cutout Smoke = new(-12, -26, 12, 4, g =>
    {
        g.Line("M0 0Q-9 -8 0 -14T0 -24", Ink.Soft, 7);
        g.Line("M0 0Q-9 -8 0 -14T0 -24", SKColors.White, 4);
    });
}
