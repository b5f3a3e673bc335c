namespace Qelmarch.Game;

/// <summary>One side of a running fight, with the energy that its ultimates are paid from.</summary>
public sealed class BattleTeam(CampType camp)
{
    public const int MostEnergy = 100;

    public readonly CampType camp = camp;
    /// <summary>Everybody who came, the fallen too; the quickest first.</summary>
    public readonly List<RoleBase> roles = [];
    /// <summary>The ward that holds for the whole side. There is only one at a time.</summary>
    public SkillInstance? teamSkill;
    /// <summary>Who has ended the last one while its bearer stood.</summary>
    public RoleBase? foiler;
    /// <summary>Who has ended the first of them, or felled its bearer while others still stood.</summary>
    internal (RoleBase By, RoleBase? Felled)? FirstFoiler { get; set; }
    /// <summary>Who was the first to fall for good, in which round, and what of theirs he was hit by last.</summary>
    internal (RoleBase Who, int Round, SkillInstance? Blow)? FirstLoss { get; set; }
    /// <summary>How much more energy comes in, as a share.</summary>
    public float energyRate;
    /// <summary>What the next round's grant is multiplied by.</summary>
    public float nextRoundEnergyScale = 1;
    /// <summary>Hits of this round.</summary>
    public int ComboCount;

    /// <summary>How often one has gone on where another had struck, in this round and in the whole fight.</summary>
    public int Hands, AllHands;

    RoleBase? striker;

    /// <summary>Energy earned by deeds; it stays.</summary>
    int earned;
    /// <summary>What the round has granted; the next grant takes its place.</summary>
    int granted;

    /// <summary>The most that it has had at once.</summary>
    public int Peak { get; private set; }

    public int TotalEnergy => Math.Clamp(earned + granted, 0, MostEnergy);
    /// <summary>Nobody has paid for an ultimate in a long time.</summary>
    public bool IsBrimming => TotalEnergy == MostEnergy;

    public void AddEnergy(float amount)
    {
        earned = Math.Clamp(earned + (int)((energyRate + 1) * amount), 0, MostEnergy - granted);
        Peak = Math.Max(Peak, TotalEnergy);
    }

    /// <summary>What it will have, and may be more, when it is granted so much.</summary>
    internal int EnergyAfter(int grant) => earned + Math.Clamp((int)(nextRoundEnergyScale * (energyRate + 1) * grant), 0, MostEnergy - earned);

    public void GrantRoundEnergy(int amount)
    {
        granted = EnergyAfter(amount) - earned;
        nextRoundEnergyScale = 1;
        Peak = Math.Max(Peak, TotalEnergy);
    }

    /// <summary>What was earned goes first.</summary>
    public void SpendEnergy(int amount)
    {
        int fromEarned = Math.Min(amount, earned);
        earned -= fromEarned;
        granted = Math.Max(granted - (amount - fromEarned), 0);
    }

    internal void NoteCast(SkillInstance skill)
    {
        if (skill.skillType == SkillTypeEnum.E_Chase && skill.role != striker) (Hands, AllHands) = (Hands + 1, AllHands + 1);
        striker = skill.role;
    }

    public bool HasLive => roles.Exists(static role => !role.IsDead);
    public bool AllDead => roles.TrueForAll(static role => role.IsDeathDone);
    /// <summary>Everybody who hasn't fallen, the slowest first.</summary>
    public List<RoleBase> LiveRoles()
    {
        var live = roles.FindAll(static role => !role.IsDead);
        live.Reverse();
        return live;
    }

    public int CountLive(SexEnum sex) => roles.Count(role => !role.IsDeathDone && role.sex == sex);
    public int SumBuffCount(uint buffId) => roles.Sum(role => role.buffs.Getnum(buffId));
}
