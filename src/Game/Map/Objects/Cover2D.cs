namespace Qelmarch.Game;

/// <summary>High growth: whoever is in it is seen faintly.</summary>
public sealed class Cover2D : Component;

/// <summary>Lets somebody be seen faintly while he is in high growth, in one or in several at once.</summary>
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
