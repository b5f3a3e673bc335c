using Qelmarch.Engine;
using Qelmarch.Game;
using Qelmarch.Game.Account;
using Qelmarch.Game.Tables;

namespace Qelmarch.Bench;

/// <summary>What came of twenty fights of the plain player against the same people, in five line-ups: averages but for the wins.</summary>
sealed record Trial(int Wins, double Rounds, double Life, double Wounds)
{
    const int Fights = 20;

    static BattleUISys Screen => BattleUISys.Instance;

    /// <param name="layOut">Lays out the enemies, anew for each fight.</param>
    /// <param name="map">0: a fight that the map has nothing to do with.</param>
    /// <param name="picks">He says whom all shall hit.</param>
    public static Trial Of(BattleType type, Action layOut, uint map = 0, bool picks = false)
    {
        int wins = 0;
        double rounds = 0, life = 0, wounds = 0;
        for (int i = 0; i < Fights; i++)
        {
            layOut();
            PlainPlayer.LineUp(i);
            BattleSys battle = Fight(type, map, picks);
            if (battle.IsWin) wins++;
            rounds += battle.Round;
            life += battle.GetTeam(CampType.E_BLUE).roles.Average(static role => role.data.hpRate);
            wounds += battle.GetTeam(CampType.E_RED).roles.Average(static role => (double)role.data.subHpRate);
        }
        return new(wins, rounds / Fights, life / Fights, wounds / Fights);
    }

    /// <summary>Somebody who waits in a play mode, at a level of his own.</summary>
    public static Trial Of(BattleType type, uint id, uint monster, uint level) =>
        Of(type, () => Screen.StartBattle(type, id, TableResMgr.GetRecordById<ResMonsterData>(monster)!, 0, level));

    /// <summary>Somebody who stands on the current map.</summary>
    public static Trial OnMap(BattleType type, ResMonsterData monster) => Of(type, () => Screen.StartBattle(type, monster), MapSceneSys.Instance.mapid);

    /// <summary>Against whoever is laid out.</summary>
    public static BattleSys Fight(BattleType type, uint map = 0, bool picks = false) =>
        Screen.FightUnseen(
            new() { type = type, mapId = map, enemyDamageRate = TableResMgr.GetRecordById<ResMapData>(map)?.data.dam_rate ?? 1 },
            battle =>
            {
                if (picks) battle.SelectTarget(MostUrgent(battle.GetTeam(CampType.E_RED)));
            })!;

    /// <summary>Whoever holds the others together; then one after the other, as they soonest fall.</summary>
    static RoleBase? MostUrgent(BattleTeam team) => team.teamSkill?.role ?? team.LiveRoles().MinBy(static role => role.data.mHp);

    public override string ToString() => $"{Wins,2} in {Rounds,4:0.0} {Life,4:0%}";
}
