namespace Qelmarch.Game;

/// <summary>What there is to do today. Everything that is done brings its reward and some points, and points bring more.</summary>
public sealed class UIDailySys() : PageSys<UIDailySys, UIDailyPageView>("uirecharge/uidailypage")
{
    /// <summary>Where the gifts stand on the bar; the points between two of them move it evenly.</summary>
    static readonly float[] Stops = [0, .105f, .235f, .369f, .512f, .671f, .832f, 1];

    /// <summary>For so long a tap may still be meant for the row that has just made way to another.</summary>
    const double Settling = 1;

    readonly List<ResAchieveData> goals = [];
    double moved = double.MinValue;

    [Promised] public static void OpenSys() => CGameRoot.SwitchOverlapUIState(SystemEnum.DailyTask);

    /// <summary>Something can be taken.</summary>
    public static bool GetRed() => Account.HasDailyReward;

    protected override void AddFunction()
    {
        View.AddListeners(View.Close_Button, Sounds.Close, Close);
        View.ScrollLooper.onCellInit = (cell, index) => Fill(cell.Get<TaskDailyCellView>()!, goals[index]);
        Refresh();
    }

    protected override void AddEventListener()
    {
        Listen(CNetMsgID.E_UpdateAchieve, Refresh);
        Listen(GameMsgID.E_OnlineNewDay, Refresh);
    }

    void Refresh()
    {
        View.ResetTimeTxt.Text = $"上次重置时间　{DateTime.FromBinary(Account.dailyCS.reset_time):yyyy/M/d H:mm:ss}";
        goals.Clear();
        goals.AddRange(TableResMgr.All<ResAchieveData>().OrderBy(PlaceOf)
            .ThenByDescending(static goal => goal.data.ap).ThenBy(goal => goal.data.id));
        View.ScrollLooper.BindDataSource(goals, backToStart: false);

        uint points = Account.GetDailyPoints();
        View.Total_Text.Text = $"{points}";
        float done = ShareOf(points);
        View.DayFill.Fill = done;
        View.Sun.Rect!.AnchorMin = View.Sun.Rect.AnchorMax = new(done, .5f);
        int step = 0;
        foreach (GiftCellView cell in View.RewardsPanel.AllBelow<GiftCellView>())
        {
            int own = step++;
            GiftState state = Account.CheckDailyReward((uint)own) ? GiftState.Taken : points >= CNetSys.PointsFor(own) ? GiftState.Due : GiftState.NotYet;
            cell.Show(Account.GetDailyGift(own), state, () => Take(() => state == GiftState.Due ? Account.TakeDailyGifts() : Account.TakeDailyGift(own)));
        }
    }

    /// <summary>What can be taken comes first, what he is too young for last.</summary>
    static int PlaceOf(ResAchieveData goal) => Account.IsDailyDue(goal) ? 0 : Account.CheckDailyComplete(goal.data.id) ? 2 : IsOpen(goal) ? 1 : 3;

    static bool IsOpen(ResAchieveData goal) => AccountMag.Level >= goal.data.level;

    void Fill(TaskDailyCellView cell, ResAchieveData goal)
    {
        (int own, int need) = (Account.GetDaily(goal.type)?.own ?? 0, goal.data.need_num);
        bool isTaken = Account.CheckDailyComplete(goal.data.id), isDue = Account.IsDailyDue(goal);
        ItemCellRenderer.FillItemCell(cell.Reward, new BagItem((uint)goal.rewards.id, (uint)goal.rewards.count), showCountAlways: true);
        (cell.Title_Text.Text, cell.Hint_Text.Text) = (goal.desc, isDue ? "办妥了，点一下就领。" : goal.data.hint);
        cell.AP_Text.Text = Utility.Fill("活跃度+{0}", goal.data.ap);
        cell.ProgressTxt.Text = !isTaken && !IsOpen(goal) ? $"{goal.data.level}级起"
            : $"{GameUtil.ShortNumber((ulong)(isTaken ? need : Math.Min(own, need)))}/{GameUtil.ShortNumber((ulong)need)}";
        cell.Fill.Fill = isTaken || need <= 0 ? 1 : Math.Min(1, own / (float)need);
        (cell.Row.Active, cell.RowOn.Active, cell.DueDot.Active, cell.CompleteImg.Active) = (!isDue, isDue, isDue, isTaken);
        cell.Get<Button>()!.Clicked = () =>
        {
            if (isDue) moved = Clock.SinceStart;
            if (isDue || isTaken || goal.data.hint == "") Take(() => isDue ? Account.TakeDailyGoals() : Account.TakeDailyGoal(goal));
            else if (Clock.SinceStart - moved > Settling) ShowWay(goal);
        };
    }

    /// <summary>Says where it is to be had, and leads there where one tap can do that.</summary>
    void ShowWay(ResAchieveData goal)
    {
        if (IsOpen(goal) && Account.IsMainTaskUnLock(1010) && ModeOf(goal.type) is { } enter)
        {
            Close();
            enter();
            return;
        }
        MessageTipSys.ShowMessage(goal.data.hint);
        if (!IsOpen(goal)) return;
        if (MapSceneSys.Instance.IsMapOnce(MapSceneSys.Instance.mapid)) return;   // he would lose what he has begun there
        Action? go = goal.type switch
        {
            AchieveEnum.E_GetCooking => To(NPCType.E_CookingNpc),
            AchieveEnum.E_GetMedicine => To(NPCType.E_MedicineNpc),
            AchieveEnum.E_EquipForge => To(NPCType.E_MakeNpc),
            AchieveEnum.E_PlayGame => To(NPCType.E_Gamble),
            AchieveEnum.E_GetRingReward => static () => TaskSys.Open(TaskType.E_Reward),
            AchieveEnum.E_HeroPractice => static () => CGameRoot.OverlapState(SystemEnum.Practice),
            AchieveEnum.E_EquipRefine => static () => EquipSys.OpenSys(ETabType.Equip_Xilian),
            AchieveEnum.E_EquipDevour => static () => EquipSys.OpenSys(ETabType.Equip_Tunshi),
            AchieveEnum.E_ChallengeDemonlord => static () => CGameRoot.OverlapState(SystemEnum.ShopMall),
            AchieveEnum.E_ChallengeSecretMap => static () => CGameRoot.OverlapState(SystemEnum.WorldMap),
            _ => null,
        };
        if (go == null) return;
        Close();
        go();

        Action? To(NPCType trade) => WorldMapSys.IsMapUnlocked(goal.data.map) ? static () => CGameRoot.OverlapState(SystemEnum.WorldMap) : null;
    }

    /// <summary>The door of what is fought behind “挑战”.</summary>
    static Action? ModeOf(AchieveEnum goal) => goal switch
    {
        AchieveEnum.E_ChallengeHeroClip => static () => CGameRoot.SwitchOverlapUIState(SystemEnum.ChipChallenge),
        AchieveEnum.E_ChallengeHell => FireRoadSys.OpenSys,
        AchieveEnum.E_IslandCleanup => static () => CGameRoot.SwitchOverlapUIState(SystemEnum.HeroIsland),
        AchieveEnum.E_ChallengeMisty => FogGate.Enter,
        _ => null,
    };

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
