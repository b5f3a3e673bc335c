namespace Qelmarch.Game;

public sealed class UISwitchSkinView : BaseUIView
{
    [Bind] public readonly Button CloseBtn_Button = null!, BtnSure = null!;
    [Bind] public readonly Label PlayerID_Text = null!;
    [Bind] public readonly SceneObject Alone = null!;
    [Bind] public readonly ScrollViewLooper ScrollLooper = null!;
}

/// <summary>A hero as the role on the maps; the chosen one walks.</summary>
public sealed class UISkinCellView : UIHeroCellView
{
    [Bind] public readonly Animator Figure = null!;

    public void Walk(bool isWalking) => Figure.Play(MapClips.Of(isWalking ? AnimationType.Move : AnimationType.Idle, EMapDir.down));
}
