/*
 * Picks the monster's id by chance, where the base class derives it from the id of its place.
 */
namespace Qelmarch.Game;

/// <summary>A random monster of a treasure or adventure map.</summary>
public sealed class MonsterAT2D : Monster2D
{
    [Ref(typeof(ResMonsterInfo))] static readonly uint[] TreasureMonsters = [110061, 110062, 110063, 110064, 110065];
    [Ref(typeof(ResMonsterInfo))] static readonly uint[] AdventureMonsters = [110066, 110067, 110068, 110069, 110070];

    /// <summary>
    /// Any map that isn't an adventure map draws from the treasure list.
    /// </summary>
    protected override uint GetPlantID() => DrawOnce(static () => Chance.Of(Map.IsAdventureMap() ? AdventureMonsters : TreasureMonsters));
}
