namespace Qelmarch.Game.Account;

/// <summary>
/// A component whose file was damaged or gone. "copyOf" tells when the copy was saved that stands in for it; with none, the
/// component is lost.
/// </summary>
public sealed record LoadFault(Type component, DateTime? copyOf);
