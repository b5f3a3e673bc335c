namespace Qelmarch.Game;

/// <summary>A fight with a boss of the map, who keeps the wounds for a week. Each `BossStep` of lost health is rewarded, also without a win.</summary>
sealed class BossFight : BattlePlan
{
    /// <param name="number">Number of the boss on its map.</param>
    public BossFight(uint monster, uint number, uint level = 0) : base(BattleType.E_Boss, monster, level) =>
        (instanceId, rewardStep) = (number, Winnings.BossStep);

    public override bool HasChief => true;

    internal override int DrawStars() => DrawStarsOfMap(isElite: false);
    protected override HeroAttrSheet AttributesOf(CSTeamOne enemy) => HeroAttrSheet.OfBoss(enemy.hero.level);
    protected override int? HealthLeft(CSTeamOne enemy) => Account.GetBossSpawnDataOne(instanceId, enemy.longId)?.challenge_hp;

    internal override bool SetRewardsAfter(BattleSys fight)
    {
        long lost = fight.GetTeam(CampType.E_RED).roles.Sum(static role => (long)role.data.CurrentSubhp);
        return Account.Winnings.SetWoundDrops(mapId, Monster, lost, GameUtil.GetMonsterName(Monster));
    }

    internal override void Book(BattleResult result) => Account.SetBossSpawnData(instanceId, result.Enemies);
}
