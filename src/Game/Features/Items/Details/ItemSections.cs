namespace Qelmarch.Game;

/// <summary>Everything there is to say about a thing, compared with what a hero wears in its place.</summary>
public static partial class ItemSections
{
    const string BaseAttributes = "基础属性", Art = "本事";
    /// <summary>So many values stand in one column; more take two.</summary>
    const int OneColumn = 4;

    /// <summary>Chinese texts begin their paragraphs with it.</summary>
    const string Indent = "　";

    public static List<ItemSection> Of(BagItem item, HeroEntry? hero)
    {
        if (item.ItemData is not { } row) return [];
        IEnumerable<ItemSection> sections = item switch
        {
            { Type: ItemType.E_Equip, SubType: ItemType.E_Jade } => Jade(item, hero),
            { Type: ItemType.E_Equip } => Equip(item, row, hero),
            { Type: ItemType.E_Consume } => Medicine(item.TableId),
            { Type: ItemType.E_KunfuBook } => Values(TableResMgr.GetRecordById<TabGongData>(item.TableId)?.gong_attr).Prepend(
                new(Art, EffectOf(item) is { Length: > 0 } art ? GameUtil.ColorText($"{Indent}{art}。", item.Quality) : "")),
            { Type: ItemType.E_JadeGem } => Values(TableResMgr.GetRecordById<ResGemData>(item.TableId)?.attr),
            { TableId: AppHelper.TreasureMapOne or AppHelper.TreasureMapTwo or AppHelper.TreasureMapThree } => [new("看门的", Indent + GuardsOf(item.TableId))],
            _ => [],
        };
        return [.. sections.Append(new("说明", Describe(item, row))).Append(new("在哪儿找", SourceOf(row.data))).Append(new("用在哪儿", PlaceOf(item)))
            .Where(section => section.Text.Length > 0 || section.Holes.Count + section.Seals.Count > 0)];
    }

    /// <summary>How strong those are who stand where a treasure map leads.</summary>
    public static string GuardsOf(uint map)
    {
        uint level = MapSceneSys.GetTreasureLevel((int)(map % 10));
        return GameUtil.ColorText($"{level}级", level > AccountMag.Level ? ETextColor.Normal_Red : ETextColor.Normal_Green);
    }

    static string Describe(BagItem item, ResItemData row) =>
        item.SubType == ItemType.E_Box && TableResMgr.GetRecordById<ResShopGoodsData>(item.TableId) is { shop_desc.Length: > 0 } box
            ? Utility.Fill(box.shop_desc, box.data.count) : row.item_desc.Length > 0 ? Indent + row.item_desc : "";

    static string SourceOf(ResItemInfo item) => Source("草丛", item.id, static map => map.herb_Drop)
        + Source("矿脉", item.id, static map => map.mine_Drop) + MerchantsOf(item) + CookOf(item.id) is { Length: > 0 } places ? places : IslandOf(item.id);

    /// <summary>Red pages lie neither on the way nor in a shop.</summary>
    static string IslandOf(uint item) => TableResMgr.All<TabIslandLevelData>().FirstOrDefault(landing => landing.tab_data.reward
            .Exists(group => TableResMgr.GetRecordById<ResDropData>(group.id)?.drop.Exists(find => find.id == item) == true)) is { } first
        ? $"{Indent}英雄岛：{first.tab_data.id}层往上" : "";

    /// <summary>Whoever stands before him sees it.</summary>
    static string MerchantsOf(ResItemInfo item)
    {
        if (ShopSys.Instance.IsSysEnter) return "";
        IEnumerable<string> shops = ((MerchantKind[])[item.shop_type, item.shop_type_two]).Where(static shop => shop > 0).Select(ShopSys.NameOf);
        if (!ShopMallSys.Instance.IsSysEnter && ShopMallSys.Sells(item.id)) shops = shops.Prepend("商城");
        string names = string.Join("、", shops);
        return names == "" ? "" : $"{Indent}{names}有卖";
    }

    static string CookOf(uint item)
    {
        if (CookSys.Instance.IsSysEnter || TableResMgr.GetRecordById<ResGoodsCompData>(item) is not { } recipe) return "";
        string who = CookSys.WhoMakes(recipe);
        return who == "" ? "" : $"{Indent}{who}会做{(recipe.data.limit > AccountMag.Level ? $"，{recipe.data.limit}级起" : "")}";
    }

    /// <summary>The places that the player can go to; of others he only hears that there are some.</summary>
    static string Source(string sign, uint itemId, Func<ResMapData, List<TabRoundTableData>> finds)
    {
        ResMapData[] maps = [.. TableResMgr.All<ResMapData>().Where(map => finds(map).Exists(find => find.id == itemId))];
        if (maps.Length == 0) return "";
        string known = string.Join("、", maps.Where(static map => WorldMapSys.IsMapUnlocked(map.data.id)).Select(static map => map.data.name));
        return $"{Indent}{sign}：{(known == "" ? "还没走到的地方" : known)}";
    }

    /// <summary>The way to the page that uses up what the bag can only sell.</summary>
    static string PlaceOf(BagItem item)
    {
        string way = item switch
        {
            { SubType: ItemType.E_Book } or { TableId: AppHelper.Rise_SkillBookChip } => "布阵 › 培养 › 招式",
            { SubType: ItemType.E_HeroChip } or { TableId: AppHelper.Rise_DanChip } => "布阵 › 培养 › 升星",
            { SubType: ItemType.E_KunfuFull } or { TableId: CNetSys.Needle or CNetSys.Dream or CNetSys.XiuLianEgg } => "换一排 › 功法",
            { SubType: ItemType.E_KunfuRoll } => "同一本的五样残页，晒书坡的线装能拼成书。练这门功法时放几张，更容易成。",
            { TableId: CNetSys.UnWeakDebuffId } => "换一排 › 淬体",
            { TableId: CNetSys.PracticePill } => "换一排 › 修炼",
            { SubType: ItemType.E_Gem or ItemType.E_Material } => $"换一排 › 装备 › {WorkshopOf(item.TableId)}",
            _ => "",
        };
        return way == "" ? "" : Indent + way;
    }

    static string WorkshopOf(uint tool) => tool switch
    {
        CNetSys.Mouthwash => "吞噬",
        CNetSys.TransferDeed => "过户",
        CNetSys.Soap => "洗炼",
        CNetSys.OvenGlove or CNetSys.Starter => "熔铸",
        CNetSys.SealingClay or CNetSys.SealKnife => "封印",
        CNetSys.Whetstone or CNetSys.ToothMedicine => "暮牙",
        _ => "玉佩",
    };

    static IEnumerable<ItemSection> Medicine(uint itemId)
    {
        if (TableResMgr.GetRecordById<ResGoodsMedicineData>(itemId) is not { data.type: <= 10 } medicine) yield break;
        IEnumerable<string> lines = medicine.attr_list.Select(attr =>
            GameUtil.ColorText($"{GameUtil.GetAttrName(attr.type)}:{attr.Amount}", ETextColor.Normal_Green));
        string? lasting = medicine.medi_type switch
        {
            EMedicineType.Temporary => GameUtil.GetText(ItemTexts.Lasts, TimeOf(medicine.data.last_time)),
            EMedicineType.Perpetual when !medicine.attr_list.TrueForAll(IsLearnt) => GameUtil.GetText(ItemTexts.LastsForGood),
            _ => null,
        };
        if (lasting != null) lines = lines.Prepend(GameUtil.ColorText(lasting, ETextColor.Normal_Yellow));
        yield return new("效果", string.Join("\n", lines));
    }

    /// <summary>What it does for whoever eats it, or wears it and nothing else, in a line; nothing for other things.</summary>
    public static string EffectOf(BagItem item) => item.Type switch
    {
        ItemType.E_Consume => string.Join('　', Medicine(item.TableId).Select(static effect => effect.Text.Replace('\n', '　'))),
        ItemType.E_Equip when TableResMgr.GetRecordById<TabSuitParamData>(item.ItemData!.data.suitid) is { } suit => Alone(item, suit),
        _ => "",
    };

    static string TimeOf(uint seconds) =>
        seconds % 3600 == 0 ? $"{seconds / 3600}小时" : seconds % 60 == 0 ? $"{seconds / 60}分钟" : $"{seconds}秒";

    /// <summary>What one has learnt lasts anyway.</summary>
    static bool IsLearnt(MedicineAttr attr) => attr.type == HeroAttrEnum.E_Exp;

    static IEnumerable<ItemSection> Values(List<ResEquipAttr>? attrs)
    {
        if (attrs != null) yield return new(BaseAttributes, InColumns([.. attrs.Select(attr => $"{GameUtil.GetAttrName(attr.type)}:{attr.value}")]));
    }

    static string InColumns(List<string> lines) =>
        string.Join("\n", lines.Count <= OneColumn ? lines : lines.Chunk(2).Select(static pair => string.Join("\t", pair)));

    /// <summary>An arrow to what is better or worse than the worn thing; nothing where there is no difference.</summary>
    static string Arrow(long own, long worn) => (own - worn) switch
    {
        > 0 and var more => GameUtil.ColorText($" ↑+{more}", ETextColor.Normal_Blue),
        < 0 and var less => GameUtil.ColorText($" ↓{less}", ETextColor.Normal_Red),
        _ => "",
    };

    static string Strengthened(long gain) => GameUtil.ColorText($" +{gain}(强)", ETextColor.Normal_Pink);
}
