namespace Qelmarch.Game;

// What a recruitment card can bring. Boxes, adventures and hosting draw from the same cards.
public sealed partial class EnrollSys
{
    /// <summary>Luck alone ends a draw; a card that gave nothing so often can't give anything.</summary>
    const int Attempts = 1000;
    /// <summary>Where the pools of each kind begin.</summary>
    const int People = 100, Notes = 200, Medicine = 300, Stuff = 400;

    /// <summary>Everything that can be drawn, by kind and by star or quality.</summary>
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

    /// <summary>One roll; nothing where the card has a gap.</summary>
    public static BagItem? RollReward(uint cardId)
    {
        float roll = Chance.Fraction(0, 99.99999f);
        TabCardData? prize = TableResMgr.GetRecordById<ResGoodsCardData>(cardId)?.card_list.Find(range => range.minRate <= roll && roll <= range.maxRate);
        uint[] pool = prize == null ? [] : [.. Pools.Value[prize.cardType].Where(MayCome)];
        return pool.Length == 0 ? null : new BagItem(Chance.Of(pool), prize!.num);
    }

    /// <summary>False for heroes whom the story still needs elsewhere.</summary>
    static bool MayCome(uint itemId) => TableResMgr.GetRecordById<ResHeroData>(itemId) is not { } hero || Account.CanBeGuest(hero);

    /// <summary>Several things, one from each card; none at all when a card is empty.</summary>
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

    /// <summary>Heroes bring their chips into the pools.</summary>
    static IEnumerable<(int Key, uint Id)> Places(ResItemData item)
    {
        if (item.type == ItemType.E_Hero)
        {
            if (TableResMgr.GetRecordById<ResHeroData>(item.data.id) is not { is_hero: true, data.star: >= 1 and <= 3 } hero) yield break;
            yield return (People + (int)hero.data.star, item.data.id);
            yield return (Notes + (int)hero.data.star, item.data.chip_id);
            yield break;
        }
        if (item.quality is < 1 or > 5) yield break;
        if (item is { data.card_type: DrawPool.Meals, sub_type: ItemType.E_Medicine }) yield return (Medicine + item.quality, item.data.id);
        if (item is { data.card_type: DrawPool.Meals, sub_type: ItemType.E_Cooking }) yield return (305 + item.quality, item.data.id);
        if (item.data.card_type == DrawPool.Materials) yield return (Stuff + item.quality, item.data.id);
        if (item.type == ItemType.E_Equip) yield return (500 + item.quality, item.data.id);
        if (item is { sub_type: ItemType.E_Book, quality: > 1 }) yield return (599 + item.quality, item.data.id);
    }
}
