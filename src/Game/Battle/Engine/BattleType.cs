namespace Qelmarch.Game;

/// <summary>What a fight is about.</summary>
public enum BattleType
{
    E_Normal,
    E_Elit,
    E_Reward,
    E_AdventureNpc,
    E_HeroChip,
    E_HeroTower,
    E_FireRoad,
    E_Deadman,
    E_Boss,
    E_TaskNpc,
    E_TaskMonster,
    E_BattleGround,
    E_YearMonster,
    E_Endless,
}

static class BattleTypes
{
    /// <summary>It belongs to a play mode, not to the map.</summary>
    public static bool IsOfMode(this BattleType type) =>
        type is BattleType.E_HeroChip or BattleType.E_HeroTower or BattleType.E_FireRoad or BattleType.E_Deadman;
}
