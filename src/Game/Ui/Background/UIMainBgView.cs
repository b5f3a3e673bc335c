namespace Qelmarch.Game;

/// <summary>Behind pages without a picture of their own.</summary>
public sealed class UIMainBgView : BaseUIView
{
    [Bind] public readonly SceneObject ViewRoot = null!;
    [Bind] public readonly Image XImage = null!, NormalImg = null!, PadImg = null!;
}
