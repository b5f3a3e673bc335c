namespace Qelmarch.Game;

/// <summary>Buffs that the rules know by id.</summary>
[Ref(typeof(ResBuffInfo))]
static class BuffIds
{
    public const uint Sour = 10003, Poison = 10004, Bleeding = 10005, Sweet = 10007, Burning = 10008;
    /// <summary>Heals in the moment when it is laid, and has no effect after that.</summary>
    public const uint Breath = 10039;
    /// <summary>Buffs that end when their caster falls.</summary>
    public const uint Taunt = 10012, Revival = 10057;
    /// <summary>Buffs that change the energy of a whole side.</summary>
    public const uint EnergyDrain = 10021, Energy = 10037, NextEnergy = 10074, EnergyRate = 10082;
    /// <summary>Buffs that change the price of ultimates. The first can't be laid while the second is in effect.</summary>
    public const uint UltimatePrice = 10091, FixedUltimatePrice = 20009;
    /// <summary>Lets inner force defeat a target that has the buffs of all five tastes.</summary>
    public const uint FinishesTasted = 20008;
    /// <summary>Shown on pages. In fights, the attribute beside it in the tables of equipment takes effect.</summary>
    public const uint CritResistance = 10077;

    /// <summary>Damage in every round.</summary>
    public static readonly uint[] OverTime = [Poison, Bleeding, Burning];
    public static readonly uint[] Tastes = [Sour, Poison, Bleeding, Sweet, Burning];
}
