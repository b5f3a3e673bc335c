using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResGemInfo
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    [ProtoMember(2)] public int quality;
    [ProtoMember(3), DefaultValue("")] public string name = "";
    [ProtoMember(5)] public List<ResEquipAttr> attr = [];
}
