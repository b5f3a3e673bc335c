namespace Qelmarch.Game;

/// <summary>
/// Rules of one fight. It runs in fixed steps, with or without a screen, and goes the same way again with the same seed. It knows only
/// its setup, so several fights can run at once on different threads. The player can use ultimates, pick a target and flee.
/// </summary>
public sealed partial class BattleSys
{
    /// <summary>Seconds of the fight in one step.</summary>
    public const float Step = 1 / 60f;
    /// <summary>Seconds until the first round begins.</summary>
    const float BeforeFight = .2f;
    /// <summary>Seconds from the decision until the result is shown. The winners cheer meanwhile.</summary>
    const float AfterFight = 1;

    public readonly BattleSetup setup;
    internal readonly SkillEvtMgr timeline;

    readonly BattleTeam blue = new(CampType.E_BLUE), red = new(CampType.E_RED);
    /// <summary>All fighters in the order in which they were added.</summary>
    readonly List<RoleBase> fighters = [];
    /// <summary>Fighters who haven't fallen for good, in the order of their turns.</summary>
    readonly List<RoleBase> actorOrder = [];
    double stateBegan;
    /// <summary>Seconds that have passed but aren't run yet; less than a step.</summary>
    float secondsDue;

    /// <summary>Shows the fight. Set before it begins.</summary>
    public IBattleScene scene { get; internal set; }
    /// <summary>Random numbers of this fight alone. Their first state is `setup.seed`.</summary>
    internal Luck Luck { get; }
    public BattleState batState { get; private set; }
    /// <summary>Seconds of the fight's own time since it began.</summary>
    public double Now { get; private set; }
    public BattleEnd Outcome { get; private set; }
    public bool IsWin => Outcome == BattleEnd.Won;
    /// <summary>True when the fight was broken off.</summary>
    public bool quitFlag => Outcome is BattleEnd.Fled or BattleEnd.StoodStill;

    /// <summary>What the fight costs, and the health that it has left until now.</summary>
    public BattleResult Result => new()
    {
        IsWin = IsWin,
        HasGivenUp = quitFlag,
        QiPayers = [.. blue.roles.Where(static role => role.skills.HasArtSkill).Select(static role => role.resId)],
        Heroes = StateOf(blue),
        Enemies = StateOf(red),
    };

    static List<FighterState> StateOf(BattleTeam team) =>
        team.roles.ConvertAll(static role => new FighterState(role.resId, role.longId, role.data.mHp, role.data.CurrentMaxhp));

    public BattleTeam GetTeam(CampType camp) => camp == CampType.E_BLUE ? blue : red;
    /// <summary>Damage factor of a fighter on this map.</summary>
    public float DamageRate(RoleBase role) => role.IsEnemy && setup.enemyDamageRate > 0 ? setup.enemyDamageRate : 1;

    /// <summary>Runs the whole steps that fit into the passed seconds.</summary>
    public void Advance(float seconds)
    {
        secondsDue += seconds;
        for (; secondsDue >= Step; secondsDue -= Step) Tick();
    }

    /// <summary>Runs one step.</summary>
    public void Tick()
    {
        if (batState is BattleState.E_None or BattleState.E_Over) return;
        Now += Step;
        CheckEnd();
        EndIfStuck();
        switch (batState)
        {
            case BattleState.E_Ready:
                Enter(BattleState.E_Start);
                break;
            case BattleState.E_Start when Now >= stateBegan + BeforeFight:
                Enter(BattleState.E_Update);
                NextHalfRound();
                break;
            case BattleState.E_Update:
                TakeTurns();
                break;
            case BattleState.E_Result when Now >= stateBegan + AfterFight:
                Enter(BattleState.E_Over);
                scene.OnBattleOver(IsWin, quitFlag);
                return;
        }
        timeline.Update();
        foreach (RoleBase role in fighters) role.Update();
    }

    /// <summary>Ends the fight because the player flees.</summary>
    public void ForceDefeat()
    {
        if (batState is not (BattleState.E_Result or BattleState.E_Over)) End(BattleEnd.Fled);
    }

    /// <summary>Ends the fight when a side has fallen. If both have, the player has lost.</summary>
    void CheckEnd()
    {
        if (batState == BattleState.E_Update && (blue.AllDead || red.AllDead)) End(blue.AllDead ? BattleEnd.Beaten : BattleEnd.Won);
    }

    void End(BattleEnd how)
    {
        Outcome = how;
        Enter(BattleState.E_Result);
    }

    void Enter(BattleState state)
    {
        batState = state;
        stateBegan = Now;
    }
}
