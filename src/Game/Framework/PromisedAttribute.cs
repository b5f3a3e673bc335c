namespace Qelmarch.Game;

/// <summary>Marks members that the game itself doesn't use, but operators' scripts may.</summary>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Property | AttributeTargets.Field)]
public sealed class PromisedAttribute : Attribute;
