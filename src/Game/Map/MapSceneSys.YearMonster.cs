namespace Qelmarch.Game;

// The beast of the year's end, which comes and goes with the hours.
public sealed partial class MapSceneSys
{
    /// <summary>The hours at which the beast of the year's end chooses its maps.</summary>
    public static readonly int[] Times = [0, 12];

    const int MostBeasts = 25;

    void OnOnlineTime(int hour)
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

    /// <summary>The festival may have ended while the player was away.</summary>
    static void EnterCheckYearMonster()
    {
        if (!CNetSys.Instance.CheckIsInSwapActivity()) CNetSys.Instance.CleanYearMonster();
    }

    static List<ResMapData> DrawYearMaps()
    {
        List<ResMapData> maps = [.. TableResMgr.All<ResMapData>().Where(static map => map.data.year_monster && WorldMapSys.IsMapUnlocked(map.data.id))];
        while (maps.Count > MostBeasts) maps.RemoveAt(Chance.Whole(0, maps.Count));
        return maps;
    }
}
