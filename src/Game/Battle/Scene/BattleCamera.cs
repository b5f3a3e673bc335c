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
    /// <summary>So far before the edge somebody who flies becomes ever slower.</summary>
    const float HeadBraking = .8f, SideBraking = .3f;

    /// <summary>What stands behind the fight is so much larger than what is seen of it. No tremor and no glance goes beyond.</summary>
    public const float Spare = 1.05f;

    /// <summary>The last one who falls is looked at more closely.</summary>
    const float Near = .93f, Towards = .14f, NearSeconds = .22f;

    float beat = Beats, strength = 1, near;
    Vector2 subject;
    bool isNear;
    Vector2 low, high, fitted, centre;
    /// <summary>The corners of what everybody takes up, without the room to fly in.</summary>
    Vector2 lowest, highest;

    public Camera Camera { get; private set; } = null!;

    /// <summary>What it looks at when the ground is still.</summary>
    public Vector2 Centre => centre;

    /// <summary>How much closer than usual it is.</summary>
    public float Zoom { get; private set; } = 1;

    /// <summary>Under whatever is written above the fight.</summary>
    public float Ceiling => centre.Y + Half.Y - Above / Unit / Zoom;

    /// <summary>From the middle to the edges of what it sees.</summary>
    public Vector2 Half => Screen.Size / (2 * Unit * Zoom);

    protected override void OnCreated() => Camera = Object.Add(new Camera { Layers = [BattlePlace.Layer], HalfHeight = HalfHeight, Depth = Depth });

    /// <summary>Everybody stands within these two corners.</summary>
    public void Frame(Vector2 low, Vector2 high)
    {
        (lowest, highest) = (low, high);
        Vector2 more = Vector2.Max(new Vector2(LeastWide, LeastHigh) - (high - low), default);
        (this.low, this.high) = (low - more * new Vector2(.5f, 1 - Sky), high + more * new Vector2(.5f, Sky));
        Fit();
    }

    /// <summary>Where somebody is seen whom the rules have thrown out of the picture. At his own station nothing slows him down.</summary>
    /// <param name="low">The corners of what he takes up, from his feet.</param>
    public Vector2 Keep(Vector2 feet, Vector2 stand, Vector2 low, Vector2 high)
    {
        Vector2 off = feet - centre, own = stand - centre;
        return centre + new Vector2(off.X < 0 ? -Brake(-off.X, -own.X, Half.X + low.X, SideBraking) : Brake(off.X, own.X, Half.X - high.X, SideBraking),
            Brake(off.Y, own.Y, Math.Max(Half.Y - high.Y, own.Y), HeadBraking));

        static float Brake(float way, float own, float most, float braking)
        {
            braking = Math.Min(braking, most - own);
            return braking <= 0 ? Math.Min(way, most) : way < most - braking ? way : most - braking * MathF.Exp((most - braking - way) / braking);
        }
    }

    /// <summary>A blow drives nobody against the edge and beyond it.</summary>
    /// <param name="left">Where he ends on that side, from his feet.</param>
    public float Within(float x, float left, float right) => Math.Min(Math.Max(x, centre.X - Half.X - left), centre.X + Half.X - right);

    void Fit()
    {
        fitted = Screen.Size;
        Vector2 free = (Screen.Size - new Vector2(2 * Aside, Above + Below)) / Unit, needed = Vector2.Max(high - low, new(1));
        Zoom = Math.Clamp(Math.Min(free.X / needed.X, free.Y / needed.Y), 1, Closest);
        Camera.HalfHeight = HalfHeight / Zoom;
        centre = (low + high) / 2 + new Vector2(0, (Above - Below) / 2 / Unit / Zoom);
        Object.LocalPosition = new(centre, 0);
    }

    /// <summary>Leans towards somebody, and stays there.</summary>
    public void LeanTo(Vector2 somebody) => (subject, isNear) = (somebody, true);

    /// <summary>As near as it can come without losing anybody, and how far it may go to the side for that.</summary>
    (float Share, Vector2 Towards) Closer()
    {
        Vector2 from = new Vector2(Aside, Below) / Unit / Zoom - Half, to = Half - new Vector2(Aside, Above) / Unit / Zoom,
            taken = (highest - lowest) / (to - from);
        float share = Math.Clamp(Math.Max(taken.X, taken.Y), Near, 1);
        Vector2 least = highest - centre - to * share, most = lowest - centre - from * share;
        return least.X > most.X || least.Y > most.Y ? (1, default) : (share, Vector2.Clamp((subject - centre) * Towards, least, most));
    }

    /// <summary>To one side and the other, less each time. During a tremor it begins anew.</summary>
    public void Shake(float strength = 1)
    {
        (beat, this.strength) = (0, strength);
    }

    protected override void OnUpdate()
    {
        if (fitted != Screen.Size) Fit();
        if (isNear && near < 1)
        {
            near = Math.Min(near + Clock.RealStep / NearSeconds, 1);
            float share = near * (2 - near);
            (float closer, Vector2 towards) = Closer();
            LookAside(towards * share, float.Lerp(1, closer, share));
        }
        if (isNear || beat >= Beats || Clock.Scale == 0) return;
        beat += Clock.RealStep / BeatSeconds;
        float left = Math.Max(1 - beat / Beats, 0), way = Rate * strength * left;
        LookAside(new((int)beat % 2 == 0 ? way : -way, way * .4f), 1);
    }

    void LookAside(Vector2 way, float closer)
    {
        Vector2 free = Half * (Spare - closer);
        Camera.HalfHeight = HalfHeight / Zoom * closer;
        Object.LocalPosition = new(centre + Vector2.Clamp(way, -free, free), 0);
    }
}
