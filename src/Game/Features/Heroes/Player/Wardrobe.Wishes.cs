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

    /// <summary>For whom it would do most. Null: all wear what is as good.</summary>
    internal static HeroOneCS? WouldSuit(uint gift) =>
        WhoCanWear(AsItComes(gift)) is [var (hero, gain), ..] && Strides.IsFelt(gain) ? hero : null;

    /// <summary>Who would be how much stronger with it.</summary>
    internal static string PraiseOf(uint gift) => string.Join('\n', WhoCanWear(AsItComes(gift)).Where(static one => Strides.IsFelt(one.Gain))
        .Take(Named).Select(static one => $"{NameOf(one.Hero.id)}{Strides.Compared(one.Gain)}"));

    static BagItem AsItComes(uint gift) => new(At(Fresh(gift), LevelOfGift(Fresh(gift))));

    static ItemOneCs Fresh(uint gift) => new() { itemId = gift, num = 1, enhance_lv = CNetSys.Instance.FirstLevel(CNetSys.GetItemData(gift)!) };
}
