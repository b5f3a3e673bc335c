using System.Collections.Concurrent;
using System.Reflection;

namespace Qelmarch.Engine;

/// <summary>The components and settings that pages can use, by the names of their classes and members. Settings can be written in any case.</summary>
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

    /// <summary>True when there is a picture or sound of this name. Null: it is only found out when the page is made.</summary>
    public static Func<string, bool>? HasAsset { get; set; }

    internal static Type? Component(string name) => Components.GetValueOrDefault(name);

    /// <summary>Can be called from any thread.</summary>
    internal static Setting? Setting(Type type, string name) =>
        SettingsByType.GetOrAdd(type, static type => Settings.Of(type).ToDictionary(s => s.Name, StringComparer.OrdinalIgnoreCase)).GetValueOrDefault(name);
}
