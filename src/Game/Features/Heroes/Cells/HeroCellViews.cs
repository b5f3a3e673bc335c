namespace Qelmarch.Game;

/// <summary>A hero in a list: <c>&lt;hero-row view="UIHeroCellView"/&gt;</c>.</summary>
public class UIHeroCellView : BaseUIView
{
    [Bind] public readonly Group Head = null!, Force = null!;
    [Bind] public readonly Image Frame_Image = null!, HeadIcon_Image = null!;
    [Bind] public readonly StarLayoutHelper StartPanel = null!;
    [Bind] public readonly Label Name_Text = null!, Level_Text = null!;
    [Bind] public readonly SceneObject CheckImg_Image = null!, NeiGong_Image = null!, WaiGongGong_Image = null!, Fight_Image = null!, Lose_Image = null!;
}

/// <summary>A hero on a page of his own: <c>&lt;hero-card/&gt;</c>.</summary>
public sealed class HeroCardView : BaseUIView
{
    [Bind] public readonly Image PlayerImg_Image = null!, Grow_Image = null!;
    [Bind] public readonly StarLayoutHelper StartGroup = null!;
    [Bind] public readonly Label PlayerName_Text = null!, NickName_Text = null!;
    [Bind] public readonly SceneObject NeiGong_Image = null!, WaiGongGong_Image = null!;
}

/// <summary>The heroes that are here, in a list of which one is chosen.</summary>
public sealed class UIPlayerCell : BaseUIViewCell<UIHeroCellView, HeroEntry>
{
    protected override void Fill(UIHeroCellView view, HeroEntry data) => HeroCellPresenter.FillPlayerHeroCell(view, data);

    public override void ChooseBlockData(bool selected)
    {
        HeroCellPresenter.SetPlayerCellChecked(View, selected);
        if (selected) Notify.Event.Fire(GameMsgID.E_HeroCheck, new GameNotify { objContent = this });
    }
}
