using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Log of items of the last days, and the last note of each kind.</summary>
[ProtoContract, OpenToScripts]
public sealed class AccountRecordCS : Extensible, ISaveRecord
{
    [ProtoMember(1)] public ulong diamond_add;
    [ProtoMember(2)] public ulong diamond_add_vip;
    [ProtoMember(3)] public ulong diamond_use;
    [ProtoMember(4)] public ulong diamond_use_vip;
    [ProtoMember(5)] public ulong diamond_dayAdd;
    [ProtoMember(6)] public ulong diamond_dayAdd_vip;
    [ProtoMember(7)] public ulong diamond_dayUse;
    [ProtoMember(8)] public ulong diamond_dayUse_vip;
    [ProtoMember(10), DefaultValue("")] public string account = "";
    [ProtoMember(12)] public List<ActionRecordOneCS> event_list = [];
    [ProtoMember(20)] public List<GameRecordOneCS> list = [];
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}

/// <summary>One day of the log. The date 20240131 is the 31st of January 2024.</summary>
[ProtoContract, OpenToScripts]
public sealed class ActionRecordOneCS : Extensible
{
    [ProtoMember(1)] public int date;
    [ProtoMember(2)] public List<RecordEventOneCS> list = [];
}

/// <summary>One entry of the log. The time 1405 is 14:05.</summary>
[ProtoContract, OpenToScripts]
public sealed class RecordEventOneCS : Extensible
{
    [ProtoMember(1)] public uint event_id;
    [ProtoMember(2)] public int event_time;
    [ProtoMember(3), DefaultValue("")] public string extra = "";
    [ProtoMember(4)] public List<KeyValue> item_list = [];
}

/// <summary>An item and an amount of it.</summary>
[ProtoContract, OpenToScripts]
public sealed class KeyValue : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2)] public int id2;
    [ProtoMember(3)] public float value;
    [ProtoMember(4)] public int level;
}
