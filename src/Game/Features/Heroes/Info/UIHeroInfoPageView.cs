namespace Qelmarch.Game;

public sealed class UIHeroInfoPageView : BaseUIView
{
    [Bind] public readonly Button Back = null!;
    [Bind] public readonly SceneObject Ours = null!;
    [Bind] public readonly HeroCardView LeftPanel = null!;
    [Bind] public readonly ScrollViewLooper ScrollLooper = null!;
    [Bind] public readonly TabTypeBtn ImproveModuleToggle = null!, TeamModuleToggle = null!;
}

/// <summary>Row of the list of all heroes: with chips, a seal when the hero can join, and a red dot when the open tab can improve him.</summary>
public sealed class UIHeroInfoCellView : UIHeroCellView
{
    [Bind] public readonly Image Hander_Image = null!;
    [Bind] public readonly SceneObject Zhao_Image = null!, Mark_Image = null!;
}

public sealed class UIHeroInfoCell : BaseUIViewCell<UIHeroInfoCellView, HeroEntry>
{
    protected override void Fill(UIHeroInfoCellView view, HeroEntry data) => HeroCellPresenter.FillHeroInfoCell(view, data, HeroGrowSys.Instance.mNowType);
    public override void ChooseBlockData(bool selected) => HeroCellPresenter.SetPlayerCellChecked(View, selected);
}
