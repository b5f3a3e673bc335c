namespace Qelmarch.Game.Tests.Map;

public sealed class TravelTests : IDisposable
{
    const uint NextMap = 111006, NoMap = 111136;

    readonly MapFixture map = new();

    public void Dispose() => map.Dispose();

    [Fact]
    public void Passage_leads_to_the_passage_back()
    {
        MapFixture.Map.ChangeMap(NextMap, EMapLoadType.E_Transfer);
        map.Arrive();
        Assert.Equal(NextMap, MapFixture.Account.roleSpawnCS.map_id);
        System.Numerics.Vector2 door = MapFixture.Things.ContainsTransfer(MapSceneSys.FirstMap)!.Value;
        Assert.InRange(System.Numerics.Vector2.Distance(MapFixture.Role.agent.Position, door), 0, .2f);
    }

    [Theory]
    [InlineData(NoMap)]
    [InlineData(999u)]
    public void Missing_map_leads_back_to_the_map_before(uint missing)
    {
        MapFixture.Map.ChangeMap(NextMap, EMapLoadType.E_Transfer);
        map.Arrive();
        MapFixture.Map.ChangeMap(missing, EMapLoadType.E_Transfer);
        map.Arrive();
        Assert.Equal(NextMap, MapFixture.Map.mapid);
        Assert.True(MapFixture.Role.mCanMove);
    }

    [Fact]
    public void Trips_keep_the_way_back_and_forget_their_own_maps()
    {
        MapFixture.Map.ChangeMap(NextMap, EMapLoadType.E_Transfer);
        map.Arrive();
        Assert.False(MapFixture.Map.ChangeTreasuremap(4));
        Assert.True(MapFixture.Map.ChangeTreasuremap(1));
        map.Arrive();
        uint first = MapFixture.Map.mapid;
        Assert.True(MapFixture.Map.IsTreasureMap());
        Box2D box = MapFixture.Things.Of<Box2D>().First();
        MapFixture.Account.SetPlantSpawn(first, box.plantId, box.uid, PlantKind.Box);

        MapFixture.Map.ChangeMap(MapSceneSys.EndlessTowerBaseOriMapId, EMapLoadType.E_Dir);
        map.Arrive();
        MapFixture.Map.ChangeAdventureMap();
        map.Arrive();
        Assert.True(MapFixture.Account.IsCanSpawn(first, box.uid));
        Assert.IsType<MonsterAT2D>(TaskSigns.Goal);   // a monster of the task is left here
        foreach (Monster2D foe in MapFixture.Things.Of<Monster2D>())
        {
            MapFixture.Account.SetPlantSpawn(MapFixture.Map.mapid, foe.plantId, foe.uid, PlantKind.Monster);
            foe.Respawn();
        }
        map.Game.Run(.6);
        Assert.IsType<Box2D>(TaskSigns.Goal);   // left behind, it would be lost
        foreach (Box2D chest in MapFixture.Things.Of<Box2D>())
        {
            MapFixture.Account.SetPlantSpawn(MapFixture.Map.mapid, chest.plantId, chest.uid, PlantKind.Box);
            chest.Respawn();
        }
        map.Game.Run(.6);
        Assert.Equal(0u, Assert.IsType<Transfer2D>(TaskSigns.Goal).plantId);   // the main story goes on outside
        MapFixture.Map.ChangeMapFromAdventure();
        map.Arrive();
        Assert.Equal(NextMap, MapFixture.Map.mapid);
    }

    [Fact]
    public void Next_trip_asks_before_it_is_paid_for()
    {
        MapFixture.Account.ImproveLevel(CNetSys.MainHero, EndlessTowerGate.Level);
        Assert.True(MapFixture.Map.ChangeTreasuremap(1));
        map.Arrive();
        uint here = MapFixture.Map.mapid;
        EndlessTowerGate.Enter();
        Assert.Equal((true, true, here), (CGameRoot.SystemIsOn(SystemEnum.ConfirmWin), MapFixture.Account.IsEL_free(), MapFixture.Map.mapid));
        MapFixture.Account.battleGroundCS.free = 1;
        BattleGroundGate.Enter();
        ConfirmWinSys.Instance.Answer(true);
        Assert.False(CGameRoot.SystemIsOn(SystemEnum.ConfirmWin));   // without a ticket, the trip here isn't given up
        MapFixture.Account.battleGroundCS.free = 0;
        BattleGroundGate.Enter();
        ConfirmWinSys.Instance.Answer(true);
        Assert.Equal((true, true, here), (CGameRoot.SystemIsOn(SystemEnum.ConfirmWin), MapFixture.Account.IsBattleGroundFree(), MapFixture.Map.mapid));
        ConfirmWinSys.Instance.Answer(true);
        Assert.False(MapFixture.Account.IsBattleGroundFree());
        map.Arrive();
        Assert.True(MapFixture.Map.IsBattleGroundMap());
        Assert.Contains("1", BattleGroundGate.PlaceName);
        MapFixture.Account.battleGroundCS.level = 26;
        Assert.DoesNotContain("26", BattleGroundGate.PlaceName);   // there are 25 floors
    }
}
