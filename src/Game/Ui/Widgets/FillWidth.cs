namespace Qelmarch.Game;

/// <summary>A painted scene that ends somewhere: in a larger window it grows, around its pivot.</summary>
public sealed class FillWidth : Component
{
    [Setting] public float Painted = 1814;
    /// <summary>How high it is. Most go on for ever, upwards and downwards.</summary>
    [Setting] public float High = float.MaxValue;

    protected override void OnStart()
    {
        Screen.Resized += Fit;
        Fit();
    }

    protected override void OnDestroyed() => Screen.Resized -= Fit;

    void Fit() => Object.LocalScale = new(new(Math.Max(1, Math.Max(Screen.Size.X / Painted, Screen.Size.Y / High))), 1);
}
