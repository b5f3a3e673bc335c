namespace Qelmarch.Game;

/// <summary>Kind of fight or sweep that brought a reward.</summary>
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
