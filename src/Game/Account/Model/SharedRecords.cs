/*
 * Defines serialised building blocks that save records embed, none of which is a save record
 * itself. GameBaseCS is the header that ISaveRecord demands, and the other types are mostly
 * entries of lists. Lists and strings start empty, so a field that is absent from the data reads
 * as empty instead of null. Data is matched by field number, so members can be renamed, but a
 * number must keep its meaning and type.
 */
using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Account;

/// <summary>
/// Header that a record carries as baseCS. TaskCS carries one too, although it has no file of its
/// own.
/// </summary>
[ProtoContract]
public sealed class GameBaseCS : Extensible
{
    [ProtoMember(1), DefaultValue("")] public string playerID = "";
    [ProtoMember(2), DefaultValue("")] public string key = "";
    [ProtoMember(3), DefaultValue("")] public string true_uuid = "";
    [ProtoMember(4), DefaultValue("")] public string false_uuid = "";
    [ProtoMember(5), DefaultValue("")] public string file_version = "";
    [ProtoMember(6), DefaultValue("")] public string package_name = "";
    [ProtoMember(7)] public long cache_time;
    [ProtoMember(8), DefaultValue("")] public string md5 = "";
    [ProtoMember(9)] public bool global_time;
    [ProtoMember(10)] public long login_time;
}

[ProtoContract]
public sealed class KeyValue : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2)] public int id2;
    /// <summary>
    /// A float holds whole numbers exactly only up to 16777216, so larger counts would lose units
    /// here.
    /// </summary>
    [ProtoMember(3)] public float value;
    [ProtoMember(4)] public int level;
}

[ProtoContract]
public sealed class GameRecordOneCS : Extensible
{
    [ProtoMember(1)] public uint op;
    [ProtoMember(2)] public ulong coin;
    [ProtoMember(3)] public ulong diamond;
    [ProtoMember(4), DefaultValue("")] public string msg = "";
    [ProtoMember(5)] public long time;
    [ProtoMember(6), DefaultValue("")] public string date = "";
}

/// <summary>
/// Qelmarch.Game has a type of the same name and field numbers. Code inside this namespace binds
/// the short name to this one, and the two can't be assigned to each other.
/// </summary>
[ProtoContract]
public sealed class ItemOneCs : Extensible
{
    [ProtoMember(1)] public int guid;
    [ProtoMember(2)] public uint itemId;
    [ProtoMember(3)] public uint num;
    [ProtoMember(4)] public uint enhance_lv;
    [ProtoMember(5)] public int enhance_exp;
}

[ProtoContract]
public sealed class EquipOneCs : Extensible
{
    [ProtoMember(1)] public int guid;
    [ProtoMember(2)] public uint itemId;
    [ProtoMember(3)] public uint eatID;
    [ProtoMember(4)] public uint eatLevel;
    [ProtoMember(5)] public uint eatExp;
    [ProtoMember(6)] public uint quality;
    [ProtoMember(7)] public List<uint> qualityList = [];
    [ProtoMember(8)] public uint demonLv;
    [ProtoMember(9)] public uint demonExp;
    /// <summary>
    /// Second set of quality values, laid out like quality and qualityList but stored apart, so a
    /// change to one set leaves the other as it was.
    /// </summary>
    [ProtoMember(10)] public uint quality_swap;
    [ProtoMember(11)] public List<uint> qualityList_swap = [];
    [ProtoMember(12)] public uint hasSeal;
    [ProtoMember(13)] public List<SealValue> sealList = [];
    [ProtoMember(14)] public uint lastSealTime;
    [ProtoMember(15)] public uint isLock;
    /// <summary>
    /// Shares its entry type with sealList, so a change to SealValue alters the saved form of both
    /// lists.
    /// </summary>
    [ProtoMember(16)] public List<SealValue> jade_attr_list = [];
    [ProtoMember(17)] public List<ItemOneCs> gem_list = [];
    [ProtoMember(18)] public List<uint> gem_ids = [];
}

[ProtoContract]
public sealed class SealValue : Extensible
{
    [ProtoMember(1)] public uint sealId;
    [ProtoMember(2)] public float sealValue;
}

[ProtoContract]
public sealed class ShopOneCs : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2)] public uint count;
    [ProtoMember(3)] public uint sale;
    [ProtoMember(4)] public uint soldout;
}

[ProtoContract]
public sealed class PurgatoryOneCS : Extensible
{
    /// <summary>
    /// Turn this into a DateTime before calculating, since ToBinary also packs the kind of time
    /// into the number. A spawn_interval of 3600 then ends the wait one hour later.
    /// </summary>
    [ProtoMember(2)] public long last_die_time;
    [ProtoMember(3)] public uint spawn_interval;
}

[ProtoContract]
public sealed class BossSpawnDataOneCS : Extensible
{
    [ProtoMember(1)] public ulong long_id;
    /// <summary>
    /// Numbers 2 to 7 aren't declared here; data that has them keeps them through Extensible when
    /// it is saved again.
    /// </summary>
    [ProtoMember(8)] public int challenge_hp;
}

[ProtoContract]
public sealed class WelfareBackOneCS : Extensible
{
    [ProtoMember(1)] public uint needRMB;
    [ProtoMember(2)] public uint hasTake;
    [ProtoMember(3)] public List<AwardAttr> items = [];
}

[ProtoContract]
public sealed class AwardAttr : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2)] public uint count;
}
