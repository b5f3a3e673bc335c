namespace Qelmarch.Game;

/// <summary>Which likeness walks the map.</summary>
public sealed class UISwitchSkinView : BaseUIView
{
    [Bind] public readonly Button CloseBtn_Button = null!, BtnSure = null!;
    [Bind] public readonly Label PlayerID_Text = null!;
    [Bind] public readonly SceneObject Alone = null!;
    [Bind] public readonly ScrollViewLooper ScrollLooper = null!;
}

/// <summary>One of them as he looks from afar. Whoever is chosen sets out at once.</summary>
public sealed class UISkinCellView : UIHeroCellView
{
    [Bind] public readonly Animator Figure = null!;

    public void Walk(bool sets) => Figure.Play(MapClips.Of(sets ? AnimationType.Move : AnimationType.Idle, EMapDir.down));
}
