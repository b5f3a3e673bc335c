namespace Qelmarch.Engine;

/// <summary>Writing that leaves either the old file or the new one, never half of it.</summary>
public static class Disk
{
    /// <summary>The bytes are on the disk, under their final name, when this returns.</summary>
    public static void Replace(string file, ReadOnlySpan<byte> bytes)
    {
        string fresh = file + ".new";
        using (var stream = new FileStream(fresh, FileMode.Create, FileAccess.Write, FileShare.None))
        {
            stream.Write(bytes);
            stream.Flush(flushToDisk: true);
        }
        File.Move(fresh, file, overwrite: true);
    }
}
