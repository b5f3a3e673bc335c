using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResGrowUpWelfInfo
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    [ProtoMember(2)] public uint lv;
    [ProtoMember(3), DefaultValue("")] public string desc = "";
    [ProtoMember(4)] public List<ResAwardAttr> awardAttr = [];
}
