using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>An entry that unsealing can put on a piece.</summary>
[ProtoContract]
public sealed class ResEquipEntryInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), DefaultValue(""), Promised] public string name = "";
    [ProtoMember(3), DefaultValue("")] public string desc = "";
    /// <summary>What it does; the first value is the greatest it can have.</summary>
    [ProtoMember(4)] public List<Buff> buffLst = [];
    /// <summary>Its share of all that can come there, in percent.</summary>
    [ProtoMember(5)] public float rate;
    /// <summary>Where it can come: ItemSlot, parted by ';'.</summary>
    [ProtoMember(6), DefaultValue("")] public string slot_list = "";
    [ProtoMember(7), Promised] public bool is_battle;
    /// <summary>Its sign.</summary>
    [ProtoMember(9), DefaultValue(""), Asset] public string path = "";
    [ProtoMember(10)] public SealKind type;
    /// <summary>Of an attribute: its least value.</summary>
    [ProtoMember(11)] public float min;
    /// <summary>Of an attribute: which ones it strengthens.</summary>
    [ProtoMember(12), DefaultValue("")] public string attr_id = "";
}

public sealed class TabEquipEntryData(ResEquipEntryInfo row)
{
    public readonly ResEquipEntryInfo tab_data = row;
    public readonly string name = row.name;
    public readonly string path = row.path;
    public readonly string desc = row.desc;
    public readonly List<ItemSlot> seal_slot = Cells.Kinds<ItemSlot>(row.slot_list);
    public readonly List<uint> attrs = [.. Cells.UInts(row.attr_id).Where(id => id != 0)];
    public readonly float maxValue = row.buffLst is [var line, ..] && Cells.Parts(line.values).FirstOrDefault() is { } value ? Cells.Float(value) : 0;
    public readonly List<SkillBuffGroup> buffgroup = ResSkillData.CreateBuffGroup(row.buffLst);
}
