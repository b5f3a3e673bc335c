/*
 * Checks how CGameRoot moves between a main state and the overlays on top of it, and how the game
 * loop treats saves, timers, backups and idle time. xUnit builds the class anew for each test, so
 * the field starts a fresh TestGame and Dispose ends it. Time moves when a test calls game.Run
 * with a number of seconds; the tests then read the static members of CGameRoot and IsSysEnter of
 * the systems. Hasty, Homesick and Broken are systems that disturb a change of state from within,
 * and Replace puts them into mSysDic before their state is opened.
 */
namespace Qelmarch.Game.Tests;

public sealed class CGameRootTests : IDisposable
{
    readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Overlays_close_in_order_before_the_main_state_changes()
    {
        game.Run(.1);
        List<string> told = [];
        CGameRoot.stateLeaveCallback += s => told.Add($"left {s}");
        CGameRoot.stateEnterCallback += s => told.Add($"in {s}");
        CGameRoot.overStateEnterCallback += s => told.Add($"over {s}");
        CGameRoot.overStateLeaveCallback += s =>
        {
            // Equip is closed here while the root is still closing Bag. It must be told once and
            // Shop must not be skipped, so the closing has to bear a list that shrinks under it.
            told.Add($"closed {s}");
            if (s == SystemEnum.Bag) CGameRoot.CloseOverlapState(SystemEnum.Equip);   // one that closes another
        };

        CGameRoot.OverlapState(SystemEnum.Bag);
        // Bag is open already, so this second request adds no "over Bag" to the list.
        CGameRoot.OverlapState(SystemEnum.Bag);
        CGameRoot.OverlapState(SystemEnum.Equip);
        CGameRoot.OverlapState(SystemEnum.Shop);
        CGameRoot.SwitchStateSingleton(SystemEnum.Battle);
        // Asking for the current state again tells the enter listeners once more, but there is no
        // second "left", and mPreState stays Main instead of becoming Battle.
        CGameRoot.SwitchState(SystemEnum.Battle);

        Assert.Equal(
            ["over Bag", "over Equip", "over Shop", "closed Bag", "closed Equip", "closed Shop", "left Main", "in Battle", "in Battle"], told);
        Assert.Equal((SystemEnum.Battle, SystemEnum.Main, 0), (CGameRoot.mCurState, CGameRoot.mPreState, CGameRoot.mOverlapState.Count));
        Assert.False(MainGamePageSys.Instance.IsSysEnter || BagSys.Instance.IsSysEnter);
    }

    [Fact]
    public void Page_opened_while_others_close_can_be_closed()
    {
        game.Run(.1);
        CGameRoot.overStateLeaveCallback += state =>
        {
            // Opens a page in the middle of the closing that SwitchOverlapUIState has begun. It is
            // not among the pages to be closed, so it stays and stands before Shop in
            // mOverlapState.
            if (state == SystemEnum.Bag) CGameRoot.OverlapState(SystemEnum.ChooseReward);
        };
        CGameRoot.OverlapState(SystemEnum.Bag);
        CGameRoot.SwitchOverlapUIState(SystemEnum.Shop);
        Assert.Equal([SystemEnum.ChooseReward, SystemEnum.Shop], CGameRoot.mOverlapState);
        // A page that was entered but lost from mOverlapState could not be closed any more; this
        // call proves that it can.
        CGameRoot.CloseOverlapState(SystemEnum.ChooseReward);
        Assert.False(ChooseRewardSys.Instance.IsSysEnter);
    }

    [Fact]
    public void Next_page_opens_after_a_listener_fails()
    {
        game.Run(.1);
        // The exception must stop neither the change of state nor this test, so the root has to
        // catch it around the listener.
        CGameRoot.stateLeaveCallback += _ => throw new InvalidOperationException("on purpose");
        CGameRoot.SwitchState(SystemEnum.Pub);
        Assert.True(PubSys.Instance.IsSysEnter);
    }

    /// <summary>Replaces the system of a state by another one.</summary>
    static T Replace<T>(SystemEnum state) where T : CGameSystem, new()
    {
        // The cast below works because mSysDic is a Dictionary behind its declared type; any other
        // collection would throw InvalidCastException. The indexer overwrites the entry, so the
        // state must not be open at that time, or its old system would never be told to leave.
        T system = new SceneObject(typeof(T).Name).Add<T>();
        ((Dictionary<SystemEnum, CGameSystem>)CGameRoot.mSysDic)[state] = system;
        return system;
    }

    /// <summary>
    /// Calls back into the root both while it is being opened and while it is being closed. The
    /// inner calls must neither recurse without end nor leave Bag listed as open.
    /// </summary>
    sealed class Hasty : CGameSys<Hasty>
    {
        protected override void SysEnter() => CGameRoot.CloseOverlapState(SystemEnum.Bag);
        protected override void SysLeave() => CGameRoot.CloseOverlapState(SystemEnum.Bag);
    }

    [Fact]
    public void Page_that_closes_itself_at_once_leaves_the_map_free()
    {
        game.Run(.1);
        Replace<Hasty>(SystemEnum.Bag);
        CGameRoot.OverlapState(SystemEnum.Bag);
        Assert.False(CGameRoot.HasSystemOn2() || Hasty.Instance.IsSysEnter);
    }

    sealed class Homesick : CGameSys<Homesick>
    {
        /// <summary>
        /// Asks for Main while the root is already on its way to another state.
        /// </summary>
        protected override void SysLeave() => CGameRoot.SwitchState(SystemEnum.Main);
    }

    [Fact]
    public void Page_that_returns_to_the_map_when_left_doesnt_block_other_pages()
    {
        game.Run(.1);
        Replace<Homesick>(SystemEnum.Pub);
        CGameRoot.SwitchState(SystemEnum.Pub);
        // Leaving Pub asks for Main halfway, yet the outer request wins and Battle is the final
        // state.
        CGameRoot.SwitchState(SystemEnum.Battle);
        Assert.Equal(SystemEnum.Battle, CGameRoot.mCurState);
        // Comparing the whole list of entered systems also shows that Main, asked for in between,
        // was not left open beside Battle.
        Assert.Equal([BattleUISys.Instance], CGameRoot.mSysDic.Values.Where(system => system.IsSysEnter));
        CGameRoot.SwitchState(SystemEnum.Pub);
        // Here the inner and the outer request name the same state, and Main must still end up
        // entered.
        CGameRoot.SwitchState(SystemEnum.Main);
        Assert.Equal([MainGamePageSys.Instance], CGameRoot.mSysDic.Values.Where(system => system.IsSysEnter));
    }

    sealed class Broken : CGameSys<Broken>
    {
        public bool IsGone;
        protected override void SysEnter() => throw new InvalidOperationException("on purpose");
        /// <summary>
        /// Records that the root called SysLeave although SysEnter had thrown.
        /// </summary>
        protected override void SysLeave() => IsGone = true;
    }

    [Fact]
    public void Page_that_fails_to_open_is_closed()
    {
        game.Run(.1);
        Broken broken = Replace<Broken>(SystemEnum.Pub);
        CGameRoot.OverlapState(SystemEnum.Pub);
        Assert.Equal((true, false), (broken.IsGone, CGameRoot.SystemIsOn(SystemEnum.Pub)));

        // Cleared so that the second half can't pass on the flag set by the overlay.
        broken.IsGone = false;
        CGameRoot.SwitchState(SystemEnum.Pub);
        // A main state that fails to open falls back to Main, with None as the previous state, so
        // the broken page is not remembered as a place to return to.
        Assert.Equal((true, SystemEnum.Main, SystemEnum.None), (broken.IsGone, CGameRoot.mCurState, CGameRoot.mPreState));
        Assert.True(MainGamePageSys.Instance.IsSysEnter);
    }

    /// <summary>
    /// The last two values are HasSystemOn and HasSystemOn2. MessageTip over Main gives true and
    /// false, as a tip counts as a page but doesn't cover the map; Bag gives true for both. None as
    /// overlay means that no overlay is opened.
    /// </summary>
    [Theory]
    [InlineData(SystemEnum.Main, SystemEnum.None, false, false)]
    [InlineData(SystemEnum.Main, SystemEnum.MessageTip, true, false)]
    [InlineData(SystemEnum.Main, SystemEnum.Bag, true, true)]
    [InlineData(SystemEnum.Pub, SystemEnum.None, true, true)]
    public void Tips_dont_cover_the_map(SystemEnum main, SystemEnum overlay, bool on, bool covered)
    {
        CGameRoot.SwitchState(main);
        if (overlay != SystemEnum.None) CGameRoot.OverlapState(overlay);
        Assert.Equal((on, covered), (CGameRoot.HasSystemOn(), CGameRoot.HasSystemOn2()));
    }

    [Fact]
    public void Only_saves_run_before_the_game_begins()
    {
        int saves = 0, timers = 0;
        Notify.Event.Register(SaveRequestId.E_RoleSpawnCS, this, () => saves++);
        // With a delay of 0 this timer is due at the first tick, yet the second that runs before
        // Begin must leave it waiting.
        GameTime.Instance.AddTimer(0, false, _ => timers++);
        Notify.Event.Firedelay(SaveRequestId.E_RoleSpawnCS);
        game.Run(1);
        Assert.Equal((1, 0), (saves, timers));

        game.Begin();
        game.Run(1);
        Notify.Event.Firedelay(SaveRequestId.E_RoleSpawnCS);
        // No Run follows the last request, so quitting itself has to deliver the delayed save: 1 +
        // 1 = 2.
        Device.TellQuitting();
        Assert.Equal((2, 1), (saves, timers));
    }

    [Fact]
    public void Idle_game_allocates_nothing()
    {
        game.Load().Begin();
        for (int second = 0; second < 120; second++)   // until every page is ready to be opened
        {
            game.Run(1);
            BackgroundWork.Finish();   // on a busy machine pictures come late
        }
        // The smallest of four measurements leaves out what is made once and kept. One small object a second is allowed.
        const int Seconds = 4, SmallestObject = 24;
        Assert.InRange(Enumerable.Range(0, 4).Min(_ =>
        {
            // The counter covers this thread alone, so work on background threads isn't measured.
            // The limit for a measurement is 4 * 24 = 96 bytes.
            long before = GC.GetAllocatedBytesForCurrentThread();
            game.Run(Seconds);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }), 0, Seconds * SmallestObject);
    }

    [Fact]
    public void Game_counts_minutes_and_makes_backups_for_an_hour()
    {
        int backups = 0;
        List<int> hours = [];
        Notify.Event.Register(SaveRequestId.E_Backup, this, () => backups++);
        game.Begin();
        // Registered after Begin, so an hour told while the game begins is not in the list.
        Notify.Event.Register(GameMsgID.E_OnlineHour, this, args => hours.Add(((NotifyOnlineHour)args!).online));
        game.Run(3601);

        Assert.Equal(60, game.Account.gameCfg.online_total);
        Assert.Equal(60, Assert.Single(game.Account.dailyCS.list).own);
        // Between 6 and 12 backups in 3600 seconds means one every five to ten minutes.
        Assert.InRange(backups, 6, 12);
        Assert.Equal([9], hours);
        Assert.Equal(DateTime.Parse("2030-05-01 09:00:01"), PlatformTime.Now);
    }
}
