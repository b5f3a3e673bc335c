using Qelmarch.Engine;
using Qelmarch.Game;
using Qelmarch.Game.Account;
using Qelmarch.Game.Tables;

namespace Qelmarch.Bench;

/// <summary>Result of twenty fights against the same enemies in five line-ups: the wins, and averages of the rounds and of both sides' health.</summary>
/// <param name="Health">Share of their health that the heroes have left.</param>
/// <param name="Wounds">Share of their health that the enemies have lost.</param>
sealed record Trial(int Wins, double Rounds, double Health, double Wounds)
{
    public const int Fights = 20;

    /// <param name="layOut">Lays out the enemies, anew for each fight.</param>
    /// <param name="map">0: a fight that doesn't depend on the map.</param>
    /// <param name="aims">True when the player picks targets; otherwise automatic play does everything.</param>
    public static Trial Of(BattleType type, Action layOut, uint map = 0, bool aims = false)
    {
        int wins = 0;
        double rounds = 0, health = 0, wounds = 0;
        for (int i = 0; i < Fights; i++)
        {
            layOut();
            PlainPlayer.LineUp(i);
            BattleSys battle = Fight(type, map, aims);
            if (battle.IsWin) wins++;
            rounds += battle.Round;
            health += battle.GetTeam(CampType.E_BLUE).roles.Average(static role => role.data.hpRate);
            wounds += battle.GetTeam(CampType.E_RED).roles.Average(static role => (double)role.data.subHpRate);
        }
        return new(wins, rounds / Fights, health / Fights, wounds / Fights);
    }

    /// <summary>Fights the enemies that are laid out, without a screen.</summary>
    public static BattleSys Fight(BattleType type, uint map = 0, bool aims = false)
    {
        BattleUISys screen = BattleUISys.Instance;
        screen.BuildSelfTeam();
        float rate = TableResMgr.GetRecordById<ResMapData>(map)?.data.dam_rate ?? 1;
        BattlePlan plan = BattlePlan.Make(type, screen.enemyTeam.team_hero[0].batId, 0, 0);
        (plan.mapId, plan.enemyDamageRate, plan.blue, plan.red) = (map, rate, screen.selfTeam, screen.enemyTeam);
        plan.PrepareFighters();
        BattleSys battle = BattleSys.Create(plan)!;
        battle.IsAuto = true;
        battle.StartFight();
        CNetSys.Instance.PayForFight(battle.Result);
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
