namespace Qelmarch.Game;

/// <summary>Puts on somebody what stands first in the list of each place. Whatever the player has worked on, or locked, stays on him.</summary>
public static class Wardrobe
{
    /// <summary>False: there is nothing for him.</summary>
    public static bool Dress(HeroOneCS hero)
    {
        bool any = false;
        foreach (ItemSlot place in Enum.GetValues<ItemSlot>().Where(static place => place != ItemSlot.E_Wrist))   // martial arts have a page of their own
        {
            BagItem? worn = CNetSys.Getarmlist(hero).Select(static piece => new BagItem(piece)).FirstOrDefault(piece => piece.Slot == (int)place);
            if ((worn is null or { EnhanceLevel: 0, IsLocked: false })
                && MainPlayerSys.ChoicesFor(hero, place).FirstOrDefault() is { } first
                && (worn == null || MainPlayerSys.RankOf(first).CompareTo(MainPlayerSys.RankOf(worn)) > 0))
                any |= CNetSys.Instance.PutOnEquip(hero.id, first.ItemRecord!);
        }
        return any;
    }
}
