using Qelmarch.Game;

namespace Qelmarch.Bench;

readonly record struct Wish(string Name, double Gold, double Diamonds = 0);

/// <summary>Goals that players save for, with their prices. Steps that can fail are paid as often as they fail on average.</summary>
static class Wishes
{
    /// <summary>Ids of items.</summary>
    const uint Chase = 60002, Soap = 90028, Dust = 520001, Egg = 180030, Clay = 90032, Knife = 2100025, RedArt = 84002;
    const int Team = 5;

    static CNetSys Account => CNetSys.Instance;

    public static IEnumerable<Wish> At(uint level)
    {
        ResEquipData[] clothes = Clothes(level);
        yield return new("new clothes for five, forged", Team * clothes.Sum(static piece => (double)Recipe(piece.data.id).cost_num));
        yield return new("their strength, to +5", Team * clothes.Sum(static piece => Strength(piece, 5)));
        yield return new("their strength, to the top", Team * clothes.Sum(static piece => Strength(piece, piece.data.enhance_level_max)));
        yield return new("the merchant's best book", CNetSys.GetItemData(RedArt)!.data.price_buy);
        yield return new("fifty washes", 50 * Value(PriceValues.GoldForWash), 50 * Value(PriceValues.SoapForWash) * Economy.InDiamonds(Soap));
        yield return new("a chase, to its top", 0, Steps(Chase).Sum(static step => step.count) * Economy.InDiamonds(Chase));
        yield return new("a gem of the fifth grade",
            Enumerable.Range(2, 4).Sum(static grade => Math.Pow(3, 5 - grade) * Recipe(410100 + (uint)grade).cost_num));
        yield return new("a jade, to +10", Enumerable.Range(0, 10).Sum(static step => 500_000.0 + 100_000 * step),
            Enumerable.Range(0, 10).Sum(static step => 5 + 5 * step) * Economy.InDiamonds(Dust));
        yield return new("an art, to its fifth layer", 0,
            Qi(81001 + 1000 * Math.Min(level / 30, 3)) / Value(GainValues.ExperienceFromEgg) * Economy.InDiamonds(Egg));
        yield return new("a seal, opened", Value(PriceValues.GoldForSeal) * 100 / CNetSys.SealChance(0),
            Economy.InDiamonds(Clay) * 100 / CNetSys.SealChance(0) + Economy.InDiamonds(Knife) * 100 / CNetSys.UnsealChance(0));
    }

    /// <summary>Purchases with random contents.</summary>
    public static IEnumerable<(string Name, Action Buy)> Luck() =>
    [
        ("a hundred draws for gold", static () => Draw(ECoinType.Gold, 100)),
        ("ten draws for diamonds", static () => Draw(ECoinType.Diamond, 10)),
        .. ((uint[])[2100001, 2100005]).Select(static box => ($"a box for {Economy.InDiamonds(box)} diamonds", (Action)(() =>
        {
            Account.AddItemOne(box, 1);
            Account.UseBox(box, 1);
        }))),
    ];

    static void Draw(ECoinType coin, int count)
    {
        Account.AddMoney(coin, (ulong)Value(CNetSys.GetDrawPriceId(coin, count)));
        Account.Draw(coin, count);
    }

    /// <summary>The best set that heroes of a level can wear: blue, or purple when the level has no blue one.</summary>
    static ResEquipData[] Clothes(uint level) =>
    [
        .. TableResMgr.All<ResEquipData>().Where(piece => piece.data.need_level <= level && TableResMgr.GetRecordById<ResGoodsCompData>(piece.data.id) != null)
            .GroupBy(static piece => (piece.data.need_level, CNetSys.GetItemData(piece.data.id)!.quality))
            .Where(static family => family.Key.quality >= (int)ItemQuality.E_Blue)
            .OrderByDescending(static family => family.Key.need_level).ThenBy(static family => family.Key.quality).First(),
    ];

    static double Strength(ResEquipData piece, int to) =>
        Enumerable.Range(0, to).Sum(step => (double)piece.PriceAfter((uint)step));

    static double Qi(uint art) => TableResMgr.GetRecordById<TabGongData>(art)!.lvup_need.Take(5).Sum(static layer => layer.need_exp * 100.0 / layer.rate);

    static List<GrowCostAttr> Steps(uint book) => TableResMgr.GetRecordById<TabSkillGrowData>(CNetSys.GetItemData(book)!.quality)!.data.attr;

    static ResItemCompInfo Recipe(uint id) => TableResMgr.GetRecordById<ResGoodsCompData>(id)!.data;

    static double Value(uint id) => GameUtil.GetControlVal(id);
}
