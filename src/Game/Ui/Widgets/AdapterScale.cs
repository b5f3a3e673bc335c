namespace Qelmarch.Game;

/// <summary>Stretches a square picture to the screen's proportions.</summary>
public sealed class AdapterScale : Component
{
    [Setting] public SceneObject? Scaled;
    [Setting] public float Scale = 1.8f;

    protected override void OnStart() => (Scaled ?? Object).LocalScale = new(Screen.Pixels.X / Screen.Pixels.Y * Scale, Scale, 1);
}
