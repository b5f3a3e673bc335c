namespace Qelmarch.Game;

// Year monsters, which come at certain hours during their festival.
public sealed partial class MapSceneSys
{
    /// <summary>Hours at which the maps of the year monsters are drawn.</summary>
    public static readonly int[] Times = [0, 12];

    const int MostMaps = 25;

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
            account.SetYearMonsterMap(DrawYearMaps());
            Notify.Event.Fire(GameMsgID.E_SpawnYearMonster);
        }
    }

    /// <summary>Clears year monsters when the festival ended while the game was closed.</summary>
    static void EnterCheckYearMonster()
    {
        if (!CNetSys.Instance.CheckIsInSwapActivity()) CNetSys.Instance.CleanYearMonster();
    }

    static List<ResMapData> DrawYearMaps()
    {
        List<ResMapData> maps = [.. TableResMgr.All<ResMapData>().Where(static map => map.data.year_monster && CNetSys.Instance.IsMapUnlocked(map.data.id))];
        while (maps.Count > MostMaps) maps.RemoveAt(Chance.Whole(0, maps.Count));
        return maps;
    }
}
