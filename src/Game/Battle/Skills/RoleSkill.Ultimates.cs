namespace Qelmarch.Game;

// Ultimates: his side pays for them, and then they wait for the next moment of calm.
public sealed partial class RoleSkill
{
    SkillInstance? Ultimate => esoteric.FirstOrDefault();

    public uint GetSkillEnergy() => Ultimate is { } skill ? (uint)(role.data.EsoEnergyRate * skill.row.data.need_energy) : 0;
    public int GetEsoSkillCD() => Ultimate?.cd ?? 0;
    /// <summary>In how many rounds of a fight he can't use it yet.</summary>
    public int GetEsoEnterCD() => (int?)Ultimate?.row.data.entry_cd ?? 0;

    /// <summary>0: as soon as his side can pay.</summary>
    public int RoundsToUltimate => Ultimate?.RoundsToRest ?? 0;

    /// <summary>His ultimate takes away one that was about to come.</summary>
    public bool CanSilence => Ultimate?.row.data.is_break == true;

    /// <summary>It is paid for, and comes with the next calm, or he is just using it.</summary>
    public bool IsAtUltimate => Ultimate is { IsEsoReady: true } or { SkillUsing: true };

    public bool CanReadyEsoSkill(int energy) => !role.IsDead && !IsAtUltimate && Ultimate is { IsInCD: false } && energy >= GetSkillEnergy();

    /// <summary>He knows what to do about the ward that holds over there: his ultimate ends it.</summary>
    public bool Foils => FoilsFrom > 0 && !role.IsDead && role.battle.Round >= FoilsFrom;
    /// <summary>He doesn't begin a fight with it. 0: he doesn't know.</summary>
    internal int FoilsFrom { get; set; }

    /// <summary>Makes it ready with all that belongs to it. His side has to pay.</summary>
    public void UseEstoericSkill()
    {
        foreach (SkillInstance skill in esoteric)
            if (skill is { SkillUsing: false, IsEsoReady: false, IsInCD: false })
            {
                skill.IsEsoReady = true;
                skill.BeginCD();
            }
    }

    /// <summary>Takes away an ultimate that was about to come.</summary>
    /// <param name="isFar">Also one that he still gathers himself for.</param>
    public void BreakUltimate(bool isFar = false)
    {
        if (!isFar && Ultimate is not { IsEsoReady: true }) return;
        foreach (SkillInstance skill in esoteric.Where(skill => isFar || skill.IsEsoReady))
        {
            skill.IsEsoReady = false;
            skill.BeginCD();
        }
    }

    /// <summary>Changes the pause between two casts, also the one that runs. One that is over stays over.</summary>
    public void SetEsoSkillCDTime(int rounds)
    {
        if (Ultimate is not { } skill) return;
        skill.skillCDTimeEx += rounds;
        if (skill.cd > 0) skill.SetCD(skill.cd + rounds);
    }

    public void ClearEsoSkillCD() => Ultimate?.SetCD(0);
}
