/*
 * Checks journeys between the maps of the world and on trips: where the role arrives, which way
 * back is kept, what is paid and what is saved. A test changes the map through MapSceneSys, waits
 * with Arrive and then reads the map id, the role's position or the account. Where Arrive is left
 * out, the test looks at the time while a map still loads. The gates of tower and battleground ask
 * through ConfirmWinSys, whose answers the tests give themselves.
 */
using System.Numerics;
using Qelmarch.Game.Tests.Features.Tasks;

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
        // Gives the place of the passage that leads to the first map, where someone coming from
        // there should stand.
        Vector2 passageBack = MapFixture.Things.ContainsTransfer(MapSceneSys.FirstMap);
        Assert.InRange(Vector2.Distance(MapFixture.Role.agent.Position, passageBack), 0, .2f);
    }

    [Theory]
    [InlineData(NoMap)]
    [InlineData(999u)]
    public void Missing_map_leads_back_to_the_map_before(uint missing)
    {
        // Goes to another map first, so that a return to the map before can't be mistaken for a
        // return to the first map.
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
        // A refused trip starts no journey, so only the accepted one is followed by Arrive.
        Assert.False(MapFixture.Map.ChangeTreasuremap(4));
        Assert.True(MapFixture.Map.ChangeTreasuremap(1));
        map.Arrive();
        uint first = MapFixture.Map.mapid;
        Assert.True(MapFixture.Map.IsTreasureMap());
        Box2D box = MapFixture.Things.Of<Box2D>().First();
        // Marks a box of the trip as used. When the trip is over this record must be gone, which
        // IsCanSpawn shows below.
        MapFixture.Account.SetPlantSpawn(first, box.plantId, box.uid, PlantKind.Box);

        // Three trips follow each other without a return. The way back must still lead to NextMap,
        // not to a map of an earlier trip.
        MapFixture.Map.ChangeMap(MapSceneSys.EndlessTowerBaseOriMapId, EMapLoadType.E_Dir);
        map.Arrive();
        MapFixture.Map.ChangeAdventureMap();
        map.Arrive();
        Assert.True(MapFixture.Account.IsCanSpawn(first, box.uid));
        MapFixture.Map.ChangeMapFromAdventure();
        map.Arrive();
        Assert.Equal(NextMap, MapFixture.Map.mapid);
    }

    [Fact]
    public void Arrow_on_a_trip_points_to_monsters_then_boxes_then_the_way_out()
    {
        MapFixture.Map.ChangeAdventureMap();
        map.Arrive();
        Assert.IsType<MonsterAT2D>(TaskSigns.Goal);
        Use<Monster2D>(PlantKind.Monster);
        Assert.IsType<Box2D>(TaskSigns.Goal);
        Use<Box2D>(PlantKind.Box);
        // A passage with id 0 is the way out of the trip, as it names no map.
        Assert.Equal(0u, Assert.IsType<Transfer2D>(TaskSigns.Goal).plantId);

        void Use<T>(PlantKind kind) where T : Plant2D
        {
            foreach (T plant in MapFixture.Things.Of<T>())
            {
                MapFixture.Account.SetPlantSpawn(MapFixture.Map.mapid, plant.plantId, plant.uid, kind);
                // The record alone doesn't hide an object that is shown: Respawn makes it read the
                // record again.
                plant.Respawn();
            }
            map.Game.Run(.6);
        }
    }

    [Fact]
    public void Next_trip_asks_before_it_is_paid_for()
    {
        MapFixture.Account.ImproveLevel(CNetSys.MainHero, EndlessTowerGate.Level);
        Assert.True(MapFixture.Map.ChangeTreasuremap(1));
        map.Arrive();
        uint here = MapFixture.Map.mapid;
        EndlessTowerGate.Enter();
        // A question is open, but the free visit is unused and the map is the same: nothing is
        // paid before the answer.
        Assert.Equal((true, true, here), (CGameRoot.SystemIsOn(SystemEnum.ConfirmWin), MapFixture.Account.IsEL_free(), MapFixture.Map.mapid));

        // With 1 the free run is used up, with 0 it is still there, as IsBattleGroundFree shows
        // below.
        MapFixture.Account.battleGroundCS.free = 1;
        BattleGroundGate.Enter();
        ConfirmWinSys.Instance.Answer(true);
        Assert.False(CGameRoot.SystemIsOn(SystemEnum.ConfirmWin));   // without a ticket, the trip here isn't given up

        MapFixture.Account.battleGroundCS.free = 0;
        BattleGroundGate.Enter();
        ConfirmWinSys.Instance.Answer(true);   // enters the battleground
        // The first yes only leads to a second question. Until that is answered, neither the free
        // run nor the present trip is given up.
        Assert.Equal((true, true, here), (CGameRoot.SystemIsOn(SystemEnum.ConfirmWin), MapFixture.Account.IsBattleGroundFree(), MapFixture.Map.mapid));
        ConfirmWinSys.Instance.Answer(true);   // gives up the trip here
        Assert.False(MapFixture.Account.IsBattleGroundFree());
        map.Arrive();
        Assert.True(MapFixture.Map.IsBattleGroundMap());
    }

    [Fact]
    public void Doorkeeper_in_the_world_asks_for_a_run_in_the_battleground()
    {
        const uint DrumRidge = 111011, Doorkeeper = 30402;
        MapFixture.Account.ImproveLevel(CNetSys.MainHero, 25);
        MapFixture.Map.ChangeMap(DrumRidge, EMapLoadType.E_Dir);
        map.Arrive();
        MapFixture.Things.GetPlantById(Doorkeeper)!.OnReached(MapFixture.Role);
        Talk.ToTheEnd();
        // The talk has ended on the map with a question. The run isn't used before the yes.
        Assert.Equal((SystemEnum.Main, true), (CGameRoot.mCurState, CGameRoot.SystemIsOn(SystemEnum.ConfirmWin)));
        ConfirmWinSys.Instance.Answer(true);
        Assert.False(MapFixture.Account.IsBattleGroundFree());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Game_goes_on_where_the_player_left_it(bool isOnWayBack)
    {
        // Nearest keeps the place on walkable ground, otherwise the role might be put elsewhere on
        // its return.
        Vector2 place = WalkArea.Current!.Nearest(MapFixture.Role.agent.Position + new Vector2(3, 0));
        MapFixture.Role.Object.WorldPosition = new(place, 0);
        if (isOnWayBack)
        {
            MapFixture.Map.ChangeAdventureMap();
            map.Arrive();
            // Without Arrive the player quits while the old map still loads, and the place to
            // return to must be saved all the same.
            MapFixture.Map.ChangeMapFromAdventure();
        }
        MapFixture.Map.SaveData();
        MapSceneSys.EnterGame();
        map.Arrive();
        Assert.InRange(Vector2.Distance(MapFixture.Role.agent.Position, place), 0, .1f);
    }

    [Fact]
    public void Place_on_the_shown_map_isnt_saved_for_another_one()
    {
        // Changes only the id, while the role still stands on the first map. Its position there
        // must not be saved as one on NextMap.
        MapFixture.Map.SetCurrentMap(NextMap);
        MapFixture.Map.SaveData();
        Assert.Null(MapFixture.Account.GetMapCellPosition(NextMap));
    }

    [Fact]
    public void Trip_isnt_lost_when_the_player_quits_while_its_map_loads()
    {
        // Saves before the map has loaded, so the account has to take the new id already.
        MapFixture.Map.ChangeBattleGroundMap();
        MapFixture.Map.SaveData();
        Assert.Equal(MapFixture.Map.mapid, MapFixture.Account.roleSpawnCS.map_id);
    }

    [Fact]
    public void Every_fifth_floor_of_the_battleground_has_a_map_of_its_own()
    {
        // Floors 5, 10 and so on to 30 must share one map, and none of the other 24 floors may use
        // it. Single also fails if the six floors have more than one map.
        ILookup<bool, uint> maps = Enumerable.Range(1, 30).ToLookup(static floor => floor % 5 == 0, MapOf);
        Assert.DoesNotContain(Assert.Single(maps[true].Distinct()), maps[false]);

        static uint MapOf(int floor)
        {
            // The level comes first, because the map is chosen by it.
            MapFixture.Account.battleGroundCS.level = (uint)floor;
            MapFixture.Map.ChangeBattleGroundMap();
            return MapFixture.Map.mapid;
        }
    }

    [Fact]
    public void Dishes_of_the_battleground_are_back_after_a_sweep_though_the_player_quits()
    {
        MapFixture.Map.ChangeBattleGroundMap();
        map.Arrive();
        Buff2D dish = MapFixture.Things.Of<Buff2D>().First();
        uint ground = MapFixture.Map.mapid;
        MapFixture.Account.SetPlantSpawn(ground, dish.plantId, dish.uid, PlantKind.Other);
        MapFixture.Account.battleGroundCS.level_max = 1;
        BattleGroundGate.Sweep();
        ConfirmWinSys.Instance.Answer(true);
        // Asks the account and not the object on the map, since only the account outlasts a quit.
        Assert.True(MapFixture.Account.IsCanSpawn(ground, dish.uid));
    }

    [Fact]
    public void Battleground_shows_no_floor_above_the_last()
    {
        MapFixture.Account.battleGroundCS.level = 25;
        Assert.Contains("25", BattleGroundGate.PlaceName);
        // The level can go one beyond 25, and the name must not show that number.
        MapFixture.Account.battleGroundCS.level = 26;
        Assert.DoesNotContain("26", BattleGroundGate.PlaceName);
    }
}
