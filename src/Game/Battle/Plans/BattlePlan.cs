namespace Qelmarch.Game;

/// <summary>
/// A fight with all that belongs to it: its enemies, its rewards, and what follows. Each kind of fight has a class of its own, which says
/// what is special about it.
/// </summary>
public abstract partial class BattlePlan : BattleSetup
{
    /// <summary>
    /// Makes the plan for a kind of fight. Arguments: the monster's id, or the number of the level or stage in a play mode; the number of
    /// the monster on its map, or 0; the level of the enemies, or 0 for their own. Set by the program.
    /// </summary>
    public static Func<BattleType, uint, uint, uint, BattlePlan> Make { get; internal set; } = null!;

    /// <summary>Plans a fight on the present map.</summary>
    protected BattlePlan(BattleType type, uint monster, uint level)
    {
        this.type = type;
        (Id, Monster, Level) = (monster, monster, level);
        mapId = Account.MapId;
        enemyDamageRate = MapRow?.data.dam_rate ?? 1;
    }

    protected static CNetSys Account => CNetSys.Instance;

    /// <summary>Map of the fight; null when it has no row.</summary>
    protected ResMapData? MapRow => TableResMgr.GetRecordById<ResMapData>(mapId);

    /// <summary>Monster whose row names the enemies.</summary>
    public uint Monster { get; }
    /// <summary>Level of the enemies; 0 for the monster's own level.</summary>
    public uint Level { get; }
    /// <summary>Number of the level or stage in a play mode; otherwise the monster's id.</summary>
    public uint Id { get; protected init; }
    /// <summary>Seed of all that chance decides, from the stations of the enemies to the rewards. 0 draws one when the fight begins.</summary>
    public ulong StartSeed { get; set; }

    /// <summary>True when a defeat weakens the player.</summary>
    public bool IsWeakable { get; internal set; }
    /// <summary>Number of defeats for which the heroes are still weak.</summary>
    public int Weakness { get; internal init; }

    /// <summary>False for play modes that don't take place on a map.</summary>
    public virtual bool IsOnMap => true;
    /// <summary>True for a practice, which has no loser and pays nothing.</summary>
    public virtual bool IsTraining => false;
    /// <summary>True for enemies who are shown as chiefs: with their portraits and a last hit in slow motion.</summary>
    public virtual bool HasChief => false;
    /// <summary>True when rows of the table Story say what the enemies speak.</summary>
    public virtual bool HasTalk => false;
    /// <summary>Text that asks whether the player wants to flee.</summary>
    public virtual int FleeQuestion => FightTexts.AskToGiveUp;
    /// <summary>Text for a win that has brought nothing.</summary>
    public virtual int UnpaidText => FightTexts.NotPaid;

    /// <summary>Sets the rewards of a win, before the fight begins.</summary>
    internal virtual void SetRewards() { }

    /// <summary>Sets rewards that depend on the course of the fight. True when there are any: then the fight counts as won.</summary>
    internal virtual bool SetRewardsAfter(BattleSys fight) => false;

    /// <summary>Books the result in the account.</summary>
    internal abstract void Book(BattleResult result);

    /// <summary>Leads on after a win; null returns to the map.</summary>
    internal virtual Action? Onward => null;

    /// <summary>Page that opens on the map after the fight.</summary>
    internal virtual SystemEnum Page => SystemEnum.None;
}
