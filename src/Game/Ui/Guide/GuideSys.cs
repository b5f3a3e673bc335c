namespace Qelmarch.Game;

/// <summary>Guides: the screen is dark except for one control, and a text says what it is for.</summary>
public sealed class GuideSys() : PageSys<GuideSys, UIGuidePageView>("uimainpage/uiguidepage")
{
    /// <summary>The current step; null when no guide is open.</summary>
    public TabGuideData? mNowData { get; private set; }

    public void StartGuide(uint id)
    {
        mNowData = TableResMgr.GetRecordById<TabGuideData>(id);
        if (IsSysEnter) Show();   // replaces an open guide
        else if (mNowData != null) CGameRoot.OverlapState(SystemEnum.Guide);
    }

    protected override void SysEnter()
    {
        base.SysEnter();
        Show();
    }

    protected override void AddFunction()
    {
        View.AddListeners(View.NextClick_Btn, Next, onlyOne: true);
        View.AddListeners(View.Close_Button, Sounds.Close, Close);
        View.AddListeners(View.Beside, Sounds.Refused, MoveHand);
    }

    /// <summary>Shows where to tap, after a tap beside the light.</summary>
    void MoveHand()
    {
        SceneObject hand = View.Pointer;
        hand.StopTweens();
        hand.LocalScale = new(1);
        hand.Tween.ScaleTo(1.5f, .12f).With(Ease.OutQuad).Repeat(2, andBack: true);
    }

    void Show()
    {
        if (mNowData is { } step) View.Show(step);
        else Close();
    }

    void Next()
    {
        if (mNowData is not { } step) return;
        AudioManager.Instance.PlaySound(Sounds.Tap);
        Pointer.IgnoreSecondClick();   // it would press the next control, too
        bool isPress = step.tab_data.message_id == 0;
        if (isPress) View.Press();
        else Notify.Event.Fire(step.tab_data.message_id);
        // A listener may have closed the guide or started another.
        if (mNowData != step) return;
        mNowData = TableResMgr.GetRecordById<TabGuideData>(step.tab_data.next_guide_id);
        // The guide ends when the player lacks what it is about, such as a weapon, or has done it already.
        if (isPress && mNowData != null && !IsUseful(mNowData)) mNowData = null;
        if (mNowData == null) Close();
        else if (IsSysEnter) Show();
        else CGameRoot.OverlapState(SystemEnum.Guide);
    }

    /// <summary>True when the control that the step lights can be seen, and isn't grey.</summary>
    static bool IsUseful(TabGuideData step) =>
        UIManager.Instance.Find(step.tab_data.func) is { IsActive: true } control && control.Get<Group>() is not { Tone: Tone.Grey };
}
