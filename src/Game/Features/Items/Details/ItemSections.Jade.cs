/*
 * Describes a jade in up to three sections: its attributes, its holes with the sums of their gems,
 * and the set that the gems form. Each section depends on the one before, so Jade stops at the
 * first condition that fails. JadeLine writes one attribute and compares it with the jade that the
 * hero wears in the same slot.
 */
namespace Qelmarch.Game;

public static partial class ItemSections
{
    static IEnumerable<ItemSection> Jade(BagItem item, HeroEntry? hero)
    {
        if (item.EquipRecord is not { } jade) yield break;
        BagItem? worn = hero?.GetWornItem(item.Slot);
        yield return new(GameUtil.GetText(ItemTexts.BaseAttributes),
            string.Join("\n", jade.jade_attr_list.Select(attr => JadeLine(item, attr, worn)).Where(line => line.Length > 0)));

        int holes = AppHelper.GetJadeHoleMaxnum(item.Quality);
        if (holes == 0) yield break;
        yield return new(GameUtil.GetText(ItemTexts.Gem), GameUtil.ColorText(JadeTexts.GemTotals(jade.gem_ids, 2), ETextColor.Normal_Green))
        { Holes = JadeTexts.Holes(jade, holes) };
        if (AppHelper.GetGemCombineAttr(jade.gem_ids) is not { } set) yield break;
        int level = JadeTexts.CombineLevel(jade.gem_ids);
        yield return new(GameUtil.GetText(ItemTexts.GemSet, set.name, level), set.GetDesc(level)) { Elements = set.gemWuXingTypes };
    }

    static string JadeLine(BagItem item, SealValue attr, BagItem? worn)
    {
        // An attribute without a table row becomes an empty line, which Jade filters out before
        // joining.
        if (TableResMgr.GetRecordById<ResJadeAttrData>(attr.sealId) is not { } row) return "";
        string text = row.attr.Getdesc(attr.sealValue);
        if (item.EnhanceLevel > 0) text += Strengthened((long)(row.GrowthAt(item.Quality) * attr.sealValue * item.EnhanceLevel));
        // An attribute can have several lines. The last of them compares the sums, which is what wearing the jade changes.
        if (worn == null || SameIn(item)[^1] != attr || SameIn(worn).Count == 0) return text;
        return text + Arrow(Total(item), Total(worn));

        List<SealValue> SameIn(BagItem jade) => jade.EquipRecord?.jade_attr_list.FindAll(same => same.sealId == attr.sealId) ?? [];
        // With a growth of 0.25 at level 2, a value of 100 counts as 100 * (0.25 * 2 + 1) = 150.
        // Each line is cut to a whole number before the sum.
        long Total(BagItem jade) => SameIn(jade).Sum(same => (long)(same.sealValue * (row.GrowthAt(jade.Quality) * jade.EnhanceLevel + 1)));
    }
}
