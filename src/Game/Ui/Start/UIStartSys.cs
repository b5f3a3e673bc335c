using System.Collections;

namespace Qelmarch.Game;

/// <summary>
/// The first state of the game: finds out the time and, where a shop asks for it, the player's age, has him agree to the
/// terms, and lets him in.
/// </summary>
public sealed class UIStartSys : CGameSys<UIStartSys>
{
    const string Page = "uiloading/uistartpage", Agreed = "HasReadXieyi", Verified = "RealnameCheck";
    const double LongestWait = 2;
    const float ReminderSeconds = 2;

    UIStartPageView? view;
    Routine? check, reminder, preparation;

    /// <summary>The player has agreed to the terms. The settings page may change his mind.</summary>
    public static bool HasAgreed { get => Preferences.Secrets.Get(Agreed, false); set => Preferences.Secrets.Set(Agreed, value); }

    protected override void SysEnter()
    {
        base.SysEnter();
        view = UIManager.Instance.GetUI<UIStartPageView>(Page);
        if (view == null) return;
        view.UIEnter();
        view.VersionText.Text = $"version:{Device.Version}";
        view.ActionToggle.IsOn = view.YonghuToggle.IsOn = view.YinsiToggle.IsOn = HasAgreed;
        view.AddListeners(view.BtnText, EnterGame);
        view.AddListeners(view.BtnAnti, CheckAge);
        view.AddListeners(view.YonghuXieyiBtn, () => view.YonghuPanel.Object.Active = true);
        view.AddListeners(view.YinsibaohuBtn, () => view.YInsiPanel.Object.Active = true);
        view.AddListeners(view.YonghuPanel, () => PutAway(view.YonghuPanel));
        view.AddListeners(view.YInsiPanel, () => PutAway(view.YInsiPanel));
        view.AddListeners(view.fileRequest, () => { if (CNetSys.Instance.CheckRW(isAuto: false)) MessageTipSys.ShowMessage("存档能读能写，放心。"); });
        foreach (Toggle tick in (Toggle[])[view.ActionToggle, view.YonghuToggle, view.YinsiToggle]) view.AddListeners(tick, Agree);
        StartCheck();
        preparation = Run(PrepareNext());
    }

    /// <summary>Painted while the player looks around, the next page is there when he enters.</summary>
    static IEnumerator PrepareNext()
    {
        yield return Wait.Seconds(1);
        while (Assets.IsPainting) yield return null;
        UIManager.Instance.Prepare(LoadingSys.Page);
    }

    protected override void SysLeave()
    {
        check?.Stop();
        reminder?.Stop();
        preparation?.Stop();
        view?.UILeave();
        view = null;
        UIManager.Instance.UnloadUI(Page);
        base.SysLeave();
    }

    void EnterGame()
    {
        if (HasAgreed) { CGameRoot.SwitchStateSingleton(SystemEnum.FirstLoad); return; }
        reminder?.Stop();
        reminder = Run(Remind());
    }

    IEnumerator Remind()
    {
        view!.MessageTip.Active = true;
        yield return Wait.Seconds(ReminderSeconds);
        view.MessageTip.Active = false;
    }

    void Agree(bool on)
    {
        HasAgreed = on;
        // All three ticks are the same answer.
        view!.ActionToggle.IsOn = view.YonghuToggle.IsOn = view.YinsiToggle.IsOn = on;
        if (on) view.MessageTip.Active = false;
    }

    void PutAway(Button panel)
    {
        panel.Object.Active = false;
        view!.MessageTip.Active = false;
    }

    void StartCheck()
    {
        check?.Stop();
        check = Run(CheckTime());
    }

    /// <summary>The game clock must be right before anybody plays: it decides what a new day brings.</summary>
    IEnumerator CheckTime()
    {
        Show(enter: false, retry: false);
        bool needsNetwork = TimeSource.Chosen != null;
        if (needsNetwork && !Device.Host.HasNetwork)
        {
            Fail("实名验证失败，网络错误!");
            yield break;
        }
        for (double end = Clock.SinceStart + LongestWait; !RemoteBase.HasInit && Clock.SinceStart < end;) yield return null;
        if (!PlatformTime.HasGotServerTime) PlatformTime.ServerTime();
        for (double end = Clock.SinceStart + LongestWait; !PlatformTime.HasGotServerTime && Clock.SinceStart < end;) yield return null;
        if (PlatformTime.HasGotServerTime) CheckAge();
        else Fail("实名验证失败，网络超时!");
    }

    void CheckAge()
    {
        if (!PlatformTime.HasGotServerTime) { StartCheck(); return; }
        if (AntiAddictionSys.enable && Preferences.Player.Get(Verified, 0) != 1) AntiAddictionSys.StartAnti(Answer);
        else Show(enter: true, retry: false);
    }

    void Answer(bool mayEnter)
    {
        if (view == null) return;
        Show(enter: mayEnter, retry: !mayEnter);
        if (!mayEnter) return;
        Preferences.Player.Set(Verified, 1);
        MessageTipSys.ShowMessage(100284);
    }

    void Fail(string why)
    {
        MessageTipSys.ShowMessage(why);
        Show(enter: false, retry: true);
    }

    void Show(bool enter, bool retry)
    {
        view!.EnterPanel.Active = enter;
        view.BtnAnti.Object.Active = retry;
    }
}
