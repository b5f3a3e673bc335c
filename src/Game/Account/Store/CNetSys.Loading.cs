using System.Reflection;

namespace Qelmarch.Game.Account;

public sealed partial class CNetSys
{
    /// <summary>Files are gone, and nothing stands in for them.</summary>
    bool isIncomplete;

    /// <summary>Off as long as something of the account is lost and the player hasn't decided. Nothing is written meanwhile.</summary>
    public bool IsSound => !isIncomplete && files?.IsLocked != true;

    protected override void LoadData()
    {
        base.LoadData();
        foreach (FieldInfo component in Components.Values) component.SetValue(this, Files.Load(component.FieldType));
        // Preferences may be lost or another account's; the main key knows the player and his files.
        (AccountMag.EntryKey, AccountMag.PlayerID) = (mainDbKeyCS.main_key, mainDbKeyCS.baseCS.playerID);
    }

    /// <summary>
    /// Whether the account was read whole. Where it wasn't, the player is asked, and the game may go on once
    /// <see cref="IsSound"/>.
    /// </summary>
    public bool CheckGameerror()
    {
        if (!RemoteSetControl.Instance.CheckFileDB)
        {
            Files.AcceptLoss();
            return true;
        }
        foreach (LoadFault fault in Files.Faults) ReportCrashLog($"md5验证不通过,file={fault.component.Name}");
        // The account itself knows how many files there were; without it any other file tells enough.
        isIncomplete = Files.Found < accountCS.file_num || accountCS.level == 0 && Files.Found > 0;
        if (Files.IsLocked)
        {
            IEnumerable<string> lost = Files.Faults.Where(static fault => fault.copyOf == null).Select(static fault => fault.Name).Distinct();
            AskForLoss("7", $"{GameUtil.GetText(Questions.GoOnWithoutFiles)}(ID:{AccountMag.PlayerID})\n{string.Join("、", lost)}");
        }
        else if (isIncomplete) AskForLoss("45", $"文件缺失(45)!\nID:{AccountMag.PlayerID}");
        else if (Files.Faults.Count > 0) MessageTipSys.ShowMessage($"存档有损坏，已换上备份：{Replaced(Files.Faults)}");
        return IsSound;
    }

    /// <summary>What a backup stands in for. Of many only the first three have their names told.</summary>
    static string Replaced(IEnumerable<LoadFault> faults)
    {
        string[] names = [.. faults.Select(static fault => $"{fault}").Distinct()];
        return names.Length > 3 ? $"{string.Join("、", names[..3])}等{names.Length}处" : string.Join("、", names);
    }

    /// <summary>Quitting is the safe answer: whoever has a copy elsewhere can still bring it back. But nobody is locked out for good.</summary>
    void AskForLoss(string title, string content) => ConfirmWinSys.OpenSys(title, content, "丢下坏的，继续", "退出", () =>
    {
        isIncomplete = false;
        Files.AcceptLoss();
        ConfirmWinSys.Instance.Close();
    }, Device.Host.Quit);
}
