namespace Qelmarch.Game.Tables;

/// <summary>
/// The column holds a value of an enumeration: its number, or in a text its name. Nothing means "none", unless <see cref="Needed"/>
/// is set.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class KindAttribute(Type kind) : Attribute
{
    public Type Kind { get; } = kind;
    public bool Needed { get; init; }
}
