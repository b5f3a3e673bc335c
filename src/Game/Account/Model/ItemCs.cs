using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Account;

/// <summary>The bag.</summary>
[ProtoContract]
public sealed class ItemCs : Extensible, ISaveRecord
{
    [ProtoMember(1)] public List<ItemOneCs> array = [];
    [ProtoMember(4), DefaultValue("")] public string account = "";
    [ProtoMember(6)] public List<KeyValue> day_limit = [];
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
    /// <summary>What people have given him as their own, whatever has become of it.</summary>
    [ProtoMember(31)] public List<uint> keepsakes = [];
}

/// <summary>A stack in the bag, or a piece of equipment, which keeps its <see cref="guid"/> when a hero wears it.</summary>
[ProtoContract]
public sealed class ItemOneCs : Extensible
{
    [ProtoMember(1)] public int guid;
    [ProtoMember(2)] public uint itemId;
    [ProtoMember(3)] public uint num;
    [ProtoMember(4)] public uint enhance_lv;
    [ProtoMember(5)] public int enhance_exp;
    /// <summary>Levels that it came with. Nobody has paid for them, so they stay in it.</summary>
    [ProtoMember(6)] public uint given;
    /// <summary>On whom the player himself has put it, for good reasons of his own. 0: nobody.</summary>
    [ProtoMember(7)] public uint chosenFor;
    /// <summary>Though he wore something stronger: that isn't undone for him.</summary>
    [ProtoMember(8)] public bool isWhim;
}
