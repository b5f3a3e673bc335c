namespace Qelmarch.Game;

public sealed class UIPageTurnView : BaseUIView
{
    [Bind] public readonly Image img_bg = null!;
    [Bind] public readonly Label Text = null!;
}

/// <summary>A page that a script can let the game rest on.</summary>
public sealed class PageTurnSys() : PageSys<PageTurnSys, UIPageTurnView>("uipageturn/uipageturn");
