/*
 * Holds the controls that NoticeSys fills and wires in AddFunction.
 */
namespace Qelmarch.Game;

public sealed class UINoticePageView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!;
    [Bind] public readonly Label ContentDesc_Text = null!;
}
