using System.Globalization;
using System.Security.Cryptography;

namespace Qelmarch.Game;

/// <summary>
/// Writes several files so that after a crash either all or none have changed. A set is first written to the journal as one entry, and is safe then.
/// The files follow later; until they are flushed, the entries stay, and the next start repeats them.
/// </summary>
sealed class Journal(IFiles files)
{
    /// <summary>Number of entries from which on the files are flushed and the entries deleted.</summary>
    const int MostEntries = 64;
    /// <summary>Size of all entries from which on the files are flushed and the entries deleted.</summary>
    const int MostBytes = 4 << 20;
    /// <summary>Bytes that are kept free for the journal on a full disk.</summary>
    const int ReserveBytes = 1 << 20;
    /// <summary>Bytes that a disk may need for a file beside its contents.</summary>
    const int FileBytes = 4096;

    /// <summary>Numbers of the entries on the disk, oldest first.</summary>
    readonly Queue<int> entries = [];
    /// <summary>Number of the entry that has the latest bytes of each file.</summary>
    readonly Dictionary<string, int> latest = [];
    /// <summary>Files that still have to be written.</summary>
    readonly Dictionary<string, byte[]> due = [];
    /// <summary>Files that are written, but could be lost in a power cut.</summary>
    readonly Dictionary<string, byte[]> unflushed = [];
    /// <summary>Number of the next entry.</summary>
    int number;
    /// <summary>Bytes of all entries.</summary>
    int size;
    /// <summary>Why the disk refused the last step that failed; empty when none did.</summary>
    string lastRefusal = "";

    /// <summary>
    /// Repeats the entries that the last run left. A last entry that was cut off is ignored. Throws when another one is damaged or can't be read, but
    /// only after all others were repeated.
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
                {
                    foreach ((string file, byte[] bytes) in set)
                    {
                        due[file] = bytes;
                        latest[file] = entry;
                    }
                }
                else if (entry == found[^1]) break;   // the next save takes its place
                else unreadable = new IOException($"{Entry(entry)} is damaged.");
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException) { unreadable = fault; }
            entries.Enqueue(number++);
        }
        Finish();
        if (!Try(KeepReserve)) Try(GiveUpReserve);
        if (unreadable != null) throw unreadable;
    }

    /// <summary>Saves a set of files. They are safe when this returns. When it throws, nothing has changed.</summary>
    public void Write(IReadOnlyDictionary<string, byte[]> set)
    {
        try { Append(set); }
        catch (IOException)
        {
            // On a full disk, first the reserve is given up, then earlier entries.
            Try(GiveUpReserve);
            Finish(flushed: true);
            Append(set);
        }
        foreach ((string file, byte[] bytes) in set) due[file] = bytes;
        if (entries.Count >= MostEntries || size >= MostBytes) Finish(flushed: true);
    }

    /// <summary>Throws when the disk has no room for a set both in the journal and in its files. The reserve is given up.</summary>
    public void TestRoom(IReadOnlyDictionary<string, byte[]> set)
    {
        int needed = set.Values.Concat(due.Values).Sum(static bytes => 2 * bytes.Length + FileBytes);
        try { files.Write(SavePaths.Reserve, RandomNumberGenerator.GetBytes(needed)); }
        finally { GiveUpReserve(); }
    }

    public byte[]? Read(string file) => due.TryGetValue(file, out byte[]? bytes) ? bytes : files.Read(file);

    /// <summary>All files below a folder, also those that are still only in the journal.</summary>
    public IReadOnlyCollection<string> List(string folder) =>
        [.. files.List(folder).Union(due.Keys.Where(file => file.StartsWith(folder + '/')))];

    /// <summary>Deletes a file and the bytes that wait to be written to it.</summary>
    public void Delete(string file)
    {
        due.Remove(file);
        files.Delete(file);
    }

    /// <summary>Writes the files that are still only in the journal. What the disk refuses is tried again by the next call or the next start.</summary>
    /// <param name="flushed">True to flush the files, too. The journal's entries are deleted then.</param>
    public void Finish(bool flushed = false)
    {
        string lastWarning = lastRefusal;
        lastRefusal = "";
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
            // After a failed flush the disk may have lost the bytes, but a second flush would succeed. So they are written again.
            if (!Try(() => files.Flush(file))) due.TryAdd(file, bytes);
        }
        Try(Clear);
        if (lastRefusal.Length > 0 && lastRefusal != lastWarning) Log.Warning($"Saved, but not yet in its place: {lastRefusal}");
    }

    /// <summary>Does a step on the disk. False when the disk refuses.</summary>
    bool Try(Action step)
    {
        try { step(); }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            lastRefusal = fault.Message;
            return false;
        }
        return true;
    }

    void KeepReserve()
    {
        // Random bytes, because a disk that compresses files would keep no room for zeros.
        if (files.Read(SavePaths.Reserve) is { Length: ReserveBytes }) return;
        files.Write(SavePaths.Reserve, RandomNumberGenerator.GetBytes(ReserveBytes));
    }

    void GiveUpReserve() => files.Delete(SavePaths.Reserve);

    /// <summary>Writes a set of files to the journal as a new entry.</summary>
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

    /// <summary>
    /// Deletes the entries. Files that couldn't be written are kept in a new one; if there is no room for that, backups are given up before saves.
    /// </summary>
    void Clear()
    {
        DeleteUnneeded();
        if (due.Count > 0 && !Try(() => Append(due)))
            foreach (string file in due.Keys.Where(file => file.StartsWith(SavePaths.Backups)).ToArray()) due.Remove(file);
        DeleteUnneeded();
        size = 0;
    }

    /// <summary>Deletes entries that aren't needed any more, oldest first. An old entry that stayed alone would bring back old states.</summary>
    void DeleteUnneeded()
    {
        int needed = due.Keys.Select(file => latest[file]).DefaultIfEmpty(number).Min();
        for (; entries.TryPeek(out int oldest) && oldest < needed; entries.Dequeue()) files.Delete(Entry(oldest));
    }

    static string Entry(int number) => $"{SavePaths.Journal}/{number:D8}";

    static int? NumberOf(string file) =>
        int.TryParse(Path.GetFileName(file), NumberStyles.None, null, out int number) && Entry(number) == file ? number : null;

    /// <summary>Bytes of an entry: a hash of the rest, then the path and the bytes of each file, each with its length.</summary>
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

    /// <summary>Null when the entry is damaged, or when it would write anything but saves, as the folder may have been copied from another player.</summary>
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
