namespace Qelmarch.Engine;

/// <summary>Keeps its object's rectangle as large as the screen. Everything of the interface hangs below such an object.</summary>
public sealed class ScreenRoot : Component
{
    protected internal override void OnCreated()
    {
        Object.UseRect();
        Screen.Resized += Fit;
        Fit();
    }

    protected internal override void OnDestroyed() => Screen.Resized -= Fit;

    void Fit() => Object.Rect!.SizeDelta = Screen.Size;
}
