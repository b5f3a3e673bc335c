namespace Qelmarch.Game.Tables;

/// <summary>What is wrong with a name and its number.</summary>
[Ref(typeof(ResPageValueInfo))]
static class RealNameTexts
{
    public const int NoNumber = 100275, NoName = 100276, BadNumber = 100277, BadName = 100278, NoAnswer = 100279, DontMatch = 100283;
    public const int RefusedBy20010 = 100280, RefusedBy20310 = 100281, RefusedBy400 = 100282;
}
