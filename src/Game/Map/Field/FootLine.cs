namespace Qelmarch.Game;

/// <summary>Whoever stands lower on the screen stands in front. Everything that can move among others on a map has one.</summary>
public sealed class FootLine : Component
{
    /// <summary>On the ground, below everybody.</summary>
    public const int Ground = -50000;
    /// <summary>Added to a foot line: in front of everybody.</summary>
    public const int Sky = 100000;
    /// <summary>Steps of the order for each unit: a pixel is one.</summary>
    const float Steps = 100;

    readonly List<(Renderer Part, int Above)> parts = [];
    int order = int.MinValue;

    /// <param name="above">Parts of one figure that lie over each other count from 0.</param>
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
        for (int i = parts.Count - 1; i >= 0; i--)
            if (parts[i].Part.Exists()) parts[i].Part.Order = now + parts[i].Above;
            else parts.RemoveAt(i);
    }
}
