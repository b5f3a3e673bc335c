using System.Numerics;

namespace Qelmarch.Game;

/// <summary>The open map with its ground, its objects and the role.</summary>
public sealed class GridMapMgr : Component
{
    /// <summary>Volume of the sound that is always heard on a map, from 0 to 1.</summary>
    const float AirVolume = .5f;

    /// <summary>Name of the map's file and pictures.</summary>
    string name = "";
    MapLand land = null!;
    MapGround ground = null!;
    /// <summary>The ground before the story changed it; null once the new one covers it.</summary>
    MapGround? former;
    /// <summary>Ending of the names of the tiles that are shown: see Art.Map.Now.</summary>
    string tileEnding = "";

    /// <summary>Id of the map. Scripts can set another one, whose saved places are then used.</summary>
    public uint map_id { get; set; }
    public MapData? mapData { get; private set; }
    public int left_monster_num => mapData?.left_monster_num ?? 0;
    public ClickToMove? mainRole { get; private set; }
    public CameraFollow cam { get; private set; } = null!;

    /// <summary>True when the ground is painted and all objects are shown.</summary>
    public bool MapLoadComplete => ground.IsPainted && mapData!.IsloadDone;

    /// <summary>Paints the ground again after a fight. True when it is ready.</summary>
    public bool PrepareGround() => ground.Prepare();

    public static GridMapMgr Create(ResMapData map, MapLand land)
    {
        var field = new SceneObject("GridMap").Add<GridMapMgr>();
        field.map_id = map.data.id;
        field.name = map.map_name;
        field.land = land;
        field.ShowGround();
        field.cam = CameraFollow.Create(field.Object, land);
        WalkArea.Current = land.Area;
        MapLook.SetLight(land.Map.Light);
        if (land.Map.Air is { } air) field.Object.Add(new SoundSource { Clip = Assets.Sound("audios/" + air), Loop = true, Volume = AirVolume });
        MapWater.Pour(field.Object, land.Water);
        SmallLife.Settle(field.Object, land.Map);
        MapSky.Spread(field.Object, land.Map, map.data.id);
        field.mapData = MapData.Create(field.Object, map, land.Map);
        Notify.Event.Register(GameMsgID.E_StoryGoesOn, field, field.FollowStory);
        return field;
    }

    /// <summary>Loads the map whose id is `mapid` of <see cref="MapSceneSys"/>, in place of this one.</summary>
    [Promised] public static void LoadMap() => MapSceneSys.Instance.ChangeMap(MapSceneSys.Instance.mapid, MapSceneSys.Instance.LoadType);

    /// <summary>Hides all map objects until a map is loaded.</summary>
    [Promised] public void Clean() => mapData?.Clean();

    /// <summary>Changes the ground and where it can be walked on, as the main story says.</summary>
    void FollowStory()
    {
        land = land.Renewed();
        WalkArea.Current = land.Area;
        if (land.Map.Now(CNetSys.Instance.IsIn) != tileEnding) ShowGround();
    }

    /// <summary>Shows the ground as it looks in this part of the story. The one before stays until the new one is painted.</summary>
    void ShowGround()
    {
        former?.Object.Destroy();
        former = ground;
        tileEnding = land.Map.Now(CNetSys.Instance.IsIn);
        ground = new SceneObject("Ground", Object).Add<MapGround>();
        ground.Show(name, land.Map.Columns, land.Map.Rows, tileEnding);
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
    [Promised]
    public int GetMapIndex(Vector2 place)
    {
        (int column, int row) = TileAt(place);
        return column < 0 || row < 0 || column >= land.Map.Columns || row >= land.Map.Rows ? -1 : row * land.Map.Columns + column;
    }

    /// <summary>
    /// Part of its tile in which a place lies, numbered as <see cref="EMapDir"/>: the left or right quarter, and the upper or lower half. 0 beyond
    /// the map.
    /// </summary>
    [Promised]
    public int GetMapDir(Vector2 place)
    {
        if (GetMapIndex(place) < 0) return 0;
        (int column, int row) = TileAt(place);
        // From the middle of the tile, as shares of its size.
        (float across, float up) = (place.X / MapLand.Tile - column, place.Y / MapLand.Tile + row);
        int part = 0;
        if (across < -.25f) part = (int)EMapDir.left;
        else if (across > .25f) part = (int)EMapDir.right;
        if (up > 0) part += (int)EMapDir.top;
        else if (up < 0) part += (int)EMapDir.down;
        return part;
    }

    /// <summary>Column and row of the tile at a place. The middle of the first tile is (0, 0).</summary>
    static (int Column, int Row) TileAt(Vector2 place) =>
        ((int)MathF.Floor(place.X / MapLand.Tile + .5f), (int)MathF.Ceiling(-place.Y / MapLand.Tile - .5f));

    public Vector2 SpawnPoint => mapData!.SpawnPoint;

    /// <summary>The place where the role appears.</summary>
    public Vector2 GetSpawnPoint(EMapLoadType way) => way switch
    {
        EMapLoadType.E_First when CNetSys.Instance.GetMapCellPosition(map_id) is { } saved => new(saved.X, saved.Y),
        EMapLoadType.E_Adventure when CNetSys.Instance.GetLastMapPos(map_id) is { } left => new(left.X, left.Y),
        EMapLoadType.E_Transfer => mapData!.ContainsTransfer(MapSceneSys.Instance.firstMapId),
        _ => SpawnPoint,
    };

    public void LookAt(Vector2 place) => cam.LookAt(place);

    /// <summary>Puts the role on the map, in place of the one before.</summary>
    public ClickToMove LoadMoveRole(Vector2 place)
    {
        mainRole?.Object.Destroy();
        mainRole = ClickToMove.Create(CNetSys.Instance.heroDataCS.moveRoleId, land.Area.Nearest(place), Object);
        cam.Follow(mainRole.Object);
        return mainRole;
    }

    protected override void OnDestroyed()
    {
        Notify.Event.Unregister(this);
        if (WalkArea.Current == land.Area) WalkArea.Current = null;
    }
}
