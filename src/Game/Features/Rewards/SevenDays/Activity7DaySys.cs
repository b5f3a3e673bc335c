namespace Qelmarch.Game;

public sealed class UI7DayPageView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!;
    [Bind] public readonly SceneObject GroupHelper = null!;
}

public sealed class UI7DayCellView : BaseUIView
{
    [Bind] public readonly GiftCellView Rewards = null!;
    [Bind] public readonly Button TakeBtn = null!, AdBtn = null!;
}

/// <summary>Gifts for the first seven days of a new account. A missed one costs an advert.</summary>
public sealed class Activity7DaySys() : PageSys<Activity7DaySys, UI7DayPageView>("uiwelfare/ui7daypage")
{
    /// <summary>First row of the table WeekSign that belongs to the first days of an account.</summary>
    const uint FirstRow = 21;
    /// <summary>Last row of the table WeekSign that can belong to the first days of an account.</summary>
    const uint LastRow = 29;

    /// <summary>Rows of the first days, in their order.</summary>
    public static List<TabWeekSignData> GetTabdata() =>
        [.. TableResMgr.All<TabWeekSignData>().Where(static day => day.tab_data.id is >= FirstRow and <= LastRow)];

    [Promised] public static void OpenSys() => CGameRoot.OverlapState(SystemEnum.Activity7Day);

    public static bool CheckOpen() => Account.IsFirstWeekOpen;

    /// <summary>True while nothing was taken today. After the seventh day, until the missed gifts are taken as well.</summary>
    public static bool CheckRedpoint() => CheckOpen() && !Account.CheckActivity7DaysOne(Account.GetActivity7DaysPassedDays());

    public override bool HasRedDot => CheckRedpoint();

    protected override void AddFunction()
    {
        View.AddListeners(View.Close_Button, Sounds.WindowClosed, Close);
        UpdateGroup();
    }

    protected override void AddEventListener() => Listen(GameMsgID.E_OnlineNewDay, UpdateGroup);

    static GiftState StateOf(TabWeekSignData day) => GiftCellView.StateOf(
        Account.CheckActivity7DaysOne((int)day.tab_data.day), isDue: day.tab_data.day == Account.GetActivity7DaysPassedDays());

    /// <summary>Shows all days anew when the page is open.</summary>
    public void UpdateGroup()
    {
        if (!IsSysEnter) return;
        List<TabWeekSignData> days = GetTabdata();
        foreach ((int index, UI7DayCellView cell) in View.GroupHelper.AllBelow<UI7DayCellView>().Index())
        {
            TabWeekSignData? day = days.ElementAtOrDefault(index);
            cell.Object.Active = day != null;
            if (day != null) Show(cell, day);
        }
    }

    void Show(UI7DayCellView cell, TabWeekSignData day)
    {
        GiftState state = StateOf(day);
        int number = (int)day.tab_data.day;
        Reward first = day.tab_data.reward[0];
        cell.Rewards.Show(new(first.id, first.count), state, state == GiftState.Due ? () => cell.TakeBtn.Clicked!() : null);
        cell.TakeBtn.Object.Active = state == GiftState.Due;
        cell.AdBtn.Object.Active = state == GiftState.NotYet && number < Account.GetActivity7DaysPassedDays();
        cell.AddListeners(cell.TakeBtn, Sounds.Gift, () => GetReward(number, day));
        cell.AddListeners(cell.AdBtn, Sounds.Gift, () => AdController.Instance.ShowPosAds(AdType.Common, cell.AdBtn, () => GetReward(number, day)));
    }

    /// <summary>Gives the gifts of a day, once.</summary>
    public void GetReward(int day, TabWeekSignData row)
    {
        if (row.tab_data.day == day && Account.TakeFirstDay(row)) UpdateGroup();
    }
}
