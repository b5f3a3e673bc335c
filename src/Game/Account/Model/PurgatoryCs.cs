using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Account;

[ProtoContract]
public sealed class PurgatoryCs : Extensible, ISaveRecord
{
    [ProtoMember(2)] public List<ShopOneCs> shopOne_lst = [];
    [ProtoMember(3)] public uint oneRefresh;
    [ProtoMember(4)] public long last_die_time;
    [ProtoMember(5)] public uint spawn_interval;
    [ProtoMember(6)] public uint currentMap;
    [ProtoMember(7)] public uint totalOrder;
    [ProtoMember(8)] public uint currentStar;
    [ProtoMember(11), DefaultValue("")] public string account = "";
    [ProtoMember(12, IsRequired = true)] public PurgatoryOneCS oneCS = new();
    [ProtoMember(13)] public uint freeRefresh;
    [ProtoMember(14)] public uint lastRefreshNum;
    [ProtoMember(15)] public uint maxStar;
    [ProtoMember(16)] public uint batRefresh;
    [ProtoMember(17)] public List<AwardAttr> compare_item = [];
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}

/// <summary>A wait: when it began and how many seconds it takes.</summary>
[ProtoContract]
public sealed class PurgatoryOneCS : Extensible
{
    [ProtoMember(2)] public long last_die_time;
    [ProtoMember(3)] public uint spawn_interval;
}
