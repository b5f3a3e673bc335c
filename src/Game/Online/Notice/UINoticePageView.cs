namespace Qelmarch.Game;

/// <summary>What the makers have to say.</summary>
public sealed class UINoticePageView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!;
    [Bind] public readonly Label ContentDesc_Text = null!;
}
