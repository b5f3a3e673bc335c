namespace Qelmarch.Game;

/// <summary>A fight as whoever wants it fills it in, with everything that comes of it. What isn't said is as with anybody who stands on the map.</summary>
public sealed class BattlePlan : BattleSetup
{
    /// <summary>Above this level a lost fight leaves weak knees.</summary>
    const uint WeakOpenLevel = 40;

    /// <param name="level">0: the monster's own, or that of the map.</param>
    public BattlePlan(BattleType type, uint monster, uint level = 0)
    {
        (this.type, Id, Monster, Level) = (type, monster, monster, level);
        mapId = MapSceneSys.Instance.mapid;
        enemyDamageRate = TableResMgr.GetRecordById<ResMapData>(mapId)?.data.dam_rate ?? 1;
        IsWeakable = type is BattleType.E_Normal or BattleType.E_Elit && CNetSys.Instance.accountCS.level > WeakOpenLevel;
        if (IsWeakable) weakness = CNetSys.Instance.GetWeakStacks();
    }

    public uint Monster { get; }
    public uint Level { get; }
    /// <summary>What its play mode counts by; else the monster.</summary>
    public uint Id { get; init; }
    /// <summary>Losing this one makes weak knees.</summary>
    public bool IsWeakable { get; }

    /// <summary>Lays out what a win brings.</summary>
    public Action? Pays { get; init; }
    /// <summary>Writes down what came of it, in place of somebody fallen on the map. Told whether it was won, and whether the player has run.</summary>
    public Action<bool, bool>? Books { get; init; }
    /// <summary>Where a win leads, instead of back.</summary>
    public Action? Onward { get; init; }
    /// <summary>What lies open when one comes back.</summary>
    public SystemEnum Page { get; init; }
}
