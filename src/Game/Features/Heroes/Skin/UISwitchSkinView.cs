namespace Qelmarch.Game;

public sealed class UISwitchSkinView : BaseUIView
{
    [Bind] public readonly Button CloseBtn_Button = null!, BtnSure = null!;
    [Bind] public readonly Label PlayerID_Text = null!;
    [Bind] public readonly SceneObject Alone = null!;
    [Bind] public readonly ScrollViewLooper ScrollLooper = null!;
}

/// <summary>A hero as the role on the maps; the chosen one walks. A drag turns the figure round.</summary>
public sealed class UISkinCellView : UIHeroCellView
{
    /// <summary>Directions in which the figure looks, in the order of a whole turn.</summary>
    static readonly EMapDir[] Sides =
        [EMapDir.down, EMapDir.rightdown, EMapDir.right, EMapDir.righttop, EMapDir.top, EMapDir.lefttop, EMapDir.left, EMapDir.leftdown];

    [Bind] public readonly Animator Figure = null!;
    /// <summary>Object whose angle says how far the figure is turned: a drag turns it.</summary>
    [Bind] public readonly SceneObject Turned = null!;

    AnimationType movement;
    EMapDir side = EMapDir.down;

    public void Walk(bool isWalking)
    {
        movement = isWalking ? AnimationType.Move : AnimationType.Idle;
        Figure.Play(MapClips.Of(movement, side));
    }

    protected override void OnUpdate()
    {
        int steps = (int)MathF.Round(-Turned.LocalAngles.Y * Sides.Length / 360);
        EMapDir now = Sides[(steps % Sides.Length + Sides.Length) % Sides.Length];
        if (now == side) return;
        side = now;
        Figure.Play(MapClips.Of(movement, side));
    }
}
