namespace Qelmarch.Game;

/// <summary>Describes an item in sections, compared with what a hero wears in its place.</summary>
public static partial class ItemSections
{
    const string BaseAttributes = "基础属性", Art = "本事";
    /// <summary>Most values that stand in one column; more take two.</summary>
    const int OneColumn = 4;

    /// <summary>Begins a paragraph.</summary>
    const string Indent = "　";

    public static List<ItemSection> Of(BagItem item, HeroEntry? hero)
    {
        if (item.ItemData is not { } row) return [];
        IEnumerable<ItemSection> sections = item switch
        {
            { Type: ItemType.E_Equip, SubType: ItemType.E_Jade } => Jade(item, hero),
            { Type: ItemType.E_Equip } => Equip(item, row, hero),
            { Type: ItemType.E_Consume } => Medicine(item.TableId),
            { Type: ItemType.E_KunfuBook } => Values(TableResMgr.GetRecordById<TabGongData>(item.TableId)?.gong_attr),
            { Type: ItemType.E_JadeGem } => Values(TableResMgr.GetRecordById<ResGemData>(item.TableId)?.attr),
            { TableId: AppHelper.TreasureMapOne or AppHelper.TreasureMapTwo or AppHelper.TreasureMapThree } => [new("看门的", Indent + GuardsOf(item.TableId))],
            _ => [],
        };
        return [.. sections.Append(new("说明", Describe(item, row))).Append(new("用在哪儿", PlaceOf(item)))
            .Where(section => section.Text.Length > 0 || section.Holes.Count + section.Seals.Count > 0)];
    }

    /// <summary>Level of the monsters where a treasure map leads, red when it is above the player's.</summary>
    public static string GuardsOf(uint map)
    {
        uint level = MapSceneSys.GetTreasureLevel((int)(map % 10));
        return GameUtil.ColorText($"{level}级", level > AccountMag.Level ? ETextColor.Normal_Red : ETextColor.Normal_Green);
    }

    static string Describe(BagItem item, ResItemData row)
    {
        if (item.SubType == ItemType.E_Box && TableResMgr.GetRecordById<ResShopGoodsData>(item.TableId) is { shop_desc.Length: > 0 } box)
            return Utility.Fill(box.shop_desc, box.data.count);
        return row.item_desc.Length > 0 ? Indent + row.item_desc : "";
    }

    /// <summary>Names the page that uses an item; empty for items that the bag itself uses.</summary>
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

    static string TimeOf(uint seconds) =>
        (seconds % 3600, seconds % 60) switch { (0, _) => $"{seconds / 3600}小时", (_, 0) => $"{seconds / 60}分钟", _ => $"{seconds}秒" };

    /// <summary>True for experience, which always lasts.</summary>
    static bool IsLearnt(MedicineAttr attr) => attr.type == HeroAttrEnum.E_Exp;

    static IEnumerable<ItemSection> Values(List<ResEquipAttr>? attrs)
    {
        if (attrs != null) yield return new(BaseAttributes, InColumns([.. attrs.Select(attr => $"{GameUtil.GetAttrName(attr.type)}:{attr.value}")]));
    }

    static string InColumns(List<string> lines) =>
        string.Join("\n", lines.Count <= OneColumn ? lines : lines.Chunk(2).Select(static pair => string.Join("\t", pair)));

    /// <summary>How much better or worse a value is than that of the worn item; empty when both are equal.</summary>
    static string Arrow(long own, long worn) => (own - worn) switch
    {
        > 0 and var more => GameUtil.ColorText($" ↑+{more}", ETextColor.Normal_Blue),
        < 0 and var less => GameUtil.ColorText($" ↓{less}", ETextColor.Normal_Red),
        _ => "",
    };

    static string Strengthened(long gain) => GameUtil.ColorText($" +{gain}(强)", ETextColor.Normal_Pink);
}
