namespace Qelmarch.Engine;

/// <summary>Fades, greys and switches everything below it as one.</summary>
public sealed class Group : Component
{
    [Setting] public float Alpha = 1;
    [Setting] public Tone Tone;
    /// <summary>False when the controls below can't be used.</summary>
    [Setting] public bool Interactable = true;
    /// <summary>False when taps go through to what lies behind.</summary>
    [Setting] public bool BlocksTaps = true;

    /// <summary>Applies the groups of an object and all its parents to the pen.</summary>
    internal static void LayAllOver(SceneObject? thing, Pen pen)
    {
        for (; thing != null; thing = thing.Parent) thing.Group?.LayOver(pen);
    }

    /// <summary>Applies the group to the pen, for everything below it.</summary>
    internal void LayOver(Pen pen)
    {
        if (!IsLive) return;
        pen.Alpha *= Alpha;
        if (Tone > pen.Tone) pen.Tone = Tone;
    }
}

/// <summary>Cuts everything below it to its rectangle.</summary>
public sealed class Mask : Component
{
    /// <summary>Pixels around the rectangle that stay visible, for the glow of what stands at its edge.</summary>
    [Setting] public float Margin;
}
