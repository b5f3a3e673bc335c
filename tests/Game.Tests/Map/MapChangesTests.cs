/*
 * Checks that maps follow the main story and the hours, in what stands on them and where one can
 * walk. Some tests enter a map and watch it while the task changes; others go through the tables
 * and map plans task by task and gather what doesn't fit. In both, the current task of the account
 * decides which chapters hold, so it is set before anything is asked. A map already entered learns
 * of a new task through E_StoryGoesOn or, for the stroller, while frames run.
 */
using System.Numerics;

namespace Qelmarch.Game.Tests.Map;

/// <summary>What the main story and the hours change on maps.</summary>
public sealed class MapChangesTests : IDisposable
{
    /// <summary>A map with a stranger who comes and goes, and with a year monster.</summary>
    const uint DrumRidge = 111011;

    /// <summary>
    /// xUnit makes a new instance for each test and each row, and with it a new fixture.
    /// </summary>
    readonly MapFixture map = new();

    public void Dispose() => map.Dispose();

    [Fact]
    public void Year_monsters_appear_at_noon_and_leave_with_their_festival()
    {
        CNetSys account = MapFixture.Account;
        uint lastTask = TableResMgr.All<ResTaskData>().Last(static task => task.type == TaskType.E_Main).tab_data.id;
        account.SetCurrentTask(TaskType.E_Main, lastTask, anew: true);   // unlocks all maps
        account.activitySwapCS.version = 1;
        account.activitySwapCS.start_time = new DateTime(2030, 1, 1).ToBinary();
        account.activitySwapCS.end_time = new DateTime(2030, 12, 31).ToBinary();
        MapFixture.Map.ChangeMap(DrumRidge, EMapLoadType.E_Dir);
        map.Arrive();
        MonsterYear2D monster = MapFixture.Things.Of<MonsterYear2D>().Single();
        Notify.Event.Fire(GameMsgID.E_OnlineHour, new NotifyOnlineHour(11));
        Assert.False(monster.HadPlant);
        Notify.Event.Fire(GameMsgID.E_OnlineHour, new NotifyOnlineHour(12));
        Assert.True(monster.HadPlant);
        // Only the version changes while the dates still cover the year, so the festival ends by
        // this alone.
        account.activitySwapCS.version = 0;
        Notify.Event.Fire(GameMsgID.E_OnlineHour, new NotifyOnlineHour(13));
        Assert.False(monster.HadPlant);
        Assert.False(account.IsContainYearMonster(DrumRidge));
    }

    [Fact]
    public void Walkable_ground_changes_with_the_main_story()
    {
        // The bridge is laid when the first task ends.
        const uint BridgeTown = 111007, BeforeBridge = 1018, AfterBridge = 1019;
        CNetSys account = MapFixture.Account;
        account.SetCurrentTask(TaskType.E_Main, BeforeBridge, anew: true);
        MapFixture.Map.ChangeMap(BridgeTown, EMapLoadType.E_Dir);
        map.Arrive();
        // East and west lie at the same height, 860 apart, with the middle between them where the
        // bridge will be.
        Vector2 east = MapLand.ToWorld(new(2480, 2700)), middle = MapLand.ToWorld(new(2048, 2494)), west = MapLand.ToWorld(new(1620, 2700));
        Assert.False(WalkArea.Current!.IsWalkable(middle));
        account.SetCurrentTask(TaskType.E_Main, AfterBridge, anew: true);
        Notify.Event.Fire(GameMsgID.E_StoryGoesOn);
        List<Vector2> way = [];
        // The area is asked for again after the notice instead of being kept from before, so the
        // check also holds if the story has put another in its place.
        Assert.True(WalkArea.Current!.FindPath(east, west, way));
        // Zip pairs each point with the next, so the sum is the length of the path. Where the ends
        // are 10 apart, it has to stay below 13.
        Assert.True(way.Zip(way.Skip(1), Vector2.Distance).Sum() < 1.3f * Vector2.Distance(east, west));   // over the bridge, not around
    }

    [Fact]
    public void Npcs_of_tasks_are_on_their_maps_when_the_task_begins()
    {
        // Misses are gathered instead of asserted one by one, so a failing run names all of them
        // at once.
        var missing = new List<string>();
        foreach (ResTaskData task in TableResMgr.All<ResTaskData>().Where(static task => task.type == TaskType.E_Main))
        {
            // Has to come before IsIn below, which judges each chapter by the current task.
            MapFixture.Account.SetCurrentTask(TaskType.E_Main, task.tab_data.id, anew: true);
            string map = TableResMgr.GetRecordById<ResMapData>(task.tab_data.end_scene_id)!.map_name;
            // The right person alone isn't enough: one of her places must also hold during this
            // very task.
            if (!Art.Catalogue.Map(map)!.Places.Any(place => place.Id == task.tab_data.end_npc_id && MapFixture.Account.IsIn(place.Chapter)))
                missing.Add($"{task.tab_data.id}: {task.tab_data.end_npc_id} in {map}");
        }
        Assert.Empty(missing);
    }

    [Fact]
    public void People_of_the_story_are_in_one_place_at_a_time()
    {
        // Figure is the model of a person or the Who of a figure in the map's life, so that
        // somebody is recognised in both. CanTalk is true only for the former.
        List<(uint Figure, ResMapData Land, bool CanTalk, Art.Chapter When)> places = [];
        // Places are gathered once with their chapters, and only the loop over the tasks below
        // decides which of them hold.
        foreach (ResMapData land in TableResMgr.All<ResMapData>())
        {
            if (Art.Catalogue.Map(land.map_name) is not { } plan) continue;
            foreach (Art.MapPlace place in plan.Places.Where(static place => place.Role == "person"))
            {
                TabNPCData npc = TableResMgr.GetRecordById<TabNPCData>((uint)place.Id)!;
                if (npc.npc_type == NPCType.E_StoryNpc) places.Add((npc.tab_data.model_id, land, true, place.Chapter));
            }
            // Smaller ones are dreams.
            places.AddRange(plan.Life.Where(static life => life.Who > 0 && life.Scale > .5f).Select(life => ((uint)life.Who, land, false, life.Chapter)));
        }
        List<string> doubles = [];
        foreach (ResTaskData task in TableResMgr.All<ResTaskData>().Where(static task => task.type == TaskType.E_Main))
        {
            MapFixture.Account.SetCurrentTask(TaskType.E_Main, task.tab_data.id, anew: true);
            // Keeps the places whose chapter holds and whose land is open by now, then groups them
            // by figure. Two places are a fault only if the player can talk to somebody at one of
            // them; figures that are mere scenery may appear twice. Two places on the same map
            // count as well.
            doubles.AddRange(places.Where(static place => MapFixture.Account.IsIn(place.When) && MapFixture.Account.IsMapUnlocked(place.Land.data.id))
                .GroupBy(static place => place.Figure).Where(static group => group.Count() > 1 && group.Any(static place => place.CanTalk))
                .Select(group => $"{task.tab_data.id}: {group.Key} in {string.Join(", ", group.Select(static place => place.Land.name))}"));
        }
        Assert.Empty(doubles);
    }

    /// <summary>
    /// The first task is included and the second is not: from 1031 until 1039, 1031 is in and 1039
    /// is out. If the first is the later one, the chapter holds outside the gap, so from 1039 until
    /// 1031 it holds at 1030 and at 1039 but not at 1035.
    /// </summary>
    [Theory]
    [InlineData(1031, 1039, 1030, false)]
    [InlineData(1031, 1039, 1031, true)]
    [InlineData(1031, 1039, 1039, false)]
    [InlineData(1039, 1031, 1030, true)]   // away in between
    [InlineData(1039, 1031, 1035, false)]
    [InlineData(1039, 1031, 1039, true)]
    public void Chapter_holds_between_its_tasks_or_outside_them(int from, int until, uint now, bool isThere)
    {
        MapFixture.Account.SetCurrentTask(TaskType.E_Main, now, anew: true);
        Assert.Equal(isThere, MapFixture.Account.IsIn(new(from, until)));
    }

    [Fact]
    public void Npcs_come_and_go_with_the_main_story()
    {
        const uint Before = 1026, Met = 1027, After = 1028, Stranger = 30409;
        CNetSys account = MapFixture.Account;
        account.SetCurrentTask(TaskType.E_Main, Before, anew: true);
        MapFixture.Map.ChangeMap(DrumRidge, EMapLoadType.E_Dir);
        map.Arrive();
        // The object exists before she comes, and HadPlant is what changes with the story.
        Plant2D stranger = MapFixture.Things.GetPlantById(Stranger)!;
        Assert.False(stranger.HadPlant);
        account.SetCurrentTask(TaskType.E_Main, Met, anew: true);
        Notify.Event.Fire(GameMsgID.E_StoryGoesOn);
        Assert.True(stranger.HadPlant);
        account.SetCurrentTask(TaskType.E_Main, After, anew: true);
        Notify.Event.Fire(GameMsgID.E_StoryGoesOn);
        // No frames run after the notice, so she has to be gone at once.
        Assert.False(stranger.HadPlant);
    }

    [Fact]
    public void Stroller_who_comes_with_the_story_moves_its_legs()
    {
        const uint Before = 1098, Met = 1099;
        MapFixture.Account.SetCurrentTask(TaskType.E_Main, Before, anew: true);
        // Takes a stroller of the map on which the fixture starts, already at the task before he
        // comes.
        MapAgent stroller = MapFixture.Map.gridMapMgr!.Object.GetBelow<MoveBetween>()!.Get<MapAgent>()!;
        map.Game.Run(3);
        Assert.True(stroller.IsWalking);
        MapFixture.Account.SetCurrentTask(TaskType.E_Main, Met, anew: true);
        // No notice is fired here; a few frames have to be enough to bring him.
        map.Game.Run(.1);
        Assert.True(stroller.IsWalking);
        // He counted as walking before he came, so IsWalking can't tell whether his legs move. The
        // name of the running animation does.
        Assert.StartsWith("run", stroller.Animator!.Current);
    }

    [Fact]
    public void Npc_with_two_places_is_found_where_it_is_now()
    {
        const uint HangingWay = 111030, NeverLit = 1076, Keeper = 31301;
        // The task is set before the map is entered, so that people are placed by it from the
        // start.
        MapFixture.Account.SetCurrentTask(TaskType.E_Main, NeverLit, anew: true);
        MapFixture.Map.ChangeMap(HangingWay, EMapLoadType.E_Dir);
        map.Arrive();
        // Both places share this id, and the lookup must return the one that holds now; the other
        // would give false.
        Assert.True(MapFixture.Things.GetPlantById(Keeper)!.HadPlant);
    }
}
