namespace Qelmarch.Game;

/// <summary>What buffs do, by id. Those that aren't listed have only the effects of their row.</summary>
static partial class BuffKinds
{
    public static readonly Dictionary<uint, BuffKind> All = new([.. Attributes, .. Hits, .. Health, .. Skills, .. Fires]);

    /// <summary>Buffs that other classes look for. <see cref="SkillEvtHit"/> changes the energy of a side by the first two.</summary>
    static readonly uint[] UsedElsewhere = [BuffIds.EnergyDrain, BuffIds.NextEnergy, BuffIds.FinishesTasted, BuffIds.CritResistance];

    /// <summary>False for a row that would change nothing by itself.</summary>
    internal static bool DoesSomething(ResBuffInfo row) =>
        row.effect.Count > 0 || row.random_ids != "" || row.clear_list != "" || row.is_crit || row is { is_transfer: true, transfer_id: not 0 }
        || All.ContainsKey(row.id) || UsedElsewhere.Contains(row.id);

    public static BuffKind Of(uint id) => All.GetValueOrDefault(id, BuffKind.Plain);

    static BuffKind Changes(params Change[] changes) => new() { Changes = changes };
    static BuffKind Does(Action<BuffBase> start) => new() { Start = start };

    /// <summary>Adds the value of the buff.</summary>
    static Change ByValue(Func<RoleData, Modifier> value) => new(value, static buff => buff.Value);
    /// <summary>Adds the value of the buff as a whole number.</summary>
    static Change ByWhole(Func<RoleData, Modifier> value) => new(value, static buff => (int)buff.Value);
    /// <summary>Adds the share of the buff, whatever the level of its skill.</summary>
    static Change ByShare(Func<RoleData, Modifier> value) => new(value, static buff => buff.Share);
    /// <summary>Adds the value of the buff to an attribute that is a share.</summary>
    static Change Rate(HeroAttrEnum attr) => Change.Rate(attr, static buff => buff.Value);
}
