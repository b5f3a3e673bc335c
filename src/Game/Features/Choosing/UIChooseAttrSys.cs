/*
 * Shows two sets of attributes side by side and reports which one the player takes. OpenSys stores
 * both lists and the callback before it opens the page, because AddFunction reads them from the
 * fields. Both buttons end in Answer, so cancelling also reports, with false.
 */
namespace Qelmarch.Game;

public sealed class UIChooseAttrPageView : BaseUIView
{
    [Bind] public readonly Button CancelBtn = null!, OkBtn = null!;
    [Bind("MainTweener/Old/Text")] public readonly Label LeftText = null!;
    [Bind("MainTweener/New/Text")] public readonly Label RightText = null!;
}

/// <summary>Lets the player choose between the old and the new attributes of a jade.</summary>
public sealed class UIChooseAttrSys() : PageSys<UIChooseAttrSys, UIChooseAttrPageView>("uibag/uichooseattrpage")
{
    IReadOnlyList<SealValue> old = [];
    IReadOnlyList<SealValue> fresh = [];
    Action<bool>? callback;

    /// <param name="callback">Called with true for the new attributes.</param>
    public static void OpenSys(IReadOnlyList<SealValue> old, IReadOnlyList<SealValue> fresh, Action<bool> callback)
    {
        Instance.old = old;
        Instance.fresh = fresh;
        Instance.callback = callback;
        CGameRoot.OverlapState(SystemEnum.ChooseAttrPage);
    }

    protected override void AddFunction()
    {
        View.LeftText.Text = JadeTexts.Attributes(old, quality: 1, level: 0);
        View.RightText.Text = JadeTexts.Attributes(fresh, quality: 1, level: 0);
        View.AddListeners(View.CancelBtn, Sounds.Close, () => Answer(false));
        View.AddListeners(View.OkBtn, Sounds.Tap, () => Answer(true));
    }

    void Answer(bool isNew)
    {
        // Clearing the field first lets a second tap find nothing to call. The callback runs after
        // Close, so it can open this page again without its new callback being wiped.
        Action<bool>? then = callback;
        callback = null;
        Close();
        then?.Invoke(isNew);
    }
}
