namespace Qelmarch.Game;

/// <summary>An area of high growth. Figures in it are half transparent.</summary>
public sealed class Cover2D : Component;

/// <summary>Makes a figure half transparent while it is in one or more areas of high growth.</summary>
public sealed class Covered : Component, ITouch
{
    const byte Faint = 128;

    int count;

    public SpriteRenderer? Figure { get; set; }

    void ITouch.OnEntered(Collider other) => Count(other, 1);
    void ITouch.OnLeft(Collider other) => Count(other, -1);

    void Count(Collider zone, int by)
    {
        if (zone.Get<Cover2D>() == null) return;
        count = Math.Max(0, count + by);
        if (Figure.Exists()) Figure.Colour = Figure.Colour.WithAlpha(count > 0 ? Faint : byte.MaxValue);
    }
}
