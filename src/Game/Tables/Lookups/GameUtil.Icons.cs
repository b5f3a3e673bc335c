/*
 * Turns skill types, qualities, elements, stages and dice faces into paths of pictures. The paths
 * are fixed here, except that the frame of a quality is read from an item's row through FindItem.
 * A value without a picture gives an empty string, so callers must be ready for that.
 */
namespace Qelmarch.Game;

public static partial class GameUtil
{
    public static string GetSkillTypeIcon(SkillTypeEnum type) => type switch
    {
        SkillTypeEnum.E_Normal => "uis/uiatlas/jineng-3",
        SkillTypeEnum.E_Passive => "uis/uiatlas/jineng-5",
        SkillTypeEnum.E_Chase => "uis/uiatlas/jineng-4",
        SkillTypeEnum.E_Esoteric => "uis/uiatlas/jineng-2",
        _ => "",
    };

    /// <summary>
    /// The pictures are numbered from 1, so quality 3 gives stage_1 and quality 6 gives stage_4.
    /// </summary>
    [Promised] public static string GetGongQualityIcon(int quality) => quality is >= 3 and <= 6 ? $"uis/uiatlas4/stage_{quality - 2}" : "";

    public static string GetQualityBadgeIcon(int count) => count is >= 1 and <= 3 ? $"uis/uiatlas7/quality_{count}" : "";

    public static string GetWuXingIcon(int element) => element is >= 1 and <= 5 ? $"uis/uigem/gem_atr_{element}" : "";

    /// <summary>
    /// Unlike the ranges above, this one has no upper end: 0 and below give no picture, but a
    /// number past stage four, however large, gives stage_wanmei.
    /// </summary>
    public static string GetStageIcon(int stage) => (ItemStage)stage switch
    {
        <= 0 => "",
        ItemStage.E_StageOne => "uis/uiatlas3/stage_jingqiao",
        ItemStage.E_StageTwo => "uis/uiatlas3/stage_youzhi",
        ItemStage.E_StageThree => "uis/uiatlas3/stage_zhuoyue",
        ItemStage.E_StageFour => "uis/uiatlas3/stage_wuxia",
        _ => "uis/uiatlas3/stage_wanmei",
    };

    [Promised] public static string GetDiceIcon(int face) => face is >= 1 and <= 6 ? $"uis/uiatlas/dice_{face}" : "";

    /// <summary>Added to a quality, it gives the item whose picture is the frame.</summary>
    [Ref(typeof(ResItemInfo), First = (uint)ItemQuality.E_White, Last = (uint)ItemQuality.E_Red)] const uint Frames = 10000;

    /// <summary>Frame of a quality.</summary>
    public static string GetQualityIcon(ItemQuality quality) => FindItem(Frames + (uint)quality)?.item_icon ?? "";
}
