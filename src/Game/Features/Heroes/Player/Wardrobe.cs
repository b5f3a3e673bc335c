namespace Qelmarch.Game;

/// <summary>
/// Puts the strongest piece of the bag into each place of a hero. Locked pieces stay on, and only much stronger ones replace enhanced pieces.
/// </summary>
public static class Wardrobe
{
    /// <summary>How many times stronger a piece must be to replace an enhanced one.</summary>
    const double MuchStronger = 1.3;
    /// <summary>Factor for the strength of a piece that brings an effect for fights.</summary>
    const double WorthOfEffect = 1.3;
    /// <summary>Weight of the attack that the hero uses; every other attribute has weight 1.</summary>
    const int WeightOfAttack = 5;
    /// <summary>How often all slots are compared. Pieces of a set can make others worth wearing.</summary>
    const int MostRounds = 4;

    /// <returns>How many pieces the hero has put on.</returns>
    public static int Dress(HeroOneCS hero)
    {
        List<ItemOneCs> before = [.. CNetSys.Getarmlist(hero)];
        bool hasChanged = true;
        for (int round = 0; hasChanged && round < MostRounds; round++)
        {
            hasChanged = false;
            foreach (ItemSlot slot in Enum.GetValues<ItemSlot>())
                if (FindBetter(hero, slot) is { } better) hasChanged |= CNetSys.Instance.PutOnEquip(hero.id, better.ItemRecord!);
        }
        return CNetSys.Getarmlist(hero).Count(piece => !before.Contains(piece));
    }

    /// <summary>Piece of the bag that <see cref="Dress"/> puts into the slot; null when the worn one stays.</summary>
    public static BagItem? FindBetter(HeroOneCS hero, ItemSlot slot)
    {
        if (slot == ItemSlot.E_Wrist) return null;   // the place of martial arts
        BagItem? worn = WornAt(hero, slot);
        if (worn is { IsLocked: true }) return null;
        List<ItemOneCs> others = [.. CNetSys.Getarmlist(hero).Where(piece => piece != worn?.ItemRecord)];
        HeroAttrSheet without = HeroAttrSheet.Compute(hero, others);
        (HeroAttrEnum used, HeroAttrEnum unused) = CNetSys.Instance.GetHeroFeature(hero.id) == FeatureEnum.E_Magic
            ? (HeroAttrEnum.E_MagAttack, HeroAttrEnum.E_Attack) : (HeroAttrEnum.E_Attack, HeroAttrEnum.E_MagAttack);
        BagItem? best = PiecesFor(hero, slot).MaxBy(GainFrom);
        if (best == null || worn == null) return best;
        return GainFrom(best) > GainFrom(worn) * (worn.EnhanceLevel > 0 ? MuchStronger : 1) ? best : null;

        // Sum of the shares by which the piece raises the hero's attributes.
        double GainFrom(BagItem piece)
        {
            HeroAttrSheet with = HeroAttrSheet.Compute(hero, [.. others, piece.ItemRecord!]);
            double sum = 0;
            for (HeroAttrEnum attr = HeroAttrEnum.E_Hp; attr <= HeroAttrEnum.E_Control; attr++)
                if (attr != unused) sum += (with[attr] / Math.Max(1.0, without[attr]) - 1) * (attr == used ? WeightOfAttack : 1);
            return HasEffect(piece, others) ? sum * WorthOfEffect : sum;
        }
    }

    /// <summary>True when the piece brings an effect for fights, alone or by completing a set.</summary>
    /// <param name="others">Pieces that the hero wears with it.</param>
    static bool HasEffect(BagItem piece, List<ItemOneCs> others)
    {
        uint set = piece.ItemData?.data.suitid ?? 0;
        int pieces = 1 + others.Count(other => CNetSys.GetItemData(other.itemId)?.data.suitid == set);
        return TableResMgr.GetRecordById<TabSuitParamData>(set)?.suitParam
            .Exists(effect => effect.needNum == pieces && effect.trigger != EBuffTriggerEnum.E_BatNone) == true;
    }

    /// <summary>True when a hero of the line-up has an empty place and the bag holds a piece for it.</summary>
    public static bool CanFillPlace(HeroOneCS hero) =>
        hero.is_battle && Enum.GetValues<ItemSlot>().Any(slot => WornAt(hero, slot) == null && HasPieceFor(hero, slot));

    /// <summary>True when the bag holds a piece that the hero can wear in the place.</summary>
    public static bool HasPieceFor(HeroOneCS hero, ItemSlot slot) => slot != ItemSlot.E_Wrist && PiecesFor(hero, slot).Any();

    /// <summary>Pieces of the bag that the hero can wear in the place. A Duskfang refuses heroes whose level is below its own.</summary>
    static IEnumerable<BagItem> PiecesFor(HeroOneCS hero, ItemSlot slot) =>
        MainPlayerSys.ChoicesFor(hero, slot).Where(piece => piece.SubType != ItemType.E_Duskfang || piece.EnhanceLevel <= hero.level);

    static BagItem? WornAt(HeroOneCS hero, ItemSlot slot) =>
        CNetSys.Getarmlist(hero).Select(static piece => new BagItem(piece)).FirstOrDefault(piece => piece.Slot == (int)slot);
}
