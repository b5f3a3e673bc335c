namespace Qelmarch.Game;

/// <summary>
/// Lays buffs at the moments that they wait for. A buff can cause further moments, so lists are copied before they are walked, and the
/// length of a chain is limited.
/// </summary>
public sealed partial class RoleTrigger(RoleBase role)
{
    /// <summary>Most moments that may cause each other.</summary>
    const int LongestChain = 8;

    readonly Dictionary<EBuffTriggerEnum, List<BuffGroupSkill>> waiting = [];

    /// <summary>Lays the fighter's buffs that wait for a moment.</summary>
    /// <param name="passed">Amount that the moment hands over to the buffs.</param>
    public void OnRoleTrigger(EBuffTriggerEnum moment, float passed = 0)
    {
        if (!waiting.TryGetValue(moment, out List<BuffGroupSkill>? list) || role.battle.MomentsRunning >= LongestChain) return;
        role.battle.MomentsRunning++;
        try
        {
            foreach (BuffGroupSkill buff in list.ToArray())
                if (list.Contains(buff) && buff.TryFire(role.battle.Luck, role.battle.Round)) Lay(buff, passed);
        }
        finally { role.battle.MomentsRunning--; }
    }

    void Lay(BuffGroupSkill buff, float passed)
    {
        SkillBuffGroup group = buff.Group;
        if (group.id == 0) return;
        List<RoleBase> receivers = [];
        role.target.GetTgt(receivers, group.target_type, group.target_count);
        foreach (RoleBase receiver in receivers)
        {
            if (receiver.IsDeathDone || !IsInState(receiver, group.target_state)) continue;
            if (group.target_state_buff != 0 && !receiver.buffs.Checkbuff(group.target_state_buff)) continue;
            receiver.buffs.AddBuff(role, buff.Skill, group.id, group, passed);
        }
    }

    static bool IsInState(RoleBase who, EBuffTrigger2Enum state) => state switch
    {
        EBuffTrigger2Enum.E_AttachState => who.state.Attach is OneStateEnum.E_Floating or OneStateEnum.E_Back or OneStateEnum.E_Ground,
        EBuffTrigger2Enum.E_FloatingState => who.state.Attach == OneStateEnum.E_Floating,
        EBuffTrigger2Enum.E_BackState => who.state.Attach == OneStateEnum.E_Back,
        EBuffTrigger2Enum.E_GroundState => who.state.Attach == OneStateEnum.E_Ground,
        EBuffTrigger2Enum.E_BloodingState => who.IsBleeding,
        EBuffTrigger2Enum.E_NegState => who.buffs.GetNegTypeCount() > 0,
        _ => true,
    };

    /// <summary>Removes all waiting buffs.</summary>
    public void Clean()
    {
        foreach (List<BuffGroupSkill> list in waiting.Values) list.Clear();
    }
}
