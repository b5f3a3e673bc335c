namespace Qelmarch.Game.Account;

// Washing rolls new qualities for a piece. They wait beside the old ones until the player takes them.
public sealed partial class CNetSys
{
    public const uint Soap = 90028, WashesAtOnce = 50;

    public bool WashEquip(EquippedItem? item)
    {
        if (Locate(item) is not { } equip) return false;
        uint soap = SoapForAWash;
        if (Holding(Soap) < soap) return Refuse(ShortOf.Soap);
        if (GameUtil.RandomEquipQualities() is not { Count: > 0 } lines) return false;
        if (!ReduceMoney(ECoinType.Gold, CoinsForAWash)) return Refuse(ShortOf.GoldToWash);
        SetPending(equip, lines);
        ReduceItemOne(Soap, soap);
        Washed(item!);
        return true;
    }

    /// <summary>Paid with an advert.</summary>
    public bool WashEquipByAd(EquippedItem? item)
    {
        if (Locate(item) is not { } equip || GameUtil.RandomEquipQualities() is not { Count: > 0 } lines) return false;
        SetPending(equip, lines);
        Washed(item!);
        return true;
    }

    /// <summary>Many results at once, of which the player may take one. Nothing: it wasn't paid.</summary>
    public List<RefineCandidate>? WashBatchEquips(EquippedItem? item)
    {
        if (Locate(item) == null) return null;
        uint soap = SoapForAWash * WashesAtOnce;
        if (Holding(Soap) < soap)
        {
            MessageTipSys.ShowMessage(ShortOf.SoapForBatch);
            return null;
        }
        if (!ReduceMoney(ECoinType.Gold, CoinsForAWash * WashesAtOnce))
        {
            MessageTipSys.ShowMessage(ShortOf.GoldToWash);
            return null;
        }
        List<RefineCandidate> results = [];
        while (results.Count < WashesAtOnce) results.Add(new(item!, GameUtil.RandomEquipQualities()));
        TriggerDaily(AchieveEnum.E_EquipRefine, 1);
        ReduceItemOne(Soap, soap);
        AudioManager.Instance.PlaySound(Sounds.Done);
        return results;
    }

    /// <summary>Takes what the last wash has brought.</summary>
    public bool SwapWashAttr(EquippedItem? item)
    {
        if (item?.Item.EquipRecord == null) return Refuse(Because.NoPieceWashed);
        if (Locate(item) is not { } equip) return false;
        if (equip.qualityList_swap.Count == 0) return Refuse(Because.NothingToAdopt);
        SetQualities(equip, equip.qualityList_swap);
        SetPending(equip, []);
        TellWorkedOn(item, CNetMsgID.E_Equip_WashUpdate);
        return true;
    }

    /// <summary>Takes one result of a batch.</summary>
    public bool SwapBatchWashAttr(EquippedItem? item, IReadOnlyCollection<uint>? lines)
    {
        if (item?.Item.EquipRecord == null || lines is not { Count: > 0 }) return Refuse(Because.NoResultChosen);
        if (Locate(item) is not { } equip) return false;
        SetQualities(equip, lines);
        TellHero(GetHero(item.HeroId));
        Notify.Event.Fire(GameMsgID.E_BatchXiLianWash);
        NotifyNet.Event.Fire(CNetMsgID.E_Equip_WashUpdate);
        return true;
    }

    // What the player looks for in a batch.
    public List<uint> GetBatchToggle() => shopDiscountCS.selectBatch;
    [Promised] public bool CheckHasBatch(uint id) => shopDiscountCS.selectBatch.Contains(id);
    public void AddNewBatch(IEnumerable<uint> ids) => Remember(out shopDiscountCS.selectBatch, ids);
    [Promised] public void RemoveAllBatch() => AddNewBatch([]);

    public static ulong CoinsForAWash => Value(Prices.GoldForWash);
    public static uint SoapForAWash => Value(Prices.SoapForWash);

    /// <summary>What is special about a piece, as long as it is where the page found it.</summary>
    EquipOneCs? Locate(EquippedItem? item) =>
        item != null && FindEquipByGuid(item.Item.Guid, item.HeroId) != null ? GetEquipOneCs(item.Item.Guid) : null;

    void Washed(EquippedItem item)
    {
        AudioManager.Instance.PlaySound(Sounds.Done);
        LocalSave(SaveRequestId.E_EquipCs);
        TellWorkedOn(item, CNetMsgID.E_Equip_WashUpdate);
        TriggerDaily(AchieveEnum.E_EquipRefine, 1);
    }

    static void SetPending(EquipOneCs equip, List<uint> lines) => (equip.qualityList_swap, equip.quality_swap) = (lines, (uint)lines.Count);

    static void SetQualities(EquipOneCs equip, IReadOnlyCollection<uint> lines)
    {
        (equip.qualityList, equip.quality) = ([.. lines], (uint)lines.Count);
        AudioManager.Instance.PlaySound(Sounds.Done);
        LocalSave(SaveRequestId.E_EquipCs);
    }

    static void Remember(out List<uint> list, IEnumerable<uint> ids)
    {
        list = [.. ids];
        LocalSave(SaveRequestId.E_ShopDiscountCS);
    }
}
