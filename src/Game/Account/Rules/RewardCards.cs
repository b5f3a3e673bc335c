namespace Qelmarch.Game;

/// <summary>Rolls items from the cards of the table ItemCard. Recruiting, boxes, adventures and hosted runs use them.</summary>
static class RewardCards
{
    /// <summary>Rolls of a card that give nothing before the card counts as faulty.</summary>
    const int Attempts = 1000;

    /// <summary>Ids of the items that can be drawn, by the number of their pool in ItemCard.</summary>
    static readonly Lazy<ILookup<int, uint>> Pools = new(static () => (
        from item in TableResMgr.All<ResItemData>()
        where item.data is { siphon: true, is_lock: false }
        from place in PlacesOf(item)
        select place).ToLookup(static place => place.Pool, static place => place.Id));

    /// <summary>Rolls once; null when the card has no prize for the roll.</summary>
    public static BagItem? Roll(uint cardId)
    {
        float roll = Chance.Fraction(0, 99.99999f);
        TabCardData? prize = TableResMgr.GetRecordById<ResGoodsCardData>(cardId)?.card_list.Find(range => range.minRate <= roll && roll <= range.maxRate);
        return prize != null && Pools.Value.Contains(prize.cardType) ? new BagItem(Chance.Of([.. Pools.Value[prize.cardType]]), prize.num) : null;
    }

    /// <summary>Rolls a card until it gives an item; null when it never does.</summary>
    public static BagItem? RollOne(uint cardId)
    {
        for (int attempt = 0; attempt < Attempts; attempt++)
            if (Roll(cardId) is { } item) return item;
        Log.Error($"Card {cardId} never gives anything.");
        return null;
    }

    /// <summary>Rolls one item from each card; empty when a card never gives anything.</summary>
    public static List<BagItem> RollEach(IEnumerable<uint> cards)
    {
        List<BagItem> rolled = [];
        foreach (uint card in cards)
        {
            if (RollOne(card) is not { } item) return [];
            rolled.Add(item);
        }
        return rolled;
    }

    /// <summary>The pools to which an item belongs: a hundred for each kind, and its star or quality. Heroes also bring their chips.</summary>
    static IEnumerable<(int Pool, uint Id)> PlacesOf(ResItemData item)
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
