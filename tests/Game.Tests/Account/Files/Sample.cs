using System.Collections;
using System.Reflection;
using ProtoBuf;

namespace Qelmarch.Game.Tests.Account;

/// <summary>Records with a different value in every field, also within their lists.</summary>
static class Sample
{
    public const string EntryKey = "entryKey";

    public static ISaveRecord Of(Type record, int seed = 1)
    {
        var sample = (ISaveRecord)Fill(record, ref seed);
        (sample.baseCS.key, sample.baseCS.true_uuid, sample.baseCS.playerID) = ("abcdefgh", record.Name, "1");
        if (sample is MainDBKeyCS main) (main.main_key, main.double_key, main.trible_key) = (EntryKey, "abcdefgh", "ijklmnop");
        return sample;
    }

    /// <summary>All records of an account. Their values depend on the seed.</summary>
    public static ISaveRecord[] Account(int seed) => [.. SaveFiles.Components.Select(record => Of(record, seed))];

    static object Fill(Type type, ref int seed)
    {
        seed++;
        if (type == typeof(string)) return $"文{seed}";
        if (type == typeof(bool)) return true;
        if (type == typeof(float)) return seed / 8f;
        if (type == typeof(int)) return -seed;   // ten bytes long on the disk
        if (type.IsPrimitive) return Convert.ChangeType(seed, type);
        object value = Activator.CreateInstance(type)!;
        if (value is IList list)
        {
            for (int i = 0; i < 2; i++) list.Add(Fill(type.GenericTypeArguments[0], ref seed));
            return value;
        }
        foreach (MemberInfo member in Members(type))
            if (member is FieldInfo field) field.SetValue(value, Fill(field.FieldType, ref seed));
            else if (member is PropertyInfo property) property.SetValue(value, Fill(property.PropertyType, ref seed));
        return value;
    }

    /// <summary>All members with a number, and public ones without: a number that was forgotten shows in what is read back.</summary>
    public static IEnumerable<MemberInfo> Members(Type type) =>
        type.GetMembers(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic).Where(static member =>
            member.IsDefined(typeof(ProtoMemberAttribute)) || member is FieldInfo { IsPublic: true } or PropertyInfo { SetMethod.IsPublic: true });
}
