namespace Qelmarch.Game.Account;

// Scripts can't make pairs: they give items and their counts as two lists.
public sealed partial class CNetSys
{
    public void AddItems(List<uint> itemIds, List<uint> counts, bool notify)
    {
        if (itemIds.Count == counts.Count) AddItems(itemIds.Zip(counts, (id, count) => new RewardEntry(id, count)), notify);
    }

    public bool ReduceItems(List<uint> itemIds, List<uint> counts, bool notify) =>
        itemIds.Count == counts.Count && ReduceItems([.. itemIds.Zip(counts, (id, count) => new KeyPairVal(id, count))], notify);
}
