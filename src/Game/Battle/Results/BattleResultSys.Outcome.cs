namespace Qelmarch.Game;

// What a fight comes to, before anything is paid.
public sealed partial class BattleResultSys
{
    /// <summary>A boss pays for every part of his life that was taken from him, whoever stood last.</summary>
    const long BossStep = 10_000_000;

    List<Learner> learners = [];

    void Settle()
    {
        learners = [];
        if (fight is { setup.type: BattleType.E_Boss }) RewardWounds(fight);
        if (isWin && !IsSparring) TakeRewards();
        else rewardItems.Clear();
    }

    void RewardWounds(BattleSys fight)
    {
        long parts = fight.GetTeam(CampType.E_RED).roles.Sum(static boss => (long)boss.data.CurrentSubhp) / BossStep;
        if (parts > 0) isWin = true;
        CSTeamOne boss = fight.setup.red.team_hero[0];
        for (; parts > 0; parts--) SetBossDrops(fight.setup.mapId, boss.batId, EBattleResultType.MozhuBoss, GameUtil.GetItemName(boss.id));
    }
}
