namespace Qelmarch.Game;

/// <summary>A fight for the chips of a hero.</summary>
sealed class ChipFight : BattlePlan
{
    readonly TabChipBattleData row;

    ChipFight(TabChipBattleData row) : base(BattleType.E_HeroChip, row.data.monster_id, row.data.monster_level)
    {
        this.row = row;
        (Id, mapId, enemyDamageRate) = (row.data.id, MapSceneSys.WorldMapNearLevel(row.data.monster_level), row.data.damage_rate);
    }

    /// <summary>The fight of a row of the table ChipBattle; null when there is no such row.</summary>
    public static ChipFight? Of(uint id) => TableResMgr.GetRecordById<TabChipBattleData>(id) is { } row ? new(row) : null;

    public override bool IsOnMap => false;
    internal override SystemEnum Page => SystemEnum.ChipChallenge;

    protected override HeroAttrSheet AttributesOf(CSTeamOne enemy) => base.AttributesOf(enemy).Times(Draw(row.hp_rate), Draw(row.attr_rate));

    internal override void SetRewards() => Account.StartChallenge(Id);

    internal override void Book(BattleResult result)
    {
        if (result.IsWin) Account.ChallengeBattleOnce(Id, true);
    }
}
