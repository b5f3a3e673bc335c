namespace Qelmarch.Art;

/// <summary>
/// Movements by which a temper takes a hit, dodges one and falls. The weapon's angle in Struck and Dodge is added to that of the guard.
/// Every fall lands at the same moment, because dust and sound are timed for it.
/// </summary>
sealed record Manner(Pose Struck, Pose Dodge, params Key[] Fall)
{
    /// <summary>Share of the movement after which a beaten fighter has hit the ground.</summary>
    public const float Landing = .6f;

    /// <summary>Expression of a fighter who has lost.</summary>
    public Mood Down { get; init; } = Mood.Hurt;
    public Mood Aside { get; init; } = Mood.Surprised;
    public Mood Struggling { get; init; } = Mood.Hurt;
    /// <summary>Guard of this temper; null for that of the weapon.</summary>
    public Pose? Guard { get; init; }
    /// <summary>Degrees added to the forward lean while running.</summary>
    public float Stoop { get; init; }
    /// <summary>Factor on the height of each step while running.</summary>
    public float Spring { get; init; } = 1;
    /// <summary>Pose while flying through the air; its Turn is the tilt at the highest point.</summary>
    public Pose Aloft { get; init; } = new(-16, 150, 14, 124, 20, 58, -70, 30, -40, 60, Turn: -74);

    public static readonly Pose
        Lying = new(-4, 194, 8, -6, 18, 10, -8, -2, -8, 88, Turn: -88, Advance: 46),   // the weapon lies behind the head
        Bounce = new(-12, 168, 16, 50, 24, 26, -30, 8, -20, 84, Rise: 14, Turn: -80, Advance: 40),
        FaceDown = new(4, 172, 10, 160, 20, 4, -10, -8, -14, 94, Turn: 88, Advance: -62),
        Heels = FaceDown with { KneeF = -96, KneeB = -70 },
        OnSeat = new(14, 40, 20, 22, 24, 82, -8, 74, 2, 10, Advance: -14);   // legs stretched out in front

    static readonly Pose Ball = new(70, 136, 100, 150, 100, 112, -152, 96, -150, 40, Advance: -16);
    static readonly Pose Asleep = Lying with { HipF = 58, KneeF = -92, HipB = 40, KneeB = -78, ArmB = 176, ElbowB = 40 };
    static readonly Pose Board = new(0, 8, 4, -50, 96, 2, 0, -2, 0, 60, Turn: -90, Advance: 46);
    static readonly Pose Turtle = Lying with { HipF = 92, KneeF = -40, HipB = 76, KneeB = -56, ArmF = 150, ArmB = 60, ElbowB = 40 };

    static readonly Dictionary<Temper, Manner> All = new()
    {
        [Temper.Plain] = new(
            new(-34, 64, 30, 78, 40, 40, -12, -14, -38, -38, Advance: -26),
            new(-34, 20, 60, 60, 60, 44, -20, -30, -40, 6, Advance: -30),
            new(Landing, Lying, Ease.Fall), new(.75f, Bounce), new(1, Lying, Ease.Fall)),
        // Falls as nimbly as he carries bowls through a crowd: lands sitting, then drops back.
        [Temper.Spry] = new(
            new(-30, 128, 10, 112, 14, 62, -40, -8, -40, 16, Rise: 6, Advance: -30),
            new(58, -40, 20, 100, 10, 96, -118, -46, -30, -24, Advance: 6),
            new(.44f, OnSeat with { Lean = -20, Rise = 16, ArmF = 120, ArmB = 110, Advance = 6 }), new(Landing, OnSeat with { Lean = -8 }, Ease.Fall),
            new(.72f, OnSeat with { Lean = 12, Rise = 5 }), new(1, Lying with { HipF = 34, KneeF = -60, ArmB = 110 }))
        {
            Spring = 1.8f,
            Stoop = 4,
            Guard = new(-4, 38, 66, -46, 92, 20, -12, -24, -8, 66),
            Aloft = new(24, 160, 10, -70, 20, 104, -16, -64, -8, 60, Turn: -34)
        },
        // Thrown off the feet by every hit, with legs in the air.
        [Temper.Merry] = new(
            new(-22, 118, 30, 124, 20, 72, -64, -20, -50, -20, Rise: 18, Advance: -30),
            new(-10, 70, 60, 100, 40, 84, -112, 40, -96, 10, Rise: 46, Advance: -12),
            new(Landing, Lying with { HipF = 64, KneeF = -20, HipB = 40, KneeB = -30 }, Ease.Fall),
            new(.74f, Bounce with { HipF = 100, KneeF = -6, HipB = 60 }),
            new(1, Lying with { HipF = 30, KneeF = -62, HipB = -2 }, Ease.Fall))
        {
            Spring = 2.6f,
            Aloft = new(-8, 132, 4, -136, 4, 52, -8, -56, -6, 60, Turn: -62)
        },
        // Holds the aching back; sits down first, then lies down.
        [Temper.Old] = new(
            new(42, 46, 20, -52, 66, 22, -34, -14, -30, -8, Advance: -10),
            new(66, 10, 40, -54, 70, 30, -40, -20, -26, -16, Advance: -8),
            new(Landing, OnSeat, Ease.Fall), new(.78f, OnSeat with { Lean = -10, ArmB = -40 }),
            new(1, Lying with { HipF = 26, KneeF = -50, ArmB = 30, ElbowB = 70 }))
        {
            Stoop = 16,
            Spring = .3f,
            Aloft = new(46, 50, 20, -52, 66, 84, -96, 60, -88, -10, Turn: -44)
        },
        // Hardly reacts; sinks to the knees, then falls asleep.
        [Temper.Weary] = new(
            new(-16, 20, 8, -22, 8, 10, -4, -10, -8, -20, Rise: 8, Advance: -14),
            new(-40, 4, 6, -26, 4, 30, -24, -16, -20, -14, Advance: -16),
            new(.4f, new(34, 8, 10, 4, 12, 66, -110, 30, -112, -30, Advance: -10)), new(Landing, Lying with { HipF = 40, KneeF = -60 }, Ease.Fall),
            new(1, Asleep))
        {
            Down = Mood.Sleepy,
            Aside = Mood.Sleepy,
            Struggling = Mood.Surprised,
            Stoop = 12,
            Spring = .4f,
            Aloft = Asleep
        },
        // Ignores hits, and falls stiff as a board.
        [Temper.Proud] = new(
            new(-9, 30, 30, -50, 96, 12, -8, -14, -6, -6, Advance: -10),
            new(-6, 34, 40, -50, 96, 8, -4, -10, -4, 0, Advance: -36),
            new(.4f, new(-6, 12, 8, -50, 96, 2, 0, -4, 0, 0, Turn: -8)), new(Landing, Board, Ease.Fall),
            new(.68f, Board with { Rise = 3, Turn = -86 }), new(1, Board, Ease.Fall))
        {
            Aside = Mood.Calm,
            Struggling = Mood.Angry,
            Stoop = -18,
            Spring = .5f,
            Aloft = Board with { Turn = -88, Advance = 0 }
        },
        // Tumbles over backwards and lands on the face, the legs last.
        [Temper.Clown] = new(
            new(-42, 150, 10, 110, 20, 96, -10, -8, -12, 30, Rise: 4, Advance: -34),
            new(-72, 110, 20, 100, 20, 62, -84, 10, -96, 50, Advance: -4),
            new(.44f, new(-10, 110, 20, 100, 30, 70, -90, 40, -96, 60, Rise: 40, Turn: -170, Advance: -30)),
            new(Landing, Heels with { Turn = -272, KneeF = -30, KneeB = -20 },
                Ease.Fall),
            new(.74f, Heels with { Turn = -264, Rise = 14 }), new(.88f, Heels with { Turn = -272, KneeB = -4, HipB = -6 }, Ease.Fall),
            new(1, Heels with { Turn = -272, KneeF = -8, KneeB = -4 }))
        {
            Spring = 3,
            Stoop = -10,
            Aloft = new(-10, 110, 20, 100, 30, 70, -90, 40, -96, 60, Turn: -164)
        },
        // Bounces on the back like dough.
        [Temper.Round] = new(
            new(-14, 70, 20, 84, 10, 40, -50, -36, -44, -16, Rise: 22, Advance: -30),
            new(-4, 60, 50, 70, 40, 60, -96, 20, -100, 0, Rise: 34, Advance: -34),
            new(.4f, Turtle with { Rise = 30, Turn = -60 }), new(Landing, Turtle, Ease.Fall), new(.72f, Turtle with { Rise = 40, Turn = -100 }, Ease.Snap),
            new(.84f, Turtle, Ease.Fall), new(.92f, Turtle with { Rise = 13 }, Ease.Snap), new(1, Turtle with { HipF = 60, KneeF = -60, HipB = 30 },
                Ease.Fall))
        {
            Spring = 2,
            Aloft = Turtle with { Turn = -120 }
        },
        // Covers the head with both sleeves and falls on the face.
        [Temper.Bookish] = new(
            new(30, 112, 62, 120, 66, 34, -46, -10, -40, 10, Advance: -22),
            new(48, 96, 84, 104, 80, 76, -104, 6, -100, 20, Advance: -18),
            new(.42f, new(26, 96, 20, 100, 20, 30, -96, -6, -90, -10, Advance: -26)), new(Landing, FaceDown, Ease.Fall),
            new(.74f, FaceDown with { Lean = -16, Rise = 3 }),
            new(1, FaceDown))
        {
            Stoop = 8,
            Aloft = new(50, 112, 80, 120, 84, 96, -118, 76, -108, 10, Turn: -50)
        },
        // Hardly moves, and only sits down.
        [Temper.Rock] = new(
            new(-3, 24, 44, 18, 40, 26, -22, -28, -12, -4, Advance: -4),
            new(-22, 24, 40, 10, 40, 26, -22, -28, -12, 0, Advance: -6),
            new(Landing, OnSeat with { Lean = 4 }, Ease.Fall), new(.7f, OnSeat with { Lean = -4, Rise = 5 }), new(.8f, OnSeat with { Lean = 10 }, Ease.Fall),
            new(1, OnSeat with { Lean = 34, ArmF = 40, ArmB = 10, ElbowF = 20, Blade = 16 }))
        {
            Aside = Mood.Calm,
            Struggling = Mood.Calm,
            Stoop = -12,
            Spring = .5f,
            Aloft = OnSeat with { Turn = -12, Advance = 0 }
        },
        // Leans into hits; falls on the face, tries to push up once, and gives in.
        [Temper.Tough] = new(
            new(18, 30, 104, 46, 100, 46, -50, -40, -16, 0, Advance: -18),
            new(52, 36, 100, 60, 96, 84, -108, -22, -84, 0, Advance: 8),
            new(.42f, new(40, 20, 10, 30, 10, 84, -92, -6, -84, -30, Advance: -16)), new(Landing, FaceDown, Ease.Fall),
            new(.8f, FaceDown with { Lean = -34, ArmF = 76, ElbowF = 6, ArmB = 84, ElbowB = 4, Turn = 80, Rise = 4 }), new(1, FaceDown, Ease.Fall))
        {
            Struggling = Mood.Angry,
            Stoop = 8,
            Aloft = new(14, 30, 104, 46, 100, 66, -70, 30, -56, 0, Turn: -80)
        },
        // Faints slowly, with one hand to the brow.
        [Temper.Graceful] = new(
            new(-50, 60, 10, 96, 70, 30, -16, -30, -20, -10, Rise: 2, Advance: -18),
            new(-18, 78, 10, 112, 10, 4, -2, -62, -40, 10, Rise: 8, Advance: -28),
            new(.42f, new(-36, 30, 10, 146, 80, 34, -60, 4, -70, -20, Turn: -20)), new(Landing,
                Lying with { ArmB = 150, ElbowB = 96, HipF = 30, KneeF = -54 }, Ease.Fall),
            new(1, Lying with { ArmB = 150, ElbowB = 96, HipF = 42, KneeF = -86, ArmF = 130 }))
        {
            Stoop = -12,
            Spring = 1.6f,
            Aloft = new(-30, 30, 10, 146, 80, 34, -30, -12, -10, 0, Turn: -84)
        },
        // Leans forward against hits, and kicks at the ground when down.
        [Temper.Fierce] = new(
            new(24, -30, 50, -40, 40, 52, -40, -34, -10, 0, Advance: -14),
            new(40, -50, 30, -46, 30, 74, -96, -10, -92, 0, Advance: -22),
            new(Landing, Lying, Ease.Fall), new(.7f, Lying with { HipF = 70, KneeF = -20, ArmB = 100 }, Ease.Snap),
            new(.8f, Lying with { HipB = 72, KneeB = -20, HipF = 4, ArmB = 10 }, Ease.Snap),
            new(.9f, Lying with { HipF = 70, KneeF = -20, ArmB = 100 }, Ease.Snap),
            new(1, Lying, Ease.Fall))
        {
            Aside = Mood.Angry,
            Struggling = Mood.Angry,
            Stoop = 14,
            Aloft = new(18, 100, 10, -64, 20, 106, -6, -10, -96, -30, Turn: -34)
        },
        // Curls up into a ball.
        [Temper.Timid] = new(
            new(50, 140, 92, 146, 96, 66, -92, 30, -88, 30, Advance: -24),
            new(62, 138, 96, 150, 96, 104, -140, 84, -136, 30, Advance: -26),
            new(.4f, new(56, 138, 96, 150, 96, 104, -140, 84, -136, 30, Advance: -16)),
            new(Landing, Ball, Ease.Fall), new(.72f, Ball with { Rise = 4 }), new(.84f, Ball, Ease.Fall), new(1, Ball with { Lean = 78 }))
        {
            Stoop = 22,
            Spring = .5f,
            Aloft = Ball with { Turn = -60, Advance = 0 }
        },
    };

    public static Manner Of(Temper temper) => All[temper];
}
