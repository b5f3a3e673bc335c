/*
 * Holds the controls with which RealNameSys asks, waits and warns.
 */
namespace Qelmarch.Game;

public sealed class UIRealNamePageView : BaseUIView
{
    [Bind] public readonly SceneObject RealNamePanel = null!, WarnPanel = null!, ProcessPanel = null!;
    [Bind] public readonly Button TopLoginBtn_Button = null!, SureBtn_Button = null!;
    [Bind] public readonly Image PlayerImg_Image = null!;
    [Bind] public readonly Label Title_Text = null!, Checker_Text = null!;
    /// <summary>
    /// RealNameSys reads the name from AccountInputField and the identity number from
    /// PwdInputField.
    /// </summary>
    [Bind] public readonly InputField AccountInputField = null!, PwdInputField = null!;
}
