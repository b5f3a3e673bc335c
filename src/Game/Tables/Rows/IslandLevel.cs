using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>A landing of the hero island, with its guardian.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResIslandLevelInfo : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), Ref(typeof(ResMonsterInfo))] public uint monster_id;
    [ProtoMember(3), Ref(typeof(ResMonsterAttrInfo))] public uint monster_level;
    /// <summary>Multiplies the damage of the enemies, and their healing; 0 counts as 1.</summary>
    [ProtoMember(4)] public float damage_rate;
    /// <summary>Multiplies the health of the enemies; 0 counts as 1.</summary>
    [ProtoMember(5)] public float normal_hp;
    /// <summary>Multiplies the other attributes of the enemies; 0 counts as 1.</summary>
    [ProtoMember(6)] public float normal_attr;
    [ProtoMember(7)] public uint exp;
    [ProtoMember(8)] public uint gold;
    [ProtoMember(9)] public uint diamond;
    /// <summary>Drop groups that every win gives.</summary>
    [ProtoMember(10), Ref(typeof(ResDropInfo))] public List<Reward> reward = [];
    /// <summary>Stars of enemies whose line-up says none; 0 counts as 1.</summary>
    [ProtoMember(11)] public int normal_star;
}

[OpenToScripts]
public sealed class TabIslandLevelData(ResIslandLevelInfo row)
{
    public readonly ResIslandLevelInfo tab_data = row;
    public readonly float hp_rate = row.normal_hp == 0 ? 1 : row.normal_hp;
    public readonly float attr_rate = row.normal_attr == 0 ? 1 : row.normal_attr;
    public readonly int normal_star = row.normal_star == 0 ? 1 : row.normal_star;
}
