namespace Qelmarch.Game;

/// <summary>
/// The column holds the id of a row of another table, and the lint checks that it exists. 0 means "none", unless <see cref="Needed"/> is set.
/// </summary>
// On a list of records, it replaces the attribute of the records' own ids. It can also mark constants and lists of ids, whose rows the build then needs.
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Class, AllowMultiple = true)]
public sealed class RefAttribute(Type record) : Attribute
{
    public Type Record { get; } = record;
    public bool Needed { get; init; }
    /// <summary>In a cell with entries, which part is the id: 0 for "10;3;50#11;1;20".</summary>
    public int Part { get; init; }
    /// <summary>In a cell with entries, '#' or ';', whichever divides them. The other one divides their parts.</summary>
    public char Between { get; init; } = '#';
    /// <summary>Smaller numbers in the column aren't ids.</summary>
    public uint From { get; init; } = 1;
    /// <summary>A number in the column that isn't an id.</summary>
    public uint Except { get; init; }
    /// <summary>Smallest number that the code adds to a marked constant.</summary>
    public uint First { get; init; }
    /// <summary>Largest number that the code adds to a marked constant. All rows up to there are needed.</summary>
    public uint Last { get; init; }
}

/// <summary>The column names a control by its page and its name: "uibag/uibagpage/Tabs".</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ControlAttribute : Attribute;

/// <summary>The column names a picture, sound or other asset as "bundle/name", or only by its name when the bundle is given.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class AssetAttribute(string bundle = "") : Attribute
{
    public string Bundle { get; } = bundle;
    /// <summary>Column of the same row that holds the bundle.</summary>
    public string BundleColumn { get; init; } = "";
}
