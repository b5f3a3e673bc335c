using System.Security.Cryptography;

namespace Qelmarch.Game.Account;

/// <summary>
/// Brings several files to the disk together or not at all. A set is first written and flushed as one entry; only then do the
/// files themselves change, and these wait to be flushed until many sets have gone by. Until then the entries stay, and the next
/// start repeats them.
/// </summary>
sealed class Journal(IFiles files)
{
    const int MostEntries = 64, MostBytes = 4 << 20;

    readonly Queue<string> entries = [];
    readonly HashSet<string> unflushed = [];
    int number, size;

    /// <summary>
    /// What the last run may not have finished, for the caller to write again. An entry that was cut off never happened.
    /// </summary>
    public Dictionary<string, byte[]> Unfinished()
    {
        Dictionary<string, byte[]> newest = [];
        foreach (string entry in files.List(SavePaths.Journal))
        {
            foreach (var (file, bytes) in Unpack(files.Read(entry))) newest[file] = bytes;
            entries.Enqueue(entry);
            if (int.TryParse(Path.GetFileName(entry), out int last)) number = last + 1;
        }
        return newest;
    }

    public void Write(IReadOnlyDictionary<string, byte[]> set)
    {
        byte[] bytes = Pack(set);
        string entry = $"{SavePaths.Journal}/{number:D8}";
        files.Write(entry, bytes);
        files.Flush(entry);
        entries.Enqueue(entry);
        number++;
        size += bytes.Length;

        Apply(set);
        if (entries.Count >= MostEntries || size >= MostBytes) Settle();
    }

    /// <summary>Flushes every changed file, after which the entries have served.</summary>
    public void Settle()
    {
        foreach (string file in unflushed) files.Flush(file);
        unflushed.Clear();
        // Oldest first: an old entry left behind alone would bring back its old state.
        while (entries.TryPeek(out string? entry)) { files.Delete(entry); entries.Dequeue(); }
        size = 0;
    }

    void Apply(IReadOnlyDictionary<string, byte[]> set)
    {
        foreach (var (file, bytes) in set)
        {
            string fresh = $"{SavePaths.Cache}/{Path.GetFileName(file)}";
            files.Write(fresh, bytes);
            files.Move(fresh, file);
            unflushed.Add(file);
        }
    }

    /// <summary>A digest of the rest, then for each file the path and bytes, each with its length.</summary>
    static byte[] Pack(IReadOnlyDictionary<string, byte[]> set)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write(stackalloc byte[SHA256.HashSizeInBytes]);
        foreach (var (file, bytes) in set) { writer.Write(file); writer.Write(bytes.Length); writer.Write(bytes); }
        byte[] entry = stream.ToArray();
        SHA256.HashData(entry.AsSpan(SHA256.HashSizeInBytes), entry);
        return entry;
    }

    static IEnumerable<(string file, byte[] bytes)> Unpack(byte[]? entry)
    {
        if (entry is null || entry.Length < SHA256.HashSizeInBytes) yield break;
        if (!SHA256.HashData(entry.AsSpan(SHA256.HashSizeInBytes)).AsSpan().SequenceEqual(entry.AsSpan(0, SHA256.HashSizeInBytes))) yield break;
        using var reader = new BinaryReader(new MemoryStream(entry, SHA256.HashSizeInBytes, entry.Length - SHA256.HashSizeInBytes));
        while (reader.BaseStream.Position < reader.BaseStream.Length) yield return (reader.ReadString(), reader.ReadBytes(reader.ReadInt32()));
    }
}
