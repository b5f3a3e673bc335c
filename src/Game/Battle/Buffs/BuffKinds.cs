namespace Qelmarch.Game;

/// <summary>What every buff does, by its id. One that isn't here has only its name, and what its row forbids.</summary>
static partial class BuffKinds
{
    public static readonly Dictionary<uint, BuffKind> All = new([.. Attributes, .. Blows, .. Lives, .. Skills, .. Fires]);

    public static BuffKind Of(uint id) => All.GetValueOrDefault(id, BuffKind.Plain);

    static BuffKind Changes(params Change[] changes) => new() { Changes = changes };
    static BuffKind Does(Action<BuffBase> start) => new() { Start = start };

    /// <summary>Adds the buff's own value.</summary>
    static Change By(Func<RoleData, Modifier> value) => new(value, static buff => buff.Value);
    /// <summary>The same for what is counted in whole numbers.</summary>
    static Change ByWhole(Func<RoleData, Modifier> value) => new(value, static buff => (int)buff.Value);
    /// <summary>Adds a share that no skill level raises.</summary>
    static Change ByShare(Func<RoleData, Modifier> value) => new(value, static buff => buff.Share);
    static Change Rate(HeroAttrEnum attr) => Change.Rate(attr, static buff => buff.Value);
}
