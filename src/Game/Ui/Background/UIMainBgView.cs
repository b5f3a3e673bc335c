/*
 * Binds the root object through which the background is shown or hidden.
 */
namespace Qelmarch.Game;

public sealed class UIMainBgView : BaseUIView
{
    [Bind] public readonly SceneObject ViewRoot = null!;
}
