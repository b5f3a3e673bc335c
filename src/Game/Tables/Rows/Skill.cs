using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>What a fighter can do in a battle.</summary>
[ProtoContract]
public sealed class ResSkillInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string name = "";
    /// <summary>How many it goes for.</summary>
    [ProtoMember(3)] public uint hurt_count;
    [ProtoMember(4)] public CastPlace skill_pos;
    [ProtoMember(5)] public TargetRule tgt_type;
    [ProtoMember(6)] public FeatureEnum feature;
    [ProtoMember(7), DefaultValue("")] public string desc = "";
    /// <summary>The movement.</summary>
    [ProtoMember(8), DefaultValue("")] public string animation = "";
    [ProtoMember(9)] public SkillTypeEnum type;
    [ProtoMember(10), DefaultValue(""), Asset] public string icon = "";
    /// <summary>Rounds from one cast to the next; 0: once in a fight. Chases don't mind it.</summary>
    [ProtoMember(11)] public uint cd;
    /// <summary>Rounds for which its buffs wait for their moments; 0: the whole fight.</summary>
    [ProtoMember(12)] public uint last_round;
    /// <summary>Of a chase: what has to happen to a body first.</summary>
    [ProtoMember(13)] public OneStateEnum chase_type;
    /// <summary>The sound of the blow; the first of several that are alike.</summary>
    [ProtoMember(15), Ref(typeof(ResGameResInfo))] public uint hit_clip;
    /// <summary>Seen on whoever casts it.</summary>
    [ProtoMember(16), Ref(typeof(ResGameResInfo))] public uint conjure_fx;
    /// <summary>When the blow lands, as a share of the movement.</summary>
    [ProtoMember(17)] public float hit_time;
    /// <summary>What flies to the target.</summary>
    [ProtoMember(18), Ref(typeof(ResGameResInfo))] public uint fly_fx;
    /// <summary>Seen on whoever is hit; 0: the usual one.</summary>
    [ProtoMember(19), Ref(typeof(ResGameResInfo))] public uint hit_fx;
    /// <summary>How it throws its target about, if chance will have it.</summary>
    [ProtoMember(20)] public OneStateEnum attach_state;
    /// <summary>Added to the chance of another stroke, in percent.</summary>
    [ProtoMember(21)] public uint combo_rate;
    /// <summary>For how many hits it counts when it goes on.</summary>
    [ProtoMember(22)] public uint combo_num;
    /// <summary>The buffs that it lays, in the order of {0}, {1} in its text.</summary>
    [ProtoMember(23)] public List<Buff> buffLst = [];
    /// <summary>The stroke that may follow this one.</summary>
    [ProtoMember(24), Ref(typeof(ResSkillInfo))] public uint next_skill;
    /// <summary>A cast begins with it, it doesn't follow another stroke.</summary>
    [ProtoMember(25)] public bool is_first;
    /// <summary>Heard when the movement begins.</summary>
    [ProtoMember(26), Ref(typeof(ResGameResInfo))] public uint conjure_clip;
    /// <summary>How often in a round it can follow; 0 is once.</summary>
    [ProtoMember(27)] public uint chase_count;
    /// <summary>Added to the chance of a crit, in percent.</summary>
    [ProtoMember(28)] public uint crit_rate;
    [ProtoMember(29)] public EffectEnum effect;
    /// <summary>What his side pays for an ultimate.</summary>
    [ProtoMember(30)] public uint need_energy;
    /// <summary>What his side gets back.</summary>
    [ProtoMember(31)] public uint revert_energy;
    /// <summary>The chance of attach_state, in percent.</summary>
    [ProtoMember(32)] public uint attach_state_rate;
    [ProtoMember(33)] public LockKind lock_type;
    /// <summary>The level or star that opens it.</summary>
    [ProtoMember(34)] public uint lock_limit;
    /// <summary>Multiplies its damage; 0 is 1.</summary>
    [ProtoMember(35)] public float ratio;
    /// <summary>In the first so many rounds of a fight it can't be used.</summary>
    [ProtoMember(36)] public uint entry_cd;
    /// <summary>Takes an ultimate from its target that was about to come.</summary>
    [ProtoMember(37)] public bool is_break;
    /// <summary>Frees its target from all bad buffs.</summary>
    [ProtoMember(38)] public bool is_remove_all;
    /// <summary>Frees its target from one bad buff, first from one that binds him.</summary>
    [ProtoMember(39)] public bool is_remove_one;
    /// <summary>Takes the shield and the good buffs that last some rounds.</summary>
    [ProtoMember(40)] public bool clean_buff;
    /// <summary>Others whom it reaches can use their ultimate at once.</summary>
    [ProtoMember(41)] public bool is_clear;
    /// <summary>So many more normal attacks for whomever it reaches.</summary>
    [ProtoMember(42)] public uint attack_count;
    /// <summary>Not 0: it is a ward, which holds for his whole side as long as no other does, and this is its sign.</summary>
    [ProtoMember(43), Ref(typeof(ResGameResInfo))] public uint ward;
    /// <summary>What it eats to grow.</summary>
    [ProtoMember(44), Ref(typeof(ResItemInfo))] public uint book_id;
    /// <summary>Ends the ward of the other side.</summary>
    [ProtoMember(45)] public bool ward_break;
    /// <summary>Goes for whomever the player has picked.</summary>
    [ProtoMember(46)] public bool select_tgt;
    /// <summary>What belongs to it and is cast with it.</summary>
    [ProtoMember(47), Ref(typeof(ResSkillInfo))] public uint sub_skill;
    /// <summary>Its buffs wait for their moments; others are laid when it hits.</summary>
    [ProtoMember(48)] public bool is_condition;
    /// <summary>conjure_fx goes with him.</summary>
    [ProtoMember(49)] public bool conjure_follow;
    /// <summary>He runs right through the enemies.</summary>
    [ProtoMember(50)] public bool shill_move;
    /// <summary>It belongs to another one and isn't shown by itself.</summary>
    [ProtoMember(51)] public bool is_subskill;
    /// <summary>It never misses.</summary>
    [ProtoMember(52)] public bool is_must_aim;
    /// <summary>Books make it stronger.</summary>
    [ProtoMember(53)] public bool can_lvup;
    /// <summary>Of a passive one: works before the first round, not in every round.</summary>
    [ProtoMember(54)] public bool is_pre_battle;
    /// <summary>Finishes whoever has no more than this percentage of his life left.</summary>
    [ProtoMember(55)] public uint slay_value;
    /// <summary>Takes this percentage of a whole life, whatever protects it.</summary>
    [ProtoMember(56)] public uint kill_value;
    /// <summary>Seen in place of hit_fx when it finishes somebody.</summary>
    [ProtoMember(57), Ref(typeof(ResGameResInfo))] public uint slay_fx;
    /// <summary>Heard in place of hit_clip when it finishes somebody.</summary>
    [ProtoMember(58), Ref(typeof(ResGameResInfo))] public uint slay_clip;
    /// <summary>Takes the good buffs that pile up.</summary>
    [ProtoMember(59)] public bool clean_overlay;
    /// <summary>Seen when its target dies.</summary>
    [ProtoMember(60), Ref(typeof(ResGameResInfo))] public uint kill_fx;
    /// <summary>Heard when its target dies.</summary>
    [ProtoMember(61), Ref(typeof(ResGameResInfo))] public uint kill_clip;
}

public sealed class ResSkillData(ResSkillInfo row)
{
    /// <summary>Longer than any fight.</summary>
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
