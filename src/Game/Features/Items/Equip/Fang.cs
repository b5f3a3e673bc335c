namespace Qelmarch.Game;

/// <summary>The talking blade that goes along: it wants its share of every chief, and says so.</summary>
static class Fang
{
    [Ref(typeof(ResItemInfo))] const uint Incisor = 300001;

    /// <summary>Between two meals it grows by about two levels.</summary>
    const int LevelsOfMeal = 2;
    static readonly string[] Remarks =
    [
        "“饿。上回喂我的是名字，这回喂点正经的。”", "“再来一颗。头一颗光顾着说话了，没——”“嚼。”", "“刚才那架，数我骂得最响。夸。”",
        "“你长个儿，我也长个儿。就那个打更的不长。”", "“穿白的也收牙，收了不给饭。我不去。”", "“我梦见四个邻居，嘴都空着。我没敢先开口。”",
        "“石头越吃越软。是我硬了？”", "“等我长齐了，一句顶一架。”",
    ];

    /// <summary>The most grown one of those who fight. Null: nobody has one, or it has outgrown everything.</summary>
    public static EquippedItem? Companion => MainPlayerSys.Instance.GetWornDuskfangs()
        .Where(static fang => CNetSys.Instance.GetHero(fang.HeroId) is { is_battle: true } hero && fang.Item.EnhanceLevel < hero.level)
        .MaxBy(static fang => fang.Item.EnhanceLevel);

    /// <summary>The same one, when there is something for it in the bag that makes it grow.</summary>
    public static EquippedItem? Hungry => Companion is { } fang
        && CNetSys.Instance.GetItemCount(CNetSys.ToothMedicine) >= CNetSys.DuskfangMedicine(fang.Item)
        && (CNetSys.IsDuskfangFull(fang.Item) || CNetSys.Instance.GetItemCount(CNetSys.Whetstone) > 0) ? fang : null;

    public static string Remark(BagItem fang) =>
        fang.TableId == Incisor ? Remarks[Math.Min(fang.EnhanceLevel / LevelsOfMeal, Remarks.Length - 1)] : fang.Description;

    /// <summary>How far it is, and what it will learn next.</summary>
    public static string Ambition(BagItem fang)
    {
        string now = $"{fang.ItemData!.item_name}，{fang.EnhanceLevel}级";
        return NextOf(fang) is { } next ? $"{now}\n{next.Comes}级学会：{next.desc}" : now;
    }

    /// <summary>One more meal, and it will have learnt something. Null: it takes longer.</summary>
    public static string? Near => Companion?.Item is { } fang && NextOf(fang) is { } next && next.Comes - fang.EnhanceLevel <= LevelsOfMeal
        ? $"{fang.ItemData!.item_name}再喂一顿，就学会：{next.desc}。" : null;

    static SuitAttrData? NextOf(BagItem fang) => Arts(fang).Where(art => art.Comes > fang.EnhanceLevel && art.value < 0).MinBy(static art => art.Comes);

    /// <summary>It has learnt something for fights since it had that level.</summary>
    public static bool HasLearnt(BagItem fang, uint had) => Arts(fang).Any(art => art.value < 0 && art.Comes > had && art.Comes <= fang.EnhanceLevel);

    /// <summary>Its share of what a chief has left. It eats by itself, and says what has come of it; only before it learns something does it ask.</summary>
    public static void Share()
    {
        if (Hungry is not { } fang) return;
        (uint had, string remark) = (fang.Item.EnhanceLevel, Remark(fang.Item));
        MessageTipSys.Quietly(() => CNetSys.Instance.PamperDuskfang(fang));
        if (fang.Item.EnhanceLevel == had) return;
        MessageTipSys.ShowMessage(remark);
        MessageTipSys.ShowMessage(Stride(fang.Item, had));
    }

    /// <summary>What has come of it since it had that level: something learnt, or how much better it does what it could.</summary>
    public static string Stride(BagItem fang, uint had)
    {
        string now = $"{fang.ItemData!.item_name}长到{fang.EnhanceLevel}级";
        if (SuitOf(fang) is not { } art) return now;
        (bool isLearnt, string words) = ItemSections.Stride(art, had, fang.EnhanceLevel);
        return $"{now}{(isLearnt ? "，学会" : "")}：{words}";
    }

    static IEnumerable<SuitAttrData> Arts(BagItem fang) => SuitOf(fang)?.suitParam.Where(static art => art.desc.Length > 0) ?? [];

    static TabSuitParamData? SuitOf(BagItem fang) => TableResMgr.GetRecordById<TabSuitParamData>(fang.ItemData!.data.suitid);
}
