using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Game;

/// <summary>
/// Figure of a fighter. The rules say where it is and what it does; the figure adds short pauses at hits, jolts and visible ways where
/// the rules move it at once.
/// </summary>
public sealed class BattleFigure
{
    /// <summary>Real seconds of the pause after a hit and after a crit, of the glow, and of catching up with the rules.</summary>
    const float BlowPause = .05f, CritPause = .1f, GlowSeconds = .14f, Catching = .028f, Reaction = .25f, Dazzling = 1.5f;
    const float Jolt = .16f, CritJolt = .34f, JoltSeconds = .09f, Tremble = .05f;
    const float UsualRing = .56f, UsualHead = 1.5f;
    /// <summary>Colour of an enemy that looks like the main hero.</summary>
    static readonly SKColor Other = new(0xFF, 0xA0, 0x92);
    /// <summary>Free space around a station in fight units: on each side, under the feet and over the health bar.</summary>
    const float Aside = .9f, Under = .12f, Over = .3f;
    /// <summary>Distance from which on the figure runs to catch up, in fight units.</summary>
    const float Rush = .35f;
    /// <summary>Distance between two afterimages, in fight units.</summary>
    const float Stride = .55f;
    /// <summary>Added to the draw order of figures that stand out.</summary>
    const int Foremost = 40;
    /// <summary>Shares by which the size of equal enemies and the speed of idle movements vary.</summary>
    const float Growth = .06f, Breath = .1f;

    readonly SceneObject root, model;
    readonly SpriteRenderer body;
    readonly Animator animator;
    readonly GroundShadow shadow;
    readonly Afterimages afterimages;
    readonly BattleCamera eye;
    /// <summary>Shown position, position of the last afterimage, and a position that lags behind for the player's reaction.</summary>
    Vector2 seen, left, late;
    float pause, glow, jolt;
    bool rushes;

    public BattleFigure(RoleBase role, SceneObject field, Afterimages afterimages, BattleCamera eye)
    {
        (Role, this.afterimages, this.eye) = (role, afterimages, eye);
        Movements = new(role);
        Scale = role.scale * (1 + Growth * MathF.Sin(Movements.Kin * 1.7f));
        ResHeroData who = role.row;
        root = new SceneObject($"BattleActor_{who.source_name}", field);
        shadow = new SceneObject("Shadow", root).Add(new GroundShadow { Width = who.data.foot + .4f });
        model = new SceneObject("Model", root) { LocalPosition = new(who.data.offset_x, who.data.offset_y, 0) };
        body = model.Add(new SpriteRenderer { Colour = role.IsEnemy && role.IsMainRole ? Other : SKColors.White });
        animator = model.Add(new Animator { Clips = Movements.Clips });
        Move(role.Clip);
        seen = left = late = role.StandPosition;
        Follow();
    }

    public RoleBase Role { get; }
    public FighterMovements Movements { get; }
    float Scale { get; }
    /// <summary>Number from 0 to 1 by the station, so that idle movements aren't in step.</summary>
    float Own => Role.station * .37f % 1;
    public int Order => body.Order;
    bool LooksLeft => Role.IsEnemy != Role.IsFlipped;

    /// <summary>True while the figure is drawn before the dusk.</summary>
    public bool StandsOut { get; set; }

    /// <summary>Half of the width that the figure takes up.</summary>
    public float Breadth => Math.Max(Aside, Role.row.data.front * Scale);

    /// <summary>Corners of the space that the figure takes up at its station. Wings and tails count once they are painted.</summary>
    public (Vector2 Low, Vector2 High) Room
    {
        get
        {
            (Vector2 low, Vector2 high) = CornersOf(Movements.Clips.Find(SkillManager.Idle)?.At(0));
            return (Role.StandPosition + new Vector2(Math.Min(low.X - Jolt, -Breadth), -Under),
                Role.StandPosition + new Vector2(Math.Max(high.X + Jolt, Breadth), BodyPoints.Of(Role.row, E_RolePos.E_BloodBar).Y * Scale + Over));
        }
    }

    /// <summary>Corners of the present picture, from the feet. For attackers only the body counts, not what flies ahead.</summary>
    (Vector2 Low, Vector2 High) Reach
    {
        get
        {
            (Vector2 low, Vector2 high) = CornersOf(body.Sprite);
            (float front, float head) = (Role.row.data.front * Scale, Role.row.data.head * Scale);
            if (!Role.attack.IsAttack) return (low, high with { Y = Math.Max(high.Y, head) });
            return LooksLeft ? (low with { X = -front }, new(high.X, head)) : (low, new(front, head));
        }
    }

    /// <summary>Corners of a picture, from the feet; null takes those of the body.</summary>
    (Vector2 Low, Vector2 High) CornersOf(Sprite? picture)
    {
        if (picture == null) return (new(-Role.row.data.front * Scale, 0), new(Role.row.data.front * Scale, 0));
        Matrix3x2 place = Matrix3x2.CreateScale(Size) * Matrix3x2.CreateTranslation(Role.row.data.offset_x, Role.row.data.offset_y);
        (Vector2 one, Vector2 other) = (Vector2.Transform(picture.Low, place), Vector2.Transform(picture.High, place));
        return (Vector2.Min(one, other), Vector2.Max(one, other));
    }

    /// <summary>Scale of the pictures; negative when the figure looks to the left.</summary>
    Vector2 Size => new((LooksLeft ? -Role.row.scale : Role.row.scale) * Scale, Role.row.scale_y * Scale);

    /// <summary>Point of the body in fight units.</summary>
    public Vector2 Point(E_RolePos point)
    {
        Vector2 at = BodyPoints.Of(Role.row, point) * Scale;
        return (point == E_RolePos.E_Shadow ? seen with { Y = Role.GroundY } : seen) + new Vector2(LooksLeft ? -at.X : at.X, at.Y);
    }

    /// <summary>Factor by which effects have to be larger to fit the figure.</summary>
    public float SizeOf(E_RolePos point) => Scale * Math.Max(1, point is E_RolePos.E_Foot or E_RolePos.E_Shadow
        ? (Role.row.data.front + .15f) / UsualRing
        : Role.row.data.head / UsualHead);

    /// <summary>
    /// Distance of a point from the figure; 0 on its body. The place where the figure was a moment ago and its station count, too, because
    /// players tap later than it moves.
    /// </summary>
    public float DistanceTo(Vector2 at)
    {
        const float Gone = .15f, Away = .1f;
        Vector2 way = seen - late;
        float passed = way == default ? 1 : Math.Clamp(Vector2.Dot(at - late, way) / way.LengthSquared(), 0, 1);
        return Math.Min(From(seen), Math.Min(From(late + way * passed) + Gone, From(Role.StandPosition) + Away));

        float From(Vector2 feet)
        {
            const float Slimmest = .42f, Around = .1f;
            Vector2 room = new(Math.Max(Role.row.data.front * Scale, Slimmest), BodyPoints.Of(Role.row, E_RolePos.E_Head).Y * Scale / 2 + Around);
            return Vector2.Max(Vector2.Abs(at - feet - new Vector2(0, room.Y - Around)) - room, default).Length();
        }
    }

    public void Play(string clip)
    {
        rushes = false;
        Move(clip);
    }

    void Move(string clip)
    {
        animator.Play(clip);
        if (clip == SkillManager.Idle) animator.Time = Own * animator.Seconds;
    }

    /// <summary>Lights the figure up after a tap.</summary>
    public void Flash() => glow = Dazzling;

    /// <summary>Pauses the attacker for a moment when the hit lands.</summary>
    public void Strike(bool isCrit) => pause = isCrit ? CritPause : BlowPause;

    /// <summary>Shows that the fighter is hit.</summary>
    public void TakeBlow(bool isCrit)
    {
        Strike(isCrit);
        (glow, jolt) = (1, isCrit ? CritJolt : Jolt);
    }

    /// <summary>Called once a frame, after the rules.</summary>
    public void Follow()
    {
        float step = Clock.Scale > 0 ? Clock.RealStep : 0;
        pause = Math.Max(pause - step, 0);
        glow = Math.Max(glow - step / GlowSeconds, 0);
        if (pause == 0) jolt *= MathF.Exp(-step / JoltSeconds);
        late = Vector2.Lerp(seen, late, MathF.Exp(-step / Reaction));
        Catch(step);

        animator.Speed = pause > 0 ? 0 : Role.TimeScale * (animator.Current == SkillManager.Idle ? 1 + Breath * (2 * Own - 1) : 1);
        float trembling = pause > 0 && jolt > 0 ? MathF.Sin((float)Clock.SinceStart * 190) * Tremble : 0;
        (Vector2 low, Vector2 high) = Reach;
        root.LocalPosition = new(eye.Within(seen.X + BattleField.Back(Role.camp) * jolt + trembling, low.X, high.X), seen.Y, 0);
        model.LocalScale = new(Size, 1);
        body.Order = Role.SortingOrder + (StandsOut ? Foremost : 0);
        body.Light = 1 + glow * .9f;
        shadow.Follow(Role, seen, body.Order);
    }

    /// <summary>Follows the position of the rules with a short delay, so that fast dashes are visible.</summary>
    void Catch(float step)
    {
        if (pause > 0) return;
        (Vector2 low, Vector2 high) = Reach;
        Vector2 goal = eye.Keep(Role.Position, Role.StandPosition, low, high);
        seen = Vector2.Lerp(goal, seen, MathF.Exp(-step / Catching));
        if (Vector2.DistanceSquared(seen, left) > Stride * Stride)
        {
            if (Role.attack.IsAttack) afterimages.Leave(body);
            left = seen;
        }
        if (Vector2.DistanceSquared(seen, goal) < .0001f) seen = goal;
        bool behind = Vector2.DistanceSquared(seen, goal) > Rush * Rush && Role.Clip == SkillManager.Idle;
        if (behind == rushes) return;
        rushes = behind;
        Move(rushes ? SkillManager.Run : Role.Clip);
    }
}
