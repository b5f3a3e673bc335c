namespace Qelmarch.Game;

/// <summary>One buff at work.</summary>
public class BuffBase;
