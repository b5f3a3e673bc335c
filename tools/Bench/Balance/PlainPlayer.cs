using Qelmarch.Engine;
using Qelmarch.Game;
using Qelmarch.Game.Account;
using Qelmarch.Game.Tables;

namespace Qelmarch.Bench;

/// <summary>
/// A player who only follows the main story: takes along the strongest heroes who join, dresses them and raises them with the buttons
/// for the whole team.
/// </summary>
sealed class PlainPlayer
{
    const int TeamSize = 5;
    /// <summary>Stations of the five heroes, from the one who belongs to the front.</summary>
    static readonly int[][] LineUps = [[1, 0, 2, 4, 3], [4, 5, 3, 7, 6], [1, 4, 7, 0, 2], [7, 6, 8, 4, 3], [0, 1, 4, 3, 5]];

    readonly bool isBusy;
    readonly Purse purse = new();

    /// <param name="seed">Decides which heroes and items the player draws.</param>
    /// <param name="isBusy">True when the player takes everything that each day offers.</param>
    public PlainPlayer(ulong seed = 1, bool isBusy = false)
    {
        this.isBusy = isBusy;
        World.Reset();
        NewGame.Begin().GameBegin();
        Chance.Seed(seed);
    }

    static CNetSys Account => CNetSys.Instance;

    public static IEnumerable<HeroOneCS> Team => Account.heroDataCS.heros.Where(static hero => hero.is_battle);
    /// <summary>Level and stars of each hero of the team.</summary>
    public static string Levels => string.Join(' ', Team.Select(static hero => $"{hero.level}*{hero.star}"));

    /// <summary>All tasks of the main story, each at the time at which the player comes to it.</summary>
    public IEnumerable<ResTaskData> FollowTheLine()
    {
        Settle();
        for (ResTaskData? task = TaskSys.GetTaskByType(TaskType.E_Main); task != null;
            task = TableResMgr.GetRecordById<ResTaskData>(task.tab_data.next_task_id))
        {
            Account.SetCurrentTask(TaskType.E_Main, task.tab_data.id);   // some heroes join only once the story has come so far
            yield return task;
            foreach (Condition goal in Fights(task)) TakeDrops(goal);
            BattleResultSys.SetTaskRewards(task, EBattleResultType.MainTask);
            Settle();
        }
    }

    /// <summary>Enemies that a task asks for.</summary>
    public static IEnumerable<Condition> Fights(ResTaskData task) =>
        task.task_type is not (TaskTgtType.E_NpcBattle or TaskTgtType.E_Hunt) ? []
        : task.condition.Where(static goal => TableResMgr.GetRecordById<ResMonsterData>(goal.id) != null);

    static void TakeDrops(Condition goal)
    {
        for (uint i = 0; i < goal.count; i++)
        {
            BattleResultSys.Instance.SetBattleDrops(goal.scene, goal.id, EBattleResultType.WorldNormalMonster);
            BattleResultSys.Instance.OpenSys(true);
            BattleResultSys.Instance.Close();
        }
    }

    /// <summary>Uses what the last task has brought.</summary>
    void Settle()
    {
        NotifyNet.Event.Fire(CNetMsgID.E_Bag_UpdateItem);   // no frame passes that would send it
        bool hasTime = purse.HasTime();
        if (isBusy && purse.IsMorning) DoEverything();
        OpenBoxes();
        if (hasTime) Purse.AskIn();
        Invite();
        WholeTeam.Grow();
        foreach (HeroOneCS hero in Team) Wardrobe.Dress(hero);
        if (hasTime) Purse.Strengthen();
    }

    static void DoEverything()
    {
        (uint level, uint task) = (Account.accountCS.level, Account.GetTaskId(TaskType.E_Main));
        foreach (Income income in new Incomes(level).All().Where(income => income.From <= level && !income.IsInstead && income.Name != Incomes.Story))
            for (int i = 1; i <= income.ADay; i++) income.Take();
        Account.tasklistCS.main_task.current_task = task;
    }

    static void OpenBoxes()
    {
        foreach (ItemOneCs box in Account.bagCS.array.Where(static item => CNetSys.ChoicesIn(item.itemId).Count > 0).ToArray())
            Account.ChooseFromBox(box.itemId, Chance.Of([.. CNetSys.ChoicesIn(box.itemId)]));
        foreach (ItemOneCs box in Account.bagCS.array.Where(static item => CNetSys.GetItemData(item.itemId)?.sub_type == ItemType.E_Box).ToArray())
            Account.UseBox(box.itemId, box.num);
    }

    /// <summary>Calls all heroes whose chips are complete, and takes the strongest ones into the team.</summary>
    static void Invite()
    {
        foreach (ResHeroData hero in GameUtil.GetHeroList())
            if (CNetSys.GetItemData(hero.data.id) is { } item && Account.GetItemCount(item.data.chip_id) >= GameUtil.GetLevelLimitByKind((int)hero.data.star))
                Account.CompoundHero(hero.data.id);

        HeroOneCS[] best = [.. Account.heroDataCS.heros.OrderByDescending(static hero => (hero.is_player, hero.star, hero.level)).Take(TeamSize)];
        foreach (HeroOneCS hero in Account.heroDataCS.heros) hero.is_battle = best.Contains(hero);
        LineUp(0);
    }

    /// <summary>Places the team in one of the five line-ups.</summary>
    public static void LineUp(int number)
    {
        int[] places = LineUps[number % LineUps.Length];
        HeroOneCS[] team = [.. Team.OrderBy(static hero => TableResMgr.GetRecordById<ResHeroData>(hero.id)!.data.station)];
        foreach ((int index, HeroOneCS hero) in team.Index()) hero.station = places[index];
    }
}
