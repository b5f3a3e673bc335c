using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>A figure with its skills: heroes, monsters, bosses and people on the map.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResHeroInfo : Extensible
{
    [ProtoMember(1), Ref(typeof(ResItemInfo))] public uint id;
    [ProtoMember(2), DefaultValue("")] public string name = "";
    [ProtoMember(3), DefaultValue("")] public string title = "";
    [ProtoMember(4)] public FeatureEnum feature;
    [ProtoMember(5), DefaultValue("")] public string desc = "";
    /// <summary>Skills. At most one of them is an ultimate.</summary>
    [ProtoMember(6)] public List<Skill> skillLst = [];
    [ProtoMember(7), DefaultValue(""), Asset("animations")] public string source_name = "";
    /// <summary>Station at which the hero joins, from 0 to 8: three to a column, beginning at the front.</summary>
    [ProtoMember(8)] public uint station;
    /// <summary>Stars with which the hero joins. Enemies have them when neither line-up nor play mode says how many.</summary>
    [ProtoMember(9)] public uint star;
    [ProtoMember(10)] public SexEnum sex;
    [ProtoMember(11)] public GrowthKind grow_type;
    /// <summary>Yes when the player can own the hero.</summary>
    [ProtoMember(12)] public YesNo ishero;
    /// <summary>Height of the head above the ground, in units.</summary>
    [ProtoMember(13)] public float head;
    /// <summary>Distance from the middle of the figure to its front, in units.</summary>
    [ProtoMember(14)] public float front;
    /// <summary>Height of the feet above the ground, in units.</summary>
    [ProtoMember(15)] public float foot;
    /// <summary>Effect that the figure always has; 0 for none.</summary>
    [ProtoMember(16), Ref(typeof(ResGameResInfo))] public uint own_fx;
    /// <summary>Price in gold for which the hero joins from the tavern; 0: not for gold.</summary>
    [ProtoMember(17)] public uint pub_gold;
    /// <summary>Price in diamonds for which the hero joins from the tavern; 0: not for diamonds.</summary>
    [ProtoMember(18)] public uint pub_diamond;
    /// <summary>Factor for the size; 0 counts as 1.</summary>
    [ProtoMember(19)] public float scale;
    /// <summary>Units by which the picture is moved to the right.</summary>
    [ProtoMember(20)] public float offset_x;
    /// <summary>Units by which the picture is moved up.</summary>
    [ProtoMember(21)] public float offset_y;
    /// <summary>Factor for the height; 0 for that of `scale`.</summary>
    [ProtoMember(22)] public float scale_y;
    /// <summary>Row of HeroTypeGrow by which the attributes grow. 0: 1000 × feature + grow_type.</summary>
    [ProtoMember(23), Ref(typeof(ResHeroTypeGrowInfo)), Ref(typeof(ResHeroAttrStarGrowInfo))] public uint grow_id;
}

[ProtoContract, OpenToScripts]
public sealed class Skill : Extensible
{
    [ProtoMember(1), Ref(typeof(ResSkillInfo))] public uint id;
}

[OpenToScripts]
public sealed class ResHeroData(ResHeroInfo row)
{
    [Ref(typeof(ResHeroInfo)), Ref(typeof(ResItemInfo))] public const uint MainHero = 20000;
    [Ref(typeof(ResHeroInfo))] public const uint Goose = 22001;

    public readonly ResHeroInfo data = row;
    public readonly string hero_name = row.name;
    public readonly string hero_title = row.title;
    public readonly string hero_desc = row.desc;
    public readonly string source_name = row.source_name;
    public readonly bool is_hero = row.ishero == YesNo.Yes;
    public readonly List<uint> skillList = [.. row.skillLst.Select(skill => skill.id).Where(id => id != 0)];
    public readonly FeatureEnum hero_feature = row.feature;
    public readonly float scale = Scale(row);
    public readonly float scale_y = row.scale_y > 0 ? row.scale_y : Scale(row);
    public readonly bool is_main = row.id == MainHero;
    public readonly uint grow_id = row.grow_id != 0 ? row.grow_id : (uint)row.grow_type + (uint)row.feature * 1000;

    static float Scale(ResHeroInfo row) => row.scale > 0 ? row.scale : 1;
}
