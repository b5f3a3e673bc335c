using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>
/// Whether the player's real name was checked, and the player's age. Backups leave the machine, so the name isn't saved, and unknown fields aren't
/// kept.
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
