namespace Qelmarch.Game.Tables;

/// <summary>Merchants, by the list of goods that they sell.</summary>
public enum MerchantKind { ShopOne = 1, ShopTwo, Purgatory }

public static partial class GameUtil
{
    static (uint Level, List<ResItemData> First, List<ResItemData> Second)? goods;

    public static bool IsItemLocked(uint itemId) => FindItem(itemId)?.data.is_lock ?? true;

    /// <summary>True when the item log tells of each one gained or lost.</summary>
    public static bool IsInIdList(uint itemId) => FindItem(itemId)?.data.mark == YesNo.Yes;

    public static ResItemData? GetJiangHuItem(MerchantKind kind, int index) => GetGoods(kind).ElementAtOrDefault(index);

    public static int GetJiangHuItemCount(MerchantKind kind) => GetGoods(kind).Count;

    /// <summary>Clothes of long ago, and meals that no longer fill anybody of the player's level: nobody offers them to him.</summary>
    public static bool IsOutgrown(ResItemData item)
    {
        const int Behind = 10, MealsForLevel = 4;
        uint level = Player.accountCS.level;
        if (item.type == ItemType.E_Equip) return FindEquip(item.data.id)?.data.need_level + Behind < level;
        return TableResMgr.GetRecordById<ResGoodsMedicineData>(item.data.id)?.attr_list.Find(static attr => attr.type == HeroAttrEnum.E_Exp) is { } meal
            && meal.value * (ulong)MealsForLevel < GetLevelExp(level, player: false);
    }

    /// <summary>The lists follow the player's level.</summary>
    static List<ResItemData> GetGoods(MerchantKind kind)
    {
        uint level = Player.accountCS.level;
        if (goods?.Level != level)
        {
            ILookup<int, ResItemData> lists = TableResMgr.All<ResItemData>().ToLookup(ListOf);
            goods = (level, [.. lists[1]], [.. lists[2]]);
        }
        return kind == MerchantKind.ShopOne ? goods.Value.First : goods.Value.Second;
    }

    static int ListOf(ResItemData item)
    {
        if (Sells(MerchantKind.ShopOne)) return IsOutgrown(item) ? 0 : 1;
        return Sells(MerchantKind.ShopTwo) && !IsOutgrown(item) ? 2 : 0;

        bool Sells(MerchantKind shop) => item.data.shop_type == shop || item.data.shop_type_two == shop;
    }

    static ResEquipData? FindEquip(uint id) => TableResMgr.GetRecordById<ResEquipData>(id);
}
