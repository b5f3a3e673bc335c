using System.Numerics;

namespace Qelmarch.Game;

/// <summary>The name over a map object. It fades while a control of the page lies over it.</summary>
public sealed class HeadBar : Component
{
    /// <summary>Seconds between two looks at the page.</summary>
    const double CheckSeconds = .25;
    const float FadeSeconds = .15f;
    /// <summary>Width of a letter, in units.</summary>
    const float LetterWidth = .17f;
    /// <summary>Height of a line, in units.</summary>
    internal const float LineHeight = .2f;

    static readonly Vector2[] Corners = [new(-1, -1), new(-1, 1), new(1, -1), new(1, 1)];

    /// <summary>Half of the name's width and height, in units.</summary>
    Vector2 half;
    double nextCheck;
    bool isCovered;

    /// <param name="letters">Letters in the name's longest line.</param>
    internal void Measure(int letters, int lines) => half = new(letters * LetterWidth / 2, lines * LineHeight / 2);

    protected override void OnUpdate()
    {
        if (Clock.SinceStart >= nextCheck)
        {
            nextCheck = Clock.SinceStart + CheckSeconds;
            Vector2 middle = new(Object.WorldPosition.X, Object.WorldPosition.Y);
            isCovered = false;
            foreach (Vector2 corner in Corners) isCovered |= CameraFollow.IsCovered(middle + corner * half);
        }
        Group group = Object.GetOrAdd<Group>();
        float change = (isCovered ? -Clock.Step : Clock.Step) / FadeSeconds;
        group.Alpha = Math.Clamp(group.Alpha + change, 0, 1);
    }
}
