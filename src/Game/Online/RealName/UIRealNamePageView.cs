/*
 * Holds the bound parts of the real-name page and does nothing itself.
 */
namespace Qelmarch.Game;

/// <summary>Name and number of who plays.</summary>
public sealed class UIRealNamePageView : BaseUIView
{
    [Bind] public readonly SceneObject RealNamePanel = null!, TopLoginBtn_Button = null!, ProcessPanel = null!;
    [Bind] public readonly SceneObject WarnPanel = null!, SureBtn_Button = null!;
    [Bind] public readonly Image PlayerImg_Image = null!;
    /// <summary>
    /// These are the page's only inputs, so name and number are typed here, whatever the fields are
    /// called.
    /// </summary>
    [Bind] public readonly InputField AccountInputField = null!, PwdInputField = null!;
    [Bind] public readonly Label Notice_Text = null!;
}
