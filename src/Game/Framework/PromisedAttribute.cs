namespace Qelmarch.Game;

/// <summary>Nobody in the game asks for it, and it stays all the same: operators' scripts may rely on it, or the tools beside the game.</summary>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Property | AttributeTargets.Field)]
public sealed class PromisedAttribute : Attribute;
