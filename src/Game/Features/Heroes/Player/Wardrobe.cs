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

    /// <summary>Piece of the bag that `Dress` puts into the slot; null when the worn one stays.</summary>
    public static BagItem? FindBetter(HeroOneCS hero, ItemSlot slot)
    {
        if (slot == ItemSlot.E_Wrist) return null;   // the place of martial arts
        BagItem? worn = CNetSys.Getarmlist(hero).Select(static piece => new BagItem(piece)).FirstOrDefault(piece => piece.Slot == (int)slot);
        if (worn is { EnhanceLevel: > 0 } or { IsLocked: true }) return null;
        BagItem? first = MainPlayerSys.ChoicesFor(hero, slot).FirstOrDefault();
        if (first == null || worn == null) return first;
        return MainPlayerSys.RankOf(first).CompareTo(MainPlayerSys.RankOf(worn)) > 0 ? first : null;
    }
}
