namespace Qelmarch.Game;

/// <summary>Kinds of fights. RoleData.Start.cs says how strong their enemies are, BattleUISys.Teams.cs how many stars they have.</summary>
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

static class BattleTypes
{
    /// <summary>True for fights of a play mode that doesn't take place on a map.</summary>
    public static bool IsOfMode(this BattleType type) =>
        type is BattleType.E_HeroChip or BattleType.E_HeroTower or BattleType.E_FireRoad or BattleType.E_Deadman;

    /// <summary>True for fights against weekly bosses and the enemies of tasks.</summary>
    public static bool HasChief(this BattleType type) => type is BattleType.E_TaskNpc or BattleType.E_Boss;
}
