/*
 * Checks how the game offers the player something new between tasks: a companion for the team, a
 * learnt move, a prize or books. The tests change the account directly and then let the game run
 * on the map until the main page speaks. IsAsked waits for a question, accepts it and tells
 * whether there was one, so calling it changes the team or the moves. Joins adds a hero first, and
 * FillTable repeats IsAsked until no offer is left, which gives a test a quiet start.
 */
namespace Qelmarch.Game.Tests.Map;

public sealed class NewcomerTests : IDisposable
{
    readonly MapFixture map = new();

    public void Dispose() => map.Dispose();

    [Fact]
    public void Whoever_joins_is_as_good_as_the_others_and_takes_a_free_place_or_is_offered_that_of_somebody_weaker()
    {
        CNetSys account = MapFixture.Account;
        account.ImproveLevel(CNetSys.MainHero, 20);
        // A higher level brings moves, which raise questions of their own. Joins would take such a
        // question for one about the hero.
        account.newMoves.Clear();
        map.Game.Run(4);
        uint[] friends = [.. GameUtil.GetHeroList().Select(static hero => hero.data.id).Take(BattleArraySys.TeamLimit)];
        uint late = friends[^1];
        // The main hero and all friends but the last fill the team exactly, so they sit down
        // without a question.
        foreach (uint friend in friends[..^1]) Assert.False(Joins(friend));
        // Counts places and not heroes, so two who share a station would be noticed.
        Assert.Equal(BattleArraySys.TeamLimit, account.heroDataCS.heros.Where(static hero => hero.is_battle).DistinctBy(static hero => hero.station).Count());

        // Makes all equal, so that the one who loses stars below is clearly the weakest.
        foreach (HeroOneCS hero in account.heroDataCS.heros) (hero.level, hero.star) = (20, 5);
        // Nobody asks for the place of the only one who heals.
        HeroOneCS weakest = MainPlayerSys.Instance.GetBattleHeroes().Find(static hero => !hero.IsMainHero && !Knack.ForOthers(hero).Any())!.Record!;
        weakest.star = 1;
        Assert.True(Joins(late));
        // The latecomer matches the others with level 20 and five stars, not the one whose place
        // is taken.
        Assert.Equal((20u, 5u), (account.GetHero(late)!.level, account.GetHero(late)!.star));
        Assert.Equal((false, true), (weakest.is_battle, account.GetHero(late)!.is_battle));
    }

    [Fact]
    public void Whoever_comes_at_the_end_of_the_story_may_sit_until_one_sets_out_again()
    {
        CNetSys account = MapFixture.Account;
        account.ImproveLevel(CNetSys.MainHero, 20);
        map.Game.Run(4);
        FillTable();
        TaskCS story = account.tasklistCS.main_task;
        story.complete_task_count = (int)(story.current_task = 1099);
        Assert.False(Joins(20062));

        // Whom he has invited himself he knows.
        ResHeroData guest = GameUtil.GetHeroList().First(one => one.data.pub_gold > 0 && !account.IsContainHero(one.data.id));
        account.AddMoney(ECoinType.Gold, guest.data.pub_gold);
        Assert.True(account.InviteGuest(guest, ECoinType.Gold));
        Assert.DoesNotContain(account.newcomers, one => one.id == guest.data.id);

        // But whom he calls after a defeat he sees at once.
        MainGamePageSys.Instance.Remedy = static () => BattleArraySys.Offer(MainPlayerSys.Instance.GetHeroEntry(20062)!);
        // IsAsked would be wrong here, since it waits for a confirm window and the remedy opens
        // the team screen directly.
        map.Game.Run(.5);
        Assert.True(CGameRoot.SystemIsOn(SystemEnum.BattleArray));
        BattleArraySys.Instance.Close();

        // In the fog another team fights.
        MapFixture.Map.ChangeMap(1110301, EMapLoadType.E_Dir);
        map.Arrive();
        Assert.False(IsAsked());
        MapFixture.Map.ChangeMap(111011, EMapLoadType.E_Dir);
        map.Arrive();
        // The offer that was held back earlier isn't lost: it comes on the first map where it
        // fits.
        Assert.True(IsAsked());
    }

    [Fact]
    public void A_move_that_the_player_has_learnt_is_offered_instead_of_the_one_in_its_place()
    {
        const uint InUse = 2000001, Weaker = 2000002, Learnt = 2000003;
        HeroOneCS player = MapFixture.Account.GetHero(CNetSys.MainHero)!;
        MapFixture.Account.ImproveLevel(player.id, 60);
        // The loop does the work: each accepted question may put a new move in place of an old
        // one, until nothing is left to offer.
        while (IsAsked()) { }
        Assert.Equal([false, false, true], ((uint[])[InUse, Weaker, Learnt]).Select(move => player.skill_lst.Find(one => one.id == move)!.used));
        // The learnt move replaces another, so the number of used moves doesn't grow.
        Assert.Equal(5, player.skill_lst.Count(static one => one.used));
    }

    [Fact]
    public void After_a_task_only_the_weightiest_speaks_and_the_others_wait_until_the_player_stands_still()
    {
        CNetSys account = MapFixture.Account;
        map.Game.Run(4);
        FillTable();
        account.newMoves.Clear();
        uint prize = TableResMgr.All<ResItemData>().First(static item => item.type == ItemType.E_Equip && item.quality >= (int)ItemQuality.E_Orange).data.id;
        account.AddItemOne(prize, 1);
        map.Game.Run(8);
        // FillTable adds more heroes than there are places, so somebody without one is sure to be
        // found.
        account.newcomers.Add(account.heroDataCS.heros.Find(static hero => !hero.is_battle)!);
        account.newcomers[0].star = 8;   // worth a question
        GameStationSys.Instance.ShowInTime(prize, isAsked: false);
        // Gives the page leave to speak again. Prize and question are both waiting now, and only
        // the prize may show.
        MainGamePageSys.Instance.HasAnswered = false;
        Assert.Equal((true, false), After(.5));
        map.Game.Run(6);
        Assert.False(CGameRoot.SystemIsOn(SystemEnum.ConfirmWin));
        // Puts the prize away as the player would. The question still waits: it is absent after 4
        // s and there after 8 more.
        UIManager.Instance.uiRoot.GetBelow<PrizeItemView>()!.Object.Active = false;
        Assert.Equal((false, false), After(4));
        Assert.Equal((false, true), After(8));

        (bool Prize, bool Question) After(double seconds)
        {
            map.Game.Run(seconds);
            return (GameStationSys.Instance.ShowsPrize, CGameRoot.SystemIsOn(SystemEnum.ConfirmWin));
        }
    }

    [Fact]
    public void Books_that_a_task_has_left_teach_nobody_but_whom_the_player_taps()
    {
        const uint Basics = 60001;
        CNetSys account = MapFixture.Account;
        account.ImproveLevel(CNetSys.MainHero, 20);
        map.Game.Run(4);
        FillTable();
        account.newMoves.Clear();
        account.AddItemOne(Basics, 18);
        long[] before = Practised();
        (MainGamePageSys.Instance.Books, MainGamePageSys.Instance.HasAnswered) = (Basics, false);
        for (int i = 0; i < 20 && !CGameRoot.SystemIsOn(SystemEnum.Grown); i++) map.Game.Run(.5);
        Assert.Equal(before, Practised());   // each has only tried
        ScrollViewLooper people = UIManager.Instance.GetUI<UIGrownView>("uigrowup/uigrown")!.People;
        // A tap right after the window opens is ignored, so it stays open and nobody learns. The
        // same tap counts one second later.
        people.onCellClick!(null!, 0);   // meant for what was there before
        Assert.True(CGameRoot.SystemIsOn(SystemEnum.Grown));
        map.Game.Run(1);
        people.onCellClick(null!, 0);
        // Zip pairs the heroes by position, so both lists need the same order. Just one sum may
        // have grown.
        Assert.Single(Practised().Zip(before), static one => one.First > one.Second);

        long[] Practised() => [.. account.heroDataCS.heros.Select(static hero => hero.skill_lst.Sum(static move => (long)move.level))];
    }

    /// <summary>
    /// True means that a question came and has been accepted. False also covers a hero who took a
    /// free place silently.
    /// </summary>
    bool Joins(uint id)
    {
        MapFixture.Account.AddHeros(id, 1);
        return IsAsked();
    }

    /// <summary>Where there is room nobody asks.</summary>
    void FillTable()
    {
        // One more than the team can hold, so the places are taken and somebody is left over.
        foreach (uint friend in GameUtil.GetHeroList().Select(static hero => hero.data.id).Take(BattleArraySys.TeamLimit + 1))
            MapFixture.Account.AddHeros(friend, 1);
        while (IsAsked()) { }
    }

    /// <summary>
    /// Waits up to 20 * .5 = 10 s and returns false if no question comes. Guide and story are
    /// closed in each round, because they would hold it back.
    /// </summary>
    bool IsAsked()
    {
        MainGamePageSys.Instance.HasAnswered = false;   // he has had something else to do
        for (int i = 0; i < 20 && !CGameRoot.SystemIsOn(SystemEnum.ConfirmWin); i++)
        {
            CGameRoot.CloseOverlapState(SystemEnum.Guide);
            CGameRoot.CloseOverlapState(SystemEnum.Story);   // who joins has something to say first
            map.Game.Run(.5);
        }
        if (!CGameRoot.SystemIsOn(SystemEnum.ConfirmWin)) return false;
        GridLayoutHelper choices = UIManager.Instance.GetUI<UIConfirmWinView>("uimessagetip/uiconfirmwin")!.Choices;
        // Some questions offer a list instead of yes and no. Then the first choice is taken.
        if (choices.Object.Active) choices.Get(0).Get<Button>()!.Clicked!();
        else ConfirmWinSys.Instance.Answer(true);
        map.Game.Run(.5);
        return true;
    }
}
