namespace Qelmarch.Game;

// Choice of the next action. The first action that is possible ends the step.
public sealed partial class BattleSys
{
    /// <summary>True until the step has been taken. All three come before the first turn, in this order.</summary>
    bool mapEntryPending = true, batReadyPending = true, prePassivePending = true;
    /// <summary>Fighter whose turn it is; null when the next one has to be chosen.</summary>
    RoleBase? currentActor;

    void TakeTurns()
    {
        if (actorOrder.Count == 0 || !blue.HasLive || !red.HasLive) return;
        UseUltimates();
        if (CanChase && Offer(static role => role.skills.TryChaseSkill())) return;
        if (!actorOrder.TrueForAll(static role => role.IsIdle)) return;

        if (mapEntryPending)
        {
            mapEntryPending = false;
            ApplyMapEntryBuffs();
            return;
        }
        if (batReadyPending)
        {
            batReadyPending = false;
            Announce(EBuffTriggerEnum.E_BatReady);
            return;
        }
        if (prePassivePending)
        {
            if (Offer(static role => role.skills.TryPrePassiveSkill())) return;
            prePassivePending = false;
        }
        if (RoundType == ERoundType.E_Normal && (Offer(static role => role.skills.TryEsoSkill()) || Offer(static role => role.skills.TryCastSkillEx()))) return;
        GiveTurn();
    }

    /// <summary>True when a chase may be possible: enough hits or a thrown target, and no hit that is about to land.</summary>
    bool CanChase =>
        (Math.Max(blue.ComboCount, red.ComboCount) >= RoleTarget.HitsForTen || actorOrder.Exists(static role => role.state.Attach != OneStateEnum.E_None))
        && !actorOrder.Exists(static role => role.attack.BlocksChases);

    void GiveTurn()
    {
        currentActor ??= NextActor();
        if (currentActor == null) return;
        if (!currentActor.IsDead) currentActor.skills.OnSkill();
        else if (!currentActor.IsDeathDone && !currentActor.Team.HasLive) return;   // the last fighter of a side may still be revived
        currentActor = null;
    }

    /// <summary>Offers an action to the fighters in order until one of them takes it.</summary>
    bool Offer(Predicate<RoleBase> chance) => actorOrder.Exists(chance);

    /// <summary>Lays the buffs of the map's entries on both sides.</summary>
    void ApplyMapEntryBuffs()
    {
        foreach (uint id in setup.mapEntries)
        {
            if (TableResMgr.GetRecordById<ResMapEntryData>(id) is not { data.camp: CampType.E_BLUE or CampType.E_RED } entry) continue;
            BattleTeam team = GetTeam(entry.data.camp);
            foreach (SkillBuffGroup group in entry.buffgroup.Where(group => group.id != 0))
            {
                if (group.id == BuffIds.EnergyRate)
                {
                    team.energyRate += group.buff_value * .01f;
                    continue;
                }
                foreach (RoleBase role in team.roles.ToArray()) role.buffs.AddBuff(role, null, group.id, group);
            }
        }
    }
}
