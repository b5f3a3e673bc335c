namespace Qelmarch.Game;

/// <summary>A painted scene that ends somewhere: in a window wider than that it grows, around its pivot.</summary>
public sealed class FillWidth : Component
{
    [Setting] public float Painted = 1814;

    protected override void OnStart()
    {
        Screen.Resized += Fit;
        Fit();
    }

    protected override void OnDestroyed() => Screen.Resized -= Fit;

    void Fit() => Object.LocalScale = new(new(Math.Max(1, Screen.Size.X / Painted)), 1);
}
