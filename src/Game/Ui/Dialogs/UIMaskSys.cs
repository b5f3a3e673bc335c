namespace Qelmarch.Game;

public sealed class UIMaskPageView : BaseUIView
{
    [Bind] public readonly Label Content_Text = null!;
}

/// <summary>Keeps the player from tapping while something takes long, and says what it is.</summary>
public sealed class UIMaskSys() : PageSys<UIMaskSys, UIMaskPageView>("uisetting/uimaskpage")
{
    string content = "";

    public static void OpenSys(string text)
    {
        Instance.content = text;
        if (Instance.IsSysEnter) Instance.View.Content_Text.Text = text;
        else CGameRoot.OverlapState(SystemEnum.LoadMask);
    }

    protected override void AddFunction() => View.Content_Text.Text = content;
}
