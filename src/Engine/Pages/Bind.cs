using System.Reflection;

namespace Qelmarch.Engine;

/// <summary>
/// A field of a view that stands for a control of its page: by path below the view, or, without one, the object of the field's
/// name at any depth.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class BindAttribute(string path = "") : Attribute
{
    public string Path { get; } = path;
    /// <summary>Pages may do without it; the field is null then.</summary>
    public bool Optional { get; init; }
}

public static class Binder
{
    static readonly Dictionary<Type, (FieldInfo Field, BindAttribute Bind)[]> Known = [];

    /// <summary>Hears of every control that a view looked for in vain: the sweep over all pages listens.</summary>
    public static event Action<string>? Missing;

    /// <summary>Fills the bound fields of a view. What is missing is logged and told to <see cref="Missing"/>.</summary>
    public static void Bind(Component view)
    {
        foreach ((FieldInfo field, BindAttribute bind) in Of(view.GetType()))
        {
            SceneObject? found = bind.Path.Length > 0 ? view.Object.Find(bind.Path) : view.Object.FindByName(field.Name);
            object? value = field.FieldType == typeof(SceneObject) ? found : found?.Components.FirstOrDefault(field.FieldType.IsInstanceOfType);
            field.SetValue(view, value);
            if (value != null || bind.Optional) continue;
            string path = bind.Path.Length > 0 ? bind.Path : field.Name;
            string what = $"{view.GetType().Name} finds no {field.FieldType.Name} at \"{path}\" below {view.Object}";
            Log.Error(what);
            Missing?.Invoke(what);
        }
    }

    static (FieldInfo, BindAttribute)[] Of(Type type)
    {
        if (Known.TryGetValue(type, out (FieldInfo, BindAttribute)[]? fields)) return fields;
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        List<(FieldInfo, BindAttribute)> found = [];
        for (Type? at = type; at != null; at = at.BaseType)
            foreach (FieldInfo field in at.GetFields(Own))
                if (field.GetCustomAttribute<BindAttribute>() is { } bind) found.Add((field, bind));
        return Known[type] = [.. found];
    }
}
