namespace Qelmarch.Game.Tables;

/// <summary>
/// The column holds the id of a row of another table. The lint follows every such reference. 0 means "none", unless
/// <see cref="Needed"/> is set. On a list of records it holds for their ids, in place of what these declare themselves.
/// A constant may say it too, or a class for all that it names: a test follows these.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Class, AllowMultiple = true)]
public sealed class RefAttribute(Type record) : Attribute
{
    public Type Record { get; } = record;
    public bool Needed { get; init; }
    /// <summary>For packed texts: which part of each entry is the id ("10;3;50#11;1;20" has it at 0).</summary>
    public int Part { get; init; }
    /// <summary>For packed texts: what divides the entries. The parts of an entry are divided by the other of '#' and ';'.</summary>
    public char Between { get; init; } = '#';
    /// <summary>The smallest id: smaller numbers in the column mean something else.</summary>
    public uint From { get; init; } = 1;
    /// <summary>An id that means something else.</summary>
    public uint Except { get; init; }
}

/// <summary>The column names a control by its page and its name there: "uibag/uibagpage/Tabs".</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ControlAttribute : Attribute;

/// <summary>The column names a picture, sound or other asset: "bundle/name", or a name in the given bundle.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class AssetAttribute(string bundle = "") : Attribute
{
    public string Bundle { get; } = bundle;
    /// <summary>Another column of the row that holds the bundle.</summary>
    public string BundleColumn { get; init; } = "";
}
