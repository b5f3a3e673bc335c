namespace Qelmarch.Game;

/// <summary>The stick and the hand.</summary>
public sealed class UIInputView : BaseUIView
{
    [Bind] public readonly SceneObject ViewRoot = null!, Panel = null!;
    [Bind] public readonly Joystick Joystick = null!;
    [Bind] public readonly Button BtnFunc = null!;
}
