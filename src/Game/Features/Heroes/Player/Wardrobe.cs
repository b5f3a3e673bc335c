namespace Qelmarch.Game;

/// <summary>
/// Puts on somebody what adds to him and takes nothing away. Where he would lose anything, be it a number or what a suit does, the player chooses himself.
/// </summary>
public static class Wardrobe
{
    static readonly ItemSlot[] Places = [.. Enum.GetValues<ItemSlot>().Where(static place => place != ItemSlot.E_Wrist)];   // martial arts have their own page

    /// <summary>False: there is nothing of that kind.</summary>
    public static bool Dress(HeroOneCS hero) => Places.Count(place => MainPlayerSys.ChoicesFor(hero, place).FirstOrDefault(piece => IsPureGain(hero, piece))
        is { } better && CNetSys.Instance.PutOnEquip(hero.id, better.ItemRecord!)) > 0;

    static bool IsPureGain(HeroOneCS hero, BagItem piece)
    {
        List<ItemOneCs> worn = CNetSys.Getarmlist(hero);
        HeroAttrSheet now = HeroAttrSheet.Compute(hero, worn),
            then = HeroAttrSheet.Compute(hero, [.. worn.Where(other => new BagItem(other).Slot != piece.Slot), piece.ItemRecord!]);
        return HeroAttrTexts.IsChanged(now, then) && !HeroAttrTexts.Losses(now, then).Any() && now.suitList.All(then.suitList.Contains);
    }
}
