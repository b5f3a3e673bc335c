using System.Collections;
using System.Reflection;
using System.Security.Cryptography;
using System.Text;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Turns records into bytes and back. The header of each holds a hash of the record, computed while the hash itself was still empty.</summary>
static class SaveCodec
{
    /// <summary>
    /// Only one thread serialises at a time. The serialiser gives up when another thread keeps it waiting for too long, and a sound file would count
    /// as damaged.
    /// </summary>
    static readonly Lock Serialising = new();

    /// <summary>Buffers for a record and its header, kept because saving is frequent.</summary>
    [ThreadStatic] static MemoryStream? body, head;

    /// <summary>Uses each serialiser once while the game loads, because building them takes longer than a frame.</summary>
    public static readonly Task Ready = Task.Run(() =>
    {
        foreach (Type type in SaveFiles.Components)
        {
            var record = (ISaveRecord)Example(type);
            record.baseCS.key = "warm-up!";
            IsSound(type, Encode(record));
        }
    });

    /// <summary>A record with one element in each list, so that the serialisers of the elements are built, too.</summary>
    static object Example(Type type)
    {
        object example = Activator.CreateInstance(type)!;
        foreach (FieldInfo field in type.GetFields())
            if (field.GetValue(example) is IList list && field.FieldType.GenericTypeArguments[0] is { IsClass: true } element)
                list.Add(Example(element));
        return example;
    }

    /// <summary>Bytes of a record, with a hash in its header.</summary>
    public static byte[] Encode(ISaveRecord record)
    {
        using Lock.Scope alone = Serialising.EnterScope();
        if (record.baseCS.true_uuid.Length == 0) record.baseCS.true_uuid = record.GetType().Name;
        record.baseCS.md5 = "";
        ReadOnlySpan<byte> bytes = Write(ref body, record);
        if (record is MainDBKeyCS) return bytes.ToArray();   // read before any key is known, so it has no hash

        (int length, _, int end) = Header(bytes, Tag(record.GetType()));
        record.baseCS.md5 = Des.EncryptHex(Convert.ToHexString(MD5.HashData(bytes)), record.baseCS.key);
        return Splice(bytes, length, end, Write(ref head, record.baseCS));
    }

    /// <summary>
    /// Null when the bytes aren't an unchanged record of this type. With `tested` off, edited records are accepted as long as they have a header.
    /// </summary>
    public static T? Decode<T>(byte[] bytes, bool tested = true) where T : class, ISaveRecord
    {
        using Lock.Scope alone = Serialising.EnterScope();
        if ((tested || typeof(T) == typeof(MainDBKeyCS)) && !IsSound(typeof(T), bytes)) return null;
        try { return Serializer.Deserialize<T>(bytes.AsMemory()) is { baseCS.key.Length: > 0 } record ? record : null; }
        catch (Exception) { return null; }   // for foreign bytes the serialiser throws exceptions of all kinds
    }

    /// <summary>A record from a server; null when it isn't one. Its hash isn't checked, as others may have written it anew on the way.</summary>
    public static ISaveRecord? Read(Type type, byte[] bytes)
    {
        using Lock.Scope alone = Serialising.EnterScope();
        using var stream = new MemoryStream(bytes);
        try { return Serializer.NonGeneric.Deserialize(type, stream) is ISaveRecord { baseCS.key.Length: > 0 } record ? record : null; }
        catch (Exception) { return null; }
    }

    /// <summary>True when the bytes are a record of this type and haven't changed since they were written.</summary>
    public static bool IsSound(Type record, byte[] bytes)
    {
        using Lock.Scope alone = Serialising.EnterScope();
        try
        {
            if (record == typeof(MainDBKeyCS)) return IsWhole(Serializer.Deserialize<MainDBKeyCS>(bytes.AsMemory()));
            (int length, int start, int end) = Header(bytes, Tag(record));
            GameBaseCS header = Serializer.Deserialize<GameBaseCS>(bytes.AsMemory(start, end - start));
            if (SaveFiles.Components.Any(other => other != record && other.Name == header.true_uuid)) return false;
            string digest = Des.DecryptHex(header.md5, header.key);
            header.md5 = "";
            return digest == Convert.ToHexString(MD5.HashData(Splice(bytes, length, end, Write(ref head, header))));
        }
        catch (Exception) { return false; }
    }

    /// <summary>Checks the main key by its contents, as it has no hash and can be read even when it was cut off.</summary>
    static bool IsWhole(MainDBKeyCS record) =>
        record.baseCS.playerID.Length > 0
        && new[] { record.main_key, record.double_key, record.trible_key }.All(Des.IsKey);

    /// <summary>Number of the record's member that is its header.</summary>
    static int Tag(Type record) => record == typeof(PracticeCS) ? 40 : 30;

    static ReadOnlySpan<byte> Write(ref MemoryStream? buffer, object record)
    {
        buffer ??= new(1 << 16);
        buffer.SetLength(0);
        Serializer.NonGeneric.Serialize(buffer, record);
        return buffer.GetBuffer().AsSpan(0, (int)buffer.Length);
    }

    /// <summary>Positions of the header's length, of its bytes and of the bytes after it.</summary>
    static (int length, int start, int end) Header(ReadOnlySpan<byte> bytes, int tag)
    {
        for (int at = 0; at < bytes.Length;)
        {
            ulong key = Varint(bytes, ref at);
            int length = at;
            switch (key & 7)
            {
                case 0: Varint(bytes, ref at); break;
                case 1: at += 8; break;
                case 5: at += 4; break;
                case 2:
                    int size = checked((int)Varint(bytes, ref at));
                    if (size > bytes.Length - at) throw new InvalidDataException();
                    if (key >> 3 == (ulong)tag) return (length, at, at + size);
                    at += size;
                    break;
                default: throw new InvalidDataException();
            }
        }
        throw new InvalidDataException("No header.");
    }

    /// <summary>Reads a number whose bytes hold seven bits each, the lowest first, and moves behind it.</summary>
    static ulong Varint(ReadOnlySpan<byte> bytes, ref int at)
    {
        if (bytes[at] < 128) return bytes[at++];
        ulong value = 0;
        for (int shift = 0; shift < 64; shift += 7)
        {
            byte next = bytes[at++];
            value |= (ulong)(next & 127) << shift;
            if (next < 128) return value;
        }
        throw new InvalidDataException();
    }

    /// <summary>The bytes with a new header and its length in place of those between `from` and `to`.</summary>
    static byte[] Splice(ReadOnlySpan<byte> bytes, int from, int to, ReadOnlySpan<byte> header)
    {
        int size = 1;
        while (header.Length >> 7 * size > 0) size++;
        byte[] result = GC.AllocateUninitializedArray<byte>(from + size + header.Length + bytes.Length - to);
        bytes[..from].CopyTo(result);
        for (int i = 0; i < size; i++) result[from + i] = (byte)(header.Length >> 7 * i & 127 | (i < size - 1 ? 128 : 0));
        header.CopyTo(result.AsSpan(from + size));
        bytes[to..].CopyTo(result.AsSpan(from + size + header.Length));
        return result;
    }
}
