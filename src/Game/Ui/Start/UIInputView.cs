namespace Qelmarch.Game;

/// <summary>The stick and the hand.</summary>
public sealed class UIInputView : BaseUIView
{
    [Bind] public readonly SceneObject ViewRoot = null!, Panel = null!, Joystick = null!, BtnFunc = null!;
}
