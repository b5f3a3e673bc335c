namespace Qelmarch.Game;

public static partial class GameUtil
{
    /// <summary>Levels by which the player can be above a piece of equipment that the first shop still offers.</summary>
    const uint MaxLevelsAbove = 10;

    /// <summary>Items of both shops for a player of this level; null before the first look.</summary>
    static (uint Level, List<ResItemData> First, List<ResItemData> Second)? goods;

    /// <summary>An item that the shop can offer; null behind the last one.</summary>
    public static ResItemData? GetJiangHuItem(MerchantKind kind, int index) => GetGoods(kind).ElementAtOrDefault(index);

    public static int GetJiangHuItemCount(MerchantKind kind) => GetGoods(kind).Count;

    /// <summary>Items from which a shop draws its offers. The first shop leaves out equipment that is far below the player's level.</summary>
    static List<ResItemData> GetGoods(MerchantKind kind)
    {
        uint level = Account.accountCS.level;
        if (goods?.Level != level)
        {
            ILookup<int, ResItemData> lists = TableResMgr.All<ResItemData>().ToLookup(item => ShopOf(item, level));
            goods = (level, [.. lists[1]], [.. lists[2]]);
        }
        return kind == MerchantKind.ShopOne ? goods.Value.First : goods.Value.Second;
    }

    /// <summary>1 or 2 for items of the first or second shop, 0 for items of neither.</summary>
    static int ShopOf(ResItemData item, uint level)
    {
        if (IsSoldBy(MerchantKind.ShopOne))
        {
            if (item.type != ItemType.E_Equip) return 1;
            return FindEquip(item.data.id) is { } equip && equip.data.need_level + MaxLevelsAbove >= level ? 1 : 0;
        }
        return IsSoldBy(MerchantKind.ShopTwo) ? 2 : 0;

        bool IsSoldBy(MerchantKind shop) => item.data.shop_type == shop || item.data.shop_type_two == shop;
    }
}
