using System.Text;

namespace Qelmarch.Engine;

/// <summary>An asset as its bundle lists it. Kind is the ending of the file from which it was made.</summary>
public readonly record struct BundleEntry(string Name, string Kind, long Start, int Size);

/// <summary>
/// A bundle file: a head that names the bundles it needs and the assets it holds, then their bytes end to end. Only the head
/// stays in memory, and no file stays open.
/// </summary>
public sealed class Bundle
{
    const uint Magic = 0x31424C51; // "QLB1"

    readonly string file;
    readonly Dictionary<string, BundleEntry> entries = new(StringComparer.OrdinalIgnoreCase);

    public IReadOnlyList<string> Needs { get; }
    public IReadOnlyCollection<BundleEntry> Entries => entries.Values;

    /// <exception cref="InvalidDataException">The file is cut off or isn't a bundle.</exception>
    public Bundle(string file)
    {
        this.file = file;
        using FileStream stream = File.OpenRead(file);
        using var reader = new BinaryReader(stream, Encoding.UTF8);
        try
        {
            if (reader.ReadUInt32() != Magic) throw new InvalidDataException("not a bundle");
            var needs = new string[reader.ReadUInt16()];
            for (int i = 0; i < needs.Length; i++) needs[i] = reader.ReadString();
            Needs = needs;

            int count = reader.ReadInt32();
            var sizes = new List<(string Name, string Kind, int Size)>();
            for (int i = 0; i < count; i++) sizes.Add((reader.ReadString(), reader.ReadString(), reader.ReadInt32()));
            long start = stream.Position;
            foreach ((string name, string kind, int size) in sizes)
            {
                if (size < 0 || start + size > stream.Length) throw new InvalidDataException($"cut within \"{name}\"");
                entries[name] = new(name, kind, start, size);
                start += size;
            }
        }
        catch (Exception fault) when (fault is EndOfStreamException or FormatException) { throw new InvalidDataException("cut within its head"); }
    }

    public byte[]? Read(string name)
    {
        if (!entries.TryGetValue(name, out BundleEntry entry)) return null;
        byte[] bytes = new byte[entry.Size];
        using FileStream stream = new(file, FileMode.Open, FileAccess.Read, FileShare.Read, bufferSize: 0);
        stream.Position = entry.Start;
        stream.ReadExactly(bytes);
        return bytes;
    }

    public static byte[] Pack(IReadOnlyCollection<string> needs, IReadOnlyCollection<(string Name, string Kind, byte[] Bytes)> assets)
    {
        var memory = new MemoryStream();
        using var writer = new BinaryWriter(memory, Encoding.UTF8);
        writer.Write(Magic);
        writer.Write((ushort)needs.Count);
        foreach (string need in needs) writer.Write(need);
        writer.Write(assets.Count);
        foreach ((string name, string kind, byte[] bytes) in assets)
        {
            writer.Write(name);
            writer.Write(kind);
            writer.Write(bytes.Length);
        }
        foreach ((_, _, byte[] bytes) in assets) writer.Write(bytes);
        return memory.ToArray();
    }
}
