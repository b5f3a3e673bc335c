using System.Reflection;

namespace Qelmarch.Game.Account;

// Loading the account, and what happens when some of it is lost.
public sealed partial class CNetSys
{
    /// <summary>True when save files are missing and no backup replaces them.</summary>
    bool isIncomplete;

    /// <summary>False while a part of the account is lost and the player hasn't decided what to do. Nothing is saved meanwhile.</summary>
    public bool IsSound => !isIncomplete && files?.IsLocked != true;

    protected override void LoadData()
    {
        base.LoadData();
        foreach (FieldInfo component in Components.Values) component.SetValue(this, Files.Load(component.FieldType));
        // the preferences may be lost or left from another account; this record belongs to the files
        (AccountMag.EntryKey, AccountMag.PlayerID) = (mainDbKeyCS.main_key, mainDbKeyCS.baseCS.playerID);
    }

    /// <summary>Checks that the whole account was loaded, and asks the player if not. True when the game can go on at once.</summary>
    public bool CheckGameerror()
    {
        if (!RemoteSetControl.Instance.CheckFileDB)
        {
            Files.AcceptLoss();
            return true;
        }
        foreach (LoadFault fault in Files.Faults) ReportCrashLog($"md5验证不通过,file={fault.component.Name}");
        // the main record knows the number of files; without it, any other file shows that something is missing
        isIncomplete = Files.Found < accountCS.file_num || accountCS.level == 0 && Files.Found > 0;
        if (Files.IsLocked)
        {
            IEnumerable<string> lost = Files.Faults.Where(static fault => fault.copyOf == null).Select(static fault => fault.Name).Distinct();
            AskForLoss("7", $"{GameUtil.GetText(Questions.GoOnWithoutFiles)}(ID:{AccountMag.PlayerID})\n{string.Join("、", lost)}");
        }
        else if (isIncomplete) AskForLoss("45", $"文件缺失(45)!\nID:{AccountMag.PlayerID}");
        else if (Files.Faults.Count > 0) Tips.Send(SaveTexts.BackupsAreUsed, Replaced(Files.Faults));
        return IsSound;
    }

    /// <summary>Names of the records that were replaced by backups, at most three.</summary>
    static string Replaced(IEnumerable<LoadFault> faults)
    {
        string[] names = [.. faults.Select(static fault => $"{fault}").Distinct()];
        return names.Length > 3 ? GameUtil.GetText(SaveTexts.AndOthers, string.Join("、", names[..3]), names.Length) : string.Join("、", names);
    }

    /// <summary>Asks whether to go on without the lost records. Quitting is the safe answer: a copy from elsewhere can still be restored.</summary>
    void AskForLoss(string title, string content)
    {
        ConfirmWinSys.OpenSys(title, content, GameUtil.GetText(SaveTexts.GoOnWithout), GameUtil.GetText(Words.Quit), AcceptLoss, Device.Host.Quit);

        void AcceptLoss()
        {
            isIncomplete = false;
            Files.AcceptLoss();
            ConfirmWinSys.Instance.Close();
        }
    }
}
