namespace Qelmarch.Game.Tables;

/// <summary>A number for the page that made the entry; the bag doesn't read it.</summary>
public sealed class RewardEntry(uint id, long count, uint value = 0)
{
    public uint id = id;
    public long count = count;
    /// <summary>What the page that made it wants to remember.</summary>
    public uint value = value;
    public string? text;

    public RewardEntry(Reward reward) : this(reward.id, reward.count) { }
}
