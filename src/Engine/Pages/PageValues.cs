/*
 * Turns attribute text into a setting's value in two stages. Read picks a reader by the setting's
 * type and either returns the value at once, throws a FormatException for text that can't fit, or
 * returns a LateValue. The LateValue is called later with the owning object, when the tree and the
 * assets can be searched. A miss at that stage goes to the complain callback and doesn't throw.
 */
using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Engine;

/// <summary>A value that depends on the finished page or on assets, and is found when the page is made.</summary>
internal delegate object? LateValue(SceneObject owner, Action<string> complain);

/// <summary>Turns the text of an attribute into the value of a setting.</summary>
internal static class PageValues
{
    static readonly Dictionary<Type, Func<string, object>> Simple = new()
    {
        [typeof(bool)] = static text => text switch { "yes" => true, "no" => false, _ => throw new FormatException("takes yes or no") },
        [typeof(int)] = static text => Whole(text),
        [typeof(float)] = static text => Number(text),
        [typeof(Vector2)] = static text => new Vector2(Numbers(text, 2)),
        [typeof(Vector3)] = static text => new Vector3(Numbers(text, 3)),
        [typeof(SKRect)] = static text => Rect(Numbers(text, 4)),
        [typeof(IClips)] = static text => new BundleClips(text),
    };

    /// <exception cref="FormatException">The text isn't a value for this setting. The message says what is.</exception>
    public static object? Read(Type type, string text, PageKit kit)
    {
        // A float? setting takes the same text as a float. Empty text doesn't stand for null
        // there: it is refused as a number.
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (Simple.TryGetValue(type, out Func<string, object>? read)) return read(text);
        if (type == typeof(string)) return text.StartsWith('@') ? Text(text) : text.Replace("\\n", "\n").Replace("\\t", "\t");
        if (type == typeof(SKColor)) return Colour(text, kit);
        if (type.IsEnum) return Choice(type, text);
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>)) return List(type, text, kit);

        bool isReference = type == typeof(SceneObject) || type.IsSubclassOf(typeof(Component));
        bool isAsset = type == typeof(Sprite) || type == typeof(SoundClip);
        if (!isReference && !isAsset) throw new FormatException($"can't be written in a page ({type.Name})");
        // Empty text clears a reference, picture or sound without a complaint.
        if (text == "") return null;
        if (isReference) return Reference(type, text);
        // Without a HasAsset check the comparison is null == false, which is not true, so a wrong
        // name passes here and is only complained about when the LateValue runs.
        if (PageWords.HasAsset?.Invoke(text) == false) throw new FormatException("there is no such picture or sound");
        return type == typeof(Sprite) ? Picture(text) : Sound(text);
    }

    static object Choice(Type type, string text) => Enum.TryParse(type, text, ignoreCase: true, out object? value) ? value
        : throw new FormatException($"takes {string.Join(", ", Enum.GetNames(type))}");

    static object List(Type type, string text, PageKit kit)
    {
        Type element = type.GetGenericArguments()[0];
        // Items are read now, so a malformed one throws at once: "0,0; 1,0" gives two vectors. An
        // item may itself be a LateValue.
        List<object?> values = [.. text.Split(';').Select(item => Read(element, item.Trim(), kit))];
        return new LateValue((owner, complain) =>
        {
            // Created inside the delegate, so that each call gets a list of its own. A late item
            // that isn't found is added as null, which keeps the places of the others.
            var list = (System.Collections.IList)Activator.CreateInstance(type)!;
            foreach (object? value in values) list.Add(value is LateValue late ? late(owner, complain) : value);
            return list;
        });
    }

    static LateValue Text(string id) => (_, complain) => Found(PageLoader.Text?.Invoke(id[1..]), $"There is no text {id}", complain) ?? "";

    static LateValue Picture(string path) => (_, complain) => Found(Assets.Sprite(path), $"There is no picture \"{path}\"", complain);

    static LateValue Sound(string path) => (_, complain) => Found(Assets.Sound(path), $"There is no sound \"{path}\"", complain);

    /// <summary>An object by its path below the element. "." is the element itself, "^name" an object above or beside it.</summary>
    static LateValue Reference(Type type, string path) => (owner, complain) =>
    {
        SceneObject? found = path switch
        {
            "." => owner,
            ['^', .. string name] => Above(owner, name),
            _ => owner.Find(path),
        };
        // The first component that is of the type or derives from it is taken.
        object? part = type == typeof(SceneObject) ? found : found?.Components.FirstOrDefault(type.IsInstanceOfType);
        return Found(part, $"There is no {type.Name} at \"{path}\"", complain);
    };

    static SceneObject? Above(SceneObject from, string path)
    {
        // Starts at the parent and climbs, trying each ancestor's own name before what lies below
        // it, so the nearest match wins.
        for (SceneObject? at = from.Parent; at != null; at = at.Parent)
            if ((at.Name == path ? at : at.Find(path)) is { } found) return found;
        return null;
    }

    static T? Found<T>(T? value, string fault, Action<string> complain)
    {
        if (value == null) complain(fault);
        return value;
    }

    static SKColor Colour(string text, PageKit kit)
    {
        // Names from the kit go first and are replaced once: a name that stands for another name
        // isn't followed.
        if (kit.Colours.TryGetValue(text, out string? named)) text = named;
        return SKColor.TryParse(text, out SKColor colour) ? colour : throw new FormatException("is no colour");
    }

    /// <summary>
    /// The last two are edges, not a size: "10,20,30,50" is 20 wide and 30 high.
    /// </summary>
    static SKRect Rect(float[] sides) => new(sides[0], sides[1], sides[2], sides[3]);

    static int Whole(string text) => int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int number) ? number
        : throw new FormatException("takes a whole number");

    static float Number(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out float number) ? number
        : throw new FormatException("takes a number");

    static float[] Numbers(string text, int count)
    {
        // Spaces after commas are fine, as Number allows them, but a trailing comma leaves an
        // empty item, which is refused.
        float[] numbers = [.. text.Split(',').Select(Number)];
        return numbers.Length == count ? numbers : throw new FormatException($"takes {count} numbers with commas");
    }
}
