using Qelmarch.Game;

namespace Qelmarch.Bench;

/// <summary>
/// Prints what a player of some levels gains in a day, by source, and how many days each goal takes. Rewards are really given and averaged; minutes
/// are estimates.
/// </summary>
static class Economy
{
    /// <summary>Number of times that each reward is given for its average.</summary>
    const int Times = 40;
    /// <summary>Id of the purse, which is worth the coins in it.</summary>
    const uint Purse = 2100019;

    static CNetSys Account => CNetSys.Instance;

    public static bool IsTask(string[] args)
    {
        if (args is not ["economy"]) return false;
        _ = new PlainPlayer();
        foreach (uint level in (uint[])[10, 30, 50, 70, 90]) Print(level);
        return true;
    }

    static void Print(uint level)
    {
        Console.WriteLine($"\nlevel {level}              minutes   levels        gold  diamonds    things   chips entries | gold a minute");
        Gain day = default;
        foreach (Income income in new Incomes(level).All().Where(income => income.From <= level))
        {
            Gain gain = Average(level, income.Take) * income.ADay;
            double minutes = income.Minutes * income.ADay;
            if (!income.IsInstead) day += gain;
            Console.WriteLine($"{income.Name,-22} {minutes,6:0.0} {gain.Levels,8:0.00} {gain.Gold,11:n0} {gain.Diamonds,9:0} {gain.Things,9:0} "
                + $"{gain.Chips,7:0} {gain.Entries,7:0} | {gain.Gold / minutes,13:n0}");
        }
        Console.WriteLine($"{"a day",-29} {day.Levels,8:0.00} {day.Gold,11:n0} {day.Diamonds,9:0} {day.Things,9:0} {day.Chips,7:0} {day.Entries,7:0}");
        foreach ((string name, Action buy) in Wishes.Luck())
        {
            Gain gain = Average(level, buy);
            Console.WriteLine($"  {name,-32} brings {gain.Gold,11:n0} gold {gain.Diamonds + gain.Things,7:0} diamonds "
                + $"{gain.Chips,4:0} chips in {gain.Entries:0} entries");
        }
        foreach (Wish wish in Wishes.At(level))
        {
            double days = Math.Max(wish.Gold / day.Gold, wish.Diamonds / (day.Diamonds + day.Things));
            Console.WriteLine($"  {wish.Name,-32} costs  {wish.Gold,11:n0} gold {wish.Diamonds,7:0} diamonds: {days:0.0} days");
        }
    }

    static Gain Average(uint level, Action take)
    {
        Gain sum = default;
        for (int i = 0; i < Times; i++)
        {
            Account.bagCS.array.Clear();
            Account.equipCS.array.Clear();
            HeroOneCS hero = Account.GetHero(CNetSys.MainHero)!;
            Account.accountCS.coin = 0;
            Account.accountCS.diamond = 0;
            Account.accountCS.level = level;
            Account.accountCS.exp = 0;
            hero.level = level;
            hero.exp = 0;
            take();
            List<ItemOneCs> things = Account.bagCS.array;
            sum += new Gain(
                hero.level - level + (double)hero.exp / TableResMgr.GetRecordById<ResHeroExpInfo>(hero.level)!.player_exp,
                Account.accountCS.coin + things.Sum(static thing => thing.num * InGold(thing.itemId)),
                Account.accountCS.diamond,
                things.Sum(static thing => thing.num * InDiamonds(thing.itemId)),
                things.Sum(static thing => IsHeroChip(thing.itemId) ? thing.num : 0),
                things.Count + Account.equipCS.array.Count);
        }
        return sum * (1.0 / Times);
    }

    /// <summary>Price of an item in the diamond shop; 0 when the shop doesn't sell it.</summary>
    public static double InDiamonds(uint id) => CNetSys.GetShopData(id)?.data.cost ?? 0;

    /// <summary>Gold that a merchant pays for an item; 0 for hero chips and for items of the diamond shop.</summary>
    static double InGold(uint id)
    {
        if (InDiamonds(id) > 0 || IsHeroChip(id)) return 0;
        return id == Purse ? CNetSys.GetShopData(id)!.data.count : CNetSys.GetItemData(id)!.data.price_sell;
    }

    static bool IsHeroChip(uint id) => CNetSys.GetItemData(id)?.sub_type == ItemType.E_HeroChip;
}

/// <summary>
/// Gain of one source of income: levels of the main hero, gold, diamonds, items by their price in diamonds, hero chips, and number of different
/// items.
/// </summary>
readonly record struct Gain(double Levels, double Gold, double Diamonds, double Things, double Chips, double Entries)
{
    public static Gain operator +(Gain a, Gain b) =>
        new(a.Levels + b.Levels, a.Gold + b.Gold, a.Diamonds + b.Diamonds, a.Things + b.Things, a.Chips + b.Chips, a.Entries + b.Entries);
    public static Gain operator *(Gain gain, double times) =>
        new(gain.Levels * times, gain.Gold * times, gain.Diamonds * times, gain.Things * times, gain.Chips * times, gain.Entries * times);
}
