namespace Qelmarch.Game;

/// <summary>Buffs that the rules know by number.</summary>
static class BuffIds
{
    public const uint Poison = 10004, Bleeding = 10005, Burning = 10008;
    /// <summary>They concern the energy of a whole side.</summary>
    public const uint EnergyDrain = 10021, NextEnergy = 10074, EnergyRate = 10082;
    /// <summary>Inner force finishes whoever carries every kind of bad state.</summary>
    public const uint KillsTheWretched = 20008;
}
