using System.Globalization;
using System.Security.Cryptography;

namespace Qelmarch.Game.Account;

/// <summary>
/// Brings several files to the disk together or not at all. A set is written and flushed as one entry, and then it is safe. The
/// files themselves follow when there is time, and are flushed when many sets have gone by; until then the entries stay, and the
/// next start repeats them.
/// </summary>
sealed class Journal(IFiles files)
{
    const int MostEntries = 64, MostBytes = 4 << 20, ReserveBytes = 1 << 20;

    readonly Queue<int> entries = [];
    /// <summary>The entry that has each file's latest bytes.</summary>
    readonly Dictionary<string, int> latest = [];
    /// <summary>What still has to go to its place, and what is there but not certain to stay.</summary>
    readonly Dictionary<string, byte[]> due = [], unflushed = [];
    int number, size;
    string refusal = "";

    /// <summary>
    /// Finishes what the last run left. Where the last entry was cut off, it never happened. Throws when any other is damaged or
    /// can't be read, with the rest done.
    /// </summary>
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

    /// <summary>When this returns, the set is safe. When it throws, nothing has changed.</summary>
    public void Write(IReadOnlyDictionary<string, byte[]> set)
    {
        try { Append(set); }
        catch (IOException)
        {
            // A full disk still has the room that was kept for this, and then that of earlier entries.
            Try(GiveRoom);
            Finish(flushed: true);
            Append(set);
        }
        foreach ((string file, byte[] bytes) in set) due[file] = bytes;
        if (entries.Count >= MostEntries || size >= MostBytes) Finish(flushed: true);
    }

    public byte[]? Read(string file) => due.TryGetValue(file, out byte[]? bytes) ? bytes : files.Read(file);

    /// <summary>Every file below a folder, though it may not have found its place yet.</summary>
    public IReadOnlyCollection<string> List(string folder) =>
        [.. files.List(folder).Union(due.Keys.Where(file => file.StartsWith(folder + '/')))];

    public void Delete(string file)
    {
        if (!due.Remove(file)) files.Delete(file);
    }

    /// <summary>
    /// Brings the files up to date. Once they are flushed too, the entries have served. What the disk refuses is brought by a later
    /// call, or by the next start.
    /// </summary>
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
            // Asked again, a disk says yes to bytes that it has lost: they must be written again.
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
        // Zeros would take none on a disk that packs.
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

    /// <summary>Only what found no place is kept, in one entry. Where even that is too much, backups are given up before saves.</summary>
    void Clear()
    {
        DeleteServed();
        if (due.Count > 0 && !Try(() => Append(due)))
            foreach (string file in due.Keys.Where(file => file.StartsWith(SavePaths.Backups)).ToArray()) due.Remove(file);
        DeleteServed();
        size = 0;
    }

    /// <summary>Oldest first: an old entry left behind alone would bring back its old state.</summary>
    void DeleteServed()
    {
        int needed = due.Keys.Select(file => latest[file]).DefaultIfEmpty(number).Min();
        for (; entries.TryPeek(out int oldest) && oldest < needed; entries.Dequeue()) files.Delete(Entry(oldest));
    }

    static string Entry(int number) => $"{SavePaths.Journal}/{number:D8}";

    static int? NumberOf(string file) =>
        int.TryParse(Path.GetFileName(file), NumberStyles.None, null, out int number) && Entry(number) == file ? number : null;

    /// <summary>A digest of the rest, then for each file the path and bytes, each with its length.</summary>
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

    /// <summary>Null when the entry isn't whole, or wants to write anything but saves: the folder may come from somebody else.</summary>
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
