using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Everything that can lie in the bag. Heroes have a row, too, for their pictures.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResItemInfo : Extensible
{
    /// <summary>
    /// Pages of a martial art have the id of its book and one digit more. The last digit of a treasure map is its kind, the last two of a gem its
    /// level.
    /// </summary>
    [ProtoMember(1, IsRequired = true)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string name = "";
    /// <summary>'^' stands for a new line.</summary>
    [ProtoMember(3), DefaultValue("")] public string desc = "";
    [ProtoMember(4)] public ItemType type;
    /// <summary>How many of the item fit into one place of the bag; 0 counts as 1.</summary>
    [ProtoMember(5)] public uint stack_num;
    [ProtoMember(6), DefaultValue(""), Asset] public string icon = "";
    /// <summary>For equipment, where it is worn.</summary>
    [ProtoMember(7)] public ItemSlot slots;
    [ProtoMember(8), DefaultValue(""), Asset] public string head_icon = "";
    [ProtoMember(9), DefaultValue(""), Promised] public string source_name = "";
    /// <summary>True when recruit draws can give the item. A hero can also appear in the tavern then.</summary>
    [ProtoMember(10)] public bool siphon;
    [ProtoMember(11), DefaultValue(""), Asset] public string half_icon = "";
    /// <summary>Chips of the item: for a hero those for stars. For chips, what can be made from them.</summary>
    [ProtoMember(12), Ref(typeof(ResItemInfo))] public uint chip_id;
    /// <summary>Price at the merchant shop_type, in shop_coin_type.</summary>
    [ProtoMember(13)] public uint price_buy;
    [ProtoMember(14)] public ItemType sub_type;
    [ProtoMember(15)] public ItemQuality quality;
    /// <summary>Gold for which the player can sell one; 0: it can't be sold.</summary>
    [ProtoMember(16)] public uint price_sell;
    /// <summary>Pool from which recruit draws take the item; none for heroes, equipment and books, which have their own.</summary>
    [ProtoMember(17), OrNone] public DrawPool card_type;
    /// <summary>Set to which a piece of equipment belongs.</summary>
    [ProtoMember(18), Ref(typeof(ResSuitAttrInfo))] public uint suitid;
    /// <summary>Merchant who sells the item.</summary>
    [ProtoMember(19), OrNone] public MerchantKind shop_type;
    [ProtoMember(20), OrNone] public ECoinType shop_coin_type;
    /// <summary>How many the merchant sells at once.</summary>
    [ProtoMember(21)] public uint shop_count;
    /// <summary>For pages and books of martial arts: percent that one adds to the chance of the next level.</summary>
    [ProtoMember(22)] public uint value;
    /// <summary>True when the item isn't in the game yet: recruit draws leave it out.</summary>
    [ProtoMember(23)] public bool is_lock;
    [ProtoMember(24), Promised] public int day_limit;
    [ProtoMember(25), Promised] public int one_time;
    /// <summary>Yes when the item log tells the player of each one gained or lost.</summary>
    [ProtoMember(26)] public YesNo mark;
    /// <summary>Points that the item gives when a hero is tempered; 0: it can't be used for that.</summary>
    [ProtoMember(27)] public int rise_num;
    /// <summary>A second merchant who sells the item, with coin, count and price in the next columns.</summary>
    [ProtoMember(28), OrNone] public MerchantKind shop_type_two;
    [ProtoMember(29), OrNone] public ECoinType shop_coin_type_two;
    [ProtoMember(30)] public uint shop_count_two;
    [ProtoMember(31)] public uint price_buy_two;
}

[OpenToScripts]
public sealed class ResItemData(ResItemInfo row)
{
    public readonly ResItemInfo data = row;
    public readonly string item_name = row.name;
    public readonly string item_desc = row.desc.Replace('^', '\n');
    public readonly string item_icon = row.icon;
    public readonly string head_icon = row.head_icon;
    public readonly string source_name = row.source_name;
    public readonly string halfBody_icon = row.half_icon;
    public readonly ItemType sub_type = row.sub_type;
    public readonly ItemType type = row.type;
    public readonly ItemSlot slots = row.slots;
    public readonly int quality = (int)row.quality;
}
