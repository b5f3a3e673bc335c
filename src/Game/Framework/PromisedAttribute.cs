namespace Qelmarch.Game;

/// <summary>It stays though nobody in the game asks for it: it was promised, above all to operators' scripts.</summary>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Property | AttributeTargets.Field)]
public sealed class PromisedAttribute : Attribute;
