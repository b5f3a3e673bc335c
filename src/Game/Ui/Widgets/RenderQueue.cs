namespace Qelmarch.Game;

/// <summary>Adds to the drawing order of everything on its object.</summary>
public sealed class RenderQueue : Component
{
    [Setting] public int Offset = 5;

    protected override void OnStart()
    {
        foreach (Renderer renderer in Object.AllBelow<Renderer>()) renderer.Order += Offset;
    }
}
