namespace Qelmarch.Game;

/// <summary>A monster of a bounty. It is there as long as the bounty asks for it.</summary>
public sealed class MonsterReward2D : Monster2D
{
    /// <summary>The monster's level as a share of the player's.</summary>
    const float ShareOfPlayerLevel = .75f;
    const int MaxLevel = 40;

    protected override string TitleOf(ResMonsterData monster) => GameUtil.GetText(MapTexts.OfBounty) + base.TitleOf(monster);
    protected override uint GetLevel(ResMonsterData monster) => LevelFor(Account.accountCS.level);

    /// <summary>Three quarters of the player's level, at most 40.</summary>
    public static uint LevelFor(uint player) => (uint)Math.Clamp((int)(player * ShareOfPlayerLevel), 1, MaxLevel);

    /// <summary>False also for a swept bounty, which keeps its goals without being the current one.</summary>
    protected override bool IsPlant() => Account.GetTaskCS(TaskType.E_Reward) is { current_task: not 0 } bounty
        && bounty.schedule.Exists(goal => goal.id == plantId && goal.have_count < goal.count);

    /// <summary>Called when the player has taken a bounty; shows the monster if the bounty asks for it.</summary>
    public void Hear(NotifyGameSpawn spawn)
    {
        if (spawn.monster_id == plantId) Respawn();
    }

    protected override bool Fight(ResMonsterData monster) => Map.Begin(new BountyFight(plantId, uid, (uint)level));
}
