namespace Qelmarch.Game;

// What nobody has given yet, and what it would be good for.
public static partial class Wardrobe
{
    const int Named = 3;

    /// <summary>It makes somebody of the team much stronger as it is, without a smith who helps out.</summary>
    internal static bool IsWorthSaving(uint gift)
    {
        var piece = new BagItem(Fresh(gift));
        return Wearers(piece).Any(hero => Strides.IsGreat(Gain(hero, piece)));
    }

    /// <summary>For whom it would do most, or enough if he has been promised it. Null: all wear what is as good.</summary>
    internal static HeroOneCS? WouldSuit(uint gift, uint promised = 0) => WhoCanWear(AsItComes(gift)).Where(static one => Strides.IsFelt(one.Gain))
        .Select(static one => one.Hero).OrderByDescending(hero => hero.id == promised).FirstOrDefault();

    /// <summary>Who would be how much stronger with it.</summary>
    internal static string PraiseOf(uint gift)
    {
        BagItem piece = AsItComes(gift);
        return string.Join('\n', WhoCanWear(piece).Where(static one => Strides.IsFelt(one.Gain)).Take(Named)
            .Select(one => $"{NameOf(one.Hero.id)}{Strides.Compared(one.Gain)}，{WayOf(one.Hero, piece)}"));
    }

    internal static string WayOf(HeroOneCS hero, uint gift) => WayOf(hero, AsItComes(gift));

    /// <summary>Where he will notice it: a part that is so much smaller than the other isn't worth a word.</summary>
    static string WayOf(HeroOneCS hero, BagItem piece)
    {
        const double Smaller = 1 / 3d;
        (HeroAttrSheet now, HeroAttrSheet then) = (Soon(hero, (ItemSlot)piece.Slot), Soon(hero, (ItemSlot)piece.Slot, piece.ItemRecord));
        (double strikes, double bears) = (Striking(hero, then) - Striking(hero, now), Bearing(then) - Bearing(now));
        return strikes < bears * Smaller ? "更能挨" : bears < strikes * Smaller ? "更能打" : "能打能挨";
    }

    static BagItem AsItComes(uint gift) => new(At(Fresh(gift), LevelOfGift(Fresh(gift))));

    static ItemOneCs Fresh(uint gift) => new() { itemId = gift, num = 1, enhance_lv = CNetSys.Instance.FirstLevel(CNetSys.GetItemData(gift)!) };
}
