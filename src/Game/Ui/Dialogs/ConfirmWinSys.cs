namespace Qelmarch.Game;

/// <summary>The one window that asks. What is still open when something else is asked is forgotten.</summary>
public sealed class ConfirmWinSys : CGameOverlapSys<ConfirmWinSys>
{
    Action? cancel, ok;

    public string Title { get; private set; } = "";
    public string Content { get; private set; } = "";
    public string CancelText { get; private set; } = "";
    public string OkText { get; private set; } = "";

    /// <summary>Empty texts have their usual words. A button without an action only closes the window, one with an action leaves that to it.</summary>
    public static void OpenSys(string title, string content, string cancelText, string okText, Action? cancelAction, Action? okAction)
    {
        ConfirmWinSys window = Instance;
        window.Title = Or(title, 312);
        window.Content = content;
        window.CancelText = Or(cancelText, 310);
        window.OkText = Or(okText, 311);
        (window.cancel, window.ok) = (cancelAction, okAction);
        if (!CGameRoot.SystemIsOn(SystemEnum.ConfirmWin)) CGameRoot.OverlapState(SystemEnum.ConfirmWin);
    }

    public static void Close() => CGameRoot.CloseOverlapState(SystemEnum.ConfirmWin);

    /// <summary>The player's answer.</summary>
    public void Answer(bool yes) => ((yes ? ok : cancel) ?? Close)();

    static string Or(string text, int usual) => text.Length > 0 ? text : GameUtil.GetText(usual);
}
