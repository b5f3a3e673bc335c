using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Somebody on a map: he looks around, walks his round, and turns to whoever speaks to him.</summary>
public abstract class Move2D : Plant2D
{
    const float Pace = 1.5f, ShortestPause = 1, LongestPause = 2.5f;
    static readonly EMapDir[] Sides = [EMapDir.left, EMapDir.top, EMapDir.right, EMapDir.down];

    RoleAgent? agent;
    Vector2[] round = [];
    int next;

    /// <summary>Where he looks when he appears.</summary>
    protected virtual EMapDir FirstLook => Place.Sits ? EMapDir.down : Chance.Of(Sides);
    protected virtual bool Turns => true;
    /// <summary>Walks about where he stands, unless the map gives him a round of his own.</summary>
    protected virtual bool Strolls => false;
    /// <summary>So far from his place at most.</summary>
    protected virtual float Strolling => 2.4f;

    /// <summary>The figure of a hero, with a name over it; says how high it is, or null when nobody knows the hero.</summary>
    protected float? Stand(SceneObject look, uint heroId, string name, SkiaSharp.SKColor colour, float scale = 1, string sign = "")
    {
        if (TableResMgr.GetRecordById<ResHeroData>(heroId) is not { } hero || MapFigure.Create(heroId, look) is not { } figure)
        {
            Log.Warning($"{Object.Name} on map {Map.mapid} has no figure: {heroId}");
            return null;
        }
        figure.Object.LocalScale *= scale;
        SpriteRenderer picture = figure.Get<SpriteRenderer>()!;
        Line.Add(picture);
        look.Add(new Covered { Figure = picture });
        float height = hero.data.head * figure.Object.LocalScale.Y;
        MapLook.Name(look, height, name, colour, sign);
        agent = Object.GetOrAdd<RoleAgent>();
        (agent.Animator, agent.MaxSpeed, agent.Sits) = (figure, Pace, Place.Sits);
        agent.Face(FirstLook);
        if (round.Length == 0) round = Place.Round.Count > 0 ? [.. Place.Round.Select(MapLand.ToWorld)] : Strolls ? Stroll() : [];
        StartPathMove();
        return height;
    }

    /// <summary>A few points around his place to which nothing stands in the way.</summary>
    Vector2[] Stroll()
    {
        const float Nearest = .4f, FromEntrance = 2.2f;
        if (WalkArea.Current is not { } area || Object.GetAbove<MapData>() is not { } map) return [];
        List<Vector2> way = [], points = [];
        float turn = Chance.Fraction(0, MathF.Tau);
        for (int i = 0; i < Sides.Length; i++, turn += MathF.Tau / Sides.Length)
        {
            Vector2 to = Position + new Vector2(MathF.Cos(turn), MathF.Sin(turn)) * Chance.Fraction(Nearest, 1) * Strolling;
            if (Vector2.Distance(to, map.Entrance) > FromEntrance && area.IsWalkable(to) && area.FindPath(Position, to, way) && way.Count == 2) points.Add(to);
        }
        return [.. points];
    }

    protected override void OnClear2D() => StopPathMove();

    protected bool IsWalking => agent is { IsWalking: true };

    /// <summary>Beaten he lies there, else he stands as ever.</summary>
    protected void Lie(bool isBeaten)
    {
        if (isBeaten) agent?.Animator?.Play(SkillManager.Dead);
        else agent?.PlayAnimation(AnimationType.Idle, anew: true);
    }

    /// <summary>Whenever the map is entered, be it after a fight.</summary>
    public virtual void StartPathMove()
    {
        if (round.Length == 0 || Look == null || !Map.HasEnterMap || agent == null) return;
        agent.SetDestination(round[next++ % round.Length], 0, _ => Rest());
    }

    void Rest()
    {
        GameTime.Instance.AddTimer(Chance.Fraction(ShortestPause, LongestPause), true, Go, this);

        void Go(bool hasRested) { if (hasRested) StartPathMove(); }
    }

    /// <summary>Nobody walks into the player's role: whoever stands still and reads isn't called into a fight.</summary>
    protected override void OnUpdate()
    {
        const float Room = 1.3f;
        if (!Strolls || agent is not { IsWalking: true } || ClickToMove.Instance is not { } role) return;
        Vector2 to = role.agent.Position - Position;
        if (to.Length() > Room || Vector2.Dot(to, agent.MovingDirection) <= 0) return;
        agent.Stop();
        Rest();
    }

    /// <summary>Goes, and is gone before he gets far; or he only goes over to where he stands next.</summary>
    protected void WalkOff(Plant2D? next)
    {
        const float Far = 4;
        StopPathMove();
        round = [];
        List<Vector2> way = [];
        Vector2[] goals = [.. Enumerable.Range(0, 8).Select(i => Position + Far * new Vector2(MathF.Cos(i * MathF.PI / 4), MathF.Sin(i * MathF.PI / 4)))];
        // Away from the role, but not once round the house for it.
        Vector2? to = next != null && Vector2.Distance(Position, next.Position) < Far && WalkArea.Current?.FindPath(Position, next.Position, way) == true
            ? next.Position : goals.Where(goal => WalkArea.Current is { } area && area.IsWalkable(goal) && area.FindPath(Position, goal, way))
            .Select(goal => (Goal: (Vector2?)goal, Gain: FromRole(goal) - way.Zip(way.Skip(1), Vector2.Distance).Sum()))
            .DefaultIfEmpty().MaxBy(static one => one.Gain).Goal;
        if (to is { } away && agent != null) agent.SetDestination(away, 0, _ => Gone());
        else Gone();

        void Gone()
        {
            Clear2D();
            next?.Respawn();
        }

        static float FromRole(Vector2 place) => ClickToMove.Instance is { } role ? Vector2.Distance(place, role.agent.Position) : 0;
    }

    public void StopPathMove()
    {
        GameTime.Instance.InterruptTimers(this);
        agent?.Stop();
    }

    public void LookAt(Vector2 place)
    {
        if (Turns) agent?.Face(RoleAgent.Facing(place - Position));
    }
}
