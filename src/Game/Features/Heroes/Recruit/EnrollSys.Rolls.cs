namespace Qelmarch.Game;

// Rolls for scripts. The account does the same for all pages.
public sealed partial class EnrollSys
{
    /// <summary>Rolls a card of the table ItemCard once; null when it has no prize for the roll.</summary>
    [Promised] public static BagItem? RollReward(uint cardId) => RewardCards.Roll(cardId);

    /// <summary>Rolls one item from each card; empty when a card never gives anything.</summary>
    [Promised] public static List<BagItem> RollRewards(IEnumerable<uint> cards) => RewardCards.RollEach(cards);
}
