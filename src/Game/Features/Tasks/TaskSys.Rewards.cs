using System.Collections;

namespace Qelmarch.Game;

// Tasks are handed in, and pay.
public sealed partial class TaskSys
{
    [Ref(typeof(ResGameResInfo))] const uint TaskDone = 11000001;
    /// <summary>For so long the stamp can be read.</summary>
    const float SealSeconds = 1.3f;

    /// <summary>So many levels at once are worth a word.</summary>
    const uint Leap = 2;

    Routine? seal;

    /// <summary>Pays a task and goes on with its line. False when he isn't at it, or it isn't done: nothing is paid twice.</summary>
    public static bool CompleteTask(uint id)
    {
        if (GetTaskDataById(id) is not { } task || EntryOf(task) is not { } entry || !IsDone(task, entry)) return false;
        MainGamePageSys.Instance.HasAnswered = false;
        switch (task.type)
        {
            case TaskType.E_Main:
                HeroEntry[] ready = [.. WholeTeam.Ready];
                bool hadEnough = Hammer.Next(WholeTeam.People).IsReady;
                int had = Account.bagCS.array.Count;
                uint level = AccountMag.Level;
                BagItem? unchosen = Boost.Unchosen;
                Winnings.SetTaskRewards(task, EBattleResultType.MainTask);
                uint steps = AccountMag.Level - level;
                MessageTipSys.Mention(Remark.Growth, () => WayToChoose(unchosen) ?? WayToGrow(ready, steps, hadEnough));
                Account.CompleteTask(TaskType.E_Main);
                AddTasks(task.tab_data.next_task_id, TaskType.E_Main);
                Account.FindWish();
                BagItem[] won = [.. Account.bagCS.array.Skip(had).Select(static won => new BagItem(won))];
                if (Array.Find(won, IsTreasure) is { } treasure) GameStationSys.Instance.ShowInTime(treasure.TableId, isAsked: false);
                else if (task.reward.Exists(static item => item.id == CNetSys.ToothMedicine)) Fang.Share();
                if (Array.Find(won, static thing => CNetSys.AsksForChoice(thing.TableId)) is { } box) GameStationSys.Instance.HoldOut(box);
                if (task.reward.Find(static won => CNetSys.GetItemData(won.id)?.sub_type == ItemType.E_Book) is { } books)
                    MainGamePageSys.Instance.Books = books.id;
                Notify.Event.Fire(GameMsgID.E_StoryGoesOn);
                break;
            case TaskType.E_Reward:
                Winnings.SetTaskRewards(Account.GetRewardTaskRing() + 1, Account.GetTaskTodayNum(TaskType.E_Reward), EBattleResultType.RewardTask);
                Account.CompleteTask(TaskType.E_Reward);
                Account.TriggerDaily(AchieveEnum.E_GetRingReward, 1);
                break;
            default:
                Winnings.SetTaskRewards(task, EBattleResultType.BranchTask);
                Account.CompleteTask(TaskType.E_Branch, id);
                break;
        }
        Instance.seal = Instance.Run(Seal());
        if (task.tab_data.guide_id != 0) MainGamePageSys.Instance.ShowAround(task.tab_data.guide_id);
        else if (task.type == TaskType.E_Main && GetTaskByType(TaskType.E_Main) is { } next) GameStationSys.Instance.ShowTask(next.tab_data);
        return true;
    }

    /// <summary>He has put it off for a whole task.</summary>
    static string? WayToChoose(BagItem? box) => box != null && Account.GetItemCount(box.TableId) > 0 ? $"“{box.DisplayName}”还没挑，点“侠客”就看见了。" : null;

    /// <summary>What is best done about the team since the task. Whoever saves for something else isn't told what his coins would do there.</summary>
    static string? WayToGrow(HeroEntry[] wereReady, uint steps, bool hadEnough)
    {
        if (WholeTeam.Ready.Except(wereReady).Select(static hero => hero.HeroData.hero_name).ToArray() is { Length: > 0 } ready)
            return $"{string.Join('、', ready)}能升一颗星了，在“侠客”里点一下。";
        if (steps >= Leap && WholeTeam.CanEat) return $"一下长了{steps}级！“侠客”里点“全队培养”，大伙儿都跟上。";
        return !hadEnough && Longing.Now == null && Hammer.Next(WholeTeam.People) is { Price: > 0, IsReady: true } round ? $"{round.Note}。" : null;
    }

    /// <summary>A task is about to be stamped, or that can still be seen.</summary>
    public static bool IsSealing => Instance.seal is { IsDone: false };

    /// <summary>What this brings about elsewhere on the map, a frame after the talk, is seen first.</summary>
    static IEnumerator Seal()
    {
        for (int free = 0; free < 3; free = Attention.IsOnTheScene ? 0 : free + 1) yield return null;
        UICommonSys.PlayEffectAtAnchor(TaskDone, EffectAnchor.E_Top);
        AudioManager.Instance.PlaySound(Sounds.TaskDone);
        yield return Wait.Seconds(SealSeconds);
    }

    /// <summary>Better than what lies about, and to be kept.</summary>
    static bool IsTreasure(BagItem item) => item.SubType == ItemType.E_KunfuFull ? item.Quality > (int)ItemQuality.E_Blue
        : item.Type == ItemType.E_Equip && item.Quality >= (int)ItemQuality.E_Orange;

    /// <summary>Where the account keeps it, as long as he is at it.</summary>
    static TaskCS? EntryOf(ResTaskData task) => task.type switch
    {
        TaskType.E_Main or TaskType.E_Reward => GetTaskByType(task.type) == task ? Account.GetTaskCS(task.type) : null,
        _ => Account.tasklistCS.pub_task.Find(branch => branch.current_task == task.tab_data.id),
    };
}
