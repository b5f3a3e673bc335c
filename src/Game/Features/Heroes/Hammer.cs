using System.Collections.ObjectModel;

namespace Qelmarch.Game;

/// <summary>
/// Strengthens what people wear in rounds, for which the smith takes a fixed price and answers for every blow: what lags behind catches up with the best,
/// and what is even rises together.
/// </summary>
public static class Hammer
{
    /// <summary>So many levels at once: one sees the next fight go otherwise.</summary>
    const uint Stride = 3;

    static CNetSys Account => CNetSys.Instance;

    /// <summary>There is something on them that a hammer is good for.</summary>
    public static bool Fits(IReadOnlyCollection<HeroOneCS> people) => people.SelectMany(CNetSys.Getarmlist).Any(CNetSys.TakesBlows);

    /// <summary>How much stronger a coin makes them there. 0: they can't pay the round, or don't need it.</summary>
    public static double WorthOfCoin(IReadOnlyCollection<HeroOneCS> people)
    {
        Round round = Next(people);
        return round.Goal == 0 || round.Price > Account.accountCS.coin ? 0 : people.Sum(GainOf) / round.Price;

        double GainOf(HeroOneCS hero)
        {
            List<ItemOneCs> worn = CNetSys.Getarmlist(hero);
            return Wardrobe.Strength(hero, [.. worn.Select(Raised)]) - Wardrobe.Strength(hero, worn);
        }

        ItemOneCs Raised(ItemOneCs piece) => !round.Pieces.TryGetValue(piece, out uint level) ? piece
            : new() { guid = piece.guid, itemId = piece.itemId, num = piece.num, enhance_lv = level };
    }

    /// <summary>One hero's round may reach farther than that of all, and cost more: both say how far.</summary>
    public static string Words(uint goal) => goal > 0 ? $"强化到+{goal}" : "强化";

    /// <summary>Whoever sees a price doesn't expect a tap to take what he saves for.</summary>
    public static void Offer(IReadOnlyCollection<HeroOneCS> people)
    {
        MessageTipSys.MakeWay();   // rounds follow each other faster than anybody reads
        Round round = Next(people);
        ulong coins = Account.accountCS.coin, tenGuests = (ulong)GameUtil.GetControlVal(Prices.GoldForTenDraws);
        if (round.Price <= coins && coins >= tenGuests && coins - round.Price < tenGuests)
            ConfirmWinSys.Ask($"{Words(round.Goal)}，{Wallet.Price(ECoinType.Gold, round.Price)}铜钱。\n敲完就不够请十位客人了。",
                () => Swing(people), no: "先留着", yes: "敲吧");
        else Swing(people);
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
        (HeroOneCS Hero, HeroAttrSheet Had)[] before = [.. people.Select(static hero => (hero, HeroAttrSheet.Compute(hero)))];
        if (!Account.EnhanceAll(round.Pieces)) return false;
        Gain most = before.Select(static one => Gain.Of(one.Hero, one.Had)).MaxBy(static gain => gain.Share);
        MessageTipSys.ShowMessage($"{round.Pieces.Count}件都敲好了\n{most.Told()}");
        return true;
    }

    /// <summary>What one will see of somebody in the next fight: how much more a plain blow of his does, and how much more he bears.</summary>
    readonly record struct Gain(HeroOneCS Hero, ResSkillData? Move, int Blow, int Life, double Share)
    {
        public static Gain Of(HeroOneCS hero, HeroAttrSheet had)
        {
            HeroAttrSheet has = HeroAttrSheet.Compute(hero);
            ResSkillData? move = hero.skill_lst.Where(static one => one.used).Select(static one => TableResMgr.GetRecordById<ResSkillData>(one.id))
                .FirstOrDefault(static row => row is { data: { type: SkillTypeEnum.E_Normal, ratio: > 0 } });
            FeatureEnum force = MainPlayerSys.GetHeroFeature(hero.id);
            float ratio = move?.data.ratio ?? 1, struck = Calculator.UsualBlow(force, had, had, ratio), strikes = Calculator.UsualBlow(force, has, had, ratio);
            return new(hero, move, (int)(strikes - struck), has.hp - had.hp, strikes / Math.Max(struck, 1) + (double)has.hp / Math.Max(had.hp, 1));
        }

        public string Told()
        {
            if (Blow > 0 && Move != null) FirstUse.Await(Hero.id, Move.skill_name, FirstUse.Stronger);
            return GameUtil.GetItemName(Hero.id)
                + string.Join('，', new[] { Blow > 0 ? $"一下多打{InWords(Blow)}" : "", Life > 0 ? $"能多挨{InWords(Life)}" : "" }.Where(static word => word != ""));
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
    }

    /// <summary>To which level all of them come, 0 when it is only some; which pieces grow how far; and what that costs in all.</summary>
    public readonly record struct Round(uint Goal, ulong Price, IReadOnlyDictionary<ItemOneCs, uint> Pieces);

    /// <summary>
    /// Some levels beyond the best, as far as the purse reaches. Where it isn't enough for one level, the weakest rise as long as it lasts.
    /// </summary>
    public static Round Next(IReadOnlyCollection<HeroOneCS> people)
    {
        ItemOneCs[] all = [.. people.SelectMany(CNetSys.Getarmlist).Where(CNetSys.TakesBlows)];
        ItemOneCs[] open = [.. all.Where(static piece => piece.enhance_lv < MostOf(piece)).OrderBy(static piece => piece.enhance_lv)];
        if (open.Length == 0) return new(0, 0, ReadOnlyDictionary<ItemOneCs, uint>.Empty);
        ulong purse = Account.accountCS.coin;
        uint next = open[0].enhance_lv + 1, farthest = Math.Min(all.Max(static piece => piece.enhance_lv) + Stride, open.Max(MostOf));
        for (uint goal = farthest; goal >= next; goal--)
            if (To(goal) is var round && round.Price <= purse) return round;

        Dictionary<ItemOneCs, uint> some = [];
        ulong price = 0;
        foreach (ItemOneCs piece in open)
            if (price + PriceOf(piece, piece.enhance_lv + 1) is var sum && sum <= purse) (some[piece], price) = (piece.enhance_lv + 1, sum);
        return some.Count > 0 ? new(0, price, some) : new(0, PriceOf(open[0], next), new Dictionary<ItemOneCs, uint> { [open[0]] = next });

        Round To(uint goal)
        {
            Dictionary<ItemOneCs, uint> pieces = open.Where(piece => piece.enhance_lv < goal)
                .ToDictionary(static piece => piece, piece => Math.Min(goal, MostOf(piece)));
            return new(goal, pieces.Aggregate(0ul, static (sum, one) => sum + PriceOf(one.Key, one.Value)), pieces);
        }
    }

    static uint MostOf(ItemOneCs piece) => (uint)(CNetSys.GetEquiAttrData(piece.itemId)?.data.enhance_level_max ?? 0);
    static ulong PriceOf(ItemOneCs piece, uint goal) => CNetSys.PriceOfLevels(piece, piece.enhance_lv, goal);
}
