using System.Collections.Concurrent;
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>
/// Icons of items and buttons. Each thing has colours of its own around the one that is asked for. A name can end in a sign: "book-扁"
/// is a book with that title, "spark-三" the third of ten.
/// </summary>
static class Things
{
    static readonly Dictionary<string, Action<Pencil, SKColor>> Plain = new(
        [.. Meals.All, .. Remedies.All, .. Writings.All, .. Boxes.All, .. Metals.All, .. Benchware.All, .. Jewels.All, .. Garments.All, .. Carried.All,
            .. Gifts.All, .. Emblems.All]);
    static readonly Dictionary<string, Action<Pencil, SKColor, char>> Signed = new(
        [.. Writings.Signed, .. Remedies.Signed, .. Boxes.Signed, .. Emblems.Signed, .. Jewels.Signed]);

    /// <summary>Area of each thing in its own measures, by which it is fitted into its icon.</summary>
    static readonly ConcurrentDictionary<string, SKRect> Rooms = [];

    public static IEnumerable<string> Names => Plain.Keys;

    public static Action<Pencil, SKColor>? Find(string name)
    {
        if (Plain.TryGetValue(name, out var draw)) return draw;
        if (name is [.. var kind, '-', var sign] && Signed.TryGetValue(kind, out var write)) return (p, c) => write(p, c, sign);
        return null;
    }

    /// <summary>Draws a thing around (x, y), as large as others of this size in pixels. Long things may be longer than that.</summary>
    public static void Draw(SKCanvas g, string name, Action<Pencil, SKColor> draw, float x, float y, float size, SKColor c)
    {
        var room = Rooms.GetOrAdd(name, _ => Extent.Of(new(-150, -150, 150, 150), 1.5f, small => draw(new(small), c), 90));
        float longer = MathF.Max(room.Width, room.Height), shorter = MathF.Min(room.Width, room.Height);
        float scale = size / (longer * .7f + shorter * .3f), line = size * .036f;
        g.At(x - room.MidX * scale, y - room.MidY * scale, () => draw(new(g, line / scale), c), scale);
    }
}
