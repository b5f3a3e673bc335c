namespace Qelmarch.Game;

// Whom the player meets on the map.
public sealed partial class MapSceneSys
{
    /// <summary>Whoever the main line has brought onto a map, until the game ends.</summary>
    readonly HashSet<uint> taskMonsters = [];

    public void AddSpawnTask(uint number) => taskMonsters.Add(number);
    public bool HadSpawnTask(uint number) => taskMonsters.Contains(number);

    /// <summary>A fight with somebody who stands on the map; false when none can begin now.</summary>
    public bool Fight(BattleType type, ResMonsterData monster, uint number, uint level, EBattleResultType result, string title) =>
        Begin(new(type, monster.data.id, level)
        {
            instanceId = number, Pays = () => CNetSys.Instance.Winnings.SetBattleDrops(mapid, monster.data.id, result, title),
        });
}
