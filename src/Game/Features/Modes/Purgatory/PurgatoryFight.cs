namespace Qelmarch.Game;

/// <summary>A fight of the purgatory. The number of drawn stars decides about the enemies.</summary>
sealed class PurgatoryFight : BattlePlan
{
    /// <summary>Map on which all stages are fought.</summary>
    [Ref(typeof(ResMapInfo))] const uint Ground = 111033;
    /// <summary>Lowest number of stars that the enemies have.</summary>
    const int MinStars = 3;

    readonly ResPurgatoryInfo row;

    PurgatoryFight(ResPurgatoryInfo row) : base(BattleType.E_FireRoad, row.monster_id, row.monster_level)
    {
        this.row = row;
        (mapId, enemyDamageRate) = (Ground, 1);
    }

    /// <summary>The fight for a number of drawn stars, or for its monster; null when there is none.</summary>
    public static PurgatoryFight? Of(uint id)
    {
        uint stars = id % 10;   // the last digit of a monster's id
        return TableResMgr.GetRecordById<TabPurgatoryData>(stars) is { } row ? new(row.tab_data) : null;
    }

    public override bool IsOnMap => false;
    internal override SystemEnum Page => SystemEnum.FireRoad;

    internal override int DrawStars() => Math.Max((int)row.normal_star, MinStars);

    internal override void SetRewards() =>
        Account.Winnings.SetPurgatoryDrops(row.id, EBattleResultType.LianYu, GameUtil.GetText(FightTexts.Stars, row.id));

    internal override void Book(BattleResult result)
    {
        if (result.IsWin) Account.FightNext();
    }
}
