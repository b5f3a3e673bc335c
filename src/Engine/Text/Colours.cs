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

    static readonly SKColor Paper = new(232, 210, 168);

    /// <summary>Makes a colour lighter and calmer when it stands in light text, so that it can be read and doesn't glare. Its hue stays.</summary>
    public static SKColor Readable(this SKColor colour, SKColor beside)
    {
        // Brightness from 0 to 255 with which text can be read, vividness that doesn't glare, and the largest share of paper mixed into vivid colours.
        const float Enough = 150, Calm = 110, MostPaper = .46f;
        if (Light(beside) < Enough) return colour;
        float vividness = Math.Max(colour.Red, Math.Max(colour.Green, colour.Blue)) - Math.Min(colour.Red, Math.Min(colour.Green, colour.Blue));
        SKColor calm = colour.Towards(Paper, Math.Clamp((vividness - Calm) / (byte.MaxValue - Calm), 0, 1) * MostPaper);
        float light = Light(calm);
        return light >= Enough ? calm : calm.Towards(SKColors.White, (Enough - light) / (byte.MaxValue - light));

        static float Light(SKColor of) => .2126f * of.Red + .7152f * of.Green + .0722f * of.Blue;
    }

    /// <summary>The colour as it looks in light of another colour.</summary>
    public static SKColor Times(this SKColor colour, SKColor light)
    {
        return new(Part(colour.Red, light.Red), Part(colour.Green, light.Green), Part(colour.Blue, light.Blue), colour.Alpha);
        static byte Part(byte of, byte lit) => (byte)(of * lit / byte.MaxValue);
    }

    static SKColor Towards(this SKColor from, SKColor to, float share) =>
        new(Mixed(from.Red, to.Red, share), Mixed(from.Green, to.Green, share), Mixed(from.Blue, to.Blue, share), from.Alpha);

    static byte Mixed(byte from, byte to, float share) => (byte)(from + (to - from) * share);

    public static bool TryParse(ReadOnlySpan<char> text, out SKColor colour)
    {
        text = text.Trim().Trim('"');
        if (text.StartsWith("#")) return SKColor.TryParse(text, out colour);
        return Names.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(text, out colour);
    }
}
