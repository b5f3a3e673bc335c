using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Goods of the mall, and what boxes give. The id is the item.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResShopItemInfo : Extensible
{
    [ProtoMember(1, IsRequired = true), Ref(typeof(ResItemInfo))] public uint id;
    [ProtoMember(2), DefaultValue(""), Promised] public string name = "";
    /// <summary>{0} stands for `count`, '^' for a new line.</summary>
    [ProtoMember(3), DefaultValue("")] public string desc = "";
    /// <summary>For a box, how much gold it holds or how many draws it gives.</summary>
    [ProtoMember(4)] public uint count;
    /// <summary>For a box, what it gives.</summary>
    [ProtoMember(5), OrNone] public BoxKind type;
    /// <summary>Yes when the mall shows it first, with a flag.</summary>
    [ProtoMember(6)] public YesNo hot;
    /// <summary>Yes when the mall sells it; it needs a cost, too.</summary>
    [ProtoMember(7)] public YesNo onsale;
    /// <summary>Price of one in diamonds.</summary>
    [ProtoMember(8)] public uint cost;
    [ProtoMember(9), Promised] public float discount;
    /// <summary>How many can be bought at once.</summary>
    [ProtoMember(10)] public uint sellcount;
    /// <summary>For a box, the drop groups that it gives.</summary>
    [ProtoMember(11), DefaultValue(""), Ref(typeof(ResDropInfo), Between = ';')] public string drop = "";
}

[OpenToScripts]
public sealed class ResShopGoodsData(ResShopItemInfo row)
{
    public readonly ResShopItemInfo data = row;
    public readonly string shop_name = row.name;
    public readonly string shop_desc = row.desc.Replace('^', '\n');
    public readonly bool hot_flag = row.hot == YesNo.Yes;
    public readonly bool onsale_flag = row.onsale == YesNo.Yes;
    public readonly List<uint> drop = Cells.UInts(row.drop.Replace(" ", ""));
}
