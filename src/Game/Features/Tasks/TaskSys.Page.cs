namespace Qelmarch.Game;

// The ledger: what there is to do, where, and what it brings.
public sealed partial class TaskSys
{
    sealed record Matter(string Name, TaskType Line, TaskCS Entry);

    readonly List<Matter> matters = [];
    /// <summary>Where the page opens, and where it was left.</summary>
    TaskType nowTaskType = TaskType.E_Main;

    public static void Open(TaskType line)
    {
        Instance.nowTaskType = line;
        CGameRoot.OverlapState(SystemEnum.Task);
    }

    protected override void AddFunction()
    {
        View.AddListeners(View.Close_Button, Sounds.Close, Close);
        View.AddListeners(View.BtnGet, Sounds.Tap, () => Do(GetRewardTask));
        View.AddListeners(View.BtnComplete, Sounds.Tap, () => Do(() => CompleteTask(Account.GetTaskId(TaskType.E_Reward))));
        View.AddListeners(View.BtnGo, Sounds.Tap, () =>
        {
            Close();
            followsBounty = nowTaskType == TaskType.E_Reward;
            GoOn();
        });
        View.AddListeners(View.BtnSweep, Sounds.Tap, () =>
        {
            // Until he has once said yes: a no isn't forgotten.
            const string Knows = "bountiesSwept";
            if (Preferences.Player.Get(Knows, 0) == 1 || Account.BountiesLeft == 0) Do(SweepBounties);
            else ConfirmWinSys.Ask($"今天的{Account.BountiesLeft}桩一口气扫完？\n赏银照拿，热闹可就看不着了。", () =>
            {
                Preferences.Player.Set(Knows, 1);
                Do(SweepBounties);
            });
        });
        View.TaskLooper.onCellInit = (cell, index) =>
        {
            UITask_ToggleView slip = cell.Get<UITask_ToggleView>()!;
            slip.Slip_Text.Text = slip.SlipOn_Text.Text = matters[index].Name;
        };
        View.TaskLooper.onCellClick = (_, index) => Choose(index);
        View.TaskLooper.onCellSelected = (cell, _, chosen) =>
        {
            UITask_ToggleView slip = cell.Get<UITask_ToggleView>()!;
            (slip.Slip.Active, slip.SlipOn.Active) = (!chosen, chosen);
        };
        Refresh();
    }

    protected override void AddEventListener()
    {
        Listen(GameMsgID.E_Guide_1002, Close);   // a guide that has shown the page puts it away
        Listen(GameMsgID.E_OnlineNewDay, Refresh);
    }

    void Do(Func<bool> what)
    {
        if (what()) Refresh();
    }

    /// <summary>Walks to the goal of the followed task, or to the passage that leads there.</summary>
    public static void GoOn()
    {
        TaskSigns.Renew();
        if (TaskSigns.Goal is { } goal) ClickToMove.Instance.Seek(goal);
    }

    static bool SweepBounties()
    {
        bool isOpen = Account.GetRewardTaskRing() < Account.RingsADay;
        if (isOpen)
        {
            BattleResultSys.SweepDrop_RewardTask();
            // Nobody is wanted any more.
            foreach (MonsterReward2D paid in MapSceneSys.Instance.gridMapMgr?.mapData?.Of<MonsterReward2D>() ?? []) paid.Respawn();
        }
        else MessageTipSys.ShowMessage(RefusalTexts.NoRingsLeft, Account.RingsADay);
        return isOpen;
    }

    void Refresh()
    {
        matters.Clear();
        matters.Add(new("主线任务", TaskType.E_Main, Account.tasklistCS.main_task));
        matters.Add(new("悬赏任务", TaskType.E_Reward, Account.tasklistCS.reward_task));
        foreach (TaskCS branch in Account.tasklistCS.pub_task)
            matters.Add(new(GetTaskDataById(branch.current_task)?.task_name ?? "？", TaskType.E_Branch, branch));
        View.TaskLooper.BindDataSource(matters);
        Choose(nowTaskType == TaskType.E_Reward ? 1 : 0);
    }

    void Choose(int index)
    {
        Matter matter = matters[index];
        if (matter.Line != TaskType.E_Branch) nowTaskType = matter.Line;
        View.TaskLooper.SelectCell(index);
        ResTaskData? task = matter.Line == TaskType.E_Branch ? GetTaskDataById(matter.Entry.current_task) : GetTaskByType(matter.Line);
        bool isBounty = matter.Line == TaskType.E_Reward;
        View.BtnSweep.Object.Active = isBounty && Account.BountiesLeft > 0;
        View.BtnGet.Object.Active = isBounty && task == null && Account.BountiesLeft > 0;
        View.BtnComplete.Object.Active = isBounty && task != null && IsDone(task, matter.Entry);
        // Out of the fog leads a button of its own.
        View.BtnGo.Object.Active = task != null && matter.Line != TaskType.E_Branch && !(isBounty && IsDone(task, matter.Entry))
            && !MapSceneSys.Instance.IsBattleGroundMap();
        View.Matter.Active = task != null;
        if (task == null) ShowNothing(isBounty);
        else Show(task, matter.Entry);
        ShowPerson(task != null ? TableResMgr.GetRecordById<TabNPCData>(task.tab_data.end_npc_id)
            : isBounty ? TableResMgr.All<TabNPCData>().FirstOrDefault(static npc => npc.npc_type == NPCType.E_RewardTaskNpc) : null);
    }

    /// <summary>Whom to see about it.</summary>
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
        (View.Name_Text.Text, View.Content_Text.Text) = !isBounty ? ("恭喜!!", "任务已完成，请期待后续剧情发展!")
            : Account.BountiesLeft > 0 ? ("悬赏", $"找悬赏捕头领取悬赏任务!\n今天还有{Account.BountiesLeft}桩，也能一口气扫完。") : ("悬赏", "今天的悬赏都办完了，明天再来。");
    }

    void Show(ResTaskData task, TaskCS entry)
    {
        View.Name_Text.Text = task.task_name;
        View.Content_Text.Text = task.task_desc;
        (string goals, string way) = (GoalsOf(task, entry), WayOf(task, entry));
        View.Todo_Text.Text = goals.Length > 0 ? "要打赢的" : "要做的事";   // names alone don't say what he wants of them
        (View.TaskReqContent_Text.Text, View.Where_Text.Text) = goals.Length > 0 ? (goals, way) : (way, "");
        if (task.type != TaskType.E_Reward)
        {
            ShowRewards("任务奖励:", task.tab_data.exp, task.tab_data.gold, task.tab_data.diamond, task.reward);
            return;
        }
        (int ring, int place) = (Account.GetRewardTaskRing() + 1, Account.GetTaskTodayNum(TaskType.E_Reward));
        View.Name_Text.Text = Utility.Fill("{0}(第{1}环{2}次)", task.task_name, ring, place);
        TabTaskRewardData? row = TableResMgr.GetRecordById<TabTaskRewardData>(place);
        (uint exp, ulong gold) = Winnings.PayOfBounty(ring, place);
        ShowRewards(place == CNetSys.RingLength && row != null ? row.reward_desc : "任务奖励:",
            exp, gold, row?.data.diamond ?? 0, row?.reward ?? [], Winnings.SureOfBounty);
    }

    /// <param name="sure">So many of the things are certain, of the others comes one.</param>
    void ShowRewards(string title, uint exp, ulong gold, ulong diamonds, IReadOnlyList<Reward> items, int sure = int.MaxValue)
    {
        BagItem[] things = [.. items.Select(item => new BagItem(item.id, item.count)).Where(item => item is { HasNoRecord: false, Type: not ItemType.E_Hero })];
        string[] money =
        [
            exp > 0 ? GameUtil.GetText(Words.Experience, exp) : "",
            gold > 0 ? $"{GameUtil.GetCoinName(ECoinType.Gold)}:{gold}" : "",
            diamonds > 0 ? $"{GameUtil.GetCoinName(ECoinType.Diamond)}:{diamonds}" : "",
        ];
        string sum = string.Join('　', money.Where(part => part.Length > 0));
        View.TaskReward_Text.Text = title;
        View.MoneyExp_Text.Text = sum.Length == 0 && things.Length == 0 ? GameUtil.GetText(Words.NoState) : sum;
        View.RewardList.BindDataSource(things.Length, (cell, i) =>
        {
            UIBagItemView? view = cell.Get<UIBagItemView>();
            ItemCellRenderer.FillItemCell(view, things[i], showCountAlways: true);
            if (items.Count > sure + 1 && items.Skip(sure).Any(item => item.id == things[i].TableId)) ItemCellRenderer.MarkAsLuck(view);
        });
    }
}
