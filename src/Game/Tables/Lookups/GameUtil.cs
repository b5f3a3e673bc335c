namespace Qelmarch.Game.Tables;

/// <summary>What everybody asks the tables: texts, numbers, names, rolls. One file a subject.</summary>
public static partial class GameUtil
{
    // The few things that the look-ups ask the running game. Whoever knows the answer sets it when he is created.

    /// <summary>The account store.</summary>
    public static IPlayerState Player { get; set; } = null!;

    /// <summary>The map scene: what the place makes of the chance of a drop.</summary>
    public static Func<float, float> MapDropRate { get; set; } = rate => rate;

    /// <summary>Recruitment: something drawn from one of its tables.</summary>
    public static Func<uint, BagItem?> RollReward { get; set; } = _ => null;
}
