namespace Qelmarch.Game;

public sealed class UIUnlockWinView : BaseUIView
{
    [Bind] public readonly Button CloseBg = null!, ReOpenBtn = null!, ReBackBtn = null!, UnlockButton = null!, ListBack = null!;
    [Bind] public readonly Label Content_Label = null!;
    [Bind] public readonly SceneObject BtnArea = null!, BackupPanel = null!, UnlockArea = null!;
    [Bind] public readonly GridLayoutHelper BackuplistGrid = null!;
}

public sealed class UIBackUpItemView : BaseUIView
{
    [Bind] public readonly Button Row = null!;
    [Bind] public readonly SceneObject NormalState = null!, SelectState = null!;
    [Bind] public readonly Label NormalName = null!, TitleName = null!;
}

/// <summary>Asks whether to start anew or restore a backup when the save is missing.</summary>
public sealed class UnlockWinSys() : PageSys<UnlockWinSys, UIUnlockWinView>("uimessagetip/uiunlockwin")
{
    string content = "";
    Action? skip;
    IReadOnlyList<Backup> backups = [];
    /// <summary>Number of the chosen backup in `backups`.</summary>
    int selected;

    /// <param name="skip">Called when the player wants to start anew.</param>
    public static void OpenSys(string content, Action skip)
    {
        Instance.content = content;
        Instance.skip = skip;
        CGameRoot.OverlapState(SystemEnum.UnlockGame);
    }

    protected override void AddFunction()
    {
        View.Content_Label.Text = content;
        Show(list: false);
        View.AddListeners(View.CloseBg, Sounds.WindowClosed, Device.Host.Quit);
        View.AddListeners(View.ReOpenBtn, Sounds.Gift, () => skip?.Invoke());
        View.AddListeners(View.ReBackBtn, Sounds.Gift, ShowBackups);
        View.AddListeners(View.ListBack, Sounds.Close, () => Show(list: false));
        View.AddListeners(View.UnlockButton, Sounds.Unlocked, Restore);
    }

    /// <summary>Shows either the list of backups or the first question.</summary>
    void Show(bool list)
    {
        View.BtnArea.Active = !list;
        View.BackupPanel.Active = list;
        View.UnlockArea.Active = list;
    }

    void ShowBackups()
    {
        Account.CheckDeleteBackupFolder();
        backups = Account.Backups;
        selected = 0;
        Show(list: true);
        View.BackuplistGrid.BindDataSource(backups.Count, Fill);
    }

    void Fill(SceneObject cell, int index)
    {
        UIBackUpItemView row = cell.Get<UIBackUpItemView>()!;
        Backup backup = backups[index];
        row.SelectState.Active = index == selected;
        row.NormalState.Active = index != selected;
        string name = $"{backup.day:yyyy-MM-dd}";
        // Backups of several players get their ids.
        if (backups.Any(other => other.playerId != backup.playerId)) name += $"  (ID:{backup.playerId})";
        row.NormalName.Text = row.TitleName.Text = GameUtil.GetText(Words.BackupOf, name);
        row.Row.Clicked = () =>
        {
            selected = index;
            View.BackuplistGrid.BindDataSource(backups.Count, Fill);
        };
    }

    void Restore()
    {
        if (selected >= backups.Count) return;
        MessageTipSys.ShowMessage(SaveTexts.Restoring);
        if (!Account.RestoreAll(backups[selected])) CloudSave.TellRefusal(SaveTexts.BackupIsBroken);
    }
}
