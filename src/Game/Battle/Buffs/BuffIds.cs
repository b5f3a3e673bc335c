namespace Qelmarch.Game;

/// <summary>Buffs that the rules know by number.</summary>
[Ref(typeof(ResBuffInfo))]
static class BuffIds
{
    public const uint Sour = 10003, Poison = 10004, Bleeding = 10005, Sweet = 10007, Burning = 10008;
    public const uint Doze = 10001, Daze = 10002, Muddle = 10006;
    public const uint Thorns = 10063, StrikesBack = 10067, TalksBack = 10068;
    public const uint Lightning = 20035, Abuse = 20036;
    /// <summary>It counts by the life of its owner.</summary>
    public const uint LifeShield = 10092;
    /// <summary>Blows, inner force, or both go in deeper.</summary>
    public const uint OpenToFists = 10044, OpenToForce = 10045, Draught = 30028;
    /// <summary>It has done all it does as soon as it is laid.</summary>
    public const uint Breath = 10039;
    /// <summary>They end with whoever laid them.</summary>
    public const uint Taunt = 10012, Revival = 10057;
    /// <summary>Whoever has it never strikes the air.</summary>
    public const uint SureHand = 10059;
    /// <summary>They concern the energy of a whole side.</summary>
    public const uint EnergyDrain = 10021, Energy = 10037, NextEnergy = 10074, EnergyRate = 10082;
    /// <summary>The price of ultimates. While the second holds, nobody lays the first.</summary>
    public const uint UltimatePrice = 10091, FixedUltimatePrice = 20009;
    /// <summary>Inner force finishes whoever carries all five tastes.</summary>
    public const uint KillsTheWretched = 20008;

    /// <summary>What hurts in every round.</summary>
    public static readonly uint[] OverTime = [Poison, Bleeding, Burning];
    /// <summary>They count by how hard their owner strikes.</summary>
    public static readonly uint[] ByStrength = [StrikesBack, Lightning, Abuse];
    public static readonly uint[] Shields = [10014, 10015, 10016, LifeShield];
    public static readonly uint[] Tastes = [Sour, Poison, Bleeding, Sweet, Burning];
}
