namespace Qelmarch.Game;

// Red dots: each says that something waits behind its button, and goes out with it.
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
        if (IsSysEnter) View.RedNodeImg.Active = on || HeroInfoSys.LvUpRedDot || HeroInfoSys.StarUpRedDot || HeroInfoSys.SkillUpRedDot;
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

    void RefreshWelfareDot() =>
        SetWelfareRedFlag(WelfareSys.IsWeekSignPending() || WelfareSys.HasWelfareReward() || WelfareSys.HasTotalWelfareReward());

    void RefreshTodaysDots()
    {
        Light(View.TrusteeBtn, Enum.GetValues<ETrusteeshipType>().Any(Account.CanTakeHost));
        Light(View.DailyBtn, UIDailySys.GetRed());
        Light(View.Day7Btn, Activity7DaySys.CheckRedpoint());

        static void Light(Button button, bool on) => button.Get<UIRedFlag>()?.SetActive(on);
    }
}
