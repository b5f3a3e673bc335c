namespace Qelmarch.Game;

/// <summary>A boss. It stands still, and touching it opens its page.</summary>
public sealed class MonsterBoss2D : Monster2D
{
    protected override EMapDir FirstLook => EMapDir.down;
    protected override bool Turns => false;
    protected override float StrayDistance => 0;
    protected override uint Aura => BossAura;

    protected override string TitleOf(ResMonsterData monster) => $"{GameUtil.GetText(MapTexts.DangerousBoss)}\n";

    /// <summary>The level in the table of bosses, if it has one.</summary>
    protected override uint GetLevel(ResMonsterData monster)
    {
        uint own = TableResMgr.GetRecordById<TabBossData>(plantId)?.tab_data.level ?? 0;
        return own != 0 ? own : base.GetLevel(monster);
    }

    /// <summary>A boss that was beaten this week lies on the ground.</summary>
    public override void StartPathMove() => ShowBeaten(Account.GetBossSpawnData(uid)?.is_over == true);

    /// <summary>Opens the boss's page, from which the player starts the fight.</summary>
    protected override bool Fight(ResMonsterData monster)
    {
        Map.FireReached(this);
        return true;
    }
}
