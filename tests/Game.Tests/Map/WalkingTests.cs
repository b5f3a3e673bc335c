/*
 * Plays the map scene step by step and checks taps, walking, contacts, pages and automatic
 * walking. xUnit makes a new instance for each test, so each one has its own MapFixture and
 * disposes it afterwards, while the role, the map and the things on it are reached through static
 * members of MapFixture. A test puts figures in place, gives a tap or a command, lets game time
 * pass with map.Game.Run and then asserts. The seconds given to Run are part of what is tested, so
 * changing one can change what a test means.
 */
using System.Numerics;
using Qelmarch.Game.Tests.Features.Tasks;

namespace Qelmarch.Game.Tests.Map;

public sealed class WalkingTests : IDisposable
{
    readonly MapFixture map = new();

    public void Dispose() => map.Dispose();

    [Fact]
    public void Role_walks_to_a_tap_and_the_camera_follows_smoothly()
    {
        MapFixture.Map.ResetRole();   // the first hero may have changed
        // The goal is 3 to the right and 0.3 down, about 3.01 away, and has to be reached within
        // the 120 frames below, which are two seconds.
        Vector2 begin = MapFixture.Role.agent.Position, goal = begin + new Vector2(3, -.3f);
        map.Tap(goal);
        List<Vector2> seen = [];
        for (int i = 0; i < 120; i++)
        {
            map.Game.Run(1 / 60.0);
            seen.Add(CameraFollow.theCamera!.ToScreen(MapFixture.Role.agent.Position));
        }
        Assert.InRange(Vector2.Distance(MapFixture.Role.agent.Position, goal), 0, .11f);
        // The player's figure leaves the middle of the screen and returns without jumps.
        Assert.All(seen.Zip(seen.Skip(1)), pair => Assert.InRange(Vector2.Distance(pair.First, pair.Second), 0, 13));
        // The last recorded place may be at most 1.5 pixels off the middle, so the camera has to
        // catch up within the same two seconds.
        Assert.InRange(Vector2.Distance(seen[^1], Screen.Pixels / 2), 0, 1.5f);
    }

    [Fact]
    public void Tap_while_walking_means_the_place_where_the_finger_came_down()
    {
        MapFixture.Map.ResetRole();
        // This goal lies 1 to the right, on the way to the first tap at 3. A role that ignored the
        // second tap would walk past it and end about 2 too far.
        Vector2 begin = MapFixture.Role.agent.Position, goal = begin + new Vector2(1, -.3f);
        map.Tap(begin + new Vector2(3, -.3f));
        map.Game.Run(.1);
        // The pixel is worked out once, before the press, and used for the release too. While the
        // button is down for 0.12 s the role can walk on and the camera with it, so at the release
        // the same pixel can lie over another place. The goal is the place it covered at the
        // press.
        Vector2 pixel = CameraFollow.theCamera!.ToScreen(goal);
        Input.Button(0, true, pixel);
        map.Game.Run(.12);
        Input.Button(0, false, pixel);
        map.Game.Run(1.5);
        Assert.InRange(Vector2.Distance(MapFixture.Role.agent.Position, goal), 0, .11f);
    }

    [Fact]
    public void Tap_on_an_npc_behind_a_passage_means_the_npc()
    {
        Npc2D npc = MapFixture.Things.Of<Npc2D>().First(static npc => npc.HadPlant);
        Transfer2D passage = MapFixture.Things.Of<Transfer2D>().First(static passage => passage.HadPlant);
        // Seen from the passage the npc stands at (0.5, 0.6), so the two probes below fall on
        // (0.4, 0.6) and (0.4, 1.0) and must give the npc. The passage must still answer for
        // itself at (-0.3, 0.2).
        npc.Object.WorldPosition = new(passage.Position + new Vector2(.5f, .6f), 0);
        map.Game.Run(.05);
        foreach (float height in (float[])[0, .4f]) Assert.Same(npc, Plant2D.At(npc.Position + new Vector2(-.1f, height)));
        Assert.Same(passage, Plant2D.At(passage.Position + new Vector2(-.3f, .2f)));
    }

    [Fact]
    public void Jump_that_a_fight_interrupts_ends_on_the_ground()
    {
        ClickToMove role = MapFixture.Role;
        Vector2 end = role.agent.Position + new Vector2(4, 0);
        // The test relies on the jump still being under way after the 0.1 s that follow, hence the
        // long limit of one second.
        role.JumpTo(end, maxSeconds: 1);
        map.Game.Run(.1);
        SceneObject field = MapFixture.Map.gridMapMgr!.Object;
        // Switching the object of the grid map off and on again plays the part of the fight. The
        // role must then be at the end of the jump exactly, not where the jump broke off.
        field.Active = false;
        field.Active = true;
        map.Game.Run(.1);
        Assert.False(role.IsJump);
        Assert.Equal(end, role.agent.Position);
    }

    [Fact]
    public void Page_stays_open_when_the_role_arrives_in_the_same_frame()
    {
        Drop2D herb = MapFixture.Things.Of<Drop2D>().First(static herb => herb.HadPlant);
        map.Stand(herb);
        // The role already stands at the herb, so it can arrive in the very next frame. The page
        // is opened before that frame runs, which makes both fall together.
        MapFixture.Role.Seek(herb);
        CGameRoot.SwitchOverlapUIState(SystemEnum.Bag);
        map.Game.Run(.1);
        Assert.Equal([SystemEnum.Bag], CGameRoot.mOverlapState);
        // Closed again so that the second half starts without the page and its assertion speaks of
        // the spring alone.
        CGameRoot.CloseOverlapState(SystemEnum.Bag);

        FlyPos2D spring = MapFixture.Things.flylist[0];
        map.Stand(spring);
        spring.OnReached(MapFixture.Role);
        CGameRoot.SwitchOverlapUIState(SystemEnum.Bag);
        map.Game.Run(.1);
        Assert.Equal([SystemEnum.Bag], CGameRoot.mOverlapState);
    }

    [Fact]
    public void Role_can_walk_again_after_another_main_page()
    {
        // Calling the handler stands for pressing the button. It makes MainHeroInfo the current
        // state, whereas the bag in the test above goes into mOverlapState.
        UIManager.Instance.GetUI<UIMainGamePageView>("uimainpage/uimaingamepage")!.TeamModuleBtn.Clicked!();
        map.Game.Run(.5);
        Assert.Equal(SystemEnum.MainHeroInfo, CGameRoot.mCurState);
        Assert.False(MapFixture.Role.mCanMove);
        CGameRoot.SwitchStateSingleton(SystemEnum.Main);
        map.Game.Run(.5);
        Assert.True(MapFixture.Role.mCanMove && MapFixture.Role.roleCollider.Enabled);
    }

    [Fact]
    public void Camera_stays_inside_the_map()
    {
        // This place is left of and above the map's top left corner. Tiles are centred on their
        // positions, so that corner is half a tile left of and above the origin, and the view's
        // top left pixel must show just that point.
        MapFixture.Role.Object.WorldPosition = new(-5, 5, 0);
        map.Game.Run(.1);
        Vector2 corner = CameraFollow.theCamera!.ToWorld(new(0, Screen.Pixels.Y));
        Assert.Equal(-MapLand.Tile / 2, corner.X, .001f);
        Assert.Equal(MapLand.Tile / 2, corner.Y, .001f);
    }

    [Fact]
    public void Monster_beside_the_arriving_role_fights_only_after_its_first_step()
    {
        Monster2D monster = MapFixture.Things.GetNearMonster2D(MapFixture.Role.agent.Position, [])!;
        MapFixture.Map.StopRole();
        // The role is put in contact while it is stopped, and enabling it there must start no
        // fight, else a role that arrives beside a monster would be drawn in at once.
        Stand(.5f);
        MapFixture.Map.EnableRole();
        map.Game.Run(.3);
        Assert.False(MaskTransfer.Instance.IsTransferring);
        // Going away to 2 and back to 0.4 makes a new contact, this time by a step.
        Stand(2);
        Stand(.4f);   // the contact counts only after a step
        Assert.True(MaskTransfer.Instance.IsTransferring);

        // Puts the role the given distance to the right of the monster and runs 0.1 s so that the
        // contact can be noticed. The monster's position is read anew at each call.
        void Stand(float away)
        {
            MapFixture.Role.Object.WorldPosition = new(monster.Position + new Vector2(away, 0), 0);
            map.Game.Run(.1);
        }
    }

    [Fact]
    public void Task_sign_hangs_over_its_NPC_and_can_be_tapped()
    {
        map.Game.Run(4);
        CGameRoot.CloseOverlapState(SystemEnum.Guide);
        TaskSys.AddTasks(1002, TaskType.E_Main);
        map.Game.Run(.6);
        Plant2D goal = TaskSigns.Goal!;
        Vector3 sign = goal.Look!.Find("TaskSign")!.GetBelow<SpriteRenderer>()!.Object.WorldPosition;
        Assert.InRange(sign.Y - goal.Position.Y, 1, 1.2f);
        // The sign is 1 to 1.2 above the npc and the probe another 0.45 higher, so it lies 1.45 to
        // 1.65 above the npc's own position and still has to find the npc.
        Assert.Same(goal, Plant2D.At(new(sign.X, sign.Y + .45f)));

        // From 2 above the goal the way leads straight down, which is an angle of -90 degrees. A
        // single frame must be enough to turn the arrow.
        MapFixture.Role.Object.WorldPosition = new(goal.Position + new Vector2(0, 2), 0);
        map.Game.Run(1 / 60.0);
        Assert.Equal(-90, MapFixture.Role.Object.Find("TaskArrow")!.LocalAngle, 1f);   // the arrow points down
    }

    [Fact]
    public void Role_follows_an_npc_that_walks_on()
    {
        Npc2D npc = MapFixture.Things.Of<Npc2D>().First(static npc => npc.HadPlant);
        map.Stand(npc);
        MapFixture.Role.Seek(npc);
        // The npc moves off before any frame has run, to the walkable place nearest to 4 on its
        // right. The talk opens only if the role goes after the npc itself and not to the place
        // where it stood when Seek was called.
        npc.Object.WorldPosition = new(WalkArea.Current!.Nearest(npc.Position + new Vector2(4, 0)), 0);
        map.Game.Run(4);
        Assert.True(Talk.IsOpen);
    }

    [Fact]
    public void Taps_through_a_talk_dont_send_the_role_away()
    {
        Vector2 place = MapFixture.Role.agent.Position + new Vector2(3, -.3f);
        StorySys.OpenStoryUI(TaskSys.GetTaskDataById(CNetSys.FirstTask)!.tab_data.end_dialog_id, static _ => { });
        map.Game.Run(1);
        // The taps carry the talk to its end. The limit of 50 ends the loop even if the talk never
        // closes.
        for (int taps = 0; Talk.IsOpen && taps < 50; taps++) map.Tap(place);
        map.Game.Run(.5);
        // Half a second after the talk a tap on the map is still ignored, and two seconds later
        // the same tap counts. This way someone who taps once too often at the end of a talk
        // doesn't send the role off.
        map.Tap(place);
        Assert.False(MapFixture.Role.agent.IsWalking);
        map.Game.Run(2);
        map.Tap(place);
        Assert.True(MapFixture.Role.agent.IsWalking);
    }

    [Fact]
    public void Automatic_walking_goes_to_the_nearest_monster_after_a_second()
    {
        map.Game.Run(4);
        MapFixture.Account.SetOfflineTime(600);
        MainGamePageSys.Instance.SetAutoMove(true);
        Monster2D nearest = MapFixture.Things.GetNearMonster2D(MapFixture.Role.agent.Position, [])!;
        Assert.IsNotType<MonsterBoss2D>(nearest);
        map.Game.Run(.8);
        Assert.False(MapFixture.Role.agent.IsWalking);   // the player may want something first
        // The page opens after 0.8 s of waiting and another 0.8 s follow once it is closed.
        // Together that is more than a second, so the role would be walking by then if the waiting
        // times were merely added up.
        CGameRoot.OverlapState(SystemEnum.Setting);
        map.Game.Run(.5);
        CGameRoot.CloseOverlapState(SystemEnum.Setting);
        map.Game.Run(.8);
        Assert.False(MapFixture.Role.agent.IsWalking);   // an open page begins the second anew
        // Allows at most 900 frames, 15 seconds, and stops as soon as the change to the fight
        // begins.
        for (int i = 0; i < 900 && !MaskTransfer.Instance.IsTransferring; i++) map.Game.Run(1 / 60.0);
        Assert.Equal(nearest.uid, MapFixture.Map.InstanceId);
    }

    [Fact]
    public void Monster_that_was_out_of_reach_is_sought_again_after_the_next_walk()
    {
        map.Game.Run(4);
        Vector2 here = MapFixture.Role.agent.Position;
        Monster2D nearest = MapFixture.Things.GetNearMonster2D(here, [])!;
        // new(-50) sets both coordinates to -50, a place the role can't reach, so seeking the
        // monster there fails.
        Walk(nearest, new(-50));
        // This npc is put where the role stood at the start, so the second walk can be done at
        // once. After it the monster, now back within 2, must be chosen again although the walk to
        // it failed before.
        Walk(MapFixture.Things.Of<Npc2D>().First(static npc => !npc.HadPlant), here);
        nearest.Object.WorldPosition = new(WalkArea.Current!.Nearest(here + new Vector2(2, 0)), 0);
        MapFixture.Account.SetOfflineTime(600);
        MainGamePageSys.Instance.SetAutoMove(true);
        map.Game.Run(3);
        Assert.Equal(nearest.uid, MapFixture.Map.InstanceId);

        void Walk(Plant2D to, Vector2 place)
        {
            to.Object.WorldPosition = new(place, 0);
            MapFixture.Role.Seek(to);
            map.Game.Run(.1);
        }
    }

    [Fact]
    public void Automatic_walking_waits_while_a_script_holds_the_role()
    {
        map.Game.Run(4);
        MapFixture.Account.SetOfflineTime(600);
        MainGamePageSys.Instance.SetAutoMove(true);
        MapFixture.Role.RoleRelax(false);
        map.Game.Run(1.5);
        Assert.False(MapFixture.Role.agent.IsWalking);
        MapFixture.Role.RoleRelax(true);
        // The second of waiting counts from the release: after 0.8 s the role still stands, after
        // 0.8 + 0.4 = 1.2 s it walks. The 1.5 s under the script's hold don't count towards it.
        map.Game.Run(.8);
        Assert.False(MapFixture.Role.agent.IsWalking);
        map.Game.Run(.4);
        Assert.True(MapFixture.Role.agent.IsWalking);
    }

    [Fact]
    public void Automatic_walking_leaves_a_boss_that_asks_for_a_price()
    {
        const uint SecretMap = 111119;
        MapFixture.Account.SetMapEntry(SecretMap, [3001]);
        MapFixture.Map.ChangeMap(SecretMap, EMapLoadType.E_Dir);
        map.Arrive();
        // With the other monsters cleared, the boss is the only foe left that automatic walking
        // could choose.
        foreach (Monster2D foe in MapFixture.Things.Of<Monster2D>().Where(static foe => foe is not MonsterSecretMap2D)) foe.Clear2D();
        map.Stand(MapFixture.Things.Of<MonsterSecretMap2D>().First(static boss => boss.HadPlant));
        map.Game.Run(.5);
        ConfirmWinSys.Instance.Answer(yes: false);
        MapFixture.Account.SetOfflineTime(600);
        MainGamePageSys.Instance.SetAutoMove(true);
        // Three seconds are well over the one second of waiting, so a walk to the boss would have
        // had time to bring back the question that was just answered with no.
        map.Game.Run(3);
        Assert.False(CGameRoot.SystemIsOn(SystemEnum.ConfirmWin));
    }
}
