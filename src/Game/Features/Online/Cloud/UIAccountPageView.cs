/*
 * Holds the controls of the account page in fields marked for binding; null! only silences the
 * compiler, so each stays null until something has assigned it.
 */
namespace Qelmarch.Game;

public sealed class UIAccountPageView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!, TopRegisterBtn_Button = null!, TopLoginBtn_Button = null!, TopSaveBtn_Button = null!;
    [Bind] public readonly SceneObject LoginPanel = null!, SavePanel = null!, ProcessPanel = null!;
    [Bind] public readonly InputField AccountInputField = null!, PwdInputField = null!;
    [Bind] public readonly Label Title_Text = null!, UUID_Text = null!, SaveUUID_Text = null!, PlayerID_Text = null!, Account_Text = null!, Notice_Text = null!;
}
