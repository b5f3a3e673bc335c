namespace Qelmarch.Art;

/// <summary>The tunes by place. Neighbours differ in root and seed, so that a walk from one region to the next is heard.</summary>
static class Melodies
{
    static Tune Of(string kind, int seed, float root) => Tune.All[kind] with { Seed = seed, Root = root };

    public static readonly Dictionary<string, Tune> All = new(StringComparer.OrdinalIgnoreCase)
    {
        ["battle"] = Of("battle", 31, 146.83f), ["battle2"] = Of("battle", 37, 130.81f), ["battle3"] = Of("boss", 43, 110),
        ["ZhouPengDu"] = Of("village", 7, 146.83f),
        ["ShaiShuPo"] = Of("wilds", 42, 164.81f), ["BanQiaoZhen"] = Of("village", 43, 130.81f), ["GengGuLing"] = Of("wilds", 44, 110),
        ["CuTanWan"] = Of("wilds", 45, 123.47f),
        ["FengZhengDian"] = Of("wilds", 46, 174.61f), ["XiuShuiZhai"] = Of("wilds", 47, 146.83f),
        ["QiPanTian"] = Of("village", 48, 164.81f),
        ["TangYuanLing"] = Of("village", 49, 130.81f), ["TuoLingJing"] = Of("village", 50, 110), ["DaoYingHu"] = Of("village", 51, 123.47f),
        ["JunZiGou"] = Of("wilds", 52, 174.61f), ["XuanDengZhan"] = Of("wilds", 53, 146.83f), ["ChenChuanTan"] = Of("wilds", 54, 164.81f),
        ["MeiYaShan"] = Of("wilds", 55, 130.81f), ["JieGuangSi"] = Of("wilds", 56, 110), ["WuZiYuan"] = Of("wilds", 57, 123.47f),
        ["LiangQingDu"] = Of("wilds", 58, 174.61f),
        ["cellar"] = Of("wilds", 61, 98), ["tale"] = Of("village", 62, 164.81f), ["treasure"] = Of("village", 63, 174.61f),
        ["sealed"] = Of("wilds", 64, 92.5f),
        ["fog"] = Of("wilds", 65, 155.56f), ["tower"] = Of("wilds", 66, 116.54f), ["hall"] = Of("village", 67, 130.81f),
    };
}
