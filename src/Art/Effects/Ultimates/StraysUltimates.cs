using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Ultimates of beasts and rogues on the road. Players meet them often, so they are short.</summary>
static class StraysUltimates
{
    public static readonly Dictionary<int, Signature> All = new()
    {
        [2200102] = new(StillChasing.Draw, "#FBF6EA", 1),
        [2200402] = new(Landlord.Draw, "#A9C05A", .95f),
        [2200602] = new(Failed.Draw, "#FBF3DC", 1),
        [2200902] = new(BothBanks.Draw, "#FFE08A", .95f),
        [2201002] = new(Catching.Draw, "#9386A8", .9f),
        [2201202] = new(MindYourNose.Draw, "#B8392A", .95f),
        [2201602] = new(FindersKeepers.Draw, "#D8402E", .95f),
        [2201903] = new(WontLetGo.Draw, "#7F9DB5", 1),
        [2202102] = new(ByTheRules.Draw, "#A5A49C", .95f),
        [2202402] = new(WhoSneezed.Draw, "#BFE6F2", .95f),
        [2202502] = new(ThreeTimes.Draw, "#8FD0BE", .95f),
        [2202803] = new(AfterYou.Draw, "#7FA8C4", .9f),
        [2203003] = new(SmallPrint.Draw, "#F2E8D2", .85f),
        [2203102] = new(LittleFolk.Draw, "#F2C14E", .95f),
        [2203802] = new(SaltLick.Draw, "#FFFFFF", 1),
        [2204102] = new(WrongOne.Draw, "#FBF6EA", 1),
        [2204203] = new(HomeForDinner.Draw, "#5A3E8C", .95f),
        [2204403] = new(ChangePlaces.Draw, "#F2D488", 1),
        [2204602] = new(LighterNow.Draw, "#FFFBEE", .95f),
        [2204703] = new(GoodLikeness.Draw, "#221C1A", 1),
        [2204802] = new(StrokeByStroke.Draw, "#221C1A", .9f),
    };

    public static readonly SKColor Star = Ink.Hex("#FFE9B0"), Flesh = Ink.Hex("#F0B488");
}
