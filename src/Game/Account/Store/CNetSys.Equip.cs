namespace Qelmarch.Game.Account;

// Equipment has two records with one guid: the piece, in the bag or on a hero, and for better ones what is special about it.
public sealed partial class CNetSys
{
    readonly Dictionary<int, EquipOneCs> equipByGuid = [];
    (List<EquipOneCs>? List, int Count, EquipOneCs? Last) indexed;

    public EquipOneCs? GetEquipOneCs(int guid)
    {
        List<EquipOneCs> all = equipCS.array;
        if (indexed != (all, all.Count, all.LastOrDefault())) Index(all);
        return equipByGuid.GetValueOrDefault(guid);
    }

    /// <summary>New records come at the end. Where the last known one has moved, others have gone.</summary>
    void Index(List<EquipOneCs> all)
    {
        int known = indexed.Count;
        if (indexed.List != all || known == 0 || known > all.Count || all[known - 1] != indexed.Last)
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

    /// <summary>Worn by that hero now; hero 0: anything in the bag, also a stack.</summary>
    public ItemOneCs? FindEquipByGuid(int guid, uint heroId) =>
        (heroId == 0 ? bagCS.array : Getarmlist(heroId)).Find(piece => piece.guid == guid);

    /// <summary>Anywhere, also in the set that a hero doesn't wear now.</summary>
    public bool CheckExistGuid(int guid) => OwnedPieces().Any(piece => piece.guid == guid) || GetEquipOneCs(guid) != null;

    /// <summary>A piece from the bag. What the hero wore in its place goes back there.</summary>
    public bool PutOnEquip(uint heroId, ItemOneCs? item)
    {
        if (item == null || GetHero(heroId) is not { } hero || FindEquipByGuid(item.guid, 0) is not { } piece || !MayWear(hero, piece)) return false;
        bagCS.array.Remove(piece);
        Wear(hero, piece);
        return true;
    }

    static bool MayWear(HeroOneCS hero, ItemOneCs piece)
    {
        if (GetItemData(piece.itemId) is not { } row || GetEquiAttrData(piece.itemId) is not { } equip) return Refuse(Because.HeroLevelTooLow);
        if (hero.level < equip.data.need_level) return Refuse(Because.HeroLevelTooLow);
        return row.sub_type != ItemType.E_Duskfang || hero.level >= piece.enhance_lv || Refuse(Because.DuskfangOutgrewHero);
    }

    /// <summary>Takes the place of what hung there.</summary>
    void Wear(HeroOneCS hero, ItemOneCs piece)
    {
        List<ItemOneCs> worn = Getarmlist(hero);
        int at = worn.FindIndex(other => GetItemData(other.itemId)?.slots == GetItemData(piece.itemId)?.slots);
        if (at < 0) worn.Add(piece);
        else
        {
            ItemOneCs old = worn[at];
            worn[at] = piece;
            ReturnItemToBag(old);
        }
        LocalSave(SaveRequestId.E_HeroDataCS);
        AudioManager.Instance.PlaySound(Sounds.Worn);
        BagChanged();
        TellHero(hero);
    }

    public bool TakeOffEquip(uint heroId, ItemOneCs? item)
    {
        if (item == null || GetHero(heroId) is not { } hero || Getarmlist(hero).Find(piece => piece.guid == item.guid) is not { } worn) return false;
        Getarmlist(hero).Remove(worn);
        LocalSave(SaveRequestId.E_HeroDataCS);
        ReturnItemToBag(worn);
        TellHero(hero);
        return true;
    }

    /// <summary>A locked piece can't be sold, eaten, melted or broken up.</summary>
    public bool LockEquip(int guid) => SetLock(guid, 1, News.Locked);

    public bool UnLockEquip(int guid) => SetLock(guid, 0, News.Unlocked);

    bool IsLocked(ItemOneCs piece) => GetEquipOneCs(piece.guid) is { isLock: not 0 };

    bool SetLock(int guid, uint isLock, int tip)
    {
        if (GetEquipOneCs(guid) is not { } equip) return false;
        equip.isLock = isLock;
        LocalSave(SaveRequestId.E_EquipCs);
        MessageTipSys.ShowMessage(tip);
        NotifyNet.Event.Fire(CNetMsgID.E_Bag_UpdateItem);
        return true;
    }

    void ReturnItemToBag(ItemOneCs piece)
    {
        bagCS.array.Add(piece);
        GameStationSys.Instance.EnqueueRewardItem(new BagItem(piece), isNew: false);
        BagChanged();
    }

    /// <summary>A piece has another level, wherever it lies.</summary>
    void PieceGrown(uint heroId)
    {
        LocalSave(SaveRequestId.E_ItemCs);
        LocalSave(SaveRequestId.E_HeroDataCS);
        TellPiece(heroId);
    }

    /// <summary>To whoever shows the wearer, and to the page that works on the piece.</summary>
    void TellWorkedOn(EquippedItem item, CNetMsgID notice)
    {
        TellHero(GetHero(item.HeroId));
        NotifyNet.Event.Fire(notice);
    }

    /// <summary>To whoever shows a piece: its hero, or the bag.</summary>
    void TellPiece(uint heroId)
    {
        if (GetHero(heroId) is { } hero) TellHero(hero);
        else NotifyNet.Event.Fire(CNetMsgID.E_Bag_UpdateItem);
    }

    /// <summary>Everything in the bag and on the heroes, in either set.</summary>
    IEnumerable<ItemOneCs> OwnedPieces() => bagCS.array.Concat(heroDataCS.heros.SelectMany(hero => hero.arm_lst.Concat(hero.arm_lst2)));

    /// <summary>What the gifts of a hero add to his luck with equipment. Without a hero the player's own has a hand in it.</summary>
    static float EquipLuck(HeroAttrEnum attr, uint heroId = 0) => MainPlayerSys.Instance.GetHeroAttr(heroId)?.Rate(attr) ?? 0;
}
