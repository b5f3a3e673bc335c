namespace Qelmarch.Game;

/// <summary>Marks types that operators' scripts may use, with all their public members. Systems, pages and controls need no mark.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct)]
sealed class OpenToScriptsAttribute : Attribute;
