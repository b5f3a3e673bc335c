namespace Qelmarch.Game.Account;

/// <summary>So many of an item, on the way to or from the bag.</summary>
public readonly record struct RewardEntry(uint id, long count, uint value = 0)
{
    public RewardEntry(Reward reward) : this(reward.id, reward.count) { }
}
