namespace Qelmarch.Game;

public sealed class UIPageTurnView : BaseUIView
{
    [Bind] public readonly Image img_bg = null!;
    [Bind] public readonly Label Text = null!;
}

/// <summary>An empty page on which scripts can let the game wait.</summary>
public sealed class PageTurnSys() : PageSys<PageTurnSys, UIPageTurnView>("uipageturn/uipageturn");
