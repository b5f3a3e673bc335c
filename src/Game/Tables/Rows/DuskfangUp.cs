using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>How a duskfang grows when it is fed. The id is the item.</summary>
[ProtoContract]
public sealed class ResDuskfangUpInfo
{
    [ProtoMember(1), Ref(typeof(ResItemInfo))] public uint id;
    [ProtoMember(2), DefaultValue(""), Promised] public string name = "";
    /// <summary>What it eats before its first level; exp_add is what it eats more with each.</summary>
    [ProtoMember(3)] public uint exp_base;
    [ProtoMember(4)] public uint exp_add;
    /// <summary>What a whetstone is worth to it at least and at most; below 0 it spits.</summary>
    [ProtoMember(5)] public int normal_min;
    [ProtoMember(6)] public int normal_max;
    /// <summary>The same for its own splinters.</summary>
    [ProtoMember(7)] public int special_min;
    [ProtoMember(8)] public int special_max;
    /// <summary>Medicine that a level takes; up_need_add is what every tenth one takes more.</summary>
    [ProtoMember(9)] public uint up_need;
    [ProtoMember(10)] public uint up_need_add;
}

public sealed class TabDuskfangUpData(ResDuskfangUpInfo row)
{
    public readonly ResDuskfangUpInfo data = row;
    public readonly string name = row.name;
}
