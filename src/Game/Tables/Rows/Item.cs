using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>Everything that can lie in the bag, and everybody whose picture is shown like an item.</summary>
[ProtoContract]
public sealed class ResItemInfo
{
    /// <summary>
    /// A page of a martial art has the number of the book and one digit more; the last digit of a treasure map is its kind; gems of a family share all but
    /// the last four.
    /// </summary>
    [ProtoMember(1, IsRequired = true)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string name = "";
    /// <summary>'^' begins a new line.</summary>
    [ProtoMember(3), DefaultValue("")] public string desc = "";
    [ProtoMember(4)] public ItemType type;
    /// <summary>So many share one place in the bag.</summary>
    [ProtoMember(5)] public uint stack_num;
    [ProtoMember(6), DefaultValue(""), Asset] public string icon = "";
    /// <summary>Of equipment: where it is worn.</summary>
    [ProtoMember(7)] public ItemSlot slots;
    [ProtoMember(8), DefaultValue(""), Asset] public string head_icon = "";
    [ProtoMember(9), DefaultValue(""), Promised] public string source_name = "";
    /// <summary>Draws can bring it.</summary>
    [ProtoMember(10)] public bool siphon;
    [ProtoMember(11), DefaultValue(""), Asset] public string half_icon = "";
    /// <summary>What it breaks into; of such pieces, what they make; of a gift, whose own it is: it fits nobody else.</summary>
    [ProtoMember(12), Ref(typeof(ResItemInfo))] public uint chip_id;
    /// <summary>For shop_count of them.</summary>
    [ProtoMember(13)] public uint price_buy;
    [ProtoMember(14)] public ItemType sub_type;
    [ProtoMember(15)] public ItemQuality quality;
    /// <summary>0: nobody buys it. A piece of equipment that nobody buys fits only the player's own hero.</summary>
    [ProtoMember(16)] public uint price_sell;
    [ProtoMember(17), OrNone] public DrawPool card_type;
    [ProtoMember(18), Ref(typeof(ResSuitAttrInfo))] public uint suitid;
    [ProtoMember(19), OrNone] public MerchantKind shop_type;
    [ProtoMember(20), OrNone] public ECoinType shop_coin_type;
    /// <summary>How many are sold together.</summary>
    [ProtoMember(21)] public uint shop_count;
    /// <summary>Of pages and books of martial arts: how much likelier one makes the next layer, in percent.</summary>
    [ProtoMember(22)] public uint value;
    /// <summary>Nobody can have it yet: draws leave it out.</summary>
    [ProtoMember(23)] public bool is_lock;
    [ProtoMember(24), Promised] public int day_limit;
    [ProtoMember(25), Promised] public int one_time;
    /// <summary>Its coming and going stands in the diary.</summary>
    [ProtoMember(26)] public YesNo mark;
    /// <summary>What it is worth when a hero is tempered; 0: nothing.</summary>
    [ProtoMember(27)] public int rise_num;
    /// <summary>A second merchant who has it, with his own coin, count and price.</summary>
    [ProtoMember(28), OrNone] public MerchantKind shop_type_two;
    [ProtoMember(29), OrNone] public ECoinType shop_coin_type_two;
    [ProtoMember(30)] public uint shop_count_two;
    [ProtoMember(31)] public uint price_buy_two;
}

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
