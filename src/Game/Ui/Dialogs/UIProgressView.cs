namespace Qelmarch.Game;

/// <summary>The bar below whoever works.</summary>
public sealed class UIProgressView : BaseUIView
{
    [Bind] public readonly Label Text = null!;
    [Bind] public readonly Image Slider = null!;
}
