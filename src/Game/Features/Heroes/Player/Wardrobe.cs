namespace Qelmarch.Game;

/// <summary>
/// Puts the strongest piece of the bag into each place of a hero. Locked pieces stay on. Enhanced ones only make room for much stronger ones,
/// and so do those with an effect, when the new one has none.
/// </summary>
public static class Wardrobe
{
    /// <summary>How many times stronger a piece must be to replace an enhanced one, or one whose effect would be lost.</summary>
    const double MuchStronger = 1.3;

    /// <returns>How many pieces the hero has put on.</returns>
    public static int Dress(HeroOneCS hero)
    {
        int changed = 0;
        foreach (ItemSlot slot in Enum.GetValues<ItemSlot>())
            if (FindBetter(hero, slot) is { } better && CNetSys.Instance.PutOnEquip(hero.id, better.ItemRecord!)) changed++;
        return changed;
    }

    /// <summary>Piece of the bag that `Dress` puts into the slot; null when the worn one stays.</summary>
    public static BagItem? FindBetter(HeroOneCS hero, ItemSlot slot)
    {
        if (slot == ItemSlot.E_Wrist) return null;   // the place of martial arts
        BagItem? worn = WornAt(hero, slot);
        if (worn is { IsLocked: true }) return null;
        BagItem? best = MainPlayerSys.ChoicesFor(hero, slot).MaxBy(StrengthOf);
        if (best == null || worn == null) return best;
        bool losesEffect = worn.ItemData?.data.suitid > 0 && best.ItemData?.data.suitid == 0;
        bool isBetter = worn.EnhanceLevel > 0 || losesEffect
            ? StrengthOf(best).Value >= MuchStronger * StrengthOf(worn).Value
            : StrengthOf(best).CompareTo(StrengthOf(worn)) > 0;
        return isBetter ? best : null;
    }

    /// <summary>Pieces for one slot have the same attributes, so the first one compares them. The rank decides between equal values.</summary>
    static (long Value, (uint, int, uint) Rank) StrengthOf(BagItem piece) =>
        (piece.EquipData?.attr.FirstOrDefault()?.ValueAt(piece.EnhanceLevel) ?? 0, MainPlayerSys.RankOf(piece));

    /// <summary>True when a hero of the line-up has an empty place and the bag holds a piece for it.</summary>
    public static bool CanFillPlace(HeroOneCS hero) =>
        hero.is_battle && Enum.GetValues<ItemSlot>().Any(slot => WornAt(hero, slot) == null && FindBetter(hero, slot) != null);

    static BagItem? WornAt(HeroOneCS hero, ItemSlot slot) =>
        CNetSys.Getarmlist(hero).Select(static piece => new BagItem(piece)).FirstOrDefault(piece => piece.Slot == (int)slot);
}
