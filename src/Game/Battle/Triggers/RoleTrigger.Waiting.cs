namespace Qelmarch.Game;

// Waiting buffs of skills and worn equipment.
public sealed partial class RoleTrigger
{
    public void AddConditionSkillBuff(SkillInstance skill, IEnumerable<SkillBuffGroup> groups)
    {
        foreach (SkillBuffGroup group in groups) AddWaiting(skill, group);
    }

    /// <summary>Adds the effect of a set, of gems, or of a quality or trait of a piece.</summary>
    public void LoadSuitConditionBuffs(WornEffect effect) => AddWaiting(null, GroupOf(effect));

    /// <summary>Adds the effects of a seal on a worn piece.</summary>
    public void LoadEquipEntryBuffs(SealValue entry)
    {
        foreach (SkillBuffGroup group in TableResMgr.GetRecordById<TabEquipEntryData>(entry.sealId)?.buffgroup ?? []) AddWaiting(null, group);
    }

    /// <summary>Removes the waiting buffs of a team skill that has ended.</summary>
    public void RemoveSkillGroupBuffs(SkillInstance skill)
    {
        foreach (List<BuffGroupSkill> list in waiting.Values)
            list.RemoveAll(buff => buff.Skill?.role == skill.role && buff.Skill.main_skillid == skill.main_skillid);
    }

    /// <param name="skill">Null for worn equipment.</param>
    void AddWaiting(SkillInstance? skill, SkillBuffGroup group)
    {
        if (!waiting.TryGetValue(group.buff_trigger, out List<BuffGroupSkill>? list)) waiting[group.buff_trigger] = list = [];
        list.Add(new(skill, group));
    }

    static SkillBuffGroup GroupOf(WornEffect effect)
    {
        SuitAttrData attr = effect.Attr;
        return new()
        {
            id = attr.buff_attr_id,
            buff_trigger = attr.trigger,
            target_type = attr.tgt_type,
            target_count = (int)attr.tgt_count,
            target_state = attr.tgt_state,
            buff_type = attr.buff_attr_type,
            buff_value = effect.Value,
            round = (int)attr.round,
            is_transfer = attr.suitData.is_transfer,
            transfer_id = attr.suitData.transfer_id,
            rate = attr.trigger_rate == 0 ? 100 : (int)attr.trigger_rate,
            isTriggerOne = attr.trigger_count == 1,
        };
    }
}
