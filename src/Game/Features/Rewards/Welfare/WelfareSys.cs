using System.Globalization;

namespace Qelmarch.Game;

/// <summary>Gifts for signing in, for saving, and during festivals.</summary>
public sealed class WelfareSys() : PageSys<WelfareSys, UIWelfarePageView>("uiwelfare/uiwelfarepage")
{
    /// <summary>How far the panels stand to the right of the middle, in pixels.</summary>
    const float BesideTabs = 72;

    (Toggle Tab, WelfarePanel Panel)[] tabs = [];
    WelfarePanel shown = null!;

    public override bool HasRedDot => IsWeekSignPending() || HasWelfareReward() || HasTotalWelfareReward();
    public static bool IsWeekSignPending() => Account.IsWeekSignPending;
    public static bool HasWelfareReward() => Account.HasWelfareReward || Account.HasActivityGift;
    public static bool HasTotalWelfareReward() => Account.HasTotalWelfareReward;

    /// <summary>State of the campaign for saved gifts: -1 before it, 0 while it runs, 1 after it and without one.</summary>
    public static int GetWelfareState()
    {
        WelfareBackCS campaign = Account.welfareBackCS;
        if (Campaign.Runs(campaign.start_date, campaign.end_date)) return 0;
        return DateTime.TryParse(campaign.start_date, CultureInfo.InvariantCulture, out DateTime start) && PlatformTime.Now < start ? -1 : 1;
    }

    /// <summary>Always 1, as after a campaign: the gifts for all recharges have no days of their own.</summary>
    [Promised] public static int GetTotalWelfareState() => 1;

    /// <summary>Takes over the campaigns that operators have set.</summary>
    public static void InitData()
    {
        Account.UpdateWelfare(false);
        Account.UpdateWelfareTotal();
    }

    protected override void SysInit()
    {
        NotifyNet.Event.Register(CNetMsgID.E_WelfareUpdate, this, static () => Notify.Event.Fire(GameMsgID.E_Welfare_Update));
        NotifyNet.Event.Register(CNetMsgID.E_Activity_GiftUpdate, this, static () => Notify.Event.Fire(GameMsgID.E_Welfare_Update));
        NotifyNet.Event.Register(CNetMsgID.E_Day_WelfareUpdate, this, static () => Notify.Event.Fire(GameMsgID.E_Welfare_DayUpdate));
    }

    protected override void AddFunction()
    {
        InitData();
        tabs =
        [
            (View.Tab01_Toggle, View.Sign), (View.Tab02_Toggle, View.Cards), (View.Tab03_Toggle, View.Saved), (View.Tab04_Toggle, View.SavedToday),
            (View.Tab05_Toggle, View.Growth), (View.Tab07_Toggle, View.Parcels), (View.Tab08_Toggle, View.Swaps),
        ];
        View.AddListeners(View.Close_Button, Sounds.Close, Close);
        View.Tab01_Toggle.IsOn = true;
        foreach ((Toggle tab, WelfarePanel panel) in tabs) View.AddListeners(tab, isOn => Choose(panel, isOn), onlyOne: true);
        shown = View.Sign;
        Refresh();
    }

    protected override void AddEventListener()
    {
        Listen(CNetMsgID.E_WelfareUpdate, Refresh);
        Listen(CNetMsgID.E_Day_WelfareUpdate, Refresh);
        Listen(CNetMsgID.E_Equip_GrowUpUpdate, Refresh);
        Listen(CNetMsgID.E_Activity_GiftUpdate, Refresh);
        Listen(CNetMsgID.E_Activity_SwapUpdate, Refresh);
        Listen(GameMsgID.E_OnlineNewDay, Refresh);
    }

    void Choose(WelfarePanel panel, bool isOn)
    {
        if (!isOn) return;
        AudioManager.Instance.PlaySound(Sounds.Tap);
        shown = panel;
        Refresh();
    }

    void Refresh()
    {
        if (!shown.IsOpen)
        {
            View.Tab01_Toggle.IsOn = true;   // the shown tab has closed; switching another one on refreshes the page
            return;
        }
        foreach ((Toggle tab, WelfarePanel panel) in tabs)
        {
            tab.Object.Active = panel.HasTab;
            panel.Object.Active = panel == shown;
            tab.Object.Find("Red")!.Active = panel.HasGift;
        }
        // A single panel needs no tabs and stands in the middle.
        bool hasChoice = tabs.Count(static entry => entry.Tab.Object.Active) > 1;
        View.Tabs.Active = hasChoice;
        View.Panels.Rect!.AnchoredPosition = new(hasChoice ? BesideTabs : 0, View.Panels.Rect.AnchoredPosition.Y);
        DateTime? last = shown.End?.AddMinutes(-1);
        View.LastDay_Text.Text = last is { } day ? GameUtil.GetText(GiftTexts.EndsOn, day.Month, day.Day) : "";
        shown.Show();
    }
}
