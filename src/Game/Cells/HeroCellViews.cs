using System.Numerics;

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

/// <summary>Row of the list of all heroes: with chips, a seal when the hero can join, and a red dot when the open tab can improve the hero.</summary>
public sealed class UIHeroInfoCellView : UIHeroCellView
{
    [Bind] public readonly Image Hander_Image = null!;
    [Bind] public readonly SceneObject Zhao_Image = null!, Mark_Image = null!;
}

public sealed class UIHeroTravelCellView : UIHeroCellView
{
    [Bind] public readonly Label LeftTime_Text = null!;
}

/// <summary>The large picture of a hero: <c>&lt;hero-card/&gt;</c>.</summary>
public sealed class HeroCardView : BaseUIView
{
    /// <summary>Where sparks appear round the picture, from its middle in pixels.</summary>
    static readonly Vector2[] SparkPlaces = [new(128, 176), new(-132, 92), new(112, -18), new(-104, -96)];

    [Bind] public readonly Image PlayerImg_Image = null!, Grow_Image = null!;
    [Bind] public readonly StarLayoutHelper StartGroup = null!;
    [Bind] public readonly Label PlayerName_Text = null!, NickName_Text = null!;
    [Bind] public readonly SceneObject NeiGong_Image = null!, WaiGongGong_Image = null!;

    [Bind] public readonly SceneObject About = null!;
    [Bind] public readonly Label About_Text = null!;

    uint shownHero;

    /// <summary>Takes off sparks and text of the hero who was shown before.</summary>
    public void ShowHero(uint heroId)
    {
        if (shownHero == heroId) return;
        shownHero = heroId;
        Object.StopTweens();
        About.StopTweens();
        About.Active = false;
        foreach (Animator spark in Object.AllBelow<Animator>()) spark.Object.Destroy();
    }

    /// <summary>Shows a text over the picture for some seconds.</summary>
    public void ShowText(string text)
    {
        About_Text.Text = text;
        About.StopTweens();
        About.Active = true;
        Group group = About.GetOrAdd<Group>();
        group.Alpha = 0;
        About.Tween.FadeTo(1, .15f);
        About.Tween.FadeTo(0, .4f).After(4).Then(() => About.Active = false);
    }

    /// <summary>Lets the picture leap and sparkle because the hero has grown.</summary>
    public void Celebrate(bool hasNewStar = false)
    {
        if (hasNewStar) StartGroup.Stamp();
        UICommonSys.Sparkle(Object, SparkPlaces);
        Leap(PlayerImg_Image.Object, 1.035f);
        if (!hasNewStar) Leap(StartGroup.Object, 1.3f);

        static void Leap(SceneObject thing, float size)
        {
            thing.StopTweens();
            thing.LocalScale = Vector3.One;
            thing.Tween.ScaleTo(size, .13f).With(Ease.OutQuad).Repeat(2, andBack: true);
        }
    }
}

/// <summary>Row of a list of the player's heroes.</summary>
public sealed class UIPlayerCell : BaseUIViewCell<UIHeroCellView, HeroEntry>
{
    protected override void Fill(UIHeroCellView view, HeroEntry data) => HeroCellPresenter.FillPlayerHeroCell(view, data);

    public override void ChooseBlockData(bool selected)
    {
        HeroCellPresenter.SetPlayerCellChecked(View, selected);
        if (selected) Notify.Event.Fire(GameMsgID.E_HeroCheck, new GameNotify { objContent = this });
    }
}
