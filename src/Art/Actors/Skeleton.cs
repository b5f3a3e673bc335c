using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Joints of a fighter in a pose, for a body of ordinary build. The hip is at x 0, y counts downwards.</summary>
readonly struct Skeleton
{
    /// <summary>Length of the upper arm in pixels.</summary>
    const float Upper = 19;
    /// <summary>Length of the forearm in pixels.</summary>
    const float Fore = 19;

    public readonly SKPoint Hip = new(0, -50), KneeF, FootF, KneeB, FootB, Neck, Shoulder, ElbowF, HandF, ElbowB, HandB;
    /// <summary>Offset that puts the lower foot on the ground.</summary>
    public readonly float Ground;
    public readonly Pose Pose;
    readonly Stature build;

    /// <summary>Second is how far along the shaft the other hand takes hold; 0 when that hand is free.</summary>
    public Skeleton(Pose p, Look k, float second = 0)
    {
        if (k.Bent) p = p with { Lean = p.Lean + 16 };
        (Pose, build) = (p, Stature.Of(k.Build));
        KneeF = Joint(Hip, p.HipF, 25);
        FootF = Joint(KneeF, p.HipF + p.KneeF, 24);
        KneeB = Joint(Hip, p.HipB, 25);
        FootB = Joint(KneeB, p.HipB + p.KneeB, 24);
        Neck = Joint(Hip, 180 - p.Lean, 42);
        Shoulder = Joint(Hip, 180 - p.Lean, 37);
        ElbowF = Joint(Shoulder, p.ArmF, Upper);
        HandF = Joint(ElbowF, p.ArmF + p.ElbowF, Fore);
        if (second != 0) (ElbowB, HandB) = Reach(Shoulder, HandF, -p.Blade, second);
        else
        {
            ElbowB = Joint(Shoulder, p.ArmB, Upper);
            HandB = Joint(ElbowB, p.ArmB + p.ElbowB, Fore);
        }
        Ground = -MathF.Max(FootF.Y, FootB.Y) - 3;
    }

    /// <summary>Turns a point of the upright body into one of the picture.</summary>
    public SKPoint Seen(SKPoint p) => new(Pose.Advance + p.X * build.Wide, (p.Y + Ground) * build.Tall - Pose.Rise);

    /// <summary>End of a bone that starts at a joint and is turned by so many degrees: 0 hangs down, 90 points forward.</summary>
    public static SKPoint Joint(SKPoint from, float degrees, float length)
    {
        float r = degrees * MathF.PI / 180;
        return new(from.X + MathF.Sin(r) * length, from.Y + MathF.Cos(r) * length);
    }

    /// <summary>Elbow and hand of the arm that takes hold of the same shaft, as far along it as the arm reaches.</summary>
    static (SKPoint Elbow, SKPoint Hand) Reach(SKPoint shoulder, SKPoint grip, float turn, float second)
    {
        float a = turn * MathF.PI / 180;
        SKPoint hand;
        float away;
        for (float d = second; ; d *= .8f)
        {
            hand = new(grip.X + MathF.Cos(a) * d, grip.Y + MathF.Sin(a) * d);
            away = SKPoint.Distance(shoulder, hand);
            if (away < Upper + Fore - 1 || MathF.Abs(d) < 3) break;
        }
        float half = MathF.Min(away / 2, Upper - .5f), bend = MathF.Sqrt(Upper * Upper - half * half);
        away = MathF.Max(away, 1);
        float dx = (hand.X - shoulder.X) / away, dy = (hand.Y - shoulder.Y) / away;
        return (new(shoulder.X + dx * half - dy * bend, shoulder.Y + dy * half + dx * bend), hand);
    }
}
