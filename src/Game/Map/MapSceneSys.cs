using System.Numerics;

namespace Qelmarch.Game;

/// <summary>The map on which the player is: changing maps, fights, and the role's place.</summary>
public sealed partial class MapSceneSys : CGameSys<MapSceneSys>
{
    /// <summary>The map of a new game. It opens also when another map can't.</summary>
    public const uint FirstMap = CNetSys.FirstMap;

    /// <summary>The map that was shown last; while another one loads, the map that is left.</summary>
    public uint firstMapId { get; private set; }
    /// <summary>Id of the current map; while it loads, already the new one.</summary>
    public uint mapid { get; private set; } = FirstMap;
    /// <summary>True while the map is shown; false during fights and while another map loads.</summary>
    public bool HasEnterMap { get; private set; }
    public EMapLoadType LoadType { get; private set; }
    public GridMapMgr? gridMapMgr { get; private set; }

    /// <summary>Fired when a new game begins.</summary>
    public event Action? BegunAnew;
    /// <summary>Fired when the player taps the map.</summary>
    public event Action? Tapped;
    /// <summary>Fired when the role has reached an object that opens a page or a talk.</summary>
    public event Action<Plant2D>? Reached;
    /// <summary>Fired with the id of a monster that was beaten.</summary>
    public event Action<uint>? Beaten;
    /// <summary>Fired when a fight has led back to the map.</summary>
    public event Action? Returned;

    internal void FireTapped() => Tapped?.Invoke();
    internal void FireReached(Plant2D plant) => Reached?.Invoke(plant);

    /// <summary>Place of the role, or its last place when there is no role.</summary>
    public Vector3 RoleMapPos
    {
        get
        {
            if (gridMapMgr?.mainRole is { } role && role.Exists()) field = role.Object.WorldPosition;
            return field;
        }
        set;
    }

    /// <summary>Saves the role's place for the next start. While another map loads, that map is saved, as the trip may have been paid for.</summary>
    public void SaveData()
    {
        bool isShown = HasEnterMap && mapid == firstMapId;
        bool isSaved = mapid == CNetSys.Instance.roleSpawnCS.map_id;
        if (isShown) CNetSys.Instance.SetRoleSpawnData(mapid, RoleMapPos);
        else if (!isSaved && firstMapId != 0) SetCurrentMap(mapid);
    }

    protected override void SysAwake()
    {
        base.SysAwake();
        Device.Quitting += SaveData;
    }

    protected override void SysInit()
    {
        autoMove = Preferences.Player.Get(AutoMoveSetting, 0) != 0;
        GameUtil.MapDropRate = GetMapDropRate;
        Notify.Event.Register(GameMsgID.E_OnlineHour, this, OnOnlineTime);
        Notify.Event.Register(GameMsgID.E_MedicineUpdate, this, RefreshRoleSpeed);
    }

    protected override void OnDestroyed()
    {
        Device.Quitting -= SaveData;
        base.OnDestroyed();
    }

    public void StopAutoWalk() => gridMapMgr?.mainRole?.onStopAuto();

    /// <summary>True when no page covers the map; talks leave it in sight. On a covered map, water and scenery stand still.</summary>
    public static bool IsMapSeen => !CGameRoot.HasSystemOn2() || CGameRoot.SystemIsOn(SystemEnum.Story);

    ResMapData? CurrentMap => TableResMgr.GetRecordById<ResMapData>(mapid);
}

/// <summary>How the role enters a map, which decides where it appears.</summary>
public enum EMapLoadType
{
    /// <summary>At the start of the game: where the role stood when the player left.</summary>
    E_First,
    /// <summary>Through a passage: at the passage that leads back.</summary>
    E_Transfer,
    /// <summary>To a trip or another far map: at the map's start.</summary>
    E_Jump,
    /// <summary>Back from a trip: where the trip began.</summary>
    E_Adventure,
    /// <summary>To a map of the endless tower: at the map's start.</summary>
    E_Dir,
}
