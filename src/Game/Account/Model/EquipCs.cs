using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Values of each better piece of equipment. The piece itself is in the bag or on its hero.</summary>
[ProtoContract, OpenToScripts]
public sealed class EquipCs : Extensible, ISaveRecord
{
    /// <summary>1 once a script has added missing records.</summary>
    [ProtoMember(1)] public int flag;
    [ProtoMember(2)] public List<EquipOneCs> array = [];
    [ProtoMember(4), DefaultValue("")] public string account = "";
    /// <summary>1 once a script has removed useless records.</summary>
    [ProtoMember(5)] public int opflag;
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}

[ProtoContract, OpenToScripts]
public sealed class EquipOneCs : Extensible
{
    [ProtoMember(1)] public int guid;
    [ProtoMember(2)] public uint itemId;
    /// <summary>Trait, which rises when the piece eats others.</summary>
    [ProtoMember(3)] public uint eatID;
    [ProtoMember(4)] public uint eatLevel;
    [ProtoMember(5)] public uint eatExp;
    [ProtoMember(6)] public uint quality;
    /// <summary>Qualities of the piece. Their number is also in <see cref="quality"/>.</summary>
    [ProtoMember(7)] public List<uint> qualityList = [];
    [ProtoMember(8)] public uint demonLv;
    [ProtoMember(9)] public uint demonExp;
    /// <summary>Number of qualities in <see cref="qualityList_swap"/>.</summary>
    [ProtoMember(10)] public uint quality_swap;
    /// <summary>Qualities of the last wash, which the player hasn't taken yet.</summary>
    [ProtoMember(11)] public List<uint> qualityList_swap = [];
    [ProtoMember(12)] public uint hasSeal;
    /// <summary>Entries that opening the seal has given.</summary>
    [ProtoMember(13)] public List<SealValue> sealList = [];
    /// <summary>How often the seal can still be opened.</summary>
    [ProtoMember(14)] public uint lastSealTime;
    [ProtoMember(15)] public uint isLock;
    [ProtoMember(16)] public List<SealValue> jade_attr_list = [];
    [ProtoMember(17)] public List<ItemOneCs> gem_list = [];
    /// <summary>Gem in each hole; 0 when it is empty.</summary>
    [ProtoMember(18)] public List<uint> gem_ids = [];
}

/// <summary>An attribute of a seal or a jade.</summary>
[ProtoContract, OpenToScripts]
public sealed class SealValue : Extensible
{
    [ProtoMember(1)] public uint sealId;
    [ProtoMember(2)] public float sealValue;
}
