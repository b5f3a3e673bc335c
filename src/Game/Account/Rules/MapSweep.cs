namespace Qelmarch.Game;

/// <summary>Rewards of maps that are swept instead of played.</summary>
static class MapSweep
{
    /// <summary>Adds what the sweep monsters of a map bring.</summary>
    /// <param name="rounds">How often the ordinary and the elite monsters are beaten.</param>
    /// <param name="bosses">How often the boss is beaten.</param>
    /// <param name="level">Lowest level in the line-up. Far above the map's level it brings less experience.</param>
    public static void Add(Spoils won, uint mapId, int rounds, int bosses, uint level)
    {
        if (rounds <= 0 && bosses <= 0 || TableResMgr.GetRecordById<ResMapData>(mapId)?.data is not { } map) return;
        Spoils here = new();
        Fight(map.sweep_normal_id, map.sweep_normal_num, rounds);
        Fight(map.sweep_elite_id, map.sweep_elite_num, rounds);
        Fight(map.sweep_boss_id, 1, bosses);
        won.Add(here.Items).Add(Calculator.CalExpAttenuate(here.Exp, mapId, level), here.Gold);

        void Fight(uint monster, int each, int times)
        {
            if (monster == 0 || each < 0) return;
            for (int i = times * Math.Max(each, 1); i > 0; i--) here.Add(GameUtil.GetMapBattleRewards(mapId, monster, false));
        }
    }
}
