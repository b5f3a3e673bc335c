namespace Qelmarch.Game;

/// <summary>One side of a running fight, with the energy that pays for its ultimates.</summary>
public sealed class BattleTeam(CampType camp)
{
    public const int MaxEnergy = 100;

    public readonly CampType camp = camp;
    /// <summary>All fighters of the side, the fallen too; the fastest first.</summary>
    public readonly List<RoleBase> roles = [];
    /// <summary>Team skill in effect; null when there is none.</summary>
    public SkillInstance? teamSkill;
    /// <summary>Share by which all incoming energy is raised.</summary>
    public float energyRate;
    /// <summary>Multiplies the energy of the next round.</summary>
    public float nextRoundEnergyScale = 1;
    /// <summary>Hits of the side in this round.</summary>
    public int ComboCount;

    /// <summary>Energy from hits and buffs. It stays from round to round.</summary>
    int earned;
    /// <summary>Energy of the current round. The next round replaces it.</summary>
    int granted;

    public int TotalEnergy => Math.Clamp(earned + granted, 0, MaxEnergy);

    public void AddEnergy(float amount) => earned = Math.Clamp(earned + (int)((energyRate + 1) * amount), 0, MaxEnergy - granted);

    public void GrantRoundEnergy(int amount)
    {
        int gain = (int)(nextRoundEnergyScale * (energyRate + 1) * amount);
        nextRoundEnergyScale = 1;
        granted = Math.Clamp(gain, 0, MaxEnergy - earned);
    }

    /// <summary>Takes from the earned energy first, then from that of the round.</summary>
    public void SpendEnergy(int amount)
    {
        int fromEarned = Math.Min(amount, earned);
        earned -= fromEarned;
        granted = Math.Max(granted - (amount - fromEarned), 0);
    }

    public bool HasLive => roles.Exists(static role => !role.IsDead);
    /// <summary>True when all fighters have fallen and none of them will be revived.</summary>
    public bool AllDead => roles.TrueForAll(static role => role.IsDeathDone);

    /// <summary>Fighters who are on their feet, the slowest first.</summary>
    public List<RoleBase> LiveRoles()
    {
        var live = roles.FindAll(static role => !role.IsDead);
        live.Reverse();
        return live;
    }

    public int CountLive(SexEnum sex) => roles.Count(role => !role.IsDeathDone && role.sex == sex);
    public int SumBuffCount(uint buffId) => roles.Sum(role => role.buffs.Getnum(buffId));
}
