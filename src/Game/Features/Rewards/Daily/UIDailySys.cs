using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Daily goals. Each gives a reward and points, and the points of a day give further gifts.</summary>
public sealed class UIDailySys() : PageSys<UIDailySys, UIDailyPageView>("uirecharge/uidailypage")
{
    /// <summary>Shares of the bar at which it starts, and at which the gifts stand.</summary>
    static readonly float[] Stops = [0, .105f, .235f, .369f, .512f, .671f, .832f, 1];

    /// <summary>Goals in the order of the list: those whose reward was taken come last.</summary>
    readonly List<ResAchieveData> goals = [];

    [Promised] public static void OpenSys() => CGameRoot.SwitchOverlapUIState(SystemEnum.DailyTask);

    /// <summary>True when a reward can be taken.</summary>
    public static bool GetRed() => Account.HasDailyReward;
    public override bool HasRedDot => GetRed();

    protected override void AddFunction()
    {
        View.AddListeners(View.Close_Button, Sounds.Close, Close);
        View.ScrollLooper.onCellInit = (cell, index) => Fill(cell.Get<TaskDailyCellView>()!, goals[index]);
        Refresh(backToStart: true);
        // The red dot that led here may mean a goal at the end of the list.
        int due = goals.FindIndex(Account.IsDailyDue);
        if (due >= 0) View.ScrollLooper.ScrollTo(due);
    }

    protected override void AddEventListener()
    {
        Listen(CNetMsgID.E_UpdateAchieve, () => Refresh());
        Listen(GameMsgID.E_OnlineNewDay, () => Refresh());
    }

    void Refresh(bool backToStart = false)
    {
        View.ResetTimeTxt.Text = GameUtil.GetText(GiftTexts.LastReset, $"{DateTime.FromBinary(Account.dailyCS.reset_time):yyyy/M/d H:mm:ss}");
        goals.Clear();
        goals.AddRange(TableResMgr.All<ResAchieveData>().OrderBy(static goal => Account.CheckDailyComplete(goal.data.id)).ThenBy(static goal => goal.data.id));
        View.ScrollLooper.BindDataSource(goals, backToStart);

        uint points = Account.GetDailyPoints();
        View.Total_Text.Text = $"{points}";
        ShowDay(ShareOf(points));
        foreach ((int step, GiftCellView cell) in View.RewardsPanel.AllBelow<GiftCellView>().Index())
        {
            GiftState state = GiftCellView.StateOf(Account.CheckDailyReward((uint)step), isDue: points >= CNetSys.PointsFor(step));
            cell.Show(Account.GetDailyGift(step), state, () => Take(() => Account.TakeDailyGift(step)));
        }
    }

    /// <summary>Fills the bar up to a share of it, and moves the sun there.</summary>
    void ShowDay(float share)
    {
        Vector2 anchor = new(share, .5f);
        View.DayFill.Fill = share;
        View.Sun.Rect!.AnchorMin = anchor;
        View.Sun.Rect.AnchorMax = anchor;
    }

    void Fill(TaskDailyCellView cell, ResAchieveData goal)
    {
        int own = Account.GetDaily(goal.type)?.own ?? 0;
        int need = goal.data.need_num;
        bool isTaken = Account.CheckDailyComplete(goal.data.id);
        bool isDue = Account.IsDailyDue(goal);
        ItemCellRenderer.FillItemCell(cell.Reward, new BagItem((uint)goal.rewards.id, (uint)goal.rewards.count), showCountAlways: true);
        cell.Title_Text.Text = goal.desc;
        cell.AP_Text.Text = GameUtil.GetText(GiftTexts.Points, goal.data.ap);
        cell.ProgressTxt.Text = $"{GameUtil.ShortNumber((ulong)(isTaken ? need : own))}/{GameUtil.ShortNumber((ulong)need)}";
        cell.Fill.Fill = isTaken || need <= 0 ? 1 : Math.Min(1, own / (float)need);
        cell.Row.Active = !isDue;
        cell.RowOn.Active = isDue;
        cell.DueDot.Active = isDue;
        cell.CompleteImg.Active = isTaken;
        cell.Get<Button>()!.Clicked = () => { if (isDue) Take(() => Account.TakeDailyGoal(goal)); };
    }

    /// <summary>Takes rewards, with a sound that says whether there were any.</summary>
    void Take(Func<bool> take)
    {
        bool isTaken = take();
        AudioManager.Instance.PlaySound(isTaken ? Sounds.Gift : Sounds.Refused);
        if (isTaken) Refresh();
    }

    /// <summary>Share of the bar that the points of a day fill.</summary>
    static float ShareOf(uint points)
    {
        int step = 0;
        while (step < CNetSys.DailyGifts && points >= CNetSys.PointsFor(step)) step++;
        if (step == CNetSys.DailyGifts) return 1;
        uint from = step == 0 ? 0 : CNetSys.PointsFor(step - 1);
        return Stops[step] + (Stops[step + 1] - Stops[step]) * (points - from) / (CNetSys.PointsFor(step) - from);
    }
}
