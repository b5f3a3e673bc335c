using System.Buffers.Binary;
using System.Collections;
using System.Reflection;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>
/// Reads the records that the serialiser wrote. The serialiser would first compile code for every type of record, which takes longer than reading
/// each table once.
/// </summary>
static class RecordReader
{
    // How a member is written: the lowest three bits of its key. The others are the member's number.
    const int Number = 0, EightBytes = 1, Block = 2, FourBytes = 5;
    /// <summary>Key of each record in a list: the list is member 1.</summary>
    const int RecordKey = 1 << 3 | Block;

    sealed record Member(FieldInfo Field, Type? Element);

    static readonly Dictionary<Type, Dictionary<int, Member>> Known = [];

    /// <exception cref="InvalidDataException">The bytes end too early or hold something else.</exception>
    public static List<T> ReadList<T>(ReadOnlySpan<byte> bytes)
    {
        var list = new List<T>();
        try
        {
            while (bytes.Length > 0)
                if (TakeNumber(ref bytes) == RecordKey) list.Add((T)ReadOne(typeof(T), TakeBlock(ref bytes)));
                else throw new InvalidDataException("no list of records");
        }
        catch (ArgumentException fault) { throw new InvalidDataException($"records of another kind: {fault.Message}"); }
        return list;
    }

    static object ReadOne(Type type, ReadOnlySpan<byte> bytes)
    {
        object record = Activator.CreateInstance(type)!;
        Dictionary<int, Member> members = MembersOf(type);
        while (bytes.Length > 0)
        {
            ReadOnlySpan<byte> fromHere = bytes;
            ulong key = TakeNumber(ref bytes);
            Member? member = members.GetValueOrDefault((int)(key >> 3));
            switch ((int)key & 7)
            {
                case Number:
                    ulong number = TakeNumber(ref bytes);
                    if (member == null) break;
                    Type kind = member.Field.FieldType;
                    if (kind == typeof(uint)) member.Field.SetValue(record, (uint)number);
                    else if (kind == typeof(bool)) member.Field.SetValue(record, number != 0);
                    else member.Field.SetValue(record, (int)number);
                    break;
                case FourBytes:
                    float fraction = BinaryPrimitives.ReadSingleLittleEndian(TakeBytes(ref bytes, 4));
                    member?.Field.SetValue(record, fraction);
                    break;
                case Block:
                    ReadOnlySpan<byte> block = TakeBlock(ref bytes);
                    if (member == null) break;
                    if (member.Element == null) member.Field.SetValue(record, Utility.PbBytes2String(block));
                    else ((IList)member.Field.GetValue(record)!).Add(ReadOne(member.Element, block));
                    break;
                case EightBytes:
                    TakeBytes(ref bytes, 8);
                    break;
                default:
                    throw new InvalidDataException("no record");
            }
            if (member == null) Keep((IExtensible)record, fromHere[..^bytes.Length]);
        }
        return record;
    }

    /// <summary>Keeps a member that a later version has added.</summary>
    static void Keep(IExtensible record, ReadOnlySpan<byte> member)
    {
        IExtension unknown = record.GetExtensionObject(createIfMissing: true);
        Stream stream = unknown.BeginAppend();
        stream.Write(member);
        unknown.EndAppend(stream, commit: true);
    }

    static Dictionary<int, Member> MembersOf(Type type)
    {
        if (Known.TryGetValue(type, out Dictionary<int, Member>? members)) return members;
        Known[type] = members = [];
        foreach (FieldInfo field in type.GetFields())
            if (field.GetCustomAttribute<ProtoMemberAttribute>() is { } mark)
                members[mark.Tag] = new(field, field.FieldType.IsGenericType ? field.FieldType.GetGenericArguments()[0] : null);
        return members;
    }

    /// <summary>A number in parts of seven bits, the lowest first. The highest bit of a byte says that another one follows.</summary>
    static ulong TakeNumber(ref ReadOnlySpan<byte> bytes)
    {
        ulong number = 0;
        for (int i = 0; i < Math.Min(bytes.Length, 10); i++)
        {
            number |= (ulong)(bytes[i] & 0x7F) << 7 * i;
            if (bytes[i] >= 0x80) continue;
            bytes = bytes[(i + 1)..];
            return number;
        }
        throw new InvalidDataException("cut within a number");
    }

    static ReadOnlySpan<byte> TakeBlock(ref ReadOnlySpan<byte> bytes) => TakeBytes(ref bytes, TakeNumber(ref bytes));

    static ReadOnlySpan<byte> TakeBytes(ref ReadOnlySpan<byte> bytes, ulong count)
    {
        if (count > (ulong)bytes.Length) throw new InvalidDataException("cut within a record");
        ReadOnlySpan<byte> taken = bytes[..(int)count];
        bytes = bytes[(int)count..];
        return taken;
    }
}
