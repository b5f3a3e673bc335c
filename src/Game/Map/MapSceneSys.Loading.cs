using System.Collections;
using System.Numerics;

namespace Qelmarch.Game;

// Changes maps behind the loading screen.
public sealed partial class MapSceneSys
{
    /// <summary>Opens the map on which the player left the game.</summary>
    public static void EnterGame() => Instance.EnterSavedMap();

    /// <param name="atPassage">True when the role appears at the passage that leads back.</param>
    [Promised] public void ChangeMap(uint map, bool atPassage) => ChangeMap(map, atPassage ? EMapLoadType.E_Transfer : EMapLoadType.E_Jump);

    public void ChangeMap(uint map, EMapLoadType way)
    {
        RememberWayBack(map);
        mapid = map;
        LoadType = way;
        StopRole();   // the old map is still seen for a moment, and must start no fight
        LoadingSys.StartLoading(UnloadMap, LoadMapRoutine, OnMapChanged, byDay: !MapSky.IsDark);
    }

    void EnterSavedMap()
    {
        uint saved = CNetSys.Instance.roleSpawnCS.map_id;
        if (saved != 0) mapid = saved;
        else BegunAnew?.Invoke();
        LoadType = EMapLoadType.E_First;
        LoadingSys.StartLoading(UnloadMap, LoadMapRoutine, OnGameEntered);
    }

    void UnloadMap()
    {
        ForgetTripMap();
        HideMap();
        AudioManager.Instance.StopBgAudio();
        gridMapMgr?.Object.Destroy();
        gridMapMgr = null;
    }

    /// <summary>Forgets what was beaten and taken on the map that is left, when it belongs to a trip.</summary>
    internal void ForgetTripMap()
    {
        if (!IsMapOnce(firstMapId)) return;
        CNetSys.Instance.CleanPlantSpawnByMap(firstMapId);
        CNetSys.Instance.ClearDynamicPlantSpawnByMap(firstMapId);
        CNetSys.Instance.CleanMapEntry(firstMapId);
    }

    IEnumerator LoadMapRoutine()
    {
        // When a map can't be opened, the map before or the first map opens in its place.
        uint wanted = mapid;
        foreach (uint map in (uint[])[wanted, firstMapId, FirstMap])
        {
            yield return Open(map);
            if (gridMapMgr != null) break;
            Log.Warning($"Map {map} can't be opened.");
        }
        if (gridMapMgr is not { } here) yield break;
        if (mapid != wanted) MessageTipSys.ShowMessage(RefusalTexts.RoadIsBroken);

        Vector2 place = here.GetSpawnPoint(LoadType);
        CNetSys.Instance.SetRoleSpawnData(mapid, new(place, 0));
        here.LookAt(place);
        // Two frames: the ground is painted only after it was drawn once.
        yield return null;
        yield return null;
        while (gridMapMgr == here && !here.MapLoadComplete) yield return null;
        if (gridMapMgr != here) yield break;   // the player has left for another map
        Notify.Event.Fire(GameMsgID.E_ChangeMap);
        yield return null;
        here.LoadMoveRole(place);
        EnableRole();
    }

    /// <summary>Opens a map. `gridMapMgr` stays null when there is no such map.</summary>
    IEnumerator Open(uint map)
    {
        if (TableResMgr.GetRecordById<ResMapData>(map) is not { } row) yield break;
        MapLand? land = null;
        bool isDone = false;
        MapLand.Open(row.map_name, opened =>
        {
            land = opened;
            isDone = true;
        });
        while (!isDone) yield return null;
        if (land == null) yield break;
        mapid = map;
        gridMapMgr = GridMapMgr.Create(row, land);
    }

    void OnGameEntered()
    {
        if (CNetSys.Instance.GetTaskId(TaskType.E_Main) == 0) CNetSys.Instance.SetCurrentTask(TaskType.E_Main, CNetSys.FirstTask);
        EnterCheckYearMonster();
        OnMapChanged();
        GameCenterManager.Start();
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
        HasEnterMap = true;
        firstMapId = mapid;
        Notify.Event.Fire(GameMsgID.E_EnterMap);
        if ((IsTreasureMap() || IsSealedPlace()) && gridMapMgr.left_monster_num == 0) BookCleared(map);
    }

    /// <summary>Books a map without monsters as cleared: from then on its runs can be hosted.</summary>
    void BookCleared(ResMapData map)
    {
        uint place = IsTreasureMap() ? GetTreasureMapIdByType(map.map_type) : mapid;
        if (CNetSys.Instance.GetMapEntry_Clear(place)) return;
        CNetSys.Instance.SetMapEntry_Clear(place);
        MessageTipSys.ShowMessage(NoticeTexts.RunsCanBeHosted);
    }

    /// <summary>Plays the map's music, also after a page has played other music.</summary>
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

    /// <summary>Replaces the role's figure where it stands, after the player has chosen another one.</summary>
    public void ResetRole()
    {
        if (gridMapMgr is not { } field || !field.mainRole.Exists()) return;
        Vector3 place = RoleMapPos;
        field.LoadMoveRole(new(place.X, place.Y));
        SetRoleActive(HasEnterMap);
    }

    /// <summary>Until <see cref="EnableRole"/> is called, the role begins no walk and touches no map object. A walk that has begun goes on.</summary>
    public void StopRole() => SetRoleActive(false);
    public void EnableRole() => SetRoleActive(true);

    void SetRoleActive(bool active)
    {
        if (gridMapMgr?.mainRole is not { } role || !role.Exists()) return;
        role.EnableRoleCollider(active);
        role.SetRoleCanMove(active);
    }
}
