namespace Qelmarch.Game;

/// <summary>Kinds of map objects. Each returns by its own rule.</summary>
public enum PlantKind { Other, Box, Drop, AdventureNpc, Monster, TaskMonster, BossMonster }
