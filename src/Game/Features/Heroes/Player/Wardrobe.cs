namespace Qelmarch.Game;

/// <summary>Puts on a hero what stands first in the list of each place. Pieces that were enhanced or locked stay on.</summary>
public static class Wardrobe
{
    /// <returns>How many pieces the hero has put on.</returns>
    public static int Dress(HeroOneCS hero)
    {
        int changed = 0;
        foreach (ItemSlot slot in Enum.GetValues<ItemSlot>())
            if (FindBetter(hero, slot) is { } better && CNetSys.Instance.PutOnEquip(hero.id, better.ItemRecord!)) changed++;
        return changed;
    }

    /// <summary>The piece of the bag that the hero would put on there; null when he keeps what he wears.</summary>
    public static BagItem? FindBetter(HeroOneCS hero, ItemSlot slot)
    {
        if (slot == ItemSlot.E_Wrist) return null;   // the place of martial arts
        BagItem? worn = WornAt(hero, slot);
        if (worn is { EnhanceLevel: > 0 } or { IsLocked: true }) return null;
        BagItem? first = MainPlayerSys.ChoicesFor(hero, slot).FirstOrDefault();
        if (first == null || worn == null) return first;
        return MainPlayerSys.RankOf(first).CompareTo(MainPlayerSys.RankOf(worn)) > 0 ? first : null;
    }

    /// <summary>True when a hero of the line-up has an empty place and the bag holds a piece for it.</summary>
    public static bool CanFillPlace(HeroOneCS hero) =>
        hero.is_battle && Enum.GetValues<ItemSlot>().Any(slot => WornAt(hero, slot) == null && FindBetter(hero, slot) != null);

    static BagItem? WornAt(HeroOneCS hero, ItemSlot slot) =>
        CNetSys.Getarmlist(hero).Select(static piece => new BagItem(piece)).FirstOrDefault(piece => piece.Slot == (int)slot);
}
