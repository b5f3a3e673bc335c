using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>
/// The three typefaces. Body and bold have every character that a player may type. Brush has only the 6,763 common ones: text in it
/// must fall back to bold for the others.
/// </summary>
public static class Fonts
{
    public static SKTypeface Body { get; } = Load("body.ttf");
    public static SKTypeface Bold { get; } = Load("bold.ttf");
    public static SKTypeface Brush { get; } = Load("brush.ttf");

    static SKTypeface Load(string file) => SKTypeface.FromFile(Assets.Find(file)) ?? throw new InvalidDataException($"{file} is no font.");
}
