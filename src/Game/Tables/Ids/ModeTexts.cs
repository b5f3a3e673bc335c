namespace Qelmarch.Game;

/// <summary>Texts on the pages of the play modes.</summary>
[Ref(typeof(ResPageValueInfo))]
static class ModeTexts
{
    // Chip battles
    public const int ChipBattleOf = 10044, ChipBattlePays = 10045, ChipBattleTries = 10046, ChipBattleRefills = 10047, HeroNotMet = 10050;
    public const int AskToRefill = 100078;

    // The island
    public const int IslandResets = 100091, IslandTop = 100092;

    // Purgatory
    public const int AskToDrawOverSeven = 100273, AskToBeginAgain = 10071;

    // Copy maps and practice
    public const int CopyMapsExplained = 100119, CopyMapNeedsLevel = 100116;
    public const int PracticeGathered = 100267, AskWithoutPills = 100266, AskToTakePill = 110542;

    // Hosted runs
    public const int MinutesAMap = 10200, MinutesARun = 10208, MinutesLeft = 10203, TimeToGo = 10204, RunsChosen = 100413, AskToHurry = 10224;
    public const int EndlessTowerSoFar = 10212, OneKey = 10213, BossesCostMore = 10214, NeverClimbed = 100405;
    // The first of three treasure maps and of four secret maps; the others follow.
    [Ref(typeof(ResPageValueInfo), Last = 2)] public const int FirstTreasure = 110522, TreasureNotWalked = 100420;
    [Ref(typeof(ResPageValueInfo), Last = 3)] public const int SecretNotOpened = 100409;

    // Dice and adventures
    public const int NoSideChosen = 100182, AskToStake = 100183, FreeStakeOnly = 100367, FreeOfCharge = 100326, DiceAdverts = 100325;
    public const int AdventureStake = 10052, AdventureBetLost = 100083, BeggarAsks = 10051, BeggarOwes = 100080, BeggarThanks = 100081;

    // Opponents and what they pay
    public const int Opponent = 110502, SweepAllIsFree = 110503, CopyMapPays = 110504, CopyMapTries = 110547;

    // The battleground
    public const int FloorTitle = 110505, FloorPays = 110506, RosterExplained = 110507, AskToGiveUp = 110508, GiveUp = 110509;

    // Dice
    public const int SideWon = 110510, SideLost = 110511, BigSide = 110512, SmallSide = 110513;

    // Levels and boxes of the island
    public const int Floor = 110514, NextIslandLevel = 110515, AskToResetIsland = 110517, ResetIsland = 110518;
    public const int StayOnIsland = 110519, BoxPays = 110520, BoxIsEmpty = 110521;

    // Places of hosted runs, and their state
    public const int EndlessTower = 110516, WithBoss = 110525, RunsGoOn = 110526;
    public const int RunsAreOver = 110527, SoManyRuns = 110528;

    // Seats of the practice page
    public const int SeatIsFree = 110529, NobodySits = 110530, PracticeLasts = 110540, PracticeIsDone = 110541;

    // Purgatory
    public const int PurgatoryIsOver = 110531, StarsToDraw = 110532;

    public const int SkillsOf = 110533, KeysHeld = 110534, OpenTen = 110543, OpenHundred = 110544;
    public const int SecretMapLevel = 110545, SecretMapCosts = 110546;

    // The first of the five stages of purgatory; the others follow.
    [Ref(typeof(ResPageValueInfo), Last = 4)] public const int FirstStage = 110535;
}
