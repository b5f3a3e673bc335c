using System.Numerics;

namespace Qelmarch.Game;

/// <summary>
/// On a page where the middle is taken, by people, by what has become more or by writing: tips stay here, and few of them.
/// </summary>
public sealed class TipPlace : Component
{
    static readonly List<TipPlace> Open = [];

    /// <summary>Of the page that was opened last.</summary>
    public static TipPlace? Newest => Open is [.., var last] ? last : null;

    /// <summary>In the world.</summary>
    public Vector2 At => Object.ToWorld(Vector2.Zero);

    protected override void OnEnabled() => Open.Add(this);
    protected override void OnDisabled() => Open.Remove(this);
}
