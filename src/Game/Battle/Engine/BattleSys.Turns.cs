namespace Qelmarch.Game;

// What happens between two turns, in this order. Whatever is taken up ends the step.
public sealed partial class BattleSys
{
    bool mapEntryPending = true, batReadyPending = true, prePassivePending = true;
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

    /// <summary>There is something to follow up, and no blow still on its way.</summary>
    bool CanChase =>
        (Math.Max(blue.ComboCount, red.ComboCount) >= RoleTarget.HitsForTen || actorOrder.Exists(static role => role.state.Attach != OneStateEnum.E_None))
        && !actorOrder.Exists(static role => role.attack.BlocksChases);

    void GiveTurn()
    {
        currentActor ??= NextActor();
        if (currentActor == null) return;
        if (!currentActor.IsDead) currentActor.skills.OnSkill();
        else if (!currentActor.IsDeathDone && !currentActor.Team.HasLive) return;   // the last of his side may still get up
        currentActor = null;
    }

    /// <summary>The first who takes the chance has it. Whoever doesn't take it leaves everything as it is.</summary>
    bool Offer(Predicate<RoleBase> chance) => actorOrder.Exists(chance);

    /// <summary>What the map itself does to both sides.</summary>
    void ApplyMapEntryBuffs()
    {
        if (setup.type.IsOfMode()) return;
        foreach (uint id in CNetSys.Instance.GetMapEntry(setup.mapId))
        {
            if (TableResMgr.GetRecordById<ResMapEntryData>(id) is not { data.camp: CampType.E_BLUE or CampType.E_RED } entry) continue;
            BattleTeam team = GetTeam(entry.data.camp);
            foreach (SkillBuffGroup group in entry.buffgroup.Where(group => group.id != 0))
                if (group.id == BuffIds.EnergyRate) team.energyRate += group.buff_value * .01f;
                else foreach (RoleBase role in team.roles.ToArray()) role.buffs.AddBuff(role, null, group.id, group, 0);
        }
    }
}
