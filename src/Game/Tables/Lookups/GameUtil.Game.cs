namespace Qelmarch.Game.Tables;

/// <summary>The few things that the look-ups ask the running game; whoever knows the answer says so when he is created.</summary>
public static partial class GameUtil
{
    /// <summary>The account store.</summary>
    public static IPlayerState Player { get; set; } = null!;

    /// <summary>The map scene: what the place makes of the chance of a drop.</summary>
    public static Func<float, float> MapDropRate { get; set; } = rate => rate;

    /// <summary>Recruitment: something drawn from one of its tables.</summary>
    public static Func<uint, BagItem?> RollReward { get; set; } = _ => null;
}
