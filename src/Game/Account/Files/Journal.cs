using System.Security.Cryptography;

namespace Qelmarch.Game.Account;

/// <summary>
/// Brings several files to the disk together or not at all. A set is written and flushed as one entry, and then it is safe. The
/// files themselves follow when there is time, and are flushed when many sets have gone by; until then the entries stay, and the
/// next start repeats them.
/// </summary>
sealed class Journal(IFiles files)
{
    const int MostEntries = 64, MostBytes = 4 << 20;

    readonly Queue<string> entries = [];
    readonly Dictionary<string, byte[]> due = [];
    readonly HashSet<string> unflushed = [];
    int number, size;

    /// <summary>Finishes what the last run left. An entry that was cut off never happened.</summary>
    public void Replay()
    {
        foreach (string entry in files.List(SavePaths.Journal))
        {
            foreach (var (file, bytes) in Unpack(files.Read(entry))) due[file] = bytes;
            entries.Enqueue(entry);
            if (int.TryParse(Path.GetFileName(entry), out int last)) number = last + 1;
        }
        Finish();
    }

    /// <summary>When this returns, the set is safe. When it throws, nothing has changed.</summary>
    public void Write(IReadOnlyDictionary<string, byte[]> set)
    {
        byte[] bytes = Pack(set);
        string entry = $"{SavePaths.Journal}/{number:D8}";
        files.Write(entry, bytes);
        files.Flush(entry);
        entries.Enqueue(entry);
        number++;
        size += bytes.Length;
        foreach (var (file, content) in set) due[file] = content;
        if (entries.Count >= MostEntries || size >= MostBytes) Finish(flushed: true);
    }

    public byte[]? Read(string file) => due.TryGetValue(file, out byte[]? bytes) ? bytes : files.Read(file);

    /// <summary>
    /// Brings the files up to date. Once they are flushed too, the entries have served. Where the disk refuses, a later call does
    /// it, or the next start.
    /// </summary>
    public void Finish(bool flushed = false)
    {
        try
        {
            foreach (var (file, bytes) in due)
            {
                files.Write(file, bytes);
                unflushed.Add(file);
                due.Remove(file);
            }
            if (!flushed) return;
            foreach (string file in unflushed) files.Flush(file);
            unflushed.Clear();
            // Oldest first: an old entry left behind alone would bring back its old state.
            while (entries.TryPeek(out string? entry)) { files.Delete(entry); entries.Dequeue(); }
            size = 0;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Warning($"Saved, but not yet in its place: {e.Message}"); }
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
