using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Messages of the account store about what it has changed.</summary>
public static class NotifyNet
{
    public static readonly EventBus<CNetMsgID, IExtensible> Event = new(oldestFirst: true);
}

/// <summary>Says which hero has changed. Without it, a message is about all heroes.</summary>
[OpenToScripts]
public sealed class CHerooneCS(uint id) : Extensible
{
    public readonly uint id = id;

    public static CHerooneCS? Get(uint id) => id == 0 ? null : new(id);
}
