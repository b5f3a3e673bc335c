using System.Numerics;
using Qelmarch.Art;

namespace Qelmarch.Game;

/// <summary>A person of the scenery who strolls between points of the map, each time to a random one.</summary>
public sealed class MoveBetween : Component
{
    /// <summary>Units that the person walks in a second.</summary>
    const float Speed = 1.5f;
    /// <summary>Seconds of rest when the map is shown, and when no way led to the last point.</summary>
    const float RestSeconds = 1;

    /// <summary>Random numbers for the scenery alone: those of <see cref="Chance"/> decide fights, which the log must be able to repeat.</summary>
    static readonly Random Choice = new(3);

    MapAgent agent = null!;
    SpriteRenderer picture = null!;
    Chapter chapter;

    /// <summary>Places of the map to which the person walks.</summary>
    public IReadOnlyList<Vector2> WPoints { get; private set; } = [];

    public static void Create(SceneObject map, MapLife life)
    {
        var person = new SceneObject(life.Name, map) { LocalPosition = new(MapLand.ToWorld(life.At), 0) };
        if (MapFigure.Create((uint)life.Who, person) is not { } figure) return;
        SpriteRenderer picture = figure.Get<SpriteRenderer>()!;
        person.Add<FootLine>().Add(picture);
        var move = new MoveBetween
        {
            agent = person.Add(new MapAgent { Animator = figure, MaxSpeed = Speed }),
            picture = picture,
            chapter = life.Chapter,
            WPoints = [.. life.Stroll.Select(MapLand.ToWorld)],
        };
        person.Add(move);
    }

    // Called also after a fight, because the fight ended the walk.
    protected override void OnEnabled() => Rest();

    // Only the picture is hidden: a figure that is switched on stands still, and would glide.
    protected override void OnUpdate() => picture.Enabled = CNetSys.Instance.IsIn(chapter);

    void Rest() => Object.Tween.Later(RestSeconds, MoveRandom);

    /// <summary>Walks to a random place, and on from there.</summary>
    void MoveRandom() => agent.SetDestination(WPoints[Choice.Next(WPoints.Count)], 0, hasArrived =>
    {
        if (hasArrived) MoveRandom();
        else Rest();
    });
}
