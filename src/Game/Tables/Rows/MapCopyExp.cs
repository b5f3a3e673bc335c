using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>A copy map, where the team fights for experience.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResMapCopyExpInfo : Extensible
{
    [ProtoMember(1)] public uint id;
    /// <summary>Player level from which the map is open.</summary>
    [ProtoMember(3)] public uint level;
    [ProtoMember(4), DefaultValue("")] public string desc = "";
    /// <summary>The boss of the map.</summary>
    [ProtoMember(5), Ref(typeof(ResMonsterInfo))] public uint boss_id;
    /// <summary>Diamonds for a sweep.</summary>
    [ProtoMember(6)] public uint sweep_cost;
    /// <summary>Diamonds for another try.</summary>
    [ProtoMember(7)] public uint buy_cost;
    [ProtoMember(8), Ref(typeof(ResMapInfo))] public uint map_id;
    /// <summary>Experience that a sweep gives.</summary>
    [ProtoMember(9)] public uint exp;
    /// <summary>Gold that a sweep gives.</summary>
    [ProtoMember(10)] public uint gold;
    /// <summary>Picture on the page.</summary>
    [ProtoMember(11), DefaultValue(""), Asset] public string map_path = "";
}

[OpenToScripts]
public sealed class TabMapCopyExpData(ResMapCopyExpInfo row)
{
    public readonly ResMapCopyExpInfo tab_data = row;
    public readonly string exp_desc = row.desc;
    public readonly string map_path = row.map_path;
}
