namespace Qelmarch.Game;

/// <summary>Messages between pages, map, fights and clock, and requests to save the account.</summary>
public static class Notify
{
    public static readonly EventBus<EventId, Args> Event = new(mustSucceed: id => Enum.IsDefined((SaveRequestId)id.Value));

    /// <summary>Arguments of an event.</summary>
    public abstract class Args;
}

/// <summary>Id of a message. Several enumerations share the numbers, and none of them overlap.</summary>
public readonly record struct EventId(int Value)
{
    public static implicit operator EventId(int id) => new(id);
    public static implicit operator EventId(GameMsgID id) => new((int)id);
    public static implicit operator EventId(SaveRequestId id) => new((int)id);

    /// <summary>Name for the log.</summary>
    public override string ToString() => Enum.GetName((GameMsgID)Value) ?? Enum.GetName((SaveRequestId)Value) ?? $"{Value}";
}
