using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>The bag.</summary>
[ProtoContract, OpenToScripts, ProtoReserved(31, "earlier saves")]
public sealed class ItemCs : Extensible, ISaveRecord
{
    [ProtoMember(1)] public List<ItemOneCs> array = [];
    [ProtoMember(4), DefaultValue("")] public string account = "";
    [ProtoMember(6)] public List<KeyValue> day_limit = [];
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}

/// <summary>A stack in the bag, or a piece of equipment, which keeps its <see cref="guid"/> when a hero wears it.</summary>
[ProtoContract, OpenToScripts, ProtoReserved(6, 8, "earlier saves")]
public sealed class ItemOneCs : Extensible
{
    [ProtoMember(1)] public int guid;
    [ProtoMember(2)] public uint itemId;
    [ProtoMember(3)] public uint num;
    [ProtoMember(4)] public uint enhance_lv;
    [ProtoMember(5)] public int enhance_exp;
}
