namespace Qelmarch.Game;

public sealed class UIMaskPageView : BaseUIView
{
    [Bind] public readonly Label Content_Text = null!;
    [Bind] public readonly Button Leave_Button = null!;
}

/// <summary>Blocks taps during long work and says what is done.</summary>
public sealed class UIMaskSys() : PageSys<UIMaskSys, UIMaskPageView>("uisetting/uimaskpage")
{
    string content = "";
    Action? leave;

    /// <param name="leave">Cancels the work and closes the page; null when it can't be cancelled.</param>
    public static void OpenSys(string text, Action? leave = null)
    {
        Instance.content = text;
        Instance.leave = leave;
        if (Instance.IsSysEnter) Instance.Fill();
        else CGameRoot.OverlapState(SystemEnum.LoadMask);
    }

    protected override void AddFunction()
    {
        View.AddListeners(View.Leave_Button, Sounds.Close, () => leave?.Invoke());
        Fill();
    }

    void Fill()
    {
        View.Content_Text.Text = content;
        View.Leave_Button.Object.Active = leave != null;
    }
}
