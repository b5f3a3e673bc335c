/*
 * Names the page text rows that tell the player why an action is refused. The groups follow the
 * subject of the action and not the ids, so neighbouring numbers can stand far apart. Words,
 * Questions and WorkshopTexts take their ids from the same table, so a number that is missing here
 * may be in use there.
 */
namespace Qelmarch.Game;

/// <summary>Texts that say why the player can't do something.</summary>
[Ref(typeof(ResPageValueInfo))]
static class RefusalTexts
{
    // Heroes
    public const int TopLevelReached = 100012, YourLevelReached = 100013, NoMoreStars = 100009, HeroIsHereAlready = 100174;
    public const int OnlyCompanionsAreFed = 100052, MedicineLimitReached = 100130;
    public const int TooYoungToMake = 100008, LevelTooLowForSkill = 100001, StarTooLowForSkill = 100002;

    public const int KnowsGong = 100239, QiIsFull = 100256;
    /// <summary>
    /// The run that begins at 110201 is spread over this class by subject: 110202 and 110203 stand
    /// with the equipment, 110204 to 110206 with the sweeps, 110210 and 110211 with the shops.
    /// Search for a number before giving it to a new text.
    /// </summary>
    public const int GongsAreFull = 110201, RiseIsFull = 110209, LegsAreWell = 110207;
    public const int NoSuchHero = 110252, BreakthroughIsFar = 110253, BreakthroughNeedsLevel = 110254;

    // Equipment
    public const int HeroLevelTooLow = 100023, DuskfangOutgrewHero = 100317, PieceIsLocked = 100230, PieceIsAtItsTop = 100034;
    /// <summary>
    /// WorkshopTexts also has a NoResultChosen, but that is row 100397, next to the texts on
    /// refining; the class name decides which text appears.
    /// </summary>
    public const int NoPieceWashed = 100202, NothingToAdopt = 100203, NoResultChosen = 100087;
    public const int NoEaterChosen = 100134, NoFoodChosen = 100135, FoodIsGone = 100388, EaterIsFull = 100136;
    public const int NoPieceToRinse = 100141, NothingWasEaten = 100139, NothingToInherit = 100206;
    public const int TooFewPiecesToSmelt = 100176, StagesAreMixed = 100178, StageCantBeSmelted = 100179;
    /// <summary>
    /// The good outcomes are in WorkshopTexts, one id further on: SealingFailed is 100213 and
    /// Sealed 100214, UnsealingFailed is 100219 and Unsealed 100220.
    /// </summary>
    public const int SealStaysAsItIs = 100217, SealingFailed = 100213, UnsealingFailed = 100219;
    /// <summary>
    /// The number between these, 100391, belongs to WorkshopTexts.JadeIsAtItsTop, so the gap is not
    /// a free id.
    /// </summary>
    public const int JadeGrowsElsewhere = 100392, HoleIsTaken = 100389, NoSuchHole = 100390;
    public const int HolesAreDrilled = 110202, GemIsInPlace = 110203;

    // Sweeps and hosted runs
    public const int NoTriesLeft = 100074, NoChallengeLeft = 100086, NoRefillsLeft = 100070, NeverWon = 100075, NothingToSweep = 100416;
    public const int IslandIsSwept = 100368, IslandWasReset = 100089;
    public const int IslandNotBegun = 110204, PurgatoryNotBegun = 110205, TriesAreFull = 110206;
    public const int NoMapsChosen = 100403, NoEndlessTowerRuns = 100404, NoSecretRunsChosen = 100406, RunsGoOn = 100399, RunsAreBooked = 100402;
    public const int NoFloorWon = 110255, RecordIsWrong = 110256, NoFloorToSweep = 110257;

    // Passages and NPCs on the map
    public const int BelowFiftyFive = 100172, BelowEighty = 100366, OpensTomorrow = 100261, ThreeKeysMissing = 100251;
    /// <summary>
    /// The number in such a name is not the value of the constant: BelowFive is 100038, the key of
    /// a text, and must not be compared with a level.
    /// </summary>
    public const int BelowFive = 100038, ClosedToday = 100198, TopFloor = 100197, InEndlessTower = 110258, BoxNeedsClock = 110261;

    // Adverts
    public const int NoAdvertsToday = 100353, AdvertHasToWait = 100334, AdvertsAreWatched = 100319;
    public const int AdvertNeedsNetwork = 100027, AdvertWasTooShort = 100348;
    public const int AdvertNotLoaded = 100376, AdvertIsBroken = 100377, AdvertNotConfirmed = 100378;

    // Tasks and places
    public const int NoRingsLeft = 10053, RegionIsClosed = 100033, RoadIsBroken = 110101, NobodyAnswers = 110102;

    public const int StakeIsTooHigh = 100184, DiceAreOver = 110260, PurseIsFull = 100118;
    public const int NothingToBuyBack = 100112, NoBuysLeft = 100115, BossHardlyFelt = 100125, BossAsksForLevel = 100127, NoRankToTake = 110251;

    public const int PillIsTaken = 100257, NobodyPractises = 100258, NobodyIsIdle = 100262, TooManyMinutes = 100401, PracticeIsDone = 110259;

    // Shops and gifts
    public const int FreeCardIsDrawn = 100372, AllCardsAreDrawn = 100373;
    public const int SoldOut = 100069, NothingChosen = 100104, SwappedEnoughToday = 100229;
    /// <summary>
    /// RewardIsTaken, 100103, is the refusal; Words.RewardTaken, 10233, is a different row with
    /// nearly the same name.
    /// </summary>
    public const int GiftIsTaken = 100224, GiftIsNotDue = 100225, RewardIsTaken = 100103, RewardIsNotReached = 100102, TooFewPoints = 100329,
        DailyGiftIsTaken = 100328, AdvertsAreOff = 110715;
    public const int ClockIsNotSet = 100039, NoRoomForSecretOrders = 100235;
    public const int BoxHasToWait = 110210, NoStrangersLeft = 110211;
}
