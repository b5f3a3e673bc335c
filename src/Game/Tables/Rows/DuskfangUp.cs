using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>How a Duskfang blade grows when it is fed. The id is the item.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResDuskfangUpInfo : Extensible
{
    [ProtoMember(1), Ref(typeof(ResItemInfo))] public uint id;
    [ProtoMember(2), DefaultValue(""), Promised] public string name = "";
    /// <summary>Experience that the blade needs for its first level.</summary>
    [ProtoMember(3)] public uint exp_base;
    /// <summary>Experience that each further level needs more than the one before.</summary>
    [ProtoMember(4)] public uint exp_add;
    /// <summary>Least experience from a whetstone. Below 0 the blade loses some.</summary>
    [ProtoMember(5)] public int normal_min;
    /// <summary>Experience from a whetstone stays below this.</summary>
    [ProtoMember(6)] public int normal_max;
    /// <summary>Least experience from a splinter of the blade. Below 0 the blade loses some.</summary>
    [ProtoMember(7)] public int special_min;
    /// <summary>Experience from a splinter of the blade stays below this.</summary>
    [ProtoMember(8)] public int special_max;
    /// <summary>Tooth medicine that each of the first ten levels costs.</summary>
    [ProtoMember(9)] public uint up_need;
    /// <summary>Tooth medicine by which the price of a level rises after every ten levels.</summary>
    [ProtoMember(10)] public uint up_need_add;
}

[OpenToScripts]
public sealed class TabDuskfangUpData(ResDuskfangUpInfo row)
{
    public readonly ResDuskfangUpInfo data = row;
    public readonly string name = row.name;
}
