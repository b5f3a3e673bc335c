using System.Text;

namespace Qelmarch.Engine;

/// <summary>An asset as its bundle lists it. Kind is the ending of the file from which it was made.</summary>
public readonly record struct BundleEntry(string Name, string Kind, int Start, int Size);

/// <summary>
/// A bundle file: a head that names the bundles it needs and the assets it holds, then their bytes end to end. All of it stays in memory.
/// </summary>
public sealed class Bundle
{
    const uint Magic = 0x31424C51; // "QLB1"

    readonly byte[] content;
    readonly Dictionary<string, BundleEntry> entries = new(StringComparer.OrdinalIgnoreCase);

    public IReadOnlyList<string> Needs { get; }
    public IReadOnlyCollection<BundleEntry> Entries => entries.Values;

    /// <exception cref="InvalidDataException">The file is cut off or isn't a bundle.</exception>
    public Bundle(string file)
    {
        content = File.ReadAllBytes(file);
        using var stream = new MemoryStream(content);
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
            var start = (int)stream.Position;
            foreach ((string name, string kind, int size) in sizes)
            {
                if (size < 0 || size > content.Length - start) throw new InvalidDataException($"cut within \"{name}\"");
                entries[name] = new(name, kind, start, size);
                start += size;
            }
        }
        catch (Exception fault) when (fault is EndOfStreamException or FormatException) { throw new InvalidDataException("cut within its head"); }
    }

    public byte[]? Read(string name) =>
        entries.TryGetValue(name, out BundleEntry entry) ? content[entry.Start..(entry.Start + entry.Size)] : null;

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
