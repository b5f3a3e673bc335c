using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Content of every table asset: the rows in the order of their file.</summary>
[ProtoContract]
public sealed class RecordList<T>
{
    [ProtoMember(1), Promised] public readonly List<T> list = [];
}

/// <summary>Yes or no in a column that scripts read as a number.</summary>
public enum YesNo { No, Yes }

/// <summary>An item and its count.</summary>
[ProtoContract, OpenToScripts]
public sealed class Reward : Extensible
{
    [ProtoMember(1), Ref(typeof(ResItemInfo))] public uint id;
    [ProtoMember(2)] public uint count;
}

/// <summary>An entry of a drop list.</summary>
[OpenToScripts]
public sealed class DropItem
{
    /// <summary>Item, or drop group.</summary>
    public uint id;
    /// <summary>How many at most. Fights give less than this, but at least 1; boxes give exactly this.</summary>
    public uint maxNum;
    /// <summary>Chance in percent.</summary>
    public float rate;
}

/// <summary>An item and its count, as the growth fund and recharge gifts hold them.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResAwardAttr : Extensible
{
    [ProtoMember(1), Ref(typeof(ResItemInfo))] public uint id;
    [ProtoMember(2)] public uint count;
}

/// <summary>Buffs that a skill or a piece of equipment lays. `ids`, `types` and `values` run side by side.</summary>
[ProtoContract, OpenToScripts]
public sealed class Buff : Extensible
{
    [ProtoMember(1)] public uint id;
    /// <summary>Buffs: "10022;10039".</summary>
    [ProtoMember(2), DefaultValue(""), Ref(typeof(ResBuffInfo), Between = ';')] public string ids = "";
    /// <summary>Kind of each buff's value (ValueKind); empty for a percentage.</summary>
    [ProtoMember(3), DefaultValue("")] public string types = "";
    /// <summary>Value of each buff.</summary>
    [ProtoMember(4), DefaultValue("")] public string values = "";
    /// <summary>Moment for which the buffs wait. Skills without is_condition don't wait: they lay them when they hit.</summary>
    [ProtoMember(5)] public EBuffTriggerEnum trigger;
    /// <summary>Who gets the buffs when their moment comes. Skills that don't wait lay them on their targets.</summary>
    [ProtoMember(6)] public TargetRule tgt_type;
    [ProtoMember(7)] public uint tgt_count;
    /// <summary>Rounds that the buffs last; 0: until something ends them.</summary>
    [ProtoMember(8)] public uint round;
    /// <summary>Chance in percent; 0 counts as 100.</summary>
    [ProtoMember(9)] public uint rate;
    /// <summary>True when the buffs are laid only once in a fight, and last one round.</summary>
    [ProtoMember(10)] public bool is_one;
    /// <summary>How many of the same buff a skill can lay on a fighter in one round; 0 for any number.</summary>
    [ProtoMember(11)] public uint overlay;
    /// <summary>Rounds that must pass before the moment counts again.</summary>
    [ProtoMember(12)] public uint cd;
    /// <summary>True when a buff doesn't stack: laid again, it turns into transfer_id, or starts anew when that is 0. False: its own row decides.</summary>
    [ProtoMember(13)] public bool is_transfer;
    [ProtoMember(14), Ref(typeof(ResBuffInfo))] public uint transfer_id;
    /// <summary>Buff that a fighter must already have to get these; 0 for none.</summary>
    [ProtoMember(15), Ref(typeof(ResBuffInfo))] public uint tgt_state;
}

/// <summary>An attribute that an item gives.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResEquipAttr : Extensible
{
    [ProtoMember(1)] public HeroAttrEnum type;
    [ProtoMember(2)] public uint value;
    /// <summary>Added to the value by each level.</summary>
    [ProtoMember(3)] public uint enhance;
    [ProtoMember(11), DefaultValue("")] public string desc = "";

    public long ValueAt(uint level) => value + (long)level * enhance;
}

/// <summary>A buff or attribute that equipment gives its wearer.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResSuitAttr : Extensible
{
    /// <summary>For a set, how many of its pieces a hero has to wear.</summary>
    [ProtoMember(1)] public uint needNum;
    /// <summary>Moment for which the buff waits. E_BatNone always works, outside of fights, too.</summary>
    [ProtoMember(2)] public EBuffTriggerEnum trigger;
    /// <summary>Buff; below 100 an attribute (HeroAttrEnum).</summary>
    [ProtoMember(3), Ref(typeof(ResBuffInfo), From = 100)] public uint buff_attr_id;
    /// <summary>Chance in percent; 0 counts as 100.</summary>
    [ProtoMember(4)] public uint trigger_rate;
    [ProtoMember(5)] public float value;
    /// <summary>Rounds that the buff lasts; 0: until something ends it.</summary>
    [ProtoMember(6)] public uint round;
    [ProtoMember(7), DefaultValue("")] public string desc = "";
    [ProtoMember(8)] public TargetRule tgt_type;
    [ProtoMember(9)] public uint tgt_count;
    [ProtoMember(10)] public EBuffTrigger2Enum tgt_state;
    [ProtoMember(11)] public ValueKind buff_attr_type;
    /// <summary>1 when the buff works only once in a fight.</summary>
    [ProtoMember(12), Promised] public uint trigger_count;
    [ProtoMember(13), Promised] public uint cd;
    /// <summary>True when a buff doesn't stack: laid again, it turns into transfer_id, or starts anew when that is 0. False: its own row decides.</summary>
    [ProtoMember(14)] public bool is_transfer;
    [ProtoMember(15), Ref(typeof(ResBuffInfo))] public uint transfer_id;
    /// <summary>Added to the value by each level.</summary>
    [ProtoMember(16)] public float value_enhance;
}
