/*
 * Declares the widgets of a page with an item, a worn item and a list of heroes, and draws one
 * hero's cell. The two views only hold fields marked with Bind; TeamCell fills a UITeamCellView
 * from a HeroEntry and turns its check mark on or off.
 */
namespace Qelmarch.Game;

public sealed class UIRapidUsePageView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!, Beside = null!, LockBtn_Button = null!, EnhanceBtn_Button = null!, UseBtn_Button = null!;
    /// <summary>
    /// The path is needed because this label and the one of UseBtn_Button are both called just
    /// Text; moving a button in the layout means changing its path here.
    /// </summary>
    [Bind("Horizontal/RightBgImg_Image/Buttons/LockBtn_Button/Text")] public readonly Label LockContent_Label = null!;
    [Bind("Horizontal/RightBgImg_Image/Buttons/UseBtn_Button/Text")] public readonly Label UseContent_Label = null!;
    [Bind("Horizontal/RightBgImg_Image/Ribbon/Title_Text")] public readonly Label Title = null!;
    [Bind("Horizontal/WornPlace/CenterBgImg_Image/Window/Ribbon/Title_Text")] public readonly Label Wearer = null!;
    [Bind] public readonly Label Bare_Text = null!;
    [Bind] public readonly SceneObject LeftPanel = null!, CenterBgImg_Image = null!, WornPlace = null!, Bare = null!;
    [Bind] public readonly ScrollViewLooper Heroes = null!;
    [Bind] public readonly UIItemDetailsView Worn = null!, Item = null!;
}

/// <summary>A hero in the list of the line-up.</summary>
public sealed class UITeamCellView : BaseUIView
{
    [Bind] public readonly Image Frame_Image = null!, HeadIcon_Image = null!;
    [Bind] public readonly StarLayoutHelper StartPanel = null!;
    [Bind] public readonly Label Level_Text = null!;
    [Bind] public readonly SceneObject Check_Image = null!;
}

public sealed class TeamCell : BaseUIViewCell<UITeamCellView, HeroEntry>
{
    protected override void Fill(UITeamCellView view, HeroEntry hero)
    {
        view.Frame_Image.Sprite = Assets.Sprite($"head/{hero.ItemData.quality}");
        view.HeadIcon_Image.Sprite = Assets.Sprite(hero.ItemData.head_icon);
        // A hero without a record gets zero stars.
        view.StartPanel.BindDataSource((int)(hero.Record?.star ?? 0), HeroCellPresenter.StarsShown);
        // Without a record this gives an empty text, not a 0.
        view.Level_Text.Text = $"{hero.Record?.level}";
    }

    /// <summary>
    /// A cell can be chosen while it has no view; the choice then draws nothing.
    /// </summary>
    public override void ChooseBlockData(bool selected) { if (View != null) View.Check_Image.Active = selected; }
}
