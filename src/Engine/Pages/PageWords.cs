using System.Reflection;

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
        foreach (Type type in assembly.GetTypes())
            if (type.IsSubclassOf(typeof(Component)) && !type.IsAbstract && !type.IsGenericTypeDefinition) components[type.Name] = type;
    }

    internal static Type? Component(string name) => components.GetValueOrDefault(name);

    internal static Setting? Setting(Type type, string name)
    {
        if (!settings.TryGetValue(type, out Dictionary<string, Setting>? known))
            settings[type] = known = Settings.Of(type).ToDictionary(s => s.Name, StringComparer.OrdinalIgnoreCase);
        return known.GetValueOrDefault(name);
    }
}
