namespace Qelmarch.Game;

public sealed class UIHelpView : BaseUIView
{
    [Bind] public readonly Button Beside = null!, Close_Button = null!;
    [Bind] public readonly Label Title_Text = null!, Body_Text = null!;
}

/// <summary>The question mark of a page: a tap opens a sheet that explains it, a tap anywhere puts that away.</summary>
public sealed class HelpBtn : Component
{
    const string Page = "uimessagetip/uihelp";

    UIHelpView? open;

    [Setting] public string Title = "", Text = "";

    protected override void OnCreated() => Get<Button>()!.Clicked += Open;
    protected override void OnDisabled() => Close();

    void Open()
    {
        open = UIManager.Instance.GetUI<UIHelpView>(Page);
        if (open == null) return;
        AudioManager.Instance.PlaySound(Sounds.Tap);
        (open.Title_Text.Text, open.Body_Text.Text) = (Title, Text);
        foreach (Button button in (Button[])[open.Beside, open.Close_Button]) open.AddListeners(button, Sounds.Close, Close);
        open.UIEnter();
    }

    void Close()
    {
        if (open.Exists()) open.UILeave();
        open = null;
    }
}
