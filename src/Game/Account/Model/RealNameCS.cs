using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Account;

[ProtoContract]
public sealed class RealNameCS : Extensible, ISaveRecord
{
    [ProtoMember(2), DefaultValue("")] public string account = "";
    [ProtoMember(4)] public uint age;
    [ProtoMember(5), DefaultValue("")] public string idcard = "";
    [ProtoMember(6), DefaultValue("")] public string name = "";
    [ProtoMember(7), DefaultValue("")] public string sex = "";
    [ProtoMember(8), DefaultValue("")] public string address = "";
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}
