namespace Qelmarch.Game;

/// <summary>Page for the account on the save server, and for uploading the save.</summary>
public sealed class AccountSys() : PageSys<AccountSys, UIAccountPageView>("uisetting/uiaccountpage")
{
    public const int LogInMode = 1, SaveMode = 2;

    int pageMode = LogInMode;
    Action? then;

    /// <param name="then">Called when the page has closed.</param>
    public static void OpenAccount(int mode, Action? then = null)
    {
        Instance.pageMode = mode;
        Instance.then = then;
        CGameRoot.OverlapState(SystemEnum.Account);
    }

    protected override void AddFunction()
    {
        RefreshPanels();
        View.AddListeners(View.Close_Button, Sounds.Close, Close);
        View.AddListeners(View.TopRegisterBtn_Button, Sounds.Tap, Register);
        View.AddListeners(View.TopLoginBtn_Button, Sounds.Tap, () =>
            CloudSave.LogIn(View.AccountInputField.Text, View.PwdInputField.Text, Close, mistyped: () => View.PwdInputField.Text = ""));
        View.AddListeners(View.TopSaveBtn_Button, Sounds.Tap, () => CloudSave.AskForUpload(Close));
    }

    protected override void SysUpdate()
    {
        CloudSave.ShowDoing(View.ProcessPanel, View.Notice_Text);
        if (pageMode == LogInMode || CloudSave.HasAccount) return;
        pageMode = LogInMode;   // the server has refused the account
        RefreshPanels();
    }

    protected override void SysLeave()
    {
        CloudSave.Leave();
        base.SysLeave();
    }

    void RefreshPanels()
    {
        bool isSaveMode = pageMode == SaveMode;
        View.SavePanel.Active = isSaveMode;
        View.LoginPanel.Active = !isSaveMode;
        View.TopRegisterBtn_Button.Object.Active = !isSaveMode;
        View.Title_Text.Text = GameUtil.GetText(isSaveMode ? CloudTexts.TimeToUpload : CloudTexts.Title);
        View.UUID_Text.Text = $"MID:{AccountMag.Identify}";
        View.SaveUUID_Text.Text = $"MID:{AccountMag.Identify}";
        View.Account_Text.Text = GameUtil.GetText(CloudTexts.AccountIs, AccountMag.AccountNum);
        View.PlayerID_Text.Text = $"ID：{AccountMag.PlayerID}";
        View.AccountInputField.Text = AccountMag.AccountNum;
        View.PwdInputField.Text = "";
    }

    /// <summary>Creates an account. The page stays open, so that the player can log in with the same data.</summary>
    void Register()
    {
        if (!IsValidOrTell(View.AccountInputField, CloudTexts.BadAccountName) || !IsValidOrTell(View.PwdInputField, CloudTexts.BadPassword)) return;
        CloudSave.Register(View.AccountInputField.Text, View.PwdInputField.Text, () => View.TopRegisterBtn_Button.Object.Active = false);
    }

    /// <summary>True for input that the server accepts; otherwise tells the player why not, and clears the field.</summary>
    static bool IsValidOrTell(InputField field, int refusal)
    {
        if (CloudSave.IsValid(field.Text)) return true;
        MessageTipSys.ShowMessage(refusal);
        field.Text = "";
        return false;
    }

    public override void Close()
    {
        base.Close();
        then?.Invoke();
    }
}
