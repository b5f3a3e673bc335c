using System.Numerics;

namespace Qelmarch.Game;

/// <summary>
/// A name gives way to whatever of the interface lies over it: letters between buttons can't be read, and disturb. It doesn't lie on the player's own
/// face, either, and in a crowd it leaves names and faces free that are nearer to him, or that he looks for.
/// </summary>
public sealed class HeadBar : Component
{
    const double Pause = .25;
    /// <summary>Buttons have words below them, which take no taps.</summary>
    const float FadeSeconds = .15f, Letter = .085f, Line = .1f, Caption = .3f;
    /// <summary>Half of a face, or of the sign over a passage.</summary>
    const float Cheek = .2f;
    /// <summary>
    /// Ways, and whoever has more than words, count as so much nearer, and so does whoever is named already: two who stroll about would take turns.
    /// </summary>
    const float Wanted = .3f, OfShown = .8f;

    static readonly List<HeadBar> Shown = [];

    Group group = null!;
    Plant2D? bearer;
    Vector2 half;
    double next;
    bool isHidden;

    /// <summary>The player points at its bearer: now he wants to know.</summary>
    internal bool IsAsked { private get; set; }

    internal void Measure(int letters, int lines) => half = new(letters * Letter, lines * Line);

    Vector2 Middle => new(Object.WorldPosition.X, Object.WorldPosition.Y);
    Vector2 Face => (bearer?.Seen ?? Middle) + new Vector2(0, MapFigure.Eyes);

    protected override void OnCreated()
    {
        (group, bearer) = (Object.GetOrAdd<Group>(), Object.GetAbove<Plant2D>());
        Shown.Add(this);
    }

    protected override void OnDestroyed() => Shown.Remove(this);

    protected override void OnUpdate()
    {
        if (Clock.SinceStart >= next && CameraFollow.theCamera != null)
        {
            next = Clock.SinceStart + Pause;
            Vector2 middle = Middle, side = half with { Y = 0 }, up = new(0, Caption);
            isHidden = CameraFollow.IsCovered(middle - side) || CameraFollow.IsCovered(middle + side)
                || CameraFollow.IsCovered(middle + up - side) || CameraFollow.IsCovered(middle + up + side)
                || ClickToMove.Instance.Exists() && (IsOn(ClickToMove.Instance.agent.Position + new Vector2(0, MapFigure.Eyes), half.X, MapFigure.Eyes / 2)
                    || !IsAsked && IsInTheWay());
        }
        float wanted = isHidden ? 0 : 1;
        if (group.Alpha != wanted) group.Alpha = Math.Clamp(group.Alpha + (wanted - group.Alpha < 0 ? -1 : 1) * Clock.Step / FadeSeconds, 0, 1);
    }

    bool IsOn(Vector2 place, float wide, float high) => Math.Abs(place.X - Middle.X) < wide && Math.Abs(place.Y - Middle.Y) < high;

    /// <summary>Of somebody who matters more.</summary>
    bool IsInTheWay()
    {
        float own = Remoteness;
        foreach (HeadBar other in Shown)
            if (other != this && (IsOn(other.Face, half.X + Cheek, half.Y + Cheek)
                || !other.isHidden && IsOn(other.Middle, half.X + other.half.X, half.Y + other.half.Y)) && other.Remoteness < own) return true;
        return false;
    }

    float Remoteness => bearer == null || bearer == TaskSigns.Goal ? 0
        : Vector2.Distance(bearer.Position, ClickToMove.Instance.agent.Position) * (isHidden ? 1 : OfShown)
            * (bearer is Transfer2D or FlyPos2D or Npc2D { Trade: > NPCType.E_StoryNpc } ? Wanted : 1);
}
