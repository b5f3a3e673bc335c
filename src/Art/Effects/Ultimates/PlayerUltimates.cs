using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Ultimates of the main hero 阿欠, with ladle and ledger.</summary>
static class PlayerUltimates
{
    public static readonly Dictionary<int, Signature> All = new()
    {
        [2000011] = new(DinnerTime.Draw, "#FFFBEE", 1.2f),
        [2000012] = new(SomeForEverybody.Draw, "#79B356", 1.15f),
        [2000013] = new(EightyOneBowls.Draw, "#F2C14E", 1.15f),
        [2000061] = new(Count.Draw, "#F2C14E", 1.2f),
        [2000062] = new(OldStory.Draw, "#D9BC82", 1.2f),
        [2000063] = new(SkyOfDebts.Draw, "#F2C14E", 1.2f),
    };

    public static readonly SKColor Wood = Ink.Hex("#B57B3E");
}
