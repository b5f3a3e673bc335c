namespace Qelmarch.Game;

/// <summary>The two sets of skills from which the player chooses those of the main hero.</summary>
static class SkillSets
{
    /// <summary>Row of the set that the main hero uses at first.</summary>
    [Ref(typeof(ResPlayerSkillsInfo))] public const uint First = 10000;
    /// <summary>Row of the set that the main hero can use in place of the first one.</summary>
    [Ref(typeof(ResPlayerSkillsInfo))] public const uint Second = 10001;

    /// <summary>The choices for each place of a set. One skill of each place is in use.</summary>
    public static List<ResSkillData>[] PlacesOf(uint set) => TableResMgr.GetRecordById<ResPlayerSkillsData>(set)?.Places ?? [];

    /// <summary>All skills of a set in the order in which the main hero gets them: normal attacks first.</summary>
    public static IEnumerable<uint> SkillsOf(uint set) => TableResMgr.GetRecordById<ResPlayerSkillsData>(set) is not { } row ? [] :
        ((List<ResSkillData>[])[row.NormalSkillList, row.AoyiSkillList, row.ChaseSkillList, row.NativeOneSkillList, row.NativeTwoSkillList])
        .SelectMany(static skills => skills).Select(static skill => skill.data.id);

    public static bool Holds(uint set, uint skillId) => PlacesOf(set).Any(place => place.Exists(skill => skill.data.id == skillId));

    /// <summary>True when one of the sets holds both skills: they can be used together.</summary>
    public static bool HoldTogether(uint skillId, uint other) =>
        Holds(First, skillId) && Holds(First, other) || Holds(Second, skillId) && Holds(Second, other);

    /// <summary>Name of the set to which a skill belongs.</summary>
    public static string NameOf(uint skillId) => GameUtil.GetText(Holds(Second, skillId) ? Words.SecondSet : Words.FirstSet);
}
