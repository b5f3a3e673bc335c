/*
 * Tells reward sources apart, with sweeps as their own entries; numbers follow position, from Test
 * = 0, so inserting an entry midway renumbers those after it.
 */
namespace Qelmarch.Game;

/// <summary>What a reward was won with.</summary>
public enum EBattleResultType
{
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
