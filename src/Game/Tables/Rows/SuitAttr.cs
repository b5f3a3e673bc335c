using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResSuitAttrInfo
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string name = "";
    [ProtoMember(3)] public uint type;
    [ProtoMember(4)] public uint quality;
    [ProtoMember(5)] public uint suit_level;
    [ProtoMember(6), DefaultValue("")] public string suit_equip = "";
    [ProtoMember(7)] public List<ResSuitAttr> suitAttr = [];
}
