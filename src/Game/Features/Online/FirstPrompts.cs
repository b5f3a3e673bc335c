using System.Globalization;

namespace Qelmarch.Game;

/// <summary>
/// Asks for the player's real name, and reminds of the upload, before the game begins. Each page leads to the next, and is left out when the settings
/// name no service for it.
/// </summary>
static class FirstPrompts
{
    const uint LevelOfNames = 4, LevelOfSaves = 30;
    const int MostDays = 2;

    public static void Begin(Action then)
    {
        bool isAsked = RealNameSys.IsConfigured && AccountMag.Level >= LevelOfNames, isYoung = CNetSys.Instance.IsYongger();
        if (isAsked && (isYoung || !CNetSys.Instance.realnameCS.registered)) RealNameSys.OpenRealName(isYoung, () => RemindOfSave(then));
        else RemindOfSave(then);
    }

    static void RemindOfSave(Action then)
    {
        if (!CloudSave.IsConfigured || AccountMag.Level < LevelOfSaves || IsSpared()) then();
        else if (!CloudSave.HasAccount) AccountSys.OpenAccount(AccountSys.LogInMode, then);
        else if (IsOld(CloudSave.LastTime)) AccountSys.OpenAccount(AccountSys.SaveMode, then);
        else then();
    }

    static bool IsSpared()
    {
        RemoteSetControl set = RemoteSetControl.Instance;
        return set.SettingCheck.Replace("^", "") != "all" || set.SettingIgnore.Replace("^", "").Split('*').Contains(AccountMag.PlayerID);
    }

    static bool IsOld(string last) =>
        !DateTime.TryParse(last, CultureInfo.InvariantCulture, out DateTime time) || GameUtil.DaysBetween(PlatformTime.Now, time) >= MostDays;
}
