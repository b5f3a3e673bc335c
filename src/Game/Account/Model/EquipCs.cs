using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Account;

/// <summary>Details of every better piece of equipment, worn or not; the piece itself lies in the bag or on its hero.</summary>
[ProtoContract]
public sealed class EquipCs : Extensible, ISaveRecord
{
    [ProtoMember(1)] public int flag;
    [ProtoMember(2)] public List<EquipOneCs> array = [];
    [ProtoMember(4), DefaultValue("")] public string account = "";
    [ProtoMember(5)] public int opflag;
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}

[ProtoContract]
public sealed class EquipOneCs : Extensible
{
    [ProtoMember(1)] public int guid;
    [ProtoMember(2)] public uint itemId;
    /// <summary>Its trait, which grows by what it eats.</summary>
    [ProtoMember(3)] public uint eatID;
    [ProtoMember(4)] public uint eatLevel;
    [ProtoMember(5)] public uint eatExp;
    [ProtoMember(6)] public uint quality;
    /// <summary>Its qualities; they are counted in quality.</summary>
    [ProtoMember(7)] public List<uint> qualityList = [];
    [ProtoMember(8)] public uint demonLv;
    [ProtoMember(9)] public uint demonExp;
    /// <summary>What washing has brought and nobody has taken yet.</summary>
    [ProtoMember(10)] public uint quality_swap;
    [ProtoMember(11)] public List<uint> qualityList_swap = [];
    [ProtoMember(12)] public uint hasSeal;
    /// <summary>What opening the seal has brought.</summary>
    [ProtoMember(13)] public List<SealValue> sealList = [];
    /// <summary>How often the seal can still be opened.</summary>
    [ProtoMember(14)] public uint lastSealTime;
    [ProtoMember(15)] public uint isLock;
    [ProtoMember(16)] public List<SealValue> jade_attr_list = [];
    [ProtoMember(17)] public List<ItemOneCs> gem_list = [];
    /// <summary>One for each hole; 0: empty.</summary>
    [ProtoMember(18)] public List<uint> gem_ids = [];
}

/// <summary>An attribute of a seal or a jade.</summary>
[ProtoContract]
public sealed class SealValue : Extensible
{
    [ProtoMember(1)] public uint sealId;
    [ProtoMember(2)] public float sealValue;
}
