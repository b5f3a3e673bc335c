namespace Qelmarch.Game;

// The task page: what there is to do, where, and what it pays.
public sealed partial class TaskSys
{
    /// <summary>A row of the list on the left.</summary>
    sealed record Row(string Name, TaskType Type, TaskCS Entry);

    readonly List<Row> rows = [];
    /// <summary>Type of the task that the page shows, also when it is opened again.</summary>
    TaskType nowTaskType = TaskType.E_Main;

    public static void Open(TaskType type)
    {
        Instance.Close();
        Instance.nowTaskType = type;
        CGameRoot.OverlapState(SystemEnum.Task);
    }

    protected override void AddFunction()
    {
        View.AddListeners(View.Close_Button, Sounds.Close, Close);
        View.AddListeners(View.BtnGet, Sounds.Tap, () => RefreshAfter(GetRewardTask));
        View.AddListeners(View.BtnComplete, Sounds.Tap, () => RefreshAfter(() => CompleteTask(Account.GetTaskId(TaskType.E_Reward))));
        View.AddListeners(View.BtnGo, Sounds.Tap, () =>
        {
            Close();
            followsBounty = nowTaskType == TaskType.E_Reward;
            GoOn();
        });
        View.AddListeners(View.BtnSweep, Sounds.Tap, () => RefreshAfter(SweepBounties));
        View.TaskLooper.onCellInit = (cell, index) =>
        {
            UITask_ToggleView view = cell.Get<UITask_ToggleView>()!;
            view.Slip_Text.Text = rows[index].Name;
            view.SlipOn_Text.Text = rows[index].Name;
        };
        View.TaskLooper.onCellClick = (_, index) => Choose(index);
        View.TaskLooper.onCellSelected = (cell, _, chosen) =>
        {
            UITask_ToggleView view = cell.Get<UITask_ToggleView>()!;
            view.Slip.Active = !chosen;
            view.SlipOn.Active = chosen;
        };
        Refresh();
    }

    protected override void AddEventListener()
    {
        Listen(GameMsgID.E_Guide_1002, Close);   // the guide has shown the page
        Listen(GameMsgID.E_OnlineNewDay, Refresh);
    }

    /// <param name="change">Returns false when nothing has changed.</param>
    void RefreshAfter(Func<bool> change)
    {
        if (change()) Refresh();
    }

    /// <summary>Walks to the goal of the followed task, or to the passage that leads there.</summary>
    public static void GoOn()
    {
        TaskSigns.Renew();
        if (TaskSigns.Goal is { } goal) ClickToMove.Instance.Seek(goal);
    }

    /// <summary>Completes all bounties that are left today. False when there are none.</summary>
    static bool SweepBounties()
    {
        if (Account.GetRewardTaskRing() >= Account.RingsADay)
        {
            MessageTipSys.ShowMessage(RefusalTexts.NoRingsLeft, Account.RingsADay);
            return false;
        }
        BattleResultSys.SweepDrop_RewardTask();
        // Hides the monsters of the swept bounty.
        foreach (MonsterReward2D monster in MapSceneSys.Instance.gridMapMgr?.mapData?.Of<MonsterReward2D>() ?? []) monster.Respawn();
        return true;
    }

    void Refresh()
    {
        rows.Clear();
        rows.Add(new(GameUtil.GetText(TaskTexts.MainLine), TaskType.E_Main, Account.tasklistCS.main_task));
        rows.Add(new(GameUtil.GetText(TaskTexts.Bounties), TaskType.E_Reward, Account.tasklistCS.reward_task));
        foreach (TaskCS branch in Account.tasklistCS.pub_task)
            rows.Add(new(GetTaskDataById(branch.current_task)?.task_name ?? "？", TaskType.E_Branch, branch));
        View.TaskLooper.BindDataSource(rows);
        Choose(nowTaskType == TaskType.E_Reward ? 1 : 0);
    }

    void Choose(int index)
    {
        (_, TaskType type, TaskCS entry) = rows[index];
        bool isBounty = type == TaskType.E_Reward;
        bool isBranch = type == TaskType.E_Branch;
        if (!isBranch) nowTaskType = type;
        View.TaskLooper.SelectCell(index);
        ResTaskData? task = isBranch ? GetTaskDataById(entry.current_task) : GetTaskByType(type);
        bool isBountyDone = isBounty && task != null && IsDone(task, entry);
        View.BtnSweep.Object.Active = isBounty;
        View.BtnGet.Object.Active = isBounty && task == null;
        View.BtnComplete.Object.Active = isBountyDone;
        // The battleground can only be left by its own button, and in the tower the way to the goal would lead to the next floor.
        bool canWalk = !MapSceneSys.Instance.IsBattleGroundMap() && !MapSceneSys.Instance.IsEndlessRoom();
        bool hasGoal = task != null && !isBranch && !isBountyDone;
        View.BtnGo.Object.Active = canWalk && hasGoal;
        View.Matter.Active = task != null;
        if (task == null) ShowNothing(isBounty);
        else Show(task, entry);
        ShowPerson(NpcFor(task, isBounty));
    }

    /// <summary>The NPC where the task goes on. Without a task, the one who gives bounties, or null for the main line.</summary>
    static TabNPCData? NpcFor(ResTaskData? task, bool isBounty)
    {
        if (task != null) return TableResMgr.GetRecordById<TabNPCData>(task.tab_data.end_npc_id);
        return isBounty ? TableResMgr.All<TabNPCData>().FirstOrDefault(static npc => npc.npc_type == NPCType.E_RewardTaskNpc) : null;
    }

    /// <summary>Shows the NPC where the task goes on; null hides the picture.</summary>
    void ShowPerson(TabNPCData? npc)
    {
        string? picture = npc == null ? null : CNetSys.GetItemData(npc.tab_data.model_id)?.head_icon;
        View.Person.Active = !string.IsNullOrEmpty(picture);
        if (!View.Person.Active) return;
        View.Person_Image.Sprite = Assets.Sprite(picture!);
        View.Person_Text.Text = npc!.npc_name;
    }

    void ShowNothing(bool isBounty)
    {
        View.Name_Text.Text = GameUtil.GetText(isBounty ? TaskTexts.NoBounty : TaskTexts.StoryIsOver);
        if (!isBounty) View.Content_Text.Text = GameUtil.GetText(TaskTexts.MoreWillFollow);
        else if (Account.BountiesLeft > 0) View.Content_Text.Text = GameUtil.GetText(TaskTexts.BountiesLeft, Account.BountiesLeft);
        else View.Content_Text.Text = GameUtil.GetText(TaskTexts.BountiesAreDone);
    }

    void Show(ResTaskData task, TaskCS entry)
    {
        View.Name_Text.Text = task.task_name;
        View.Content_Text.Text = task.task_desc;
        string goals = GoalsOf(task, entry);
        string way = WayOf(task, entry);
        bool isFight = goals.Length > 0;
        View.Todo_Text.Text = GameUtil.GetText(isFight ? TaskTexts.ToBeat : TaskTexts.ToDo);
        View.TaskReqContent_Text.Text = isFight ? goals : way;
        View.Where_Text.Text = isFight ? way : "";
        if (task.type == TaskType.E_Reward) ShowBounty(task);
        else ShowRewards(GameUtil.GetText(TaskTexts.Reward), task.tab_data.exp, task.tab_data.gold, task.tab_data.diamond, task.reward);
    }

    /// <summary>Shows the place of a bounty in its ring, on which its rewards depend.</summary>
    void ShowBounty(ResTaskData task)
    {
        int ring = Account.GetRewardTaskRing() + 1;
        int place = Account.GetTaskTodayNum(TaskType.E_Reward);
        View.Name_Text.Text = GameUtil.GetText(TaskTexts.PlaceInRing, task.task_name, ring, place);
        TabTaskRewardData? row = TableResMgr.GetRecordById<TabTaskRewardData>(place);
        (uint exp, ulong gold) = BountyRewards.PayOf(Account.accountCS.level, ring, place);
        ShowRewards(place == CNetSys.RingLength && row != null ? row.reward_desc : GameUtil.GetText(TaskTexts.Reward),
            exp, gold, row?.data.diamond ?? 0, row?.reward ?? [], BountyRewards.SureItems);
    }

    /// <param name="sure">Items from the start of the list that are given for certain. One of the others is drawn.</param>
    void ShowRewards(string title, uint exp, ulong gold, ulong diamonds, IReadOnlyList<Reward> items, int sure = int.MaxValue)
    {
        BagItem[] shown = [.. items.Select(item => new BagItem(item.id, item.count)).Where(item => item is { HasNoRecord: false, Type: not ItemType.E_Hero })];
        string[] money =
        [
            exp > 0 ? GameUtil.GetText(Words.Experience, exp) : "",
            gold > 0 ? $"{GameUtil.GetCoinName(ECoinType.Gold)}:{gold}" : "",
            diamonds > 0 ? $"{GameUtil.GetCoinName(ECoinType.Diamond)}:{diamonds}" : "",
        ];
        string sum = string.Join('　', money.Where(part => part.Length > 0));
        View.TaskReward_Text.Text = title;
        View.MoneyExp_Text.Text = sum.Length == 0 && shown.Length == 0 ? GameUtil.GetText(Words.NoState) : sum;
        View.RewardList.BindDataSource(shown.Length, (cell, i) =>
        {
            UIBagItemView? view = cell.Get<UIBagItemView>();
            ItemCellRenderer.FillItemCell(view, shown[i], showCountAlways: true);
            bool isDrawn = items.Count > sure + 1 && items.Skip(sure).Any(item => item.id == shown[i].TableId);
            if (isDrawn) ItemCellRenderer.MarkAsLuck(view);
        });
    }
}
