using System.Globalization;
using System.Numerics;
using System.Reflection;
using SkiaSharp;

namespace Qelmarch.Engine;

/// <summary>Which words a page may use: every component by its class name, every setting by its name, in any case.</summary>
public static class PageWords
{
    static readonly Dictionary<string, Type> components = [];
    static readonly Dictionary<Type, Dictionary<string, Setting>> settings = [];

    static PageWords() => Know(typeof(PageWords).Assembly);

    /// <summary>Lets pages use the components of another assembly.</summary>
    public static void Know(Assembly assembly)
    {
        foreach (Type type in assembly.GetTypes()) if (type.IsSubclassOf(typeof(Component)) && !type.IsAbstract && !type.IsGenericTypeDefinition) components[type.Name] = type;
    }

    internal static Type? Component(string name) => components.GetValueOrDefault(name);

    internal static Setting? Setting(Type type, string name)
    {
        if (!settings.TryGetValue(type, out Dictionary<string, Setting>? known))
            settings[type] = known = Settings.Of(type).ToDictionary(s => s.Name, StringComparer.OrdinalIgnoreCase);
        return known.GetValueOrDefault(name);
    }
}

/// <summary>A value that depends on the finished page or on assets: worked out when the page is made.</summary>
internal delegate object? LateValue(SceneObject owner, Action<string> complain);

/// <summary>From the text of an attribute to the value of a setting.</summary>
internal static class PageValues
{
    /// <exception cref="FormatException">With what the setting takes, when the text means nothing.</exception>
    public static object? Read(Type type, string text, PageKit kit)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string)) return text.StartsWith('@') ? Text(text) : text.Replace("\\n", "\n").Replace("\\t", "\t");
        if (type == typeof(bool)) return text switch { "yes" => true, "no" => false, _ => throw new FormatException("takes yes or no") };
        if (type == typeof(float)) return Number(text);
        if (type == typeof(int)) return int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int whole) ? whole : throw new FormatException("takes a whole number");
        if (type.IsEnum) return Enum.TryParse(type, text, ignoreCase: true, out object? value) ? value : throw new FormatException($"takes {string.Join(", ", Enum.GetNames(type))}");
        if (type == typeof(SKColor)) return Colour(text, kit);
        if (type == typeof(Vector2)) return Numbers(text, 2) is var pair ? new Vector2(pair[0], pair[1]) : null;
        if (type == typeof(Vector3)) return Numbers(text, 3) is var three ? new Vector3(three[0], three[1], three[2]) : null;
        if (type == typeof(SKRect)) return Numbers(text, 4) is var four ? new SKRect(four[0], four[1], four[2], four[3]) : null;
        if (type == typeof(Sprite)) return text == "" ? null : new LateValue((_, complain) => Found(Assets.Sprite(text), $"There is no picture \"{text}\"", complain));
        if (type == typeof(IClips)) return new BundleClips(text);
        if (type == typeof(SceneObject) || type.IsSubclassOf(typeof(Component))) return text == "" ? null : new LateValue((owner, complain) => Reference(owner, type, text, complain));
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>)) return List(type, text, kit);
        throw new FormatException($"can't be written in a page ({type.Name})");
    }

    static object List(Type type, string text, PageKit kit)
    {
        Type element = type.GetGenericArguments()[0];
        List<object?> values = [.. text.Split(';').Select(item => Read(element, item.Trim(), kit))];
        return new LateValue((owner, complain) =>
        {
            var list = (System.Collections.IList)Activator.CreateInstance(type)!;
            foreach (object? value in values) list.Add(value is LateValue late ? late(owner, complain) : value);
            return list;
        });
    }

    static LateValue Text(string id) => (_, complain) => Found(PageLoader.Text?.Invoke(id[1..]), $"There is no text {id}", complain) ?? "";

    /// <summary>A path below the element itself; "." is the element, "^name" somebody further up or beside.</summary>
    static object? Reference(SceneObject owner, Type type, string path, Action<string> complain)
    {
        SceneObject? found = path == "." ? owner : path[0] == '^' ? Above(owner, path[1..]) : owner.Find(path);
        object? part = type == typeof(SceneObject) ? found : found?.Components.FirstOrDefault(type.IsInstanceOfType);
        return Found(part, $"There is no {type.Name} at \"{path}\"", complain);
    }

    static SceneObject? Above(SceneObject from, string path)
    {
        for (SceneObject? at = from.Parent; at != null; at = at.Parent) if ((at.Name == path ? at : at.Find(path)) is { } found) return found;
        return null;
    }

    static T? Found<T>(T? value, string fault, Action<string> complain)
    {
        if (value == null) complain(fault);
        return value;
    }

    static SKColor Colour(string text, PageKit kit)
    {
        if (kit.Colours.TryGetValue(text, out string? named)) text = named;
        return SKColor.TryParse(text, out SKColor colour) ? colour : throw new FormatException("is no colour");
    }

    static float Number(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out float number) ? number : throw new FormatException("takes a number");

    static float[] Numbers(string text, int count)
    {
        float[] numbers = [.. text.Split(',').Select(Number)];
        return numbers.Length == count ? numbers : throw new FormatException($"takes {count} numbers with commas");
    }
}
