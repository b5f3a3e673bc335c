using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>A landing on the island of heroes.</summary>
[ProtoContract]
public sealed class ResIslandLevelInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), Ref(typeof(ResMonsterInfo))] public uint monster_id;
    [ProtoMember(3), Ref(typeof(ResMonsterAttrInfo))] public uint monster_level;
    /// <summary>Multiplies what the enemies hurt; 0 is 1 here and in the next two.</summary>
    [ProtoMember(4)] public float damage_rate;
    [ProtoMember(5)] public float normal_hp;
    [ProtoMember(6)] public float normal_attr;
    [ProtoMember(7)] public uint exp;
    [ProtoMember(8)] public uint gold;
    [ProtoMember(9)] public uint diamond;
    [ProtoMember(10), Ref(typeof(ResDropInfo))] public List<Reward> reward = [];
    /// <summary>Stars of those whose line-up says none; 0 is 1.</summary>
    [ProtoMember(11)] public int normal_star;
}

public sealed class TabIslandLevelData(ResIslandLevelInfo row)
{
    public readonly ResIslandLevelInfo tab_data = row;
    public readonly float hp_rate = row.normal_hp == 0 ? 1 : row.normal_hp;
    public readonly float attr_rate = row.normal_attr == 0 ? 1 : row.normal_attr;
    public readonly int normal_star = row.normal_star == 0 ? 1 : row.normal_star;
}
