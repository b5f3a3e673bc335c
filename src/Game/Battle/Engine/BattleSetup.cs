namespace Qelmarch.Game;

/// <summary>All that the rules know of a fight. Whatever starts the fight fills it in.</summary>
public class BattleSetup
{
    public BattleType type;
    /// <summary>Seed of the random numbers: with the same line-ups it gives the same fight.</summary>
    public ulong seed;
    public CSTeam blue = new(), red = new();
    /// <summary>Map that is shown behind the fighters; 0 for none.</summary>
    public uint mapId;
    /// <summary>Number of the fought monster on its map; 0 when there is none.</summary>
    public uint instanceId;
    /// <summary>Entries of the map whose buffs both sides get.</summary>
    public IReadOnlyList<uint> mapEntries = [];
    /// <summary>Multiplies the damage of enemies.</summary>
    public float enemyDamageRate = 1;
    /// <summary>Health for each loss of which the enemies give a reward; 0 when only a win is rewarded.</summary>
    public long rewardStep;

    /// <summary>Removes fighters whom the rules can't use, and logs why.</summary>
    internal void LeaveOutInvalid()
    {
        LeaveOutInvalid(blue, CampType.E_BLUE);
        LeaveOutInvalid(red, CampType.E_RED);
    }

    static void LeaveOutInvalid(CSTeam team, CampType camp)
    {
        List<CSTeamOne> valid = [];
        foreach (CSTeamOne fighter in team.team_hero)
        {
            if (FaultOf(fighter, valid) is { } fault) Log.Warning($"{fighter.id} doesn't fight for {camp}: {fault}.");
            else valid.Add(fighter);
        }
        team.team_hero = valid;
    }

    /// <summary>Says why a fighter can't join the others of the side; null when there is no reason.</summary>
    static string? FaultOf(CSTeamOne fighter, List<CSTeamOne> others)
    {
        if (TableResMgr.GetRecordById<ResHeroData>(fighter.id) == null) return "there is no such hero";
        if (TableResMgr.GetRecordById<TabMonsterAttrData>(fighter.hero.level) == null) return $"there is no level {fighter.hero.level}";
        if (fighter.station is < 0 or >= BattleField.Stations) return $"there is no station {fighter.station}";
        return others.Exists(other => other.station == fighter.station) ? $"station {fighter.station} is taken" : null;
    }
}
