/*
 * Names text ids for growing, training, dressing and tempering heroes. Constants stand for one id
 * each, except `FirstGroup`, whose `Last` of 4 makes it the start of a run: the fifth group is
 * 110630 + 4 = 110634.
 */
namespace Qelmarch.Game;

/// <summary>Texts on the pages of heroes.</summary>
[Ref(typeof(ResPageValueInfo))]
static class HeroTexts
{
    // Growth
    public const int WaitsFor = 110601, NextLevelAdds = 110602, SkillNeedsRising = 110603, TeamCantGrow = 110604, Progress = 110605;
    public const int MostMaterials = 110606;

    // Skills
    public const int Energy = 110607, ChaseExplained = 110608, SkillInUse = 110609, SkillFactor = 110902;

    // Martial arts
    public const int NoGongBooks = 110610, LearnsGong = 110611, GongGain = 110612, Layer = 110613, PagesAdd = 110614;
    public const int TryNextLayer = 110615, BookIsGone = 110616, PointNeedsLayer = 110617, PointIsAtItsTop = 110618;
    public const int PointNeedsOthers = 110619;
    public const int PageAdds = 110912, ChosenPagesAdd = 110913, PagesLeft = 110914, TopLayer = 110915, AbolishTitle = 110920;
    public const int LowGong = 110916, MiddleGong = 110917, HighGong = 110918, TopGong = 110919;

    // Equipment
    public const int NoDuskfang = 110620, NoJade = 110621, NothingToWear = 110622, Dressed = 110623, NothingBetter = 110624;
    public const int AskForOutfit = 110625, OutfitHas = 110626, OutfitIsEmpty = 110627, OutfitTitle = 110901;

    // Tempering
    public const int Temper = 110635, BreakThrough = 110636, RiseChance = 110911;
    /// <summary>
    /// `MostOfMaterial` is another row than `MostMaterials` (110606) above, so a change to one
    /// leaves the other as it was.
    /// </summary>
    public const int MaterialAdds = 110905, ChosenMaterialsAdd = 110906, MostOfMaterial = 110904, AskToUseMaterials = 110907;
    public const int QiHeld = 110908, QiNeeded = 110909, ExtraQi = 110910;

    /// <summary>
    /// The run of groups begins right after `CritDamage` at 110629 and ends right before `Temper`
    /// at 110635, so a sixth group doesn't fit without moving ids.
    /// </summary>
    public const int KnownHero = 110628, CritDamage = 110629, DamageReduction = 110903;

    // The first of five groups of travellers; the others follow.
    [Ref(typeof(ResPageValueInfo), Last = 4)] public const int FirstGroup = 110630;
}
