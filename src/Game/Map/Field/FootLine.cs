namespace Qelmarch.Game;

/// <summary>Draws an object in front of others that stand higher on the screen.</summary>
public sealed class FootLine : Component
{
    /// <summary>Drawing order of marks on the ground.</summary>
    public const int Ground = -50000;
    /// <summary>Added to the order of an object, it lifts a picture over all objects.</summary>
    public const int Sky = 100000;
    /// <summary>Steps of the drawing order per unit: one for each pixel.</summary>
    const float Steps = 100;

    readonly List<(Renderer Part, int Above)> parts = [];
    /// <summary>Drawing order that the parts have; int.MinValue when a new one has none yet.</summary>
    int order = int.MinValue;

    /// <param name="above">Order among the parts of one figure, from 0.</param>
    public void Add(Renderer part, int above = 0)
    {
        parts.Add((part, above));
        order = int.MinValue;
    }

    public static int OrderAt(float y) => (int)(-y * Steps);

    protected override void OnAfterUpdate()
    {
        int now = OrderAt(Object.WorldPosition.Y);
        if (now == order) return;
        order = now;
        parts.RemoveAll(static part => !part.Part.Exists());
        foreach ((Renderer part, int above) in parts) part.Order = now + above;
    }
}
