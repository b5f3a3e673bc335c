/*
 * Shows a text over the game: the static calls keep it in the singleton's field, from which
 * AddFunction fills the label.
 */
namespace Qelmarch.Game;

public sealed class UIAdMaskView : BaseUIView
{
    [Bind] public readonly Image ImgBg = null!;
    [Bind] public readonly Label DescText = null!;
}

/// <summary>Lies over the game while an advert is shown.</summary>
public sealed class AdMaskSys() : PageSys<AdMaskSys, UIAdMaskView>("uiloading/uiadmask", unloads: true)
{
    string text = "";

    public static void OpenWithText(string text)
    {
        Instance.text = text;
        // A page that is already entered is not opened again, so its label is written here.
        if (Instance.IsSysEnter) Instance.View.DescText.Text = text;
        else CGameRoot.OverlapState(SystemEnum.AdMaskTransfer);
    }

    public static void Close()
    {
        Instance.text = "";
        CGameRoot.CloseOverlapState(SystemEnum.AdMaskTransfer);
    }

    protected override void AddFunction() => View.DescText.Text = text;
}
