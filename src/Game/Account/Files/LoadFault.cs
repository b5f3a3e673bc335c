namespace Qelmarch.Game;

/// <summary>
/// A part of the account whose file was damaged or missing. `copyOf` is the time at which its replacement was saved; null when there is none and the
/// part is lost.
/// </summary>
sealed record LoadFault(Type component, DateTime? copyOf)
{
    /// <summary>Name that the player knows.</summary>
    public string Name => GameUtil.GetText(component.Name switch
    {
        nameof(Journal) => SaveTexts.LatestChanges,
        nameof(MainDBKeyCS) => SaveTexts.Key,
        nameof(AccountDataCS) => SaveTexts.Player,
        nameof(ItemCs) => SaveTexts.Bag,
        nameof(EquipCs) or nameof(EquipBackUpCs) => SaveTexts.Equipment,
        nameof(HeroDataCS) => SaveTexts.Heroes,
        nameof(RoleSpawnCS) or nameof(MapSpawnCS) or nameof(EntryAttr) or nameof(YearMonsterCS) or nameof(CopyMapCS) => SaveTexts.Maps,
        nameof(TaskListCS) or nameof(DailyCS) => SaveTexts.Tasks,
        nameof(BossSpawnCS) or nameof(BattleGroundCS) or nameof(PurgatoryCs) or nameof(EndlessTowerCS) => SaveTexts.Challenges,
        nameof(PracticeCS) or nameof(HeroTravelCS) => SaveTexts.Practice,
        nameof(PubCS) or nameof(EnrollRefreshCS) => SaveTexts.Recruiting,
        nameof(ShopRefreshCs) or nameof(ShopDiscountCS) or nameof(StoreReceiptCS) or nameof(MonthCardCS) => SaveTexts.Shops,
        nameof(GameRecordCS) or nameof(AccountRecordCS) => SaveTexts.Records,
        nameof(RealNameCS) => SaveTexts.RealName,
        nameof(GameCfgCS) => SaveTexts.Limits,
        _ => SaveTexts.Gifts,
    });

    public override string ToString() => copyOf is { } saved ? $"{Name}({saved:M-d HH:mm})" : Name;
}
