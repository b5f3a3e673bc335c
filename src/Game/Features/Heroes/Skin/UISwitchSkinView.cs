namespace Qelmarch.Game;

/// <summary>Which likeness walks the map.</summary>
public sealed class UISwitchSkinView : BaseUIView
{
    [Bind] public readonly Button CloseBtn_Button = null!, BtnSure = null!;
    [Bind] public readonly Label PlayerID_Text = null!;
    [Bind] public readonly SceneObject Alone = null!;
    [Bind] public readonly ScrollViewLooper ScrollLooper = null!;
}
