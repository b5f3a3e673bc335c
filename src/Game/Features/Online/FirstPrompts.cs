using System.Globalization;

namespace Qelmarch.Game;

/// <summary>
/// Asks for the player's real name, and reminds of the upload, before the game begins. Each page leads to the next, and is left out when the settings
/// name no service for it.
/// </summary>
static class FirstPrompts
{
    /// <summary>Level from which the player is asked for a real name.</summary>
    const uint NameLevel = 4;
    /// <summary>Level from which the player is reminded of the upload.</summary>
    const uint UploadLevel = 30;
    /// <summary>Days after an upload until the player is reminded of the next one.</summary>
    const int UploadDays = 2;

    public static void Begin(Action then)
    {
        bool isAsked = RealNameSys.IsConfigured && AccountMag.Level >= NameLevel;
        bool isYoung = CNetSys.Instance.IsYongger();
        if (isAsked && (isYoung || !CNetSys.Instance.realnameCS.registered)) RealNameSys.OpenRealName(isYoung, () => RemindOfSave(then));
        else RemindOfSave(then);
    }

    static void RemindOfSave(Action then)
    {
        if (!CloudSave.IsConfigured || AccountMag.Level < UploadLevel || IsSpared()) then();
        else if (!CloudSave.HasAccount) AccountSys.OpenAccount(AccountSys.LogInMode, then);
        else if (IsOld(CloudSave.LastTime)) AccountSys.OpenAccount(AccountSys.SaveMode, then);
        else then();
    }

    /// <summary>True when the settings exempt the player from the reminder.</summary>
    static bool IsSpared()
    {
        RemoteSetControl set = RemoteSetControl.Instance;
        return set.SettingCheck.Replace("^", "") != "all" || set.SettingIgnore.Replace("^", "").Split('*').Contains(AccountMag.PlayerID);
    }

    /// <summary>True when the last upload was too long ago, or never happened.</summary>
    static bool IsOld(string last) =>
        !DateTime.TryParse(last, CultureInfo.InvariantCulture, out DateTime time) || GameUtil.DaysBetween(PlatformTime.Now, time) >= UploadDays;
}
