namespace Qelmarch.Game.Tests.Map;

public sealed class NewcomerTests : IDisposable
{
    readonly MapFixture map = new();

    public void Dispose() => map.Dispose();

    [Fact]
    public void Whoever_joins_is_offered_a_free_place_and_then_only_that_of_somebody_weaker()
    {
        CNetSys account = MapFixture.Account;
        account.ImproveLevel(CNetSys.MainHero, 20);
        map.Game.Run(4);
        uint[] friends = [.. GameUtil.GetHeroList().Select(static hero => hero.data.id).Take(BattleArraySys.TeamLimit)];
        uint late = friends[^1];
        foreach (uint friend in friends[..^1]) Assert.True(Joins(friend), $"{string.Join(' ', CGameRoot.mOverlapState)} over {CGameRoot.mCurState}");
        Assert.Equal(BattleArraySys.TeamLimit, account.heroDataCS.heros.Where(static hero => hero.is_battle).DistinctBy(static hero => hero.station).Count());

        foreach (HeroOneCS hero in account.heroDataCS.heros) hero.level = 20;
        Assert.False(Joins(late));
        // The first one alone heals the others: he is kept, however weak he is.
        (account.GetHero(friends[0])!.level, account.GetHero(friends[1])!.level) = (1, 2);
        account.GetHero(late)!.level = 20;
        account.newcomers.Add(account.GetHero(late)!);
        Assert.True(IsAsked());
        Assert.Equal((true, false, true), (account.GetHero(friends[0])!.is_battle, account.GetHero(friends[1])!.is_battle, account.GetHero(late)!.is_battle));
    }

    [Fact]
    public void A_doctor_is_no_better_fist()
    {
        const uint Fist = 20003, Watchman = 20021, Doctor = 20044;
        CNetSys account = MapFixture.Account;
        account.ImproveLevel(CNetSys.MainHero, 20);
        map.Game.Run(4);
        foreach (uint friend in (uint[])[Fist, Watchman, 20052, 20055]) Assert.True(Joins(friend));
        account.AddHeroOne(Doctor);
        foreach (HeroOneCS hero in account.heroDataCS.heros) hero.level = 20;
        (account.GetHero(Fist)!.level, account.GetHero(Watchman)!.level) = (1, 2);
        Assert.True(IsAsked());
        Assert.Equal((true, false), (account.GetHero(Fist)!.is_battle, account.GetHero(Watchman)!.is_battle));
    }

    [Fact]
    public void Whoever_comes_at_the_end_of_the_story_may_sit_until_one_sets_out_again()
    {
        CNetSys account = MapFixture.Account;
        account.ImproveLevel(CNetSys.MainHero, 20);
        map.Game.Run(4);
        TaskCS story = account.tasklistCS.main_task;
        story.complete_task_count = (int)(story.current_task = 1099);
        Assert.False(Joins(20062));
        MapFixture.Map.ChangeMap(111011, EMapLoadType.E_Dir);
        map.Arrive();
        Assert.True(IsAsked());
    }

    bool Joins(uint id)
    {
        MapFixture.Account.AddHeroOne(id);
        return IsAsked();
    }

    bool IsAsked()
    {
        for (int i = 0; i < 20 && !CGameRoot.SystemIsOn(SystemEnum.ConfirmWin); i++)
        {
            CGameRoot.CloseOverlapState(SystemEnum.Guide);
            CGameRoot.CloseOverlapState(SystemEnum.Story);   // who joins has something to say first
            map.Game.Run(.5);
        }
        if (!CGameRoot.SystemIsOn(SystemEnum.ConfirmWin)) return false;
        ConfirmWinSys.Instance.Answer(true);
        map.Game.Run(.5);
        return true;
    }
}
