namespace Qelmarch.Game;

// Laying buffs: chances, resistance, and buffs that are replaced.
public sealed partial class BuffManager
{
    /// <param name="passed">Amount that the moment hands over, such as health that was stolen in excess.</param>
    public void AddBuff(RoleBase caster, SkillInstance? skill, uint id, SkillBuffGroup group, float passed = 0)
    {
        if (role.IsDeathDone) return;
        if (TableResMgr.GetRecordById<ResBuffData>(id) is not { } row) return;
        if (group.IsOverlay && CountOfRound(skill, id) >= group.overlay) return;
        if (group.rate < 100 && role.battle.Luck.Whole(0, 100) >= group.rate) return;

        bool isDebuff = row.type is BuffTypeEnum.E_Debuff or BuffTypeEnum.E_ControlBuff;
        if (isDebuff && !row.data.ignore_immune && !TakesDebuff(caster, skill, row, group, passed)) return;
        Lay(caster, skill, row, group, passed);
    }

    /// <summary>Number of buffs of a kind that a skill has laid on the fighter in this round.</summary>
    int CountOfRound(SkillInstance? skill, uint id) => bufflist.Count(buff => buff.IsFresh && buff.skill == skill && buff.id == id);

    /// <summary>False when the fighter resists a debuff, reflects it or is immune to it.</summary>
    bool TakesDebuff(RoleBase caster, SkillInstance? skill, ResBuffData row, SkillBuffGroup group, float passed)
    {
        HeroAttrSheet sheet = role.data.attrBattle;
        if (caster.hurt.stateNeg.nocontrol <= 0 && Calculator.JudgeAttackIsControl(role.battle.Luck, sheet.control, sheet.controlRateEx))
        {
            role.hurt.ShowState(FightTexts.Resisted, E_RolePos.E_Front);
            return false;
        }
        role.trigger.OnRoleTrigger(EBuffTriggerEnum.E_BeNeg);

        bool isControl = row.type == BuffTypeEnum.E_ControlBuff;
        if (Reflects(role) && !(isControl && group.id == BuffIds.Taunt))
        {
            RemoveAll(static buff => buff.group.is_one);
            role.hurt.ShowState(FightTexts.Reflected);
            if (!caster.IsDead && !Reflects(caster)) caster.buffs.AddBuff(role, skill, row.data.id, group, passed);
            return false;
        }
        int immunity = isControl ? role.hurt.stateNeg.immunecontrol : role.hurt.stateNeg.immuneneg;
        if (immunity <= 0) return true;
        role.hurt.ShowState(FightTexts.Immune);
        return false;

        bool Reflects(RoleBase who) => (isControl ? who.hurt.stateNeg.bouncecontrol : who.hurt.stateNeg.bounceneg) > 0;
    }

    void Lay(RoleBase caster, SkillInstance? skill, ResBuffData row, SkillBuffGroup group, float passed)
    {
        foreach (int cleared in row.clear_list) if (bufflist.Find(buff => buff.id == cleared) is { } other) RemoveBuff(other);
        uint id = row.random_ids.Count > 0 ? row.random_ids[role.battle.Luck.Whole(0, row.random_ids.Count)] : row.data.id;
        if (id == BuffIds.UltimatePrice && FindBuffById(BuffIds.FixedUltimatePrice) != null) return;

        if (bufflist.Find(buff => buff.id == id) is { } same)
        {
            if (same.row.data.is_crit) caster.hurt.roleOne.mustcrit = true;
            if (NextStage(same) is { } next)
            {
                if (next == id) return;   // it turns into itself: nothing changes
                RemoveBuff(same);
                if (next != 0) id = next;
            }
        }
        if (TableResMgr.GetRecordById<ResBuffData>(id) is { } laid) Begin(new(laid, role, caster, skill, group, passed));
    }

    /// <summary>Id that a buff turns into when it is laid again; 0 when it starts anew, null when both buffs stay.</summary>
    static uint? NextStage(BuffBase buff)
    {
        if (buff.group.is_transfer) return buff.group.transfer_id;
        return buff.row.data.is_transfer ? buff.row.data.transfer_id : null;
    }

    // The buff is listed and shown before it takes effect, because its effect may already end it.
    internal void Begin(BuffBase buff)
    {
        bufflist.Add(buff);
        ChangeStates(buff, by: 1);
        ShowName(buff);
        KeepEffect(buff);
        buff.Begin();
        if (buff.id == BuffIds.Burning) role.battle.ChangeBurning(lit: role);
        if (!BuffIds.OverTime.Contains(buff.id)) return;
        BuffNotes.WriteBurning(role);
        buff.caster.trigger.OnRoleTrigger(EBuffTriggerEnum.E_TgtBeBurning);
    }

    void ShowName(BuffBase buff)
    {
        if (buff.row.data.no_show_name) return;
        role.hurt.ShowState(buff.ShownName, bad: buff.group.buff_value < 0);
    }
}
