namespace Qelmarch.Game.Tables;

/// <summary>Who sells.</summary>
public enum MerchantKind { ShopOne = 1, ShopTwo, Purgatory }

public static partial class GameUtil
{
    static (uint Level, List<ResItemData> First, List<ResItemData> Second)? goods;

    public static bool IsItemLocked(uint itemId) => FindItem(itemId)?.data.is_lock ?? true;

    /// <summary>The item's coming and going is written down.</summary>
    public static bool IsInIdList(uint itemId) => FindItem(itemId)?.data.mark == YesNo.Yes;

    public static ResItemData? GetJiangHuItem(MerchantKind kind, int index) => GetGoods(kind).ElementAtOrDefault(index);

    public static int GetJiangHuItemCount(MerchantKind kind) => GetGoods(kind).Count;

    /// <summary>Equipment that the player has long outgrown is no longer offered, so the lists follow his level.</summary>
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

    static int ListOf(ResItemData item, uint level)
    {
        if (Sells(MerchantKind.ShopOne))
            return item.type != ItemType.E_Equip || FindEquip(item.data.id)?.data.need_level + 10 >= level ? 1 : 0;
        return Sells(MerchantKind.ShopTwo) ? 2 : 0;

        bool Sells(MerchantKind shop) => item.data.shop_type == shop || item.data.shop_type_two == shop;
    }

    static ResEquipData? FindEquip(uint id) => TableResMgr.GetRecordById<ResEquipData>(id);
}
