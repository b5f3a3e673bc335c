namespace Qelmarch.Game;

/// <summary>Enlarges a picture so that it fills a wide window.</summary>
public sealed class FillWidth : Component
{
    /// <summary>Width of the picture in pixels.</summary>
    [Setting] public float Painted = 1814;
    /// <summary>Height of the picture in pixels, for one that must fill the window's height, too.</summary>
    [Setting] public float High = float.MaxValue;

    protected override void OnStart()
    {
        Screen.Resized += Fit;
        Fit();
    }

    protected override void OnDestroyed() => Screen.Resized -= Fit;

    void Fit() => Object.LocalScale = new(new(Math.Max(1, Math.Max(Screen.Size.X / Painted, Screen.Size.Y / High))), 1);
}
