using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Game;

// Members that only scripts use.
public static partial class Utility
{
    /// <summary>Longest text that ToLower changes letter by letter.</summary>
    const int LongestPlainText = 256;

    static string joined = "";

    /// <summary>The texts of several values as one.</summary>
    [Promised] public static string toString(params object[] values) => string.Concat(values);

    // A text that a script puts together piece by piece

    [Promised] public static void StringBegin() => joined = "";
    [Promised] public static void StringAppend(string text) => joined += text;
    [Promised] public static void StringAppend(int number) => joined += number;
    [Promised] public static string StringEnd() => joined;

    /// <summary>Changes A to Z into small letters, and all other capital letters only in texts of more than 256 characters.</summary>
    [Promised]
    public static string ToLower(string text) => text.Length > LongestPlainText
        ? text.ToLowerInvariant()
        : string.Concat(text.Select(static letter => char.IsAsciiLetterUpper(letter) ? char.ToLowerInvariant(letter) : letter));

    /// <summary>Path of something in a folder.</summary>
    [Promised]
    public static string Combine(string folder, string path) =>
        folder.Length == 0 || folder[^1] is '/' or '\\' ? folder + path : $"{folder}/{path}";

    /// <summary>Ends a path `offset` parts behind a part: "a/b/c/d" with "b" and 1 is "a/b/c". Without that part, the path stays as it is.</summary>
    [Promised]
    public static string GetSubstring(string path, string part, int offset, string separator)
    {
        string[] parts = path.Split(separator);
        int at = Array.IndexOf(parts, part);
        return at < 0 ? path : string.Join(separator, parts.Take(at + offset + 1));
    }

    [Promised] public static string GetApplicationVersion() => Device.Version;

    /// <summary>True for a date that was never set.</summary>
    [Promised] public static bool CheckDateTimeIsNil(DateTime date) => date.Year == 1;

    // Distances. The game is flat, so most of them leave out the depth.

    [Promised] public static bool equal(Vector3 a, Vector3 b) => equalZero(a.X - b.X) && equalZero(a.Y - b.Y) && equalZero(a.Z - b.Z);
    [Promised] public static float GetVectorLength(Vector3 way) => MathF.Sqrt(GetVectorSquareLengthXY(default, way));
    [Promised] public static float GetVectorLengthXY(Vector3 a, Vector3 b) => GetVectorLength(b - a);
    [Promised] public static float GetVectorSquareLengthXY(Vector3 a, Vector3 b) => Square(b.X - a.X) + Square(b.Y - a.Y);
    [Promised] public static float GetVectorLengthXZ(Vector3 a, Vector3 b) => MathF.Sqrt(GetVectorSquareLengthXZ(a, b));
    [Promised] public static float GetVectorSquareLengthXZ(Vector3 a, Vector3 b) => Square(b.X - a.X) + Square(b.Z - a.Z);

    static float Square(float length) => length * length;

    /// <summary>Place in the world of a point of the screen, in pixels from the lower left corner.</summary>
    /// <param name="page">Any part of the interface: all of it lies in one plane.</param>
    [Promised] public static Vector3 UICam2World(Component page, Vector3 point) => new(Camera.Interface!.ToWorld(new(point.X, point.Y)), 0);

    // Pictures by their paths, such as "uis/uiatlas/qian-1"

    /// <summary>Shows another picture; with an empty path or an unknown name none.</summary>
    [Promised]
    public static void LoadUITextrue(Image? image, string path)
    {
        UnloadUITextrue(image);
        if (image != null && path.Length > 0 && Assets.Sprite(path) is { } picture) image.Sprite = picture;
    }

    /// <summary>Shows the picture `name` of a bundle; none when one of the two is empty.</summary>
    [Promised]
    public static void LoadUITextrue(Image? image, string bundle, string name) =>
        LoadUITextrue(image, bundle.Length > 0 && name.Length > 0 ? $"{bundle}/{name}" : "");

    [Promised] public static void UnloadUITextrue(Image? image) => image?.Play(null);

    /// <summary>Blackens a picture, or shows its colours again.</summary>
    [Promised]
    public static void TurnUI2Gray(Image? image, bool on)
    {
        if (image != null) image.Colour = on ? SKColors.Black : SKColors.White;
    }

    /// <summary>Blackens a picture but for a trace of its colours, or shows them again.</summary>
    [Promised]
    public static void TurnUI2Black(Image? image, bool on)
    {
        if (image != null) image.Colour = on ? new SKColor(1, 1, 1) : SKColors.White;
    }
}
