using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Qelmarch.Engine;

/// <summary>The player's files: whoever writes one leaves the old or the new, never half of it, and never reaches what isn't the game's.</summary>
public static class Disk
{
    const int PatienceMilliseconds = 1000;

    /// <summary>The bytes are on the disk, under their final name, when this returns.</summary>
    /// <param name="ownerOnly">Closed to the machine's other users, where the player's folder isn't so already.</param>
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
    /// A new file. One that was there would keep its rights; and a folder from somebody else may hold links to what isn't the game's.
    /// </summary>
    public static FileStream Create(string file, bool ownerOnly = false)
    {
        File.Delete(file);
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write, Share = FileShare.None };
        if (ownerOnly && !OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        return new(file, options);
    }

    /// <summary>Scanners and backups may have it open for a moment: they are waited for.</summary>
    public static byte[] Read(string file)
    {
        byte[]? bytes = null;
        SpinWait.SpinUntil(() =>
        {
            try { bytes = File.ReadAllBytes(file); }
            catch (IOException fault) when (IsTaken(fault)) { return false; }
            return true;
        }, PatienceMilliseconds);
        return bytes ?? File.ReadAllBytes(file);
    }

    /// <summary>Whether somebody else has the file open: what Linux, macOS and Windows say then.</summary>
    public static bool IsTaken(IOException fault) => fault.HResult is 11 or 35 or unchecked((int)0x80070020);

    /// <summary>A name lies in the folder, not in the file: a power cut could still bring the old file back, or none.</summary>
    public static void FlushFolder(string folder)
    {
        if (OperatingSystem.IsWindows()) return;
        using SafeFileHandle handle = Open(folder, flags: 0);
        if (!handle.IsInvalid) RandomAccess.FlushToDisk(handle);
    }

    /// <summary>The library's own way to open files refuses folders.</summary>
    [DllImport("libc", EntryPoint = "open")]
    static extern SafeFileHandle Open(string path, int flags);
}
