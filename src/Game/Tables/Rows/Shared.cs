using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>What every table asset holds: its rows, in the order of its file.</summary>
[ProtoContract]
public sealed class RecordList<T>
{
    [ProtoMember(1), Promised] public readonly List<T> list = [];
}

/// <summary>A mark that scripts read as a number.</summary>
public enum YesNo { No, Yes }

/// <summary>An item and how many of it.</summary>
[ProtoContract]
public sealed class Reward
{
    [ProtoMember(1), Ref(typeof(ResItemInfo))] public uint id;
    [ProtoMember(2)] public uint count;
}

/// <summary>One entry of a drop list: an item or a drop group, most items, chance in percent.</summary>
public sealed class DropItem
{
    public uint id;
    public uint maxNum;
    public float rate;
}

/// <summary>An item and how many of it, as the funds and recharge gifts hold them.</summary>
[ProtoContract]
public sealed class ResAwardAttr
{
    [ProtoMember(1), Ref(typeof(ResItemInfo))] public uint id;
    [ProtoMember(2)] public uint count;
}

/// <summary>Buffs that a skill or something worn lays, and when. The lists run side by side.</summary>
[ProtoContract]
public sealed class Buff
{
    [ProtoMember(1)] public uint id;
    /// <summary>The buffs, parted by ';'.</summary>
    [ProtoMember(2), DefaultValue(""), Ref(typeof(ResBuffInfo), Between = ';')] public string ids = "";
    /// <summary>For each buff a ValueKind; a percentage where nothing stands.</summary>
    [ProtoMember(3), DefaultValue("")] public string types = "";
    /// <summary>For each buff how strong it is.</summary>
    [ProtoMember(4), DefaultValue("")] public string values = "";
    /// <summary>The moment that they wait for.</summary>
    [ProtoMember(5)] public EBuffTriggerEnum trigger;
    /// <summary>Who gets them when the moment comes. A blow lays them on whom it hits.</summary>
    [ProtoMember(6)] public TargetRule tgt_type;
    [ProtoMember(7)] public uint tgt_count;
    /// <summary>How many rounds they last; 0: until something ends them.</summary>
    [ProtoMember(8)] public uint round;
    /// <summary>Their chance in percent; 0: always.</summary>
    [ProtoMember(9)] public uint rate;
    /// <summary>Waits for its moment only once, and lasts one round.</summary>
    [ProtoMember(10)] public bool is_one;
    /// <summary>So many of a kind may be laid in a round; 0: any number.</summary>
    [ProtoMember(11)] public uint overlay;
    /// <summary>Rounds before the moment counts again.</summary>
    [ProtoMember(12)] public uint cd;
    /// <summary>Laid once more, it turns into transfer_id; without one it ends.</summary>
    [ProtoMember(13)] public bool is_transfer;
    [ProtoMember(14), Ref(typeof(ResBuffInfo))] public uint transfer_id;
    /// <summary>Only for whoever carries this buff.</summary>
    [ProtoMember(15), Ref(typeof(ResBuffInfo))] public uint tgt_state;
}

/// <summary>An attribute, its value, and what each level adds to it.</summary>
[ProtoContract]
public sealed class ResEquipAttr
{
    [ProtoMember(1)] public HeroAttrEnum type;
    [ProtoMember(2)] public uint value;
    [ProtoMember(3)] public uint enhance;
    [ProtoMember(11), DefaultValue("")] public string desc = "";
}

/// <summary>A buff that something worn lays once enough pieces of it are worn.</summary>
[ProtoContract]
public sealed class ResSuitAttr
{
    /// <summary>Pieces of the suit that have to be worn.</summary>
    [ProtoMember(1)] public uint needNum;
    /// <summary>The moment that it waits for; E_BatNone works at all times, not only in fights.</summary>
    [ProtoMember(2)] public EBuffTriggerEnum trigger;
    /// <summary>The buff; below 100 an attribute.</summary>
    [ProtoMember(3), Ref(typeof(ResBuffInfo), From = 100)] public uint buff_attr_id;
    /// <summary>Its chance in percent; 0: always.</summary>
    [ProtoMember(4)] public uint trigger_rate;
    [ProtoMember(5)] public float value;
    /// <summary>How many rounds it lasts; 0: until something ends it.</summary>
    [ProtoMember(6)] public uint round;
    [ProtoMember(7), DefaultValue("")] public string desc = "";
    [ProtoMember(8)] public TargetRule tgt_type;
    [ProtoMember(9)] public uint tgt_count;
    [ProtoMember(10)] public EBuffTrigger2Enum tgt_state;
    [ProtoMember(11)] public ValueKind buff_attr_type;
    [ProtoMember(12), Promised] public uint trigger_count;
    [ProtoMember(13), Promised] public uint cd;
    /// <summary>Laid once more, it turns into transfer_id; without one it ends.</summary>
    [ProtoMember(14)] public bool is_transfer;
    [ProtoMember(15), Ref(typeof(ResBuffInfo))] public uint transfer_id;
    /// <summary>What each level adds to the value.</summary>
    [ProtoMember(16)] public float value_enhance;
}
