namespace Qelmarch.Game;

/// <summary>Makes the fight that belongs to a kind and a number, for the log, scripts and tools.</summary>
static class FightKinds
{
    /// <param name="id">Number of the level or stage in a play mode; otherwise the monster's id.</param>
    /// <param name="number">Number of the monster on its map; 0 when it doesn't stand there.</param>
    /// <param name="level">Level of the enemies; 0 for the monster's own. Levels of play modes have their own.</param>
    public static BattlePlan Plan(BattleType type, uint id, uint number, uint level) =>
        Known(type, id, number, level) ?? new MonsterFight(type, id, number, level);

    /// <summary>Null for unknown numbers of play modes, and for fights of scripts and tools.</summary>
    static BattlePlan? Known(BattleType type, uint id, uint number, uint level) => type switch
    {
        BattleType.E_Normal or BattleType.E_Elit => new WildFight(type, id, number, level),
        BattleType.E_Reward => new BountyFight(id, number, level),
        BattleType.E_AdventureNpc => new AdventureFight(id, number, level),
        BattleType.E_HeroChip => ChipFight.Of(id),
        BattleType.E_HeroTower => IslandFight.Of(id),
        BattleType.E_FireRoad => PurgatoryFight.Of(id),
        BattleType.E_Deadman => new TrainingFight(id, number, level),
        BattleType.E_Boss => new BossFight(id, number, level),
        BattleType.E_TaskNpc => new TaskFight(id, number, level),
        BattleType.E_BattleGround => BattleGroundFight.Of(id),
        BattleType.E_YearMonster => new YearMonsterFight(id, number, level),
        BattleType.E_Endless => new EndlessTowerFight(id, number, level),
        _ => null,
    };
}
