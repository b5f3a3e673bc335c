using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>The store bus: the account store tells that it has changed something.</summary>
public static class NotifyNet
{
    public static readonly EventBus<CNetMsgID, IExtensible> Event = new(oldestFirst: true);
}

/// <summary>Says which hero has changed. A notice without it concerns all of them.</summary>
public sealed class CHerooneCS(uint id) : Extensible
{
    public readonly uint id = id;

    public static CHerooneCS? Get(uint id) => id == 0 ? null : new(id);
}
