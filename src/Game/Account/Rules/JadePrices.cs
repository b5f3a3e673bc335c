namespace Qelmarch.Game;

/// <summary>What work on jades costs.</summary>
static class JadePrices
{
    /// <summary>Item that raises the quality.</summary>
    [Ref(typeof(ResItemInfo))] const uint Sand = 90034;
    /// <summary>Item that raises the level.</summary>
    [Ref(typeof(ResItemInfo))] const uint Dust = 520001;

    /// <summary>Price of this number of holes, or of a random one for 0.</summary>
    public static KeyPairVal ForHoles(BagItem jade, int holes) =>
        holes == 0 ? At(CNetSys.Instance.jade_openhole_mats, jade.Quality) : new(CNetSys.Instance.jade_openhole_mats.id, (uint)holes * 10);

    /// <summary>Price for taking out or exchanging a gem.</summary>
    public static KeyPairVal ForTakingOut(BagItem jade) => At(CNetSys.Instance.gem_unequip_mats, jade.Quality);

    /// <summary>Price of the next level of a gem in a jade: the recipe without that gem. Null at the last level.</summary>
    public static List<KeyPairVal>? ForGemLevel(BagItem jade, uint gemId)
    {
        if (TableResMgr.GetRecordById<ResGoodsCompData>(gemId + 1) is not { } recipe) return null;
        uint coin = recipe.data.cost_type == ECoinType.Gold ? AppHelper.CoinID : AppHelper.DiamondID;
        List<KeyPairVal> price = [ForTakingOut(jade), new(coin, recipe.data.cost_num)];
        foreach (KeyPairVal item in recipe.MaterialsList) price.Add(new(item.id, item.id == gemId ? item.itemNum - 1 : item.itemNum));
        price.RemoveAll(static item => item.itemNum == 0);
        return price;
    }

    /// <summary>Price of the next level: gold, and either dust or the starter that smelting uses.</summary>
    public static KeyPairVal[] ForLevel(BagItem jade, bool withStarter) =>
    [
        withStarter ? new(CNetSys.Starter, 5 + 10 * jade.EnhanceLevel) : new(Dust, 5 + 5 * jade.EnhanceLevel),
        At(CNetSys.Instance.jade_levelup_coin_mats, (int)jade.EnhanceLevel + 1),
    ];

    /// <summary>Price of the next quality, besides two other jades.</summary>
    public static KeyPairVal[] ForQuality(BagItem jade) =>
        [new(Sand, 5 + 2 * (uint)(jade.Quality - 1)), new(AppHelper.CoinID, 1000000 + 200000 * (uint)(jade.Quality - 1))];

    /// <summary>Price for new values of the attributes.</summary>
    public static KeyPairVal ForWashing(EquipOneCs jade) => At(CNetSys.Instance.jade_roll_mats, jade.jade_attr_list.Count);

    /// <summary>A price for the first, second … quality, attribute or level.</summary>
    static KeyPairVal At(KeyValue price, int step) => new(price.id, (uint)Math.Max(0, price.id2 + price.level * (step - 1)));
}
