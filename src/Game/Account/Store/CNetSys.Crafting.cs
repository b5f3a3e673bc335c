namespace Qelmarch.Game;

// Making items of materials at an NPC, and joining treasure maps.
public sealed partial class CNetSys
{
    /// <summary>Makes an item. True when it was tried: copying a martial art can fail.</summary>
    public bool MakeItem(ResGoodsCompData recipe, NPCType npc)
    {
        List<KeyPairVal> materials = recipe.MaterialsList.FindAll(material => material.itemKey != null);
        if (!HasItems(materials) || !ReduceMoney(recipe.data.cost_type, recipe.data.cost_num)) return false;

        if (npc == NPCType.E_GongComp && Chance.Whole(0, 100) >= GameUtil.GetControlValInt(ChanceValues.CopyingMartialArt))
        {
            LoseMaterial(materials);
            return true;
        }
        ReduceItems(materials, notify: false);
        AddItemOne(recipe.data.id, 1);
        (uint log, AchieveEnum task) = npc switch
        {
            NPCType.E_GongComp => (ItemLogIds.CopiedMartialArt, default),
            NPCType.E_MakeNpc => (ItemLogIds.Forged, AchieveEnum.E_EquipForge),
            NPCType.E_MedicineNpc => (ItemLogIds.MadeMedicine, AchieveEnum.E_GetMedicine),
            NPCType.E_CookingNpc => (ItemLogIds.Cooked, AchieveEnum.E_GetCooking),
            _ => default,
        };
        if (log != 0) RecordItemsAction(log, recipe.data.id, 1);
        if (task != 0) TriggerDaily(task, 1);
        return true;
    }

    /// <summary>Takes one material for a failed copy. It is one of the first half of the list, where the pages stand.</summary>
    void LoseMaterial(List<KeyPairVal> materials)
    {
        if (materials.Count == 0) return;
        KeyPairVal lost = materials[Chance.Whole(0, materials.Count / 2 + 1)];
        Tips.Send(NoticeTexts.CopyingFailed, GameUtil.GetItemName(lost.id));
        ReduceItemOne(lost.id, 1);
    }

    /// <summary>Joins treasure maps of one kind into one of the next. The third kind is the last.</summary>
    public bool CompoundMap(uint mapId)
    {
        uint next = mapId switch
        {
            AppHelper.TreasureMapOne => AppHelper.TreasureMapTwo,
            AppHelper.TreasureMapTwo => AppHelper.TreasureMapThree,
            _ => 0,
        };
        if (next == 0) return false;
        if (!ReduceItemOne(mapId, Value(PriceValues.MapsForNextMap), notify: false))
            return Refuse(MissingTexts.TreasureMaps, GameUtil.GetItemName(mapId));
        Give(next, 1, ItemLogIds.JoinedMaps);
        return true;
    }
}
