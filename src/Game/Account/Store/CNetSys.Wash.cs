namespace Qelmarch.Game;

// Washing: new qualities for a piece, which wait beside the old ones until the player takes them.
public sealed partial class CNetSys
{
    /// <summary>Item that washing costs.</summary>
    [Ref(typeof(ResItemInfo))] public const uint Soap = 90028;
    /// <summary>Results of a batch.</summary>
    public const uint WashesAtOnce = 50;

    public bool WashEquip(EquippedItem? item)
    {
        if (Locate(item) is not { } equip) return false;
        uint soap = SoapForAWash;
        if (AmountOf(Soap) < soap) return Refuse(MissingTexts.Soap);
        if (GameUtil.RandomEquipQualities() is not { Count: > 0 } qualities) return false;
        if (!ReduceMoney(ECoinType.Gold, CoinsForAWash)) return Refuse(MissingTexts.GoldToWash);
        SetPending(equip, qualities);
        ReduceItemOne(Soap, soap);
        EndWash(item!);
        return true;
    }

    /// <summary>Washes a piece after an advert, free of charge.</summary>
    public bool WashEquipByAd(EquippedItem? item)
    {
        if (Locate(item) is not { } equip || GameUtil.RandomEquipQualities() is not { Count: > 0 } qualities) return false;
        SetPending(equip, qualities);
        EndWash(item!);
        return true;
    }

    /// <summary>Pays for a batch of results, of which the player can choose one. Null when it can't be paid.</summary>
    public List<RefineCandidate>? WashBatchEquips(EquippedItem? item)
    {
        if (Locate(item) == null) return null;
        uint soap = SoapForAWash * WashesAtOnce;
        if (AmountOf(Soap) < soap)
        {
            Tips.Send(MissingTexts.SoapForBatch);
            return null;
        }
        if (!ReduceMoney(ECoinType.Gold, CoinsForAWash * WashesAtOnce))
        {
            Tips.Send(MissingTexts.GoldToWash);
            return null;
        }
        List<RefineCandidate> results = [];
        while (results.Count < WashesAtOnce) results.Add(new(item!, GameUtil.RandomEquipQualities()));
        TriggerDaily(AchieveEnum.E_EquipRefine, 1);
        ReduceItemOne(Soap, soap);
        AudioManager.Instance.PlaySound(Sounds.Done);
        return results;
    }

    /// <summary>Gives a piece the qualities of its last wash.</summary>
    public bool SwapWashAttr(EquippedItem? item)
    {
        if (item?.Item.EquipRecord == null) return Refuse(RefusalTexts.NoPieceWashed);
        if (Locate(item) is not { } equip) return false;
        if (equip.qualityList_swap.Count == 0) return Refuse(RefusalTexts.NothingToAdopt);
        SetQualities(equip, equip.qualityList_swap);
        SetPending(equip, []);
        TellWorkedOn(item, CNetMsgID.E_Equip_WashUpdate);
        return true;
    }

    /// <summary>Gives a piece the qualities of a result that the player chose.</summary>
    public bool SwapBatchWashAttr(EquippedItem? item, IReadOnlyCollection<uint>? qualities)
    {
        if (item?.Item.EquipRecord == null || qualities is not { Count: > 0 }) return Refuse(RefusalTexts.NoResultChosen);
        if (Locate(item) is not { } equip) return false;
        SetQualities(equip, qualities);
        TellHero(GetHero(item.HeroId));
        Notify.Event.Fire(GameMsgID.E_BatchXiLianWash);
        NotifyNet.Event.Fire(CNetMsgID.E_Equip_WashUpdate);
        return true;
    }

    /// <summary>Attributes that the player looks for in a batch.</summary>
    public List<uint> GetBatchToggle() => shopDiscountCS.selectBatch;
    [Promised] public bool CheckHasBatch(uint id) => shopDiscountCS.selectBatch.Contains(id);
    [Promised] public void RemoveAllBatch() => AddNewBatch([]);

    /// <summary>Replaces the attributes that the player looks for in a batch.</summary>
    public void AddNewBatch(IEnumerable<uint> ids)
    {
        shopDiscountCS.selectBatch = [.. ids];
        LocalSave(SaveRequestId.E_ShopDiscountCS);
    }

    public static ulong CoinsForAWash => Value(PriceValues.GoldForWash);
    public static uint SoapForAWash => Value(PriceValues.SoapForWash);

    /// <summary>Second record of a piece; null when the piece is no longer where the page found it.</summary>
    EquipOneCs? Locate(EquippedItem? item) =>
        item != null && FindEquipByGuid(item.Item.Guid, item.HeroId) != null ? GetEquipOneCs(item.Item.Guid) : null;

    void EndWash(EquippedItem item)
    {
        AudioManager.Instance.PlaySound(Sounds.Done);
        LocalSave(SaveRequestId.E_EquipCs);
        TellWorkedOn(item, CNetMsgID.E_Equip_WashUpdate);
        TriggerDaily(AchieveEnum.E_EquipRefine, 1);
    }

    /// <summary>Sets the qualities that wait beside those of a piece.</summary>
    static void SetPending(EquipOneCs equip, List<uint> qualities)
    {
        equip.qualityList_swap = qualities;
        equip.quality_swap = (uint)qualities.Count;
    }

    static void SetQualities(EquipOneCs equip, IReadOnlyCollection<uint> qualities)
    {
        equip.qualityList = [.. qualities];
        equip.quality = (uint)qualities.Count;
        AudioManager.Instance.PlaySound(Sounds.Done);
        LocalSave(SaveRequestId.E_EquipCs);
    }

}
