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
    /// <summary>Until it is flushed, a power cut may take all of it or a part.</summary>
    void Write(string file, ReadOnlySpan<byte> bytes);
    void Flush(string file);
    /// <summary>Takes the place of a file that is there already.</summary>
    void Move(string from, string to);
    void Delete(string file);
}

sealed class DiskFiles(string root) : IFiles
{
    public byte[]? Read(string file) => File.Exists(Full(file)) ? File.ReadAllBytes(Full(file)) : null;

    public IReadOnlyList<string> List(string folder) => !Directory.Exists(Full(folder)) ? [] :
    [
        .. Directory.EnumerateFiles(Full(folder), "*", SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(root, file).Replace('\\', '/')).Order(StringComparer.Ordinal),
    ];

    public void Write(string file, ReadOnlySpan<byte> bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Full(file))!);
        File.WriteAllBytes(Full(file), bytes);
    }

    public void Flush(string file)
    {
        using var handle = File.OpenHandle(Full(file), access: FileAccess.ReadWrite);
        RandomAccess.FlushToDisk(handle);
    }

    public void Move(string from, string to)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Full(to))!);
        File.Move(Full(from), Full(to), overwrite: true);
    }

    public void Delete(string file) => File.Delete(Full(file));

    string Full(string file) => Path.Combine(root, file);
}
