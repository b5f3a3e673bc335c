namespace Qelmarch.Game;

/// <summary>Kinds of fights. Each has a subclass of `BattlePlan`, which `FightKinds` finds.</summary>
public enum BattleType
{
    E_Normal,
    E_Elit,
    E_Reward,   // target of a bounty
    E_AdventureNpc,
    E_HeroChip,   // 侠客挑战
    E_HeroTower,   // 英雄岛
    E_FireRoad,   // 火候路
    E_Deadman,   // wooden dummies for training
    E_Boss,   // boss of the week
    E_TaskNpc,   // enemy of a task
    E_TaskMonster,   // begun by scripts and tools only
    E_BattleGround,   // 缥缈之域
    E_YearMonster,
    E_Endless,   // 无尽塔
}
