using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>A floor of the battleground.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResBattleGroundInfo : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string name = "";
    [ProtoMember(4), DefaultValue("")] public string desc = "";
    [ProtoMember(5), Ref(typeof(ResMonsterInfo))] public uint battle_id;
    [ProtoMember(6), Ref(typeof(ResMonsterAttrInfo))] public uint battle_level;
    [ProtoMember(7)] public uint exp;
    [ProtoMember(8)] public uint gold;
    [ProtoMember(9)] public uint diamond;
    /// <summary>Drop groups that every win gives.</summary>
    [ProtoMember(10), Ref(typeof(ResDropInfo))] public List<Reward> reward = [];
    /// <summary>Multiplies the damage of the enemies, and their healing; 0 counts as 1.</summary>
    [ProtoMember(11)] public float damage_rate;
    /// <summary>Multiplies the health of the enemies; 0 counts as 1.</summary>
    [ProtoMember(12)] public float hp_rate;
    /// <summary>Multiplies the other attributes of the enemies but speed; 0 counts as 1.</summary>
    [ProtoMember(13)] public float attr_rate;
    /// <summary>Multiplies the speed of the enemies; 0 counts as 1.</summary>
    [ProtoMember(14)] public float speed_rate;
    /// <summary>Smallest and largest number of different items that a win gives out of `drop`: "0;2".</summary>
    [ProtoMember(15), DefaultValue("")] public string drop_area = "";
    /// <summary>Drop groups that a win can give: group;most;percent.</summary>
    [ProtoMember(16), DefaultValue(""), Ref(typeof(ResDropInfo))] public string drop = "";
}

[OpenToScripts]
public sealed class TabBattleGroundData(ResBattleGroundInfo row)
{
    public readonly ResBattleGroundInfo data = row;
    public readonly string name = row.name;
    public readonly string desc = row.desc;
    public readonly float damage_rate = row.damage_rate == 0 ? 1 : row.damage_rate;
    public readonly float hp_rate = row.hp_rate == 0 ? 1 : row.hp_rate;
    public readonly float attr_rate = row.attr_rate == 0 ? 1 : row.attr_rate;
    public readonly float speed_rate = row.speed_rate == 0 ? 1 : row.speed_rate;
    public readonly int drop_area_min = Cells.Range(row.drop_area).Low, drop_area_max = Cells.Range(row.drop_area).High;
    public readonly List<DropItem> dropList = Cells.Drops(row.drop);
    public readonly List<Reward> reward = [.. row.reward.Where(item => item.id != 0)];
}
