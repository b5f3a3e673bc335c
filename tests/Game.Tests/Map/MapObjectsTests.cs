/*
 * Plays with the objects of a map, such as boxes, herbs, fly points, monsters and signs, and
 * checks what becomes of them. The test runner makes a new instance of the class for a test, so a
 * test has a MapFixture of its own, which already stands on the first map, and Dispose ends its
 * game. Many tests start with Reach, which puts the role beside an object and taps it. After
 * ChangeMap, Arrive must run before MapFixture.Things is read, since the objects belong to the
 * loaded map. Time passes only while the fixture's game runs, so calls in between happen at one
 * moment.
 */
using System.Numerics;
using Qelmarch.Game.Tests.Features.Tasks;

namespace Qelmarch.Game.Tests.Map;

public sealed class MapObjectsTests : IDisposable
{
    const uint SecretMap = 111119;
    /// <summary>
    /// Must hold exactly one MonsterBoss2D, because the test takes it with Single.
    /// </summary>
    const uint BossMap = 111020;

    readonly MapFixture map = new();

    public void Dispose() => map.Dispose();

    /// <summary>Puts the role next to the first map object of a kind and taps the object.</summary>
    T Reach<T>() where T : Plant2D
    {
        // HadPlant skips objects that are hidden at the moment. If none of the kind is shown,
        // First throws and the test ends here.
        T plant = MapFixture.Things.Of<T>().First(static plant => plant.HadPlant);
        map.Stand(plant);
        // Stand puts the role about .95 to the right, so a tap straight above the object's own
        // position meets the object and not the role.
        map.Tap(plant.Position + new Vector2(0, .3f));
        // With the .1 s inside Tap, .4 s pass before the caller looks. That is enough for the
        // progress to start and too short for it to end, so tests that want its result run another
        // 2.2 s.
        map.Game.Run(.3);
        return plant;
    }

    [Fact]
    public void Walking_away_leaves_a_box_closed()
    {
        Box2D box = Reach<Box2D>();
        Assert.True(CGameRoot.SystemIsOn(SystemEnum.Progress));
        // The role stands to the right of the box, so one more unit to the right leads away from
        // it.
        map.Tap(MapFixture.Role.agent.Position + new Vector2(1, 0));
        map.Game.Run(.1);
        Assert.False(CGameRoot.SystemIsOn(SystemEnum.Progress));
        Assert.True(box.HadPlant);
    }

    [Fact]
    public void Opened_box_comes_back_after_its_time()
    {
        Box2D box = Reach<Box2D>();
        map.Game.Run(2.2);
        Assert.False(box.HadPlant);
        // A box can hold items and heroes, which the account keeps apart, so either lookup may
        // prove that the content has arrived.
        Assert.All(box.boxIds, static item => Assert.True(MapFixture.Account.GetItemCount(item) > 0 || MapFixture.Account.IsContainHero(item)));
        // Entering the map again makes the objects check whether they may appear. The box has to
        // stay away, because the account still knows it as used.
        Notify.Event.Fire(GameMsgID.E_EnterMap);
        map.Game.Run(1);
        Assert.False(box.HadPlant);

        // The test doesn't wait for the time to pass. It removes the record of the used box and
        // then fires the spawn event for the same map and uid, as its end would require.
        MapFixture.Account.CleanPlantSpawn(MapSceneSys.FirstMap, box.uid);
        Notify.Event.Fire(GameMsgID.E_Spawn, new NotifyMapSpawn(MapSceneSys.FirstMap, box.plantId, box.uid));
        Assert.True(box.HadPlant);
    }

    [Fact]
    public void Half_of_the_rooms_in_the_tower_have_a_box()
    {
        // About 20 boxes are expected in 40 visits. The limits are 40 * .35 = 14 and 40 * .63 =
        // 25.2, so 14 to 25 boxes pass.
        const int Visits = 40;
        int boxes = 0;
        for (int i = 0; i < Visits; i++)
        {
            MapFixture.Map.ChangeMap(MapSceneSys.EndlessTowerErrorMapIDs[0], EMapLoadType.E_Dir);
            map.Arrive();
            // A room has its one BoxEndless2D even when no box is shown. HadPlant tells whether
            // this visit brought one, and Single fails if the object itself is missing or doubled.
            if (MapFixture.Things.Of<BoxEndless2D>().Single().HadPlant) boxes++;
        }
        Assert.InRange(boxes, Visits * .35, Visits * .63);
    }

    [Fact]
    public void Action_button_appears_beside_boxes_only()
    {
        Assert.True(IsOffered<Box2D>());
        Assert.False(IsOffered<Monster2D>());
        Assert.False(IsOffered<FlyPos2D>());

        bool IsOffered<T>() where T : Plant2D
        {
            Plant2D[] all = [.. MapFixture.Things.Of<Plant2D>()];
            // The object must be more than 3 away from all others, hidden ones included. Otherwise
            // a box nearby could offer the button while the role stands beside a monster.
            map.Stand(all.OfType<T>().First(plant => plant.HadPlant && all.All(other => other == plant || AreFarApart(other, plant))));
            return ((IWalker)MapFixture.Role).HasReach;
        }

        static bool AreFarApart(Plant2D a, Plant2D b) => Vector2.Distance(a.Position, b.Position) > 3;
    }

    [Fact]
    public void Interrupted_gathering_uses_up_the_herb()
    {
        Drop2D drop = Reach<Drop2D>();
        // The id of a herb is also that of the item it gives, so the account can be asked for it
        // afterwards.
        uint id = drop.plantId;
        // Seeking somebody else while the progress runs breaks the gathering off. The herb is gone
        // at once, and nothing reaches the bag.
        MapFixture.Role.Seek(MapFixture.Things.Of<Npc2D>().First(static npc => npc.HadPlant));   // as the task strip does
        Assert.False(drop.HadPlant);
        Assert.Equal(0u, MapFixture.Account.GetItemCount(id));
    }

    [Fact]
    public void Second_tap_on_a_herb_doesnt_interrupt()
    {
        Drop2D drop = Reach<Drop2D>();
        uint id = drop.plantId;
        map.Tap(drop.Position + new Vector2(0, .3f));
        ((IWalker)MapFixture.Role).UseNearest();
        map.Game.Run(2.2);
        // Exactly one: 0 would mean that the second tap or the button broke the work off, 2 that
        // the herb was gathered twice.
        Assert.Equal(1u, MapFixture.Account.GetItemCount(id));
    }

    [Fact]
    public void Action_button_stops_a_walking_role_at_its_work()
    {
        map.Stand(MapFixture.Things.Of<Drop2D>().First(static drop => drop.HadPlant));
        // The role has a destination but hasn't moved yet, since no time passes before UseNearest.
        // The herb is therefore still within reach.
        MapFixture.Role.agent.SetDestination(MapFixture.Things.SpawnPoint);
        ((IWalker)MapFixture.Role).UseNearest();
        Assert.True(CGameRoot.SystemIsOn(SystemEnum.Progress));
        Assert.False(MapFixture.Role.agent.IsWalking);
    }

    [Fact]
    public void Fly_point_carries_the_role_to_the_other_one_and_not_back()
    {
        FlyPos2D begin = Reach<FlyPos2D>();
        // Long enough for the jump and for a jump back, which the fly point at the landing place
        // might start.
        map.Game.Run(3);
        Assert.InRange(Vector2.Distance(MapFixture.Role.agent.Position, MapFixture.Things.GetFlyPos(begin)!.Position), 0, .1f);
        Assert.False(MapFixture.Role.IsJump);
    }

    [Fact]
    public void Fly_point_lets_the_role_pass()
    {
        FlyPos2D point = MapFixture.Things.Of<FlyPos2D>().First();
        map.Stand(point);
        // The role starts .95 to the right of the point and goes to 3 on its left, so the straight
        // way leads across it. Only a tap should start a flight.
        Vector2 end = point.Position - new Vector2(3, 0);
        MapFixture.Role.agent.SetDestination(end);
        map.Game.Run(3);
        Assert.InRange(Vector2.Distance(MapFixture.Role.agent.Position, end), 0, .1f);
    }

    /// <summary>
    /// A bounty ends in two ways: a sweep completes the task at once, a won fight counts the
    /// monster towards its condition. Both must hide the monster.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Bounty_monster_appears_only_for_its_bounty(bool isSwept)
    {
        MonsterReward2D wanted = MapFixture.Things.Of<MonsterReward2D>().First();
        Assert.False(wanted.HadPlant);
        // Looks the task up by the monster that it asks for, so the test needs no fixed task id.
        ResTaskData task = TableResMgr.All<ResTaskData>()
            .First(task => task.type == TaskType.E_Reward && task.condition.Exists(goal => goal.id == wanted.plantId));
        TaskSys.AddTasks(task.tab_data.id, TaskType.E_Reward);
        MapFixture.Map.TryFireRewardTask();
        Assert.True(wanted.HadPlant);
        if (isSwept) CNetSys.Instance.CompleteTask(TaskType.E_Reward);
        else TaskSys.Instance.TryAddCondition(wanted.plantId);
        Notify.Event.Fire(GameMsgID.E_EnterMap);
        Assert.False(wanted.HadPlant);
    }

    [Fact]
    public void Beaten_boss_gets_up_when_a_new_week_begins()
    {
        MapFixture.Map.ChangeMap(BossMap, EMapLoadType.E_Dir);
        map.Arrive();
        MonsterBoss2D boss = MapFixture.Things.Of<MonsterBoss2D>().Single();
        MapFixture.Account.SetBossChallengeCount(boss.uid);
        MapFixture.Account.GetBossSpawnData(boss.uid)!.is_over = true;
        // The record is only data until the event makes the boss take its pose from it.
        Notify.Event.Fire(GameMsgID.E_EnterMap);
        Assert.Equal(SkillManager.Dead, boss.Look!.GetBelow<Animator>()!.Current);
        MapFixture.Account.NewWeek();
        // No event is fired by the test here: NewWeek itself has to reach a boss who is already
        // shown.
        Assert.NotEqual(SkillManager.Dead, boss.Look!.GetBelow<Animator>()!.Current);
    }

    [Fact]
    public void Sign_shows_whom_a_script_names_and_then_the_speaker()
    {
        // Null means that there is no goal to point to.
        static uint? Shown() => TaskSigns.Goal?.plantId;
        uint? own = Shown();
        TaskSys.SetDialogTip(0, 30102);
        Assert.Equal(30102u, Shown());
        // With another map as first argument the sign can't show the speaker, so it points to the
        // passage there. The plantId of a passage is the map that it leads to, here 111006 and not
        // 30999.
        TaskSys.SetDialogTip(111006, 30999);
        Assert.Equal(111006u, Assert.IsType<Transfer2D>(TaskSigns.Goal).plantId);
        // Hiding the tip leaves no sign at all. The goal of the player's own task comes back only
        // when the story has ended, as the last check shows.
        TaskSys.HideDialogTip();
        Assert.Null(Shown());
        StorySys.OpenStoryUI(100301);
        Assert.Equal(30101u, Shown());
        Talk.Tap();
        Assert.Null(Shown());   // the main hero speaks
        Talk.ToTheEnd();
        Assert.Equal(own, Shown());
    }

    /// <summary>Talks to the NPC who explains the task.</summary>
    void HearTheTeller()
    {
        // Call it right after ChangeMap, with a task whose sign points to an NPC first. If the
        // sign points to anything else, IsType fails.
        map.Arrive();
        map.Game.Run(1);
        Npc2D teller = Assert.IsType<Npc2D>(TaskSigns.Goal);
        map.Stand(teller);
        // Calls what an arrival would call, so that the talk doesn't depend on a tap or a walk.
        teller.OnReached(MapFixture.Role);
        Talk.ToTheEnd();
        map.Game.Run(1);
    }

    /// <summary>
    /// Read from the tables before an instance of the class exists, so it must not use the map
    /// field. A new hunt of the main story becomes a case by itself.
    /// </summary>
    public static TheoryData<uint> Hunts =>
    [
        .. from task in TableResMgr.All<ResTaskData>()
           where task is { type: TaskType.E_Main, task_type: TaskTgtType.E_Hunt }
           select task.tab_data.id,
    ];

    /// <summary>The monsters of a task appear one after the other.</summary>
    [Theory, MemberData(nameof(Hunts))]
    public void Task_monsters_appear_after_the_talk_about_them(uint id)
    {
        ResTaskData hunt = TaskSys.GetTaskDataById(id)!;
        TaskSys.AddTasks(id, TaskType.E_Main);
        // The goals are all looked for on the map of the first one, as the test doesn't travel
        // between them.
        MapFixture.Map.ChangeMap(hunt.condition[0].scene, EMapLoadType.E_Dir);
        HearTheTeller();
        MapFixture.Map.StopRole();   // no contact may begin a fight
        foreach ((int i, Condition goal) in hunt.condition.Index())
        {
            Assert.Equal(goal.id, Assert.IsType<MonsterTask2D>(TaskSigns.Goal).plantId);
            Assert.True(WalkArea.Current!.FindPath(MapFixture.Role.agent.Position, TaskSigns.Goal.Position, []), "No way leads there.");
            // Goals that come later must not be shown yet. With three goals the first round checks
            // the second and third, and the last round has nothing left to check.
            Assert.DoesNotContain(hunt.condition.Skip(i + 1),
                static later => MapFixture.Things.Of<MonsterTask2D>().Any(monster => monster.HadPlant && monster.plantId == later.id));
            // Counts the monster as beaten without a fight. The closing talk has to be ended
            // before the next monster may appear, and the second that follows lets the sign move
            // on to it.
            TaskSys.Instance.TryAddCondition(goal.id);
            TaskSys.Instance.AutoTaskEndDialog(TaskType.E_Main);
            if (Talk.IsOpen) Talk.ToTheEnd();
            map.Game.Run(1);
        }
        if (!MaskTransfer.Instance.IsTransferring) Assert.IsNotType<MonsterTask2D>(TaskSigns.Goal);   // a task may begin with a fight
    }

    [Fact]
    public void Leaving_a_sealed_map_asks_first()
    {
        MapFixture.Account.SetMapEntry(SecretMap, [3001, 3004]);
        MapFixture.Map.ChangeMap(SecretMap, EMapLoadType.E_Dir);
        map.Arrive();
        bool hasLeft = false;
        // The action is only handed over. It must not run before the player has said yes.
        MapFixture.Map.AskToLeave(() => hasLeft = true);
        Assert.False(hasLeft);
        ConfirmWinSys.Instance.Answer(true);
        Assert.True(hasLeft);
    }

    [Fact]
    public void Sealed_map_without_monsters_counts_as_cleared()
    {
        MapFixture.Map.ChangeMap(SecretMap, EMapLoadType.E_Dir);
        map.Arrive();
        Assert.False(MapFixture.Account.GetMapEntry_Clear(SecretMap));
        // Notes the monsters as beaten in the account only, so that the won battle below finds
        // none left.
        foreach (Monster2D monster in MapFixture.Things.Of<Monster2D>())
            MapFixture.Account.SetPlantSpawn(SecretMap, monster.plantId, monster.uid, PlantKind.Monster);
        MapFixture.Map.OverBattle(won: true);
        map.Arrive();
        Assert.True(MapFixture.Account.GetMapEntry_Clear(SecretMap));
    }

    [Fact]
    public void Items_for_a_fight_are_taken_when_it_begins()
    {
        MapFixture.Account.SetMapEntry(SecretMap, [3001, 3004]);
        MapFixture.Map.ChangeMap(SecretMap, EMapLoadType.E_Dir);
        map.Arrive();
        MonsterSecretMap2D boss = Reach<MonsterSecretMap2D>();
        Reward price = TableResMgr.GetRecordById<ResMonsterData>(boss.plantId)!.use_props[0];
        // The player says yes without owning the items, so no fight may begin.
        ConfirmWinSys.Instance.Answer(true);
        Assert.False(MaskTransfer.Instance.IsTransferring);

        // Adds exactly the price, so that 0 must be left once the fight begins.
        MapFixture.Account.AddItemOne(price.id, price.count);
        map.Game.Run(.5);
        Reach<MonsterSecretMap2D>();
        // The question alone takes nothing: until the answer the items stay in the bag.
        Assert.Equal(price.count, MapFixture.Account.GetItemCount(price.id));
        ConfirmWinSys.Instance.Answer(true);
        Assert.True(MaskTransfer.Instance.IsTransferring);
        Assert.Equal(0u, MapFixture.Account.GetItemCount(price.id));
    }
}
