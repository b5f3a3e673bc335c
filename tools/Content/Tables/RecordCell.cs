using System.Collections;
using System.Globalization;
using System.Reflection;
using ProtoBuf;

namespace Qelmarch.Content.Tables;

/// <summary>
/// Reads a cell into a field of a record; an empty cell is 0 or no text. In a list, '#' separates entries and ';' their members, in the
/// record's order. Members at the end can be left out.
/// </summary>
static class RecordCell
{
    static readonly Dictionary<Type, FieldInfo[]> MembersByType = [];

    /// <exception cref="FormatException">The cell doesn't fit the field.</exception>
    public static void Read(FieldInfo field, object record, string cell)
    {
        if (field.GetValue(record) is not IList list)
        {
            field.SetValue(record, Value(field.FieldType, cell));
            return;
        }
        Type type = field.FieldType.GetGenericArguments()[0];
        FieldInfo[] fields = Members(type);
        foreach (string entry in cell.Split('#'))
        {
            string[] parts = entry.Split(';');
            if (parts.Length > fields.Length) throw new FormatException($"\"{entry}\" has {parts.Length} parts, {type.Name} only {fields.Length}");
            object item = Activator.CreateInstance(type)!;
            for (int i = 0; i < parts.Length; i++)
                if (parts[i].Length > 0) fields[i].SetValue(item, Value(fields[i].FieldType, parts[i]));
            list.Add(item);
        }
    }

    /// <summary>The fields of a record in their order.</summary>
    static FieldInfo[] Members(Type record)
    {
        if (MembersByType.TryGetValue(record, out FieldInfo[]? known)) return known;
        IEnumerable<FieldInfo> stored = record.GetFields().Where(field => field.IsDefined(typeof(ProtoMemberAttribute)));
        return MembersByType[record] = [.. stored.OrderBy(field => field.GetCustomAttribute<ProtoMemberAttribute>()!.Tag)];
    }

    /// <summary>Lists the values that a column of an enum type can hold.</summary>
    public static string Kinds(Type type) => string.Join(", ", Enum.GetValues(type).Cast<Enum>().Select(static kind => $"{kind:D} {kind}"));

    static object Value(Type type, string cell)
    {
        CultureInfo plain = CultureInfo.InvariantCulture;
        if (type == typeof(string)) return cell;
        if (type == typeof(bool)) return cell switch { "1" => true, "0" => false, _ => throw new FormatException($"\"{cell}\" is neither 1 nor 0") };
        if (type == typeof(uint) && uint.TryParse(cell, NumberStyles.None, plain, out uint count)) return count;
        if (type == typeof(int) && int.TryParse(cell, NumberStyles.AllowLeadingSign, plain, out int number)) return number;
        if (type == typeof(float) && float.TryParse(cell, NumberStyles.Float, plain, out float fraction) && float.IsFinite(fraction)) return fraction;
        if (type.IsEnum && int.TryParse(cell, NumberStyles.None, plain, out int kind)) return Enum.ToObject(type, kind);
        if (type.IsEnum) throw new FormatException($"\"{cell}\" is none of {Kinds(type)}");
        throw new FormatException($"\"{cell}\" is no {(type == typeof(float) ? "number" : "whole number")}");
    }
}
