namespace Qelmarch.Game;

/// <summary>Three dice, and the side that the player has bet on.</summary>
[OpenToScripts]
public readonly record struct DiceThrow(int First, int Second, int Third, bool OnBig)
{
    /// <summary>Percent of throws after an advert that are sure to win.</summary>
    const int LoadedPercent = 70;

    public int Total => First + Second + Third;
    public bool IsBig => Total > 10;
    public bool IsWon => IsBig == OnBig;

    internal static DiceThrow Roll(bool onBig) => Roll(onBig, 1, 6);

    /// <summary>Throws the dice after an advert: the player mostly wins.</summary>
    internal static DiceThrow RollAfterAdvert(bool onBig)
    {
        if (Chance.Whole(0, 100) < 100 - LoadedPercent) return Roll(onBig);
        return onBig ? Roll(onBig, 4, 6) : Roll(onBig, 1, 3);
    }

    static DiceThrow Roll(bool onBig, int least, int most) =>
        new(Chance.Whole(least, most + 1), Chance.Whole(least, most + 1), Chance.Whole(least, most + 1), onBig);
}
