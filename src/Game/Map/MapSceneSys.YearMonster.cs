namespace Qelmarch.Game;

// Year monsters, which come at certain hours during their festival.
public sealed partial class MapSceneSys
{
    /// <summary>Hours at which the maps of the year monsters are drawn.</summary>
    public static readonly int[] Times = [0, 12];

    /// <summary>Number of maps that can have a year monster at the same time.</summary>
    const int MaxMaps = 25;

    /// <summary>Called when an hour of the day begins.</summary>
    public static void OnOnlineTime(Notify.Args? hour) => TriggerYearmonster(((NotifyOnlineHour)hour!).online);

    /// <summary>Draws the maps of the year monsters when one of their hours comes, and clears them after the festival.</summary>
    public static void TriggerYearmonster(int hour)
    {
        if (!CNetSys.Instance.CheckIsInSwapActivity()) EnterCheckYearMonster();
        else if (Times.Contains(hour))
        {
            InitYear();
            TryYearmonster();
        }
    }

    /// <summary>Clears the maps of the year monsters when the festival is over. It may have ended while the game was closed.</summary>
    public static void EnterCheckYearMonster()
    {
        if (!CNetSys.Instance.CheckIsInSwapActivity()) CNetSys.Instance.CleanYearMonster();
        TryYearmonster();
    }

    /// <summary>Shows the year monsters that are due on the current map, and hides the others.</summary>
    public static void TryYearmonster() => Notify.Event.Fire(GameMsgID.E_SpawnYearMonster);

    /// <summary>Draws the maps of the year monsters among those that the player has reached.</summary>
    public static void InitYear()
    {
        List<ResMapData> maps = [.. TableResMgr.All<ResMapData>().Where(static map => map.data.year_monster && CNetSys.Instance.IsMapUnlocked(map.data.id))];
        while (maps.Count > MaxMaps) maps.RemoveAt(Chance.Whole(0, maps.Count));
        CNetSys.Instance.SetYearMonsterMap(maps);
    }
}
