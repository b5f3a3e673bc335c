using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>A buff or debuff. What it does to attributes, damage and healing stands in BuffKinds, by its id.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResBuffInfo : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string name = "";
    /// <summary>What the buff does. A second text after # describes it when its value is below 0.</summary>
    [ProtoMember(3), DefaultValue("")] public string desc = "";
    /// <summary>Effect that is shown on the fighter as long as the buff lasts; 0 for none.</summary>
    [ProtoMember(4), Ref(typeof(ResGameResInfo))] public uint buff_fx;
    [ProtoMember(5), Promised] public uint buff_value;
    [ProtoMember(6)] public BuffTypeEnum type;
    /// <summary>What the buff forbids, makes immune to or throws back.</summary>
    [ProtoMember(7)] public List<BuffEffect> effect = [];
    /// <summary>True when the buff doesn't stack: laid again, it turns into transfer_id, or starts anew when that is 0.</summary>
    [ProtoMember(8)] public bool is_transfer;
    [ProtoMember(9), Ref(typeof(ResBuffInfo))] public uint transfer_id;
    /// <summary>True when the caster's next hit is critical after the buff was laid on a fighter who had it already.</summary>
    [ProtoMember(10)] public bool is_crit;
    /// <summary>True when damage ends the buff, unless it comes from the skill that laid the buff.</summary>
    [ProtoMember(11)] public bool hurt_remove;
    [ProtoMember(12), Promised] public uint buff_type;
    /// <summary>Name of the buff when its value is below 0.</summary>
    [ProtoMember(13), DefaultValue("")] public string name2 = "";
    /// <summary>True when the buff's name isn't shown in the fight.</summary>
    [ProtoMember(14)] public bool no_show_name;
    /// <summary>Buffs that end when this one is laid.</summary>
    [ProtoMember(15), DefaultValue(""), Ref(typeof(ResBuffInfo), Between = ';')] public string clear_list = "";
    /// <summary>True when the buff can't be resisted, thrown back or blocked by immunity.</summary>
    [ProtoMember(16)] public bool ignore_immune;
    /// <summary>Buffs of which a random one is laid in place of this one; empty when this one is laid itself.</summary>
    [ProtoMember(17), DefaultValue(""), Ref(typeof(ResBuffInfo), Between = ';')] public string random_ids = "";
}

[ProtoContract, OpenToScripts]
public sealed class BuffEffect : Extensible
{
    [ProtoMember(1), Ref(typeof(ResBuffEffectInfo))] public uint id;
}

[OpenToScripts]
public sealed class ResBuffData(ResBuffInfo row)
{
    public readonly ResBuffInfo data = row;
    public readonly string name = row.name;
    public readonly string name2 = row.name2;
    public readonly string desc = row.desc.Split('#')[0];
    public readonly string desc2 = row.desc.Split('#')[^1];
    public readonly List<int> clear_list = Cells.Ints(row.clear_list);
    public readonly List<uint> random_ids = Cells.UInts(row.random_ids);
    public readonly BuffTypeEnum type = row.type;
}
