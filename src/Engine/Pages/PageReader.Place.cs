using System.Globalization;
using System.Numerics;

namespace Qelmarch.Engine;

internal sealed partial class PageReader
{
    /// <summary>
    /// Reads where an object lies in its parent, and returns its size. `box` is written as in the designs: left, top, width, height, y down.
    /// Templates, whose size depends on their use, place their parts by `at`, from the corner, edge or middle that `hold` names: x, y, width, height.
    /// Without either, the object covers its parent.
    /// </summary>
    Vector2 Place(PagePlace place, List<PageAttribute> given, Vector2 room, bool isPage)
    {
        if (Find(given, "pivot") is { } pivot) place.Pivot = Pair(pivot);
        if (Find(given, "turn") is { } turn) place.Angle = Number(turn);
        if (Find(given, "scale") is { } scale) place.Scale = scale.Value.Contains(',') ? Pair(scale) : new(Number(scale));

        Vector4? box = Find(given, "box") is { } written ? Four(written) : null;
        Vector4? at = Find(given, "at") is { } held ? Four(held) : null;
        if (Find(given, "hold") is { Value.Length: > 0 } hold) (place.AnchorMin, place.AnchorMax) = Anchors(hold);
        else if (isPage || box == null && at == null) (place.AnchorMin, place.AnchorMax) = (Vector2.Zero, Vector2.One);
        else place.AnchorMin = place.AnchorMax = new(.5f);

        return at is { } point ? PlaceAt(place, point, room) : PlaceBox(place, box ?? new(0, 0, room.X, room.Y), room);
    }

    /// <summary>
    /// The object's own corner or middle lies on that of the parent, moved by x and y. On a stretched side, the size is the difference to the
    /// parent's.
    /// </summary>
    static Vector2 PlaceAt(PagePlace place, Vector4 at, Vector2 room)
    {
        Vector2 size = new(at.Z, at.W), held = (place.AnchorMin + place.AnchorMax) / 2;
        place.Size = size;
        place.Position = new Vector2(at.X, -at.Y) + size * (place.Pivot - held);
        return size + (place.AnchorMax - place.AnchorMin) * room;
    }

    static Vector2 PlaceBox(PagePlace place, Vector4 box, Vector2 room)
    {
        Vector2 size = new(box.Z, box.W), low = new(box.X, room.Y - box.Y - box.W), stretch = place.AnchorMax - place.AnchorMin;
        place.Size = size - stretch * room;
        place.Position = low + size * place.Pivot - room * (place.AnchorMin + stretch * place.Pivot);
        return size;
    }

    /// <summary>
    /// The part of the parent that the object keeps its distance to when the parent's size changes: the middle, unless `hold` says otherwise.
    /// </summary>
    (Vector2 Min, Vector2 Max) Anchors(PageAttribute hold)
    {
        (Vector2 min, Vector2 max) = (new(.5f), new(.5f));
        foreach (string word in hold.Value.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            switch (word)
            {
                case "left": min.X = max.X = 0; break;
                case "right": min.X = max.X = 1; break;
                case "bottom": min.Y = max.Y = 0; break;
                case "top": min.Y = max.Y = 1; break;
                case "wide": (min.X, max.X) = (0, 1); break;
                case "tall": (min.Y, max.Y) = (0, 1); break;
                case "fill": (min, max) = (Vector2.Zero, Vector2.One); break;
                // A share of the height, for objects in a column that are to keep even distances.
                case var part when float.TryParse(part, CultureInfo.InvariantCulture, out float up): min.Y = max.Y = up; break;
                default: Fault(hold, $"hold takes left, right, top, bottom, wide, tall, fill and a part of the height, not \"{word}\""); break;
            }
        }
        return (min, max);
    }

    float Number(PageAttribute attribute) => Numbers(attribute, 1) is [var number] ? number : 0;
    Vector2 Pair(PageAttribute attribute) => Numbers(attribute, 2) is { } pair ? new(pair) : default;
    Vector4? Four(PageAttribute attribute) => Numbers(attribute, 4) is { } four ? new(four) : null;

    float[]? Numbers(PageAttribute attribute, int count)
    {
        string[] parts = attribute.Value.Split(',');
        float[] numbers = new float[count];
        bool fits = parts.Length == count;
        for (int i = 0; fits && i < count; i++) fits = float.TryParse(parts[i], CultureInfo.InvariantCulture, out numbers[i]);
        if (fits) return numbers;
        Fault(attribute, $"{attribute.Name} takes {count} number{(count > 1 ? "s with commas" : "")}, not \"{attribute.Value}\"");
        return null;
    }
}
