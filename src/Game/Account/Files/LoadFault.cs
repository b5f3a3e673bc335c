namespace Qelmarch.Game.Account;

/// <summary>
/// A part of the account whose file was damaged or missing. `copyOf` is the time at which its replacement was saved; null when there is none and the
/// part is lost.
/// </summary>
sealed record LoadFault(Type component, DateTime? copyOf)
{
    /// <summary>Name that the player knows.</summary>
    public string Name => component.Name switch
    {
        nameof(Journal) => "最近的改动",
        nameof(MainDBKeyCS) => "存档钥匙",
        nameof(AccountDataCS) => "角色",
        nameof(ItemCs) => "背包",
        nameof(EquipCs) or nameof(EquipBackUpCs) => "装备",
        nameof(HeroDataCS) => "侠客",
        nameof(RoleSpawnCS) or nameof(MapSpawnCS) or nameof(EntryAttr) or nameof(YearMonsterCS) or nameof(CopyMapCS) => "地图",
        nameof(TaskListCS) or nameof(DailyCS) => "任务",
        nameof(BossSpawnCS) or nameof(BattleGroundCS) or nameof(PurgatoryCs) or nameof(EndlessTowerCS) => "挑战",
        nameof(PracticeCS) or nameof(HeroTravelCS) => "修炼",
        nameof(PubCS) or nameof(EnrollRefreshCS) => "招募",
        nameof(ShopRefreshCs) or nameof(ShopDiscountCS) or nameof(StoreReceiptCS) or nameof(MonthCardCS) => "商店",
        nameof(GameRecordCS) or nameof(AccountRecordCS) => "流水记录",
        nameof(RealNameCS) => "实名",
        nameof(GameCfgCS) => "时长与次数",
        _ => "福利活动",
    };

    public override string ToString() => copyOf is { } saved ? $"{Name}({saved:M-d HH:mm})" : Name;
}
