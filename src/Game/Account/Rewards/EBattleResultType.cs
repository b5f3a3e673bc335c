/*
 * Names the source of a reward and maps it to the text that the item log shows for it. Code that
 * hands out a reward can pass the enum value along and call LogId on it to get the id from
 * ItemLogIds. The mapping is a pure switch without state, so a new source needs both an enum
 * member and an arm there.
 */
namespace Qelmarch.Game;

/// <summary>Kind of fight or sweep that brought a reward.</summary>
public enum EBattleResultType
{
    /// <summary>
    /// Values are implicit and count up from 0 to 22. An unset variable therefore reads as Test,
    /// and inserting a member shifts the numbers of those after it.
    /// </summary>
    Test,
    WorldNormalMonster,
    WorldEliteMonster,
    MainTask,
    BranchTask,
    RewardTask,
    RewardTaskMonster,
    ChipBattle,
    HeroIsland,
    AdventureFiend,
    EndlessRoom,
    YearMonster,
    MozhuBoss,
    EndlessTowerBox,
    PiaoMiao,
    LianYu,
    Sweep_ExpMap,
    Sweep_HeroClip,
    Sweep_Explore,
    Sweep_Treasure,
    Sweep_PiaoMiao,
    Sweep_ELRoom,
    Sweep_TaskReward,
}

/// <summary>
/// Test, WorldNormalMonster and undefined values such as 23 fall to the last arm and get WonFight.
/// A member without an arm is therefore logged as a plain won fight instead of throwing.
/// </summary>
static class BattleResultTypes
{
    /// <summary>Text of the item log for a reward; see <see cref="ItemLogIds"/>.</summary>
    public static uint LogId(this EBattleResultType type) => type switch
    {
        EBattleResultType.WorldEliteMonster => ItemLogIds.BeatElite,
        EBattleResultType.MainTask => ItemLogIds.HandedInMainTask,
        EBattleResultType.BranchTask => ItemLogIds.HandedInBranchTask,
        EBattleResultType.RewardTask => ItemLogIds.HandedInBounty,
        EBattleResultType.RewardTaskMonster => ItemLogIds.CaughtBounty,
        EBattleResultType.ChipBattle => ItemLogIds.WonChipBattle,
        EBattleResultType.HeroIsland => ItemLogIds.WonOnHeroIsland,
        EBattleResultType.AdventureFiend => ItemLogIds.BeatFiend,
        EBattleResultType.EndlessRoom => ItemLogIds.WonInEndlessTower,
        EBattleResultType.YearMonster => ItemLogIds.BeatYearMonster,
        EBattleResultType.MozhuBoss => ItemLogIds.FoughtBoss,
        EBattleResultType.EndlessTowerBox => ItemLogIds.OpenedEndlessTowerBox,
        EBattleResultType.PiaoMiao => ItemLogIds.WonInBattleGround,
        EBattleResultType.LianYu => ItemLogIds.WonInPurgatory,
        EBattleResultType.Sweep_ExpMap => ItemLogIds.SweptCopyMap,
        EBattleResultType.Sweep_HeroClip => ItemLogIds.SweptChipBattles,
        EBattleResultType.Sweep_Explore => ItemLogIds.RanSecretMaps,
        EBattleResultType.Sweep_Treasure => ItemLogIds.RanTreasureMaps,
        EBattleResultType.Sweep_PiaoMiao => ItemLogIds.SweptBattleGround,
        EBattleResultType.Sweep_ELRoom => ItemLogIds.RanEndlessTower,
        EBattleResultType.Sweep_TaskReward => ItemLogIds.SweptBounties,
        _ => ItemLogIds.WonFight,
    };
}
