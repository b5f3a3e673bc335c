using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Ultimates of 牧风人.</summary>
static class WindUltimates
{
    public static readonly Dictionary<int, Signature> All = new()
    {
        [2002704] = new(AirMail.Draw, "#5FA3C8", 1.2f),
        [2002804] = new(NarrowDoor.Draw, "#F7F1E2", 1.15f),
        [2002904] = new(HeadwindAllAround.Draw, "#F2C14E", 1.1f),
        [2003005] = new(ViewFromTheTop.Draw, "#F2C14E", 1.25f),
        [2003105] = new(OneMoreStitch.Draw, "#F4F7F8", 1.15f),
        [2003205] = new(WhoseQuilts.Draw, "#34404A", 1),
        [2003305] = new(Tossed.Draw, "#565D66", 1),
    };

    public static readonly SKColor Wood = Ink.Hex("#B57B3E"), Red = Ink.Hex("#C8402E"), Star = Ink.Hex("#FFE9B0");
}
