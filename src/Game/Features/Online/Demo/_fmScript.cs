namespace Qelmarch.Game;

/// <summary>Does nothing. Developers try out in it what they can't decide on yet.</summary>
public sealed class _fmScript : Component;
