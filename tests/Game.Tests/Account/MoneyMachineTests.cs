/*
 * Searches for trades that end with more of a currency than they began with. Merchants, Mall,
 * Swaps and the other sources turn each exchange into a Deal, either from prices and tables or by
 * letting Try do it on the account and measure the change. For one currency at a time, Gains works
 * out the lowest cost of each item, then the highest worth, which needs the finished costs. An
 * item worth more than it costs fails the test. Try empties the bag and refills the purse before
 * every run, as all of them share one account.
 */
namespace Qelmarch.Game.Tests.Account;

/// <summary>Does every exchange of items and money at its best price and luck, and compares what it costs and brings.</summary>
public sealed class MoneyMachineTests : AccountFixture
{
    /// <summary>
    /// Days is the number of times each merchant's goods are renewed. Draws and Melts are how often
    /// deals that depend on luck are repeated for their average.
    /// </summary>
    const int Days = 200, Draws = 10, Melts = 50;

    /// <summary>Average amounts by item id. Money counts as an item.</summary>
    sealed record Deal(string Name, Dictionary<uint, double> Given, Dictionary<uint, double> Got);

    /// <summary>Lowest cost or highest gain of an item, and the deal that gives it.</summary>
    readonly record struct Quote(double Amount, string Deal);

    [Fact]
    public void Trades_never_bring_more_than_they_cost()
    {
        foreach (ResHeroData hero in GameUtil.GetHeroList()) Join(hero.data.id);   // heroes who join twice bring chips, which can be sold
        // The sources are lazy. Collecting them in an array does the deals once, so that all three
        // currencies are judged by the same results.
        Deal[] deals = [.. Merchants(), .. Mall(), .. Sales(), .. Workshops(), .. Smelting(), .. Boxes(), .. Cards(), .. Swaps()];
        string[] gains = [.. ((uint[])[AppHelper.CoinID, AppHelper.DiamondID, AppHelper.JiShaLingID]).SelectMany(coin => Gains(deals, coin))];
        Assert.True(gains.Length == 0, string.Join('\n', gains));
    }

    /// <summary>Items that can be bought for a currency and bring more of it.</summary>
    static IEnumerable<string> Gains(Deal[] deals, uint coin)
    {
        // The currency costs and brings 1 of itself. Its empty deal name marks it as fixed, and
        // Note doesn't replace such a quote.
        Dictionary<uint, Quote> costs = new() { [coin] = new(1, "") }, worths = new() { [coin] = new(1, "") };
        // Only a deal with a single kind of result tells what that item costs; a mixed result
        // doesn't say how the price is shared.
        Deal[] plain = [.. deals.Where(static deal => deal.Got.Count == 1)];
        // Cost per piece is the cost of everything given, divided by the count got: 100 gold for 5
        // pieces makes 20 each. Repeated passes carry costs along chains, since a deal can be
        // priced only once all its materials are.
        Settle(() => plain.Count(deal =>
        {
            (uint id, double count) = deal.Got.Single();
            return deal.Given.Keys.All(costs.ContainsKey) && Note(costs, id, Cost(deal.Given) / count, deal, better: -1);
        }));
        // Values each material by what the deal brings, less the cost of the others. If a result
        // worth 100 takes 2 of one thing and another that costs 40, each of the 2 is worth 30.
        Settle(() => deals.Sum(deal => deal.Given.Count(part =>
        {
            // the rest of the price is bought
            KeyValuePair<uint, double>[] rest = [.. deal.Given.Where(other => other.Key != part.Key)];
            // The check for known costs must come first, because Cost fails on an item without
            // one.
            return rest.All(other => costs.ContainsKey(other.Key)) && Note(worths, part.Key, (Worth(deal) - Cost(rest)) / part.Value, deal, better: 1);
        })));
        // The margin of 0.01% keeps rounding from looking like a gain. The second query adds deals
        // paid in this currency alone, which include mixed results that the cost passes leave out.
        return (from cost in costs
                let worth = worths.GetValueOrDefault(cost.Key)
                where worth.Amount > cost.Value.Amount * 1.0001
                select $"{GameUtil.GetItemName(cost.Key)}, {cost.Value.Deal} for {cost.Value.Amount:0.##} {GameUtil.GetItemName(coin)}, "
                    + $"brings {worth.Amount:0.##} when {worth.Deal}")
            .Concat(from luck in deals
                    where luck.Given.Count == 1 && luck.Given.ContainsKey(coin) && Worth(luck) > luck.Given[coin] * 1.0001
                    select $"{luck.Given[coin]:0} {GameUtil.GetItemName(coin)}, {luck.Name}, bring {Worth(luck):0.##}");

        double Cost(IEnumerable<KeyValuePair<uint, double>> things) => things.Sum(one => one.Value * costs[one.Key].Amount);
        // Things without a known worth count as 0, so the worth of a deal can start too low and
        // rise from pass to pass.
        double Worth(Deal deal) => deal.Got.Sum(one => one.Value * worths.GetValueOrDefault(one.Key).Amount);
    }

    /// <summary>Repeats until nothing changes. Deals that gain money never end, so the number of rounds is limited.</summary>
    static void Settle(Func<int> pass)
    {
        // The body is empty because the condition does the work: a pass returns how many quotes it
        // changed, and 0 ends the loop.
        for (int i = 0; i < 50 && pass() > 0; i++) { }
    }

    /// <summary>
    /// Takes a quote only if it is better, and tells whether it did, which is what Settle counts.
    /// The sign better is -1 where lower wins and 1 where higher wins.
    /// </summary>
    static bool Note(Dictionary<uint, Quote> quotes, uint id, double amount, Deal deal, int better)
    {
        // With a known cost of 100, an offer of 90 gives -1 * (90 - 100) = 10 and is taken, while
        // 110 gives -10 and is refused. The share of 1e-6 stops tiny changes from keeping the
        // passes going.
        if (amount <= 0 || quotes.TryGetValue(id, out Quote known) && (known.Deal == "" || better * (amount - known.Amount) <= known.Amount * 1e-6))
            return false;
        quotes[id] = new(amount, deal.Name);
        return true;
    }

    IEnumerable<Deal> Merchants()
    {
        foreach (MerchantKind shop in Enum.GetValues<MerchantKind>())
        {
            Dictionary<uint, uint> counts = [];
            // The lowest sale found anywhere in the shop is used for all its goods below, even
            // those that weren't seen at it. That gives the best price without waiting for each
            // item's own luck.
            uint lowest = 10;
            for (int day = 0; day < Days; day++)
            {
                Account.RefreshGoods(shop, free: true);
                // A later day overwrites the count of an item, but the lowest sale is kept over
                // all days.
                foreach (ShopOneCs line in Account.GetGoods(shop)) (counts[line.id], lowest) = (line.count, Math.Min(lowest, line.sale));
            }
            foreach ((uint id, uint count) in counts)
            {
                ShopGoodsEntry goods = new(new() { id = id, count = count, sale = lowest }, shop);
                uint coin = goods.coinType switch { ECoinType.Gold => AppHelper.CoinID, ECoinType.Diamond => AppHelper.DiamondID, _ => AppHelper.JiShaLingID };
                yield return new($"bought at {shop}", new() { [coin] = goods.price }, new() { [id] = count });
            }
        }
    }

    IEnumerable<Deal> Mall()
    {
        Account.SetShopDiscount();   // one of its cards is the best there is
        return from goods in TableResMgr.All<ResShopGoodsData>()
               where Account.GetMallPrice(goods) > 0
               select new Deal("bought at the mall", new() { [AppHelper.DiamondID] = Account.GetMallPrice(goods) }, new() { [goods.data.id] = 1 });
    }

    /// <summary>
    /// Equipment is tried twice, as it is and after three enhancements. The money for enhancing is
    /// part of the change that Try measures, so only the net result counts.
    /// </summary>
    IEnumerable<Deal> Sales() =>
        from item in TableResMgr.All<ResItemData>()
        where item.data.price_sell > 0
        from levels in item.type == ItemType.E_Equip ? (int[])[0, 3] : [0]
        select Try(levels > 0 ? "enhanced and sold" : "sold", [new(item.data.id, 1)], () =>
        {
            // Try has emptied the bag and put in this one item, so it is the first.
            int guid = Account.bagCS.array[0].guid;
            for (int i = 0; i < levels; i++) Account.EnhanceEquip(guid, 0);
            return Account.SellItem(guid, 1);
        });

    /// <summary>
    /// Hands such as 500 chips are only a supply. What isn't used is still in the bag afterwards
    /// and cancels out, so no recipe amount is needed here.
    /// </summary>
    IEnumerable<Deal> Workshops() =>
    [
        .. TableResMgr.All<ResGoodsCompData>().Select(recipe => Try("made", recipe.MaterialsList, () => Account.MakeItem(recipe, default))),
        .. ((uint[])[AppHelper.TreasureMapOne, AppHelper.TreasureMapTwo]).Select(map => Try("joined", [new(map, 10)], () => Account.CompoundMap(map))),
        .. from chip in TableResMgr.All<ResItemData>()
           where chip.sub_type is ItemType.E_DuskfangChip or ItemType.E_Jadechip
           select Try("put together", [new(chip.data.id, 500)], () => Account.CompoundEquip(chip.data.id)),
        .. from piece in TableResMgr.All<ResItemData>()
           where piece.sub_type is ItemType.E_Duskfang or ItemType.E_Jade && piece.data.chip_id > 0
           select Try("broken", [new(piece.data.id, 1)], () => Account.ComposeEquip(new(Account.bagCS.array[0]))),
    ];

    /// <summary>Smelting without and with gloves. With them, a failure costs only the gloves.</summary>
    IEnumerable<Deal> Smelting() =>
        from piece in TableResMgr.All<ResEquipData>()
        where piece.data.stage is 1 or 2
        from gloves in (bool[])[false, true]
        let stage = (int)piece.data.stage
        select Try("melted", [new(piece.data.id, 4 - (uint)stage), new(90029, 1), new(90031, 5)], () =>
        {
            // Stage 1 gets 3 pieces and stage 2 gets 2, from 4 - stage. The bag holds the other
            // materials too, hence the filter.
            IEnumerable<ItemOneCs> pieces = Account.bagCS.array.Where(one => one.itemId == piece.data.id);
            // The keys are places counted from 1, while Index counts from 0.
            return Account.RongzhuItem(pieces.Index().ToDictionary(static one => one.Index + 1, static one => new BagItem(one.Item)), gloves, stage);
        }, Melts);

    IEnumerable<Deal> Boxes()
    {
        // Set before the boxes are opened, since the query below runs only when its results are
        // read.
        RemoteSetControl.Instance.UseRedPackage = true;
        // A box with choices makes one deal for each choice. Others are opened 200 at a time in 10
        // runs, so the average rests on 2000 boxes.
        return from box in TableResMgr.All<ResShopGoodsData>()
               where box.data.type > 0 && box.data.id != CNetSys.JadeBox
               let choices = CNetSys.ChoicesIn(box.data.id)
               from deal in choices.Count > 0
                   ? choices.Select(choice => Try("chosen", [new(box.data.id, 1)], () => Account.ChooseFromBox(box.data.id, choice)))
                   : [Try("opened", [new(box.data.id, 200)], () => Account.UseBox(box.data.id, 200), Draws)]
               select deal;
    }

    /// <summary>
    /// The runs shrink as the draw grows, so each way sees 2000 cards: 2000 runs of 1, 200 of 10 or
    /// 20 of 100. Nothing is handed out, as the price is money.
    /// </summary>
    IEnumerable<Deal> Cards() =>
        from draw in ((ECoinType Coin, int Cards)[])
             [(ECoinType.Gold, 1), (ECoinType.Gold, 10), (ECoinType.Gold, 100), (ECoinType.Diamond, 1), (ECoinType.Diamond, 10)]
        select Try("drawn", [], () => Account.Draw(draw.Coin, draw.Cards).Count > 0, Draws * 200 / draw.Cards);

    static IEnumerable<Deal> Swaps() => TableResMgr.All<TabActivitySwapData>().Select(static row =>
        new Deal("swapped", Things(row.material), Things(row.reward)));

    /// <summary>
    /// An id that stands twice in one row makes ToDictionary throw.
    /// </summary>
    static Dictionary<uint, double> Things(IEnumerable<Reward> rewards) => rewards.ToDictionary(static one => one.id, static one => (double)one.count);

    /// <summary>A deal: what the account has less and more afterwards.</summary>
    Deal Try(string name, IEnumerable<KeyPairVal> hands, Func<bool> act, int times = 1)
    {
        Dictionary<uint, double> change = [];
        for (int time = 0; time < times; time++)
        {
            // Without this, results of earlier runs would be in the bag and could serve as
            // material or change which item comes first.
            Account.bagCS.array.Clear();
            Account.equipCS.array.Clear();
            (Account.accountCS.coin, Account.accountCS.diamond) = (1_000_000_000, 1_000_000);
            foreach (KeyPairVal hand in hands) Account.AddItemOne(hand.id, hand.itemNum);
            // The state before is subtracted and the state after is added, so whatever the deal
            // doesn't touch comes to 0. With 500 chips before and 470 after, -30 remains.
            Count(-1);
            // A refused exchange changes nothing and would pass for a harmless deal, so it has to
            // stop the test.
            Assert.True(act(), $"{name}: {string.Join(", ", hands.Select(static hand => hand.id))}");
            Count(1);
        }
        return new(name, Side(-1), Side(1));

        void Count(int sign)
        {
            foreach (ItemOneCs item in Account.bagCS.array) Add(item.itemId, item.num);
            Add(AppHelper.CoinID, Account.accountCS.coin);
            Add(AppHelper.DiamondID, Account.accountCS.diamond);

            // Dividing every count by the number of runs makes the sum an average.
            void Add(uint id, double count) => change[id] = change.GetValueOrDefault(id) + sign * count / times;
        }

        // Picks the losses or the gains and turns both into positive amounts. The limit of 1e-9
        // drops what rounding leaves of unchanged things.
        Dictionary<uint, double> Side(int sign) => change.Where(one => sign * one.Value > 1e-9).ToDictionary(static one => one.Key, one => sign * one.Value);
    }
}
