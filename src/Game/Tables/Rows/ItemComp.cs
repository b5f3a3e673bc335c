using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResItemCompInfo
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    [ProtoMember(2)] public uint maketype;
    [ProtoMember(4), DefaultValue("")] public string materials = "";
    [ProtoMember(5)] public uint cost_type;
    [ProtoMember(6)] public uint cost_num;
    [ProtoMember(7)] public uint limit;
}
