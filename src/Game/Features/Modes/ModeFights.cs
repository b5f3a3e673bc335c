namespace Qelmarch.Game;

/// <summary>Fights of the play modes, by their numbers.</summary>
static class ModeFights
{
    /// <summary>Null for fights that belong to no play mode, and for unknown numbers.</summary>
    /// <param name="instance">Number of the boss on its map.</param>
    /// <param name="level">Level of the boss; 0 for its own.</param>
    public static BattlePlan? Plan(BattleType type, uint id, uint instance, uint level) => type switch
    {
        BattleType.E_HeroChip => HeroChallengeSys.Plan(id),
        BattleType.E_HeroTower => HeroIslandSys.Plan(id),
        BattleType.E_FireRoad => FireRoadSys.Plan(),
        BattleType.E_BattleGround => HeroPickSys.Plan(id),
        BattleType.E_Boss => BossSys.Plan(id, instance, level),
        _ => null,
    };
}
