using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Account;

[ProtoContract]
public sealed class WelfareBackCS : Extensible, ISaveRecord
{
    [ProtoMember(1)] public uint version;
    [ProtoMember(2), DefaultValue("")] public string start_date = "";
    [ProtoMember(3), DefaultValue("")] public string end_date = "";
    [ProtoMember(4), DefaultValue("")] public string desc = "";
    [ProtoMember(5)] public uint totalRMB;
    [ProtoMember(6)] public List<WelfareBackOneCS> items = [];
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}
