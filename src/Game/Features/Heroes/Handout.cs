namespace Qelmarch.Game;

/// <summary>Something dear that several of the team would gladly have: the player says who gets it, before one tap gives everybody what is left.</summary>
static class Handout
{
    const int Most = 3;

    /// <summary>What they have settled among themselves, whoever has it now.</summary>
    static readonly HashSet<ItemOneCs> Settled = [];

    /// <param name="otherwise">They are to settle it among themselves.</param>
    /// <param name="rest">What else is to be done for them, once he has said it.</param>
    /// <returns>False: there is nothing to choose about.</returns>
    public static bool Ask(Action otherwise, Action rest)
    {
        foreach (BagItem gift in BagSys.Instance.Gifts.Where(static gift => gift.ItemRecord!.chosenFor == 0 && gift.ItemData!.Owner == 0
            && !Settled.Contains(gift.ItemRecord)))
        {
            HeroOneCS[] people = [.. Wardrobe.WhoCanWear(gift).Where(static one => Strides.IsFelt(one.Gain)).Select(static one => one.Hero).Take(Most)];
            if (people.Length < 2) continue;
            GrownSys.Choose($"{gift.DisplayName}给谁", ItemSections.PointOf(gift), [.. people.Select(hero => OfferTo(hero, gift))], no: "你们商量", () =>
            {
                Settled.Add(gift.ItemRecord!);
                otherwise();
            }, rest);
            return true;
        }
        return false;
    }

    static Growth OfferTo(HeroOneCS hero, BagItem gift)
    {
        ItemOneCs? old = Wardrobe.WornIn(hero, (ItemSlot)gift.Slot);
        List<ItemOneCs> clothes = [.. CNetSys.Getarmlist(hero).Where(worn => worn != old), Wardrobe.OnHim(hero, gift).ItemRecord!];
        string loss = old == null ? "" : ItemSections.EffectOf(new(old)) is { Length: > 0 } effect ? $"换下{GameUtil.GetItemName(old.itemId)}：{effect}"
            : $"换下{GameUtil.GetItemName(old.itemId)}";
        return new(new Strides(hero).Measure(clothes), Might.BestOf(hero).FirstOrDefault(""), loss, () => Wardrobe.Wear(hero, gift));
    }
}
