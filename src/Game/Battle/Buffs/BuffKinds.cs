namespace Qelmarch.Game;

/// <summary>
/// What buffs do, by id. Those that aren't listed have only the effects of their row; <see cref="SkillEvtHit"/> applies those that change a side's
/// energy.
/// </summary>
static partial class BuffKinds
{
    public static readonly Dictionary<uint, BuffKind> All = new([.. Attributes, .. Hits, .. Health, .. Skills, .. Fires]);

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
