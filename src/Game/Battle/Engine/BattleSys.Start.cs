namespace Qelmarch.Game;

// Setting up the fighters.
public sealed partial class BattleSys
{
    BattleSys(BattleSetup setup, IBattleScene scene)
    {
        (this.setup, this.scene) = (setup, scene);
        timeline = new(this);
    }

    /// <summary>Sets up a fight. Null when a side has no valid fighter.</summary>
    public static BattleSys? Create(BattleSetup setup, IBattleScene? scene = null)
    {
        List<CSTeamOne> ours = ValidFighters(setup.blue, CampType.E_BLUE), theirs = ValidFighters(setup.red, CampType.E_RED);
        if (ours.Count == 0 || theirs.Count == 0)
        {
            Log.Error($"A fight without {(ours.Count == 0 ? "heroes" : "enemies")} doesn't begin.");
            return null;
        }
        var battle = new BattleSys(setup, scene ?? new NoScene());
        battle.Seed = (ulong)Chance.Whole(0, int.MaxValue);
        foreach (CSTeamOne fighter in ours) battle.AddRole(CampType.E_BLUE, fighter);
        foreach (CSTeamOne fighter in theirs) battle.AddRole(CampType.E_RED, fighter);
        battle.SortTurnOrder();
        return battle;
    }

    /// <summary>Valid fighters of a line-up by station. Others are logged and left out.</summary>
    static List<CSTeamOne> ValidFighters(CSTeam team, CampType camp)
    {
        List<CSTeamOne> valid = [];
        foreach (CSTeamOne fighter in team.team_hero)
        {
            if (FaultOf(fighter, valid) is { } fault) Log.Warning($"{fighter.id} doesn't fight for {camp}: {fault}.");
            else valid.Add(fighter);
        }
        valid.Sort(static (a, b) => a.station.CompareTo(b.station));
        return valid;
    }

    /// <summary>Says why a fighter can't join the others of the side; null when there is no reason.</summary>
    static string? FaultOf(CSTeamOne fighter, List<CSTeamOne> others)
    {
        if (TableResMgr.GetRecordById<ResHeroData>(fighter.id) == null) return "there is no such hero";
        if (TableResMgr.GetRecordById<TabMonsterAttrData>(fighter.hero.level) == null) return $"there is no level {fighter.hero.level}";
        if (fighter.station is < 0 or >= BattleField.Stations) return $"there is no station {fighter.station}";
        return others.Exists(other => other.station == fighter.station) ? $"station {fighter.station} is taken" : null;
    }

    void AddRole(CampType camp, CSTeamOne entry)
    {
        var role = new RoleBase(this, camp, entry);
        fighters.Add(role);
        GetTeam(camp).roles.Add(role);
        actorOrder.Add(role);
    }

    /// <summary>Starts the fight once the scene is shown. Later calls do nothing.</summary>
    public void StartFight()
    {
        if (batState != BattleState.E_None) return;
        foreach (RoleBase role in blue.roles.Concat(red.roles))
        {
            Record(role);
            role.skills.PayGongSkill();
        }
        Enter(BattleState.E_Ready);
        OnOwnLuck(static battle =>
        {
            battle.GrantRoundEnergy(CampType.E_BLUE, EnergyOfRound);
            battle.GrantRoundEnergy(CampType.E_RED, EnergyOfRound);
        });
    }
}
