namespace Qelmarch.Game;

/// <summary>Modes that can be played while the player is away.</summary>
public enum ETrusteeshipType { Treasure = 1, EndlessTower, SecretMap }
