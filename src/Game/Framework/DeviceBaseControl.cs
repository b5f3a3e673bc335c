namespace Qelmarch.Game;

/// <summary>Whether the game may keep files here. Asked before every backup.</summary>
public static class DeviceBaseControl
{
    /// <summary>Only trying tells: rights, a full disk and a disk made read-only all look fine from outside.</summary>
    public static bool HasStoragePermission()
    {
        string trial = Path.Combine(Device.DataFolder, ".trial");
        try
        {
            Directory.CreateDirectory(Device.DataFolder);
            using (FileStream file = Disk.Create(trial)) file.WriteByte(1);
            File.Delete(trial);
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException) { return false; }
    }
}
