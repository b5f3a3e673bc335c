namespace Qelmarch.Game.Tables;

/// <summary>Look-ups in the tables: texts, numbers, names and rolls. One file for each subject.</summary>
public static partial class GameUtil
{
    // Members of the running game that the look-ups need. The systems set them when they are created.

    /// <summary>Set by the account store.</summary>
    public static IPlayerState Player { get; set; } = null!;

    /// <summary>Set by the map scene: a chance in percent, with what the current map adds to it.</summary>
    public static Func<float, float> MapDropRate { get; set; } = rate => rate;

    /// <summary>Set by the account store: an item drawn from the recruit card of this id.</summary>
    public static Func<uint, BagItem?> RollReward { get; set; } = _ => null;
}
