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

    public static bool TryParse(ReadOnlySpan<char> text, out SKColor colour)
    {
        text = text.Trim().Trim('"');
        if (text.StartsWith("#")) return SKColor.TryParse(text, out colour);
        return Names.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(text, out colour);
    }
}
