using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>An attribute or effect that a piece of equipment can get when its seal is opened.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResEquipEntryInfo : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), DefaultValue(""), Promised] public string name = "";
    /// <summary>{0} stands for the value that the piece got, {1} and {2} for the smallest and largest that it could get.</summary>
    [ProtoMember(3), DefaultValue("")] public string desc = "";
    /// <summary>Buffs of an effect. For an attribute, the first value is the largest percentage that the piece can get.</summary>
    [ProtoMember(4)] public List<Buff> buffLst = [];
    /// <summary>Chance of an effect in percent. The effects of one type add up to 100 at most; attributes need none.</summary>
    [ProtoMember(5)] public float rate;
    /// <summary>Slots (ItemSlot) whose pieces can get the entry: "0;2;5".</summary>
    [ProtoMember(6), DefaultValue("")] public string slot_list = "";
    [ProtoMember(7), Promised] public bool is_battle;
    [ProtoMember(9), DefaultValue(""), Asset] public string path = "";
    [ProtoMember(10)] public SealKind type;
    /// <summary>For an attribute, the smallest percentage that the piece can get.</summary>
    [ProtoMember(11)] public float min;
    /// <summary>For an attribute, the attributes (HeroAttrEnum) that it raises: "3;5".</summary>
    [ProtoMember(12), DefaultValue("")] public string attr_id = "";
}

[OpenToScripts]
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
