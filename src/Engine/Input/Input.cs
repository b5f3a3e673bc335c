using System.Numerics;

namespace Qelmarch.Engine;

/// <summary>
/// Pointer, wheel and keyboard. The host reports events between frames; the game sees one step of each button a frame, so that a quick click is still
/// a press and then a release.
/// </summary>
public static class Input
{
    readonly record struct Step(int Button, bool Down, Vector2 At, double Seen);

    static readonly Queue<Step> Steps = new();
    static readonly Queue<string> Typed = new();
    static readonly Queue<KeyPress> Keys = new();
    static readonly bool[] HeldButtons = new bool[3], PressedButtons = new bool[3], ReleasedButtons = new bool[3];
    static Vector2 latest;
    static float wheel;

    // Called by the host. Points are pixels from the lower left corner of the window.
    public static void Move(Vector2 to) => latest = to;

    public static void Button(int button, bool down, Vector2 at)
    {
        latest = at;
        Steps.Enqueue(new(button, down, at, Clock.SinceStart));
    }

    /// <summary>Turns the wheel; up is positive.</summary>
    public static void Turn(float lines) => wheel += lines;
    public static void Type(string text) => Typed.Enqueue(text);
    public static void Press(KeyPress key) => Keys.Enqueue(key);
    /// <summary>Direction of the held arrow keys, from -1 to 1; up and right are positive.</summary>
    public static Vector2 Arrows { get; set; }
    /// <summary>Text that an input method is still composing; empty when it is done.</summary>
    public static void Compose(string text, int cursor) => Composition = (text, cursor);

    // What the game sees in this frame.
    public static Vector2 Pointer { get; private set; }
    /// <summary>Lines turned in this frame, up is positive.</summary>
    public static float Wheel { get; private set; }
    public static bool Held(int button) => HeldButtons[button];
    public static bool Pressed(int button) => PressedButtons[button];
    public static bool Released(int button) => ReleasedButtons[button];
    /// <summary>Time of the frame that the player saw when the last button was pressed. After slow frames, presses wait for their turn.</summary>
    internal static double SeenAtPress { get; private set; }
    public static (string Text, int Cursor) Composition { get; private set; } = ("", 0);

    /// <summary>
    /// Place of the text field that is typed into, where the host shows the input method, in pixels: left, bottom, width, height. Null: no text is
    /// wanted.
    /// </summary>
    public static Vector4? TextArea { get; set; }

    /// <summary>True from the frame in which the left button is pressed to the frame in which it is released, both included.</summary>
    public static bool HasTouch => HeldButtons[0] || PressedButtons[0] || ReleasedButtons[0];

    /// <summary>Where the touch is; (0, 0) without one.</summary>
    public static Vector2 PointPosition => HasTouch ? Pointer : Vector2.Zero;

    internal static bool TryReadText(out string text) => Typed.TryDequeue(out text!);
    internal static bool TryReadKey(out KeyPress key) => Keys.TryDequeue(out key);

    internal static void BeginFrame()
    {
        Array.Clear(PressedButtons);
        Array.Clear(ReleasedButtons);
        Wheel = wheel;
        wheel = 0;
        Pointer = latest;
        Span<bool> seen = stackalloc bool[HeldButtons.Length];
        while (Steps.TryPeek(out Step step) && !seen[step.Button])
        {
            Steps.Dequeue();
            seen[step.Button] = true;
            Pointer = step.At;
            if (HeldButtons[step.Button] == step.Down) continue;
            HeldButtons[step.Button] = step.Down;
            if (step.Down) SeenAtPress = step.Seen;
            (step.Down ? PressedButtons : ReleasedButtons)[step.Button] = true;
        }
    }

    /// <summary>Forgets the text and keys that nothing has read in this frame.</summary>
    internal static void EndFrame()
    {
        Typed.Clear();
        Keys.Clear();
    }

    internal static void Reset()
    {
        Steps.Clear();
        EndFrame();
        Array.Clear(HeldButtons);
        latest = Arrows = default;
        wheel = 0;
        Composition = ("", 0);
        TextArea = null;
        BeginFrame();
    }
}
