using System.Numerics;

namespace Qelmarch.Game;

/// <summary>A monster or NPC on a map: it walks from point to point and turns to the role that speaks to it.</summary>
public abstract class Move2D : Plant2D
{
    const float Speed = 1.5f;
    /// <summary>Fewest seconds that a figure rests at each point of its path.</summary>
    const float ShortestRest = 1;
    /// <summary>Most seconds that a figure rests at each point of its path.</summary>
    const float LongestRest = 2.5f;
    static readonly EMapDir[] Sides = [EMapDir.left, EMapDir.top, EMapDir.right, EMapDir.down];

    RoleAgent? agent;
    /// <summary>Places to which the figure walks, one after the other and then from the start; empty when it stands still.</summary>
    Vector2[] path = [];
    /// <summary>Number of walks so far, which chooses the next place of `path`.</summary>
    int walks;

    /// <summary>Side to which the figure looks when it appears.</summary>
    protected virtual EMapDir FirstLook => Place.Sits ? EMapDir.down : Chance.Of(Sides);
    /// <summary>True when the figure turns to a role that speaks to it or fights it.</summary>
    protected virtual bool Turns => true;
    /// <summary>Units that a figure without a path on the map strays from its place; 0 when it stands still.</summary>
    protected virtual float StrayDistance => 0;

    /// <summary>Shows the figure of a hero with a name over it. Returns its height, or null when the hero is unknown.</summary>
    /// <param name="sign">What the NPC offers; written over the name.</param>
    protected float? ShowFigure(SceneObject look, uint heroId, string name, SkiaSharp.SKColor colour, float scale = 1, string sign = "")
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
        MapLook.AddName(look, height, name, colour, sign);
        agent = Object.GetOrAdd<RoleAgent>();
        agent.Animator = figure;
        agent.MaxSpeed = Speed;
        agent.Sits = Place.Sits;
        agent.Face(FirstLook);
        if (path.Length == 0) path = Place.Round.Count > 0 ? [.. Place.Round.Select(MapLand.ToWorld)] : PathAroundPlace();
        StartPathMove();
        return height;
    }

    /// <summary>Points on the four sides of the place that the figure can reach in a straight line.</summary>
    Vector2[] PathAroundPlace()
    {
        if (StrayDistance == 0 || WalkArea.Current is not { } area) return [];
        List<Vector2> way = [];
        Vector2[] points = [Position + new Vector2(StrayDistance, 0), Position + new Vector2(0, StrayDistance),
            Position - new Vector2(StrayDistance, 0), Position - new Vector2(0, StrayDistance)];
        return [.. points.Where(point => area.IsWalkable(point) && area.FindPath(Position, point, way) && way.Count == 2)];
    }

    protected override void OnClear2D() => StopPathMove();

    /// <summary>Shows a beaten monster on the ground, any other on its feet.</summary>
    protected void ShowBeaten(bool isBeaten)
    {
        if (isBeaten) agent?.Animator?.Play(SkillManager.Dead);
        else agent?.PlayAnimation(AnimationType.Idle, anew: true);
    }

    /// <summary>Lets the figure walk along its path, with a rest at each point.</summary>
    public virtual void StartPathMove()
    {
        if (path.Length == 0 || Look == null || !Map.HasEnterMap || agent == null) return;
        Vector2 goal = path[walks % path.Length];
        walks++;
        agent.SetDestination(goal, 0, _ =>
            GameTime.Instance.AddTimer(Chance.Fraction(ShortestRest, LongestRest), true, hasRested => { if (hasRested) StartPathMove(); }, this));
    }

    public void StopPathMove()
    {
        GameTime.Instance.InterruptTimers(this);
        agent?.Stop();
    }

    /// <summary>Turns the figure to a place, unless it never turns.</summary>
    public void LookAt(Vector2 place)
    {
        if (Turns) agent?.Face(RoleAgent.Facing(place - Position));
    }
}
