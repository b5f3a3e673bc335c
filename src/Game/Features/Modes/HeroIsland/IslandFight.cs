namespace Qelmarch.Game;

/// <summary>A fight against the guardian of a level of the hero island.</summary>
sealed class IslandFight : BattlePlan
{
    /// <summary>Map on which all levels are fought.</summary>
    [Ref(typeof(ResMapInfo))] public const uint Shore = 1110500;

    readonly TabIslandLevelData row;

    IslandFight(TabIslandLevelData row) : base(BattleType.E_HeroTower, row.tab_data.monster_id, row.tab_data.monster_level)
    {
        this.row = row;
        (Id, mapId, enemyDamageRate) = (row.tab_data.id, Shore, row.tab_data.damage_rate);
    }

    /// <summary>The fight for a level; null when the island doesn't have it.</summary>
    public static IslandFight? Of(uint level) => TableResMgr.GetRecordById<TabIslandLevelData>(level) is { } row ? new(row) : null;

    public override bool IsOnMap => false;
    internal override SystemEnum Page => SystemEnum.HeroIsland;

    internal override int DrawStars() => row.normal_star;
    protected override HeroAttrSheet AttributesOf(CSTeamOne enemy) => base.AttributesOf(enemy).Times(row.hp_rate, row.attr_rate);

    internal override void SetRewards() => Account.ChallengeIsland();

    internal override void Book(BattleResult result)
    {
        if (result.IsWin) Account.SetIslandWin();
    }
}
