using Qelmarch.Engine;
using Qelmarch.Game;

namespace Qelmarch.Bench;

/// <summary>Result of twenty fights against the same enemies in five line-ups: the wins, and averages of the rounds and of both sides' health.</summary>
/// <param name="Health">Share of their health that the heroes have left.</param>
/// <param name="Wounds">Share of their health that the enemies have lost.</param>
sealed record Trial(int Wins, double Rounds, double Health, double Wounds)
{
    public const int Fights = 20;

    /// <param name="layOut">Lays out the enemies, anew for each fight.</param>
    /// <param name="aims">True when the player picks targets; otherwise automatic play does everything.</param>
    public static Trial Of(BattleType type, Action layOut, bool aims = false)
    {
        BattleSys[] battles = FightAll(Enumerable.Range(0, Fights).Select(i =>
        {
            layOut();
            PlainPlayer.LineUp(i);
            return Prepare(type);
        }), aims);
        return new(battles.Count(static battle => battle.IsWin), battles.Average(static battle => battle.Round),
            battles.Average(static battle => battle.GetTeam(CampType.E_BLUE).roles.Average(static role => role.data.hpRate)),
            battles.Average(static battle => battle.GetTeam(CampType.E_RED).roles.Average(static role => (double)role.data.subHpRate)));
    }

    /// <summary>Prepares a fight with the enemies that are laid out.</summary>
    public static BattlePlan Prepare(BattleType type)
    {
        BattleUISys screen = BattleUISys.Instance;
        screen.BuildSelfTeam();
        BattlePlan plan = BattlePlan.Make(type, screen.enemyTeam.team_hero[0].batId, 0, 0);
        (plan.blue, plan.red) = (screen.selfTeam, screen.enemyTeam);
        plan.PrepareFighters();
        return plan;
    }

    /// <summary>Prepares fights one after the other, and then fights them on all cores, without a screen.</summary>
    public static BattleSys[] FightAll(IEnumerable<BattlePlan> plans, bool aims) =>
        [.. plans.ToArray().AsParallel().AsOrdered().Select(plan => Fight(plan, aims))];

    static BattleSys Fight(BattlePlan plan, bool aims)
    {
        BattleSys battle = BattleSys.Create(plan)!;
        battle.IsAuto = true;
        battle.StartFight();
        while (battle.batState != BattleState.E_Over)
        {
            if (aims) battle.SelectTarget(FirstTarget(battle.GetTeam(CampType.E_RED)));
            battle.Tick();
        }
        return battle;
    }

    /// <summary>Bearer of the team skill, or else the enemy with the least health.</summary>
    static RoleBase? FirstTarget(BattleTeam enemies) => enemies.teamSkill?.role ?? enemies.LiveRoles().MinBy(static enemy => enemy.data.mHp);
}
