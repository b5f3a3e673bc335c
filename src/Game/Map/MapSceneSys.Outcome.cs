namespace Qelmarch.Game;

// Books the result of a fight.
public sealed partial class MapSceneSys
{
    /// <summary>Entry of a secret map that lets the soul of its boss appear.</summary>
    const uint BossSoulEntry = 3001;
    /// <summary>Entry of a secret map that lets its living boss appear.</summary>
    const uint LivingBossEntry = 3004;
    static readonly uint[] SecretMapBosses = [30006, 30007, 30008, 30012];

    /// <summary>True when the map's entries let its boss appear.</summary>
    public static bool HasLeader(uint map) =>
        CNetSys.Instance.IsContainMapEntry(map, BossSoulEntry) || CNetSys.Instance.IsContainMapEntry(map, LivingBossEntry);

    /// <summary>Numbers of the monsters that the main story has brought since the game started.</summary>
    readonly HashSet<uint> taskMonsters = [];

    public void AddSpawnTask(uint number) => taskMonsters.Add(number);
    public bool HadSpawnTask(uint number) => taskMonsters.Contains(number);
    public void RemoveSpawnTask(uint number) => taskMonsters.Remove(number);

    /// <summary>Number of the monster that won the last fight; 0 when the player won.</summary>
    uint lastWinner;

    /// <summary>True for the monster that won the last fight: a touch starts no fight with it, only a tap does.</summary>
    public bool LetsGo(uint number) => number != 0 && number == lastWinner;

    /// <summary>Books the result when the fight's last pictures have been shown.</summary>
    /// <param name="quit">True when the player gave up.</param>
    public void OnBattleFinish(bool won, bool quit)
    {
        CNetSys account = CNetSys.Instance;
        lastWinner = won ? 0 : InstanceId;
        if (plan?.Books is { } book) book(won, quit);
        else if (won) BookKill(account);
        if (won) return;
        SetAutoMove(false);   // otherwise the role would start the same fight again
        if (!IsWeakable) return;
        account.SetDeadCount();
        account.UseWeakMedicine();
    }

    /// <summary>Books a monster of the map as beaten.</summary>
    void BookKill(CNetSys account)
    {
        if (batType is BattleType.E_Deadman or BattleType.E_YearMonster) return;   // both are there for this fight only
        MonsterType kind = TableResMgr.GetRecordById<ResMonsterData>(BattleId)?.monster_type ?? MonsterType.E_NormalMonster;
        if (batType == BattleType.E_Endless) BookEndlessTowerKill(account, isBoss: kind == MonsterType.E_BossMonster);
        else
        {
            if (IsHall()) BookCopyMapKill(account);
            if (kind == MonsterType.E_EliteMonster) account.TriggerDaily(AchieveEnum.E_Killelite, 1);
            if (kind != MonsterType.E_BossMonster) account.TriggerDaily(AchieveEnum.E_Killmonster, 1);
            if (HasLeader(mapid) && SecretMapBosses.Contains(BattleId)) account.SetMapEntry_BossClear(mapid);
        }
        if (PlantKindOf(batType) is { } plant) account.SetPlantSpawn(mapid, BattleId, InstanceId, plant);
        if (IsMapOnce(mapid)) account.ClearDynamicPlantSpawn(mapid, InstanceId);
        RemoveSpawnTask(InstanceId);
        Beaten?.Invoke(BattleId);
    }

    /// <summary>A floor's boss gives two keys when no other monster of the floor was beaten, otherwise one.</summary>
    static void BookEndlessTowerKill(CNetSys account, bool isBoss)
    {
        if (!isBoss)
        {
            account.SetEL_killnum();
            return;
        }
        account.SetEL_bossOver();
        account.SetELDrop_Key(account.roomCS.kill_num == 0 ? 2 : 1);
    }

    /// <summary>A copy map counts as won when its boss is beaten, not when the player only looks in.</summary>
    void BookCopyMapKill(CNetSys account)
    {
        if (TableResMgr.All<TabMapCopyExpData>().Any(map => map.tab_data.map_id == mapid && map.tab_data.boss_id == BattleId))
            account.SetCurrentChallangeCopyMapCompleted(mapid);
    }

    /// <summary>Rule by which a beaten monster returns; null for monsters of bounties, which the task removes.</summary>
    static PlantKind? PlantKindOf(BattleType type) => type switch
    {
        BattleType.E_Reward => null,
        BattleType.E_AdventureNpc => PlantKind.AdventureNpc,
        BattleType.E_TaskMonster or BattleType.E_TaskNpc => PlantKind.TaskMonster,
        _ => PlantKind.Monster,
    };

    /// <summary>Health of all fighters of a side after the fight.</summary>
    internal static List<FighterState> StateOf(CampType camp) =>
    [
        .. BattleUISys.Instance.Battle!.GetTeam(camp).roles
            .Select(static role => new FighterState(role.resId, role.longId, role.data.mHp, role.data.CurrentMaxhp)),
    ];
}
