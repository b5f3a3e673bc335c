namespace Qelmarch.Game.Tables;

/// <summary>Texts on the pages of the play modes.</summary>
[Ref(typeof(ResPageValueInfo))]
static class ModeTexts
{
    // Fights for hero chips
    public const int DebtOf = 10044, DebtPays = 10045, DebtTries = 10046, DebtRefills = 10047, DebtorUnknown = 10050;
    public const int AskToRefill = 100078;

    // The island
    public const int IslandResets = 100091, IslandTop = 100092;

    // Purgatory
    public const int AskToDrawOverSeven = 100273, AskToBeginAgain = 10071;

    // Training halls and practice
    public const int HallsExplained = 100119, HallNeedsLevel = 100116;
    public const int PracticeGathered = 100267, AskWithoutPills = 100266;

    // Hosted runs
    public const int MinutesAMap = 10200, MinutesARun = 10208, MinutesLeft = 10203, TimeToGo = 10204, RunsChosen = 100413, AskToHurry = 10224;
    public const int TowerSoFar = 10212, OneKey = 10213, BossesCostMore = 10214, NeverClimbed = 100405;
    // The first of three treasure maps and of four sealed places; the others follow.
    public const int TreasureNotWalked = 100420, SecretNotOpened = 100409;

    // Dice, and people at the roadside
    public const int NoSideChosen = 100182, AskToStake = 100183, FreeStakeOnly = 100367, FreeOfCharge = 100326, DiceAdverts = 100325;
    public const int RoadsideStake = 10052, RoadsideLost = 100083, BeggarAsks = 10051, BeggarOwes = 100080, BeggarThanks = 100081;
}
