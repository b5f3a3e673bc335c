using System.Reflection;

namespace Qelmarch.Game;

// Loading the account, also when some of it is lost.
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
        // the preferences may be lost or left from another account; these records belong to the files
        string playerId = mainDbKeyCS.baseCS.playerID;
        if (playerId.Length > 0 && playerId != AccountMag.PlayerID) AccountMag.TotalRecharge = accountCS.totalRecharge;
        AccountMag.EntryKey = mainDbKeyCS.main_key;
        AccountMag.PlayerID = playerId;
    }

    /// <summary>Checks that the whole account was loaded. True when the game can go on at once; otherwise the player is asked.</summary>
    public bool CheckGameerror()
    {
        if (!RemoteSetControl.Instance.CheckFileDB)
        {
            AcceptLoss();
            return true;
        }
        foreach (LoadFault fault in Files.Faults) ReportCrashLog($"md5验证不通过,file={fault.component.Name}");
        // the main record knows the number of files; without it, any other file shows that something is missing
        isIncomplete = Files.Found < accountCS.file_num || accountCS.level == 0 && Files.Found > 0;
        if (!IsSound) Notify.Event.Fire(GameMsgID.E_AccountIsLost);
        else if (Files.Faults.Count > 0) Tips.Send(SaveTexts.BackupsAreUsed, ListReplaced(Files.Faults));
        return IsSound;
    }

    /// <summary>Names of the parts that are damaged and have no copy. Empty when files are only missing.</summary>
    internal IReadOnlyList<string> DamagedParts =>
        [.. Files.Faults.Where(static fault => fault.copyOf == null).Select(static fault => fault.Name).Distinct()];

    /// <summary>Goes on without the lost parts. From now on, new ones are saved in their place.</summary>
    internal void AcceptLoss()
    {
        isIncomplete = false;
        Files.AcceptLoss();
    }

    /// <summary>Names of the records that were replaced by backups, at most three.</summary>
    static string ListReplaced(IEnumerable<LoadFault> faults)
    {
        string[] names = [.. faults.Select(static fault => $"{fault}").Distinct()];
        return names.Length > 3 ? GameUtil.GetText(SaveTexts.AndOthers, string.Join("、", names[..3]), names.Length) : string.Join("、", names);
    }
}
