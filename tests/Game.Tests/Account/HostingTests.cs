/*
 * Tests hosted runs, which are paid for at the start, take real time and give their rewards at the
 * end. StartHost takes the tickets and minutes, ReduceHostTime shortens the wait for diamonds, and
 * EndHost pays out once the time is over. The tests move PlatformTime forward instead of waiting.
 * Minutes are counted separately for each kind of run, and a kind can't start again while its runs
 * are on.
 */
namespace Qelmarch.Game.Tests.Account;

public sealed class HostingTests : AccountFixture
{
    /// <summary>
    /// The numbers are runs for each map. In SecretMap they come in pairs, a plain run of 10
    /// minutes and one to the boss of 15, which costs a boss ticket besides the key. The first pair
    /// has its own keys. So 0, 2, 1, 0, 0, 0, 0, 1 needs two keys of each kind, which are there,
    /// but three boss tickets. The huge count must be refused and not overflow into a small price.
    /// </summary>
    [Theory]
    [InlineData(ETrusteeshipType.Treasure, new uint[] { 0, 0, 0 }, RefusalTexts.NoMapsChosen)]
    [InlineData(ETrusteeshipType.Treasure, new uint[] { 3, 0, 0 }, MissingTexts.NamedItem)]
    [InlineData(ETrusteeshipType.Treasure, new uint[] { 2, 1, 0 }, 0, 2 * 5 + 8)]
    [InlineData(ETrusteeshipType.EndlessTower, new uint[] { 0 }, RefusalTexts.NoEndlessTowerRuns)]
    [InlineData(ETrusteeshipType.EndlessTower, new uint[] { 4 }, MissingTexts.EndlessTowerTickets)]
    [InlineData(ETrusteeshipType.EndlessTower, new uint[] { 3 }, 0, 60)]   // two tickets, and the free one of the day
    [InlineData(ETrusteeshipType.EndlessTower, new uint[] { uint.MaxValue }, MissingTexts.EndlessTowerTickets)]
    [InlineData(ETrusteeshipType.SecretMap, new uint[] { 0, 0, 0, 0, 0, 0, 0, 0 }, RefusalTexts.NoSecretRunsChosen)]
    [InlineData(ETrusteeshipType.SecretMap, new uint[] { 2, 1, 9, 0, 0, 0, 0, 0 }, MissingTexts.FirstSecretMapKeys)]
    [InlineData(ETrusteeshipType.SecretMap, new uint[] { 0, 2, 1, 0, 1, 0, 0, 1 }, MissingTexts.SecretMapKeys)]
    [InlineData(ETrusteeshipType.SecretMap, new uint[] { 0, 2, 1, 0, 0, 0, 0, 1 }, MissingTexts.BossTickets)]
    [InlineData(ETrusteeshipType.SecretMap, new uint[] { 0, 1, 1, 0, 0, 0, 0, 1 }, 0, 15 + 10 + 15)]
    public void Hosted_runs_take_their_whole_price_or_nothing(ETrusteeshipType kind, uint[] runs, int refusal, int minutes = 0)
    {
        uint[] tickets =
        [
            AppHelper.TreasureMapOne, AppHelper.TreasureMapTwo, AppHelper.EndlessTowerTicket,
            AppHelper.SecretMapTicket, AppHelper.SecretMapTicket2, AppHelper.SecretMapTicketWash,
        ];
        foreach (uint ticket in tickets) Account.AddItemOne(ticket, 2);
        // The messages of the setup are read off here, so that the later comparison sees only the
        // refusal.
        Told();
        int allowance = Account.GetHostMinutes(kind);

        Assert.Equal(refusal == 0, Account.StartHost(kind, runs));
        // For a refusal minutes is 0, so these lines then check that no time was taken and no run
        // is on.
        Assert.Equal(allowance - minutes, Account.GetHostMinutes(kind));
        Assert.Equal(60L * minutes, Account.GetHostSecondsLeft(kind));
        if (refusal != 0)
        {
            // Only one of the texts has a place for the item name; Format ignores the argument in
            // the others.
            Assert.Equal(string.Format(GameUtil.GetText(refusal), CNetSys.GetItemData(AppHelper.TreasureMapOne)!.item_name), Told());
            Assert.All(tickets, ticket => Assert.Equal(2u, Have(ticket)));
            return;
        }
        uint paid = (uint)tickets.Sum(ticket => 2 - Have(ticket));
        // Three tower runs cost two tickets because of the free one. The secret maps cost three
        // keys and two boss tickets.
        Assert.Equal(kind switch { ETrusteeshipType.Treasure => 3u, ETrusteeshipType.EndlessTower => 2u, _ => 3u + 2 }, paid);
        Assert.Equal(runs, Account.GetHostedRuns(kind));
        Assert.False(Account.StartHost(kind, runs));
    }

    [Fact]
    public void Hosted_runs_pay_once_when_their_time_is_over()
    {
        const ETrusteeshipType Kind = ETrusteeshipType.Treasure;
        Account.AddItemOne(AppHelper.TreasureMapOne, 10);
        Account.AddMoney(ECoinType.Diamond, 100);
        Assert.False(Account.ReduceHostTime(Kind));   // no run is on
        Assert.True(Account.StartHost(Kind, 8, 0, 0));
        Assert.False(Account.EndHost(Kind));
        Assert.True(Account.ReduceHostTime(Kind));
        // Eight runs of 5 minutes are 2400 seconds. The cut takes 1800 of them for 30 diamonds.
        Assert.Equal((600L, 70ul), (Account.GetHostSecondsLeft(Kind), Account.accountCS.diamond));
        // One second before the end nothing can be taken; at exactly 0 seconds it can.
        PlatformTime.Set(PlatformTime.Now.AddSeconds(599));
        Assert.False(Account.CanTakeHost(Kind));
        PlatformTime.Set(PlatformTime.Now.AddSeconds(1));
        Assert.False(Account.ReduceHostTime(Kind));   // the runs are done

        Assert.True(TrusteeshipSys.Instance.HasRedDot);
        Assert.True(Account.EndHost(Kind));
        Assert.False(TrusteeshipSys.Instance.HasRedDot);
        // The gold is noted after the first payout, so the second EndHost must leave it as it is.
        ulong gold = Account.accountCS.coin;
        Assert.True(gold > 0);
        Assert.False(Account.EndHost(Kind));
        Assert.Equal((gold, 70ul), (Account.accountCS.coin, Account.accountCS.diamond));
        Assert.Equal(8, Account.GetDaily(AchieveEnum.E_ChallengeTreasureMap)!.own);
    }

    [Theory]
    [InlineData(ETrusteeshipType.Treasure, new uint[] { 1, 0, 0 })]
    [InlineData(ETrusteeshipType.Treasure, new uint[] { 0, 1, 0 })]
    [InlineData(ETrusteeshipType.Treasure, new uint[] { 0, 0, 1 })]
    [InlineData(ETrusteeshipType.EndlessTower, new uint[] { 1 })]
    public void Three_hosted_runs_bring_three_times_the_gold_of_one(ETrusteeshipType kind, uint[] runs)
    {
        uint[] tickets = [AppHelper.TreasureMapOne, AppHelper.TreasureMapTwo, AppHelper.TreasureMapThree, AppHelper.EndlessTowerTicket];
        foreach (uint ticket in tickets) Account.AddItemOne(ticket, 4);
        Account.roomCS.max_layer = 5;
        ulong one = GoldOf(1);
        // The single run must bring gold, or three times nothing would pass as well. Exact
        // equality also means that the gold of a run doesn't vary by chance.
        Assert.Equal((true, 3 * one), (one > 0, GoldOf(3)));

        ulong GoldOf(uint times)
        {
            ulong before = Account.accountCS.coin;
            Assert.True(Account.StartHost(kind, [.. runs.Select(run => run * times)]));
            // Two hours are longer than three runs of these kinds take, so EndHost can pay.
            PlatformTime.Set(PlatformTime.Now.AddHours(2));
            Assert.True(Account.EndHost(kind));
            BattleResultSys.Instance.Close();
            return Account.accountCS.coin - before;
        }
    }

    [Fact]
    public void Run_to_a_boss_beats_the_other_monsters_too()
    {
        foreach (uint ticket in (uint[])[AppHelper.SecretMapTicket2, AppHelper.SecretMapTicketWash]) Account.AddItemOne(ticket, 1);
        Assert.True(Account.StartHost(ETrusteeshipType.SecretMap, 0, 1, 0, 0, 0, 0, 0, 0));
        PlatformTime.Set(PlatformTime.Now.AddHours(1));
        Assert.True(Account.EndHost(ETrusteeshipType.SecretMap));
        // The same run is worked out again as a sweep of the first map with its boss, and its gold
        // must match what the account received.
        Account.Winnings.SweepDrop_Explore((1, 1));
        Assert.Equal(Account.Winnings.Gold, Account.accountCS.coin);
    }

    [Fact]
    public void Hosted_time_is_bought_for_diamonds()
    {
        const ETrusteeshipType Kind = ETrusteeshipType.Treasure;
        ulong price = (ulong)GameUtil.GetControlValInt(PriceValues.HostingTime);
        int before = Account.GetHostMinutes(Kind);
        Account.AddMoney(ECoinType.Diamond, price);
        Assert.Equal((true, false), (Account.BuyHostOneHour(Kind), Account.BuyHostOneHour(Kind)));
        // One purchase adds 30 minutes. The diamonds covered exactly one, so the second is
        // refused.
        Assert.Equal((before + 30, 0ul), (Account.GetHostMinutes(Kind), Account.accountCS.diamond));
    }

    [Theory]
    [InlineData(0, 0, 120, 40)]
    [InlineData(1, 0, 180, 34)]
    [InlineData(1, 1, 240, 28)]
    public void Month_cards_give_more_time_and_shorter_runs(int timed, int permanent, int allowance, int twoRuns)
    {
        (Account.accountCS.card1, Account.accountCS.card2) = (timed, permanent);
        // The new day sets the minutes afresh, so these 500 must not survive it.
        Account.AddHostTime(ETrusteeshipType.EndlessTower, 500);
        Account.NewDay();
        Assert.All(Enum.GetValues<ETrusteeshipType>(), kind => Assert.Equal(allowance, Account.GetHostMinutes(kind)));
        // Each card takes 3 minutes off a tower run: two runs last 2 * 20, 2 * 17 or 2 * 14
        // minutes.
        Assert.Equal(twoRuns, Account.GetPlannedMinutes(ETrusteeshipType.EndlessTower, 2));
    }
}
