/*
 * Names the rows of the page text table that ask the player something; each number is the key of a
 * row, and the wording stands in the table.
 */
namespace Qelmarch.Game;

/// <summary>Questions to the player.</summary>
[Ref(typeof(ResPageValueInfo))]
static class Questions
{
    public const int Buy = 100024, RefreshGoods = 100077, BuyTry = 100113, Sweep = 100079;
    public const int CureWeakness = 100094, ReplaceMedicine = 100053, ChangeSkillSet = 100003, AbolishGong = 100297, PutInPages = 100272;
    public const int GoOnWithoutFiles = 200021, RestoreBackup = 400034, SkipBackup = 400036, AllowFiles = 400035;
    public const int BuyHostingTime = 10217;
}
