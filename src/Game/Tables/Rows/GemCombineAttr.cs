using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResGemCombineAttrInfo
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    [ProtoMember(2)] public uint t_id;
    [ProtoMember(3), DefaultValue("")] public string name = "";
    [ProtoMember(4)] public List<ResSuitAttr> suitAttr = [];
    [ProtoMember(5)] public int quality;
    [ProtoMember(6)] public int gem_level;
    [ProtoMember(7), DefaultValue("")] public string suit_equip = "";
}
