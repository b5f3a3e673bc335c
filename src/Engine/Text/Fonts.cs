using SkiaSharp;

namespace Qelmarch.Engine;

/// <summary>
/// The typefaces by name. A character that a face lacks comes from the ones registered before it, so register the most complete one first. Characters
/// that no face has keep their width, so texts have the same size without fonts.
/// </summary>
public static class Fonts
{
    /// <summary>Size at which characters are measured, for a precise width.</summary>
    const float MeasuredSize = 100;
    const int MostSizes = 300;

    static readonly List<FontFace> Faces = [];
    static readonly Dictionary<(SKTypeface, float), SKFont> BySize = [];
    static readonly FontFace None = new("", null, [], "");

    /// <summary>Changes with each registered face: texts then have to be laid out anew.</summary>
    internal static int Version { get; private set; }

    /// <param name="without">Characters that are taken from the face before it, where they are clearer.</param>
    public static void Register(string name, SKTypeface face, string without = "")
    {
        Faces.RemoveAll(known => known.Name == name);
        Faces.Add(new(name, face, [.. Faces.Select(known => known.Face!).Reverse()], without));
        Version++;
    }

    /// <summary>The face with this name, else the first one.</summary>
    internal static FontFace Get(string name)
    {
        foreach (FontFace face in Faces) if (face.Name == name) return face;
        return Faces.Count > 0 ? Faces[0] : None;
    }

    internal static SKFont Sized(SKTypeface face, float size)
    {
        if (BySize.TryGetValue((face, size), out SKFont? font)) return font;
        if (BySize.Count > MostSizes) BySize.Clear();   // texts that grow pass through many sizes
        return BySize[(face, size)] = new SKFont(face, size)
        {
            Subpixel = true,
            LinearMetrics = true,
            Hinting = SKFontHinting.None,
            Edging = SKFontEdging.Antialias,
        };
    }

    internal static bool TryFind(SKTypeface face, int code, out Glyph glyph)
    {
        SKFont font = Sized(face, MeasuredSize);
        ushort id = font.GetGlyph(code);
        Span<float> width = stackalloc float[1];
        if (id != 0) font.GetGlyphWidths([id], width, []);
        glyph = new(face, id, width[0] / MeasuredSize);
        return id != 0;
    }

    /// <summary>True for Chinese characters and punctuation: they are as wide as high, and lines can break beside them.</summary>
    internal static bool IsWide(int code) => code is >= 0x2E80 and < 0xD7B0 or >= 0xF900 and < 0xFB00 or >= 0xFE30 and < 0xFE50
        or >= 0xFF00 and < 0xFF61 or >= 0x20000 or 0x2014 or 0x2018 or 0x2019 or 0x201C or 0x201D or 0x2026;
}

/// <summary>A character of a face, with its width at size 1.</summary>
internal readonly record struct Glyph(SKTypeface? Face, ushort Id, float Width);

internal sealed class FontFace(string name, SKTypeface? face, SKTypeface[] fallbacks, string without)
{
    readonly Dictionary<int, Glyph> glyphs = [];

    public string Name => name;
    public SKTypeface? Face => face;

    public Glyph this[int code] => glyphs.TryGetValue(code, out Glyph glyph) ? glyph : glyphs[code] = Find(code);

    Glyph Find(int code)
    {
        Glyph glyph;
        if (face != null && (code > char.MaxValue || !without.Contains((char)code)) && Fonts.TryFind(face, code, out glyph)) return glyph;
        foreach (SKTypeface other in fallbacks) if (Fonts.TryFind(other, code, out glyph)) return glyph;
        if (SKFontManager.Default.MatchCharacter(code) is { } system && Fonts.TryFind(system, code, out glyph)) return glyph;
        return new(null, 0, Fonts.IsWide(code) ? 1 : .5f);
    }
}
