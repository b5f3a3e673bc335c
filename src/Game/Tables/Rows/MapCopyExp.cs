using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>A place to train for experience.</summary>
[ProtoContract]
public sealed class ResMapCopyExpInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(3)] public uint level;
    [ProtoMember(4), DefaultValue("")] public string desc = "";
    [ProtoMember(5), Ref(typeof(ResMonsterInfo))] public uint boss_id;
    [ProtoMember(6)] public uint sweep_cost;
    [ProtoMember(7)] public uint buy_cost;
    [ProtoMember(8), Ref(typeof(ResMapInfo))] public uint map_id;
    [ProtoMember(9)] public uint exp;
    [ProtoMember(10)] public uint gold;
    [ProtoMember(11), DefaultValue(""), Asset] public string map_path = "";
}

public sealed class TabMapCopyExpData(ResMapCopyExpInfo row)
{
    public readonly ResMapCopyExpInfo tab_data = row;
    public readonly string exp_desc = row.desc;
    public readonly string map_path = row.map_path;
}
