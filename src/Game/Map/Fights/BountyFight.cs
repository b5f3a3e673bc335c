namespace Qelmarch.Game;

/// <summary>A fight with the target of a bounty. The bounty decides whether the target returns.</summary>
sealed class BountyFight(uint monster, uint number = 0, uint level = 0) : MonsterFight(BattleType.E_Reward, monster, number, level)
{
    protected override EBattleResultType? Pay => EBattleResultType.RewardTaskMonster;
    protected override PlantKind? Return => null;
}
