using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Qelmarch.Engine;

/// <summary>Reads and writes the player's files. After a crash, a file is either the old or the new one, never half of it.</summary>
public static class Disk
{
    /// <summary>How long Read waits for a file that another program has open.</summary>
    const int WaitMilliseconds = 1000;

    /// <summary>Replaces a file. The bytes are on the disk, under the file's name, when this returns.</summary>
    /// <param name="ownerOnly">Other users of the computer can't read it.</param>
    public static void Replace(string file, ReadOnlySpan<byte> bytes, bool ownerOnly = false)
    {
        string fresh = file + ".new";
        using (FileStream stream = Create(fresh, ownerOnly))
        {
            stream.Write(bytes);
            stream.Flush(flushToDisk: true);
        }
        File.Move(fresh, file, overwrite: true);
        FlushFolder(Path.GetDirectoryName(Path.GetFullPath(file))!);
    }

    /// <summary>
    /// Creates a new file. An old one is deleted first: it would keep its access rights, and could be a link to a file outside of the game's folder.
    /// </summary>
    public static FileStream Create(string file, bool ownerOnly = false)
    {
        File.Delete(file);
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write, Share = FileShare.None };
        if (ownerOnly && !OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        return new(file, options);
    }

    /// <summary>Reads a file. If a scanner or backup program has it open, this waits a moment.</summary>
    public static byte[] Read(string file)
    {
        byte[]? bytes = null;
        SpinWait.SpinUntil(() =>
        {
            try { bytes = File.ReadAllBytes(file); }
            catch (IOException fault) when (IsTaken(fault)) { return false; }
            return true;
        }, WaitMilliseconds);
        return bytes ?? File.ReadAllBytes(file);
    }

    /// <summary>True when another program has the file open. The codes are those of Linux, macOS and Windows.</summary>
    public static bool IsTaken(IOException fault) => fault.HResult is 11 or 35 or unchecked((int)0x80070020);

    /// <summary>Writes the folder's list of names to the disk. After a power cut the old file could come back otherwise, or none be there.</summary>
    public static void FlushFolder(string folder)
    {
        if (OperatingSystem.IsWindows()) return;
        using SafeFileHandle handle = Open(folder, flags: 0);
        if (!handle.IsInvalid) RandomAccess.FlushToDisk(handle);
    }

    /// <summary>The runtime's own methods can't open folders.</summary>
    [DllImport("libc", EntryPoint = "open")]
    static extern SafeFileHandle Open(string path, int flags);
}
