namespace Qelmarch.Game;

/// <summary>Log-in at the device's game service. Computers have none, so that only scripts can bring its answers.</summary>
[OpenToScripts]
public static class GameCenterManager
{
    /// <summary>Called when the first map is ready. There is nothing to log in to.</summary>
    public static void Start() { }

    [Promised]
    public static void HandleAuthenticated(bool success)
    {
        if (success) Tips.Send(NoticeTexts.LoggedInAs, AccountMag.PlayerID, AccountMag.Name);
    }

    // The game shows neither scores nor friends.
    [Promised] public static void HandleScoresLoaded() { }
    [Promised] public static void HandleFriendsLoaded() { }
}
