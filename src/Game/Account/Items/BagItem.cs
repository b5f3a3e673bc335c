namespace Qelmarch.Game;

/// <summary>An item as pages see it, with its save records and table rows, each of which can be missing. Changes of the account show at once.</summary>
[OpenToScripts]
public sealed class BagItem
{
    /// <summary>Number of an item that the account doesn't hold: a reward, goods or a choice.</summary>
    public uint Count;
    public ItemOneCs? ItemRecord { get; }
    public ResItemData? ItemData { get; }
    public EquipOneCs? EquipRecord { get; }
    public ResEquipData? EquipData { get; }

    public BagItem() { }

    public BagItem(ResItemData item) => ItemData = item;

    public BagItem(uint itemId, uint count)
    {
        ItemData = TableResMgr.GetRecordById<ResItemData>(itemId);
        EquipData = CNetSys.GetEquiAttrData(itemId);
        Count = count;
    }

    public BagItem(ItemOneCs? entry)
    {
        if (entry == null) return;
        ItemRecord = entry;
        ItemData = TableResMgr.GetRecordById<ResItemData>(entry.itemId);
        if (Type != ItemType.E_Equip) return;
        EquipRecord = CNetSys.Instance.GetEquipOneCs(entry.guid);
        EquipData = CNetSys.GetEquiAttrData(entry.itemId);
    }

    public int Guid => ItemRecord?.guid ?? 0;
    public uint TableId => ItemData?.data.id ?? 0;
    public bool HasItemRecord => ItemRecord != null;
    /// <summary>True for an empty place, and for an item that the tables don't know.</summary>
    public bool HasNoRecord => ItemData == null;
    /// <summary>Number that the account holds.</summary>
    public uint Num => ItemRecord?.num ?? 0;
    public uint EnhanceLevel => ItemRecord?.enhance_lv ?? 0;
    public int EnhanceExp => ItemRecord?.enhance_exp ?? 0;
    public ItemType Type => ItemData?.type ?? ItemType.E_All;
    public ItemType SubType => ItemData?.sub_type ?? ItemType.E_All;
    public int Slot => ItemData == null ? -1 : (int)ItemData.slots;
    public int Quality => ItemData?.quality ?? 1;
    [Promised] public uint Value => ItemData?.data.value ?? 0;
    public string Description => ItemData?.item_desc ?? "";
    public uint EquipQuality => EquipRecord?.quality ?? 0;
    [Promised] public uint EatId => EquipRecord?.eatID ?? 0;
    public uint EatLevel => EquipRecord?.eatLevel ?? 0;
    public bool IsSealed => EquipRecord?.hasSeal == 1;
    public bool HasSealValues => EquipRecord?.sealList.Count > 0;
    /// <summary>How often the seal can still be opened.</summary>
    public uint SealTime => IsSealed ? EquipRecord!.lastSealTime : 0;
    public bool IsLocked => EquipRecord is { isLock: not 0 };

    public string DisplayName
    {
        get
        {
            if (ItemData == null) return "";
            string name = ItemData.item_name;
            if (HasSealValues) return GameUtil.GetText(ItemTexts.UnsealedName, name);
            return IsSealed ? GameUtil.GetText(ItemTexts.SealedName, name) : name;
        }
    }

    [Promised] public void AddCount(uint more) => Count += more;

    /// <summary>Changes the record of the account; does nothing without one.</summary>
    [Promised] public void SetEnhanceExp(int value) { if (ItemRecord != null) ItemRecord.enhance_exp = value; }

    /// <summary>A copy with the same records.</summary>
    [Promised] public BagItem Clone() => (BagItem)MemberwiseClone();
}
