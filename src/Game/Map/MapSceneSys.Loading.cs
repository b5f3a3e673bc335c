using System.Collections;
using System.Numerics;

namespace Qelmarch.Game;

// One map goes and another comes, behind the loading screen.
public sealed partial class MapSceneSys
{
    /// <summary>The first map after the start, where the player left it.</summary>
    public static void EnterGame() => Instance.EnterSavedMap();

    public void ChangeMap(uint map, EMapLoadType way)
    {
        RememberWayBack(map);
        (mapid, LoadType) = (map, way);
        Aim.Meet(IsMapOnce(map) && TypeOf(map) != MapTypeEnum.E_CopyMap ? Incident.Adventure : Incident.Carried);
        StopRole();   // what he leaves can be seen for a moment: nobody there draws him into a fight any more
        LoadingSys.StartLoading(UnloadMap, LoadMapRoutine, OnMapChanged, byDay: !MapSky.IsDark);
    }

    void EnterSavedMap()
    {
        // Nobody goes on where another player was led.
        Aim.Now = null;
        if (CNetSys.Instance.roleSpawnCS.map_id is > 0 and var saved) mapid = saved;
        else MainGamePageSys.Instance.StartFirstGuide();
        LoadType = EMapLoadType.E_First;
        LoadingSys.StartLoading(UnloadMap, LoadMapRoutine, OnGameEntered);
    }

    void UnloadMap()
    {
        ForgetOnceMap();
        HideMap();
        AudioManager.Instance.StopBgAudio();
        gridMapMgr?.Object.Destroy();
        gridMapMgr = null;
    }

    /// <summary>Maps beyond the world are new each time.</summary>
    void ForgetOnceMap()
    {
        if (!IsMapOnce(firstMapId)) return;
        CNetSys.Instance.CleanPlantSpawnByMap(firstMapId);
        CNetSys.Instance.ClearDynamicPlantSpawnByMap(firstMapId);
        CNetSys.Instance.CleanMapEntry(firstMapId);
    }

    IEnumerator LoadMapRoutine()
    {
        // A map that can't be opened must not end the way: back to the one that was left, or to where everybody begins.
        uint wanted = mapid;
        foreach (uint map in (uint[])[wanted, firstMapId, FirstMap])
        {
            yield return Open(map);
            if (gridMapMgr != null) break;
            Log.Warning($"Map {map} can't be opened.");
        }
        if (gridMapMgr is not { } here) yield break;
        if (mapid != wanted) MessageTipSys.ShowMessage("那边的路断了，先回来。");

        Vector2 place = here.GetSpawnPoint(LoadType);
        CNetSys.Instance.SetRoleSpawnData(mapid, new(place, 0));
        here.LookAt(place);
        yield return null;
        yield return null;   // drawn once behind the loading screen, which has the ground painted
        while (gridMapMgr == here && !here.MapLoadComplete) yield return null;
        if (gridMapMgr != here) yield break;   // he has set out for somewhere else
        Notify.Event.Fire(GameMsgID.E_ChangeMap);
        yield return null;
        here.LoadMoveRole(place);
        EnableRole();
    }

    IEnumerator Open(uint map)
    {
        if (TableResMgr.GetRecordById<ResMapData>(map) is not { } row) yield break;
        (MapLand? land, bool isDone) = (null, false);
        MapLand.Open(row.map_name, opened => (land, isDone) = (opened, true));
        while (!isDone) yield return null;
        if (land == null) yield break;
        mapid = map;
        gridMapMgr = GridMapMgr.Create(row, land);
    }

    void OnGameEntered()
    {
        if (CNetSys.Instance.GetTaskId(TaskType.E_Main) == 0) TaskSys.AddTasks(CNetSys.FirstTask, TaskType.E_Main);
        EnterCheckYearMonster();
        OnMapChanged();
    }

    void OnMapChanged()
    {
        RefreshRoleSpeed();
        ShowMap();
    }

    void ShowMap()
    {
        if (gridMapMgr == null || CurrentMap is not { } map) return;
        PlayTune();
        gridMapMgr.Object.Active = true;
        (HasEnterMap, firstMapId) = (true, mapid);
        Notify.Event.Fire(GameMsgID.E_EnterMap);
        if ((IsTreasureMap() || IsSealedPlace()) && gridMapMgr.left_monster_num == 0) NoteCleared(map);
    }

    void NoteCleared(ResMapData map)
    {
        uint place = IsTreasureMap() ? GetTreasureMapIdByType(map.map_type) : mapid;
        if (CNetSys.Instance.GetMapEntry_Clear(place)) return;
        CNetSys.Instance.SetMapEntry_Clear(place);
        MessageTipSys.ShowMessage("这里走通了，往后可以叫人代跑。");
    }

    /// <summary>Every place has its own; whoever has played another gives it back.</summary>
    public void PlayTune()
    {
        if (CurrentMap is not { data.bg_clip: not 0 } map) AudioManager.Instance.StopBgAudio();
        else AudioManager.Instance.PlayBgAudio(map.data.bg_clip, map.data.is_loop);
    }

    void HideMap()
    {
        HasEnterMap = false;
        if (gridMapMgr != null) gridMapMgr.Object.Active = false;
        StopRole();
        Notify.Event.Fire(GameMsgID.E_LeaveMap);
    }

    /// <summary>Somebody else walks in front from here on.</summary>
    public void ResetRole()
    {
        if (gridMapMgr is not { } field || !field.mainRole.Exists()) return;
        Vector3 place = RoleMapPos;
        field.LoadMoveRole(new(place.X, place.Y));
        SetRoleActive(HasEnterMap);
    }

    public void StopRole() => SetRoleActive(false);
    public void EnableRole() => SetRoleActive(true);

    void SetRoleActive(bool active)
    {
        if (gridMapMgr?.mainRole is not { } role || !role.Exists()) return;
        role.EnableRoleCollider(active);
        role.SetRoleCanMove(active);
    }
}
