/*
 * Names rows of the page text table for labels and short lines, which code looks up by id, as
 * GameUtil.GetCoinName does with Gold and Diamonds. Each constant is the key of one row, except
 * Floating, which begins a range from which the other states are counted.
 */
namespace Qelmarch.Game;

/// <summary>Words on buttons and in lists.</summary>
[Ref(typeof(ResPageValueInfo))]
static class Words
{
    /// <summary>
    /// GetCoinName uses just the first two; the third currency, Order, has no row here and gets an
    /// empty name.
    /// </summary>
    public const int Gold = 101, Diamonds = 102, SoMuchGold = 10048, SoManyDiamonds = 10049;
    public const int InnerForce = 201, OuterForce = 202, SkillOfForce = 10001, Nothing = 10151;
    public const int Learnt = 10010, NotLearnt = 10011, OpensAtLevel = 10012, AtLevel = 10016, Rounds = 10028, NextLevel = 10029, Now = 110384;
    public const int CantLevelUp = 10056, Effect = 10057, NotInUse = 10015;
    public const int Level = 10003, LevelIs = 110305, AllStars = 10008, Gain = 10009, Holding = 10014, AfterLevelUp = 10030, BestLevel = 10042;
    public const int InnerSkills = 3008, OuterSkills = 3009, FirstSet = 401, SecondSet = 402;
    public const int MoreMedicine = 100428, MoreDamage = 100429, MoreStars = 100430, MoreSkillLevels = 100431, MoreShelter = 100432;
    public const int GongsExplained = 100248;
    public const int FreeLater = 10034, FreeOnce = 10035, MadeFromLevel = 10007, ChanceIs = 10072, CopyingMayFail = 100259;
    public const int AttributesExplained = 100090;
    /// <summary>First state of a thrown fighter. The others follow in the order of <see cref="OneStateEnum"/>.</summary>
    [Ref(typeof(ResPageValueInfo), Last = OneStateEnum.E_Tencombo - OneStateEnum.E_Floating)] public const int Floating = 3001;
    /// <summary>
    /// The ids between these two, 3008 and 3009, are InnerSkills and OuterSkills above, so the
    /// range of states can't grow into them.
    /// </summary>
    public const int NoState = 3007, HitTwentyTimes = 3010;
    public const int Cancel = 310, Ok = 311, Notice = 312, Use = 316, Skip = 10094, Back = 10095, Update = 10098, Quit = 10099;
    /// <summary>
    /// RefreshPrice is the key of a text; the amount has its own key, PriceValues.ShopRefresh, in
    /// the control value table.
    /// </summary>
    public const int RefreshPrice = 10043, FreeRefreshes = 10070, AdvertsLeft = 10117, NextAdvert = 100321, AdvertsToWatch = 100327, LeftToday = 100227;
    public const int Experience = 10031, BackupOf = 10097, DiaryLine = 10105, RewardTaken = 10233, NumberedRewardTaken = 10122;
    public const int SomeDeed = 110218, Loading = 110493, SecondsLeft = 110494, Enhanced = 110496;
    public const int MusicOn = 10037, MusicOff = 10038, EffectsOn = 10039, EffectsOff = 10040;

    /// <summary>
    /// The id after Portions, 110305, is taken by LevelIs above.
    /// </summary>
    public const int Hours = 110301, Minutes = 110302, Seconds = 110303, Portions = 110304, TenThousands = 110501;
}
