namespace Qelmarch.Game;

/// <summary>How Duskfangs grow: experience and medicine for a level, and what food gives.</summary>
static class DuskfangGrowth
{
    /// <summary>Least experience from an advert.</summary>
    const int MinAdvertExp = 20;
    /// <summary>Most experience from an advert.</summary>
    const int MaxAdvertExp = 50;

    /// <summary>Experience for the next level; 0 when the item is no Duskfang.</summary>
    public static ulong ExpNeeded(BagItem blade) => Find(blade) is { } row ? row.data.exp_base + (ulong)blade.EnhanceLevel * row.data.exp_add : 0;

    /// <summary>Number of medicines for the next level. It rises every ten levels.</summary>
    public static uint MedicineNeeded(BagItem blade) => Find(blade) is { } row ? row.data.up_need + row.data.up_need_add * (blade.EnhanceLevel / 10) : 0;

    public static bool IsFull(BagItem blade) => blade.EnhanceExp >= 0 && (ulong)blade.EnhanceExp >= ExpNeeded(blade);

    /// <summary>Rolls the experience from food, which can be less than 0.</summary>
    public static int RollExp(BagItem blade, DuskfangFood food)
    {
        if (food == DuskfangFood.Advert || Find(blade)?.data is not { } row) return Chance.Whole(MinAdvertExp, MaxAdvertExp);
        return food == DuskfangFood.Whetstone
            ? Chance.Whole(row.normal_min, row.normal_max)
            : Chance.Whole(row.special_min, row.special_max);
    }

    static TabDuskfangUpData? Find(BagItem blade) => TableResMgr.GetRecordById<TabDuskfangUpData>(blade.TableId);
}
