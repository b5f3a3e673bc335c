namespace Qelmarch.Game.Account;

// Jades have attributes, a level and a quality of their own. Where nothing else is said, the page has taken the price.
public sealed partial class CNetSys
{
    public const uint JadesAtOnce = 10;
    /// <summary>What a refinement costs, and how much of it.</summary>
    public const uint JadeRefineMaterial = 90038, JadeRefinePrice = 1;

    /// <summary>New attributes.</summary>
    [Promised] public void JadeRefine(EquipOneCs? jade, uint heroId) => SetAttributes(jade, AppHelper.GetJadeAttrList(0), heroId);

    /// <summary>The same attributes with new values.</summary>
    public void JadeWash(EquipOneCs? jade, uint heroId) =>
        SetAttributes(jade, AppHelper.GetRefredJadeAttrList(jade?.jade_attr_list.Select(attr => attr.sealId) ?? []), heroId);

    /// <summary>Takes one result of a batch.</summary>
    public void JadeRefine_ok(EquipOneCs? jade, IEnumerable<SealValue>? attributes, uint heroId) => SetAttributes(jade, attributes, heroId);

    /// <summary>Many results at once, of which the player may take one. None: it wasn't paid.</summary>
    public List<JadeRefineCandidate> JadeBatchRefine(EquippedItem? item)
    {
        if (item?.Item.EquipRecord == null) return [];
        if (!ReduceItem(JadeRefineMaterial, JadeRefinePrice * JadesAtOnce))
        {
            MessageTipSys.ShowMessage(ShortOf.JadeMaterial);
            return [];
        }
        List<JadeRefineCandidate> results = [];
        while (results.Count < JadesAtOnce) results.Add(new(item, AppHelper.GetJadeAttrList(0)));
        return results;
    }

    /// <summary>Another level. False: it is at its last.</summary>
    public bool JadeEnhance(ItemOneCs? jade, uint heroId)
    {
        if (jade == null || GetItemData(jade.itemId) is not { sub_type: ItemType.E_Jade }) return false;
        if (jade.enhance_lv >= GetEquiAttrData(jade.itemId)?.data.enhance_level_max) return false;
        jade.enhance_lv++;
        MessageTipSys.ShowMessage(News.Enhanced);
        PieceGrown(heroId);
        return true;
    }

    /// <summary>The next jade of the table is the next quality. False: there is none.</summary>
    public bool JadeQualityup(ItemOneCs? jade, uint heroId)
    {
        if (jade == null || GetItemData(jade.itemId + 1) is not { sub_type: ItemType.E_Jade }) return false;
        jade.itemId++;
        LocalSave(SaveRequestId.E_EquipCs);
        LocalSave(heroId == 0 ? SaveRequestId.E_ItemCs : SaveRequestId.E_HeroDataCS);
        TellPiece(heroId);
        return true;
    }

    /// <summary>Jades with attributes that the player has chosen, for a voucher. Their values are left to chance.</summary>
    public bool AddRefredJade(uint itemId, uint count, IEnumerable<uint> attributes)
    {
        if (count is 0 or > MostAtOnce || GetItemData(itemId) is not { sub_type: ItemType.E_Jade } || !ReduceItem(JadeBox, 1)) return false;
        List<SealValue> values = AppHelper.GetRefredJadeAttrList(attributes);
        for (uint i = 0; i < count; i++) AddItemCore(itemId, 1, seals: values);
        RecordItemsAction(Deeds.MadeJade, itemId, count);
        BagChanged();
        return true;
    }

    // What the player looks for in a batch.
    public List<uint> GetJadeBatchToggle() => shopDiscountCS.selectJadeBatch;
    [Promised] public bool CheckHasJadeBatch(uint id) => shopDiscountCS.selectJadeBatch.Contains(id);
    public void AddJadeNewBatch(IEnumerable<uint> ids) => Remember(out shopDiscountCS.selectJadeBatch, ids);
    [Promised] public void RemoveAllJadeBatch() => AddJadeNewBatch([]);

    void SetAttributes(EquipOneCs? jade, IEnumerable<SealValue>? attributes, uint heroId)
    {
        if (jade == null || attributes == null) return;
        jade.jade_attr_list = [.. attributes];
        LocalSave(SaveRequestId.E_EquipCs);
        TellPiece(heroId);
    }
}
