using System.Numerics;

namespace Qelmarch.Game.Tests.Map;

public sealed class WalkingTests : IDisposable
{
    readonly MapFixture map = new();

    public void Dispose() => map.Dispose();

    [Fact]
    public void The_role_goes_where_the_player_taps_and_the_camera_keeps_him_still_on_the_screen()
    {
        MapFixture.Map.ResetRole();   // whoever walks in front
        Vector2 begin = MapFixture.Role.agent.Position, goal = begin + new Vector2(3, -.3f);
        map.Tap(goal);
        List<Vector2> seen = [];
        for (int i = 0; i < 120; i++)
        {
            map.Game.Run(1 / 60.0);
            seen.Add(CameraFollow.theCamera!.ToScreen(MapFixture.Role.agent.Position));
        }
        Assert.InRange(Vector2.Distance(MapFixture.Role.agent.Position, goal), 0, .11f);
        // He drifts off the middle and back, but never jumps by more than a few pixels.
        Assert.All(seen.Zip(seen.Skip(1)), pair => Assert.InRange(Vector2.Distance(pair.First, pair.Second), 0, 13));
        Assert.InRange(Vector2.Distance(seen[^1], Screen.Pixels / 2), 0, 1.5f);
    }

    [Fact]
    public void A_tap_while_he_walks_means_what_lay_under_the_finger_when_it_came_down()
    {
        MapFixture.Map.ResetRole();
        Vector2 begin = MapFixture.Role.agent.Position, goal = begin + new Vector2(1, -.3f);
        map.Tap(begin + new Vector2(3, -.3f));
        map.Game.Run(.1);
        Vector2 pixel = CameraFollow.theCamera!.ToScreen(goal);
        Input.Button(0, true, pixel);
        map.Game.Run(.12);
        Input.Button(0, false, pixel);
        map.Game.Run(1.5);
        Assert.InRange(Vector2.Distance(MapFixture.Role.agent.Position, goal), 0, .11f);
    }

    [Fact]
    public void A_tap_on_the_river_sends_nobody_round_to_its_other_bank()
    {
        MapFixture.Map.ResetRole();
        map.Stand(MapFixture.Things.Of<Npc2D>().MinBy(static one => one.Position.X)!);   // on the shore
        (WalkArea land, Vector2 begin, List<Vector2> way) = (WalkArea.Current!, MapFixture.Role.agent.Position, []);
        Vector2 water = Around(begin).First(place => Vector2.Distance(land.Nearest(place, begin), place) is > .5f and < 1.4f
            && land.FindPath(begin, land.Nearest(place, begin), way) && way.Count > 5);
        map.Tap(water);
        map.Game.Run(1);
        Assert.Equal(begin, MapFixture.Role.agent.Position);

        MapFixture.Account.SetOfflineTime(600);
        MainGamePageSys.Instance.SetAutoMove(true);
        double left = 1.5;
        for (; left > 0 && !MapFixture.Role.agent.IsWalking; left -= .1) map.Game.Run(.1);
        Assert.True(left > 0);   // left alone after it, he looks for fights as ever
    }

    [Fact]
    public void Whoever_goes_behind_a_house_doesnt_stand_on_its_ridge()
    {
        MapFixture.Map.ResetRole();
        (WalkArea land, Vector2 begin) = (WalkArea.Current!, MapFixture.Role.agent.Position);
        Vector2 ridge = Around(begin).First(place =>
            !land.IsWalkable(place) && Plant2D.At(place) == null && land.Nearest(place, begin) is var near && near.Y > place.Y + .1f && near.Y < place.Y + .5f
            && land.IsWalkable(near + new Vector2(0, .25f)) && land.IsWalkable(near + new Vector2(0, .5f)));
        map.Tap(ridge);
        map.Game.Run(3);
        Assert.NotEqual(begin, MapFixture.Role.agent.Position);
        Assert.True(land.IsWalkable(MapFixture.Role.agent.Position - new Vector2(0, .25f)));
    }

    [Fact]
    public void Whoever_makes_room_between_stove_and_table_doesnt_stand_on_the_table()
    {
        const uint Rower = 30101, SheMindsTheFire = 1007;
        MapFixture.Account.SetCurrentTask(TaskType.E_Main, SheMindsTheFire, anew: true);
        MapFixture.Map.ChangeMap(MapSceneSys.FirstMap, EMapLoadType.E_Dir);
        map.Arrive();
        Npc2D rower = MapFixture.Things.Of<Npc2D>().Single(static one => one.HadPlant && one.plantId == Rower);
        map.Stand(rower);
        MapFixture.Role.agent.SetDestination(rower.Position - new Vector2(1.2f, 0), 0, null);
        float nearest = float.MaxValue;
        for (int i = 0; i < 90; i++)
        {
            map.Game.Run(1 / 60.0);
            nearest = Math.Min(nearest, Vector2.Distance(MapFixture.Role.agent.Position, rower.Position));
            Assert.True(WalkArea.Current!.IsWalkable(rower.Seen));
        }
        Assert.InRange(nearest, 0, .5f);   // he did pass her
    }

    [Fact]
    public void A_tap_on_a_name_means_its_bearer_and_not_who_stands_behind_it()
    {
        Npc2D[] people = [.. MapFixture.Things.Of<Npc2D>().Where(static one => one.HadPlant).Take(2)];
        people[1].Object.WorldPosition = new(people[0].Position - new Vector2(0, 1.15f), 0);
        map.Game.Run(.05);
        Assert.Same(people[1], Plant2D.At(people[1].Position + new Vector2(0, .95f)));
        Assert.Same(people[0], Plant2D.At(people[0].Position + new Vector2(0, .2f)));
    }

    [Fact]
    public void A_tap_on_somebody_behind_the_way_out_means_him()
    {
        Npc2D person = MapFixture.Things.Of<Npc2D>().First(static one => one.HadPlant);
        Transfer2D exit = MapFixture.Things.Of<Transfer2D>().First(static one => one.HadPlant);
        person.Object.WorldPosition = new(exit.Position + new Vector2(.5f, .6f), 0);
        map.Game.Run(.05);
        foreach (float high in (float[])[0, .4f]) Assert.Same(person, Plant2D.At(person.Position + new Vector2(-.1f, high)));
        Assert.Same(exit, Plant2D.At(exit.Position + new Vector2(-.3f, .2f)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_has_beaten_a_foe_on_the_way_goes_on_to_whom_he_meant(bool won)
    {
        Vector2 begin = MapFixture.Role.agent.Position;
        Npc2D meant = MapFixture.Things.Of<Npc2D>().Where(one => one.HadPlant && Vector2.Distance(one.Position, begin) > 8)
            .MinBy(one => Vector2.Distance(one.Position, begin))!;
        MapFixture.Role.Clickmove(CameraFollow.theCamera!.ToScreen(meant.Position + new Vector2(0, .3f)));
        map.Game.Run(.2);
        Collider foe = MapFixture.Things.Of<Monster2D>().First(static one => one.HadPlant).Object.AllBelow<Collider>()
            .Find(static body => body.Object.Layer != MapLayers.Picked)!;
        ((ITouch)MapFixture.Role).OnEntered(foe);
        for (int i = 0; i < 900 && CGameRoot.mCurState != SystemEnum.Battle; i++) map.Game.Run(1 / 60.0);
        map.Game.Run(2);
        Assert.Equal(SystemEnum.Battle, CGameRoot.mCurState);
        MapFixture.Map.OnBattleFinish(won, quit: !won);
        MapFixture.Map.OverBattle(won);
        map.Arrive();
        map.Game.Run(6);
        Assert.Equal(won, Vector2.Distance(MapFixture.Role.agent.Position, meant.Position) < 1.5f);
    }

    [Fact]
    public void Whoever_comes_back_from_another_page_can_walk_on()
    {
        UIManager.Instance.GetUI<UIMainGamePageView>("uimainpage/uimaingamepage")!.TeamModuleBtn.Clicked!();
        map.Game.Run(.5);
        Assert.Equal(SystemEnum.MainHeroInfo, CGameRoot.mCurState);
        Assert.False(MapFixture.Role.mCanMove);
        CGameRoot.SwitchStateSingleton(SystemEnum.Main);
        map.Game.Run(.5);
        Assert.True(MapFixture.Role.mCanMove && MapFixture.Role.roleCollider.Enabled);
    }

    [Fact]
    public void The_camera_never_looks_beyond_the_edge()
    {
        MapFixture.Role.Object.WorldPosition = new(-5, 5, 0);
        map.Game.Run(.1);
        Vector2 corner = CameraFollow.theCamera!.ToWorld(new(0, Screen.Pixels.Y));
        Assert.Equal(-MapLand.Tile / 2, corner.X, .001f);
        Assert.Equal(MapLand.Tile / 2, corner.Y, .001f);
    }

    [Fact]
    public void Whoever_arrives_beside_a_foe_is_fought_only_after_a_step_of_his_own()
    {
        Monster2D foe = MapFixture.Things.GetNearMonster2D(MapFixture.Role.agent.Position, [])!;
        MapFixture.Map.StopRole();
        Stand(.5f);
        MapFixture.Map.EnableRole();
        map.Game.Run(.3);
        Assert.False(MaskTransfer.Instance.IsTransferring);
        Stand(2);
        Stand(.4f);   // where he stood before would be no step, if the foe hasn't strolled on
        Assert.True(MaskTransfer.Instance.IsTransferring);

        void Stand(float away)
        {
            MapFixture.Role.Object.WorldPosition = new(foe.Position + new Vector2(away, 0), 0);
            map.Game.Run(.1);
        }
    }

    [Fact]
    public void Whoever_asks_the_way_when_he_is_there_isnt_sent_on_after_the_talk()
    {
        map.Game.Run(4);
        CGameRoot.CloseOverlapState(SystemEnum.Guide);
        StorySys.OpenStoryUI(100051, static _ => { });
        TaskSigns.Lead();
        map.Game.Run(1);
        TaskSys.AddTasks(1046, TaskType.E_Main);   // far away
        CGameRoot.CloseOverlapState(SystemEnum.Story);
        map.Game.Run(.6);
        Assert.NotNull(TaskSigns.Goal);
        Assert.False(TaskSigns.Leads);
    }

    [Fact]
    public void Whoever_is_led_somewhere_is_let_pass_by_the_weaker()
    {
        map.Game.Run(4);
        CGameRoot.CloseOverlapState(SystemEnum.Guide);
        MapFixture.Account.ImproveLevel(CNetSys.MainHero, 10);
        Monster2D foe = MapFixture.Things.GetNearMonster2D(MapFixture.Role.agent.Position, [])!;
        TaskSys.AddTasks(1046, TaskType.E_Main);   // far away
        TaskSigns.Lead();
        map.Game.Run(.6);
        MapFixture.Role.Object.WorldPosition = new(foe.Position, 0);
        map.Game.Run(.2);
        Assert.False(MaskTransfer.Instance.IsTransferring);

        Aim.Now = null;
        MapFixture.Role.Object.WorldPosition = new(foe.Position + new Vector2(4, 0), 0);
        map.Game.Run(.2);
        MapFixture.Role.Object.WorldPosition = new(foe.Position, 0);
        map.Game.Run(.2);
        Assert.True(MaskTransfer.Instance.IsTransferring);
    }

    [Fact]
    public void Whoever_is_led_to_another_land_goes_through_the_passage()
    {
        map.Game.Run(4);
        CGameRoot.CloseOverlapState(SystemEnum.Guide);
        TaskSys.AddTasks(1046, TaskType.E_Main);   // far away
        TaskSigns.Lead();
        map.Game.Run(3);
        Assert.NotEqual(MapSceneSys.FirstMap, MapFixture.Map.mapid);
    }

    [Fact]
    public void Whoever_asks_for_a_trade_is_led_there_unless_nobody_is_in()
    {
        map.Game.Run(4);
        CGameRoot.CloseOverlapState(SystemEnum.Guide);
        TaskSigns.LeadTo(MapFixture.Map.mapid, NPCType.E_CookingNpc);
        map.Game.Run(.3);
        Assert.Equal(NPCType.E_CookingNpc, Assert.IsType<Npc2D>(TaskSigns.Goal).Trade);
        Assert.True(TaskSigns.Leads);
        TaskSigns.LeadTo(MapFixture.Map.mapid, NPCType.E_Gamble);
        map.Game.Run(.3);
        Assert.False(TaskSigns.Leads);
    }

    [Fact]
    public void The_sign_of_an_errand_never_hangs_under_the_panels()
    {
        map.Game.Run(4);
        CGameRoot.CloseOverlapState(SystemEnum.Guide);
        TaskSys.AddTasks(1002, TaskType.E_Main);
        map.Game.Run(.6);
        Plant2D goal = TaskSigns.Goal!;
        foreach (float below in (float[])[1, 2.2f, 2.6f])
        {
            MapFixture.Role.Object.WorldPosition = new(goal.Position - new Vector2(0, below), 0);
            map.Game.Run(1.2);
            Vector3 sign = goal.Look!.Find("TaskSign")!.GetBelow<SpriteRenderer>()!.Object.WorldPosition;
            Assert.InRange(CameraFollow.theCamera!.ToScreen(new(sign.X, sign.Y)).Y, 0, Screen.Pixels.Y - 100);
            Assert.Same(goal, Plant2D.At(new(sign.X, sign.Y + .45f)));   // a tap on it means him
        }
        // A step nearer a talk may begin, and keeps it where it is: by then it's over his head again.
        MapFixture.Role.Object.WorldPosition = new(goal.Position, 0);
        map.Game.Run(.05);
        Assert.True(goal.Look!.Find("TaskSign")!.GetBelow<SpriteRenderer>()!.Object.WorldPosition.Y > goal.Position.Y);
    }

    [Fact]
    public void Left_alone_he_goes_to_the_nearest_fight_but_never_to_a_boss()
    {
        map.Game.Run(4);
        MapFixture.Role.RoleRelax(true);
        MapFixture.Account.SetOfflineTime(600);
        MainGamePageSys.Instance.SetAutoMove(true);
        Monster2D nearest = MapFixture.Things.GetNearMonster2D(MapFixture.Role.agent.Position, [])!;
        Assert.IsNotType<MonsterBoss2D>(nearest);
        map.Game.Run(.8);
        Assert.False(MapFixture.Role.agent.IsWalking);   // he waits whether the player wants something
        CGameRoot.OverlapState(SystemEnum.Setting);
        map.Game.Run(.5);
        CGameRoot.CloseOverlapState(SystemEnum.Setting);
        map.Game.Run(2);
        Assert.False(MapFixture.Role.agent.IsWalking);   // who shuts a page may want the next one
        for (int i = 0; i < 900 && !MaskTransfer.Instance.IsTransferring; i++) map.Game.Run(1 / 60.0);
        Assert.Equal(nearest.uid, MapFixture.Map.InstanceId);
    }

    [Fact]
    public void Left_alone_he_keeps_away_from_an_elite_until_he_has_outgrown_it()
    {
        MapFixture.Map.ChangeMap(111011, EMapLoadType.E_Dir);
        map.Game.Run(4);
        Monster2D elite = MapFixture.Things.Of<Monster2D>().First(static one => one.IsDangerous);
        foreach (Monster2D other in MapFixture.Things.Of<Monster2D>().Where(one => one != elite).ToArray()) other.Clear2D();
        MapFixture.Role.RoleRelax(true);
        MapFixture.Account.SetOfflineTime(600);
        MainGamePageSys.Instance.SetAutoMove(true);
        map.Game.Run(3);
        Assert.Null(Aim.Now);
        MapFixture.Account.ImproveLevel(CNetSys.MainHero, 30);
        for (int i = 0; i < 900 && !MaskTransfer.Instance.IsTransferring; i++) map.Game.Run(1 / 60.0);
        Assert.Equal(elite.uid, MapFixture.Map.InstanceId);
    }

    static IEnumerable<Vector2> Around(Vector2 middle) =>
        Enumerable.Range(0, 200).Select(i => middle + new Vector2(-4 + i % 20 * .4f, -2 + i / 20 * .4f));
}
