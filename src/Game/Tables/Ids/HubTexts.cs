/*
 * Names text ids for the main page, and builds the one message here that needs a value.
 * `FromLevel` colours the level yellow and passes it with `NeedsLevel` to `GameUtil.GetText`; the
 * other ids are handed out as they are.
 */
namespace Qelmarch.Game;

/// <summary>Texts on the main page, and messages when the player can't enter a mode.</summary>
[Ref(typeof(ResPageValueInfo))]
static class HubTexts
{
    public const int NeighbourTitle = 10219, Neighbour = 10186, TabTitle = 10221, Tab = 10223, ValidFor = 10100;
    public const int WeakLegs = 100100, AdvertsLeft = 100323;

    public const int ChipBattles = 100190, HeroIsland = 100191, BattleGround = 100192, ClosedDoor = 100193, CopyMaps = 100194;
    /// <summary>
    /// `ModeTexts` has an `EndlessTower` too, with the id 110516, so the class name decides which
    /// text is shown.
    /// </summary>
    public const int EndlessTower = 100393, EndlessTowerRecord = 100379;
    public const int EndlessTowerTop = 110104, NoYearMonsters = 110105;

    public const int EnterBattleGround = 100195, EndTrip = 100189, SweepBattleGround = 100415, EnterEndlessTower = 100382;
    /// <summary>
    /// Private, so other classes reach this text through `FromLevel`, which supplies the level it
    /// needs.
    /// </summary>
    [Ref(typeof(ResPageValueInfo))] const int NeedsLevel = 100200;
    public const int NoTripsLeft = 100199, NoSuchWay = 100076;

    public const int NoBreath = 100263, SightOn = 100264, SightOff = 100265;

    public const int BattleGroundFloor = 110106, BattleGroundEnd = 110115;
    public const int TreasureMapRecord = 110107, SecretMapRecord = 110108, MonstersLeft = 110109, MapIsPlain = 110110;
    public const int YearMonsterHours = 110111, YearMonstersCame = 110112, YearMonsterPlaces = 110113, AskToRest = 110114;

    /// <summary>Says from which player level a mode is open.</summary>
    public static string FromLevel(uint level) => GameUtil.GetText(NeedsLevel, GameUtil.ColorText($"{level}", ETextColor.Normal_Yellow));
}
