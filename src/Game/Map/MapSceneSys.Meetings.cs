namespace Qelmarch.Game;

// Monsters that the main story brings, and fights with monsters of the map.
public sealed partial class MapSceneSys
{
    /// <summary>Numbers of the monsters that the main story has brought since the game started.</summary>
    readonly HashSet<uint> taskMonsters = [];

    public void AddSpawnTask(uint number) => taskMonsters.Add(number);
    public bool HadSpawnTask(uint number) => taskMonsters.Contains(number);

    /// <summary>Starts a fight with a monster of the map. False when none can begin now.</summary>
    public bool Fight(BattleType type, ResMonsterData monster, uint number, uint level, EBattleResultType result, string title) =>
        Begin(new(type, monster.data.id, level)
        {
            instanceId = number, Pays = () => CNetSys.Instance.Winnings.SetBattleDrops(mapid, monster.data.id, result, title),
        });
}
