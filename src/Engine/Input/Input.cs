using System.Numerics;

namespace Qelmarch.Engine;

/// <summary>
/// Pointer, wheel and keys. The host reports what happens between frames; the game sees one step of each button a frame, so a
/// click that begins and ends between two frames is still a press and then a release.
/// </summary>
public static class Input
{
    readonly record struct Step(int Button, bool Down, Vector2 At);

    static readonly Queue<Step> steps = new();
    static readonly Queue<string> typed = new();
    static readonly Queue<KeyPress> keys = new();
    static readonly bool[] held = new bool[3], pressed = new bool[3], released = new bool[3];
    static Vector2 latest;
    static float wheel;

    // What the host reports. Points are pixels from the lower left corner of the window.
    public static void Move(Vector2 to) => latest = to;

    public static void Button(int button, bool down, Vector2 at)
    {
        latest = at;
        steps.Enqueue(new(button, down, at));
    }

    /// <summary>The wheel, upwards positive.</summary>
    public static void Turn(float lines) => wheel += lines;
    public static void Type(string text) => typed.Enqueue(text);
    public static void Press(KeyPress key) => keys.Enqueue(key);
    /// <summary>What an input method is still composing; empty when it is done.</summary>
    public static void Compose(string text, int cursor) => Composition = (text, cursor);

    // What the game sees in this frame.
    public static Vector2 Pointer { get; private set; }
    /// <summary>Lines turned in this frame, up is positive.</summary>
    public static float Wheel { get; private set; }
    public static bool Held(int button) => held[button];
    public static bool Pressed(int button) => pressed[button];
    public static bool Released(int button) => released[button];
    public static (string Text, int Cursor) Composition { get; private set; } = ("", 0);

    /// <summary>Somebody wants text: the host shows the input method at this place (pixels: left, bottom, width, height).</summary>
    public static Vector4? TextArea { get; set; }

    /// <summary>
    /// The held left button is the one touch: it is there from the frame of the press to the frame of the release, both included.
    /// </summary>
    public static bool HasTouch => held[0] || pressed[0] || released[0];

    /// <summary>Where the touch is; (0, 0) without one.</summary>
    public static Vector2 PointPosition => HasTouch ? Pointer : Vector2.Zero;

    internal static bool TryReadText(out string text) => typed.TryDequeue(out text!);
    internal static bool TryReadKey(out KeyPress key) => keys.TryDequeue(out key);

    internal static void BeginFrame()
    {
        Array.Clear(pressed);
        Array.Clear(released);
        (Wheel, wheel) = (wheel, 0);
        Pointer = latest;
        Span<bool> seen = stackalloc bool[held.Length];
        while (steps.TryPeek(out Step step) && !seen[step.Button])
        {
            steps.Dequeue();
            seen[step.Button] = true;
            Pointer = step.At;
            if (held[step.Button] == step.Down) continue;
            held[step.Button] = step.Down;
            (step.Down ? pressed : released)[step.Button] = true;
        }
    }

    /// <summary>What nobody wanted in this frame is forgotten.</summary>
    internal static void EndFrame()
    {
        typed.Clear();
        keys.Clear();
    }

    internal static void Reset()
    {
        steps.Clear();
        EndFrame();
        Array.Clear(held);
        (latest, wheel, Composition, TextArea) = (default, 0, ("", 0), null);
        BeginFrame();
    }
}
