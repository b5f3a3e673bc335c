using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Qelmarch.Engine;

/// <summary>
/// Marks a member that decides how a component looks or behaves. Pages can set it, and copies get its value. Everything else, such as listeners,
/// stays with the original.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SettingAttribute : Attribute;

/// <summary>A setting of a type of component.</summary>
internal sealed class Setting
{
    readonly FieldInfo? field;
    readonly PropertyInfo? property;

    public Setting(MemberInfo member)
    {
        (field, property) = (member as FieldInfo, member as PropertyInfo);
        Name = member.Name;
        Type = field?.FieldType ?? property!.PropertyType;
    }

    public string Name { get; }
    public Type Type { get; }
    public object? Read(object owner) => field != null ? field.GetValue(owner) : property!.GetValue(owner);

    public void Write(object owner, object? value)
    {
        if (field != null) field.SetValue(owner, value);
        else property!.SetValue(owner, value);
    }
}

internal static class Settings
{
    static readonly ConcurrentDictionary<Type, Setting[]> Known = [];

    /// <summary>Can be called from any thread.</summary>
    public static IReadOnlyList<Setting> Of(Type type) => Known.GetOrAdd(type, Find);

    static Setting[] Find(Type type)
    {
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        List<MemberInfo> members = [];
        for (Type? at = type; at != null; at = at.BaseType) members.AddRange(at.GetMembers(Own));
        return
        [
            .. members.Where(member => member.IsDefined(typeof(SettingAttribute), false))
                .DistinctBy(member => member.Name).Select(member => new Setting(member)),
        ];
    }

    /// <summary>Gives copied components the settings of their originals. References within the original's tree become references within the copy's.</summary>
    /// <param name="copies">Objects and components of the original, each with its copy.</param>
    public static void Copy(Dictionary<object, object> copies)
    {
        foreach ((object original, object copy) in copies)
        {
            if (original is not Component) continue;
            foreach (Setting setting in Of(original.GetType())) setting.Write(copy, Moved(setting.Read(original), copies));
        }
    }

    static object? Moved(object? value, Dictionary<object, object> copies) => value switch
    {
        SceneObject or Component => copies.GetValueOrDefault(value, value),
        Array array => MovedArray(array, copies),
        IList list => MovedList(list, copies),
        _ => value,
    };

    static Array MovedArray(Array array, Dictionary<object, object> copies)
    {
        var fresh = (Array)array.Clone();
        for (int i = 0; i < fresh.Length; i++) fresh.SetValue(Moved(fresh.GetValue(i), copies), i);
        return fresh;
    }

    static IList MovedList(IList list, Dictionary<object, object> copies)
    {
        var fresh = (IList)Activator.CreateInstance(list.GetType())!;
        foreach (object? item in list) fresh.Add(Moved(item, copies));
        return fresh;
    }
}
