/*
 * Turns an item into the list of sections that ItemDetails shows. Of chooses a describer by the
 * item's type, appends the general description and removes what has nothing to show. The
 * describers are lazy iterators, so their work happens while Of builds its list. Arrow,
 * Strengthened and Indent are shared by the equipment and jade describers, which belong to this
 * same class.
 */
namespace Qelmarch.Game;

/// <summary>Describes an item in sections, compared with what a hero wears in its place.</summary>
public static partial class ItemSections
{
    /// <summary>Most values that stand in one column; more take two.</summary>
    const int OneColumn = 4;

    /// <summary>Begins a paragraph.</summary>
    const string Indent = "　";

    public static List<ItemSection> Of(BagItem item, HeroEntry? hero)
    {
        // Without a table row there is nothing to describe, not even the closing section.
        if (item.ItemData is not { } row) return [];
        // The order of the arms matters: a jade is also of type E_Equip, so its arm must come
        // before the general one. A type without an arm still gets the description appended below.
        IEnumerable<ItemSection> sections = item switch
        {
            { Type: ItemType.E_Equip, SubType: ItemType.E_Jade } => Jade(item, hero),
            { Type: ItemType.E_Equip } => Equip(item, row, hero),
            { Type: ItemType.E_Consume } => Medicine(item.TableId),
            { Type: ItemType.E_KunfuBook } => Values(TableResMgr.GetRecordById<TabGongData>(item.TableId)?.gong_attr),
            { Type: ItemType.E_JadeGem } => Values(TableResMgr.GetRecordById<ResGemData>(item.TableId)?.attr),
            _ => [],
        };
        // A section survives by its text, holes or seals. A title or elements alone don't keep it.
        return [.. sections.Append(new(GameUtil.GetText(ItemTexts.About), Describe(item, row)))
            .Where(section => section.Text.Length > 0 || section.Holes.Count + section.Seals.Count > 0)];
    }

    static string Describe(BagItem item, ResItemData row)
    {
        // A box with a shop text is described by that text with its count filled in, and item_desc
        // is then not used.
        if (item.SubType == ItemType.E_Box && TableResMgr.GetRecordById<ResShopGoodsData>(item.TableId) is { shop_desc.Length: > 0 } box)
            return Utility.Fill(box.shop_desc, box.data.count);
        string text = row.item_desc.Length > 0 ? Indent + row.item_desc : "";
        return item.SubType == ItemType.E_KunfuFull ? $"{text}\n{Indent}{GameUtil.GetText(ItemTexts.GongIsLearnt)}" : text;
    }

    static IEnumerable<ItemSection> Medicine(uint itemId)
    {
        // A missing row or a type above 10 gives no effect section, so only the general
        // description remains.
        if (TableResMgr.GetRecordById<ResGoodsMedicineData>(itemId) is not { data.type: <= 10 } medicine) yield break;
        IEnumerable<string> lines = medicine.attr_list.Select(attr =>
            GameUtil.ColorText($"{GameUtil.GetAttrName(attr.type)}:{attr.Amount}", ETextColor.Normal_Green));
        // Stays null for a perpetual medicine that gives nothing but experience. TrueForAll is
        // also true for an empty list, so a medicine without attributes gets no such line either.
        string? lasting = medicine.medi_type switch
        {
            EMedicineType.Temporary => GameUtil.GetText(ItemTexts.Lasts, TimeOf(medicine.data.last_time)),
            EMedicineType.Perpetual when !medicine.attr_list.TrueForAll(MedicineRules.IsExperience) => GameUtil.GetText(ItemTexts.LastsForGood),
            _ => null,
        };
        if (lasting != null) lines = lines.Prepend(GameUtil.ColorText(lasting, ETextColor.Normal_Yellow));
        yield return new(GameUtil.GetText(Words.Effect), string.Join("\n", lines));
    }

    /// <summary>
    /// Picks the largest unit that divides the time without a remainder, so nothing is rounded:
    /// 7200 gives 2 hours, 5400 gives 90 minutes, and 90 stays 90 seconds.
    /// </summary>
    static string TimeOf(uint seconds) => (seconds % 3600, seconds % 60) switch
    {
        (0, _) => GameUtil.GetText(Words.Hours, seconds / 3600),
        (_, 0) => GameUtil.GetText(Words.Minutes, seconds / 60),
        _ => GameUtil.GetText(Words.Seconds, seconds),
    };

    static IEnumerable<ItemSection> Values(List<ResEquipAttr>? attrs)
    {
        // The caller passes null when the item has no row in its table.
        if (attrs == null) yield break;
        List<string> lines = [.. attrs.Select(attr => $"{GameUtil.GetAttrName(attr.type)}:{attr.value}")];
        yield return new(GameUtil.GetText(ItemTexts.BaseAttributes), InColumns(lines));
    }

    /// <summary>
    /// Four values stay in one column. Five become three rows, the last with a single value.
    /// </summary>
    static string InColumns(List<string> lines) =>
        string.Join("\n", lines.Count <= OneColumn ? lines : lines.Chunk(2).Select(static pair => string.Join("\t", pair)));

    /// <summary>How much better or worse a value is than that of the worn item; empty when both are equal.</summary>
    static string Arrow(long own, long worn) => (own - worn) switch
    {
        > 0 and var more => GameUtil.ColorText($" ↑+{more}", ETextColor.Normal_Blue),
        < 0 and var less => GameUtil.ColorText($" ↓{less}", ETextColor.Normal_Red),
        _ => "",
    };

    /// <summary>
    /// The leading space sets the gain apart, as callers append it directly to the value.
    /// </summary>
    static string Strengthened(long gain) => GameUtil.ColorText(" " + GameUtil.GetText(ItemTexts.Strengthened, gain), ETextColor.Normal_Pink);
}
