using System.Numerics;

namespace Qelmarch.Game;

/// <summary>On a page where people grow: there tips cover neither their faces nor what has become more, so they stay there.</summary>
public sealed class TipPlace : Component
{
    static readonly List<TipPlace> Open = [];

    /// <summary>Of the page that was opened last, in the world.</summary>
    public static Vector2? Newest => Open is [.., var last] ? last.Object.ToWorld(Vector2.Zero) : null;

    protected override void OnEnabled() => Open.Add(this);
    protected override void OnDisabled() => Open.Remove(this);
}
