using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResSkillInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string name = "";
    [ProtoMember(3)] public uint hurt_count;
    [ProtoMember(4)] public uint skill_pos;
    [ProtoMember(5)] public uint tgt_type;
    [ProtoMember(6)] public uint feature;
    [ProtoMember(7), DefaultValue("")] public string desc = "";
    [ProtoMember(8), DefaultValue("")] public string animation = "";
    [ProtoMember(9)] public uint type;
    [ProtoMember(10), DefaultValue("")] public string icon = "";
    [ProtoMember(11)] public uint cd;
    [ProtoMember(12)] public uint last_round;
    [ProtoMember(13)] public uint chase_type;
    [ProtoMember(15)] public uint hit_clip;
    [ProtoMember(16)] public uint conjure_fx;
    [ProtoMember(17)] public float hit_time;
    [ProtoMember(18)] public uint fly_fx;
    [ProtoMember(19)] public uint hit_fx;
    [ProtoMember(20)] public uint attach_state;
    [ProtoMember(21)] public uint combo_rate;
    [ProtoMember(22)] public uint combo_num;
    [ProtoMember(23)] public List<Buff> buffLst = [];
    [ProtoMember(24)] public uint next_skill;
    [ProtoMember(25)] public bool is_first;
    [ProtoMember(26)] public uint conjure_clip;
    [ProtoMember(27)] public uint chase_count;
    [ProtoMember(28)] public uint crit_rate;
    [ProtoMember(29)] public uint effect;
    [ProtoMember(30)] public uint need_energy;
    [ProtoMember(31)] public uint revert_energy;
    [ProtoMember(32)] public uint attach_state_rate;
    [ProtoMember(33)] public uint lock_type;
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
    [ProtoMember(44)] public uint book_id;
    [ProtoMember(45)] public bool ward_break;
    [ProtoMember(46)] public bool select_tgt;
    [ProtoMember(47)] public uint sub_skill;
    [ProtoMember(48)] public bool is_condition;
    [ProtoMember(49)] public bool conjure_follow;
    [ProtoMember(50)] public bool shill_move;
    [ProtoMember(51)] public bool is_subskill;
    [ProtoMember(52)] public bool is_must_aim;
    [ProtoMember(53)] public bool can_lvup;
    [ProtoMember(54)] public bool is_pre_battle;
    [ProtoMember(55)] public uint slay_value;
    [ProtoMember(56)] public uint kill_value;
    [ProtoMember(57)] public uint slay_fx;
    [ProtoMember(58)] public uint slay_clip;
    [ProtoMember(59)] public bool clean_overlay;
    [ProtoMember(60)] public uint kill_fx;
    [ProtoMember(61)] public uint kill_clip;
}
