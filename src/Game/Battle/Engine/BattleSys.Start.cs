/*
 * Builds a fight in two steps: Create turns both line-ups into fighters and sorts their turns,
 * then StartFight opens their statistics and grants the first energy.
 */
namespace Qelmarch.Game;

// Setting up the fighters.
public sealed partial class BattleSys
{
    BattleSys(BattleSetup setup, IBattleScene scene)
    {
        (this.setup, this.scene, Luck) = (setup, scene, new(setup.seed));
        timeline = new(this);
    }

    /// <summary>Sets up a fight. Null when a side has no fighter.</summary>
    public static BattleSys? Create(BattleSetup setup, IBattleScene? scene = null)
    {
        bool hasHeroes = setup.blue.team_hero.Count > 0;
        if (!hasHeroes || setup.red.team_hero.Count == 0)
        {
            // When both sides are empty, only the heroes are named.
            Log.Error($"A fight without {(hasHeroes ? "enemies" : "heroes")} doesn't begin.");
            return null;
        }
        var battle = new BattleSys(setup, scene ?? new NoScene());
        foreach (CSTeamOne fighter in setup.blue.ByStation) battle.AddRole(CampType.E_BLUE, fighter);
        foreach (CSTeamOne fighter in setup.red.ByStation) battle.AddRole(CampType.E_RED, fighter);
        // Needs all fighters in place, since it compares their speeds across both sides.
        battle.SortTurnOrder();
        return battle;
    }

    /// <summary>
    /// Puts one RoleBase into three lists; RemoveActor later takes it out of actorOrder alone.
    /// </summary>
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
        // Record appends on first request, so this loop sets the order of battleData.
        foreach (RoleBase role in blue.roles.Concat(red.roles)) Record(role);
        Enter(BattleState.E_Ready);
        // Equals the amount BeginRound grants for round 1 (1 * 20).
        GrantRoundEnergy(CampType.E_BLUE, EnergyOfRound);
        GrantRoundEnergy(CampType.E_RED, EnergyOfRound);
    }
}
