namespace Qelmarch.Game;

/// <summary>A boss. It stands still, and touching it opens its page.</summary>
public sealed class MonsterBoss2D : Monster2D
{
    protected override EMapDir FirstLook => EMapDir.down;
    protected override bool Turns => false;
    protected override float StrayDistance => 0;
    protected override uint Aura => LeaderAura;

    protected override string TitleOf(ResMonsterData monster) => $"{GameUtil.GetText(MapTexts.DangerousBoss)}\n";
    protected override uint GetLevel(ResMonsterData monster) =>
        TableResMgr.GetRecordById<TabBossData>(plantId)?.tab_data.level is > 0 and var own ? own : base.GetLevel(monster);

    /// <summary>A boss that was beaten this week lies on the ground.</summary>
    public override void StartPathMove() => Lie(Account.GetBossSpawnData(uid)?.is_over == true);

    protected override bool Fight(ResMonsterData monster)
    {
        Map.FireReached(this);
        return true;
    }
}
