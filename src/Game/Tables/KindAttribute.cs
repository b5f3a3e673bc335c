namespace Qelmarch.Game;

/// <summary>The column holds the name of a value of this enumeration. Empty means "none", unless <see cref="Needed"/> is set.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class KindAttribute(Type kind) : Attribute
{
    public Type Kind { get; } = kind;
    public bool Needed { get; init; }
}

/// <summary>The column may stay empty, although its enumeration has no 0.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class OrNoneAttribute : Attribute;
