using System.Globalization;
using SkiaSharp;

namespace Qelmarch.Engine;

/// <summary>Colours as texts and pages write them: "#RRGGBB", "#RRGGBBAA" or a name.</summary>
public static class Colours
{
    static readonly Dictionary<string, SKColor> names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["white"] = SKColors.White, ["black"] = SKColors.Black, ["grey"] = SKColors.Gray, ["gray"] = SKColors.Gray, ["silver"] = SKColors.Silver,
        ["red"] = SKColors.Red, ["green"] = new(0, 128, 0), ["lime"] = SKColors.Lime, ["blue"] = SKColors.Blue, ["lightblue"] = SKColors.LightBlue,
        ["yellow"] = SKColors.Yellow, ["orange"] = SKColors.Orange, ["purple"] = SKColors.Purple, ["magenta"] = SKColors.Magenta, ["cyan"] = SKColors.Cyan,
        ["brown"] = SKColors.Brown, ["clear"] = SKColors.Transparent,
    };

    public static bool TryParse(ReadOnlySpan<char> text, out SKColor colour)
    {
        text = text.Trim().Trim('"');
        if (!text.StartsWith("#")) return names.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(text, out colour);
        colour = default;
        ReadOnlySpan<char> digits = text[1..];
        if (digits.Length is not (6 or 8) || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, null, out uint value)) return false;
        if (digits.Length == 6) value = value << 8 | 255;
        colour = new((byte)(value >> 24), (byte)(value >> 16), (byte)(value >> 8), (byte)value);
        return true;
    }
}
