namespace Qelmarch.Game;

/// <summary>Tells whether the game can write files. Asked before every backup.</summary>
public static class DeviceBaseControl
{
    /// <summary>Writes a file to find out, as missing rights and a full disk can't be seen otherwise.</summary>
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
