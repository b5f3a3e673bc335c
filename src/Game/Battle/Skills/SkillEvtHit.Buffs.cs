namespace Qelmarch.Game;

// Buffs that a hit lays.
sealed partial class SkillEvtHit
{
    /// <summary>Number of hits that the combo of a skill must exceed for its combo buffs.</summary>
    const int HitsBeforeComboBuffs = 3;

    /// <summary>Lays the skill's buffs on a target. Those for a whole side are collected for the end of the hit.</summary>
    void AttachBuffs(RoleBase target)
    {
        if (target.IsDead) return;
        if (Skill.ward != 0 && Role.IsDeathDone) return;   // reflected damage has ended the team skill in the middle of its hit
        if (Row.data.is_condition)
        {
            target.trigger.AddConditionSkillBuff(Skill, Row.buffgroup);
            return;
        }
        foreach (SkillBuffGroup group in Row.buffgroup)
        {
            if (group.id == 0 || !Applies(group, target)) continue;
            bool isForSide = group.id is BuffIds.EnergyDrain or BuffIds.NextEnergy or BuffIds.EnergyRate;
            if (!isForSide) target.buffs.AddBuff(Role, Skill, group.id, group);
            else if (!forSides.Contains(group)) forSides.Add(group);
        }
    }

    /// <summary>True when a buff's conditions are met by the skill, the caster and the target.</summary>
    bool Applies(SkillBuffGroup group, RoleBase target)
    {
        if (group.buff_trigger == EBuffTriggerEnum.E_ComboBuff && !(Skill.IsCombo && Row.combo_count > HitsBeforeComboBuffs)) return false;
        if (group.buff_trigger == EBuffTriggerEnum.E_FirstColumn && BattleField.Column(Role.station) > 0) return false;
        if (group.target_type == TargetRule.AnyEnemy && !Role.target.IsFirstOf(Skill, target)) return false;
        return group.target_state_buff == 0 || target.buffs.Checkbuff(group.target_state_buff);
    }

    /// <summary>Changes the energy of the side that was hit, or of the caster's enemies.</summary>
    void AttachToSide(SkillBuffGroup group, CampType camp)
    {
        float value = Calculator.CalSkillLvValue(group.buff_value * .01f, Skill.level);
        BattleTeam others = Battle.GetTeam(Role.OtherCamp);
        switch (group.id)
        {
            case BuffIds.EnergyRate:
                Battle.GetTeam(camp).energyRate += value;
                break;
            case BuffIds.NextEnergy:
                others.nextRoundEnergyScale = Math.Max(1 - value, 0);
                break;
            case BuffIds.EnergyDrain:
                int before = others.TotalEnergy;
                Battle.SpendEnergy(others.camp, (int)group.buff_value);
                Battle.AddEnergy(Role.camp, before - others.TotalEnergy);
                break;
        }
    }
}
