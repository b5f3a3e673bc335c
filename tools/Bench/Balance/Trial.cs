using Qelmarch.Engine;
using Qelmarch.Game;
using Qelmarch.Game.Account;
using Qelmarch.Game.Tables;

namespace Qelmarch.Bench;

/// <summary>What came of twenty fights of the plain player against the same people, in five line-ups: averages but for the wins.</summary>
sealed record Trial(int Wins, double Rounds, double Life, double Wounds, double Held)
{
    public const int Fights = 20;

    /// <param name="layOut">Lays out the enemies, anew for each fight.</param>
    /// <param name="map">0: a fight that the map has nothing to do with.</param>
    /// <param name="thinks">He says whom all shall hit. Whoever is hasty only presses the button that fights by itself.</param>
    public static Trial Of(BattleType type, Action layOut, uint map = 0, bool thinks = false)
    {
        int wins = 0;
        double rounds = 0, life = 0, wounds = 0, held = 0;
        for (int i = 0; i < Fights; i++)
        {
            layOut();
            PlainPlayer.LineUp(i, thinks ? Ward.Against(BattleUISys.Instance.enemyTeam) : null);
            BattleSys battle = Fight(type, map, thinks);
            if (battle.IsWin) wins++;
            rounds += battle.Round;
            held += lastHeld;
            life += battle.GetTeam(CampType.E_BLUE).roles.Average(static role => role.data.hpRate);
            wounds += battle.GetTeam(CampType.E_RED).roles.Average(static role => (double)role.data.subHpRate);
        }
        return new(wins, rounds / Fights, life / Fights, wounds / Fights, held / Fights);
    }

    static int lastHeld;

    /// <summary>Against whoever is laid out.</summary>
    public static BattleSys Fight(BattleType type, uint map = 0, bool thinks = false)
    {
        lastHeld = 0;
        return BattleUISys.Instance.FightUnseen(
            new() { type = type, mapId = map, enemyDamageRate = TableResMgr.GetRecordById<ResMapData>(map)?.data.dam_rate ?? 1 },
            battle =>
            {
                if (battle.GetTeam(CampType.E_RED).teamSkill != null) lastHeld = battle.Round;
                if (thinks) Leader.Lead(battle);
            })!;
    }
}
