namespace Qelmarch.Game;

// Attributes, level and quality of jades. The caller takes the price, unless a summary says otherwise.
public sealed partial class CNetSys
{
    /// <summary>Results of a batch.</summary>
    public const uint JadesAtOnce = 10;
    /// <summary>Item that pays for new attributes.</summary>
    [Ref(typeof(ResItemInfo))] public const uint JadeRefineMaterial = 90038;
    /// <summary>Number of <see cref="JadeRefineMaterial"/> items for one result.</summary>
    public const uint JadeRefinePrice = 1;

    /// <summary>Gives a jade new attributes.</summary>
    [Promised] public void JadeRefine(EquipOneCs? jade, uint heroId) => SetAttributes(jade, AppHelper.GetJadeAttrList(0), heroId);

    /// <summary>Gives the attributes of a jade new values.</summary>
    public void JadeWash(EquipOneCs? jade, uint heroId) =>
        SetAttributes(jade, AppHelper.GetRefredJadeAttrList(jade?.jade_attr_list.Select(attr => attr.sealId) ?? []), heroId);

    /// <summary>Gives a jade the attributes of a result that the player chose.</summary>
    public void JadeRefine_ok(EquipOneCs? jade, IEnumerable<SealValue>? attributes, uint heroId) => SetAttributes(jade, attributes, heroId);

    /// <summary>Pays for a batch of results, of which the player can choose one. Empty when the price can't be paid.</summary>
    public List<JadeRefineCandidate> JadeBatchRefine(EquippedItem? item)
    {
        if (item?.Item.EquipRecord == null) return [];
        if (!ReduceItem(JadeRefineMaterial, JadeRefinePrice * JadesAtOnce))
        {
            Tips.Send(MissingTexts.JadeMaterial);
            return [];
        }
        List<JadeRefineCandidate> results = [];
        while (results.Count < JadesAtOnce) results.Add(new(item, AppHelper.GetJadeAttrList(0)));
        return results;
    }

    /// <summary>Raises the level of a jade. False at the last one.</summary>
    public bool JadeEnhance(ItemOneCs? jade, uint heroId)
    {
        if (jade == null || GetItemData(jade.itemId) is not { sub_type: ItemType.E_Jade }) return false;
        if (jade.enhance_lv >= GetEquiAttrData(jade.itemId)?.data.enhance_level_max) return false;
        jade.enhance_lv++;
        Tips.Send(NoticeTexts.Enhanced);
        SavePieceLevel(heroId);
        return true;
    }

    /// <summary>Raises the quality of a jade, which becomes the next item of the table. False when there is none.</summary>
    public bool JadeQualityup(ItemOneCs? jade, uint heroId)
    {
        if (jade == null || GetItemData(jade.itemId + 1) is not { sub_type: ItemType.E_Jade }) return false;
        jade.itemId++;
        LocalSave(SaveRequestId.E_EquipCs);
        LocalSave(heroId == 0 ? SaveRequestId.E_ItemCs : SaveRequestId.E_HeroDataCS);
        TellPiece(heroId);
        return true;
    }

    /// <summary>Takes a voucher and adds jades with chosen attributes and random values.</summary>
    public bool AddRefredJade(uint itemId, uint count, IEnumerable<uint> attributes)
    {
        if (count is 0 or > MaxNewEntries || GetItemData(itemId) is not { sub_type: ItemType.E_Jade } || !ReduceItem(JadeBox, 1)) return false;
        List<SealValue> values = AppHelper.GetRefredJadeAttrList(attributes);
        for (uint i = 0; i < count; i++) AddItemCore(itemId, 1, seals: values);
        RecordItemsAction(ItemLogIds.MadeJade, itemId, count);
        SaveBag();
        return true;
    }

    /// <summary>Attributes that the player looks for in a batch.</summary>
    public List<uint> GetJadeBatchToggle() => shopDiscountCS.selectJadeBatch;
    [Promised] public bool CheckHasJadeBatch(uint id) => shopDiscountCS.selectJadeBatch.Contains(id);
    [Promised] public void RemoveAllJadeBatch() => AddJadeNewBatch([]);

    /// <summary>Replaces the attributes that the player looks for in a batch.</summary>
    public void AddJadeNewBatch(IEnumerable<uint> ids)
    {
        shopDiscountCS.selectJadeBatch = [.. ids];
        LocalSave(SaveRequestId.E_ShopDiscountCS);
    }

    void SetAttributes(EquipOneCs? jade, IEnumerable<SealValue>? attributes, uint heroId)
    {
        if (jade == null || attributes == null) return;
        jade.jade_attr_list = [.. attributes];
        LocalSave(SaveRequestId.E_EquipCs);
        TellPiece(heroId);
    }
}
