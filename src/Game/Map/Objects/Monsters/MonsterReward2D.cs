namespace Qelmarch.Game;

/// <summary>Somebody with a bounty on him. He shows himself as long as the player looks for him.</summary>
public sealed class MonsterReward2D : Monster2D
{
    const float OfThePlayer = .75f;
    const int TopLevel = 40;

    protected override string TitleOf(ResMonsterData monster) => "悬赏-" + base.TitleOf(monster);
    protected override uint GetLevel(ResMonsterData monster) => LevelFor(Account.accountCS.level);

    /// <summary>Whoever has a bounty on him is never quite a match for whom he runs from.</summary>
    public static uint LevelFor(uint player) => (uint)Math.Clamp((int)(player * OfThePlayer), 1, TopLevel);

    protected override bool IsPlant() =>
        Account.GetTaskCS(TaskType.E_Reward)?.schedule.Exists(goal => goal.id == plantId && goal.have_count < goal.count) == true;

    protected override bool Fight(ResMonsterData monster) =>
        Fight(BattleType.E_Reward, EBattleResultType.RewardTaskMonster, monster.monster_name);
}
