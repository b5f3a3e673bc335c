using Qelmarch.Engine;
using Qelmarch.Game;
using Qelmarch.Game.Account;
using Qelmarch.Game.Tables;

namespace Qelmarch.Bench;

/// <param name="Life">What was left of the team's, on average.</param>
public readonly record struct Outcome(int Wins, double Rounds, double Life);

/// <summary>Fights of the account's team by the rules alone, as many as it takes to know how they usually go.</summary>
static class Arena
{
    public const int Fights = 20;

    /// <summary>Against somebody of the current map, in one line-up after the other.</summary>
    /// <param name="level">0: that of the map.</param>
    public static Outcome Fight(BattleType type, ResMonsterData monster, uint task = 0, uint level = 0)
    {
        uint map = MapSceneSys.Instance.mapid;
        int wins = 0;
        double rounds = 0, life = 0;
        for (int i = 0; i < Fights; i++)
        {
            BattleUISys.Instance.StartBattle(type, monster.data.id, monster, task, level);
            PlainPlayer.LineUp(i);
            BattleSys battle = Play(type, map, TableResMgr.GetRecordById<ResMapData>(map)?.data.dam_rate ?? 1);
            if (battle.IsWin) wins++;
            rounds += battle.Round;
            life += battle.GetTeam(CampType.E_BLUE).roles.Average(static role => role.data.hpRate);
        }
        return new(wins, rounds / Fights, life / Fights);
    }

    /// <summary>One fight against whoever was laid out.</summary>
    public static BattleSys Play(BattleType type, uint map = 0, float damageRate = 1)
    {
        BattleUISys screen = BattleUISys.Instance;
        screen.BuildSelfTeam();
        BattleSys battle = BattleSys.Create(new()
        {
            type = type, mapId = map, blue = screen.selfTeam, red = screen.enemyTeam, enemyDamageRate = damageRate > 0 ? damageRate : 1,
        })!;
        battle.IsAuto = true;
        battle.StartFight();
        while (battle.batState != BattleState.E_Over) battle.Tick();
        return battle;
    }
}
