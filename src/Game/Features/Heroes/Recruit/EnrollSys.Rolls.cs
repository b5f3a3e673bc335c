namespace Qelmarch.Game;

// Rolls what a draw brings. Boxes, adventures and hosting use the same cards of the table ItemCard.
public sealed partial class EnrollSys
{
    /// <summary>Rolls of a card that give nothing before the card counts as faulty.</summary>
    const int Attempts = 1000;

    /// <summary>Ids of the items that can be drawn, by the number of their pool in ItemCard.</summary>
    static readonly Lazy<ILookup<int, uint>> Pools = new(() => (
        from item in TableResMgr.All<ResItemData>()
        where item.data is { siphon: true, is_lock: false }
        from place in Places(item)
        select place).ToLookup(place => place.Key, place => place.Id));

    protected override void SysAwake()
    {
        base.SysAwake();
        GameUtil.RollReward = static card => RollRewards([card]).FirstOrDefault();
    }

    /// <summary>Rolls once; null when the card has no prize for the roll.</summary>
    public static BagItem? RollReward(uint cardId)
    {
        float roll = Chance.Fraction(0, 99.99999f);
        TabCardData? prize = TableResMgr.GetRecordById<ResGoodsCardData>(cardId)?.card_list.Find(range => range.minRate <= roll && roll <= range.maxRate);
        uint[] pool = prize == null ? [] : [.. Pools.Value[prize.cardType].Where(MayCome)];
        return pool.Length == 0 ? null : new BagItem(Chance.Of(pool), prize!.num);
    }

    /// <summary>False for heroes whom the story still needs elsewhere.</summary>
    static bool MayCome(uint itemId) => TableResMgr.GetRecordById<ResHeroData>(itemId) is not { } hero || Account.CanBeGuest(hero);

    /// <summary>Rolls one item from each card, until it has one; empty when a card never gives anything.</summary>
    public static List<BagItem> RollRewards(IEnumerable<uint> cards)
    {
        List<BagItem> rolled = [];
        foreach (uint card in cards)
        {
            BagItem? item = null;
            for (int attempt = 0; item == null && attempt < Attempts; attempt++) item = RollReward(card);
            if (item == null)
            {
                Log.Error($"Card {card} never gives anything.");
                return [];
            }
            rolled.Add(item);
        }
        return rolled;
    }

    /// <summary>The pools to which an item belongs: a hundred for each kind, and its star or quality. Heroes also bring their chips.</summary>
    static IEnumerable<(int Key, uint Id)> Places(ResItemData item)
    {
        if (item.type == ItemType.E_Hero)
        {
            if (TableResMgr.GetRecordById<ResHeroData>(item.data.id) is not { is_hero: true, data.star: >= 1 and <= 3 } hero) yield break;
            yield return (100 + (int)hero.data.star, item.data.id);
            yield return (200 + (int)hero.data.star, item.data.chip_id);
            yield break;
        }
        if (item.quality is < 1 or > 5) yield break;
        if (item is { data.card_type: DrawPool.Meals, sub_type: ItemType.E_Medicine }) yield return (300 + item.quality, item.data.id);
        if (item is { data.card_type: DrawPool.Meals, sub_type: ItemType.E_Cooking }) yield return (305 + item.quality, item.data.id);
        if (item.data.card_type == DrawPool.Materials) yield return (400 + item.quality, item.data.id);
        if (item.type == ItemType.E_Equip) yield return (500 + item.quality, item.data.id);
        if (item is { sub_type: ItemType.E_Book, quality: > 1 }) yield return (599 + item.quality, item.data.id);
    }
}
