namespace Qelmarch.Game;

/// <summary>Lifts everything below its object in the drawing order: an effect over the page that it belongs to.</summary>
public sealed class RenderQueue : Component
{
    [Setting] public int Offset = 5;

    protected override void OnStart()
    {
        foreach (Renderer renderer in Object.AllBelow<Renderer>()) renderer.Order += Offset;
    }
}
