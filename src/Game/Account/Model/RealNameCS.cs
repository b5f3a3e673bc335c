using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Account;

/// <summary>
/// That the player has registered, and how old the player is. Saves travel in backups, so who it is stays with the identity
/// service; for the same reason this record keeps no members that it doesn't know.
/// </summary>
[ProtoContract]
public sealed class RealNameCS : ISaveRecord
{
    [ProtoMember(2), DefaultValue("")] public string account = "";
    [ProtoMember(4)] public uint age;
    [ProtoMember(5), DefaultValue("")] string idcard { get => registered ? "*" : ""; set => registered = value.Length > 0; }
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();

    public bool registered;
}
