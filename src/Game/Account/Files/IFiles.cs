namespace Qelmarch.Game;

/// <summary>
/// The steps of saving, so that tests can cut the power between any two of them. Paths are relative to the player's folder, which may have moved
/// since the last run, and have forward slashes.
/// </summary>
interface IFiles
{
    /// <summary>The bytes of a file; null when there is none.</summary>
    byte[]? Read(string file);
    /// <summary>All files below a folder, sorted by path. Empty when there is no such folder.</summary>
    IReadOnlyList<string> List(string folder);
    /// <summary>Replaces the content of a file. Until it is flushed, a power cut can leave anything there.</summary>
    void Write(string file, ReadOnlySpan<byte> bytes);
    /// <summary>Returns once the file would survive a power cut.</summary>
    void Flush(string file);
    /// <summary>Deletes a file if there is one.</summary>
    void Delete(string file);
}

sealed class DiskFiles(string root) : IFiles
{
    /// <summary>Goes as deep as backups lie. Links to a parent folder would never end.</summary>
    static readonly EnumerationOptions Below = new()
    {
        RecurseSubdirectories = true,
        MaxRecursionDepth = 2,
        IgnoreInaccessible = false,
        AttributesToSkip = 0,
    };

    /// <summary>New files whose names a power cut could still remove.</summary>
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
        if (new FileInfo(Full(file)).LinkTarget != null) File.Delete(Full(file));   // a link could lead to a file outside of the game's folder
        if (!File.Exists(Full(file))) made.Add(file);
        // The file is overwritten in place: some file systems wait for the disk when it is emptied or replaced.
        using var handle = File.OpenHandle(Full(file), FileMode.OpenOrCreate, FileAccess.Write);
        RandomAccess.Write(handle, bytes, 0);
        RandomAccess.SetLength(handle, bytes.Length);
    }

    public void Flush(string file)
    {
        using (var handle = File.OpenHandle(Full(file), access: FileAccess.ReadWrite)) RandomAccess.FlushToDisk(handle);
        if (!made.Remove(file)) return;
        // The name is safe when all folders above it are flushed, up to the player's.
        string folder = file;
        while (folder.Length > 0)
        {
            folder = Path.GetDirectoryName(folder)!;
            Disk.FlushFolder(Full(folder));
        }
    }

    /// <summary>Deletes a file, and its folder if that is empty then.</summary>
    public void Delete(string file)
    {
        string folder = Path.GetDirectoryName(Full(file))!;
        if (!Directory.Exists(folder)) return;
        File.Delete(Full(file));
        if (!Directory.EnumerateFileSystemEntries(folder).Any()) Directory.Delete(folder);
    }

    string Full(string file) => Path.Combine(root, file);
}
