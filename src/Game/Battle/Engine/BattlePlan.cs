namespace Qelmarch.Game;

/// <summary>A fight and what follows from it. Without further settings it is a fight with a monster of the map.</summary>
public sealed class BattlePlan : BattleSetup
{
    /// <summary>Highest level at which a lost fight doesn't weaken the player.</summary>
    const uint WeakOpenLevel = 40;

    public BattlePlan(BattleType type, uint monster, uint level = 0)
    {
        (this.type, Id, Monster, Level) = (type, monster, monster, level);
        mapId = CNetSys.Instance.MapId;
        enemyDamageRate = TableResMgr.GetRecordById<ResMapData>(mapId)?.data.dam_rate ?? 1;
        IsWeakable = type is BattleType.E_Normal or BattleType.E_Elit && CNetSys.Instance.accountCS.level > WeakOpenLevel;
        if (IsWeakable) weakness = CNetSys.Instance.GetWeakStacks();
    }

    /// <summary>Seed of all that chance decides: stations, stars and strength of the enemies, the fight and its rewards.</summary>
    public ulong Seed { get; set; } = (ulong)Chance.Whole(1, int.MaxValue);
    public uint Monster { get; }
    /// <summary>Level of the enemies; 0 for the monster's own level.</summary>
    public uint Level { get; }
    /// <summary>Number of the level or stage in a play mode; otherwise the monster's id.</summary>
    public uint Id { get; init; }
    /// <summary>True when a defeat weakens the player.</summary>
    public bool IsWeakable { get; internal set; }

    /// <summary>Sets the rewards of a win.</summary>
    public Action? Pays { get; init; }
    /// <summary>
    /// Books the result for a play mode; null books the monster of the map. Arguments: whether the fight was won, and whether the player gave up.
    /// </summary>
    public Action<bool, bool>? Books { get; init; }
    /// <summary>Leads on after a win; null returns to the map.</summary>
    public Action? Onward { get; init; }
    /// <summary>The page that opens on the map after the fight.</summary>
    public SystemEnum Page { get; init; }
}
