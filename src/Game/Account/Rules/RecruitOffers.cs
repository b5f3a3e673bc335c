namespace Qelmarch.Game;

/// <summary>Offers of the recruiting page: their prices, and the cards that are rolled for them.</summary>
static class RecruitOffers
{
    /// <summary>Card of a draw for gold.</summary>
    [Ref(typeof(ResItemCardInfo))] const uint GoldCard = 1;
    /// <summary>Card of a draw for diamonds.</summary>
    [Ref(typeof(ResItemCardInfo))] const uint DiamondCard = 2;
    /// <summary>Card of the last of ten draws for diamonds.</summary>
    [Ref(typeof(ResItemCardInfo))] const uint TenthDiamondCard = 3;

    /// <summary>Control value with the price of a number of draws; 0 when there is no such offer.</summary>
    public static uint PriceIdOf(ECoinType currency, int count) => (currency, count) switch
    {
        (ECoinType.Gold, 1) => PriceValues.GoldForDraw,
        (ECoinType.Gold, 10) => PriceValues.GoldForTenDraws,
        (ECoinType.Gold, 100) => PriceValues.GoldForHundredDraws,
        (ECoinType.Diamond, 1) => PriceValues.DiamondsForDraw,
        (ECoinType.Diamond, 10) => PriceValues.DiamondsForTenDraws,
        _ => 0,
    };

    public static IEnumerable<uint> CardsOf(ECoinType currency, int count) => (currency, count) switch
    {
        (ECoinType.Gold, _) => Enumerable.Repeat(GoldCard, count),
        (_, 10) => Enumerable.Repeat(DiamondCard, 9).Append(TenthDiamondCard),
        _ => [DiamondCard],
    };
}
