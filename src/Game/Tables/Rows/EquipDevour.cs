using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResEquipDevourInfo
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    [ProtoMember(2)] public uint is_base;
    [ProtoMember(3)] public uint next_id;
    [ProtoMember(4), DefaultValue("")] public string name = "";
    [ProtoMember(5)] public List<ResSuitAttr> suitAttr = [];
}
