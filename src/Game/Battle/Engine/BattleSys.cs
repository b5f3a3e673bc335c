namespace Qelmarch.Game;

/// <summary>
/// A fight. It runs by itself in steps of its own time, whether anybody looks or not: with the same seed it is the same fight
/// again. The player can only pay for an ultimate, pick a target, or run.
/// </summary>
public sealed partial class BattleSys
{
    /// <summary>Seconds of the fight in one step.</summary>
    public const float Step = 1 / 60f;
    const float BeforeFight = .2f, AfterFight = 1;

    public readonly BattleSetup setup;
    internal readonly SkillEvtMgr timeline;

    readonly BattleTeam blue = new(CampType.E_BLUE), red = new(CampType.E_RED);
    /// <summary>Everybody who came, in the order of coming.</summary>
    readonly List<RoleBase> everybody = [];
    readonly List<RoleBase> actorOrder = [];
    double stateTime;
    float due;
    /// <summary>Its own chances: whatever else happens in the game, the fight goes on as it would have.</summary>
    ulong luck;

    /// <summary>Set before it begins.</summary>
    public IBattleScene scene { get; internal set; }
    /// <summary>All its chances follow from it. With that of another fight, set before it begins, the same people fight the same way again.</summary>
    public ulong Seed { get; set => field = luck = value; }
    public BattleState batState { get; private set; }
    /// <summary>Seconds since it began.</summary>
    public double Now { get; private set; }
    public BattleEnd Outcome { get; private set; }
    public bool IsWin => Outcome == BattleEnd.Won;
    /// <summary>It was broken off.</summary>
    public bool quitFlag => Outcome is BattleEnd.Fled or BattleEnd.StoodStill;

    public BattleTeam GetTeam(CampType camp) => camp == CampType.E_BLUE ? blue : red;
    /// <summary>How hard somebody strikes in this place.</summary>
    public float DamageRate(RoleBase role) => role.IsEnemy && setup.enemyDamageRate > 0 ? setup.enemyDamageRate : 1;

    /// <summary>Lets so much time pass, in whole steps.</summary>
    public void Advance(float seconds)
    {
        due += seconds;
        for (; due >= Step; due -= Step) Tick();
    }

    /// <summary>One step.</summary>
    public void Tick()
    {
        if (batState is not (BattleState.E_None or BattleState.E_Over)) OnOwnLuck(static battle => battle.Run());
    }

    void OnOwnLuck(Action<BattleSys> act)
    {
        ulong outside = Chance.State;
        Chance.Seed(luck);
        try { act(this); }
        finally
        {
            luck = Chance.State;
            Chance.Seed(outside);
        }
    }

    void Run()
    {
        Now += Step;
        CheckEnd();
        EndIfStuck();
        switch (batState)
        {
            case BattleState.E_Ready:
                Enter(BattleState.E_Start);
                break;
            case BattleState.E_Start when Now >= stateTime + BeforeFight:
                Enter(BattleState.E_Update);
                NextHalfRound();
                break;
            case BattleState.E_Update:
                TakeTurns();
                break;
            case BattleState.E_Result when Now >= stateTime + AfterFight:
                Enter(BattleState.E_Over);
                scene.OnBattleOver(IsWin, quitFlag);
                return;
        }
        timeline.Update();
        foreach (RoleBase role in everybody) role.Update();
    }

    /// <summary>The player runs.</summary>
    public void ForceDefeat()
    {
        if (batState is not (BattleState.E_Result or BattleState.E_Over)) End(BattleEnd.Fled);
    }

    /// <summary>Whoever falls last together with the other side has lost as well.</summary>
    void CheckEnd()
    {
        if (batState == BattleState.E_Update && (blue.AllDead || red.AllDead)) End(blue.AllDead ? BattleEnd.Beaten : BattleEnd.Won);
    }

    void End(BattleEnd how)
    {
        Outcome = how;
        Enter(BattleState.E_Result);
    }

    void Enter(BattleState state) => (batState, stateTime) = (state, Now);
}
