namespace Qelmarch.Game;

// What a recruitment card can bring. Boxes, adventures and hosting draw from the same cards.
public sealed partial class EnrollSys
{
    /// <summary>Luck alone ends a draw; a card that gave nothing so often can't give anything.</summary>
    const int Attempts = 1000;
    /// <summary>Pools of people begin here, one for each of the stars that they come with; those of medicine and stuff have one for each quality.</summary>
    const int People = 100, Great = People + (int)CNetSys.GreatStars, Notes = 200, Medicine = 300, Stuff = 400, Qualities = 5;
    /// <summary>After so many levels somebody finds medicine and stuff one quality better: he has enough of what is plainer.</summary>
    const int LevelsAQuality = 30;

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
    /// <param name="before">What the same draw has brought so far.</param>
    public static BagItem? RollReward(uint cardId, List<BagItem>? before = null)
    {
        float roll = Chance.Fraction(0, 99.99999f);
        var card = TableResMgr.GetRecordById<ResGoodsCardData>(cardId);
        bool hasGreat = before?.Exists(drawn => IsGreatStranger(drawn.TableId)) == true;
        bool isDue = cardId == CNetSys.TenthDiamondCard && !hasGreat && CNetSys.Instance.GreatGuestsDue > 0;
        TabCardData? prize = card?.card_list.Find(range =>
            isDue ? range.cardType == Great : range.minRate <= roll && roll <= range.maxRate);
        // Whoever pays for ten wants to have met somebody, or else something for his own people.
        bool isTenth = cardId == CNetSys.GoldCard && before?.Count % 10 == 9;
        if (isTenth && prize is not { cardType: < Notes }) return null;
        uint[] pool = prize == null ? [] : [.. Pools.Value[KindFor(prize.cardType)].Where(MayCome)];
        bool bringsStranger = cardId is CNetSys.TenthDiamondCard or CNetSys.FirstGoldCard;
        bool mayBringStranger = bringsStranger || isTenth && !HasStranger(before!);
        uint[] longedFor = mayBringStranger ? Array.FindAll(pool, IsStranger) : [];
        if (bringsStranger && longedFor.Length == 0
            && card!.card_list.Exists(other => Pools.Value[other.cardType].Any(who => MayCome(who) && IsStranger(who)))) return null;
        if (isTenth && longedFor.Length == 0)
        {
            longedFor = mayBringStranger ? [.. Regulars.Where(who => IsStranger(who) && MayCome(who))] : [];
            if (longedFor.Length == 0)
                longedFor = [.. Regulars.Concat(Pools.Value[Great]).Where(static who => CNetSys.Instance.GetHeroBattleState(who) && MayRise(who))];
        }
        if ((longedFor.Length > 0 ? longedFor : Array.FindAll(pool, MayRise)) is { Length: > 0 } wanted) pool = wanted;
        if (pool.Length == 0) return null;
        uint found = Chance.Of(pool), times = card!.data.more_each == 0 ? 1 : 1 + AccountMag.Level / card.data.more_each;
        return new BagItem(found, CNetSys.GetItemData(found)!.type == ItemType.E_Equip ? 1 : prize!.num * times);

        bool IsStranger(uint who) => IsNew(who) && !IsDrawn(who);
        bool IsDrawn(uint id) => before?.Exists(card => card.TableId == id) == true;
        static bool IsGreatStranger(uint who) => CNetSys.IsGreat(who) && !CNetSys.Instance.IsContainHero(who);

        // Whoever has all his stars has no use for notes, be they his own or brought by himself.
        static bool MayRise(uint id) => (CNetSys.Instance.GetHero(id) ?? CNetSys.Instance.GetHero(CNetSys.GetItemData(id)!.data.chip_id)) is not { } hero
            || hero.star < CNetSys.Instance.GetStarLimit(hero.id);

        // Nobody who still has a part in the story, nor his notes, one great name at a time, nothing that there is only one of, and nothing that has
        // become too little.
        bool MayCome(uint id) => TableResMgr.GetRecordById<ResHeroData>(id) is { } hero
            ? IsExpected(hero) && !(IsGreatStranger(id) && (hasGreat || CNetSys.Instance.HasGreatGuestsEarly))
            : TableResMgr.GetRecordById<ResHeroData>(CNetSys.GetItemData(id)!.data.chip_id) is { } writer ? CNetSys.Instance.CanBeGuest(writer)
            : !GameUtil.IsOutgrown(CNetSys.GetItemData(id)!) && !(id == CNetSys.OvenGlove && HasOutgrownFurnace);
    }

    /// <summary>The last nine of a draw have brought somebody whom those before them hadn't: each ten of a hundred has somebody of its own.</summary>
    static bool HasStranger(List<BagItem> before) =>
        before[^9..].Exists(drawn => IsNew(drawn.TableId) && !before[..^9].Exists(other => other.TableId == drawn.TableId));

    static bool IsNew(uint who) => TableResMgr.GetRecordById<ResHeroData>(who) != null && !CNetSys.Instance.IsContainHero(who);

    /// <summary>Whoever has promised to come on another day keeps his word.</summary>
    static bool IsExpected(ResHeroData hero) => CNetSys.Instance.CanBeGuest(hero) && !Activity7DaySys.Promises(hero.data.id);

    /// <summary>Whom coins can ask in.</summary>
    static IEnumerable<uint> Regulars => Pools.Value[People + 1].Concat(Pools.Value[People + 2]);

    /// <summary>Who could still be asked in for coins.</summary>
    public static int NewRegulars => Regulars.Count(static who => IsNew(who) && IsExpected(TableResMgr.GetRecordById<ResHeroData>(who)!));

    /// <summary>Somebody further on would come, too.</summary>
    static bool HasMoreToMeet => Regulars.Any(IsNew);

    static int KindFor(int kind)
    {
        int least = (int)AccountMag.Level / LevelsAQuality;
        return kind switch
        {
            > Medicine and <= Medicine + Qualities => Math.Max(kind, Medicine + least),
            > Stuff and <= Stuff + Qualities => Math.Max(kind, Stuff + least),
            _ => kind,
        };
    }

    static bool HasOutgrownFurnace => TableResMgr.All<ResEquipData>().Where(static piece => piece.data.stage == CNetSys.LastSmelted)
        .All(static piece => GameUtil.IsOutgrown(CNetSys.GetItemData(piece.data.id)!));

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
