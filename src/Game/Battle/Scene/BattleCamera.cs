using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Looks at the fight, as closely as all who are in it allow, and trembles when the ground does.</summary>
public sealed class BattleCamera : Component
{
    /// <summary>Of the interface, for each unit of the fight.</summary>
    public const float Unit = 100;
    const float HalfHeight = 3.75f, Rate = .3f, BeatSeconds = 1 / 30f;
    const int Beats = 5, Depth = 20;
    /// <summary>Two alone would be giants.</summary>
    const float Closest = 1.42f;
    /// <summary>Of the interface: above is the round, below are heads and buttons. Nobody stands there.</summary>
    const float Above = 84, Below = 154, Aside = 12;
    /// <summary>Of the fight: however few they are, somebody will fly. Most of that room lies over them.</summary>
    const float LeastHigh = 3.4f, LeastWide = 8.4f, Sky = .72f;
    /// <summary>From so many on somebody strikes a whole side at once, with something as wide as nine of them.</summary>
    const int Many = 4;
    const float WideForMany = 10.6f;
    /// <summary>So far before the edge somebody who flies becomes ever slower.</summary>
    const float HeadBraking = .8f, SideBraking = .3f;
    /// <summary>Whoever touched the edge would look cut off.</summary>
    const float Rim = .08f;

    /// <summary>What stands behind the fight is so much larger than what is seen of it. No tremor and no glance goes beyond.</summary>
    public const float Spare = 1.05f;

    /// <summary>The last one who falls is looked at more closely.</summary>
    const float Near = .93f, Towards = .14f, NearSeconds = .22f;
    /// <summary>The same for a chief, whoever else is lost from sight by it, and how quickly that is over.</summary>
    const float Nearest = .74f, AllTheWay = .55f, GraspSeconds = .12f;
    /// <summary>A tremor throws it forward by so much of what it sees.</summary>
    const float Forward = .035f;

    float beat = Beats, strength = 1, near, grasp, push;
    double graspEnds;
    Vector2 subject;
    bool isNear;
    Vector2 low, high, fitted, home, lean;
    /// <summary>1 until it leans.</summary>
    float closer = 1;
    /// <summary>The corners of what everybody takes up, without the room to fly in.</summary>
    Vector2 lowest, highest;

    public Camera Camera { get; private set; } = null!;

    /// <summary>Where it stands before it leans towards anybody.</summary>
    public Vector2 Home => home;

    /// <summary>What it looks at when the ground is still.</summary>
    public Vector2 Centre => home + lean;

    /// <summary>How much closer than usual it is.</summary>
    public float Zoom { get; private set; } = 1;

    /// <summary>Under whatever is written above the fight.</summary>
    public float Ceiling => Centre.Y + Half.Y - Above / Unit / Zoom * closer;

    /// <summary>From the middle to the edges of what it sees.</summary>
    public Vector2 Half => Whole * closer;

    /// <summary>From its middle to where everybody ends.</summary>
    float Side => Half.X - Rim;

    Vector2 Whole => Screen.Size / (2 * Unit * Zoom);

    protected override void OnCreated() => Camera = Object.Add(new Camera { Layers = [BattlePlace.Layer], HalfHeight = HalfHeight, Depth = Depth });

    /// <summary>Everybody stands within these two corners.</summary>
    public void Frame(Vector2 low, Vector2 high, int count)
    {
        (lowest, highest) = (low, high);
        Vector2 more = Vector2.Max(new Vector2(count < Many ? LeastWide : WideForMany, LeastHigh) - (high - low), default);
        (this.low, this.high) = (low - more * new Vector2(.5f, 1 - Sky), high + more * new Vector2(.5f, Sky));
        Fit();
    }

    /// <summary>Where somebody is seen whom the rules have thrown out of the picture. At his own station nothing slows him down.</summary>
    /// <param name="low">The corners of what he takes up, from his feet.</param>
    public Vector2 Keep(Vector2 feet, Vector2 stand, Vector2 low, Vector2 high)
    {
        Vector2 off = feet - Centre, own = stand - Centre;
        return Centre + new Vector2(off.X < 0 ? -Brake(-off.X, -own.X, Side + low.X, SideBraking) : Brake(off.X, own.X, Side - high.X, SideBraking),
            Brake(off.Y, own.Y, Math.Max(Half.Y - high.Y, own.Y), HeadBraking));

        static float Brake(float way, float own, float most, float braking)
        {
            braking = Math.Min(braking, most - own);
            if (braking <= 0) return Math.Min(way, most);
            float free = most - braking;
            return way < free ? way : most - braking * MathF.Exp((free - way) / braking);
        }
    }

    /// <summary>A blow drives nobody against the edge and beyond it, nor does a tremor.</summary>
    /// <param name="left">Where he ends on that side, from his feet.</param>
    public float Within(float x, float left, float right)
    {
        if (grasp > 0) return x;
        float middle = Object.LocalPosition.X, side = Side - push * Half.X;
        return Math.Min(Math.Max(x, middle - side - left), middle + side - right);
    }

    void Fit()
    {
        fitted = Screen.Size;
        Vector2 free = (Screen.Size - new Vector2(2 * Aside, Above + Below)) / Unit, needed = Vector2.Max(high - low, new(1));
        Zoom = Math.Clamp(Math.Min(free.X / needed.X, free.Y / needed.Y), 1, Closest);
        Camera.HalfHeight = HalfHeight / Zoom;
        home = (low + high) / 2 + new Vector2(0, (Above - Below) / 2 / Unit / Zoom);
        (lean, closer) = (default, 1);
        Object.LocalPosition = new(home, 0);
    }

    /// <summary>Leans towards somebody, and stays there.</summary>
    /// <param name="alone">For so many seconds it sees nothing else.</param>
    public void LeanTo(Vector2 somebody, float alone = 0) => (subject, isNear, graspEnds) = (somebody, true, Clock.SinceStart + alone);

    /// <summary>As near as it can come without losing anybody, and how far it may go to the side for that.</summary>
    (float Share, Vector2 Towards) Closer()
    {
        Vector2 from = new Vector2(Aside, Below) / Unit / Zoom - Whole, to = Whole - new Vector2(Aside, Above) / Unit / Zoom,
            taken = (highest - lowest) / (to - from);
        float share = Math.Clamp(Math.Max(taken.X, taken.Y), Near, 1);
        Vector2 least = highest - home - to * share, most = lowest - home - from * share;
        return least.X > most.X || least.Y > most.Y ? (1, default) : (share, Vector2.Clamp((subject - home) * Towards, least, most));
    }

    /// <summary>To one side and the other, less each time. During a tremor it begins anew, if it isn't the lesser one.</summary>
    public void Shake(float strength = 1)
    {
        if (strength >= this.strength * (1 - beat / Beats)) (beat, this.strength) = (0, strength);
    }

    protected override void OnUpdate()
    {
        if (fitted != Screen.Size) Fit();
        if (isNear && (near < 1 || grasp > 0))
        {
            near = Math.Min(near + Clock.RealStep / NearSeconds, 1);
            grasp = Math.Clamp(grasp + (Clock.SinceStart < graspEnds ? Clock.RealStep / GraspSeconds : -Clock.RealStep / NearSeconds), 0, 1);
            float share = near * (2 - near), held = grasp * (2 - grasp);
            (float nearest, Vector2 towards) = Closer();
            closer = float.Lerp(float.Lerp(1, nearest, share), Nearest, held);
            lean = LookAside(Vector2.Lerp(towards * share, (subject - home) * AllTheWay, held));
        }
        if (isNear || beat >= Beats || Clock.Scale == 0) return;
        beat += Clock.RealStep / BeatSeconds;
        float left = Math.Max(1 - beat / Beats, 0), way = Rate * strength * left;
        push = Forward * strength * left;
        LookAside(new((int)beat % 2 == 0 ? way : -way, way * .4f));
    }

    /// <returns>How far it goes for that.</returns>
    Vector2 LookAside(Vector2 way)
    {
        Vector2 free = Whole * (Spare - closer);
        way = Vector2.Clamp(way, -free, free);
        Camera.HalfHeight = HalfHeight / Zoom * closer * (1 - push);
        Object.LocalPosition = new(home + way, 0);
        return way;
    }
}
