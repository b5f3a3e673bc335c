namespace Qelmarch.Game;

/// <summary>Face of the die in an adventure, and whether the player has won the bet.</summary>
[OpenToScripts]
public readonly record struct AdventureThrow(int Face, bool IsWon)
{
    /// <summary>Bets of ten that the player wins.</summary>
    const int WonBetsOfTen = 4;

    internal static AdventureThrow Roll(bool onBig)
    {
        bool isWon = Chance.Whole(0, 10) < WonBetsOfTen;
        return new(isWon == onBig ? Chance.Whole(4, 7) : Chance.Whole(1, 4), isWon);
    }
}
