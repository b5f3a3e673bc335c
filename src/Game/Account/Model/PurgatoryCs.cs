using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Account;

/// <summary>The run through the fires, and the merchant beside them.</summary>
[ProtoContract]
public sealed class PurgatoryCs : Extensible, ISaveRecord
{
    [ProtoMember(2)] public List<ShopOneCs> shopOne_lst = [];
    [ProtoMember(3)] public uint oneRefresh;
    [ProtoMember(4)] public long last_die_time;
    [ProtoMember(5)] public uint spawn_interval;
    /// <summary>The stage, from 1.</summary>
    [ProtoMember(6)] public uint currentMap;
    /// <summary>Order coins.</summary>
    [ProtoMember(7)] public uint totalOrder;
    [ProtoMember(8)] public uint currentStar;
    [ProtoMember(11), DefaultValue("")] public string account = "";
    /// <summary>Until the next stage.</summary>
    [ProtoMember(12, IsRequired = true)] public PurgatoryOneCS oneCS = new();
    /// <summary>Left for today: new goods, and other stars.</summary>
    [ProtoMember(13)] public uint freeRefresh;
    [ProtoMember(14)] public uint lastRefreshNum;
    /// <summary>The most stars that can be drawn.</summary>
    [ProtoMember(15)] public uint maxStar;
    /// <summary>Secret orders, which begin a run anew.</summary>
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
