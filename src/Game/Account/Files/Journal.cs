using System.Globalization;
using System.Security.Cryptography;

namespace Qelmarch.Game.Account;

/// <summary>
/// Writes several files together or not at all. A set is first written and flushed as one entry; the files themselves follow later. Entries that are
/// still there at the next start are repeated.
/// </summary>
sealed class Journal(IFiles files)
{
    /// <summary>Entries after which the files are flushed.</summary>
    const int MostEntries = 64;
    /// <summary>Size of all entries, in bytes, after which the files are flushed.</summary>
    const int MostBytes = 4 << 20;
    /// <summary>Bytes that are kept free for the journal.</summary>
    const int ReserveBytes = 1 << 20;

    readonly Queue<int> entries = [];
    /// <summary>Number of the entry that has the latest content of each file.</summary>
    readonly Dictionary<string, int> latest = [];
    /// <summary>Files that still have to be written.</summary>
    readonly Dictionary<string, byte[]> due = [];
    /// <summary>Files that are written but not flushed.</summary>
    readonly Dictionary<string, byte[]> unflushed = [];
    /// <summary>Number of the next entry.</summary>
    int number;
    /// <summary>Size of the entries in bytes.</summary>
    int size;
    /// <summary>Why the disk refused the last step; empty when it didn't.</summary>
    string refusal = "";

    /// <summary>Writes the files that the last run left, but for an incomplete last entry. Throws afterwards when another entry can't be read.</summary>
    public void Replay()
    {
        Exception? unreadable = null;
        int[] found = [.. files.List(SavePaths.Journal).Select(NumberOf).OfType<int>()];
        foreach (int entry in found)
        {
            number = entry;
            try
            {
                if (Unpack(files.Read(Entry(entry))) is { } set)
                    foreach ((string file, byte[] bytes) in set) (due[file], latest[file]) = (bytes, entry);
                else if (entry == found[^1]) break;   // the next save takes its place
                else unreadable = new IOException($"{Entry(entry)} is damaged.");
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException) { unreadable = fault; }
            entries.Enqueue(number++);
        }
        Finish();
        if (!Try(KeepRoom)) Try(GiveRoom);
        if (unreadable != null) throw unreadable;
    }

    /// <summary>Saves a set of files. When it throws, nothing has changed.</summary>
    public void Write(IReadOnlyDictionary<string, byte[]> set)
    {
        try { Append(set); }
        catch (IOException)
        {
            // on a full disk, the reserve and earlier entries make room
            Try(GiveRoom);
            Finish(flushed: true);
            Append(set);
        }
        foreach ((string file, byte[] bytes) in set) due[file] = bytes;
        if (entries.Count >= MostEntries || size >= MostBytes) Finish(flushed: true);
    }

    public byte[]? Read(string file) => due.TryGetValue(file, out byte[]? bytes) ? bytes : files.Read(file);

    /// <summary>All files below a folder, with those that aren't written yet.</summary>
    public IReadOnlyCollection<string> List(string folder) =>
        [.. files.List(folder).Union(due.Keys.Where(file => file.StartsWith(folder + '/')))];

    public void Delete(string file)
    {
        if (!due.Remove(file)) files.Delete(file);
    }

    /// <summary>Writes the files of all entries. Flushed, they don't need the entries any more. What the disk refuses is tried again later.</summary>
    public void Finish(bool flushed = false)
    {
        (string told, refusal) = (refusal, "");
        foreach ((string file, byte[] bytes) in due)
            if (Try(() => files.Write(file, bytes)))
            {
                due.Remove(file);
                unflushed[file] = bytes;
            }
        if (!flushed) return;

        foreach ((string file, byte[] bytes) in unflushed)
        {
            unflushed.Remove(file);
            // a second flush can succeed though the bytes were lost, so they are written again
            if (!Try(() => files.Flush(file))) due.TryAdd(file, bytes);
        }
        Try(Clear);
        if (refusal.Length > 0 && refusal != told) Log.Warning($"Saved, but not yet in its place: {refusal}");
    }

    bool Try(Action step)
    {
        try { step(); }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            refusal = fault.Message;
            return false;
        }
        return true;
    }

    void KeepRoom()
    {
        // random bytes, as zeros take no room on a compressing disk
        if (files.Read(SavePaths.Reserve) is { Length: ReserveBytes }) return;
        files.Write(SavePaths.Reserve, RandomNumberGenerator.GetBytes(ReserveBytes));
    }

    void GiveRoom() => files.Delete(SavePaths.Reserve);

    void Append(IReadOnlyDictionary<string, byte[]> set)
    {
        byte[] bytes = Pack(set);
        string entry = Entry(number);
        files.Write(entry, bytes);
        files.Flush(entry);
        foreach (string file in set.Keys) latest[file] = number;
        entries.Enqueue(number++);
        size += bytes.Length;
    }

    /// <summary>Deletes the entries, and keeps files that couldn't be written in a new one. If that fails, backups are given up before saves.</summary>
    void Clear()
    {
        DeleteServed();
        if (due.Count > 0 && !Try(() => Append(due)))
            foreach (string file in due.Keys.Where(file => file.StartsWith(SavePaths.Backups)).ToArray()) due.Remove(file);
        DeleteServed();
        size = 0;
    }

    /// <summary>Deletes entries that no file needs, oldest first: an old one that is left alone would bring back its old state.</summary>
    void DeleteServed()
    {
        int needed = due.Keys.Select(file => latest[file]).DefaultIfEmpty(number).Min();
        for (; entries.TryPeek(out int oldest) && oldest < needed; entries.Dequeue()) files.Delete(Entry(oldest));
    }

    static string Entry(int number) => $"{SavePaths.Journal}/{number:D8}";

    static int? NumberOf(string file) =>
        int.TryParse(Path.GetFileName(file), NumberStyles.None, null, out int number) && Entry(number) == file ? number : null;

    /// <summary>Bytes of an entry: a digest of the rest, then path and content of each file, each with its length.</summary>
    static byte[] Pack(IReadOnlyDictionary<string, byte[]> set)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write(stackalloc byte[SHA256.HashSizeInBytes]);
        foreach ((string file, byte[] bytes) in set)
        {
            writer.Write(file);
            writer.Write(bytes.Length);
            writer.Write(bytes);
        }
        byte[] entry = stream.ToArray();
        SHA256.HashData(entry.AsSpan(SHA256.HashSizeInBytes), entry);
        return entry;
    }

    /// <summary>Files of an entry; null when it is damaged or names files that aren't saves, as the folder may come from elsewhere.</summary>
    static Dictionary<string, byte[]>? Unpack(byte[]? entry)
    {
        const int Start = SHA256.HashSizeInBytes;
        if (entry == null || entry.Length < Start) return null;
        if (!SHA256.HashData(entry.AsSpan(Start)).AsSpan().SequenceEqual(entry.AsSpan(0, Start))) return null;
        using var stream = new MemoryStream(entry, Start, entry.Length - Start);
        using var reader = new BinaryReader(stream);
        Dictionary<string, byte[]> set = [];
        try
        {
            while (stream.Position < stream.Length)
            {
                string file = reader.ReadString();
                int size = reader.ReadInt32();
                if (!SavePaths.IsOwn(file) || size < 0 || size > stream.Length - stream.Position) return null;
                set[file] = reader.ReadBytes(size);
            }
        }
        catch (Exception fault) when (fault is IOException or FormatException) { return null; }
        return set;
    }
}
