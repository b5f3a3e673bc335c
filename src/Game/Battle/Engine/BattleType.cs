namespace Qelmarch.Game;

/// <summary>
/// What a fight is about. How strong enemies are in it says RoleData.Start.cs, how many stars they have BattleUISys.Teams.cs.
/// </summary>
public enum BattleType
{
    E_Normal,
    E_Elit,
    E_Reward,   // somebody with a bounty on him
    E_AdventureNpc,
    E_HeroChip,   // 侠客挑战
    E_HeroTower,   // 英雄岛
    E_FireRoad,   // 火候路
    E_Deadman,   // wooden men
    E_Boss,   // of the week
    E_TaskNpc,   // whom a task wants beaten, be he its chief
    E_TaskMonster,   // only scripts and tools begin it
    E_BattleGround,   // 缥缈之域
    E_YearMonster,
    E_Endless,   // 无尽塔
}

static class BattleTypes
{
    /// <summary>It belongs to a play mode, not to the map.</summary>
    public static bool IsOfMode(this BattleType type) =>
        type is BattleType.E_HeroChip or BattleType.E_HeroTower or BattleType.E_FireRoad or BattleType.E_Deadman;

    /// <summary>Somebody whom the player will remember stands over there.</summary>
    public static bool HasChief(this BattleType type) => type is BattleType.E_TaskNpc or BattleType.E_Boss;
}
