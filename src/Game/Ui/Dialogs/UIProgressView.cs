/*
 * Hands out one label and one image, which `Bind` marks for filling.
 */
namespace Qelmarch.Game;

public sealed class UIProgressView : BaseUIView
{
    [Bind] public readonly Label Text = null!;
    [Bind] public readonly Image Slider = null!;
}
