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

    /// <summary>Half of the name's width and height, in units.</summary>
    Vector2 half;
    double nextCheck;
    bool isCovered;

    /// <param name="letters">Letters in its longest line.</param>
    internal void Measure(int letters, int lines) => half = new(letters * LetterWidth / 2, lines * LineHeight / 2);

    protected override void OnUpdate()
    {
        if (Clock.SinceStart >= nextCheck)
        {
            nextCheck = Clock.SinceStart + CheckSeconds;
            Vector2 middle = new(Object.WorldPosition.X, Object.WorldPosition.Y);
            Vector2 across = half with { Y = -half.Y };
            isCovered = CameraFollow.IsCovered(middle - half) || CameraFollow.IsCovered(middle + half)
                || CameraFollow.IsCovered(middle - across) || CameraFollow.IsCovered(middle + across);
        }
        Group group = Object.GetOrAdd<Group>();
        float wanted = isCovered ? 0 : 1;
        if (group.Alpha != wanted) group.Alpha = Math.Clamp(group.Alpha + (isCovered ? -Clock.Step : Clock.Step) / FadeSeconds, 0, 1);
    }
}
