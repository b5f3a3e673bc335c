namespace Qelmarch.Game.Tables;

public static partial class GameUtil
{
    /// <summary>Levels above its own up to which equipment is still offered.</summary>
    const uint LevelsWorn = 10;

    static (uint Level, List<ResItemData> First, List<ResItemData> Second)? goods;

    public static ResItemData? GetJiangHuItem(MerchantKind kind, int index) => GetGoods(kind).ElementAtOrDefault(index);

    public static int GetJiangHuItemCount(MerchantKind kind) => GetGoods(kind).Count;

    /// <summary>Items from which a shop draws its offers. The first shop leaves out equipment that is far below the player's level.</summary>
    static List<ResItemData> GetGoods(MerchantKind kind)
    {
        uint level = Player.accountCS.level;
        if (goods?.Level != level)
        {
            ILookup<int, ResItemData> lists = TableResMgr.All<ResItemData>().ToLookup(item => ListOf(item, level));
            goods = (level, [.. lists[1]], [.. lists[2]]);
        }
        return kind == MerchantKind.ShopOne ? goods.Value.First : goods.Value.Second;
    }

    /// <summary>1 or 2 for items of the first or second shop, 0 for items of neither.</summary>
    static int ListOf(ResItemData item, uint level)
    {
        if (IsSoldBy(MerchantKind.ShopOne)) return item.type != ItemType.E_Equip || FindEquip(item.data.id)?.data.need_level + LevelsWorn >= level ? 1 : 0;
        return IsSoldBy(MerchantKind.ShopTwo) ? 2 : 0;

        bool IsSoldBy(MerchantKind shop) => item.data.shop_type == shop || item.data.shop_type_two == shop;
    }
}
