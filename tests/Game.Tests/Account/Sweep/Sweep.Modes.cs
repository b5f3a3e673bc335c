/*
 * Supplies the sweep with operations on maps, fights, tasks and hosted runs, and with the laws for
 * the records they change. Each entry is a lambda that draws its own arguments and passes nothing
 * to the next one except through the account and the game's shared systems. A call can therefore
 * meet a mode that was never entered or a map without any data, and has to leave the account
 * within the laws even then.
 */
using System.Numerics;

namespace Qelmarch.Game.Tests.Account;

static partial class Sweep
{
    /// <summary>
    /// Map is drawn anew for each call, so a clean-up often names a map on which nothing was set,
    /// and a set can hit a map that already has data. Try entries turn other results into a bool,
    /// as PlayAtRoadside does with its null check.
    /// </summary>
    static readonly Operation[] Maps =
    [
        Do(a => a.SetRoleSpawnData(Map(), new Vector3(Few(), -1.5f, 0))),
        Do(a => a.SetLastSpawnData(Map(), new Vector3(Few(), -1.5f, 0))),
        Do(a => a.SetDeadCount()),
        Do(a => a.SetPlantSpawn(Map(), Monster(), Few(), Any<PlantKind>())),
        Do(a => a.CleanPlantSpawn(Map(), Few())),
        Do(a => a.CleanPlantSpawnByMap(Map())),
        Do(a => a.SetDynamicPlantSpawn(Map(), Few(), Monster())),
        Do(a => a.ClearDynamicPlantSpawn(Map(), Few())),
        Do(a => a.ClearDynamicPlantSpawnByMap(Map())),
        Do(a => a.ClearDynamicPlantEndlessTower()),
        Do(a => a.SetMapEntry(Map(), [3001, 3002])),
        Do(a => a.CleanMapEntry(Map())),
        Do(a => a.SetMapEntry_Clear(Map())),
        Do(a => a.SetMapEntry_BossClear(Map())),
        Do(a => a.SetYearMonsterMap(TableResMgr.All<ResMapData>().Take((int)Few()))),
        Do(a => a.RemoveYearMonster(Map())),
        Do(a => a.CleanYearMonster()),
        Do(a => a.SetCurrentChallangeCopyMapId(Map())),
        Do(a => a.SetCurrentChallangeCopyMapCompleted(Map())),
        Do(a => a.AddExpCopyMapTimes()),
        Try(a => a.SubExpCopyMapTimes()),
        Try(a => a.SweepHall(AnyRow<TabMapCopyExpData>().tab_data)),
        Try(a => a.BuyHallTry(AnyRow<TabMapCopyExpData>().tab_data)),
        Try(a => a.RedrawMapEntry(AnyRow<ResMapData>())),
        Try(a => a.UnlockPlace(AnyRow<ResMapData>())),
        Try(a => a.CallOtherGuests(Any<ECoinType>())),
        Try(a => a.GiveToBeggar(Count(), out _)),
        Try(a => a.PlayAtRoadside(Coin()) != null),
    ];

    /// <summary>
    /// Wins, losses and exits stand beside the calls that enter a mode, without any guard that the
    /// mode is active. Fighters are also drawn separately for each call, so a result can name
    /// heroes who never took part in the fight.
    /// </summary>
    static readonly Operation[] Fights =
    [
        Do(a => a.SetBossChallengeCount(Few())),
        Try(a => a.BuyBossChallengeCount(Few())),
        Do(a => a.SetBossSpawnData(Few(), Fighters(a))),
        Try(a => a.SetBossRankReward(Few(), 1)),
        Do(a => a.ResetCheckLimit()),
        Do(a => a.EnterBattleGround()),
        Do(a => a.ExitBattleGround()),
        Do(a => a.ChangeBattleHeroStation(Hero(a), (int)Few(), Coin())),
        Do(a => a.BattleGroundFight()),
        Do(a => a.SetBattleGroundWin(Fighters(a))),
        Do(a => a.SetBattleGroundLose(Fighters(a), Fighters(a))),
        Do(a => a.AddBattleGroundBuff(AnyRow<ResGoodsMedicineData>().data.id)),
        Do(a => a.SetPurgatoryStar(Few())),
        Do(a => a.FightNext()),
        Do(a => a.SetPurgatoryRefresh()),
        Try(a => a.RefreshPurgatoryCs(Coin())),
        Try(a => a.ResetPurgatoryBat()),
        Try(a => a.RefreshPurgatoryShop(Coin())),
        Do(a => a.EnterEndlessFirst()),
        Do(a => a.EnterEndless(Map(), Coin())),
        Do(a => a.SetEL_killnum()),
        Do(a => a.SetEL_bossOver()),
        Do(a => a.SetELDrop_Key((int)Few())),
        Do(a => a.SetEL_key((int)Few())),
        Try(a => a.ReduceEndlessKey((int)Count())),
        Try(a => a.TryUseEL_free()),
        Do(a => a.SetEL_DiamondNum()),
        Do(a => a.ResetEL_DiamondNum()),
        Try(a => a.StartChallenge(Chip())),
        Try(a => a.ChallengeBattleOnce(Chip(), Coin())),
        Try(a => a.RefreshBattleOnce(Chip())),
        Try(a => a.ClearBattleOnce(Chip())),
        Try(a => a.ClearBattles(Chip())),
        Try(a => a.ClearBattleFree(Chip())),
        Try(a => a.ClearBattleAll()),
        Try(a => a.ChallengeIsland()),
        Do(a => a.SetIslandWin()),
        Try(a => a.ClearIsland()),
        Try(a => a.ResetIsland()),
        Do(a => BattleResultSys.Instance.OpenSys(Coin())),
        Do(a => BattleResultSys.Instance.Close()),
    ];

    /// <summary>
    /// Handed out by one of the task operations, so that hosted runs have tickets to spend.
    /// </summary>
    static readonly uint[] Tickets =
    [
        AppHelper.TreasureMapOne, AppHelper.TreasureMapTwo, AppHelper.EndlessTowerTicket,
        AppHelper.SecretMapTicket, AppHelper.SecretMapTicket2, AppHelper.SecretMapTicketWash,
    ];

    /// <summary>
    /// The list pattern takes the first pub task if there is one; otherwise CompleteTask gets id 0
    /// and TaskAbandon the reward task. StartHost takes a different number of counts for each kind:
    /// three for Treasure, one for EndlessTower and eight for SecretMap. NewWeek runs only when Few
    /// gives 0, which makes it rarer than NewDay.
    /// </summary>
    static readonly Operation[] Tasks =
    [
        Do(a => a.SetCurrentTask(Any<TaskType>(), AnyRow<ResTaskData>().tab_data.id, Coin())),
        Do(a => a.TryAddTaskSchedule(Monster(), Few())),
        Do(a => a.CompleteTask(Any<TaskType>(), a.tasklistCS.pub_task is [var first, ..] ? first.current_task : 0)),
        Do(a => BattleResultSys.SweepDrop_RewardTask()),
        Do(a => a.TaskAbandon(a.tasklistCS.pub_task is [var first, ..] ? first : a.tasklistCS.reward_task)),
        Do(a => a.AddHostTime(Any<ETrusteeshipType>(), (int)Few())),
        Try(a => a.BuyHostOneHour(Any<ETrusteeshipType>())),
        Try(a => a.ReduceHostTime(Any<ETrusteeshipType>())),
        Try(a => a.EndHost(Any<ETrusteeshipType>())),
        Try(a => a.StartHost(ETrusteeshipType.Treasure, Few(), Count(), 0)),
        Try(a => a.StartHost(ETrusteeshipType.EndlessTower, Count())),
        Try(a => a.StartHost(ETrusteeshipType.SecretMap, Few(), Few(), 0, Few(), 0, 0, 0, Count())),
        Do(a => a.AddItemOne(Chance.Of(Tickets), Few())),
        Do(a => a.NewDay()),
        Do(a => { if (Few() == 0) a.NewWeek(); }),
    ];

    /// <summary>
    /// Spawns are unique by map and instance together: instance 5 may exist on two maps, but not
    /// twice on one. The bounds of 1000 are far above normal use and catch a counter that runs away
    /// or wraps below zero. The last law ties two views of hosting together: a kind is hosted
    /// exactly when at least one of its run counts is above zero.
    /// </summary>
    static readonly Law[] ModeLaws =
    [
        Always(a => a.mapSpawnCS.list.DistinctBy(one => (one.map_id, one.instance_id)).Count() == a.mapSpawnCS.list.Count),
        Always(a => a.entryAttrCS.list.DistinctBy(one => one.id).Count() == a.entryAttrCS.list.Count),
        Always(a => a.bossSpawnCS.list.TrueForAll(boss => boss.bossRankCS.rank_value >= 0)),
        Always(a => a.battleGroundCS.level >= 1 && a.battleGroundCS.heros.TrueForAll(hero => hero.hp >= 0)),
        Always(a => a.purgatoryCs.currentStar >= 1 && a.purgatoryCs.currentStar <= a.purgatoryCs.maxStar && a.purgatoryCs.maxStar <= 7),
        Always(a => a.purgatoryCs is { lastRefreshNum: < 1000, freeRefresh: < 1000, shopOne_lst.Count: 8 }),
        Always(a => a.roomCS is { total_key: >= 0, free: 0 or 1 }),
        Always(a => a.shopRefreshCS.chipBat_lst.TrueForAll(battle => battle is { chance: <= 3, refresh: <= 3, over: <= 1 })),
        Always(a => a.shopRefreshCS.heroIsland_lst.currentLevel <= a.shopRefreshCS.heroIsland_lst.topLevel),
        Always(a => a.tasklistCS.pub_task.TrueForAll(task => task.schedule.TrueForAll(goal => goal.have_count <= goal.count))),
        Always(a => Enum.GetValues<ETrusteeshipType>().All(kind => a.GetHostMinutes(kind) >= 0)),
        Always(a => Enum.GetValues<ETrusteeshipType>().All(kind => a.IsHosting(kind) == a.GetHostedRuns(kind).Any(runs => runs > 0))),
    ];

    /// <summary>
    /// This and the two helpers below take the id from a table row, so the id always exists even if
    /// the account has no data for it.
    /// </summary>
    static uint Map() => AnyRow<ResMapData>().data.id;

    static uint Monster() => AnyRow<ResMonsterData>().data.id;

    static uint Chip() => AnyRow<TabChipBattleData>().data.id;

    /// <summary>
    /// Returns an empty array when Few gives 0. Heroes are drawn one by one, so the same hero can
    /// appear twice, told apart by the index i; the third value stays within the 1000 given as the
    /// fourth.
    /// </summary>
    static FighterState[] Fighters(CNetSys account) =>
        [.. Enumerable.Range(0, (int)Few()).Select(i => new FighterState(Hero(account), (ulong)i, Chance.Whole(0, 1000), 1000))];
}
