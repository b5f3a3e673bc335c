namespace Qelmarch.Game;

// Red dots: something waits behind the button.
public sealed partial class MainGamePageSys
{
    bool bagRedFlag, arrayRedFlag, welfareRedFlag;

    /// <summary>True when something waits on the page of a system.</summary>
    static bool Waits(SystemEnum system) => CGameRoot.mSysDic[system].HasRedDot;

    public void SetBagRedFlag(bool on)
    {
        bagRedFlag = on;
        if (IsSysEnter) View.BagRedNodeImg.Active = on;
    }

    /// <summary>Red dot of the line-up: a hero is new, or can grow.</summary>
    public void SetArrayRedFlag(bool on)
    {
        arrayRedFlag = on;
        if (IsSysEnter) View.RedNodeImg.Active = on || Waits(SystemEnum.MainHeroInfo);
    }

    public void SetWelfareRedFlag(bool on)
    {
        welfareRedFlag = on;
        if (IsSysEnter) View.SignRedNodeImg.Active = on;
    }

    public void RefreshRedDots()
    {
        SetBagRedFlag(bagRedFlag);
        if (!IsSysEnter) return;
        RefreshHeroDots();
        RefreshActivityDots();
    }

    /// <summary>Red dots of heroes who can be improved or dressed now.</summary>
    void RefreshHeroDots()
    {
        SetArrayRedFlag(arrayRedFlag);
        View.PlayerRedNodeImg.Active = Waits(SystemEnum.Heros);
    }

    void RefreshWelfareDot() => SetWelfareRedFlag(Waits(SystemEnum.Welfare));

    void RefreshActivityDots()
    {
        View.Day7Btn.Object.Active = Account.IsFirstWeekOpen;
        View.DailyBtn.Get<UIRedFlag>()!.SetActive(Waits(SystemEnum.DailyTask));
        View.Day7Btn.Get<UIRedFlag>()!.SetActive(Waits(SystemEnum.Activity7Day));
        RefreshHostingDot();
    }

    /// <summary>Hosted runs end by themselves, so this is called every second.</summary>
    void RefreshHostingDot() => View.TrusteeBtn.Get<UIRedFlag>()!.SetActive(Waits(SystemEnum.Trusteeship));
}
