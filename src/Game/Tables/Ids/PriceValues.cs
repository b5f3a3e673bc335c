/*
 * Names the rows of the control value table that hold prices, so that code asks for a row by its
 * purpose; 2001 is the key of a row, not an amount of gold.
 */
namespace Qelmarch.Game;

/// <summary>Control values: prices.</summary>
[Ref(typeof(ResControlValInfo))]
static class PriceValues
{
    /// <summary>
    /// The row for a hundred draws, 2005, stands behind both diamond rows, so ids can't be counted
    /// up from 2001.
    /// </summary>
    public const uint GoldForDraw = 2001, GoldForTenDraws = 2002, GoldForHundredDraws = 2005, DiamondsForDraw = 2003, DiamondsForTenDraws = 2004;
    public const uint ShopRefresh = 5001, ChipBattleSweep = 5002, ChipBattleRefill = 5003, PurgatoryStars = 41005;
    public const uint HostingTime = 11028, HostingHaste = 11029, TicketsForBoss = 11027;

    public const uint GoldForWash = 30002, SoapForWash = 30003, GoldForTransferDeed = 30007;
    public const uint GlovesForSmelting = 30005, StarterForSmelting = 8001;
    public const uint ClayForSeal = 30008, GoldForSeal = 30009, KnivesForSeal = 30010;
    /// <summary>True qi that each fight costs a hero whose vision is switched on.</summary>
    public const uint QiForVision = 42004;
    public const uint ChipsForPiece = 10001, ChipsForJade = 10003, MapsForNextMap = 10002;
}
