namespace Qelmarch.Game;

// Buffs that a hit lays.
sealed partial class SkillEvtHit
{
    const int ManyHits = 3, FrontColumn = 3;

    void AttachBuffs(RoleBase target)
    {
        if (target.IsDead) return;
        if (Row.data.is_condition)
        {
            target.trigger.AddConditionSkillBuff(Skill, Row.buffgroup);
            return;
        }
        foreach (SkillBuffGroup group in Row.buffgroup)
        {
            if (group.id == 0 || !Applies(group, target)) continue;
            if (group.id is not (BuffIds.EnergyDrain or BuffIds.NextEnergy or BuffIds.EnergyRate)) target.buffs.AddBuff(Role, Skill, group.id, group, 0);
            else if (!forSides.Contains(group)) forSides.Add(group);
        }
    }

    bool Applies(SkillBuffGroup group, RoleBase target) =>
        group.buff_trigger switch
        {
            EBuffTriggerEnum.E_ComboBuff => Skill.IsCombo && Row.combo_count > ManyHits,
            EBuffTriggerEnum.E_FirstColumn => Role.station < FrontColumn,
            _ => true,
        }
        && (group.target_type != TargetRule.AnyEnemy || Role.target.IsFirstOf(Skill, target))
        && (group.target_state_buff == 0 || target.buffs.Checkbuff(group.target_state_buff));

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
            case BuffIds.EnergyDrain when others.TotalEnergy is > 0 and var before:
                Battle.SpendEnergy(others.camp, (int)group.buff_value);
                Battle.AddEnergy(Role.camp, before - others.TotalEnergy);
                break;
        }
    }
}
