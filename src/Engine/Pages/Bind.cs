using System.Reflection;

namespace Qelmarch.Engine;

/// <summary>
/// Connects a field of a view with a control of its page: the one at this path below the view, or, without a path, the only one with the field's
/// name.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class BindAttribute(string path = "") : Attribute
{
    public string Path { get; } = path;
    /// <summary>True when pages may lack the control. The field is null then.</summary>
    public bool Optional { get; init; }
}

public static class Binder
{
    static readonly Dictionary<Type, (FieldInfo Field, BindAttribute Bind)[]> Known = [];

    /// <summary>Fired for every control that a view didn't find, or found twice. A test of all pages listens.</summary>
    public static event Action<string>? Missing;

    /// <summary>Fills the bound fields of a view. Missing and ambiguous controls are logged and reported to <see cref="Missing"/>.</summary>
    public static void Bind(Component view)
    {
        var byName = new Lazy<ILookup<string, SceneObject>>(() => Below(view.Object).ToLookup(thing => thing.Name));
        foreach ((FieldInfo field, BindAttribute bind) in Of(view.GetType()))
        {
            object[] found = [.. Candidates(bind.Path, field.Name).Select(thing => Part(thing, field.FieldType)).OfType<object>()];
            field.SetValue(view, found.FirstOrDefault());
            if (found.Length == 1 || found.Length == 0 && bind.Optional) continue;
            string path = bind.Path.Length > 0 ? bind.Path : field.Name;
            string many = found.Length == 0 ? "no" : $"{found.Length} times a";
            string what = $"{view.GetType().Name} finds {many} {field.FieldType.Name} at \"{path}\" below {view.Object}";
            Log.Error(what);
            Missing?.Invoke(what);
        }

        IEnumerable<SceneObject> Candidates(string path, string name)
        {
            if (path.Length == 0) return byName.Value[name];
            return view.Object.Find(path) is { } thing ? [thing] : [];
        }
    }

    static object? Part(SceneObject thing, Type type) =>
        type == typeof(SceneObject) ? thing : thing.Components.FirstOrDefault(type.IsInstanceOfType);

    static IEnumerable<SceneObject> Below(SceneObject thing) =>
        thing.Children.Where(child => child.Exists()).SelectMany(child => Below(child).Prepend(child));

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
