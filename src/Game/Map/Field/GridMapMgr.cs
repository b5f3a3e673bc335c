using System.Numerics;

namespace Qelmarch.Game;

/// <summary>The open map with its ground, its objects and the role.</summary>
public sealed class GridMapMgr : Component
{
    const float AirVolume = .5f;

    MapLand land = null!;
    MapGround ground = null!;
    /// <summary>The ground before the story changed it; null once the new one covers it.</summary>
    MapGround? former;
    string now = "";
    CameraFollow view = null!;

    public uint map_id { get; private set; }
    public MapData? mapData { get; private set; }
    public int left_monster_num => mapData?.left_monster_num ?? 0;
    public ClickToMove? mainRole { get; private set; }

    /// <summary>True when the ground is painted and all objects are shown.</summary>
    public bool MapLoadComplete => ground.IsPainted && mapData!.IsloadDone;

    /// <summary>Paints the ground again after a fight. True when it is ready.</summary>
    public bool PrepareGround() => ground.Prepare();

    public static GridMapMgr Create(ResMapData map, MapLand land)
    {
        var field = new SceneObject("GridMap").Add<GridMapMgr>();
        (field.map_id, field.land) = (map.data.id, land);
        field.Paint(map.map_name);
        field.view = CameraFollow.Create(field.Object, land);
        WalkArea.Current = land.Area;
        MapLook.SetLight(land.Map.Light);
        if (land.Map.Air is { } air) field.Object.Add(new SoundSource { Clip = Assets.Sound("audios/" + air), Loop = true, Volume = AirVolume });
        MapWater.Pour(field.Object, land.Water);
        SmallLife.Settle(field.Object, land.Map);
        MapSky.Spread(field.Object, land.Map, map.data.id);
        field.mapData = MapData.Create(field.Object, map, land.Map);
        Notify.Event.Register(GameMsgID.E_StoryGoesOn, field, () =>
        {
            WalkArea.Current = (field.land = field.land.Renewed()).Area;
            if (land.Map.Now(CNetSys.Instance.IsIn) != field.now) field.Paint(map.map_name);
        });
        return field;
    }

    void Paint(string name)
    {
        former?.Object.Destroy();
        (former, now) = (ground, land.Map.Now(CNetSys.Instance.IsIn));
        ground = new SceneObject("Ground", Object).Add<MapGround>();
        ground.Show(name, land.Map.Columns, land.Map.Rows, now);
    }

    protected override void OnUpdate()
    {
        if (former == null || !ground.IsSeen) return;
        former.Object.Destroy();
        former = null;
    }

    /// <summary>The kind of ground at a place, for the sound of steps.</summary>
    public Art.Footing GroundAt(Vector2 place)
    {
        SkiaSharp.SKPoint pixel = MapLand.ToPixel(place);
        return land.Ground.Ground(pixel.X, pixel.Y);
    }

    /// <summary>Number of the tile at a place, counted row by row from 0; -1 beyond the map.</summary>
    [Promised] public int GetMapIndex(Vector2 place)
    {
        (int column, int row) = TileAt(place);
        return column < 0 || row < 0 || column >= land.Map.Columns || row >= land.Map.Rows ? -1 : row * land.Map.Columns + column;
    }

    /// <summary>
    /// Part of its tile in which a place lies: 1 for the left and 2 for the right quarter, 0 between them, and 3 more in the upper half or 6 more
    /// in the lower one. 0 beyond the map.
    /// </summary>
    [Promised] public int GetMapDir(Vector2 place)
    {
        if (GetMapIndex(place) < 0) return 0;
        (int column, int row) = TileAt(place);
        // From the middle of the tile, as shares of its size.
        (float across, float up) = (place.X / MapLand.Tile - column, place.Y / MapLand.Tile + row);
        int side = across < -.25f ? 1 : across > .25f ? 2 : 0;
        return side + Math.Sign(up) switch { 1 => 3, -1 => 6, _ => 0 };
    }

    static (int Column, int Row) TileAt(Vector2 place) =>
        ((int)MathF.Floor(place.X / MapLand.Tile + .5f), (int)MathF.Ceiling(-place.Y / MapLand.Tile - .5f));

    public Vector2 SpawnPoint => MapLand.ToWorld(land.Map.Start);

    /// <summary>The place where the role appears.</summary>
    public Vector2 GetSpawnPoint(EMapLoadType way) => way switch
    {
        EMapLoadType.E_First when CNetSys.Instance.GetMapCellPosition(map_id) is { } saved => new(saved.X, saved.Y),
        EMapLoadType.E_Adventure when CNetSys.Instance.GetLastMapPos(map_id) is { } left => new(left.X, left.Y),
        EMapLoadType.E_Transfer when mapData!.ContainsTransfer(MapSceneSys.Instance.firstMapId) is { } passage => passage,
        _ => SpawnPoint,
    };

    public void LookAt(Vector2 place) => view.LookAt(place);

    /// <summary>Puts the role on the map, in place of the one before.</summary>
    public ClickToMove LoadMoveRole(Vector2 place)
    {
        mainRole?.Object.Destroy();
        mainRole = ClickToMove.Create(CNetSys.Instance.heroDataCS.moveRoleId, land.Area.Nearest(place), Object);
        view.Follow(mainRole.Object);
        return mainRole;
    }

    protected override void OnDestroyed()
    {
        Notify.Event.Unregister(this);
        if (WalkArea.Current == land.Area) WalkArea.Current = null;
    }
}
