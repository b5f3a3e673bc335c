namespace Qelmarch.Game;

public sealed class UIWorldMapPageView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!;
    [Bind] public readonly SceneObject AreaPoint = null!, Lands = null!;
}

/// <summary>The map of the world. The main story unlocks its regions; a tap on an unlocked one leads there.</summary>
public sealed class WorldMapSys() : PageSys<WorldMapSys, UIWorldMapPageView>("uiworldmap/uiworldmappage")
{
    /// <summary>Maps of the regions, in the order of <see cref="WorldArea"/>.</summary>
    [Ref(typeof(ResMapInfo))]
    static readonly uint[] Maps =
    [
        111033, 111001, 111032, 111040, 111012, 111030, 111015, 111036, 111034,
        111024, 111006, 111027, 111017, 111007, 111020, 111011, 111022, 111025,
    ];

    /// <summary>Maps that scripts have unlocked, besides those of the main story. They are forgotten when the game ends.</summary>
    readonly HashSet<int> unlockMapId = [];

    public static bool IsMapUnlocked(uint mapId) => Account.IsMapUnlocked(mapId) || Instance.unlockMapId.Contains((int)mapId);

    [Promised] public void UnlockMaps(IEnumerable<int> maps) => unlockMapId.UnionWith(maps.Where(static map => map > 0));

    /// <summary>Unlocks the maps of a task, if the main story has reached it.</summary>
    [Promised]
    public void UnlockTaskMaps(ResTaskData task)
    {
        if (Account.IsMainTaskUnLock(task.tab_data.id)) UnlockMaps(task.lock_mapid);
    }

    /// <summary>Locks the maps again that scripts have unlocked.</summary>
    [Promised] public void ClearUnlockedMaps() => unlockMapId.Clear();

    public static uint GetAreaMapId(WorldArea area) => Maps.ElementAtOrDefault((int)area);

    protected override void AddFunction()
    {
        View.AddListeners(View.Close_Button, Sounds.Close, Close);
        uint here = MapSceneSys.Instance.mapid;
        if (MapSceneSys.Instance.IsMapOnce(here)) here = MapSceneSys.Instance.WayBack;   // a map of a trip lies in no region
        foreach (WorldMapArea area in View.AreaPoint.AllBelow<WorldMapArea>())
        {
            bool isOpen = IsMapUnlocked((uint)area.mapId);
            View.Lands.Find($"{area.mapId}")!.Active = isOpen;
            area.Show(isOpen, isHere: area.mapId == here);
            View.AddListeners(area.Get<Button>()!, Sounds.Tap, () => GoTo((uint)area.mapId));
        }
    }

    // The last step of the guide leads back to the first map.
    protected override void AddEventListener() => Listen(GameMsgID.E_Guide_5002, () => GoTo(MapSceneSys.FirstMap));

    void GoTo(uint mapId)
    {
        if (!IsMapUnlocked(mapId))
        {
            MessageTipSys.ShowMessage(RefusalTexts.RegionIsClosed);
            return;
        }
        MapSceneSys.Instance.AskToLeave(() =>
        {
            MapSceneSys.Instance.ChangeMap(mapId, EMapLoadType.E_Jump);
            Close();
        });
    }
}
