namespace Qelmarch.Game;

// What a side decides. Enemies always use their ultimates as soon as they can pay, ours when the player says so.
public sealed partial class BattleSys
{
    /// <summary>Whoever sees through them waits so many rounds for the player to say when; then he does it himself.</summary>
    const int Patience = 2;

    /// <summary>Our ultimates are used for the player.</summary>
    public bool IsAuto { get; set; }

    /// <summary>Whom the player has picked. Whoever falls is no longer it, even if he gets up again.</summary>
    public RoleBase? SelectedTarget { get; private set; }

    /// <summary>He has done so at least once.</summary>
    internal bool HasAimed { get; private set; }

    /// <summary>The player calls for it. False: he can't, or his side can't pay.</summary>
    public bool UseUltimate(RoleBase role)
    {
        bool wasHeld = HasHeldBack;
        if (!Begin(role)) return false;
        if (wasHeld) called.Add(role);
        return true;
    }

    bool Begin(RoleBase role)
    {
        if (batState != BattleState.E_Update || !role.skills.CanReadyEsoSkill(role.Team.TotalEnergy)) return false;
        SpendEnergy(role.camp, (int)role.skills.GetSkillEnergy());
        called.Remove(role);
        role.skills.UseEstoericSkill();
        hasBurst |= role.camp == CampType.E_BLUE;
        return true;
    }

    /// <summary>Who over there begins the next round with his ultimate, as far as one can see by now.</summary>
    internal RoleBase? Threat
    {
        get
        {
            int energy = red.EnergyAfter((Round + 1) * EnergyOfRound);
            foreach (RoleBase role in red.roles)
                if (role is { IsDead: false, skills: { RoundsToUltimate: <= 1, IsAtUltimate: false }, buffs.Silence: null }
                    && role.skills.GetSkillEnergy() is > 0 and var price && price <= energy) return role;
            return null;
        }
    }

    /// <summary>Everybody of ours goes for him where he can choose. Null: as they like.</summary>
    public void SelectTarget(RoleBase? role)
    {
        if (role is { IsDead: true } or { IsEnemy: false }) role = null;
        if (role == SelectedTarget) return;
        SelectedTarget = role;
        HasAimed |= role != null;
        foreach (RoleBase one in blue.roles) one.target.ChoosedTarget = role;
        scene.ShowTarget(role);
    }

    void UseUltimates()
    {
        if (RoundType != ERoundType.E_Normal) return;
        if (!isGaping) foreach (RoleBase role in red.roles) Begin(role);
        if (!IsAuto) return;
        // Whoever can silence them needs the energy more than all others: for whoever over there gathers himself, and not before it lasts until then.
        RoleBase? threat = null;
        int rounds = 0;
        foreach (RoleBase role in red.roles)   // in every frame: no closures
            if (!role.IsDead && role.skills.GetEsoEnterCD() > 0 && (threat == null || role.skills.RoundsToUltimate < rounds))
                (threat, rounds) = (role, role.skills.RoundsToUltimate);
        if (rounds <= 1)
            foreach (RoleBase role in blue.roles)
                if (role.skills is { CanSilence: true, FoilsFrom: 0 } && Begin(role) && SelectedTarget == null) role.target.ChoosedTarget = threat;
        // The others leave whoever sees through them what he needs.
        int saved = 0;
        foreach (RoleBase role in blue.roles)
            if (!role.IsDead && role.skills is { FoilsFrom: > 0, RoundsToUltimate: 0 } && (int)role.skills.GetSkillEnergy() is var price)
                saved = saved == 0 ? price : Math.Min(saved, price);
        foreach (RoleBase role in blue.roles)
            if (role.skills is { CanSilence: false, FoilsFrom: 0 } ? role.skills.CanReadyEsoSkill(blue.TotalEnergy - saved)
                : role.skills.Foils && Round >= role.skills.FoilsFrom + Patience) Begin(role);
    }
}
