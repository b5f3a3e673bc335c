using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Game;

/// <summary>
/// Figure of a fighter. The rules say where it is and what it does; the figure adds short pauses at hits, jolts and visible ways where
/// the rules move it at once.
/// </summary>
public sealed class BattleFigure
{
    /// <summary>Real seconds for which the figure stands still at a hit.</summary>
    const float HitPauseSeconds = .05f;
    /// <summary>Real seconds for which the figure stands still at a critical hit.</summary>
    const float CritPauseSeconds = .1f;
    /// <summary>Real seconds in which the glow of a hit fades.</summary>
    const float GlowSeconds = .14f;
    /// <summary>Real seconds in which the figure covers most of the way to its position in the rules.</summary>
    const float CatchUpSeconds = .028f;
    /// <summary>Real seconds by which players tap later than the figure moves.</summary>
    const float ReactionSeconds = .25f;
    /// <summary>Strength of the glow after a tap; 1 is that of a hit.</summary>
    const float TapGlow = 1.5f;
    /// <summary>Fight units by which a hit pushes the figure back.</summary>
    const float Jolt = .16f;
    /// <summary>Fight units by which a critical hit pushes the figure back.</summary>
    const float CritJolt = .34f;
    /// <summary>Real seconds in which most of that push fades.</summary>
    const float JoltSeconds = .09f;
    /// <summary>Fight units by which the figure trembles while a hit holds it.</summary>
    const float Tremble = .05f;
    /// <summary>Radians per second of that trembling.</summary>
    const float TrembleSpeed = 190;
    /// <summary>Share by which the glow of a hit brightens the figure.</summary>
    const float GlowLight = .9f;
    /// <summary>Half width of a figure, in fight units, for which effects on the ground are painted.</summary>
    const float UsualHalfWidth = .56f;
    /// <summary>Height of a figure, in fight units, for which effects on the body are painted.</summary>
    const float UsualHeight = 1.5f;
    /// <summary>Colour of an enemy that looks like the main hero.</summary>
    static readonly SKColor DoubleColour = SKColors.Red;
    /// <summary>Free space on each side of a station, in fight units.</summary>
    const float SpaceAside = .9f;
    /// <summary>Free space under the feet, in fight units.</summary>
    const float SpaceBelow = .12f;
    /// <summary>Free space over the health bar, in fight units.</summary>
    const float SpaceAbove = .3f;
    /// <summary>Distance from its position in the rules, in fight units, from which on the figure runs there.</summary>
    const float RunDistance = .35f;
    /// <summary>Distance between two afterimages, in fight units.</summary>
    const float AfterimageDistance = .55f;
    /// <summary>Added to the draw order of figures that stand out.</summary>
    const int StandOutOrder = 40;
    /// <summary>Share by which the size of equal enemies varies.</summary>
    const float SizeVariation = .06f;
    /// <summary>Share by which the speed of idle movements varies.</summary>
    const float IdleSpeedVariation = .1f;

    readonly SceneObject root, model;
    readonly SpriteRenderer body;
    readonly Animator animator;
    readonly GroundShadow shadow;
    readonly Afterimages afterimages;
    readonly BattleCamera eye;
    /// <summary>Position at which the figure is shown.</summary>
    Vector2 seen;
    /// <summary>Position of the last afterimage.</summary>
    Vector2 lastAfterimage;
    /// <summary>Position at which the player saw the figure a moment ago.</summary>
    Vector2 delayed;
    /// <summary>Real seconds for which the figure still stands still.</summary>
    float pause;
    /// <summary>Present strength of the glow; 1 is that of a new hit.</summary>
    float glow;
    /// <summary>Fight units by which the figure is pushed back at the moment.</summary>
    float jolt;
    /// <summary>True while the figure runs to its position in the rules.</summary>
    bool isCatchingUp;

    public BattleFigure(RoleBase role, SceneObject field, Afterimages afterimages, BattleCamera eye)
    {
        (Role, this.afterimages, this.eye) = (role, afterimages, eye);
        Movements = new(role);
        Scale = role.scale * (1 + SizeVariation * MathF.Sin(Movements.Kin * 1.7f));
        ResHeroData who = role.row;
        root = new SceneObject($"BattleActor_{who.source_name}", field);
        shadow = new SceneObject("Shadow", root).Add(new GroundShadow { HalfWidth = who.data.front * Scale });
        model = new SceneObject("Model", root) { LocalPosition = new(who.data.offset_x, who.data.offset_y, 0) };
        body = model.Add(new SpriteRenderer { Colour = role.IsEnemy && role.IsMainRole ? DoubleColour : SKColors.White });
        animator = model.Add(new Animator { Clips = Movements.Clips });
        Move(role.Clip);
        seen = lastAfterimage = delayed = role.StandPosition;
        Follow();
    }

    public RoleBase Role { get; }
    public FighterMovements Movements { get; }
    float Scale { get; }
    /// <summary>Number from 0 to 1 by the station, so that idle movements aren't in step.</summary>
    float IdleShift => Role.station * .37f % 1;
    public int Order => body.Order;
    bool LooksLeft => Role.IsEnemy != Role.IsFlipped;

    /// <summary>True while the figure is drawn before the dusk.</summary>
    public bool StandsOut { get; set; }

    /// <summary>Half of the width that the figure takes up.</summary>
    public float Breadth => Math.Max(SpaceAside, Role.row.data.front * Scale);

    /// <summary>Corners of the space that the figure takes up at its station. Wings and tails count once they are painted.</summary>
    public (Vector2 Low, Vector2 High) Room
    {
        get
        {
            (Vector2 low, Vector2 high) = CornersOf(Movements.Clips.Find(SkillManager.Idle)?.At(0));
            return (Role.StandPosition + new Vector2(Math.Min(low.X - Jolt, -Breadth), -SpaceBelow),
                Role.StandPosition + new Vector2(Math.Max(high.X + Jolt, Breadth), BodyPoints.Of(Role.row, E_RolePos.E_BloodBar).Y * Scale + SpaceAbove));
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
        // A mirrored picture has its lower left corner on the right.
        Vector2 first = Vector2.Transform(picture.Low, place), second = Vector2.Transform(picture.High, place);
        return (Vector2.Min(first, second), Vector2.Max(first, second));
    }

    /// <summary>Scale of the pictures; negative when the figure looks to the left.</summary>
    Vector2 Size => new((LooksLeft ? -Role.row.scale : Role.row.scale) * Scale, Role.row.scale_y * Scale);

    /// <summary>Point of the body in fight units.</summary>
    public Vector2 Point(E_RolePos point)
    {
        Vector2 feet = point == E_RolePos.E_Shadow ? seen with { Y = Role.GroundY } : seen;
        Vector2 offset = BodyPoints.Of(Role.row, point) * Scale;
        if (LooksLeft) offset.X = -offset.X;
        return feet + offset;
    }

    /// <summary>Factor by which effects have to be larger to fit the figure.</summary>
    public float SizeOf(E_RolePos point)
    {
        const float AroundFeet = .15f;
        bool isOnGround = point is E_RolePos.E_Foot or E_RolePos.E_Shadow;
        float size = isOnGround ? (Role.row.data.front + AroundFeet) / UsualHalfWidth : Role.row.data.head / UsualHeight;
        return Scale * Math.Max(1, size);
    }

    /// <summary>
    /// Distance of a point from the figure; 0 on its body. The place where the figure was a moment ago and its station count, too, because
    /// players tap later than it moves.
    /// </summary>
    public float DistanceTo(Vector2 at)
    {
        // Added for the places where the figure isn't: a moment ago, and at its station.
        const float Gone = .15f, Away = .1f;
        Vector2 way = seen - delayed;
        float passed = way == default ? 1 : Math.Clamp(Vector2.Dot(at - delayed, way) / way.LengthSquared(), 0, 1);
        return Math.Min(From(seen), Math.Min(From(delayed + way * passed) + Gone, From(Role.StandPosition) + Away));

        float From(Vector2 feet)
        {
            const float Slimmest = .42f, Around = .1f;
            Vector2 room = new(Math.Max(Role.row.data.front * Scale, Slimmest), BodyPoints.Of(Role.row, E_RolePos.E_Head).Y * Scale / 2 + Around);
            return Vector2.Max(Vector2.Abs(at - feet - new Vector2(0, room.Y - Around)) - room, default).Length();
        }
    }

    public void Play(string clip)
    {
        isCatchingUp = false;
        Move(clip);
    }

    /// <summary>Lets the figure cheer until the fight is left. Called once a frame.</summary>
    public void Cheer()
    {
        if (!isCatchingUp && animator.Current != SkillManager.Win) Move(SkillManager.Win);
    }

    void Move(string clip)
    {
        animator.Play(clip);
        if (clip == SkillManager.Idle) animator.Time = IdleShift * animator.Seconds;
    }

    /// <summary>Lights the figure up after a tap.</summary>
    public void Flash() => glow = TapGlow;

    /// <summary>Pauses the attacker for a moment when the hit lands.</summary>
    public void Strike(bool isCrit) => pause = isCrit ? CritPauseSeconds : HitPauseSeconds;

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
        delayed = Vector2.Lerp(seen, delayed, MathF.Exp(-step / ReactionSeconds));
        CatchUp(step);

        animator.Speed = pause > 0 ? 0 : Role.TimeScale;
        if (animator.Current == SkillManager.Idle) animator.Speed *= 1 + IdleSpeedVariation * (2 * IdleShift - 1);
        float trembling = pause > 0 && jolt > 0 ? MathF.Sin((float)Clock.SinceStart * TrembleSpeed) * Tremble : 0;
        (Vector2 low, Vector2 high) = Reach;
        root.LocalPosition = new(eye.Within(seen.X + BattleField.Back(Role.camp) * jolt + trembling, low.X, high.X), seen.Y, 0);
        model.LocalScale = new(Size, 1);
        body.Order = Role.SortingOrder + (StandsOut ? StandOutOrder : 0);
        body.Light = 1 + glow * GlowLight;
        shadow.Follow(Role, seen, body.Order);
    }

    /// <summary>Follows the position of the rules with a short delay, so that fast dashes are visible.</summary>
    void CatchUp(float step)
    {
        if (pause > 0) return;
        (Vector2 low, Vector2 high) = Reach;
        Vector2 goal = eye.Keep(Role.Position, Role.StandPosition, low, high);
        seen = Vector2.Lerp(goal, seen, MathF.Exp(-step / CatchUpSeconds));
        if (Vector2.DistanceSquared(seen, lastAfterimage) > AfterimageDistance * AfterimageDistance)
        {
            if (Role.attack.IsAttack) afterimages.Leave(body);
            lastAfterimage = seen;
        }
        if (Vector2.DistanceSquared(seen, goal) < .0001f) seen = goal;
        bool isBehind = Vector2.DistanceSquared(seen, goal) > RunDistance * RunDistance && Role.Clip == SkillManager.Idle;
        if (isBehind == isCatchingUp) return;
        isCatchingUp = isBehind;
        Move(isCatchingUp ? SkillManager.Run : Role.Clip);
    }
}
