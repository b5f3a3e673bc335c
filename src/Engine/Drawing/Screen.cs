using System.Numerics;

namespace Qelmarch.Engine;

/// <summary>The picture that is drawn on. The interface is designed for 1334 x 750 and never gets less than that.</summary>
public static class Screen
{
    public static readonly Vector2 Design = new(1334, 750);

    /// <summary>Set by the host, in pixels.</summary>
    public static Vector2 Pixels { get; private set; } = Design;

    /// <summary>Pixels for each unit of the interface.</summary>
    public static float Scale => Math.Min(Pixels.X / Design.X, Pixels.Y / Design.Y);

    /// <summary>The whole screen in units of the interface: the design and whatever room there is beside it.</summary>
    public static Vector2 Size => Pixels / Scale;

    public static event Action? Resized;

    public static void Resize(float width, float height)
    {
        if (Pixels == new Vector2(width, height) || width < 1 || height < 1) return;
        Pixels = new(width, height);
        Resized?.Invoke();
    }
}
