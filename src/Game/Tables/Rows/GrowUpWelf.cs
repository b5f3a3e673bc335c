using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>A letter of the growth fund: items for a player who has reached a level.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResGrowUpWelfInfo : Extensible
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    [ProtoMember(2)] public uint lv;
    /// <summary>{0} stands for the level, '^' for a new line.</summary>
    [ProtoMember(3), DefaultValue("")] public string desc = "";
    [ProtoMember(4)] public List<ResAwardAttr> awardAttr = [];
}

[OpenToScripts]
public sealed class TabGrowUpWelfData(ResGrowUpWelfInfo row)
{
    public readonly ResGrowUpWelfInfo tab_data = row;
    public readonly string title = row.desc.Replace('^', '\n');
}
