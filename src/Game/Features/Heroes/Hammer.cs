namespace Qelmarch.Game;

/// <summary>Strengthens what people wear in rounds: what lags behind catches up with the best, and what is even rises together.</summary>
public static class Hammer
{
    static CNetSys Account => CNetSys.Instance;

    /// <summary>There is something on them that a hammer is good for.</summary>
    public static bool Fits(IReadOnlyCollection<HeroOneCS> people) => Worn(people).Any();

    /// <summary>How much stronger a coin makes them there. 0: they can't pay the round, or don't need it.</summary>
    public static double WorthOfCoin(IReadOnlyCollection<HeroOneCS> people)
    {
        (uint goal, ulong price) = Round(people);
        return price == 0 || price > Account.accountCS.coin ? 0 : people.Sum(GainOf) / price;

        double GainOf(HeroOneCS hero)
        {
            List<ItemOneCs> worn = CNetSys.Getarmlist(hero);
            return Wardrobe.Strength(hero, [.. worn.Select(Raised)]) - Wardrobe.Strength(hero, worn);
        }

        ItemOneCs Raised(ItemOneCs piece) => !CNetSys.TakesBlows(piece) ? piece
            : new() { guid = piece.guid, itemId = piece.itemId, num = piece.num, enhance_lv = Math.Max(piece.enhance_lv, Math.Min(goal, MostOf(piece))) };
    }

    /// <summary>One hero's round may reach farther than that of all, and cost more: both say how far.</summary>
    public static string Words(uint goal) => goal > 0 ? $"强化到+{goal}" : "强化";

    /// <summary>Whoever sees a price beyond his purse doesn't expect a tap to empty it.</summary>
    public static void Offer(IReadOnlyCollection<HeroOneCS> people)
    {
        MessageTipSys.MakeWay();   // rounds follow each other faster than anybody reads
        (uint goal, ulong price) = Round(people);
        ulong coins = Account.accountCS.coin;
        bool canBegin = Next(people, goal) is var (_, piece) && PriceOf(piece, piece.enhance_lv) <= coins;
        ulong tenGuests = (ulong)GameUtil.GetControlVal(Prices.GoldForTenDraws);
        if (canBegin && price > coins) ConfirmWinSys.Ask("钱不够敲完这一轮。\n有多少敲多少？", () => Swing(people), yes: "敲吧");
        else if (canBegin && coins >= tenGuests && coins - price < tenGuests)
            ConfirmWinSys.Ask($"{Words(goal)}，最多{Wallet.Price(ECoinType.Gold, price)}铜钱。\n敲完就不够请十位客人了。", () => Swing(people), no: "先留着", yes: "敲吧");
        else Swing(people);
    }

    /// <summary>
    /// A round, the weakest piece first, blow by blow until all are there, or the price is spent. False: nothing to do, or no money.
    /// </summary>
    public static bool Swing(IReadOnlyCollection<HeroOneCS> people)
    {
        (uint goal, ulong price) = Round(people);
        ulong paid = 0;
        string loudest = "";
        Strides strides = new(people);
        MessageTipSys.Quietly(() =>
        {
            while (Next(people, goal) is var (hero, piece) && piece.enhance_lv is var had && PriceOf(piece, had) is var blow && paid + blow <= price
                && Account.EnhanceEquip(piece.guid, hero.id))
            {
                paid += blow;
                if (piece.enhance_lv > had) loudest = $"{GameUtil.GetItemName(hero.id)}的{GameUtil.GetItemName(piece.itemId)}，敲得最响";
            }
        });
        if (paid > 0) MessageTipSys.ShowMessage(loudest == "" ? GameUtil.GetText(News.EnhancingFailed) : $"{loudest}\n{strides.Longest?.Words}".TrimEnd());
        else if (Next(people, goal) is var (hero, dear)) Account.EnhanceEquip(dear.guid, hero.id);   // says what is missing
        else MessageTipSys.ShowMessage("这一身敲到顶了，换件更好的再敲。");
        return paid > 0;
    }

    static (HeroOneCS Hero, ItemOneCs Piece)? Next(IReadOnlyCollection<HeroOneCS> people, uint goal) =>
        Worn(people).Where(one => one.Piece.enhance_lv < Math.Min(goal, MostOf(one.Piece)))
            .Select(static one => ((HeroOneCS Hero, ItemOneCs Piece)?)one).MinBy(static one => one!.Value.Piece.enhance_lv);

    /// <summary>
    /// To which level: half of the purse stays, unless all of it is wanted for the next one. And the most that it takes: as a rule that is enough, with the
    /// blows that go wrong. 0 when nothing is left to do.
    /// </summary>
    public static (uint Goal, ulong Price) Round(IReadOnlyCollection<HeroOneCS> people)
    {
        (HeroOneCS Hero, ItemOneCs Piece)[] all = [.. Worn(people)], open = [.. all.Where(static one => one.Piece.enhance_lv < MostOf(one.Piece))];
        if (open.Length == 0) return default;
        uint weakest = open.Min(static one => one.Piece.enhance_lv), best = all.Max(static one => one.Piece.enhance_lv);
        uint goal = open.Any(one => one.Piece.enhance_lv < best) ? best : best + 1;
        while (goal > weakest + 1 && Cost() > Account.accountCS.coin / 2) goal--;
        return (goal, Cost());

        ulong Cost()
        {
            const double BadLuck = 2;   // one round in forty has more
            double price = 0, doubt = 0;
            foreach ((HeroOneCS hero, ItemOneCs piece) in open)
                for (uint level = piece.enhance_lv; level < Math.Min(goal, MostOf(piece)); level++)
                {
                    double blow = PriceOf(piece, level), chance = Math.Clamp(CNetSys.EnhanceChance(level, hero.id), 1, 100) / 100d;
                    price += blow / chance;
                    doubt += blow * blow * (1 - chance) / (chance * chance);
                }
            return (ulong)(price + BadLuck * Math.Sqrt(doubt));
        }
    }

    static IEnumerable<(HeroOneCS Hero, ItemOneCs Piece)> Worn(IEnumerable<HeroOneCS> people) =>
        from hero in people
        from piece in CNetSys.Getarmlist(hero)
        where CNetSys.TakesBlows(piece)
        select (hero, piece);

    static uint MostOf(ItemOneCs piece) => (uint)(CNetSys.GetEquiAttrData(piece.itemId)?.data.enhance_level_max ?? 0);
    static ulong PriceOf(ItemOneCs piece, uint level) => CNetSys.EnhancePrice(CNetSys.GetEquiAttrData(piece.itemId)!.data, level);
}
