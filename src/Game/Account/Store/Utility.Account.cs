namespace Qelmarch.Game;

public static partial class Utility
{
    /// <summary>Deletes the account and all preferences, but neither backups nor the operators' keys, and ends the game.</summary>
    [Promised]
    public static void ClearGameDataAndQuit()
    {
        if (!CNetSys.Instance.DeleteFiles()) return;
        Preferences.Player.DeleteAll();
        Preferences.Secrets.DeleteAll(except: RemoteSetControl.SecretKeys);
        Device.Host.Quit();
    }
}
