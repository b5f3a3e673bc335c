using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>What a fighter can do in a battle.</summary>
[ProtoContract]
public sealed class ResSkillInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string name = "";
    [ProtoMember(3)] public uint hurt_count;
    [ProtoMember(4)] public CastPlace skill_pos;
    [ProtoMember(5)] public TargetRule tgt_type;
    [ProtoMember(6)] public FeatureEnum feature;
    [ProtoMember(7), DefaultValue("")] public string desc = "";
    [ProtoMember(8), DefaultValue("")] public string animation = "";
    [ProtoMember(9)] public SkillTypeEnum type;
    [ProtoMember(10), DefaultValue(""), Asset] public string icon = "";
    [ProtoMember(11)] public uint cd;
    [ProtoMember(12)] public uint last_round;
    [ProtoMember(13)] public OneStateEnum chase_type;
    [ProtoMember(15), Ref(typeof(ResGameResInfo))] public uint hit_clip;
    [ProtoMember(16), Ref(typeof(ResGameResInfo))] public uint conjure_fx;
    [ProtoMember(17)] public float hit_time;
    [ProtoMember(18), Ref(typeof(ResGameResInfo))] public uint fly_fx;
    [ProtoMember(19), Ref(typeof(ResGameResInfo))] public uint hit_fx;
    [ProtoMember(20)] public OneStateEnum attach_state;
    [ProtoMember(21)] public uint combo_rate;
    [ProtoMember(22)] public uint combo_num;
    [ProtoMember(23)] public List<Buff> buffLst = [];
    [ProtoMember(24), Ref(typeof(ResSkillInfo))] public uint next_skill;
    [ProtoMember(25)] public bool is_first;
    [ProtoMember(26), Ref(typeof(ResGameResInfo))] public uint conjure_clip;
    [ProtoMember(27)] public uint chase_count;
    [ProtoMember(28)] public uint crit_rate;
    [ProtoMember(29)] public EffectEnum effect;
    [ProtoMember(30)] public uint need_energy;
    [ProtoMember(31)] public uint revert_energy;
    [ProtoMember(32)] public uint attach_state_rate;
    [ProtoMember(33)] public LockKind lock_type;
    [ProtoMember(34)] public uint lock_limit;
    [ProtoMember(35)] public float ratio;
    [ProtoMember(36)] public uint entry_cd;
    [ProtoMember(37)] public bool is_break;
    [ProtoMember(38)] public bool is_remove_all;
    [ProtoMember(39)] public bool is_remove_one;
    [ProtoMember(40)] public bool clean_buff;
    [ProtoMember(41)] public bool is_clear;
    [ProtoMember(42)] public uint attack_count;
    [ProtoMember(43)] public uint ward;
    [ProtoMember(44), Ref(typeof(ResItemInfo))] public uint book_id;
    [ProtoMember(45)] public bool ward_break;
    [ProtoMember(46)] public bool select_tgt;
    [ProtoMember(47), Ref(typeof(ResSkillInfo))] public uint sub_skill;
    [ProtoMember(48)] public bool is_condition;
    [ProtoMember(49)] public bool conjure_follow;
    [ProtoMember(50)] public bool shill_move;
    [ProtoMember(51)] public bool is_subskill;
    [ProtoMember(52)] public bool is_must_aim;
    [ProtoMember(53)] public bool can_lvup;
    [ProtoMember(54)] public bool is_pre_battle;
    [ProtoMember(55)] public uint slay_value;
    [ProtoMember(56)] public uint kill_value;
    [ProtoMember(57), Ref(typeof(ResGameResInfo))] public uint slay_fx;
    [ProtoMember(58), Ref(typeof(ResGameResInfo))] public uint slay_clip;
    [ProtoMember(59)] public bool clean_overlay;
    [ProtoMember(60), Ref(typeof(ResGameResInfo))] public uint kill_fx;
    [ProtoMember(61), Ref(typeof(ResGameResInfo))] public uint kill_clip;
}

public sealed class ResSkillData(ResSkillInfo row)
{
    const int Never = 999;

    public readonly ResSkillInfo data = row;
    public readonly string skill_name = row.name;
    public readonly string skill_desc = row.desc;
    public readonly string skill_anim = row.animation;
    public readonly string skill_icon = row.icon;
    public readonly uint hit_clip = row.hit_clip;
    public readonly uint conjure_fxId = row.conjure_fx;
    public readonly uint fly_fxId = row.fly_fx;
    public readonly uint hit_fxId = row.hit_fx;
    public readonly uint conjure_clipId = row.conjure_clip;
    public readonly string feature_name =
        GameUtil.GetText(Words.SkillOfForce, GameUtil.GetText(row.feature == FeatureEnum.E_Magic ? Words.InnerForce : Words.OuterForce));
    public readonly string attach_state_str =
        GameUtil.GetText(row.attach_state switch
        {
            >= OneStateEnum.E_Floating and <= OneStateEnum.E_Tencombo => Words.Floating + (row.attach_state - OneStateEnum.E_Floating),
            OneStateEnum.E_TwentyCombo => Words.HitTwentyTimes,
            _ => Words.NoState,
        });
    public readonly float combo_rate = row.combo_rate * .01f;
    public readonly float crit_rate = row.crit_rate * .01f;
    public readonly uint combo_count = Math.Max(row.combo_num, 1);
    public readonly OneStateEnum attach_flag = row.attach_state;
    public readonly FeatureEnum feature_flag = row.feature;
    public readonly OneStateEnum chase_type = row.chase_type;
    public readonly List<SkillBuffGroup> buffgroup = CreateBuffGroup(row.buffLst);
    public readonly int cd_time = row.cd == 0 ? Never : (int)row.cd;
    public readonly int last_round = row.last_round == 0 ? Never : (int)row.last_round;
    public readonly int slay_value = (int)row.slay_value;
    public readonly int kill_value = (int)row.kill_value;

    public static List<SkillBuffGroup> CreateBuffGroup(IEnumerable<Buff> lines) => [.. lines.SelectMany(SkillBuffGroup.Of)];
}
