using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>A skill of a fighter.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResSkillInfo : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string name = "";
    /// <summary>How many targets the skill has.</summary>
    [ProtoMember(3)] public uint hurt_count;
    [ProtoMember(4)] public CastPlace skill_pos;
    [ProtoMember(5)] public TargetRule tgt_type;
    [ProtoMember(6)] public FeatureEnum feature;
    [ProtoMember(7), DefaultValue("")] public string desc = "";
    /// <summary>Movement of the caster; empty for none.</summary>
    [ProtoMember(8), DefaultValue("")] public string animation = "";
    [ProtoMember(9)] public SkillTypeEnum type;
    [ProtoMember(10), DefaultValue(""), Asset] public string icon = "";
    /// <summary>Rounds until the skill can be used again; 0: once in a fight. Chase skills ignore it.</summary>
    [ProtoMember(11)] public uint cd;
    /// <summary>Rounds for which the skill's buffs wait for their moments; 0 for the whole fight.</summary>
    [ProtoMember(12)] public uint last_round;
    /// <summary>For a chase skill, what a target's body must be doing, or how many hits its side must have made.</summary>
    [ProtoMember(13)] public OneStateEnum chase_type;
    /// <summary>Sound of the hit. It may be the first of several similar ones.</summary>
    [ProtoMember(15), Ref(typeof(ResGameResInfo))] public uint hit_clip;
    /// <summary>Effect at the caster; 0 for none.</summary>
    [ProtoMember(16), Ref(typeof(ResGameResInfo))] public uint conjure_fx;
    /// <summary>Moment of the hit, as a share of the movement from 0 to 1.</summary>
    [ProtoMember(17)] public float hit_time;
    /// <summary>Effect where the targets stand, at the moment of the hit; 0 for none.</summary>
    [ProtoMember(18), Ref(typeof(ResGameResInfo))] public uint fly_fx;
    /// <summary>Effect at a target that is hit; 0 for the usual one.</summary>
    [ProtoMember(19), Ref(typeof(ResGameResInfo))] public uint hit_fx;
    /// <summary>What the hit does to the target's body, with the chance attach_state_rate.</summary>
    [ProtoMember(20)] public OneStateEnum attach_state;
    /// <summary>Percent added to the chance that next_skill follows.</summary>
    [ProtoMember(21)] public uint combo_rate;
    /// <summary>How many hits the skill counts for when next_skill follows; 0 counts as 1.</summary>
    [ProtoMember(22)] public uint combo_num;
    /// <summary>Buffs that the skill lays, in the order of {0}, {1} … in its text.</summary>
    [ProtoMember(23)] public List<Buff> buffLst = [];
    /// <summary>Second or third hit that can follow this one; 0 for none.</summary>
    [ProtoMember(24), Ref(typeof(ResSkillInfo))] public uint next_skill;
    /// <summary>True when the skill can begin an attack. Others only follow as next_skill.</summary>
    [ProtoMember(25)] public bool is_first;
    /// <summary>Sound at the beginning of the movement; 0 for none.</summary>
    [ProtoMember(26), Ref(typeof(ResGameResInfo))] public uint conjure_clip;
    /// <summary>For a chase skill, how often it can be used in a round; 0 counts as 1.</summary>
    [ProtoMember(27)] public uint chase_count;
    /// <summary>Percent added to the chance of a critical hit.</summary>
    [ProtoMember(28)] public uint crit_rate;
    [ProtoMember(29)] public EffectEnum effect;
    /// <summary>For an ultimate, the energy that it costs its side.</summary>
    [ProtoMember(30)] public uint need_energy;
    /// <summary>Energy that its side gets when the skill is used.</summary>
    [ProtoMember(31)] public uint revert_energy;
    /// <summary>Chance of attach_state in percent.</summary>
    [ProtoMember(32)] public uint attach_state_rate;
    [ProtoMember(33)] public LockKind lock_type;
    /// <summary>Level or stars (lock_type) from which the hero can use the skill.</summary>
    [ProtoMember(34)] public uint lock_limit;
    /// <summary>Multiplies damage and healing; 0 counts as 1.</summary>
    [ProtoMember(35)] public float ratio;
    /// <summary>How many rounds at the beginning of a fight the skill can't be used.</summary>
    [ProtoMember(36)] public uint entry_cd;
    /// <summary>True when the skill cancels a target's ultimate that was paid for and not yet used.</summary>
    [ProtoMember(37)] public bool is_break;
    /// <summary>True when the skill frees its targets of all debuffs.</summary>
    [ProtoMember(38)] public bool is_remove_all;
    /// <summary>True when the skill frees each target of one debuff, first of one that controls the fighter.</summary>
    [ProtoMember(39)] public bool is_remove_one;
    /// <summary>True when the skill removes the targets' shields, and their buffs that last a number of rounds.</summary>
    [ProtoMember(40)] public bool clean_buff;
    /// <summary>True when targets other than the caster can use their ultimate again at once.</summary>
    [ProtoMember(41)] public bool is_clear;
    /// <summary>Additional normal attacks for each target.</summary>
    [ProtoMember(42)] public uint attack_count;
    /// <summary>Sign of a team skill: it holds for the caster's side as long as no other one does. 0 for ordinary skills.</summary>
    [ProtoMember(43), Ref(typeof(ResGameResInfo))] public uint ward;
    /// <summary>Book that raises the skill's level.</summary>
    [ProtoMember(44), Ref(typeof(ResItemInfo))] public uint book_id;
    /// <summary>True when the skill ends the team skill of the other side.</summary>
    [ProtoMember(45)] public bool ward_break;
    /// <summary>True when the skill aims at the enemy whom the player has picked.</summary>
    [ProtoMember(46)] public bool select_tgt;
    /// <summary>Skill that is always used together with this one; 0 for none.</summary>
    [ProtoMember(47), Ref(typeof(ResSkillInfo))] public uint sub_skill;
    /// <summary>True when the skill's buffs wait for their moments. Others are laid when the skill hits.</summary>
    [ProtoMember(48)] public bool is_condition;
    /// <summary>True when conjure_fx moves with the caster.</summary>
    [ProtoMember(49)] public bool conjure_follow;
    /// <summary>True when the caster dashes through the enemies.</summary>
    [ProtoMember(50)] public bool shill_move;
    /// <summary>True when the skill is the sub_skill of another one and isn't shown by itself.</summary>
    [ProtoMember(51)] public bool is_subskill;
    /// <summary>True when the skill never misses.</summary>
    [ProtoMember(52)] public bool is_must_aim;
    /// <summary>True when books can raise the skill's level.</summary>
    [ProtoMember(53)] public bool can_lvup;
    /// <summary>True for passive skills that are used once, before the first round. Others are used in every round.</summary>
    [ProtoMember(54)] public bool is_pre_battle;
    /// <summary>Defeats a target that has at most this percentage of its health left.</summary>
    [ProtoMember(55)] public uint slay_value;
    /// <summary>Takes this percentage of the target's full health, whatever its defence; 0 for ordinary damage.</summary>
    [ProtoMember(56)] public uint kill_value;
    /// <summary>Effect in place of hit_fx when slay_value defeats the target; 0 for none.</summary>
    [ProtoMember(57), Ref(typeof(ResGameResInfo))] public uint slay_fx;
    /// <summary>Sound in place of hit_clip when slay_value defeats the target; 0 for none.</summary>
    [ProtoMember(58), Ref(typeof(ResGameResInfo))] public uint slay_clip;
    /// <summary>True when the skill removes the targets' buffs that can be laid several times (overlay).</summary>
    [ProtoMember(59)] public bool clean_overlay;
    /// <summary>Effect when the hit defeats the target; 0 for none.</summary>
    [ProtoMember(60), Ref(typeof(ResGameResInfo))] public uint kill_fx;
    /// <summary>Sound when the hit defeats the target; 0 for none.</summary>
    [ProtoMember(61), Ref(typeof(ResGameResInfo))] public uint kill_clip;
}

[OpenToScripts]
public sealed class ResSkillData(ResSkillInfo row)
{
    /// <summary>More rounds than any fight has.</summary>
    internal const int Never = 999;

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
