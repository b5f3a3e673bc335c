namespace Qelmarch.Game;

/// <summary>Levels of martial arts and their acupoints: prices, the worth of pages, and what comes back when a martial art is given up.</summary>
static class GongLevels
{
    /// <summary>Highest level of an acupoint.</summary>
    public const uint MaxPointLevel = 3;
    /// <summary>Factor for the worth of a page, for each level that the martial art is above it.</summary>
    const float OutgrownFactor = .8f;

    /// <summary>True qi and chance of the next level; null at the last one.</summary>
    public static GongLevelUpNeed? NextOf(HeroGongCS gong) => RowOf(gong)?.lvup_need.ElementAtOrDefault((int)gong.level);

    /// <summary>Percent that a page adds to the chance of the next level. Pages of low levels add less at high ones.</summary>
    public static float WorthOfPage(uint itemId, uint level)
    {
        if (CNetSys.GetItemData(itemId) is not { } item) return 0;
        uint grade = item.sub_type == ItemType.E_KunfuRoll ? itemId % 10 : 1;
        return item.data.value * MathF.Pow(OutgrownFactor, level > grade ? level - grade : 0);
    }

    /// <summary>True qi that comes back when a martial art is given up. Failed attempts aren't refunded.</summary>
    public static int RefundOf(HeroGongCS gong)
    {
        if (RowOf(gong) is not { } row) return 0;
        long levels = row.lvup_need.Skip(1).Take((int)gong.level - 1).Sum(static need => need.need_exp);
        long points = gong.open_list.Sum(static point => point.level * (long)(TableResMgr.GetRecordById<TabAcupointData>(point.id)?.data.open ?? 0));
        return int.CreateSaturating(levels + points);
    }

    /// <summary>True when all acupoints of a martial art have reached a level.</summary>
    public static bool HasPointsAt(HeroGongCS gong, uint level) =>
        RowOf(gong) is { } row && row.acupoint_list.All(id => gong.open_list.Exists(point => point.id == id && point.level >= level));

    /// <summary>True when the martial art and all its acupoints are at their highest level.</summary>
    public static bool IsMastered(HeroGongCS gong) => RowOf(gong) is { } row && gong.level >= row.lvup_need.Count && HasPointsAt(gong, MaxPointLevel);

    public static TabGongData? RowOf(HeroGongCS gong) => TableResMgr.GetRecordById<TabGongData>(gong.book_id);
}
