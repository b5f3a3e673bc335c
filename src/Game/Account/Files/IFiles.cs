namespace Qelmarch.Game.Account;

/// <summary>
/// The steps that saving consists of, so that a test can cut the power between any two of them. Paths are relative to the
/// player's folder, which may have moved since the last run, and have forward slashes.
/// </summary>
interface IFiles
{
    /// <summary>Null when there is no such file.</summary>
    byte[]? Read(string file);
    /// <summary>Every file below a folder, in the order of their paths; none when there is no such folder.</summary>
    IReadOnlyList<string> List(string folder);
    /// <summary>In place of what the file held. Until it is flushed, a power cut may leave anything.</summary>
    void Write(string file, ReadOnlySpan<byte> bytes);
    void Flush(string file);
    void Delete(string file);
}

sealed class DiskFiles(string root) : IFiles
{
    /// <summary>As deep as a backup lies. Links to a folder above would lead round and round.</summary>
    static readonly EnumerationOptions Below = new()
    {
        RecurseSubdirectories = true, MaxRecursionDepth = 2, IgnoreInaccessible = false, AttributesToSkip = 0,
    };

    /// <summary>Files whose names a power cut may still take.</summary>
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
        if (new FileInfo(Full(file)).LinkTarget != null) File.Delete(Full(file));   // it may lead to what isn't the game's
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

    /// <summary>A folder goes with its last file.</summary>
    public void Delete(string file)
    {
        File.Delete(Full(file));
        string folder = Path.GetDirectoryName(Full(file))!;
        if (!Directory.EnumerateFileSystemEntries(folder).Any()) Directory.Delete(folder);
    }

    string Full(string file) => Path.Combine(root, file);
}
