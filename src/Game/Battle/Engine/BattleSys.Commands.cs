namespace Qelmarch.Game;

// Ultimates, and the target that the player picks.
public sealed partial class BattleSys
{
    /// <summary>True when heroes use their ultimates as soon as their side can pay for them.</summary>
    public bool IsAuto { get; set; }

    /// <summary>Enemy that the player has picked; null when none is picked or it has fallen.</summary>
    public RoleBase? SelectedTarget { get; private set; }

    /// <summary>Pays for a fighter's ultimate and makes it ready. False when it can't be used now or costs too much.</summary>
    public bool UseUltimate(RoleBase role)
    {
        if (batState != BattleState.E_Update || !role.skills.CanReadyEsoSkill(role.Team.TotalEnergy)) return false;
        SpendEnergy(role.camp, (int)role.skills.GetSkillEnergy());
        role.skills.UseEstoericSkill();
        return true;
    }

    /// <summary>Sends all heroes to one enemy where their skills let them choose; null lets each of them choose.</summary>
    public void SelectTarget(RoleBase? role)
    {
        if (role is { IsDead: true } or { IsEnemy: false }) role = null;
        if (role == SelectedTarget) return;
        SelectedTarget = role;
        foreach (RoleBase hero in blue.roles) hero.target.ChoosedTarget = role;
        scene.ShowTarget(role);
    }

    void UseUltimates()
    {
        if (RoundType != ERoundType.E_Normal) return;
        foreach (RoleBase enemy in red.roles) UseUltimate(enemy);
        if (!IsAuto) return;
        foreach (RoleBase hero in blue.roles) UseUltimate(hero);
    }
}
