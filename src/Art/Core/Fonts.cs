using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>
/// The three typefaces. Body and bold hold every character a player may type; the brush holds only the common 6,763, so
/// whoever writes with it must fall back to bold for the others.
/// </summary>
public static class Fonts
{
    public static SKTypeface Body { get; } = Load("body.ttf");
    public static SKTypeface Bold { get; } = Load("bold.ttf");
    public static SKTypeface Brush { get; } = Load("brush.ttf");

    static SKTypeface Load(string file) => SKTypeface.FromFile(Assets.Find(file)) ?? throw new InvalidDataException($"{file} is no font.");
}
