namespace Qelmarch.Game;

// Ultimates. The side pays for one; then it waits until the fighters are idle.
public sealed partial class RoleSkill
{
    SkillInstance? Ultimate => esoteric.FirstOrDefault();

    public uint GetSkillEnergy() => Ultimate is { } skill ? (uint)(role.data.EsoEnergyRate * skill.row.data.need_energy) : 0;
    public int GetEsoSkillCD() => Ultimate?.cd ?? 0;
    /// <summary>First rounds of a fight in which the ultimate can't be used yet.</summary>
    public int GetEsoEnterCD() => (int?)Ultimate?.row.data.entry_cd ?? 0;

    public bool CanReadyEsoSkill(int energy) =>
        !role.IsDead && Ultimate is { IsInCD: false, IsEsoReady: false, SkillUsing: false } && energy >= GetSkillEnergy();

    /// <summary>Makes the ultimate ready. The caller pays the energy.</summary>
    public void UseEstoericSkill()
    {
        if (Ultimate is not { SkillUsing: false, IsEsoReady: false, IsInCD: false } skill) return;
        skill.IsEsoReady = true;
        skill.BeginCD();
    }

    /// <summary>Cancels an ultimate that is ready but not cast yet.</summary>
    public void BreakUltimate()
    {
        if (Ultimate is not { IsEsoReady: true } skill) return;
        skill.IsEsoReady = false;
        skill.BeginCD();
    }

    /// <summary>Changes the cool-down of the ultimate by some rounds, also the one that is running.</summary>
    public void SetEsoSkillCDTime(int rounds)
    {
        if (Ultimate is not { } skill) return;
        skill.skillCDTimeEx += rounds;
        if (skill.cd > 0) skill.SetCD(skill.cd + rounds);
    }

    public void ClearEsoSkillCD() => Ultimate?.SetCD(0);
}
