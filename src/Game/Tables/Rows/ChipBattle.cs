using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>A fight for the chips of one hero.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResChipBattleInfo : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), Ref(typeof(ResHeroInfo))] public uint hero_id;
    /// <summary>Smallest and largest factor for the health of the enemies: "0.8;1.2".</summary>
    [ProtoMember(4), DefaultValue("")] public string normal_hp_rate = "";
    /// <summary>Smallest and largest factor for the other attributes of the enemies: "0.8;1.2".</summary>
    [ProtoMember(5), DefaultValue("")] public string normal_rate = "";
    [ProtoMember(6)] public uint gold;
    [ProtoMember(7)] public uint diamond;
    [ProtoMember(8)] public List<Reward> reward = [];
    [ProtoMember(9), Ref(typeof(ResMonsterInfo))] public uint monster_id;
    [ProtoMember(10), Ref(typeof(ResMonsterAttrInfo))] public uint monster_level;
    /// <summary>Multiplies the damage of the enemies, and their healing; 0 counts as 1.</summary>
    [ProtoMember(23)] public float damage_rate;
}

[OpenToScripts]
public sealed class TabChipBattleData(ResChipBattleInfo row)
{
    public readonly ResChipBattleInfo data = row;
    public readonly List<float> hp_rate = Cells.Factors(row.normal_hp_rate), attr_rate = Cells.Factors(row.normal_rate);
}
