using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>A fight for the pieces of one hero.</summary>
[ProtoContract]
public sealed class ResChipBattleInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), Ref(typeof(ResHeroInfo))] public uint hero_id;
    /// <summary>Least and most by which the life of the enemies is multiplied.</summary>
    [ProtoMember(4), DefaultValue("")] public string normal_hp_rate = "";
    /// <summary>The same for everything else that they have.</summary>
    [ProtoMember(5), DefaultValue("")] public string normal_rate = "";
    [ProtoMember(6)] public uint gold;
    [ProtoMember(7)] public uint diamond;
    [ProtoMember(8)] public List<Reward> reward = [];
    [ProtoMember(9), Ref(typeof(ResMonsterInfo))] public uint monster_id;
    [ProtoMember(10), Ref(typeof(ResMonsterAttrInfo))] public uint monster_level;
    /// <summary>Multiplies what they hurt.</summary>
    [ProtoMember(23)] public float damage_rate;
}

public sealed class TabChipBattleData(ResChipBattleInfo row)
{
    public readonly ResChipBattleInfo data = row;
    /// <summary>Least and most by which the enemies' life and attributes are multiplied.</summary>
    public readonly List<float> hp_rate = Cells.Factors(row.normal_hp_rate), attr_rate = Cells.Factors(row.normal_rate);
}
