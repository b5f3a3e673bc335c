using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>A parcel to open at some level.</summary>
[ProtoContract]
public sealed class ResGrowUpWelfInfo
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    [ProtoMember(2)] public uint lv;
    [ProtoMember(3), DefaultValue("")] public string desc = "";
    [ProtoMember(4)] public List<ResAwardAttr> awardAttr = [];
}

public sealed class TabGrowUpWelfData(ResGrowUpWelfInfo row)
{
    public readonly ResGrowUpWelfInfo tab_data = row;
    public readonly string title = row.desc.Replace('^', '\n');
}
