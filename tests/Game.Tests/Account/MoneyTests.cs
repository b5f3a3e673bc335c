/*
 * Checks how balances grow, are paid and stop at their limits, and what monthly cards add to them.
 * The tests of gains and payments compare the new balance together with the exact order of
 * messages and saves that Told returns. An empty text there means that nothing was announced or
 * saved.
 */
namespace Qelmarch.Game.Tests.Account;

public sealed class MoneyTests : AccountFixture
{
    /// <summary>
    /// 16,777,217 is the first whole number a float can't hold, and 5,000,000,000 doesn't fit in a
    /// uint, so gold must pass through neither. Orders stop at the highest uint.
    /// </summary>
    [Theory]
    [InlineData(ECoinType.Gold, 16_777_217, 16_777_217, "得到铜钱x16777217, #1, save AccountDataCS")]
    [InlineData(ECoinType.Gold, 5_000_000_000, 5_000_000_000, "得到铜钱x5000000000, #1, save AccountDataCS")]
    [InlineData(ECoinType.Diamond, 3, 3, "得到元宝x3, save AccountDataCS, #1")]
    [InlineData(ECoinType.Diamond, 0, 0, "")]
    [InlineData(ECoinType.Order, ulong.MaxValue, uint.MaxValue, "#21, save PurgatoryCs")]
    [InlineData((ECoinType)4, 9, 0, "")]
    public void Gained_money_is_added_and_told(ECoinType type, ulong amount, ulong balance, string told)
    {
        Account.AddMoney(type, amount);
        Assert.Equal((balance, told), (Account.GetMoney(type), Told()));
    }

    /// <summary>
    /// Cut to 32 bits, the price (1ul &lt;&lt; 32) + 1 would be 1 and could be paid from 100. A
    /// price of 0 succeeds without a message or save.
    /// </summary>
    [Theory]
    [InlineData(ECoinType.Gold, 100, true, 0, "#40, #1, save DailyCS, save AccountDataCS")]
    [InlineData(ECoinType.Gold, 101, false, 100, "")]
    [InlineData(ECoinType.Gold, 0, true, 100, "")]
    [InlineData(ECoinType.Diamond, 60, true, 40, "#1, save AccountDataCS")]
    [InlineData(ECoinType.Order, 100, true, 0, "#21, save PurgatoryCs")]
    [InlineData(ECoinType.Order, (1ul << 32) + 1, false, 100, "")]
    [InlineData((ECoinType)9, 1, false, 0, "")]
    public void Money_is_paid_whole_or_not_at_all(ECoinType type, ulong price, bool paid, ulong left, string told)
    {
        foreach (ECoinType coin in Enum.GetValues<ECoinType>()) Account.AddMoney(coin, 100);
        // Drops the messages of the gains above, so only those of the payment are compared.
        Told();
        Assert.Equal(paid, Account.ReduceMoney(type, price));
        Assert.Equal((left, told), (Account.GetMoney(type), Told()));
    }

    [Fact]
    public void Secret_orders_stop_at_a_million()
    {
        Account.AddItemOne(AppHelper.MiLingID, 999_995);
        Assert.Equal(999_995u, AccountMag.AccountBatRefresh);
        // A uint sum would wrap round to 999,994, so the limit must hold before the addition
        // overflows.
        Account.AddItemOne(AppHelper.MiLingID, uint.MaxValue);
        Assert.Equal(1_000_000u, AccountMag.AccountBatRefresh);
    }

    [Fact]
    public void Month_cards_pay_once_a_day()
    {
        (ulong, ulong) Money() => (Account.accountCS.coin, Account.accountCS.diamond);
        Account.SetCard(1, held: true);
        Assert.Equal((20_000ul, 60ul), Money());
        // The second card pays its own 100,000 and 150 at once, without paying the first again.
        Account.SetCard(3, held: true);
        Assert.Equal((120_000ul, 210ul), Money());
        Account.CalEveryDayEarn();
        Assert.Equal((120_000ul, 210ul), Money());

        Account.SetCard(1, held: false);
        PlatformTime.Set(PlatformTime.Now.AddDays(1));
        Account.NewDay();
        // Only the card still held pays on the new day: 120,000 + 100,000 gold and 210 + 150
        // diamonds.
        Assert.Equal((220_000ul, 360ul), Money());
    }
}
