namespace Qelmarch.Game;

public sealed class UIWorldMapPageView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!;
    [Bind] public readonly SceneObject AreaPoint = null!, Lands = null!;
}

/// <summary>The eighteen regions. The main line opens them one after the other; an open one is one tap away.</summary>
public sealed class WorldMapSys() : PageSys<WorldMapSys, UIWorldMapPageView>("uiworldmap/uiworldmappage")
{
    /// <summary>Whether a task of the story has led there yet.</summary>
    public static bool IsMapUnlocked(uint mapId) => TableResMgr.All<ResTaskData>()
        .Any(task => task.type != TaskType.E_Reward && task.lock_mapid.Contains((int)mapId) && Account.IsMainTaskUnLock(task.tab_data.id));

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

    // The guide takes a newcomer back to where he began.
    protected override void AddEventListener() => Listen(GameMsgID.E_Guide_5002, () => GoTo(MapSceneSys.FirstMap));

    void GoTo(uint mapId)
    {
        if (!IsMapUnlocked(mapId))
        {
            MessageTipSys.ShowMessage(Because.RegionIsClosed);
            return;
        }
        MapSceneSys.Instance.AskToLeave(() =>
        {
            Aim.Meet(Incident.Sent);   // or whoever led him would take him away again from where he wants to be
            MapSceneSys.Instance.ChangeMap(mapId, EMapLoadType.E_Jump);
            Close();
        });
    }
}
