namespace Qelmarch.Game.Account;

/// <summary>What a Duskfang can be fed with.</summary>
public enum DuskfangFood { Whetstone, Splinter, Advert }

// The blade with teeth that somebody wears is fed until it is full. Then it takes medicine to grow, and what was too much is kept.
public sealed partial class CNetSys
{
    public const uint Whetstone = 90026, ToothMedicine = 90033;
    /// <summary>What an advert is worth to it.</summary>
    const int LeastFromAdvert = 20, MostFromAdvert = 50;

    /// <summary>How much it eats before its next level.</summary>
    public static ulong DuskfangNeed(BagItem blade) => FindGrowth(blade) is { } row ? row.data.exp_base + (ulong)blade.EnhanceLevel * row.data.exp_add : 0;

    /// <summary>The medicine for its next level. Every tenth level it takes more.</summary>
    public static uint DuskfangMedicine(BagItem blade) =>
        FindGrowth(blade) is { } row ? row.data.up_need + row.data.up_need_add * (blade.EnhanceLevel / 10) : 0;

    public static bool IsDuskfangFull(BagItem blade) => blade.EnhanceExp >= 0 && (ulong)blade.EnhanceExp >= DuskfangNeed(blade);

    /// <summary>It may also spit. True: it was fed.</summary>
    public bool TemperDuskfang(EquippedItem? blade, DuskfangFood food)
    {
        if (Worn(blade) is not { } piece || FindGrowth(blade!.Item) is not { } row || IsDuskfangFull(blade.Item)) return false;
        if (food == DuskfangFood.Whetstone && !ReduceItem(Whetstone, 1)) return Refuse(WorkshopTexts.ShortOfWhetstones);
        if (food == DuskfangFood.Splinter && !ReduceItem(blade.Item.ItemData!.data.chip_id, 1)) return Refuse(WorkshopTexts.ShortOfSplinters);

        int gain = food switch
        {
            DuskfangFood.Whetstone => Chance.Whole(row.data.normal_min, row.data.normal_max),
            DuskfangFood.Splinter => Chance.Whole(row.data.special_min, row.data.special_max),
            _ => Chance.Whole(LeastFromAdvert, MostFromAdvert),
        };
        piece.enhance_exp = Math.Max(0, piece.enhance_exp + gain);
        MessageTipSys.ShowMessage(gain >= 0 ? WorkshopTexts.DuskfangAte : WorkshopTexts.DuskfangSpat, gain);
        PieceGrown(blade.HeroId);
        return true;
    }

    /// <summary>It never outgrows whoever wears it.</summary>
    public bool LevelUpDuskfang(EquippedItem? blade)
    {
        if (Worn(blade) is not { } piece || GetEquiAttrData(piece.itemId) is not { } equip) return false;
        if (piece.enhance_lv >= GetHero(blade!.HeroId)!.level) return Refuse(WorkshopTexts.DuskfangReachedWearer);
        if (piece.enhance_lv >= equip.data.enhance_level_max) return Refuse(WorkshopTexts.DuskfangReachedTop);
        if (!IsDuskfangFull(blade.Item)) return false;
        if (!ReduceItem(ToothMedicine, DuskfangMedicine(blade.Item))) return Refuse(WorkshopTexts.ShortOfToothMedicine);
        piece.enhance_exp -= (int)DuskfangNeed(blade.Item);
        piece.enhance_lv++;
        AudioManager.Instance.PlaySound(Sounds.Done);
        MessageTipSys.ShowMessage(WorkshopTexts.DuskfangGrew);
        PieceGrown(blade.HeroId);
        return true;
    }

    /// <summary>As long as the hero still wears it.</summary>
    ItemOneCs? Worn(EquippedItem? item) => item is { HeroId: not 0 } ? FindEquipByGuid(item.Item.Guid, item.HeroId) : null;

    static TabDuskfangUpData? FindGrowth(BagItem blade) => TableResMgr.GetRecordById<TabDuskfangUpData>(blade.TableId);
}
