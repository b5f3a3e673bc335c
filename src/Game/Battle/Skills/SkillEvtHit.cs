namespace Qelmarch.Game;

/// <summary>Hit of a skill on all its targets.</summary>
sealed partial class SkillEvtHit(SkillInstance skill) : SkillEvtBase(skill)
{
    /// <summary>Share of the damage that further targets of a normal attack take.</summary>
    const float ShareOfOthers = .75f;

    /// <summary>Buffs for a whole side. They are laid once, however many targets are hit.</summary>
    readonly List<SkillBuffGroup> forSides = [];

    BattleSys Battle => Role.battle;
    ResSkillData Row => Skill.row;

    internal override void End()
    {
        Role.trigger.OnRoleTrigger(EBuffTriggerEnum.E_HitPre);
        if (Skill.skillType == SkillTypeEnum.E_Esoteric) Role.trigger.OnRoleTrigger(EBuffTriggerEnum.E_UseEso);
        if (Skill.skillType == SkillTypeEnum.E_Normal) Role.trigger.OnRoleTrigger(EBuffTriggerEnum.E_UseNormal);
        if (Skill.ward != 0) Battle.BeginTeamSkill(Skill);

        RoleBase[] targets = [.. Skill.skillTargets];
        for (int i = targets.Length - 1; i >= 0; i--)
        {
            RoleBase target = targets[i];
            if (target.IsDead) continue;
            Face(target);
            Disturb(target);
            if (!Lands(target)) continue;
            AttachBuffs(target);
            AttachDamage(target);
            AttachState(target);
            if (i == 0 && Skill.skillType == SkillTypeEnum.E_Normal) HitOthers(target);
        }
        if (targets.Length > 0) foreach (SkillBuffGroup group in forSides) AttachToSide(group, targets[0].camp);
        if (Row.data.ward_break) Battle.EndTeamSkill(Role.OtherCamp);

        Role.SortingOrder = Role.StandingOrder;
        Skill.FreezeTargets(false);
        Role.attack.CanPhaseSkill = true;
        Battle.EndHit();
    }

    /// <summary>Lets buffs that wait for the hit find its target and its attacker.</summary>
    void Face(RoleBase target)
    {
        Role.target.currentHitTgt = target;
        target.target.attacker = Role;
    }

    /// <summary>Removes buffs and ultimates from the target before the hit.</summary>
    void Disturb(RoleBase target)
    {
        ResSkillInfo row = Row.data;
        if (row.is_break && target.hurt.stateNeg.immunebreak < 1) target.skills.BreakUltimate();
        if (row.is_remove_all)
        {
            target.buffs.RemoveTypeBuff(BuffTypeEnum.E_Debuff);
            target.buffs.RemoveTypeBuff(BuffTypeEnum.E_ControlBuff);
        }
        if (row.is_remove_one && !target.buffs.RemoveTypeBuff(BuffTypeEnum.E_ControlBuff, count: 1))
            target.buffs.RemoveTypeBuff(BuffTypeEnum.E_Debuff, count: 1);
        if (row.clean_buff)
        {
            target.buffs.RemoveTypeBuff(BuffTypeEnum.E_Buff, ERemoveBuffType.E_Round);
            target.hurt.ShieldDamage(target.data.mWall);
        }
        if (row.clean_overlay) target.buffs.RemoveTypeBuff(BuffTypeEnum.E_Buff, ERemoveBuffType.E_Overlay);
        if (row.is_clear && target != Role) target.skills.ClearEsoSkillCD();
        if (row.attack_count != 0) target.skills.AddNormalCasts((int)row.attack_count);
    }

    /// <summary>False when the attacker misses or the target dodges. Shows which.</summary>
    bool Lands(RoleBase target)
    {
        if (Skill.skillEffect != EffectEnum.E_Hurt || Row.data.is_must_aim || Role.data.mustAim > 0) return true;
        if (Role.data.Aim < Battle.Luck.Whole(0, 100))
        {
            target.hurt.ShowNoDamage(FightTexts.Missed);
            return false;
        }
        if (!Dodges(target)) return true;
        Role.trigger.OnRoleTrigger(EBuffTriggerEnum.E_Miss);
        target.hurt.ShowNoDamage(FightTexts.Dodged);
        target.state.React(ERoleOneState.Miss, SkillManager.Miss);
        return false;
    }

    bool Dodges(RoleBase target)
    {
        int luck = Battle.Luck.Whole(0, 100);
        FRoleTriggerOne once = target.hurt.roleOne;
        if (Skill.skillType == SkillTypeEnum.E_Normal && once.mustmiss_attack)
        {
            once.mustmiss_attack = false;
            return true;
        }
        if (target.data.MissRate >= luck) return true;
        bool dodges = once.mustmiss;
        once.mustmiss = false;
        return dodges;
    }

    /// <summary>Throws the target. Ultimates throw only their first one.</summary>
    void AttachState(RoleBase target)
    {
        if (target.IsDead || !Skill.IsAttachState) return;
        if (Skill.skillType != SkillTypeEnum.E_Esoteric || Role.target.IsFirstOf(Skill, target)) target.state.HurtAttachOne(Row.attach_flag);
    }

    /// <summary>Hits further targets at the next stations; after the last station follows the first. Confused attackers spare themselves.</summary>
    void HitOthers(RoleBase first)
    {
        int left = (int)Role.data.NormalAtkCountEx;
        for (int step = 1; step < BattleField.Stations && left > 0; step++)
        {
            int station = (first.station + step) % BattleField.Stations;
            if (first.Team.roles.Find(role => !role.IsDead && role != Role && role.station == station) is not { } next) continue;
            Face(next);
            AttachDamage(next, ShareOfOthers);
            left--;
        }
    }
}
