using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Run through purgatory, its shop and its orders.</summary>
[ProtoContract, OpenToScripts]
public sealed class PurgatoryCs : Extensible, ISaveRecord
{
    [ProtoMember(2)] public List<ShopOneCs> shopOne_lst = [];
    [ProtoMember(3)] public uint oneRefresh;
    [ProtoMember(4)] public long last_die_time;
    [ProtoMember(5)] public uint spawn_interval;
    /// <summary>Stage of the run, from 1 on.</summary>
    [ProtoMember(6)] public uint currentMap;
    /// <summary>Order coins.</summary>
    [ProtoMember(7)] public uint totalOrder;
    /// <summary>Stars of the next fight.</summary>
    [ProtoMember(8)] public uint currentStar;
    [ProtoMember(11), DefaultValue("")] public string account = "";
    /// <summary>Wait for the next stage.</summary>
    [ProtoMember(12, IsRequired = true)] public PurgatoryOneCS oneCS = new();
    /// <summary>Free refreshes of the shop that are left today.</summary>
    [ProtoMember(13)] public uint freeRefresh;
    /// <summary>Draws of other stars that are left today.</summary>
    [ProtoMember(14)] public uint lastRefreshNum;
    /// <summary>Most stars that can be drawn.</summary>
    [ProtoMember(15)] public uint maxStar;
    /// <summary>Secret orders, which start a run again.</summary>
    [ProtoMember(16)] public uint batRefresh;
    [ProtoMember(17)] public List<AwardAttr> compare_item = [];
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}

/// <summary>A wait: when it began and how many seconds it takes.</summary>
[ProtoContract, OpenToScripts]
public sealed class PurgatoryOneCS : Extensible
{
    [ProtoMember(2)] public long last_die_time;
    [ProtoMember(3)] public uint spawn_interval;
}
