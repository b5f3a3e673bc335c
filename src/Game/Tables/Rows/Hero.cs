using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>Everybody who can stand in a battle, friend or foe.</summary>
[ProtoContract]
public sealed class ResHeroInfo
{
    [ProtoMember(1), Ref(typeof(ResItemInfo))] public uint id;
    [ProtoMember(2), DefaultValue("")] public string name = "";
    [ProtoMember(3), DefaultValue("")] public string title = "";
    [ProtoMember(4)] public FeatureEnum feature;
    [ProtoMember(5), DefaultValue("")] public string desc = "";
    /// <summary>What he can do. Of ultimates only the first is ever used.</summary>
    [ProtoMember(6)] public List<Skill> skillLst = [];
    [ProtoMember(7), DefaultValue(""), Asset("animations")] public string source_name = "";
    /// <summary>Where he stands when he joins: 0 to 8, three to a column, from the front.</summary>
    [ProtoMember(8)] public uint station;
    /// <summary>With how many he joins, or stands among enemies whose line-up says none.</summary>
    [ProtoMember(9)] public uint star;
    [ProtoMember(10)] public SexEnum sex;
    [ProtoMember(11)] public GrowthKind grow_type;
    /// <summary>The player can have him.</summary>
    [ProtoMember(12)] public YesNo ishero;
    /// <summary>How high his head is, in units.</summary>
    [ProtoMember(13)] public float head;
    /// <summary>How far he reaches forward.</summary>
    [ProtoMember(14)] public float front;
    /// <summary>How high his feet are.</summary>
    [ProtoMember(15)] public float foot;
    /// <summary>Always seen on him.</summary>
    [ProtoMember(16), Ref(typeof(ResGameResInfo))] public uint own_fx;
    /// <summary>What he asks in the tavern to come along.</summary>
    [ProtoMember(17)] public uint pub_gold;
    [ProtoMember(18)] public uint pub_diamond;
    /// <summary>0 is 1.</summary>
    [ProtoMember(19)] public float scale;
    /// <summary>Moves his picture to where he stands.</summary>
    [ProtoMember(20)] public float offset_x;
    [ProtoMember(21)] public float offset_y;
    /// <summary>His height, where it isn't that of scale.</summary>
    [ProtoMember(22)] public float scale_y;
    /// <summary>How he grows; 0: as his force and grow_type say.</summary>
    [ProtoMember(23), Ref(typeof(ResHeroTypeGrowInfo)), Ref(typeof(ResHeroAttrStarGrowInfo))] public uint grow_id;
    /// <summary>The task of the main line from which on he can come as a guest: until then the story needs him where he is.</summary>
    [ProtoMember(24), Ref(typeof(ResTaskInfo))] public uint guest_from;
}

[ProtoContract]
public sealed class Skill
{
    [ProtoMember(1), Ref(typeof(ResSkillInfo))] public uint id;
}

public sealed class ResHeroData(ResHeroInfo row)
{
    /// <summary>The player's own hero.</summary>
    public const uint MainHero = 20000, Goose = 22001;

    public readonly ResHeroInfo data = row;
    public readonly string hero_name = row.name;
    public readonly string hero_title = row.title;
    public readonly string hero_desc = row.desc;
    public readonly string source_name = row.source_name;
    public readonly bool is_hero = row.ishero == YesNo.Yes;
    public readonly List<uint> skillList = [.. row.skillLst.Select(skill => skill.id).Where(id => id != 0)];
    public readonly FeatureEnum hero_feature = row.feature;
    /// <summary>Where a sentence means him or her.</summary>
    public readonly string pronoun = row.sex == SexEnum.E_Female ? "她" : "他";
    public readonly float scale = Scale(row);
    public readonly float scale_y = row.scale_y > 0 ? row.scale_y : Scale(row);
    public readonly bool is_main = row.id == MainHero;
    public readonly uint grow_id = row.grow_id != 0 ? row.grow_id : (uint)row.grow_type + (uint)row.feature * 1000;

    static float Scale(ResHeroInfo row) => row.scale > 0 ? row.scale : 1;
}
