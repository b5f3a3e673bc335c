/*
 * Gives the account page's code its scene parts as plain fields, with no behaviour of its own. The
 * null! only quiets the compiler: the fields stay null until binding fills them.
 */
namespace Qelmarch.Game;

/// <summary>Signing in, and bringing the save to safety.</summary>
public sealed class UIAccountPageView : BaseUIView
{
    [Bind] public readonly Image PlayerImg_Image = null!;
    [Bind] public readonly SceneObject LoginPanel = null!, TopRegisterBtn_Button = null!, TopLoginBtn_Button = null!;
    [Bind] public readonly SceneObject SavePanel = null!, TopSaveBtn_Button = null!, ProcessPanel = null!;
    [Bind] public readonly InputField AccountInputField = null!, PwdInputField = null!;
    [Bind] public readonly Label UUID_Text = null!, SaveUUID_Text = null!, PlayerID_Text = null!, Account_Text = null!, Notice_Text = null!;
}
