using System.Text.RegularExpressions;

namespace Qelmarch.Game;

public sealed class UIHelpView : BaseUIView
{
    [Bind] public readonly Button Beside = null!, Close_Button = null!;
    [Bind] public readonly Label Title_Text = null!, Body_Text = null!;
    [Bind] public readonly SceneObject MainTweener = null!;
}

/// <summary>The question mark of a page. A tap opens a help text, and another tap closes it.</summary>
public sealed partial class HelpBtn : Component
{
    const string Page = "uimessagetip/uihelp";

    /// <summary>Width of the help window, in pixels.</summary>
    const float Width = 740;
    /// <summary>Pixels by which the window is wider than its text.</summary>
    const float MarginAside = 100;
    /// <summary>Pixels by which the window is higher than its text.</summary>
    const float MarginAbove = 112;
    /// <summary>Greatest height of the window, in pixels.</summary>
    const float MaxHeight = 610;

    UIHelpView? open;

    /// <summary>Title, and the text or its id.</summary>
    [Setting] public string Title = "", Text = "";

    protected override void OnCreated() => Get<Button>()!.Clicked += Open;
    protected override void OnDisabled() => Close();

    void Open()
    {
        open = UIManager.Instance.GetUI<UIHelpView>(Page);
        if (open == null) return;
        AudioManager.Instance.PlaySound(Sounds.Tap);
        string words = int.TryParse(Text, out int id) ? GameUtil.GetText(id) : Text;
        open.Title_Text.Text = Title;
        open.Body_Text.Text = Explained().Replace(words, "<color=#F0D79A>$0</color>");
        open.MainTweener.Rect!.SizeDelta = new(Width, Math.Min(open.Body_Text.Measure(Width - MarginAside).Y + MarginAbove, MaxHeight));
        foreach (Button button in (Button[])[open.Beside, open.Close_Button]) open.AddListeners(button, Sounds.Close, Close);
        open.UIEnter();
    }

    /// <summary>The beginning of a line up to its colon, which names what the line explains.</summary>
    [GeneratedRegex("^[^，。：\n]{1,8}：", RegexOptions.Multiline)]
    private static partial Regex Explained();

    void Close()
    {
        if (open.Exists()) open.UILeave();
        open = null;
    }
}
