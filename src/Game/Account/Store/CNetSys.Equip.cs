namespace Qelmarch.Game;

// Equipment. A piece has a record in the bag or on a hero; better ones have a second with the same guid, for their own values.
public sealed partial class CNetSys
{
    readonly Dictionary<int, EquipOneCs> equipByGuid = [];
    /// <summary>The list as it was when it was last indexed.</summary>
    (List<EquipOneCs>? List, int Count, EquipOneCs? Last) indexed;

    /// <summary>Second record of a piece; null when it has none.</summary>
    public EquipOneCs? GetEquipOneCs(int guid)
    {
        List<EquipOneCs> all = equipCS.array;
        if (indexed != (all, all.Count, all.LastOrDefault())) Index(all);
        return equipByGuid.GetValueOrDefault(guid);
    }

    /// <summary>Adds new records, which stand at the end of the list. If the last known one has moved, all are indexed again.</summary>
    void Index(List<EquipOneCs> all)
    {
        int known = indexed.Count;
        bool hasOnlyGrown = indexed.List == all && known > 0 && known <= all.Count && all[known - 1] == indexed.Last;
        if (!hasOnlyGrown)
        {
            equipByGuid.Clear();
            known = 0;
        }
        for (; known < all.Count; known++) equipByGuid.TryAdd(all[known].guid, all[known]);
        indexed = (all, all.Count, all.LastOrDefault());
    }

    public static ResEquipData? GetEquiAttrData(uint itemId) => TableResMgr.GetRecordById<ResEquipData>(itemId);

    /// <summary>The set of equipment that a hero wears now.</summary>
    public static List<ItemOneCs> Getarmlist(HeroOneCS hero) => hero.index == 1 ? hero.arm_lst2 : hero.arm_lst;

    public List<ItemOneCs> Getarmlist(uint heroId) => GetHero(heroId) is { } hero ? Getarmlist(hero) : [];

    /// <summary>Piece that a hero wears now. With hero 0, any item in the bag.</summary>
    public ItemOneCs? FindEquipByGuid(int guid, uint heroId) =>
        (heroId == 0 ? bagCS.array : Getarmlist(heroId)).Find(piece => piece.guid == guid);

    /// <summary>True when an item, a piece in either set of a hero, or a second record has the guid.</summary>
    public bool CheckExistGuid(int guid) => OwnedPieces().Any(piece => piece.guid == guid) || GetEquipOneCs(guid) != null;

    /// <summary>Puts a piece from the bag on a hero. The one that it replaces returns to the bag.</summary>
    public bool PutOnEquip(uint heroId, ItemOneCs? item)
    {
        if (item == null || GetHero(heroId) is not { } hero) return false;
        if (FindEquipByGuid(item.guid, 0) is not { } piece || !CanWearOrTell(hero, piece)) return false;
        bagCS.array.Remove(piece);
        PutIntoSlot(hero, piece);
        return true;
    }

    /// <summary>True when a hero can wear a piece; otherwise tells the player why not.</summary>
    static bool CanWearOrTell(HeroOneCS hero, ItemOneCs piece)
    {
        if (GetItemData(piece.itemId) is not { } row || GetEquiAttrData(piece.itemId) is not { } equip) return Refuse(RefusalTexts.HeroLevelTooLow);
        if (hero.level < equip.data.need_level) return Refuse(RefusalTexts.HeroLevelTooLow);
        if (row.sub_type == ItemType.E_Duskfang && piece.enhance_lv > hero.level) return Refuse(RefusalTexts.DuskfangOutgrewHero);
        return true;
    }

    /// <summary>Puts a piece into its slot and returns the one that was there to the bag.</summary>
    void PutIntoSlot(HeroOneCS hero, ItemOneCs piece)
    {
        List<ItemOneCs> worn = Getarmlist(hero);
        int at = worn.FindIndex(old => GetItemData(old.itemId)?.slots == GetItemData(piece.itemId)?.slots);
        if (at < 0) worn.Add(piece);
        else
        {
            ItemOneCs replaced = worn[at];
            worn[at] = piece;
            ReturnItemToBag(replaced);
        }
        LocalSave(SaveRequestId.E_HeroDataCS);
        AudioManager.Instance.PlaySound(Sounds.Worn);
        SaveBag();
        TellHero(hero);
    }

    /// <summary>Takes a piece off a hero and returns it to the bag.</summary>
    public bool TakeOffEquip(uint heroId, ItemOneCs? item)
    {
        if (item == null || GetHero(heroId) is not { } hero) return false;
        if (FindEquipByGuid(item.guid, heroId) is not { } worn) return false;
        Getarmlist(hero).Remove(worn);
        LocalSave(SaveRequestId.E_HeroDataCS);
        ReturnItemToBag(worn);
        TellHero(hero);
        return true;
    }

    /// <summary>Locks a piece, so that it can't be sold, eaten, melted or broken up.</summary>
    public bool LockEquip(int guid) => SetLock(guid, 1, NoticeTexts.Locked);

    public bool UnLockEquip(int guid) => SetLock(guid, 0, NoticeTexts.Unlocked);

    bool IsLocked(ItemOneCs piece) => GetEquipOneCs(piece.guid) is { isLock: not 0 };

    bool SetLock(int guid, uint isLock, int tip)
    {
        if (GetEquipOneCs(guid) is not { } equip) return false;
        equip.isLock = isLock;
        LocalSave(SaveRequestId.E_EquipCs);
        Tips.Send(tip);
        NotifyNet.Event.Fire(CNetMsgID.E_Bag_UpdateItem);
        return true;
    }

    void ReturnItemToBag(ItemOneCs piece)
    {
        bagCS.array.Add(piece);
        TellItem(new BagItem(piece), isNew: false);
        SaveBag();
    }

    /// <summary>Saves a new level of a piece and tells the pages that show it.</summary>
    void SavePieceLevel(uint heroId)
    {
        LocalSave(SaveRequestId.E_ItemCs);
        LocalSave(SaveRequestId.E_HeroDataCS);
        TellPiece(heroId);
    }

    /// <summary>Tells the pages that show the hero, and the page that works on the piece.</summary>
    void TellWorkedOn(EquippedItem item, CNetMsgID notice)
    {
        TellHero(GetHero(item.HeroId));
        NotifyNet.Event.Fire(notice);
    }

    /// <summary>Tells the pages that show a piece: those of its hero, or with hero 0 the bag.</summary>
    void TellPiece(uint heroId)
    {
        if (GetHero(heroId) is { } hero) TellHero(hero);
        else NotifyNet.Event.Fire(CNetMsgID.E_Bag_UpdateItem);
    }

    /// <summary>All items in the bag, and all equipment in both sets of the heroes.</summary>
    IEnumerable<ItemOneCs> OwnedPieces() => bagCS.array.Concat(heroDataCS.heros.SelectMany(hero => hero.arm_lst.Concat(hero.arm_lst2)));
}
