namespace Qelmarch.Game;

// Red dots: something waits behind the button.
public sealed partial class MainGamePageSys
{
    bool bagRedFlag, arrayRedFlag, welfareRedFlag;

    public void SetBagRedFlag(bool on)
    {
        bagRedFlag = on;
        if (IsSysEnter) View.BagRedNodeImg.Active = on;
    }

    public void SetArrayRedFlag(bool on)
    {
        arrayRedFlag = on;
        if (IsSysEnter) View.RedNodeImg.Active = on || HeroInfoSys.AnyRedDot;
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
        if (!IsSysEnter) return;
        RefreshPlayerDot();
        RefreshActivityDots();
    }

    void RefreshPlayerDot() => View.PlayerRedNodeImg.Active = Account.heroDataCS.heros.Exists(Wardrobe.CanFillPlace);

    void RefreshWelfareDot() =>
        SetWelfareRedFlag(WelfareSys.IsWeekSignPending() || WelfareSys.HasWelfareReward() || WelfareSys.HasTotalWelfareReward());

    void RefreshActivityDots()
    {
        View.Day7Btn.Object.Active = Activity7DaySys.CheckOpen();
        View.DailyBtn.Get<UIRedFlag>()!.SetActive(UIDailySys.GetRed());
        View.Day7Btn.Get<UIRedFlag>()!.SetActive(Activity7DaySys.CheckRedpoint());
        RefreshHostingDot();
    }

    /// <summary>Hosted runs end by themselves, so this is called every second.</summary>
    void RefreshHostingDot() => View.TrusteeBtn.Get<UIRedFlag>()!.SetActive(TrusteeshipSys.CountBack() > 0);
}
