using Qelmarch.Engine;
using Qelmarch.Game;
using Qelmarch.Game.Account;
using Qelmarch.Game.Tables;

namespace Qelmarch.Bench;

/// <summary>
/// Somebody who follows the main line and does nothing beside it: he takes along whoever joins him, asks in whom his coins are good for, and
/// uses the buttons that look after the whole team.
/// </summary>
sealed class PlainPlayer
{
    const int TeamSize = 5;
    /// <summary>Pairs who work hand in hand, and among how many of the strongest at home he looks for somebody who makes another one.</summary>
    const int EnoughHands = 5, Candidates = 10;
    /// <summary>Nobody tells him where to stand, and yet it decides many a fight.</summary>
    static readonly int[][] LineUps = [[1, 0, 2, 4, 3], [4, 5, 3, 7, 6], [1, 4, 7, 0, 2], [7, 6, 8, 4, 3], [0, 1, 4, 3, 5]];

    readonly bool isCareless, isBusy, keepsTeam;
    readonly Purse purse = new();

    /// <param name="luck">Another number brings other companions and clothes.</param>
    /// <param name="isCareless">He looks after his people only where the story comes to another region, and keeps his coins.</param>
    /// <param name="isBusy">Each day he does everything that the day has to offer.</param>
    public PlainPlayer(ulong luck = 1, bool isCareless = false, bool isBusy = false)
    {
        (this.isCareless, this.isBusy) = (isCareless, isBusy);
        World.Reset();
        NewGame.Begin().GameBegin();
        Chance.Seed(luck);
    }

    /// <summary>He goes on where somebody's save ends, with the same five.</summary>
    public PlainPlayer(string folder)
    {
        keepsTeam = true;
        World.Reset();
        NewGame.GoOn(folder);
        Chance.Seed(1);
    }

    static CNetSys Account => CNetSys.Instance;

    public static IEnumerable<HeroOneCS> Team => Account.heroDataCS.heros.Where(hero => hero.is_battle);
    /// <summary>Level and stars of each.</summary>
    public static string Levels => string.Join(' ', Team.Select(hero => $"{hero.level}*{hero.star}"));

    /// <summary>Every task of the main line, with him as he comes to it.</summary>
    public IEnumerable<ResTaskData> FollowTheLine()
    {
        Settle();
        uint region = 0;
        for (ResTaskData? task = TaskSys.GetTaskByType(TaskType.E_Main); task != null;
            task = TableResMgr.GetRecordById<ResTaskData>(task.tab_data.next_task_id))
        {
            if (isCareless && task.tab_data.end_scene_id != region) Settle();
            region = task.tab_data.end_scene_id;
            Account.SetCurrentTask(TaskType.E_Main, task.tab_data.id);   // some only join when the story has come so far
            yield return task;
            foreach (Condition goal in Fights(task)) TakeDrops(goal);
            BattleResultSys.SetTaskRewards(task, EBattleResultType.MainTask);
            if (isCareless) Seat();
            else Settle();
        }
    }

    /// <summary>Whom a task wants beaten.</summary>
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

    /// <summary>Whoever joins sits down where a place is free, and nobody has to do anything for it.</summary>
    static void Seat()
    {
        Choose();
        HeroOneCS[] idle = [.. Account.heroDataCS.heros.Where(static hero => !hero.is_battle)];
        foreach (HeroOneCS hero in idle.Take(TeamSize - Team.Count())) hero.is_battle = true;
        LineUp(0);
    }

    /// <summary>After a task: whatever he can do with his things.</summary>
    void Settle()
    {
        NotifyNet.Event.Fire(CNetMsgID.E_Bag_UpdateItem);   // no frame passes that would tell of what the task has brought
        bool hasTime = !isCareless && purse.HasTime();
        if (isBusy && purse.IsMorning) DoEverything();
        OpenBoxes();
        if (hasTime) Purse.AskIn();
        Invite();
        Grow();
        Dress();
        if (hasTime) Purse.Strengthen();
    }

    /// <summary>What the page after a defeat says.</summary>
    public static void TakeAdvice()
    {
        Dress();
        Grow();
        Purse.Strengthen();
    }

    static void Grow()
    {
        do WholeTeam.Grow();
        while (WholeTeam.Pupil is { } pupil && Account.ImproveHeroStar(pupil.HeroId));
    }

    /// <summary>An evening after the story, for whoever lets nothing lie.</summary>
    public static void SpendEvening()
    {
        PlatformTime.Set(PlatformTime.Now.AddDays(1));
        DoEverything();
        OpenBoxes();
        Purse.AskIn();
        TakeAdvice();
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
        Choose();
        foreach (ItemOneCs box in Account.bagCS.array.Where(item => CNetSys.GetItemData(item.itemId)?.sub_type == ItemType.E_Box).ToArray())
            Account.UseBox(box.itemId, box.num);
    }

    /// <summary>What is held out to him opens by itself.</summary>
    static void Choose()
    {
        foreach (ItemOneCs box in Account.bagCS.array.Where(static item => CNetSys.ChoicesIn(item.itemId).Count > 0).ToArray())
            Account.ChooseFromBox(box.itemId, Chance.Of([.. CNetSys.ChoicesIn(box.itemId)]));
    }

    void Invite()
    {
        foreach (ResHeroData hero in GameUtil.GetHeroList())
            if (CNetSys.GetItemData(hero.data.id) is { } item && Account.GetItemCount(item.data.chip_id) >= GameUtil.GetLevelLimitByKind((int)hero.data.star))
                Account.CompoundHero(hero.data.id);

        if (keepsTeam) return;
        HeroOneCS[] best = [.. Account.heroDataCS.heros.OrderByDescending(static hero => (hero.is_player, HasOwn(hero), hero.star, hero.level)).Take(TeamSize)];
        foreach (HeroOneCS hero in Account.heroDataCS.heros) hero.is_battle = best.Contains(hero);
        LineUp(0);
    }

    /// <summary>Somebody has left behind what only he can use.</summary>
    static bool HasOwn(HeroOneCS hero) =>
        Account.bagCS.array.Concat(CNetSys.Getarmlist(hero)).Any(piece => CNetSys.GetItemData(piece.itemId)?.Owner == hero.id);

    /// <summary>Whoever is good against somebody fights in the place of the weakest, and makes room for him again.</summary>
    public static void WithVolunteer(WardBearer? against, Action fight)
    {
        List<HeroEntry> team = MainPlayerSys.Instance.GetBattleHeroes();
        HeroEntry[] hosts = [.. team.Where(hero => !hero.IsMainHero && against?.UseOf(hero) == null).OrderBy(Strength)];
        HeroEntry[] guests = against == null ? []
            : against.Ward.Answer == WardAnswer.Ultimate ? against.FindVolunteer() is { } best ? [best] : []
            : against.IsExpected ? []
            : [.. MainPlayerSys.Instance.m_herosData.Where(hero => !team.Contains(hero) && against.UseOf(hero) != null).OrderByDescending(Strength)
                .Take(BattleSys.Strikers - team.Count(hero => against.UseOf(hero) != null))];
        (HeroEntry Host, HeroEntry Guest)[] changes = against?.Ward.Answer == WardAnswer.HandInHand ? Partner(team) : [.. hosts.Zip(guests)];
        foreach ((HeroEntry host, HeroEntry guest) in changes) Change(host, guest);
        fight();
        foreach ((HeroEntry host, HeroEntry guest) in changes) Change(guest, host);

        // One swap, if too few of them go on where another has struck.
        static (HeroEntry, HeroEntry)[] Partner(List<HeroEntry> team) =>
        [
            .. (from host in team
                where !host.IsMainHero
                from guest in MainPlayerSys.Instance.m_herosData.Except(team).OrderByDescending(Strength).Take(Candidates)
                let others = team.Where(hero => hero != host).Append(guest).ToList()
                orderby Math.Min(Hands(others), EnoughHands) descending, Strength(guest) - Strength(host) descending
                select (host, guest)).Take(Hands(team) < EnoughHands ? 1 : 0),
        ];

        static int Hands(List<HeroEntry> team) => team.Sum(hero => Teamwork.Partners(hero, team).Count()) / 2;
    }

    /// <summary>Whoever is good against somebody stays at home, as far as the strongest of the others can take their places.</summary>
    public static void WithoutHelp(WardBearer against, Action fight)
    {
        List<HeroEntry> team = MainPlayerSys.Instance.GetBattleHeroes();
        (HeroEntry Host, HeroEntry Guest)[] changes =
        [
            .. team.Where(hero => !hero.IsMainHero && against.UseOf(hero) != null).Zip(
                MainPlayerSys.Instance.m_herosData.Where(hero => !team.Contains(hero) && against.UseOf(hero) == null).OrderByDescending(Strength)),
        ];
        foreach ((HeroEntry host, HeroEntry guest) in changes) Change(host, guest);
        fight();
        foreach ((HeroEntry host, HeroEntry guest) in changes) Change(guest, host);
    }

    static void Dress()
    {
        foreach (HeroOneCS hero in WholeTeam.People)
            foreach (ItemSlot slot in Enum.GetValues<ItemSlot>().Where(static slot => slot != ItemSlot.E_Wrist))
                foreach (BagItem piece in BagSys.Instance.GetEquipWithSlot(slot, hero.level, hero.id).ToArray())
                {
                    List<ItemOneCs> worn = CNetSys.Getarmlist(hero),
                        then = [.. worn.Where(old => CNetSys.GetItemData(old.itemId)!.slots != slot), piece.ItemRecord!];
                    if (Wardrobe.Strength(hero, then) > Wardrobe.Strength(hero, worn)) CNetSys.Instance.PutOnEquip(hero.id, piece.ItemRecord);
                }
    }

    static double Strength(HeroEntry hero) => Wardrobe.Strength(hero.Record!);

    static void Change(HeroEntry leaves, HeroEntry comes)
    {
        Account.SwapHeroStation(leaves.HeroId, -1, false, comes.HeroId, leaves.Record!.station, true);
        BattleArraySys.Prepare(comes, "");
    }

    /// <summary>Another one for each number.</summary>
    /// <param name="against">Only one of them stands where his blows fall.</param>
    public static void LineUp(int number, WardBearer? against = null)
    {
        int[] places = LineUps[number % LineUps.Length];
        if (against?.Threatened([0, 1, 2]).ToArray() is [var first, ..] line)
            places = [first, .. Enumerable.Range(0, BattleField.Stations).Except(line).Skip(number % 2).Take(TeamSize - 1)];
        int taken = 0;
        IEnumerable<HeroOneCS> team = Account.heroDataCS.heros.Where(static hero => hero.is_battle);
        foreach (HeroOneCS hero in team.OrderBy(static hero => TableResMgr.GetRecordById<ResHeroData>(hero.id)!.data.station))
            hero.station = places[taken++];
    }
}
