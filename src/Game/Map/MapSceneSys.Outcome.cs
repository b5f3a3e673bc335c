namespace Qelmarch.Game;

// Books the result of a fight, and knows the monsters that tasks bring.
public sealed partial class MapSceneSys
{
    /// <summary>Entry of a secret map that lets the soul of its boss appear.</summary>
    [Ref(typeof(ResMapEntryInfo))] const uint BossSoulEntry = 3001;
    /// <summary>Entry of a secret map that lets its living boss appear.</summary>
    [Ref(typeof(ResMapEntryInfo))] const uint LivingBossEntry = 3004;

    /// <summary>True when the map's entries let its boss appear.</summary>
    public static bool HasLeader(uint map) =>
        CNetSys.Instance.IsContainMapEntry(map, BossSoulEntry) || CNetSys.Instance.IsContainMapEntry(map, LivingBossEntry);

    /// <summary>Monsters that the main story has brought since the game started. The number is 0 until their map is loaded.</summary>
    readonly HashSet<(uint Number, uint Monster)> taskMonsters = [];

    /// <param name="number">Number of the monster on its map; 0 when that map hasn't been loaded yet.</param>
    public void AddSpawnTask(uint number, uint monster) => taskMonsters.Add((number, monster));

    /// <summary>True when the main story has brought the monster. If its number was unknown, it is this one from now on.</summary>
    public bool HadSpawnTask(uint number, uint monster)
    {
        if (taskMonsters.Contains((number, monster))) return true;
        bool hadNoNumber = taskMonsters.Remove((0, monster));
        if (hadNoNumber) taskMonsters.Add((number, monster));
        return hadNoNumber;
    }

    /// <param name="number">0 for an enemy who doesn't stand on the map: then nothing is removed.</param>
    public void RemoveSpawnTask(uint number, uint monster)
    {
        if (number != 0) taskMonsters.Remove((number, monster));
    }

    /// <summary>Shows the monsters of the player's bounty that are on this map.</summary>
    public void TryFireRewardTask()
    {
        ResTaskData? bounty = TableResMgr.GetRecordById<ResTaskData>(CNetSys.Instance.GetTaskId(TaskType.E_Reward));
        foreach (Condition goal in bounty?.condition.Where(goal => goal.scene == mapid) ?? [])
            Notify.Event.Fire(GameMsgID.E_SpawnRewardMonster, new NotifyGameSpawn(goal.id));
    }

    /// <summary>Has nothing to do, as the tables are asked each time which bounties there are.</summary>
    [Promised] public void InitTaskFunc() { }

    /// <summary>Number of the monster that won the last fight; 0 when the player won.</summary>
    uint lastWinner;

    /// <summary>True for the monster that won the last fight: a touch starts no fight with it, only a tap does.</summary>
    public bool LetsGo(uint number) => number != 0 && number == lastWinner;

    /// <summary>Books the result when the fight's last pictures have been shown.</summary>
    /// <param name="quit">True when the player gave up.</param>
    public void OnBattleFinish(bool won, bool quit)
    {
        lastWinner = won ? 0 : InstanceId;
        BattleSys? fight = BattleUISys.Instance.Battle;
        BattleResult result = fight?.Result ?? new();
        plan?.Book(result with { IsWin = won, HasGivenUp = quit });
        if (won) return;
        SetAutoMove(false);   // otherwise the role would start the same fight again
        bool isFaultOfGame = fight?.Outcome == BattleEnd.StoodStill;
        if (IsWeakable && !isFaultOfGame) CNetSys.Instance.BookDefeat();
    }

    /// <summary>Removes a beaten monster from the map, and tells the tasks about it.</summary>
    internal void BookBeaten(uint monster, uint number)
    {
        if (IsMapOnce(mapid)) CNetSys.Instance.ClearDynamicPlantSpawn(mapid, number);
        RemoveSpawnTask(number, monster);
        Beaten?.Invoke(monster);
    }
}
