namespace Qelmarch.Game;

/// <summary>A random monster of a treasure or adventure map.</summary>
public sealed class MonsterAT2D : Monster2D
{
    static readonly uint[] OfTreasures = [110061, 110062, 110063, 110064, 110065], OfAdventures = [110066, 110067, 110068, 110069, 110070];

    protected override uint GetPlantID() =>
        Remembered(static () => Map.IsAdventureMap() ? Chance.Of(OfAdventures) : Map.IsTreasureMap() ? Chance.Of(OfTreasures) : 0);
}
