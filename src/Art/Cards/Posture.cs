using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>What a hand does: grip, tip or carry a thing, or one of the poses of an empty hand.</summary>
enum Palm { Grip, Tip, Tray, Fist, Flat, Hip, Point, Pinch, Spread, Hidden }

/// <summary>
/// One arm: elbow and hand on the sheet of the portrait. Turn is that of the thing in the hand, or of an empty hand with its fingers
/// up. A hand with `AtFace` moves with the face, and X and Y are then the far end of its tool.
/// </summary>
readonly record struct Arm(float ElbowX, float ElbowY, float X, float Y, Palm Palm = Palm.Grip, float Turn = -80, bool AtFace = false)
{
    public Arm Mirrored => this with { ElbowX = 362 - ElbowX, X = AtFace ? X : 362 - X, Turn = Palm is Palm.Grip or Palm.Tray ? 180 - Turn : -Turn };
}

/// <summary>Pose of a portrait that looks right; for the other direction it is mirrored. The main hand holds the tool.</summary>
sealed record Posture(Arm Main, Arm Other)
{
    /// <summary>Degrees clockwise by which the whole body is turned about the hips.</summary>
    public float Lean { get; init; }
    /// <summary>Degrees clockwise by which the shoulders are turned, in addition to the body.</summary>
    public float Shoulders { get; init; }
    /// <summary>Degrees clockwise by which the head is turned, in addition to body and shoulders.</summary>
    public float Nod { get; init; }
    /// <summary>Offset of the head from its place over the middle.</summary>
    public (float X, float Y) Head { get; init; }
    /// <summary>Factor on the size of the head, for one that is nearer to the viewer.</summary>
    public float Near { get; init; } = 1;
    /// <summary>Offset of the whole body.</summary>
    public (float X, float Y) At { get; init; }
    /// <summary>Factor on the size of the tool, or of the empty hand, for things that are near the viewer.</summary>
    public float Tool { get; init; } = 1;
    /// <summary>True when the person is seen from behind and looks over the shoulder.</summary>
    public bool Away { get; init; }
    /// <summary>Place of a thing that is held in both arms.</summary>
    public (float X, float Y) Hugged { get; init; } = (172, 392);
    /// <summary>Draws what flies or flows beside the person; null for nothing.</summary>
    public Action<SKCanvas>? Air { get; init; }
    /// <summary>True when the knees are drawn up in front of the body.</summary>
    public bool Squats { get; init; }

    public Posture Mirrored => this with
    {
        Main = Main.Mirrored,
        Other = Other.Mirrored,
        Lean = -Lean,
        Shoulders = -Shoulders,
        Nod = -Nod,
        Head = (-Head.X, Head.Y),
        At = (-At.X, At.Y),
        Hugged = (344 - Hugged.X, Hugged.Y)
    };
}

/// <summary>Poses of all portraits. People without one of their own take that of their tool.</summary>
static class Postures
{
    static readonly Arm Hip = new(30, 398, 106, 444, Palm.Hip, 104), Hangs = new(84, 424, 78, 520, Palm.Hidden), Hidden = new(70, 424, 100, 440, Palm.Hidden);

    public static readonly Posture
        Still = new(new(278, 424, 284, 520, Palm.Hidden), Hangs),
        Shows = new(new(318, 414, 298, 322), Hip) { Lean = -3, Shoulders = -5, Nod = 5, Head = (-4, 0) },
        Brings = new(new(318, 414, 298, 326), new(30, 412, 74, 360, Turn: -100)) { Shoulders = -3, Nod = 4 },
        Carries = new(new(312, 424, 288, 368, Palm.Tray), Hip) { Lean = -3, Shoulders = -4, Nod = 5 },
        Shoulders = new(new(304, 430, 240, 380, Turn: -56), Hip) { Lean = 4, Shoulders = 7, Nod = -7, Head = (-8, 0) },
        Yoke = new(new(294, 398, 262, 284, Turn: 0), new(68, 398, 100, 284, Turn: 0)) { Lean = 2 },
        Folds = new(new(296, 418, 124, 400, Palm.Flat, -70), new(66, 418, 220, 426, Palm.Hidden)) { Lean = -2, Nod = -3 },
        Hugs = new(new(306, 424, 246, 404, Palm.Flat, -80), new(56, 424, 116, 404, Palm.Flat, 80)) { Nod = 9, Head = (4, 10), Shoulders = 3 },
        Spreads = new(new(334, 372, 306, 272, Palm.Spread, 10), new(30, 376, 60, 286, Palm.Spread, -14)) { Nod = 6 },
        Guards = new(new(300, 420, 264, 366, Palm.Grip, -90), new(20, 384, 128, 264, Palm.Flat, 26, true)) { Lean = 4, Nod = -4 },
        Hush = new(new(330, 410, 262, 446, Turn: -162), new(64, 424, 190, 288, Palm.Point, 0, true))
        { Lean = 7, Nod = 8, Head = (6, 8), Shoulders = 6, Tool = 1.25f },
        Punches = new(new(330, 420, 276, 398, Palm.Fist, -8), new(40, 414, 92, 334, Palm.Fist, 14))
        { Lean = 8, Shoulders = 9, Nod = -8, Head = (6, 4), Tool = 1.6f },
        Sprinkles = new(new(314, 440, 262, 424, Palm.Tray), new(4, 316, 52, 214, Palm.Pinch, 150)) { Lean = 4, Shoulders = 10, Nod = 8, Air = Salt },
        Laughs = new(new(344, 374, 306, 286, Palm.Tray), new(44, 426, 140, 420, Palm.Flat, 76)) { Lean = -7, Shoulders = -8, Nod = -17, Head = (-8, 6) },
        Props = new(new(322, 440, 268, 440, Turn: -150), new(54, 440, 126, 244, Palm.Fist, 16, true))
        { Lean = -6, Nod = -14, Head = (-12, 14), Shoulders = -6, At = (4, 14) },
        Fans = new(new(330, 400, 282, 398, Turn: -160), new(44, 430, 112, 436, Palm.Tray)) { Lean = -3, Nod = -9, Head = (-8, 14) },
        Lectures = new(new(316, 432, 262, 386, Turn: -100), new(28, 376, 66, 250, Palm.Point, -6)) { Lean = -3, Shoulders = 6, Nod = -6 },
        Proves = new(new(326, 420, 276, 400, Turn: -100), new(60, 424, 176, 372, Palm.Point, 74)) { Lean = 5, Nod = -5, Shoulders = 6, Tool = 1.2f },
        Across = new(new(336, 420, 292, 420, Turn: -158), new(40, 410, 112, 402, Palm.Flat, 40))
        { Lean = 6, Nod = -7, Shoulders = 6, Head = (4, 0), Tool = 1.3f },
        Squat = new(new(334, 352, 268, 384, Turn: 152), new(28, 352, 92, 380, Palm.Flat, 150)) { At = (0, 40), Nod = 6, Head = (4, 20), Squats = true },
        Works = new(new(26, 380, 104, 428, Turn: -6), new(336, 376, 268, 424, Palm.Flat, -110))
        { Lean = 4, Nod = 13, Head = (4, 30), Near = 1.07f, Shoulders = 4, Tool = 1.3f },
        Leans = new(new(336, 430, 300, 352, Turn: -86), new(80, 446, 292, 392, Turn: -86)) { Lean = 9, Nod = 13, Head = (8, 12), Shoulders = 5 },
        Aloft = new(new(344, 258, 310, 168), new(18, 258, 52, 168)) { Nod = -5 },
        Aims = new(new(334, 352, 300, 258, Turn: 170), new(28, 352, 64, 292, Palm.Pinch, 60)) { Lean = 6, Nod = 10, Head = (0, 12) },
        Pours = new(new(6, 322, 62, 232, Palm.Tip, 34), new(316, 440, 226, 424, Palm.Tray)) { Lean = 5, Shoulders = 10, Nod = 12, Air = Tea },
        Leaves = new(new(314, 410, 282, 334, Palm.Tray), Hangs) { Away = true, Lean = -4, Nod = 4, Shoulders = 7, Head = (6, 10) },
        Stares = new(new(300, 470, 230, 246, Palm.Flat, 14, true), new(62, 470, 132, 246, Palm.Flat, -14, true))
        { Head = (0, 42), Near = 1.24f, At = (0, 14) },
        Listens = new(new(318, 430, 262, 424, Turn: -30), new(0, 320, 100, 198, Palm.Flat, 12, true))
        { Lean = -9, Nod = -10, Head = (-14, 8), Shoulders = -6 },
        Hides = new(new(330, 420, 200, 246, Turn: -112, AtFace: true), new(40, 420, 132, 420, Palm.Flat, 80)) { Lean = -5, Nod = 8, Shoulders = -6 },
        Dashes = new(new(334, 362, 300, 262, Turn: -62), new(20, 402, 74, 432, Palm.Fist, 50)) { Lean = 15, Nod = -9, Shoulders = -6, At = (-24, 4) },
        Crosses = new(new(308, 430, 230, 378, Turn: -128), new(54, 430, 132, 378, Turn: -52)) { Head = (0, 4) },
        Peeks = new(new(330, 424, 216, 236, Turn: -112, AtFace: true), Hip) { Lean = -8, Nod = -10, Head = (-10, 2) },
        Bows = new(new(330, 410, 296, 396, Turn: -84), new(60, 436, 150, 380, Palm.Flat, 60)) { Lean = 9, Nod = 12, Head = (10, 16), Shoulders = 6 },
        Prays = new(new(338, 420, 316, 344, Turn: -88), new(64, 440, 164, 366, Palm.Flat, 4)) { Nod = 6, Head = (0, 6) },
        Burdened = new(new(316, 430, 240, 344, Palm.Fist, -30), Hidden) { Lean = 11, Nod = 4, Head = (12, 22), Shoulders = 6 },
        Dainty = new(new(340, 380, 304, 292, Turn: -80), new(92, 436, 262, 392, Palm.Pinch, 60)) { Lean = -7, Nod = -9, Head = (-10, 0), Shoulders = -8 },
        Dares = new(new(320, 436, 226, 424, Turn: -48), Hip) { Lean = 5, Nod = -6, Shoulders = 8, Head = (-4, 4), Tool = 1.45f },
        LooksUp = new(new(342, 376, 302, 290), new(14, 262, 126, 148, Palm.Flat, 66, true)) { Lean = -6, Nod = -19, Head = (-6, 8), Shoulders = -7 },
        Offers = new(new(334, 420, 260, 414, Turn: -170), new(36, 430, 104, 440, Palm.Tray)) { Lean = 6, Nod = 7, Head = (6, 10), Tool = 1.35f },
        Ponders = new(new(320, 436, 272, 430, Turn: -150), new(92, 440, 166, 284, Palm.Point, -8, true))
        { Lean = -3, Nod = 6, Head = (-4, 6), Shoulders = -4 },
        Proud = new(new(332, 398, 256, 444, Palm.Hip, -104), Hip) { Lean = -3, Nod = -8, Shoulders = 3 },
        Measures = new(new(332, 396, 312, 300, Turn: -90), new(26, 380, 70, 270, Palm.Pinch, 10)) { Lean = 5, Nod = 7, At = (0, -8) },
        Strikes = new(new(352, 296, 314, 196, Turn: -104), new(28, 394, 92, 418, Palm.Fist, 40)) { Lean = -8, Nod = 5, Shoulders = -12, Head = (2, 4) },
        Sulks = Hugs with { Lean = -6, Nod = -16, Head = (-8, 4), Shoulders = -6 },
        Taps = new(new(322, 420, 264, 376, Turn: -168), new(44, 424, 122, 392, Palm.Tray)) { Lean = -2, Nod = -3, Shoulders = -3 },
        Warns = new(new(330, 416, 282, 330), new(40, 404, 130, 264, Palm.Flat, 22, true)) { Lean = 6, Nod = -5, Head = (2, 6), Shoulders = -4, Tool = .9f },
        Writes = new(new(342, 400, 286, 356, Turn: 116), new(20, 400, 76, 356, Turn: 64)) { Lean = 3, Nod = 12, Head = (6, 28) },
        Yawns = new(new(322, 400, 236, 280, Turn: -50), new(14, 226, 66, 136, Turn: 0)) { Lean = -5, Nod = -12, Shoulders = 12, Head = (-4, 6) },
        Lights = new(new(304, 430, 250, 390, Turn: -52), new(30, 410, 92, 346, Turn: -96)) { Lean = 4, Shoulders = 4, Nod = -7, Head = (2, 0) },
        Cradles = new(new(322, 414, 304, 328), new(40, 436, 132, 430, Palm.Tray)) { Lean = -3, Shoulders = -5, Nod = -8, Head = (-6, 6) },
        Sees = new(new(336, 430, 213, 193, Turn: -104, AtFace: true), Hip) { Lean = -6, Nod = -6, Head = (-6, 2) },
        Towers = new(new(340, 436, 300, 410, Turn: -84), new(80, 446, 262, 440, Palm.Flat, 60)) { Lean = -4, Nod = 5, Shoulders = -4, Tool = 1.5f },
        Tosses = new(new(350, 344, 302, 262, Turn: -88), Hip) { Lean = -7, Nod = -10, Shoulders = -10, Head = (-8, 4), Tool = 1.35f },
        Passes = new(new(316, 424, 272, 404, Turn: -70), new(14, 372, 70, 300, Palm.Flat, -10)) { Lean = -10, Nod = 8, Shoulders = -5, Head = (-4, 4) },
        Ducks = Still with { Head = (0, 82) },
        Sleeps = new(new(312, 440, 134, 462, Palm.Flat, -80), Hidden)
        { Lean = -22, Nod = -60, Head = (-14, 30), Near = 1.08f, At = (64, 2), Hugged = (44, 432) };

    static void Salt(SKCanvas g)
    {
        for (int i = 0; i < 34; i++) g.Dot(50 + i * 17 % 23 - i * .2f, 262 + i * 5, 2.6f, 2.2f, SKColors.White.Alpha(.95f));
    }

    static void Tea(SKCanvas g)
    {
        g.Brush("M142 214Q212 232 226 404", 12, Ink.Hex("#6A3A24"), .7f, .8f);
        g.Brush("M142 214Q212 232 226 404", 7, Ink.Hex("#B87848"), .7f, .8f);
    }

    /// <summary>Pose of a person. Sleepers sit up when their mood isn't sleepy.</summary>
    public static Posture Of(Look k, Mood? mood = null)
    {
        if (k.Over == Over.Vat && k.Posture != Ducks) return Still;
        if (k.Posture == Sleeps && mood is not (null or Mood.Sleepy)) return Hugs;
        return k.Posture ?? WithTool(k);
    }

    static Posture WithTool(Look k)
    {
        if (k.Off != Tool.None) return Brings;
        if (k.Tool == Tool.None) return Usual(k);
        return Gear.Of(k.Tool).Hold switch
        {
            Hold.Behind => Usual(k),
            Hold.Palm => Carries,
            Hold.Hug => Hugs,
            Hold.Shoulder => Shoulders,
            Hold.Spread => Spreads,
            Hold.Shield => Guards,
            Hold.Yoke => Yoke,
            _ => Shows,
        };
    }

    /// <summary>Pose for people with empty hands.</summary>
    static Posture Usual(Look k) => k.Build is Build.Stout or Build.Giant ? Folds : Proud;
}
