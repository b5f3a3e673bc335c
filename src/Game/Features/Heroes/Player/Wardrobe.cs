namespace Qelmarch.Game;

/// <summary>Puts on a hero what stands first in the list of each place. Locked pieces stay on, and enhanced ones until they are outgrown.</summary>
public static class Wardrobe
{
    /// <summary>Levels that a piece has to need more than an enhanced one to replace it, if it isn't weaker.</summary>
    const uint OutgrownLevels = 10;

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
        BagItem? first = MainPlayerSys.ChoicesFor(hero, slot).FirstOrDefault();
        if (first == null || worn == null) return first;
        bool isBetter = worn.EnhanceLevel > 0
            ? MainPlayerSys.RankOf(first).NeededLevel >= MainPlayerSys.RankOf(worn).NeededLevel + OutgrownLevels && !IsWeaker(first, worn)
            : MainPlayerSys.RankOf(first).CompareTo(MainPlayerSys.RankOf(worn)) > 0;
        return isBetter ? first : null;
    }

    /// <summary>True when a hero of the line-up has an empty place and the bag holds a piece for it.</summary>
    public static bool CanFillPlace(HeroOneCS hero) =>
        hero.is_battle && Enum.GetValues<ItemSlot>().Any(slot => WornAt(hero, slot) == null && FindBetter(hero, slot) != null);

    /// <summary>True when enhancement has raised an attribute of the worn piece above that of the other one.</summary>
    static bool IsWeaker(BagItem piece, BagItem worn) =>
        worn.EquipData is { } equip && equip.attr.Exists(attr => attr.ValueAt(worn.EnhanceLevel) > ValueOf(piece, attr.type));

    static long ValueOf(BagItem piece, HeroAttrEnum type) =>
        piece.EquipData?.attr.Find(attr => attr.type == type)?.ValueAt(piece.EnhanceLevel) ?? 0;

    static BagItem? WornAt(HeroOneCS hero, ItemSlot slot) =>
        CNetSys.Getarmlist(hero).Select(static piece => new BagItem(piece)).FirstOrDefault(piece => piece.Slot == (int)slot);
}
