namespace Qelmarch.Game;

// Red dots: each says that something waits behind its button, and goes out with it.
public sealed partial class MainGamePageSys
{
    /// <summary>The task after that of the notice board.</summary>
    const uint Hiring = 1003;

    bool bagRedFlag, arrayRedFlag, welfareRedFlag;
    /// <summary>Something has come that may make somebody of the team better: looked into once a second, as the whole bag is tried on.</summary>
    bool isTeamStale;

    public void SetBagRedFlag(bool on)
    {
        bagRedFlag = on;
        if (IsSysEnter) View.BagRedNodeImg.Active = on;
    }

    public void SetArrayRedFlag(bool on)
    {
        arrayRedFlag = on;
        if (!IsSysEnter) return;
        isTeamStale = false;
        View.RedNodeImg.Active = on || WholeTeam.IsDue;
    }

    public void SetWelfareRedFlag(bool on)
    {
        welfareRedFlag = on;
        if (IsSysEnter) View.SignRedNodeImg.Active = on;
    }

    public void RefreshRedDots()
    {
        SetBagRedFlag(bagRedFlag);
        SetArrayRedFlag(arrayRedFlag);
        RefreshWelfareDot();
        if (IsSysEnter) RefreshTodaysDots();
    }

    /// <summary>Whoever comes for nothing today, comes only if he is asked; and nobody does before the paper hangs.</summary>
    void RefreshGuestDot() => View.RecruitRedNodeImg.Active = Account.IsMainTaskUnLock(Hiring)
        && (CNetSys.IsFreeDraw(ECoinType.Gold) || CNetSys.IsFreeDraw(ECoinType.Diamond));

    void RefreshWelfareDot() =>
        SetWelfareRedFlag(WelfareSys.IsWeekSignPending() || WelfareSys.HasWelfareReward() || WelfareSys.HasTotalWelfareReward());

    void RefreshTodaysDots()
    {
        View.Day7Btn.Object.Active = Activity7DaySys.CheckOpen();
        Light(View.DailyBtn, UIDailySys.GetRed());
        Light(View.Day7Btn, Activity7DaySys.CheckRedpoint());
        RefreshReturnDots();
    }

    /// <summary>Those who run errands come back by themselves, and those who sit still are done at some time, or nobody does.</summary>
    void RefreshReturnDots()
    {
        bool isDone = PracticeSys.IsDue;
        Light(View.TrusteeBtn, TrusteeshipSys.CountBack() > 0);
        Light(View.XiuLianBtn, isDone);
        View.ChaRedNodeImg.Active = HasNewChallenges;
        Light(View.SwapModuleBtn, (isDone || HasNewChallenges || hasNewCraft) && View.PanelOneBtn.Active);
    }

    static void Light(Button button, bool on) => button.Get<UIRedFlag>()?.SetActive(on);
}
