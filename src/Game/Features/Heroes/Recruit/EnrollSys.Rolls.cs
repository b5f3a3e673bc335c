namespace Qelmarch.Game;

// What a recruitment card can bring. Boxes, adventures and hosting draw from the same cards.
public sealed partial class EnrollSys
{
    /// <summary>Luck alone ends a draw; a card that gave nothing so often can't give anything.</summary>
    const int Attempts = 1000;

    /// <summary>Everything that can be drawn, by kind and by star or quality.</summary>
    static readonly Lazy<ILookup<int, uint>> Pools = new(() => (
        from item in TableResMgr.All<ResItemData>()
        where item.data is { siphon: true, is_lock: false }
        from place in Places(item)
        select place).ToLookup(place => place.Key, place => place.Id));

    protected override void SysAwake()
    {
        base.SysAwake();
        GameUtil.RollReward = static card => RollReward(card);
    }

    /// <summary>One roll; nothing where the card has a gap.</summary>
    /// <param name="before">What the same draw has brought so far.</param>
    public static BagItem? RollReward(uint cardId, List<BagItem>? before = null)
    {
        float roll = Chance.Fraction(0, 99.99999f);
        TabCardData? prize = TableResMgr.GetRecordById<ResGoodsCardData>(cardId)?.card_list.Find(range => range.minRate <= roll && roll <= range.maxRate);
        uint[] pool = prize == null ? [] : [.. Pools.Value[prize.cardType].Where(MayCome)];
        if (cardId is CNetSys.TenthDiamondCard or CNetSys.FirstGoldCard && Array.FindAll(pool, IsStranger) is { Length: > 0 } strangers) pool = strangers;
        return pool.Length == 0 ? null : new BagItem(Chance.Of(pool), prize!.num);

        bool IsStranger(uint who) => !CNetSys.Instance.IsContainHero(who) && before?.Exists(card => card.TableId == who) != true;
    }

    static bool MayCome(uint item) => TableResMgr.GetRecordById<ResHeroData>(item) is not { } hero || CNetSys.Instance.CanBeGuest(hero);

    /// <summary>Several things, one from each card; none at all when a card is empty.</summary>
    public static List<BagItem> RollRewards(IEnumerable<uint> cards)
    {
        List<BagItem> rolled = [];
        foreach (uint card in cards)
        {
            BagItem? item = null;
            for (int attempt = 0; item == null && attempt < Attempts; attempt++) item = RollReward(card, rolled);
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
