namespace Qelmarch.Game;

public sealed class UIWorldMapPageView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!;
    [Bind] public readonly SceneObject AreaPoint = null!, Lands = null!;
}

/// <summary>The map of the world. The main story unlocks its regions; a tap on an unlocked one leads there.</summary>
public sealed class WorldMapSys() : PageSys<WorldMapSys, UIWorldMapPageView>("uiworldmap/uiworldmappage")
{
    public static bool IsMapUnlocked(uint mapId) => Account.IsMapUnlocked(mapId);

    protected override void AddFunction()
    {
        View.AddListeners(View.Close_Button, Sounds.Close, Close);
        uint here = MapSceneSys.Instance.IsMapOnce(MapSceneSys.Instance.mapid) ? MapSceneSys.Instance.WayBack : MapSceneSys.Instance.mapid;
        WorldMapArea[] areas = [.. View.AreaPoint.AllBelow<WorldMapArea>()];
        int next = TableResMgr.All<ResTaskData>().Where(static task => task.type == TaskType.E_Main).OrderBy(static task => task.tab_data.id)
            .SelectMany(static task => task.lock_mapid).FirstOrDefault(map => areas.Any(area => area.mapId == map) && !IsMapUnlocked((uint)map));
        foreach (WorldMapArea area in areas)
        {
            bool isOpen = IsMapUnlocked((uint)area.mapId);
            View.Lands.Find($"{area.mapId}")!.Active = isOpen;
            area.Show(isOpen, isHere: area.mapId == here, isNext: area.mapId == next);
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
