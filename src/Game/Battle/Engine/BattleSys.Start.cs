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
        List<CSTeamOne> ours = Sound(setup.blue, CampType.E_BLUE), theirs = Sound(setup.red, CampType.E_RED);
        if (ours.Count == 0 || theirs.Count == 0)
        {
            Log.Error($"A fight without {(ours.Count == 0 ? "heroes" : "enemies")} doesn't begin.");
            return null;
        }
        var battle = new BattleSys(setup, scene ?? new NoScene());
        battle.Seed = (ulong)Chance.Whole(0, int.MaxValue);
        foreach (CSTeamOne one in ours) battle.AddRole(CampType.E_BLUE, one);
        foreach (CSTeamOne one in theirs) battle.AddRole(CampType.E_RED, one);
        battle.SortTurnOrder();
        return battle;
    }

    /// <summary>Valid fighters of a line-up by station. Others are logged and left out.</summary>
    static List<CSTeamOne> Sound(CSTeam team, CampType camp)
    {
        List<CSTeamOne> sound = [];
        foreach (CSTeamOne one in team.team_hero)
        {
            string? fault =
                TableResMgr.GetRecordById<ResHeroData>(one.id) == null ? "there is no such hero"
                : TableResMgr.GetRecordById<TabMonsterAttrData>(one.hero.level) == null ? $"there is no level {one.hero.level}"
                : one.station is < 0 or >= BattleField.Stations ? $"there is no station {one.station}"
                : sound.Exists(other => other.station == one.station) ? $"station {one.station} is taken"
                : null;
            if (fault == null) sound.Add(one);
            else Log.Warning($"{one.id} doesn't fight for {camp}: {fault}.");
        }
        sound.Sort(static (a, b) => a.station.CompareTo(b.station));
        return sound;
    }

    void AddRole(CampType camp, CSTeamOne entry)
    {
        var role = new RoleBase(this, camp, entry);
        everybody.Add(role);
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
