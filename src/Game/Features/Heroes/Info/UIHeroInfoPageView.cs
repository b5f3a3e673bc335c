namespace Qelmarch.Game;

public sealed class UIHeroInfoPageView : BaseUIView
{
    [Bind] public readonly Button Back = null!;
    [Bind] public readonly SceneObject Ours = null!;
    [Bind] public readonly HeroCardView LeftPanel = null!;
    [Bind] public readonly ScrollViewLooper ScrollLooper = null!;
    [Bind] public readonly TabTypeBtn ImproveModuleToggle = null!, TeamModuleToggle = null!;
}

public sealed class UIHeroInfoCell : BaseUIViewCell<UIHeroInfoCellView, HeroEntry>
{
    protected override void Fill(UIHeroInfoCellView view, HeroEntry data) => HeroCellPresenter.FillHeroInfoCell(view, data, HeroGrowSys.Instance.mNowType);
    public override void ChooseBlockData(bool selected) => HeroCellPresenter.SetPlayerCellChecked(View, selected);
}
