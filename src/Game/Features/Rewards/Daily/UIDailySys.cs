namespace Qelmarch.Game;

/// <summary>Daily goals. Each gives a reward and points, and the points of a day give further gifts.</summary>
public sealed class UIDailySys() : PageSys<UIDailySys, UIDailyPageView>("uirecharge/uidailypage")
{
    /// <summary>Shares of the bar at which it starts, and at which the gifts stand.</summary>
    static readonly float[] Stops = [0, .105f, .235f, .369f, .512f, .671f, .832f, 1];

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
        float done = ShareOf(points);
        View.DayFill.Fill = done;
        View.Sun.Rect!.AnchorMin = View.Sun.Rect.AnchorMax = new(done, .5f);
        int step = 0;
        foreach (GiftCellView cell in View.RewardsPanel.AllBelow<GiftCellView>())
        {
            int own = step++;
            GiftState state = GiftCellView.StateOf(Account.CheckDailyReward((uint)own), isDue: points >= CNetSys.PointsFor(own));
            cell.Show(Account.GetDailyGift(own), state, () => Take(() => state == GiftState.Due ? Account.TakeDailyGifts() : Account.TakeDailyGift(own)));
        }
    }

    void Fill(TaskDailyCellView cell, ResAchieveData goal)
    {
        (int own, int need) = (Account.GetDaily(goal.type)?.own ?? 0, goal.data.need_num);
        bool isTaken = Account.CheckDailyComplete(goal.data.id), isDue = Account.IsDailyDue(goal);
        ItemCellRenderer.FillItemCell(cell.Reward, new BagItem((uint)goal.rewards.id, (uint)goal.rewards.count), showCountAlways: true);
        cell.Title_Text.Text = goal.desc;
        cell.AP_Text.Text = GameUtil.GetText(GiftTexts.Points, goal.data.ap);
        cell.ProgressTxt.Text = $"{GameUtil.ShortNumber((ulong)(isTaken ? need : Math.Min(own, need)))}/{GameUtil.ShortNumber((ulong)need)}";
        cell.Fill.Fill = isTaken || need <= 0 ? 1 : Math.Min(1, own / (float)need);
        (cell.Row.Active, cell.RowOn.Active, cell.DueDot.Active, cell.CompleteImg.Active) = (!isDue, isDue, isDue, isTaken);
        cell.Get<Button>()!.Clicked = () => { if (isDue) Take(Account.TakeDailyGoals); };
    }

    void Take(Func<bool> take)
    {
        bool isTaken = take();
        AudioManager.Instance.PlaySound(isTaken ? Sounds.Gift : Sounds.Refused);
        if (isTaken) Refresh();
    }

    static float ShareOf(uint points)
    {
        int step = 0;
        while (step < CNetSys.DailyGifts && points >= CNetSys.PointsFor(step)) step++;
        if (step == CNetSys.DailyGifts) return 1;
        uint from = step == 0 ? 0 : CNetSys.PointsFor(step - 1);
        return Stops[step] + (Stops[step + 1] - Stops[step]) * (points - from) / (CNetSys.PointsFor(step) - from);
    }
}
