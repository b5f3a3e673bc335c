namespace Qelmarch.Game;

/// <summary>The game bus: pages, map, battle, clock, and the account's requests to be saved.</summary>
public static class Notify
{
    public static readonly EventBus<EventId, Args> Event = new(mustSucceed: id => Enum.IsDefined((SaveRequestId)id.Value));

    /// <summary>What an event brings along.</summary>
    public abstract class Args;
}

/// <summary>The game bus carries ids of several lists, none of which overlap.</summary>
public readonly record struct EventId(int Value)
{
    public static implicit operator EventId(int id) => new(id);
    public static implicit operator EventId(GameMsgID id) => new((int)id);
    public static implicit operator EventId(SaveRequestId id) => new((int)id);

    /// <summary>For the log.</summary>
    public override string ToString() => Enum.GetName((GameMsgID)Value) ?? Enum.GetName((SaveRequestId)Value) ?? $"{Value}";
}
