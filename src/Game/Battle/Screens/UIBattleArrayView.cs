/*
 * Holds the parts of two views as fields and has no logic: one view for the page with the board,
 * the other for a single entry with a face. Nothing here assigns the fields; they are marked for
 * binding, and whoever uses the views works on them directly.
 */
namespace Qelmarch.Game;

public sealed class UIBattleArrayView : BaseUIView
{
    /// <summary>
    /// The null! only quiets the compiler: before binding these are really null, so a constructor
    /// must not touch them.
    /// </summary>
    [Bind] public readonly Button Back_Obj = null!, Team_Button = null!;
    [Bind] public readonly HelpBtn Help = null!;
    [Bind] public readonly ScrollViewLooper Looper = null!;
    [Bind] public readonly FormationBoard Board = null!;
    [Bind] public readonly SceneObject Ahead = null!;
    [Bind] public readonly Image AheadSign = null!;
    [Bind] public readonly Label AheadText = null!, HandsCount = null!;
    [Bind] public readonly GridLayoutHelper Hands = null!;
    [Bind] public readonly SceneObject SkillPanel = null!, HandsNote = null!, Formation = null!, Team = null!;
    [Bind] public readonly SkillLittleItemView SkillLittleItem1 = null!, SkillLittleItem2 = null!, SkillLittleItem3 = null!, SkillLittleItem4 = null!,
        SkillLittleItem5 = null!;
}

/// <summary>One of those through whose hands an enemy goes, and how he comes to him.</summary>
public sealed class UIHandView : BaseUIView
{
    [Bind] public readonly Label Before = null!;
    [Bind] public readonly Button Face = null!;
    [Bind] public readonly Group Head = null!;
    [Bind] public readonly Image Frame_Image = null!, HeadIcon_Image = null!;
    [Bind] public readonly SceneObject Ring = null!;
}
