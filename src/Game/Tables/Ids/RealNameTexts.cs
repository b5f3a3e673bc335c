namespace Qelmarch.Game;

/// <summary>Errors when the player enters a real name and its identity number.</summary>
[Ref(typeof(ResPageValueInfo))]
static class RealNameTexts
{
    public const int NoNumber = 100275, NoName = 100276, BadNumber = 100277, BadName = 100278, NoAnswer = 100279, DontMatch = 100283;
    public const int RefusedBy20010 = 100280, RefusedBy20310 = 100281, RefusedBy400 = 100282;

    public const int Title = 110443, WaitTitle = 110444, WhoChecks = 110445, AgeIsUnknown = 110446, MayPlay = 110447, MayNotPlay = 110448;
}
