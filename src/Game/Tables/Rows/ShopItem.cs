using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>Goods of the mall, and what is in a box.</summary>
[ProtoContract]
public sealed class ResShopItemInfo
{
    [ProtoMember(1, IsRequired = true), Ref(typeof(ResItemInfo))] public uint id;
    [ProtoMember(2), DefaultValue(""), Promised] public string name = "";
    [ProtoMember(3), DefaultValue("")] public string desc = "";
    /// <summary>How many are sold together; of boxes of coins, how much is in one; of others, how many draws.</summary>
    [ProtoMember(4)] public uint count;
    /// <summary>Of a box: what comes out of it.</summary>
    [ProtoMember(5), OrNone] public BoxKind type;
    /// <summary>Stands first, with a flag.</summary>
    [ProtoMember(6)] public YesNo hot;
    [ProtoMember(7)] public YesNo onsale;
    [ProtoMember(8)] public uint cost;
    [ProtoMember(9), Promised] public float discount;
    /// <summary>So many can be bought at once.</summary>
    [ProtoMember(10)] public uint sellcount;
    /// <summary>Of a box: the drop groups that it gives.</summary>
    [ProtoMember(11), DefaultValue(""), Ref(typeof(ResDropInfo), Between = ';')] public string drop = "";
}

public sealed class ResShopGoodsData(ResShopItemInfo row)
{
    public readonly ResShopItemInfo data = row;
    public readonly string shop_name = row.name;
    public readonly string shop_desc = row.desc.Replace('^', '\n');
    public readonly bool hot_flag = row.hot == YesNo.Yes;
    public readonly bool onsale_flag = row.onsale == YesNo.Yes;
    public readonly List<uint> drop = Cells.UInts(row.drop.Replace(" ", ""));
}
