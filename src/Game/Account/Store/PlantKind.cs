namespace Qelmarch.Game.Account;

/// <summary>What sort of thing on a map was used up. Each comes back by its own rule.</summary>
public enum PlantKind { Other, Box, Drop, AdventureNpc, Monster, TaskMonster, BossMonster }
