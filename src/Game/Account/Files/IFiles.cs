namespace Qelmarch.Game.Account;

/// <summary>
/// The steps of saving, so that a test can cut the power between any two of them. Paths are relative to the player's folder and have forward slashes.
/// </summary>
interface IFiles
{
    /// <summary>Content of a file; null when there is none.</summary>
    byte[]? Read(string file);
    /// <summary>All files below a folder, ordered by path; empty when there is no such folder.</summary>
    IReadOnlyList<string> List(string folder);
    /// <summary>Replaces the content of a file. Until it is flushed, a power cut can leave anything in it.</summary>
    void Write(string file, ReadOnlySpan<byte> bytes);
    /// <summary>Makes sure that a file survives a power cut.</summary>
    void Flush(string file);
    void Delete(string file);
}

sealed class DiskFiles(string root) : IFiles
{
    /// <summary>Only as deep as backups are. Links to a folder above would otherwise go on for ever.</summary>
    static readonly EnumerationOptions Below = new()
    {
        RecurseSubdirectories = true, MaxRecursionDepth = 2, IgnoreInaccessible = false, AttributesToSkip = 0,
    };

    /// <summary>New files whose names aren't flushed yet.</summary>
    readonly HashSet<string> made = [];

    public byte[]? Read(string file) => File.Exists(Full(file)) ? Disk.Read(Full(file)) : null;

    public IReadOnlyList<string> List(string folder) => !Directory.Exists(Full(folder)) ? [] :
    [
        .. Directory.EnumerateFiles(Full(folder), "*", Below)
            .Select(file => Path.GetRelativePath(root, file).Replace('\\', '/')).Order(StringComparer.Ordinal),
    ];

    public void Write(string file, ReadOnlySpan<byte> bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Full(file))!);
        if (new FileInfo(Full(file)).LinkTarget != null) File.Delete(Full(file));   // a link may lead to a file that isn't the game's
        if (!File.Exists(Full(file))) made.Add(file);
        // Emptying the file first, or replacing it, makes some file systems wait for the disk.
        using var handle = File.OpenHandle(Full(file), FileMode.OpenOrCreate, FileAccess.Write);
        RandomAccess.Write(handle, bytes, 0);
        RandomAccess.SetLength(handle, bytes.Length);
    }

    public void Flush(string file)
    {
        using (var handle = File.OpenHandle(Full(file), access: FileAccess.ReadWrite)) RandomAccess.FlushToDisk(handle);
        if (!made.Remove(file)) return;
        for (string folder = file; folder.Length > 0;) Disk.FlushFolder(Full(folder = Path.GetDirectoryName(folder)!));
    }

    /// <summary>Deletes a file, and its folder once that is empty.</summary>
    public void Delete(string file)
    {
        File.Delete(Full(file));
        string folder = Path.GetDirectoryName(Full(file))!;
        if (!Directory.EnumerateFileSystemEntries(folder).Any()) Directory.Delete(folder);
    }

    string Full(string file) => Path.Combine(root, file);
}
