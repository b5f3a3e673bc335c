using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Engine;

/// <summary>Something drawn into a rectangle of the interface.</summary>
public abstract class Graphic : Component
{
    [Setting] public SKColor Colour = SKColors.White;
    /// <summary>True when taps stop here. Decoration lets them through.</summary>
    [Setting] public bool TakesTaps = true;

    protected internal abstract void Draw(Pen pen);

    /// <summary>True when a point of the world lies on what is drawn.</summary>
    protected internal virtual bool IsHit(Vector2 point) => Object.Rect!.Contains(point);

    protected internal override void OnCreated() => Object.UseRect();
}
