using System.Numerics;

namespace Qelmarch.Game;

/// <summary>The map that the player is on: how he gets there, and where he stands.</summary>
public sealed partial class MapSceneSys : CGameSys<MapSceneSys>
{
    /// <summary>Where everybody begins, and where he ends up whose way leads nowhere.</summary>
    public const uint FirstMap = 111001;

    /// <summary>The map that was shown last; on the way to another one it is the one being left.</summary>
    public uint firstMapId { get; private set; }
    public uint mapid { get; private set; } = FirstMap;
    /// <summary>The map is on the screen.</summary>
    public bool HasEnterMap { get; private set; }
    public EMapLoadType LoadType { get; private set; }
    public GridMapMgr? gridMapMgr { get; private set; }

    /// <summary>Where the role stands, or stood last.</summary>
    public Vector3 RoleMapPos
    {
        get => gridMapMgr?.mainRole is { } role && role.Exists() ? field = role.Object.WorldPosition : field;
        set;
    }

    /// <summary>He begins where he stood.</summary>
    void SavePlace()
    {
        if (HasEnterMap) CNetSys.Instance.SetRoleSpawnData(mapid, RoleMapPos);
    }

    protected override void SysAwake()
    {
        base.SysAwake();
        Device.Quitting += SavePlace;
    }

    protected override void SysInit()
    {
        GameUtil.MapDropRate = GetMapDropRate;
        Notify.Event.Register(GameMsgID.E_OnlineHour, this, heard => OnOnlineTime(((NotifyOnlineHour)heard!).online));
        Notify.Event.Register(GameMsgID.E_MedicineUpdate, this, RefreshRoleSpeed);
    }

    protected override void OnDestroyed()
    {
        Device.Quitting -= SavePlace;
        base.OnDestroyed();
    }

    public void StopAutoWalk() => gridMapMgr?.mainRole?.onStopAuto();

    /// <summary>True when no page covers the map, so that its water and scenery move.</summary>
    public static bool IsMapSeen => !CGameRoot.HasSystemOn2() || CGameRoot.SystemIsOn(SystemEnum.Story);

    ResMapData? CurrentMap => TableResMgr.GetRecordById<ResMapData>(mapid);
}

/// <summary>How the role comes into a map, which decides where he appears.</summary>
public enum EMapLoadType { E_First, E_Transfer, E_Jump, E_Adventure, E_Dir }
