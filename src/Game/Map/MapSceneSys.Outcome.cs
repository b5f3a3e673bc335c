namespace Qelmarch.Game;

// What comes of a fight for the map and its play modes.
public sealed partial class MapSceneSys
{
    /// <summary>Moods of a sealed place in which its leader is there, and who that may be.</summary>
    const uint LeaderHaunts = 3001, LeaderLives = 3004;
    static readonly uint[] Leaders = [30006, 30007, 30008, 30012];

    /// <summary>In the mood that a sealed place is in today.</summary>
    public static bool HasLeader(uint map) => CNetSys.Instance.IsContainMapEntry(map, LeaderHaunts) || CNetSys.Instance.IsContainMapEntry(map, LeaderLives);

    /// <summary>Whom he ran from, or who beat him, stands beside him now. Unless he is asked for it, he lets him go until another one has fought.</summary>
    uint lenient;

    public bool LetsGo(uint number) => number != 0 && number == lenient;

    /// <summary>The last pictures of a fight have been seen: what came of it is booked.</summary>
    /// <param name="quit">The player has run.</param>
    public void OnBattleFinish(bool won, bool quit)
    {
        CNetSys account = CNetSys.Instance;
        lenient = won ? 0 : InstanceId;
        if (plan?.Books is { } book) book(won, quit);
        else if (won) BookKill(account);
        if (!won)
        {
            // or he would run into the same fists again
            MainGamePageSys.Instance.SetAutoMove(false);
            if (IsWeakable)
            {
                account.SetDeadCount();
                account.UseWeakMedicine();
            }
        }
    }

    /// <summary>Whoever stood on the map has fallen.</summary>
    void BookKill(CNetSys account)
    {
        if (batType is BattleType.E_Deadman or BattleType.E_YearMonster) return;   // the one gets up again, the other was let out for one fight
        MonsterType kind = TableResMgr.GetRecordById<ResMonsterData>(BattleId)?.monster_type ?? MonsterType.E_NormalMonster;
        if (batType == BattleType.E_Endless) BookTowerKill(account, isBoss: kind == MonsterType.E_BossMonster);
        else
        {
            if (IsHall()) BookHallKill(account);
            if (kind == MonsterType.E_EliteMonster) account.TriggerDaily(AchieveEnum.E_Killelite, 1);
            if (kind != MonsterType.E_BossMonster) account.TriggerDaily(AchieveEnum.E_Killmonster, 1);
            if (HasLeader(mapid) && Leaders.Contains(BattleId)) account.SetMapEntry_BossClear(mapid);
        }
        if (KindOf(batType) is { } plant) account.SetPlantSpawn(mapid, BattleId, InstanceId, plant);
        if (IsMapOnce(mapid)) account.ClearDynamicPlantSpawn(mapid, InstanceId);
        taskMonsters.Remove(InstanceId);
        TaskSys.Instance.TryAddCondition(BattleId);
    }

    static void BookTowerKill(CNetSys account, bool isBoss)
    {
        if (!isBoss)
        {
            account.SetEL_killnum();
            return;
        }
        account.SetEL_bossOver();
        account.SetELDrop_Key(account.roomCS.kill_num == 0 ? 2 : 1);
    }

    /// <summary>Only its master makes a hall one that can be swept: whoever looks in and leaves has won nothing.</summary>
    void BookHallKill(CNetSys account)
    {
        if (TableResMgr.All<TabMapCopyExpData>().Any(hall => hall.tab_data.map_id == mapid && hall.tab_data.boss_id == BattleId))
            account.SetCurrentChallangeCopyMapCompleted(mapid);
    }

    /// <summary>How it comes back. Those of a reward task stay away by themselves.</summary>
    static PlantKind? KindOf(BattleType type) => type switch
    {
        BattleType.E_Reward => null,
        BattleType.E_AdventureNpc => PlantKind.AdventureNpc,
        BattleType.E_TaskMonster or BattleType.E_TaskNpc => PlantKind.TaskMonster,
        _ => PlantKind.Monster,
    };

    /// <summary>How the fight has left a side.</summary>
    internal static List<FighterState> StateOf(CampType camp) =>
    [
        .. BattleUISys.Instance.Battle!.GetTeam(camp).roles
            .Select(static role => new FighterState(role.resId, role.longId, role.data.mHp, role.data.CurrentMaxhp)),
    ];
}
