using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>A stage of purgatory (火候路). The id is its stars.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResPurgatoryInfo : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), Ref(typeof(ResMonsterInfo))] public uint monster_id;
    [ProtoMember(3), Ref(typeof(ResMonsterAttrInfo))] public uint monster_level;
    [ProtoMember(4), Promised] public float damage_rate;
    [ProtoMember(5), DefaultValue(""), Promised] public string normal_hp = "";
    [ProtoMember(6), DefaultValue(""), Promised] public string normal_attr = "";
    [ProtoMember(7)] public uint exp;
    [ProtoMember(8)] public uint gold;
    /// <summary>Orders (the currency of purgatory) that a win gives.</summary>
    [ProtoMember(9)] public uint order;
    /// <summary>Smallest and largest number of groups of gong_drop that a win gives: "1;2".</summary>
    [ProtoMember(10), DefaultValue("")] public string drop_num = "";
    /// <summary>Drop groups that a win can give: group;most;percent. `most` isn't used here.</summary>
    [ProtoMember(11), DefaultValue(""), Ref(typeof(ResDropInfo))] public string gong_drop = "";
    /// <summary>Drop group that every win gives.</summary>
    [ProtoMember(12), Ref(typeof(ResDropInfo))] public uint exp_drop;
    /// <summary>Items that the page shows as rewards.</summary>
    [ProtoMember(13), DefaultValue(""), Ref(typeof(ResItemInfo), Between = ';')] public string ui_show = "";
    [ProtoMember(14)] public uint normal_star;
}

[OpenToScripts]
public sealed class TabPurgatoryData(ResPurgatoryInfo row)
{
    public readonly ResPurgatoryInfo tab_data = row;
    public readonly List<float> hp_rate = Cells.Factors(row.normal_hp), attr_rate = Cells.Factors(row.normal_attr);
    /// <summary>Smallest and largest number of groups of gong_drop that a win gives; both are 0 when drop_num holds a single number.</summary>
    public readonly int minNum = GroupCounts(row).Low, maxNum = GroupCounts(row).High;
    public readonly List<DropItem> dropList = Cells.Drops(row.gong_drop);
    public readonly List<uint> reward = Cells.UInts(row.ui_show);

    static (int Low, int High) GroupCounts(ResPurgatoryInfo row) => row.drop_num.Contains(';') ? Cells.Range(row.drop_num) : default;
}
