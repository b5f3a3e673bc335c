/*
 * Describes equipment other than jades. Equip yields the sections lazily in the order in which
 * they are shown, and Of in the same class runs it, adds the general description and drops empty
 * sections. AttrLine compares each base attribute with the worn piece, while Suit and Effects turn
 * the suit's table row into text.
 */
namespace Qelmarch.Game;

public static partial class ItemSections
{
    static IEnumerable<ItemSection> Equip(BagItem item, ResItemData row, HeroEntry? hero)
    {
        // Stays null without a hero, and AttrLine then leaves out the comparison.
        BagItem? worn = hero?.GetWornItem(item.Slot);
        var suit = TableResMgr.GetRecordById<TabSuitParamData>(row.data.suitid);
        // False for a missing suit as well, which is why the last line of this method checks for
        // null again.
        bool isAlone = suit is { suitList.Count: 1 };
        if (isAlone) yield return Suit(item, suit!, hero);   // the trait of a single piece comes first, as it matters most
        if (item.EquipData is { } equip)
            yield return new(GameUtil.GetText(ItemTexts.BaseAttributes), string.Join("\n", equip.attr.Select(attr => AttrLine(item, attr, worn))));

        // The empty title makes ItemDetails hide the heading, so this line stands as plain text
        // below the attributes.
        if (suit is { tb_data.type: > 0 })
            yield return new("", GameUtil.ColorText(GameUtil.GetText(suit.tb_data.type == SuitKind.Attack ? ItemTexts.AttackSuit : ItemTexts.OtherSuit),
                ETextColor.Normal_Yellow));
        if (item.EquipRecord is { } record)
        {
            if (record.quality != 0)
                yield return new(GameUtil.GetText(ItemTexts.Washed),
                    GameUtil.ColorText(GameUtil.GetEquipDesc(item, withWave: false, swapList: false), item.Quality));
            if (record is { eatID: not 0, eatLevel: not 0 })
                yield return new(GameUtil.GetText(ItemTexts.Devoured),
                    GameUtil.ColorText(GameUtil.GetDevourSuitDesc(record.eatID, record.eatLevel), item.Quality));
            /// <summary>
            /// Yielded even when sealList is empty. Its text is empty too, so Of then filters the
            /// section out and no bare heading appears.
            /// </summary>
            yield return new(GameUtil.GetText(ItemTexts.Unsealed), "") { Seals = record.sealList };
        }
        if (suit != null && !isAlone) yield return Suit(item, suit, hero);
    }

    /// <summary>An attribute of the piece, what enhancement has added, and the difference to the worn piece.</summary>
    static string AttrLine(BagItem item, ResEquipAttr attr, BagItem? worn)
    {
        string text = $"{GameUtil.GetAttrName(attr.type)}:{attr.value}";
        // The cast widens the level before multiplying, so the product is computed as a long.
        // Level 3 with an enhance of 5 adds 15.
        if (item.EnhanceLevel > 0) text += Strengthened((long)item.EnhanceLevel * attr.enhance);
        ResEquipAttr? other = worn?.EquipData?.attr.Find(known => known.type == attr.type);
        // Both values are taken at their own piece's enhancement level, so the arrow compares the
        // pieces as they are now, not their base values.
        return other == null ? text : text + Arrow(attr.ValueAt(item.EnhanceLevel), other.ValueAt(worn!.EnhanceLevel));
    }

    /// <summary>Effects of a suit, grey until the hero wears enough of its pieces. Some suits have only one piece.</summary>
    static ItemSection Suit(BagItem item, TabSuitParamData suit, HeroEntry? hero)
    {
        // Distinct makes two worn pieces with the same itemId count once: a pair of equal rings
        // and one other piece of the suit give 2, not 3.
        int worn = hero == null ? 0 : CNetSys.Instance.Getarmlist(hero.HeroId).Select(piece => piece.itemId).Distinct().Count(suit.suitList.Contains);
        int quality = (int)suit.tb_data.quality;
        bool isAlone = suit.suitList.Count == 1;
        string name = isAlone ? $"《{suit.suit_name}》" : $"{suit.suit_name}({worn}/{suit.suitList.Count})";
        List<string> lines = [GameUtil.ColorText(name, quality)];

        // Effects of a single piece replace the tiers below. If the suit has none, or none works
        // at this enhancement level, the tiers for three and five pieces are listed instead.
        string alone = string.Join("，", EffectsOfOne(suit, item.EnhanceLevel));
        if (alone.Length > 0) lines.Add(GameUtil.ColorText($"{Indent}{alone}。", quality));
        else
        {
            Add(ItemTexts.ThreePieces, 3);
            Add(ItemTexts.FivePieces, 5);
        }
        return new(GameUtil.GetText(isAlone ? ItemTexts.Trait : ItemTexts.Suit), string.Join("\n", lines));

        // Appends one tier to lines, or nothing when the suit has no effect for it. With 3 pieces
        // worn, the tier of three gets the quality's colour and the tier of five stays grey.
        void Add(int title, uint pieces)
        {
            string text = string.Join("，", Effects(suit, pieces).Select(effect => effect.desc));
            if (text.Length == 0) return;
            int color = worn >= pieces ? quality : (int)ETextColor.Normal_Gray;
            lines.Add(GameUtil.ColorText($"{GameUtil.GetText(title)}\n{Indent}{text}。", color));
        }
    }

    /// <summary>Effects of a single piece at an enhancement level.</summary>
    internal static IEnumerable<string> EffectsOfOne(TabSuitParamData suit, uint level) =>
        Effects(suit, 1).Where(effect => effect.WorksAt(level)).Select(effect => Utility.Fill(effect.desc, effect.ValueAt(level)));

    /// <summary>
    /// The count must match exactly, so asking for 5 doesn't return the effects of 3 again. Effects
    /// without a text are left out.
    /// </summary>
    static IEnumerable<SuitAttrData> Effects(TabSuitParamData suit, uint pieces) =>
        suit.suitParam.Where(effect => effect.needNum == pieces && effect.desc.Length > 0);
}
