/*
 * Binds the controls of a page with a formation board, a scrolling list, a skill panel and five
 * separate skill cells, and adds no behaviour of its own.
 */
namespace Qelmarch.Game;

public sealed class UIBattleArrayView : BaseUIView
{
    [Bind] public readonly Button Back_Obj = null!;
    [Bind] public readonly HelpBtn Help = null!;
    [Bind] public readonly ScrollViewLooper Looper = null!;
    [Bind] public readonly FormationBoard Board = null!;
    [Bind] public readonly SceneObject SkillPanel = null!, Formation = null!, Team = null!;
    [Bind]
    public readonly SkillLittleItemView SkillLittleItem1 = null!, SkillLittleItem2 = null!, SkillLittleItem3 = null!, SkillLittleItem4 = null!,
        SkillLittleItem5 = null!;
}
