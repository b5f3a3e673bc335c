namespace Qelmarch.Game;

/// <summary>What a Duskfang can be fed with.</summary>
public enum DuskfangFood { Whetstone, Splinter, Advert }

// The Duskfang, a blade that is fed while it is worn. Once its bar is full, medicine raises its level; surplus experience is kept.
public sealed partial class CNetSys
{
    /// <summary>Item that feeds a Duskfang.</summary>
    [Ref(typeof(ResItemInfo))] public const uint Whetstone = 90026;
    /// <summary>Item that raises the level of a Duskfang.</summary>
    [Ref(typeof(ResItemInfo))] public const uint ToothMedicine = 90033;

    /// <summary>Feeds a Duskfang, which can also cost it experience. True when it was fed.</summary>
    public bool TemperDuskfang(EquippedItem? blade, DuskfangFood food)
    {
        if (FindWorn(blade) is not { } piece || DuskfangGrowth.IsFull(blade!.Item)) return false;
        if (piece.enhance_lv >= GetEquiAttrData(piece.itemId)?.Top) return Refuse(WorkshopTexts.DuskfangReachedTop);
        if (food == DuskfangFood.Whetstone && !ReduceItem(Whetstone, 1)) return Refuse(WorkshopTexts.ShortOfWhetstones);
        if (food == DuskfangFood.Splinter && !ReduceItem(blade.Item.ItemData!.data.chip_id, 1)) return Refuse(WorkshopTexts.ShortOfSplinters);

        int gain = DuskfangGrowth.RollExp(blade.Item, food);
        piece.enhance_exp = Math.Max(0, piece.enhance_exp + gain);
        Tips.Send(gain >= 0 ? WorkshopTexts.DuskfangAte : WorkshopTexts.DuskfangSpat, gain);
        SavePieceLevel(blade.HeroId);
        return true;
    }

    /// <summary>Raises the level of a full Duskfang, at most to that of its hero.</summary>
    public bool LevelUpDuskfang(EquippedItem? blade)
    {
        if (FindWorn(blade) is not { } piece || GetEquiAttrData(piece.itemId) is not { } equip) return false;
        if (piece.enhance_lv >= GetHero(blade!.HeroId)!.level) return Refuse(WorkshopTexts.DuskfangReachedWearer);
        if (piece.enhance_lv >= equip.data.enhance_level_max) return Refuse(WorkshopTexts.DuskfangReachedTop);
        if (!DuskfangGrowth.IsFull(blade.Item)) return false;
        if (!ReduceItem(ToothMedicine, DuskfangGrowth.MedicineNeeded(blade.Item))) return Refuse(WorkshopTexts.ShortOfToothMedicine);
        piece.enhance_exp -= (int)DuskfangGrowth.ExpNeeded(blade.Item);
        piece.enhance_lv++;
        AudioManager.Instance.PlaySound(Sounds.Done);
        Tips.Send(WorkshopTexts.DuskfangGrew);
        SavePieceLevel(blade.HeroId);
        return true;
    }

    /// <summary>Record of a worn piece; null when the hero doesn't wear it any more.</summary>
    ItemOneCs? FindWorn(EquippedItem? item) => item is { HeroId: not 0 } ? FindEquipByGuid(item.Item.Guid, item.HeroId) : null;
}
