using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>A place to train for experience.</summary>
[ProtoContract]
public sealed class ResMapCopyExpInfo
{
    [ProtoMember(1)] public uint id;
    /// <summary>Whoever has that level can go in.</summary>
    [ProtoMember(3)] public uint level;
    [ProtoMember(4), DefaultValue("")] public string desc = "";
    /// <summary>Who waits at its end.</summary>
    [ProtoMember(5), Ref(typeof(ResMonsterInfo))] public uint boss_id;
    /// <summary>Diamonds for having somebody else go.</summary>
    [ProtoMember(6)] public uint sweep_cost;
    /// <summary>Diamonds for another try.</summary>
    [ProtoMember(7)] public uint buy_cost;
    [ProtoMember(8), Ref(typeof(ResMapInfo))] public uint map_id;
    /// <summary>For having somebody else go, like the coins.</summary>
    [ProtoMember(9)] public uint exp;
    [ProtoMember(10)] public uint gold;
    /// <summary>Its picture.</summary>
    [ProtoMember(11), DefaultValue(""), Asset] public string map_path = "";
}

public sealed class TabMapCopyExpData(ResMapCopyExpInfo row)
{
    public readonly ResMapCopyExpInfo tab_data = row;
    public readonly string exp_desc = row.desc;
    public readonly string map_path = row.map_path;
}
