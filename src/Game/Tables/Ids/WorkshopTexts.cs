/*
 * Names the page text rows that the workshop shows: headings of the crafts, reports of results,
 * reasons for an empty list, and questions before something is lost. Only Holes stands for several
 * rows, so code may count on from it; the other constants are single rows, however close their ids
 * lie.
 */
namespace Qelmarch.Game;

/// <summary>Texts on the pages of the workshop.</summary>
[Ref(typeof(ResPageValueInfo))]
static class WorkshopTexts
{
    /// <summary>
    /// RefusalTexts.NothingChosen is another row, 100104, so take care which class a page names.
    /// </summary>
    public const int NothingChosen = 10167, WornBy = 10059, BorneBy = 10154, BorneByNobody = 10152, AtItsTop = 10168;
    public const int SlotsAreFull = 100175;
    public const int FusingOpensLater = 100180, SealingOpensLater = 100222;

    // Crafts: the title, and what stands above effects and materials
    public const int Stove = 301, DishEffects = 304, DishMaterials = 305;
    /// <summary>
    /// The first three crafts keep a pattern: titles run from 301, then effects and materials
    /// alternate from 304. The oven comes second, so it has 302, 306 and 307.
    /// </summary>
    public const int Oven = 302, MedicineEffects = 306, MedicineMaterials = 307;
    public const int Anvil = 303, PieceEffects = 308, PieceMaterials = 309;
    /// <summary>
    /// The pattern ends here: materials, 324, come before effects, 325, so ids counted on from the
    /// title would swap the two headings.
    /// </summary>
    public const int Desk = 323, BookEffects = 325, BookMaterials = 324;
    public const int JadeTable = 808, GemEffects = 809, GemMaterials = 810;

    // Devouring
    public const int AteNothingYet = 100137, WillLearnSomething = 100138, AskToEatPreciousFood = 100140;

    // Washing, and refining jades
    public const int NothingToWash = 100020, AskToWashAgain = 100316, AskToDropWashed = 100065, WashedTaken = 100093;
    public const int AskToRefineAgain = 100395, AskToDropRefined = 100396, RefinedTaken = 100398, NoResultChosen = 100397;
    public const int NothingWished = 100111, TooManyWishes = 100101;

    // Fusing and seals
    public const int AnotherStage = 100208, SmeltsForCertain = 10119, SmeltsAfter = 10118;
    public const int TriesLeft = 10068, TwoEntriesLikely = 10121, SingleEntries = 10120;
    public const int TakeSealedFirst = 100212, Sealed = 100214, NothingToUnseal = 100221, Unsealed = 100220;

    // The Duskfang
    public const int DuskfangAte = 100301, DuskfangSpat = 100302, DuskfangGrew = 100303, DuskfangReachedWearer = 100300, DuskfangReachedTop = 100433;
    public const int ShortOfWhetstones = 100306, ShortOfSplinters = 100307, ShortOfToothMedicine = 100308;

    // Jades
    public const int HolesDrilled = 100394, HoleIsEmpty = 100383, HoleIsClosed = 10158, NoHoleChosen = 10172;
    public const int WhiteJadesTakeNoGems = 10157, JadeIsAtItsTop = 100391;
    public const int GemDone = 100385, GemIsAtItsTop = 100384, ChooseGem = 10170, ExchangeGem = 10175, RaiseGem = 10138, AskToExchange = 100387;
    // How many holes to drill: any number, or two and more, beginning at `Holes`
    public const int AnyHoles = 10188;
    /// <summary>
    /// Last is the distance to the last row, so the range is 10189 to 10192: two holes take the
    /// first row, five the last. Five is also the most that AppHelper.GetJadeHoleMaxnum gives, at
    /// quality 6; a sixth hole would need another row and a larger Last.
    /// </summary>
    [Ref(typeof(ResPageValueInfo), Last = 3)] public const int Holes = 10189;
    public const int NoCombination = 10156, CombinationsHelp = 10155, FirstJade = 10162, SecondJade = 10163;

    // Why a list has no pieces
    public const int NoEaters = 110361, NoDuskfangs = 110362, NoGivers = 110363, NoJades = 110364, NothingIsSealed = 110365;
    public const int NothingToSeal = 110366, NoWashables = 110367;

    // Questions before something is lost
    public const int AskToSmelt = 110368, TraitsWillMelt = 110369, PiecesMayMelt = 110370, AskToReplaceTrait = 110371, AskToDrill = 110372;
    public const int AskToRaiseGem = 110373, AskToUseJades = 110374;

    // Washing fifty times, refining ten times
    public const int WashedOften = 110375, RefinedOften = 110376, NoneHasWishes = 110377, AskAtPrice = 110378, PriceOfWashes = 110379;
    public const int ReflectedDamage = 110388, Healing = 110389;

    /// <summary>
    /// The id missing from this run, 110384, is Words.Now.
    /// </summary>
    public const int InBag = 110380, PutPiecesIn = 110381, ClosedHole = 110382, EmptyHole = 110383, AtNextQuality = 110385;
    public const int BestQuality = 110386, ByLevel = 110387;
}
