namespace Qelmarch.Game;

/// <summary>What is played while the player is away.</summary>
public enum ETrusteeshipType { Treasure = 1, EndlessTower, SecretMap }
