using SkiaSharp;

namespace Qelmarch.Engine;

/// <summary>Colours as texts and pages write them: "#RRGGBB", "#AARRGGBB" or a name.</summary>
public static class Colours
{
    static readonly Dictionary<string, SKColor> Names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["white"] = SKColors.White,
        ["black"] = SKColors.Black,
        ["grey"] = SKColors.Gray,
        ["gray"] = SKColors.Gray,
        ["silver"] = SKColors.Silver,
        ["red"] = SKColors.Red,
        ["green"] = new(0, 128, 0),
        ["lime"] = SKColors.Lime,
        ["blue"] = SKColors.Blue,
        ["lightblue"] = SKColors.LightBlue,
        ["yellow"] = SKColors.Yellow,
        ["orange"] = SKColors.Orange,
        ["purple"] = SKColors.Purple,
        ["magenta"] = SKColors.Magenta,
        ["cyan"] = SKColors.Cyan,
        ["brown"] = SKColors.Brown,
        ["clear"] = SKColors.Transparent,
    };

    /// <summary>Light enough to be read where light text stands; the hue stays.</summary>
    public static SKColor Readable(this SKColor colour, SKColor beside)
    {
        const float Enough = 128;
        float light = Light(colour);
        if (light >= Enough || Light(beside) < Enough) return colour;
        float white = (Enough - light) / (byte.MaxValue - light);
        return new(Mixed(colour.Red), Mixed(colour.Green), Mixed(colour.Blue), colour.Alpha);

        byte Mixed(byte part) => (byte)(part + (byte.MaxValue - part) * white);
        static float Light(SKColor of) => .2126f * of.Red + .7152f * of.Green + .0722f * of.Blue;
    }

    public static bool TryParse(ReadOnlySpan<char> text, out SKColor colour)
    {
        text = text.Trim().Trim('"');
        if (text.StartsWith("#")) return SKColor.TryParse(text, out colour);
        return Names.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(text, out colour);
    }
}
