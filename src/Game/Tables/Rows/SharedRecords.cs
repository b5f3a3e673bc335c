/*
 * Holds protobuf records that table rows nest in their lists: a skill's buffLst is made of Buff, a
 * set's suitAttr of ResSuitAttr. They only carry raw cells. SkillBuffGroup.Of and SuitAttrData
 * turn these two into what the game uses, and there a 0 can stand for a default.
 */
using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class Buff
{
    [ProtoMember(1)] public uint id;
    /// <summary>
    /// Split at ';' together with types and values, and matched by position: ids "7;8" with values
    /// "5" give buff 7 the value 5 and buff 8 the value 0. Empty ids give no buff at all.
    /// </summary>
    [ProtoMember(2), DefaultValue(""), Ref(typeof(ResBuffInfo), Between = ';')] public string ids = "";
    [ProtoMember(3), DefaultValue("")] public string types = "";
    [ProtoMember(4), DefaultValue("")] public string values = "";
    [ProtoMember(5), Kind(typeof(EBuffTriggerEnum))] public uint trigger;
    [ProtoMember(6)] public uint tgt_type;
    [ProtoMember(7)] public uint tgt_count;
    /// <summary>
    /// 0 becomes 999 in SkillBuffGroup, so the buff doesn't count as IsRound.
    /// </summary>
    [ProtoMember(8)] public uint round;
    /// <summary>
    /// 0 becomes 100 in SkillBuffGroup.Of.
    /// </summary>
    [ProtoMember(9)] public uint rate;
    [ProtoMember(10)] public bool is_one;
    [ProtoMember(11)] public uint overlay;
    [ProtoMember(12)] public uint cd;
    [ProtoMember(13)] public bool is_transfer;
    [ProtoMember(14), Ref(typeof(ResBuffInfo))] public uint transfer_id;
    [ProtoMember(15), Ref(typeof(ResBuffInfo))] public uint tgt_state;
}

[ProtoContract]
public sealed class ResEquipAttr
{
    [ProtoMember(1), Kind(typeof(HeroAttrEnum))] public uint type;
    [ProtoMember(2)] public uint value;
    [ProtoMember(3)] public uint enhance;
    [ProtoMember(11), DefaultValue("")] public string desc = "";
}

[ProtoContract]
public sealed class GongLevelUpNeed
{
    [ProtoMember(1)] public uint level;
    [ProtoMember(2)] public uint need_exp;
    [ProtoMember(3)] public uint rate;
}

[ProtoContract]
public sealed class ResSuitAttr
{
    [ProtoMember(1)] public uint needNum;
    [ProtoMember(2), Kind(typeof(EBuffTriggerEnum))] public uint trigger;
    /// <summary>
    /// SuitAttrData.All drops the record when this is 0.
    /// </summary>
    [ProtoMember(3), Ref(typeof(ResBuffInfo), From = 100)] public uint buff_attr_id;
    [ProtoMember(4)] public uint trigger_rate;
    [ProtoMember(5)] public float value;
    [ProtoMember(6)] public uint round;
    [ProtoMember(7), DefaultValue("")] public string desc = "";
    [ProtoMember(8)] public uint tgt_type;
    [ProtoMember(9)] public uint tgt_count;
    [ProtoMember(10)] public uint tgt_state;
    [ProtoMember(11)] public uint buff_attr_type;
    [ProtoMember(12)] public uint trigger_count;
    [ProtoMember(13)] public uint cd;
    [ProtoMember(14)] public bool is_transfer;
    [ProtoMember(15), Ref(typeof(ResBuffInfo))] public uint transfer_id;
    /// <summary>
    /// Added once for each enhancement level: value 5 and 0.5 here give 6.5 at level 3.
    /// </summary>
    [ProtoMember(16)] public float value_enhance;
}

[ProtoContract]
public sealed class GrowValue
{
    [ProtoMember(1)] public uint value;
}
