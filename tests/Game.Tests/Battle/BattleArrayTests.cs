/*
 * Plays the formation page by calling the handlers that taps and drags would call, then compares
 * who stands where. The constructor adds six heroes, puts the main hero on place 1 and opens the
 * page, and the tests build on that state. To see the page with other data a test closes it, opens
 * it again and runs the game for a moment. The later tests read from the page and from Ward what
 * the next opponent threatens and who could help against it.
 */
using System.Numerics;
using Qelmarch.Game.Tests.Account;

namespace Qelmarch.Game.Tests.Battle;

/// <summary>Placing people by taps.</summary>
public sealed class BattleArrayTests : AccountFixture
{
    /// <summary>
    /// Companion and Star come from the fixture; in the expected teams they are 20001 and 20006.
    /// </summary>
    const uint Third = 20009, Fourth = 20033, Fifth = 20048, Sixth = 20010;

    /// <summary>
    /// Looked up at each use, because tests close and reopen the page.
    /// </summary>
    FormationBoard Board => UIManager.Instance.uiRoot.GetBelow<FormationBoard>()!;

    public BattleArrayTests()
    {
        foreach (uint id in (uint[])[Companion, Star, Third, Fourth, Fifth, Sixth]) Account.AddHeroOne(id);
        Account.ChangeHeroStation(CNetSys.MainHero, 1, true);
        CGameRoot.OverlapState(SystemEnum.BattleArray);
        Game.Run(.1);
    }

    [Fact]
    public void Somebody_and_a_place_in_either_order_two_places_and_out_again()
    {
        TapHero(Companion);
        Board.Tapped!(4);
        Assert.Equal("20000@1 20001@4", Team());

        Board.Tapped!(7);   // a free place first
        TapHero(Star);
        Board.Tapped!(7);   // to be sure: nobody else is meant for it
        TapHero(Third);
        Assert.Equal("20000@1 20001@4 20006@7", Team());
        // A second tap on the same person takes the choice back. Otherwise the next tap would put
        // Third on place 4 instead of choosing who stands there.
        TapHero(Third);

        // Two occupied places change their people: 20001 goes from 4 to 7 and 20006 from 7 to 4.
        Board.Tapped!(4);
        Board.Tapped!(7);
        Assert.Equal("20000@1 20001@7 20006@4", Team());

        Board.Tapped!(0);   // from one free place to another, and somebody to it
        Board.Tapped!(2);
        Board.Tapped!(4);
        Assert.Equal("20000@1 20001@7 20006@2", Team());

        // A tap in the list on somebody who already has a place sends him out. The main hero is
        // the exception.
        TapHero(Star);
        TapHero(CNetSys.MainHero);   // stays
        Assert.Equal("20000@1 20001@7", Team());

        // Star comes to 5, is chosen there by the second tap and changes with Companion on 7.
        TapHero(Star);
        Board.Tapped!(5);
        Board.Tapped!(5);   // whoever has just come, and with whom he changes
        Board.Tapped!(7);
        Assert.Equal("20000@1 20001@5 20006@7", Team());
    }

    [Fact]
    public void Who_follows_the_goose_has_him_where_she_points()
    {
        Notify.Event.Fire(GameMsgID.E_Guide_2002);
        Notify.Event.Fire(GameMsgID.E_Guide_2003);
        // The last part of the guide's path is the number of the place it points at. Team sorts by
        // id, so EndsWith expects the hero who has come to have the highest id in the team.
        string place = TableResMgr.GetRecordById<TabGuideData>(2003)!.tab_data.func.Split('/')[^1];
        Assert.EndsWith($"@{place}", Team());
    }

    [Fact]
    public void Whom_the_page_opens_with_needs_only_a_place()
    {
        BattleArraySys.Instance.Close();
        HeroInfoSys.Open(ETabType.Hero_Team, Star);
        Game.Run(.1);
        // The page opened with Star chosen, but a tap on an occupied place chooses whoever stands
        // there, so the main hero moves to 0 and Star stays out.
        Board.Tapped!(1);   // somebody stands there: he is meant
        Board.Tapped!(0);
        Assert.Equal("20000@0", Team());
        BattleArraySys.Instance.Close();
        HeroInfoSys.Open(ETabType.Hero_Team, Star);
        Game.Run(.1);
        // A free place takes Star at once. That uses up the choice, so the tap on 4 moves nobody.
        Board.Tapped!(7);
        Board.Tapped!(4);
        Assert.Equal("20000@0 20006@7", Team());
        BattleArraySys.Instance.Close();
        BattleArraySys.Offer(MainPlayerSys.Instance.GetHeroEntry(Third)!);
        Game.Run(.1);
        // Third is already chosen by the offer, and tapping him in the list must not take that
        // back as a second tap otherwise does.
        TapHero(Third);
        Board.Tapped!(1);
        Assert.Equal($"20000@0 20006@7 {Third}@1", Team());
        BattleArraySys.Instance.Close();
        BattleArraySys.Offer(MainPlayerSys.Instance.GetHeroEntry(Companion)!);
        Game.Run(.1);
        TapHero(Third);   // makes room also where he is tapped in the list
        // Companion was offered, so he gets place 1, which Third leaves.
        Assert.Equal("20000@0 20001@1 20006@7", Team());
    }

    [Fact]
    public void Five_are_enough_but_somebody_can_make_room_for_whom_there_is_food()
    {
        const uint Dish = 150002;
        Account.ImproveLevel(CNetSys.MainHero, 20);
        foreach ((uint id, int station) in ((uint, int)[])[(Companion, 0), (Star, 2), (Third, 3), (Fourth, 4)])
        {
            TapHero(id);
            Board.Tapped!(station);
        }
        string full = Team();
        // The main hero and four others fill the team, so a sixth can't go to the free place 8.
        TapHero(Fifth);
        Board.Tapped!(8);
        Assert.Equal(full, Team());
        TapHero(Fifth);
        Board.Tapped!(1);   // not hers
        Assert.Equal(full, Team());
        Account.AddItemOne(Dish, 500);
        TapHero(Fifth);
        Board.Tapped!(4);
        // With the dishes in the bag Fifth takes over place 4 and has level 20 like the main hero.
        // Fourth and Fifth both sort last by id, so replacing the text keeps the order.
        Assert.Equal(full.Replace($"{Fourth}@4", $"{Fifth}@4"), Team());
        Assert.Equal(20u, Account.GetHero(Fifth)!.level);
    }

    [Fact]
    public void Whoever_stands_somewhere_can_be_carried_and_below_is_seen_who_follows_on_whom()
    {
        const uint Bookmark = 20007, SlowWalk = 20059;
        const float Chest = 120;
        Account.ImproveLevel(CNetSys.MainHero, 20);
        foreach ((uint id, int station) in ((uint, int)[])[(Bookmark, 4), (SlowWalk, 0)])
        {
            Account.AddHeroOne(id);
            // Sets all skills of these two to used before the page is opened, since the row of
            // hands is built from what the team can do.
            Account.GetHero(id)!.skill_lst.ForEach(static skill => skill.used = true);
            Account.ChangeHeroStation(id, station, true);
        }
        BattleArraySys.Instance.Close();
        CGameRoot.OverlapState(SystemEnum.BattleArray);
        Game.Run(.1);
        Assert.StartsWith("阿欠浮→顾书签退→萧慢走添一手：(", Hands());

        // The handlers take points on the screen. At shifts the point by Chest from the origin of
        // the cell, so this also checks that a grip away from that origin still counts for the
        // place.
        Board.Hand.Grasped!(At(4, Chest));
        Board.Hand.Dropped!(At(8, Chest));
        Assert.Equal($"20000@1 {Bookmark}@8 {SlowWalk}@0", Team());
        Account.ChangeHeroStation(SlowWalk, -1, false);
        // The account was changed behind the page's back, so the page needs time to follow before
        // the hands are read.
        Game.Run(.1);
        Assert.StartsWith("阿欠浮→顾书签添一手：(", Hands());
        TapHero(SlowWalk);
        // Choosing SlowWalk in the list is enough to show the chain with him, though he has no
        // place yet. The suggestions in brackets give way to it.
        Assert.Equal("阿欠浮→顾书签退→萧慢走", Hands());

        Vector2 At(int station, float high)
        {
            SceneObject place = ((ICells)Board).Cell(station)!;
            return place.CameraOf()!.ToScreen(place.ToWorld(new(0, high)));
        }
        static string Hands() => string.Concat(UIManager.Instance.uiRoot.AllBelow<UIHandView>().Where(static view => view.Object.Active).Select(Shown));
        // A view has just the picture of a head, so the name is found through the hero whose icon
        // is the same sprite. Grey heads get brackets, which tells suggestions from those who take
        // part. First throws if no hero has that picture.
        static string Shown(UIHandView face) => face.Before.Text + (TableResMgr.All<ResHeroData>()
            .First(hero => Assets.Sprite(CNetSys.GetItemData(hero.data.id)?.head_icon ?? "") == face.HeadIcon_Image.Sprite).hero_name is var name
            && face.Head.Tone == Tone.Grey ? $"({name})" : name);
    }

    [Fact]
    public void Whoever_waits_on_the_main_line_fears_what_somebody_at_home_can_do_and_goes_on_fearing_it()
    {
        const uint Ledger = 1017, Fright = 11600050, Waves = 1044, Shielding = 20016;
        Account.AddHeroOne(Shielding, isBattle: true);
        Account.SetCurrentTask(TaskType.E_Main, Ledger);
        // Shielding already fights, so the volunteer has to come from those at home, and the list
        // marks Companion but not Shielding.
        Assert.Equal(Companion, Ward.OnTheLine?.Bearer.FindVolunteer()?.HeroId);
        Assert.Matches("记账的学徒.*治伤", Announced());
        Assert.True(Mark(Companion));
        Assert.False(Mark(Shielding));

        // Who has been told once to strike somebody first hears the next time only what they say themselves.
        Account.ChangeHeroStation(Companion, 4, true);
        Ward.Of(Fright)!.IsTold = true;
        Assert.Matches("^计较：“.*治伤", Announced());
        // The mark stays on Companion after he has joined, although FindVolunteers, which looks at
        // those at home, finds nobody any more.
        Assert.True(Mark(Companion));
        Assert.Empty(Ward.OnTheLine!.Value.Bearer.FindVolunteers());

        // Later on nobody says what it is that those who are marked can do to them.
        Account.SetCurrentTask(TaskType.E_Main, Waves);
        Assert.Matches("^庄大浪：“.*”$", Announced());
        Assert.Contains(MainPlayerSys.Instance.m_herosData, static hero => Mark(hero.HeroId));

        static bool Mark(uint id) => CellOf(id).Object.Get<UIHeroCellView>()!.Ward_Image!.Object.Active;
        string Announced()
        {
            // The page is opened anew, so that the text ahead is made for the task, the team and
            // the told signs as they are now.
            BattleArraySys.Instance.Close();
            CGameRoot.OverlapState(SystemEnum.BattleArray);
            Game.Run(.1);
            return UIManager.Instance.uiRoot.GetBelow<UIBattleArrayView>()!.AheadText.Text;
        }
    }

    [Fact]
    public void Whoever_strikes_along_a_row_is_expected_once_only_one_stands_in_it()
    {
        const uint KickingHorse = 1048, SleepingCamel = 1058;
        Account.ChangeHeroStation(Companion, 4, true);
        Await(KickingHorse);
        // Places 1, 4 and 7 are one row, and both the main hero on 1 and Companion on 4 stand in
        // it, so the whole row is marked.
        Assert.Equal("1 4 7", Struck());
        Await(SleepingCamel);
        Assert.Equal("", Struck());
        Await(KickingHorse);
        Board.Tapped!(4);
        Board.Tapped!(3);
        Game.Run(.1);
        // Companion has gone from 4 to 3, which leaves the main hero alone in his row, and the
        // marks disappear.
        Assert.Equal("", Struck());

        void Await(uint task)
        {
            Account.SetCurrentTask(TaskType.E_Main, task);
            BattleArraySys.Instance.Close();
            CGameRoot.OverlapState(SystemEnum.BattleArray);
            Game.Run(.1);
        }

        string Struck() => string.Join(' ', Enumerable.Range(0, BattleField.Stations).Where(place => ((ICells)Board).Cell(place)!.Find("Struck")!.Active));
    }

    [Fact]
    public void Where_it_takes_several_of_a_kind_one_hears_when_the_last_of_them_has_come()
    {
        const uint SaltCrust = 1082;
        Account.SetCurrentTask(TaskType.E_Main, SaltCrust);
        WardBearer bearer = Ward.OnTheLine!.Value.Bearer;
        // Takes two people who are of use against this bearer and don't fight yet. The range
        // throws if there are fewer, so the test can't pass without them.
        HeroEntry[] able = MainPlayerSys.Instance.m_herosData.FindAll(hero => bearer.UseOf(hero) != null && !WardBearer.Fights(hero))[..2].ToArray();
        foreach (HeroEntry hero in able)   // the player's own is one of them
        {
            // Checked before each of the two comes, so also when just one of them is there: Forces
            // stays null until the second has a place.
            Assert.Null(bearer.Forces);
            Account.ChangeHeroStation(hero.HeroId, 3 + Array.IndexOf(able, hero), true);
        }
        Assert.Equal("内功", bearer.Forces);
    }

    [Fact]
    public void After_the_story_it_is_whoever_waits_on_the_island()
    {
        BattleArraySys.Instance.Close();
        TaskCS story = Account.tasklistCS.main_task;
        // Task 1099 is set as both current and completed, which is how the account looks when the
        // story is over.
        story.complete_task_count = (int)(story.current_task = 1099);
        Account.shopRefreshCS.heroIsland_lst.topLevel = 52;
        CGameRoot.OverlapState(SystemEnum.BattleArray);
        Game.Run(.1);
        // The highest floor reached is 52, so the one ahead is 52 + 1 = 53.
        Assert.Matches("^岛上53层，.*撒盐的水手", UIManager.Instance.uiRoot.GetBelow<UIBattleArrayView>()!.AheadText.Text);

        // A boss of the week counts for as long as his page is open.
        ResMonsterData ledger = TableResMgr.GetRecordById<ResMonsterData>(1210)!;
        Assert.True(BossSys.SetBossData(ledger, 1, 130));
        Assert.Equal(ledger.data.model_id, Ward.Ahead?.Bearer.Who.data.id);
        BossSys.Instance.Close();
        Assert.NotEqual(ledger.data.model_id, Ward.Ahead?.Bearer.Who.data.id);

        // In the fog he may look into his books before he has chosen anybody to fight there.
        Account.heroDataCS.weak_spots.Clear();
        Account.roleSpawnCS.map_id = TableResMgr.All<ResMapData>().First(static map => map.map_type == MapTypeEnum.E_BattleGroundMap).data.id;
        Assert.NotNull(Ward.Ahead?.Bearer.FindWeakSpot());
    }

    [Fact]
    public void Where_several_have_a_trick_the_one_that_was_announced_counts_whoever_is_quicker()
    {
        ResMonsterData dusk = TableResMgr.GetRecordById<ResMonsterData>(141098)!;
        BattleUISys.Instance.StartBattle(BattleType.E_TaskNpc, dusk);
        BattleSys fight = BattleUISys.Instance.FightUnseen(new() { type = BattleType.E_TaskNpc })!;
        // Behind tells who is announced for the monster's row, Against who is found among the red
        // side of the real fight. Both must name the same one, or the page would warn of somebody
        // else.
        Assert.Equal(Ward.Behind(dusk.data.id)!.Who, Ward.Against(fight.setup.red)!.Who);
    }

    /// <summary>The build can't know that the code has words for a sign.</summary>
    [Fact]
    public void Every_sign_that_a_skill_gives_its_bearer_has_a_picture_and_counsel()
    {
        foreach (ResSkillData skill in TableResMgr.All<ResSkillData>().Where(static skill => skill.data.ward != 0))
            Assert.True(Ward.Of(skill.data.ward) != null && Ward.PictureOf(skill.data.ward) != null, $"{skill.skill_name} has {skill.data.ward}.");
    }

    static void TapHero(uint id)
    {
        // The cell is found by its data and not by its position, so the order of the list doesn't
        // matter. A hero without a cell in the looper makes First throw.
        ScrollViewCell cell = CellOf(id);
        List.onCellClick!(cell, cell.dataIndex);
    }

    static ScrollViewLooper List => UIManager.Instance.uiRoot.FindByName("Looper")!.Get<ScrollViewLooper>()!;
    static ScrollViewCell CellOf(uint id) =>
        List.Object.AllBelow<ScrollViewCell>().First(cell => cell.dataObject is HeroEntry entry && entry.HeroId == id);

    /// <summary>
    /// Sorted by id, so that the text depends on who stands where and not on the order in which
    /// they came.
    /// </summary>
    string Team() => string.Join(" ",
        Account.heroDataCS.heros.Where(static hero => hero.is_battle).OrderBy(static hero => hero.id).Select(static hero => $"{hero.id}@{hero.station}"));
}
