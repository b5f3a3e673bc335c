namespace Qelmarch.Game;

// Year monsters, which come at certain hours during their festival.
public sealed partial class MapSceneSys
{
    /// <summary>Hours at which the maps of the year monsters are drawn.</summary>
    public static readonly int[] Times = [0, 12];

    /// <summary>Number of maps that can have a year monster at the same time.</summary>
    const int MaxMaps = 25;

    /// <summary>Draws the maps of the year monsters when one of their hours comes, and clears them after the festival.</summary>
    public void TriggerYearmonster(int hour)
    {
        CNetSys account = CNetSys.Instance;
        if (!account.CheckIsInSwapActivity())
        {
            account.CleanYearMonster();
            gridMapMgr?.mapData?.CleanYearMonster();
        }
        else if (Times.Contains(hour))
        {
            account.SetYearMonsterMap(DrawMaps());
            Notify.Event.Fire(GameMsgID.E_SpawnYearMonster);
        }
    }

    /// <summary>Clears year monsters when the festival ended while the game was closed.</summary>
    static void ClearEndedFestival()
    {
        if (!CNetSys.Instance.CheckIsInSwapActivity()) CNetSys.Instance.CleanYearMonster();
    }

    /// <summary>Draws maps for year monsters among those that the player has reached.</summary>
    static List<ResMapData> DrawMaps()
    {
        List<ResMapData> maps = [.. TableResMgr.All<ResMapData>().Where(static map => map.data.year_monster && CNetSys.Instance.IsMapUnlocked(map.data.id))];
        while (maps.Count > MaxMaps) maps.RemoveAt(Chance.Whole(0, maps.Count));
        return maps;
    }
}
