namespace Qelmarch.Game.Tables;

/// <summary>Look-ups in the tables: texts, numbers, names and random rewards. One file for each subject.</summary>
public static partial class GameUtil
{
    // What the look-ups need from the running game. Each is set by the system that it names.

    /// <summary>The account store.</summary>
    public static IPlayerState Player { get; set; } = null!;

    /// <summary>Set by the map scene: the chance of a drop with what the place changes about it.</summary>
    public static Func<float, float> MapDropRate { get; set; } = rate => rate;

    /// <summary>Set by recruitment: draws an item from one of its lists.</summary>
    public static Func<uint, BagItem?> RollReward { get; set; } = _ => null;
}
