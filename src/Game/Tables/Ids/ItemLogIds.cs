/*
 * Names the rows of GameEvents that serve as texts of the item log, grouped by what the player
 * did. The ids are uint, unlike the int ids of page texts. Most are single rows, but the two boss
 * constants start runs of three: boss 1203 has 2001 + 2 = 2003 for its rank and 2005 + 2 = 2007
 * for a past one.
 */
namespace Qelmarch.Game;

/// <summary>Texts of the item log: ids of the table GameEvents.</summary>
[Ref(typeof(ResGameEventsInfo))]
static class ItemLogIds
{
    // Gifts
    public const uint TookWelfare = 3005, TookDayWelfare = 3014, TookAdvertWelfare = 3008, GotLeftWelfare = 3002, GotLeftAdvertWelfare = 3007;
    public const uint TookGrowthFund = 3009, TookGift = 3010, Swapped = 3013, ChoseOne = 50013;
    public const uint ReadNotice = 4008, SignedIn = 3012, SignedFirstDay = 3001, DidDailyGoal = 11001, ReachedPoints = 11002;

    // Trade
    public const uint BoughtInMall = 8001, BoughtInShopOne = 8002, BoughtInShopTwo = 8003, BoughtInPurgatory = 8004, SoldMany = 8005, SoldOne = 8006;

    // Bosses. The two ids after each belong to the bosses 1202 and 1203.
    [Ref(typeof(ResGameEventsInfo), Last = 2)] public const uint TookBossRank = 2001, TookPastBossRank = 2005;

    // Fights, sweeps and hosted runs
    public const uint WonFight = 14001, BeatElite = 14010, BeatYearMonster = 14012, FoughtBoss = 14013;
    public const uint WonChipBattle = 14006, SweptChipBattle = 12001, SweptChipBattles = 12002, SweptForAdvert = 12003;
    public const uint WonOnHeroIsland = 14007, SweptHeroIsland = 50005;
    public const uint WonInEndlessTower = 14009, OpenedEndlessTowerBox = 14014, RanEndlessTower = 14020;
    public const uint WonInBattleGround = 14015, SweptBattleGround = 14019;
    public const uint WonInPurgatory = 14016, SweptCopyMap = 14005, RanSecretMaps = 14017, RanTreasureMaps = 14018;
    /// <summary>
    /// The ids 14001 to 14021 are all taken, though not in one section: 14002 to 14004 belong to
    /// tasks and 14008 to `BeatFiend`. A new id in this series has to come after them.
    /// </summary>
    public const uint CaughtBounty = 14011, SweptBounties = 14021;

    // Tasks
    public const uint HandedInMainTask = 14002, HandedInBranchTask = 14003, HandedInBounty = 14004;

    // Adventures and dice
    public const uint BeatFiend = 14008, HelpedBeggar = 13001, WonAdventureBet = 13002, WonAtDice = 50009;

    // Crafts
    public const uint CopiedMartialArt = 9001, MadeMedicine = 9002, Forged = 9003, Cooked = 9004;
    public const uint Smelted = 5001, Sealed = 5002, MadeJade = 5003, BrokeIntoChips = 50007, MadeFromChips = 50010, JoinedMaps = 50011;

    // Heroes and finds
    public const uint Gathered = 10001, OpenedOnMap = 10002;
    /// <summary>
    /// Ids from 50004 to 50013 are spread over gifts, fights, dice, crafts and heroes, so search
    /// the whole class before adding one.
    /// </summary>
    public const uint InvitedHero = 7001, InvitedForDiamonds = 7002, InvitedForGold = 7003, DrewForDiamonds = 50006, MetHeroAgain = 50012, OpenedBox = 50004;
}
