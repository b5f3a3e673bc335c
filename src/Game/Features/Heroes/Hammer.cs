using System.Collections.ObjectModel;

namespace Qelmarch.Game;

/// <summary>
/// Strengthens what people wear in rounds, for which the smith takes a fixed price and answers for every blow: what lags behind catches up first, and what
/// is even rises together.
/// </summary>
public static class Hammer
{
    /// <summary>One in so many coins is much, but for those of the first porridge.</summary>
    const ulong LargePart = 2, Change = 500;
    /// <summary>A round makes him at least so much harder, in what he gives and in what he takes: one looks forward to it for two tasks.</summary>
    const double Least = .12;
    /// <summary>A full purse strikes harder: nobody wants to be asked ten times where it goes.</summary>
    const ulong PartOfPurse = 3;

    static CNetSys Account => CNetSys.Instance;

    /// <summary>There is something on them that a hammer is good for.</summary>
    public static bool Fits(IReadOnlyCollection<HeroOneCS> people) => people.SelectMany(CNetSys.Getarmlist).Any(CNetSys.TakesBlows);

    /// <summary>What all of it has come to.</summary>
    public static uint LevelOf(IReadOnlyCollection<HeroOneCS> people) =>
        people.SelectMany(CNetSys.Getarmlist).Where(CNetSys.TakesBlows).Select(static piece => piece.enhance_lv).DefaultIfEmpty().Min();

    /// <summary>One man's button is held down until his coins are gone. For a team the player says who is next.</summary>
    public static void Offer(IReadOnlyCollection<HeroOneCS> people)
    {
        MessageTipSys.MakeWay();   // rounds follow each other faster than anybody reads
        Round[] choice = Choice(people);
        if (choice.Length > 1)
            GrownSys.Choose("敲谁的", $"点谁，就敲谁的一身。{Longing.SetBackBy(choice[0].Price)}", [.. choice.Select(static one => one.Offer)], no: "先留着");
        else OfferOne(Payable(people) ?? Next(people));
    }

    /// <summary>The same button has just been free, or cheap: whoever taps on doesn't expect it to empty his purse.</summary>
    static void OfferOne(Round round)
    {
        ulong coins = Account.accountCS.coin;
        if (round.Price > coins) MessageTipSys.ShowMessage(round.Note);
        else if (round.Price <= Change) Strike();
        else if (Temptation.Beside(round.Price) is { } other)
            ConfirmWinSys.Ask($"{Priced(round.Whose + round.Deed, round.Price)}\n{Priced(other.Deed, other.Price)}\n钱袋只够一样。", Strike,
                no: "先留着", yes: "敲吧");
        else if (Longing.SetBackBy(round.Price) is var loss && (loss != "" || round.Price * LargePart > coins))
            ConfirmWinSys.Ask($"{Priced(round.Whose + round.Deed, round.Price)}\n敲完，钱袋里还剩{Wallet.Price(ECoinType.Gold, coins - round.Price)}。\n"
                + loss, Strike, no: "先留着", yes: "敲吧");
        else Strike();

        static string Priced(string deed, ulong price) => $"{deed}：{Wallet.Price(ECoinType.Gold, price)}铜钱";

        void Strike() => Swing(round);
    }

    /// <summary>Whom the purse reaches: who is furthest behind, who strikes hardest, and who bears most.</summary>
    static Round[] Choice(IReadOnlyCollection<HeroOneCS> people)
    {
        const int Most = 3;
        Round[] ready = [.. Rounds(people).Where(static one => one is { IsReady: true, Price: > 0 })];
        return ready.Length < 2 ? ready : [.. ready.Take(1).Append(ready.MaxBy(static one => Strides.BlowOf(one.Hero))!)
            .Append(ready.MaxBy(static one => Might.Of(one.Hero).Life)!).Concat(ready).Distinct().Take(Most)];
    }

    /// <summary>False: nothing to do, or no money.</summary>
    internal static bool Swing(IReadOnlyCollection<HeroOneCS> people) => Swing(Next(people));

    static bool Swing(Round round)
    {
        if (round.Pieces.Count == 0)
        {
            MessageTipSys.ShowMessage("这一身敲到顶了，换件更好的再敲。");
            return false;
        }
        var hero = new Strides(round.Hero);
        if (!Account.EnhanceAll(round.Pieces)) return false;
        hero.Measure().Announce();
        GrownSys.Forget(round.Hero);
        MessageTipSys.ShowMessage($"{round.Pieces.Count}件都敲好了\n{round.Whose}{Sum(hero)}");
        return true;
    }

    /// <summary>What one will notice of it in the next fight.</summary>
    static string Sum(Strides one)
    {
        if (Sparring.IsDue && Sparring.Sum(one) is { Length: > 0 } seen) return seen;
        (int blow, int life) = (one.Blow.Has - one.Blow.Had, one.Life.Has - one.Life.Had);
        return string.Join('，', new[] { blow > 0 ? $"一下多打{InWords(blow)}" : "", life > 0 ? $"能多挨{InWords(life)}" : "" }.Where(static word => word != ""));
    }

    /// <summary>About, as one says it.</summary>
    static string InWords(int number)
    {
        const string Digits = "零一二三四五六七八九";
        foreach ((int unit, string name) in ((int, string)[])[(10_000, "万"), (1000, "千"), (100, "百"), (10, "十")])
        {
            if (number < unit) continue;
            int most = number / unit, rest = number / (unit / 10) % 10;
            string head = most switch { 1 when unit == 10 => "", 2 when unit > 100 => "两", > 9 => InWords(most), _ => $"{Digits[most]}" };
            return $"{head}{name}{(rest > 0 ? Digits[rest] : "")}";
        }
        return $"{Digits[number]}";
    }

    /// <summary>To which level all comes that he wears, what that costs, and which pieces grow how far.</summary>
    public sealed record Round(HeroOneCS Hero, uint Goal, ulong Price, IReadOnlyDictionary<ItemOneCs, uint> Pieces)
    {
        public string Whose => CNetSys.GetItemData(Hero.id)!.item_name;
        public string Deed => Goal > 0 ? $"强化到+{Goal}" : "强化";
        public bool IsReady => Pieces.Count > 0 && Price <= Account.accountCS.coin;

        /// <summary>How much stronger a coin makes him there. 0: he can't pay the round, or doesn't need it.</summary>
        public double WorthOfCoin => !IsReady ? 0
            : (Wardrobe.Strength(Hero, Clothes) - Wardrobe.Strength(Hero, CNetSys.Getarmlist(Hero))) / Math.Max(Price, 1);

        /// <summary>What one could do next, or has to save for it.</summary>
        public string Note => Pieces.Count == 0 ? "都敲到顶了"
            : $"{Whose}{Deed}，{(IsReady ? "钱够了" : $"还差{Wallet.Price(ECoinType.Gold, Price - Account.accountCS.coin)}铜钱")}";

        public string Good => Whose + Sum(Trial);

        /// <summary>What it would make of him.</summary>
        public Strides Trial => new Strides(Hero).Measure(Clothes);

        internal Growth Offer =>
            new(Trial, Might.BestOf(Hero).FirstOrDefault("行头软"), $"{Wallet.Price(ECoinType.Gold, Price)}铜钱，一身{Deed}", () => Swing(this));

        /// <summary>As it will be afterwards.</summary>
        public List<ItemOneCs> Clothes =>
            [.. CNetSys.Getarmlist(Hero).Select(piece => Pieces.TryGetValue(piece, out uint level) ? Wardrobe.At(piece, level) : piece)];
    }

    /// <summary>What is free, and then who is furthest behind: that is what one saves for.</summary>
    public static Round Next(IReadOnlyCollection<HeroOneCS> people) => Rounds(people).FirstOrDefault() ?? Feel(people.First());

    /// <summary>Who is next of those for whom there is money. Null: nobody.</summary>
    public static Round? Payable(IReadOnlyCollection<HeroOneCS> people) => Rounds(people).FirstOrDefault(static round => round.IsReady);

    static IEnumerable<Round> Rounds(IReadOnlyCollection<HeroOneCS> people) =>
        people.Select(Feel).Where(static one => one.Pieces.Count > 0).OrderBy(static one => (one.Price > 0, one.Goal, one.Price));

    /// <summary>As many levels as it takes to be noticed, and as a good part of the purse reaches for.</summary>
    static Round Feel(HeroOneCS hero)
    {
        ItemOneCs[] open = [.. CNetSys.Getarmlist(hero).Where(static piece => CNetSys.TakesBlows(piece) && piece.enhance_lv < MostOf(piece))];
        if (open.Length == 0) return new(hero, 0, 0, ReadOnlyDictionary<ItemOneCs, uint>.Empty);
        uint goal = open.Min(static piece => piece.enhance_lv) + 1, last = open.Max(MostOf);
        Might had = Might.Of(hero);
        Round round = To(goal);
        while (goal < last && Math.Sqrt(Might.Of(hero, round.Clothes).Beside(had)) - 1 < Least) round = To(++goal);
        while (goal < last && To(++goal) is var more && more.Price <= Account.accountCS.coin / PartOfPurse) round = more;
        return round;

        Round To(uint goal)
        {
            Dictionary<ItemOneCs, uint> pieces = open.Where(piece => piece.enhance_lv < goal)
                .ToDictionary(static piece => piece, piece => Math.Min(goal, MostOf(piece)));
            return new(hero, goal, pieces.Aggregate(0ul, static (sum, one) => sum + PriceOf(one.Key, one.Value)), pieces);
        }
    }

    static uint MostOf(ItemOneCs piece) => CNetSys.GetEquiAttrData(piece.itemId)?.Top ?? 0;
    static ulong PriceOf(ItemOneCs piece, uint goal) => CNetSys.PriceOfLevels(piece, piece.enhance_lv, goal);
}
