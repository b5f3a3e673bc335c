using System.Collections.ObjectModel;

namespace Qelmarch.Game;

/// <summary>
/// Strengthens what people wear in rounds, for which the smith takes a fixed price and answers for every blow: what lags behind catches up first, and what
/// is even rises together.
/// </summary>
public static class Hammer
{
    /// <summary>Blow and life together: in a fight one doesn't notice less.</summary>
    const double Felt = 1.12;
    /// <summary>One in so many coins is much.</summary>
    const ulong LargePart = 2;

    static CNetSys Account => CNetSys.Instance;

    /// <summary>There is something on them that a hammer is good for.</summary>
    public static bool Fits(IReadOnlyCollection<HeroOneCS> people) => people.SelectMany(CNetSys.Getarmlist).Any(CNetSys.TakesBlows);

    /// <summary>What all of it has come to.</summary>
    public static uint LevelOf(IReadOnlyCollection<HeroOneCS> people) =>
        people.SelectMany(CNetSys.Getarmlist).Where(CNetSys.TakesBlows).Select(static piece => piece.enhance_lv).DefaultIfEmpty().Min();

    /// <summary>The same button has just been free, or cheap: whoever taps on doesn't expect it to empty his purse.</summary>
    public static void Offer(IReadOnlyCollection<HeroOneCS> people)
    {
        MessageTipSys.MakeWay();   // rounds follow each other faster than anybody reads
        Round round = Next(people);
        ulong coins = Account.accountCS.coin;
        if (round.Price > coins) MessageTipSys.ShowMessage(round.Note);
        else if (round.Price <= (ulong)GameUtil.GetControlVal(Prices.GoldForDraw)) Strike();
        else if (Temptation.Beside(round.Price) is { } other)
            ConfirmWinSys.Ask($"{Priced(round.Whose + round.Deed, round.Price)}\n{Priced(other.Deed, other.Price)}\n钱袋只够一样。", Strike,
                no: other.Way, yes: "敲吧", otherwise: other.Look);
        else if (round.Price * LargePart > coins)
            ConfirmWinSys.Ask($"{Priced(round.Whose + round.Deed, round.Price)}\n敲完，钱袋里还剩{Wallet.Price(ECoinType.Gold, coins - round.Price)}。", Strike,
                no: "先留着", yes: "敲吧");
        else Strike();

        static string Priced(string deed, ulong price) => $"{deed}：{Wallet.Price(ECoinType.Gold, price)}铜钱";

        // One man's button is held down until his coins are gone.
        void Strike()
        {
            if (people.Count > 1) GrownSys.Watch(() => Swing(people));
            else Swing(people);
        }
    }

    /// <summary>False: nothing to do, or no money.</summary>
    public static bool Swing(IReadOnlyCollection<HeroOneCS> people)
    {
        Round round = Next(people);
        if (round.Pieces.Count == 0)
        {
            MessageTipSys.ShowMessage("这一身敲到顶了，换件更好的再敲。");
            return false;
        }
        Strides[] all = [.. round.People.Select(static hero => new Strides(hero))];
        if (!Account.EnhanceAll(round.Pieces)) return false;
        string sum = Sum(all.Select(static one => one.Measure()));
        all.MaxBy(static one => one.Share)!.Announce();
        MessageTipSys.ShowMessage($"{round.Pieces.Count}件都敲好了\n{round.Whose}{sum}");
        return true;
    }

    /// <summary>What one will notice of it in the next fight.</summary>
    static string Sum(IEnumerable<Strides> all)
    {
        (int blow, int life) = all.Aggregate((0, 0), static (sum, one) => (sum.Item1 + one.Blow.Has - one.Blow.Had, sum.Item2 + one.Life.Has - one.Life.Had));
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

    /// <summary>To which level all comes that these people wear, what that costs, and which pieces grow how far.</summary>
    public sealed record Round(IReadOnlyCollection<HeroOneCS> People, uint Goal, ulong Price, IReadOnlyDictionary<ItemOneCs, uint> Pieces)
    {
        public string Whose => People.Count == 1 ? CNetSys.GetItemData(People.First().id)!.item_name : "全队";
        public string Deed => Goal > 0 ? $"强化到+{Goal}" : "强化";
        public bool IsReady => Pieces.Count > 0 && Price <= Account.accountCS.coin;

        /// <summary>How much stronger a coin makes them there. 0: they can't pay the round, or don't need it.</summary>
        public double WorthOfCoin => !IsReady ? 0
            : People.Sum(hero => Wardrobe.Strength(hero, WornBy(hero)) - Wardrobe.Strength(hero, CNetSys.Getarmlist(hero))) / Math.Max(Price, 1);

        /// <summary>What one could do next, or has to save for it.</summary>
        public string Note => Pieces.Count == 0 ? "都敲到顶了"
            : $"{Whose}{Deed}，{(IsReady ? "钱够了" : $"还差{Wallet.Price(ECoinType.Gold, Price - Account.accountCS.coin)}铜钱")}";

        public string Good => Whose + Sum(People.Select(hero => new Strides(hero).Measure(WornBy(hero))));

        /// <summary>As it will be afterwards.</summary>
        public List<ItemOneCs> WornBy(HeroOneCS hero) =>
            [.. CNetSys.Getarmlist(hero).Select(piece => Pieces.TryGetValue(piece, out uint level) ? Wardrobe.At(piece, level) : piece)];
    }

    /// <summary>For all of them or, where the purse doesn't reach, what is free, and then who is furthest behind: that is what one saves for.</summary>
    public static Round Next(IReadOnlyCollection<HeroOneCS> people)
    {
        Round all = Feel(people);
        return people.Count == 1 || all.Price <= Account.accountCS.coin ? all
            : people.Select(static hero => Feel([hero])).Where(static one => one.Pieces.Count > 0).MinBy(static one => (one.Price > 0, one.Goal, one.Price))!;
    }

    /// <summary>As many levels as it takes to be noticed.</summary>
    static Round Feel(IReadOnlyCollection<HeroOneCS> people)
    {
        ItemOneCs[] open = [.. people.SelectMany(CNetSys.Getarmlist).Where(static piece => CNetSys.TakesBlows(piece) && piece.enhance_lv < MostOf(piece))];
        if (open.Length == 0) return new(people, 0, 0, ReadOnlyDictionary<ItemOneCs, uint>.Empty);
        uint goal = open.Min(static piece => piece.enhance_lv) + 1, last = open.Max(MostOf);
        (HeroOneCS Hero, Might Had)[] all = [.. people.Select(static hero => (hero, Might.Of(hero)))];
        Round round = To(goal);
        while (goal < last && all.Average(one => Might.Of(one.Hero, round.WornBy(one.Hero)).Beside(one.Had)) < Felt) round = To(++goal);
        return round;

        Round To(uint goal)
        {
            Dictionary<ItemOneCs, uint> pieces = open.Where(piece => piece.enhance_lv < goal)
                .ToDictionary(static piece => piece, piece => Math.Min(goal, MostOf(piece)));
            return new(people, goal, pieces.Aggregate(0ul, static (sum, one) => sum + PriceOf(one.Key, one.Value)), pieces);
        }
    }

    static uint MostOf(ItemOneCs piece) => CNetSys.GetEquiAttrData(piece.itemId)?.Top ?? 0;
    static ulong PriceOf(ItemOneCs piece, uint goal) => CNetSys.PriceOfLevels(piece, piece.enhance_lv, goal);
}
