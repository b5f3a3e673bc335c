using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Goods of the two shops, chip battles and hero island.</summary>
[ProtoContract, OpenToScripts]
public sealed class ShopRefreshCs : Extensible, ISaveRecord
{
    [ProtoMember(2)] public List<ShopOneCs> shopOne_lst = [];
    [ProtoMember(3)] public List<ShopOneCs> shopTwo_lst = [];
    /// <summary>Number of the first shop's next paid refresh of today, from 1 on.</summary>
    [ProtoMember(4)] public uint oneRefresh;
    /// <summary>Number of the second shop's next paid refresh of today, from 1 on.</summary>
    [ProtoMember(5)] public uint twoRefresh;
    [ProtoMember(6)] public List<ChipBattleOneCs> chipBat_lst = [];
    [ProtoMember(7)] public long last_die_time;
    [ProtoMember(8)] public uint spawn_interval;
    [ProtoMember(9, IsRequired = true)] public HeroIslandOneCs heroIsland_lst = new();
    /// <summary>1 once the account has a record of the island.</summary>
    [ProtoMember(10)] public uint island_reset;
    [ProtoMember(11), DefaultValue("")] public string account = "";
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}

/// <summary>An offer of a shop. <c>sale</c> is the price in tenths of the full one.</summary>
[ProtoContract, OpenToScripts, ProtoReserved(5, 6, "earlier saves")]
public sealed class ShopOneCs : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2)] public uint count;
    [ProtoMember(3)] public uint sale;
    [ProtoMember(4)] public uint soldout;
}

[ProtoContract, OpenToScripts]
public sealed class ChipBattleOneCs : Extensible
{
    [ProtoMember(1)] public uint id;
    /// <summary>Tries left today.</summary>
    [ProtoMember(2)] public uint chance;
    /// <summary>Refills of the tries that are left today.</summary>
    [ProtoMember(3)] public uint refresh;
    /// <summary>1 when the battle was won once, so that it can be swept.</summary>
    [ProtoMember(4)] public uint over;
}

[ProtoContract, OpenToScripts]
public sealed class HeroIslandOneCs : Extensible
{
    /// <summary>1 when the player can still return to the bottom today.</summary>
    [ProtoMember(1)] public uint resetTime;
    [ProtoMember(2)] public uint topLevel;
    [ProtoMember(3)] public uint currentLevel;
    /// <summary>Highest box that the player has taken.</summary>
    [ProtoMember(4)] public uint getBoxId;
}
