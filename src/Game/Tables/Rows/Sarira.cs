using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResSariraInfo
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    [ProtoMember(2)] public uint quality;
    [ProtoMember(3), DefaultValue("")] public string name = "";
    [ProtoMember(4), DefaultValue("")] public string desc = "";
    [ProtoMember(5)] public List<ResEquipAttr> attr = [];
}
