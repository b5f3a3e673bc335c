using System.Collections.Concurrent;
using System.Reflection;

namespace Qelmarch.Engine;

/// <summary>Which words a page may use: every component by its class name, every setting by its name, in any case.</summary>
public static class PageWords
{
    static readonly Dictionary<string, Type> Components = [];
    static readonly ConcurrentDictionary<Type, Dictionary<string, Setting>> SettingsByType = [];

    static PageWords() => Know(typeof(PageWords).Assembly);

    /// <summary>Lets pages use the components of another assembly.</summary>
    public static void Know(Assembly assembly)
    {
        foreach (Type type in assembly.GetTypes())
            if (type.IsSubclassOf(typeof(Component)) && !type.IsAbstract && !type.IsGenericTypeDefinition) Components[type.Name] = type;
    }

    /// <summary>Whether there is a picture or a sound of that name. Null: whoever makes the page finds out.</summary>
    public static Func<string, bool>? HasAsset { get; set; }

    internal static Type? Component(string name) => Components.GetValueOrDefault(name);

    /// <summary>Any thread may ask.</summary>
    internal static Setting? Setting(Type type, string name) =>
        SettingsByType.GetOrAdd(type, static type => Settings.Of(type).ToDictionary(s => s.Name, StringComparer.OrdinalIgnoreCase)).GetValueOrDefault(name);
}
