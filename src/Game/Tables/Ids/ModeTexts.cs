namespace Qelmarch.Game.Tables;

/// <summary>What the pages of the play modes say.</summary>
[Ref(typeof(ResPageValueInfo))]
static class ModeTexts
{
    // Heroes who owe something
    public const int DebtOf = 10044, DebtPays = 10045, DebtInGold = 10048, DebtTries = 10046, DebtRefills = 10047, DebtorUnknown = 10050;
    public const int AskToRefill = 100078;

    // The island
    public const int IslandResets = 100091, IslandTop = 100092;

    // The hot road
    public const int AskToDrawOverSeven = 100273, AskToBeginAgain = 10071;

    // Halls and cushions
    public const int HallsExplained = 100119, HallNeedsLevel = 100116;
    public const int PracticeGathered = 100267, AskWithoutPills = 100266;

    // Whoever runs for the player
    public const int MinutesAMap = 10200, MinutesARun = 10208, MinutesLeft = 10203, TimeToGo = 10204, RunsChosen = 100413, AskToHurry = 10224;
    public const int TowerSoFar = 10212, OneKey = 10213, BossesCostMore = 10214, NeverClimbed = 100405;
    /// <summary>The first of three maps, and of four places.</summary>
    public const int TreasureNotWalked = 100420, SecretNotOpened = 100409;

    // Dice at home and on the road, and who begs there
    public const int NoSideChosen = 100182, AskToStake = 100183, FreeStakeOnly = 100367, FreeOfCharge = 100326, DiceAdverts = 100325;
    public const int RoadsideStake = 10052, RoadsideLost = 100083, BeggarAsks = 10051, BeggarOwes = 100080, BeggarThanks = 100081;
}
