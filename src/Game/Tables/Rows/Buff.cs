using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>A buff, good or bad: a state that a fighter can be in.</summary>
[ProtoContract]
public sealed class ResBuffInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string name = "";
    [ProtoMember(3), DefaultValue("")] public string desc = "";
    /// <summary>Seen as long as it lasts.</summary>
    [ProtoMember(4), Ref(typeof(ResGameResInfo))] public uint buff_fx;
    [ProtoMember(5), Promised] public uint buff_value;
    [ProtoMember(6)] public BuffTypeEnum type;
    /// <summary>What it forbids, makes immune to or throws back. What it does to numbers stands in BuffKinds, by its id.</summary>
    [ProtoMember(7)] public List<BuffEffect> effect = [];
    /// <summary>Laid once more, it turns into transfer_id; without one it ends.</summary>
    [ProtoMember(8)] public bool is_transfer;
    [ProtoMember(9), Ref(typeof(ResBuffInfo))] public uint transfer_id;
    /// <summary>Laid once more, the next blow of whoever lays it is a crit.</summary>
    [ProtoMember(10)] public bool is_crit;
    /// <summary>A blow ends it.</summary>
    [ProtoMember(11)] public bool hurt_remove;
    [ProtoMember(12), Promised] public uint buff_type;
    /// <summary>What it is called when its value is below 0.</summary>
    [ProtoMember(13), DefaultValue("")] public string name2 = "";
    /// <summary>Nobody is told of it.</summary>
    [ProtoMember(14)] public bool no_show_name;
    /// <summary>Buffs that end when this one is laid.</summary>
    [ProtoMember(15), DefaultValue(""), Ref(typeof(ResBuffInfo), Between = ';')] public string clear_list = "";
    /// <summary>Nobody can resist it.</summary>
    [ProtoMember(16)] public bool ignore_immune;
    /// <summary>One of these is laid in its place.</summary>
    [ProtoMember(17), DefaultValue(""), Ref(typeof(ResBuffInfo), Between = ';')] public string random_ids = "";
}

[ProtoContract]
public sealed class BuffEffect
{
    [ProtoMember(1), Ref(typeof(ResBuffEffectInfo))] public uint id;
}

public sealed class ResBuffData(ResBuffInfo row)
{
    public readonly ResBuffInfo data = row;
    public readonly string name = row.name;
    public readonly string name2 = row.name2;
    public readonly string desc = row.desc;
    /// <summary>Buffs that end when this one is laid.</summary>
    public readonly List<int> clear_list = Cells.Ints(row.clear_list);
    /// <summary>When there are any, one of these is laid in its place.</summary>
    public readonly List<uint> random_ids = Cells.UInts(row.random_ids);
    public readonly BuffTypeEnum type = row.type;
}
