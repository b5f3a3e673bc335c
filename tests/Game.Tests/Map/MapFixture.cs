using System.Numerics;

namespace Qelmarch.Game.Tests.Map;

/// <summary>A player on a map, who walks by taps.</summary>
sealed class MapFixture : IDisposable
{
    public TestGame Game { get; } = new TestGame().Load();

    public MapFixture(uint map = MapSceneSys.FirstMap)
    {
        Game.Begin();
        Game.Run(1 / 60.0);
        Account.roleSpawnCS.map_id = map;
        MapSceneSys.EnterGame();
        Arrive();
    }

    public static MapSceneSys Map => MapSceneSys.Instance;
    public static ClickToMove Role => ClickToMove.Instance;
    public static CNetSys Account => CNetSys.Instance;
    public static MapData Things => Map.gridMapMgr!.mapData!;

    /// <summary>Waits until the map is loaded and all its objects are shown.</summary>
    public void Arrive()
    {
        Game.Run(.1);
        for (int i = 0; i < 600 && CGameRoot.mCurState != SystemEnum.Main; i++) Game.Run(1 / 60.0);
        Assert.Equal(SystemEnum.Main, CGameRoot.mCurState);
        for (int i = 0; i < 600 && !Things.IsloadDone; i++) Game.Run(1 / 60.0);
        Game.Run(.6);   // the loading screen fades
    }

    public void Tap(Vector2 place)
    {
        Vector2 pixel = CameraFollow.theCamera!.ToScreen(place);
        Input.Button(0, true, pixel);
        Game.Run(.05);
        Input.Button(0, false, pixel);
        Game.Run(.05);
    }

    /// <summary>Puts the role next to a map object.</summary>
    public void Stand(Plant2D at)
    {
        Role.Object.WorldPosition = new(WalkArea.Current!.Nearest(at.Position + new Vector2(.95f, 0)), 0);
        Game.Run(.05);
    }

    public void Dispose() => Game.Dispose();
}
