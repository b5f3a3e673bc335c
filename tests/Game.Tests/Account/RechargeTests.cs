/*
 * Checks RechargeCheck, which answers 0 when a player may pay an amount and another number for
 * each kind of refusal, by age, single amount and sum of the month.
 */
namespace Qelmarch.Game.Tests.Account;

public sealed class RechargeTests : AccountFixture
{
    /// <summary>
    /// At 10, 170 + 30 = 200 is still allowed and 180 + 30 is not; a single 60 is refused too. At
    /// 16 the bounds are 100 at once and 400 a month.
    /// </summary>
    [Theory]
    [InlineData(7, 0, 1, 2)]
    [InlineData(10, 0, 60, 3)]
    [InlineData(10, 180, 30, 4)]
    [InlineData(10, 170, 30, 0)]
    [InlineData(16, 300, 100, 0)]
    [InlineData(16, 300, 101, 5)]
    [InlineData(17, 350, 60, 6)]
    [InlineData(18, 9999, 9999, 0)]
    public void Minors_have_spending_limits(uint age, uint spent, uint amount, int answer)
    {
        (Account.realnameCS.registered, Account.realnameCS.age) = (true, age);
        Account.RechargeSuccess(spent);
        Assert.Equal(answer, Account.RechargeCheck(amount));
        PlatformTime.Set(new(2031, 5, 1));   // the same month of another year
        // The sum has started again, so only the age and the single amount can still refuse.
        Assert.Equal(age < 18 && amount > 100 || age < 16 && amount > 50 || age < 8, Account.RechargeCheck(amount) != 0);
    }

    [Fact]
    public void Recharges_from_older_saves_count_until_their_month_ends()
    {
        (Account.realnameCS.registered, Account.realnameCS.age) = (true, 10);
        (Account.monthcardCS.currentMonth, Account.monthcardCS.currentMonthTotal) = (PlatformTime.Now.Month, 180);
        Assert.Equal(4, Account.RechargeCheck(30));
        // currentMonth holds no year, so comparing months alone would still count the 180.
        PlatformTime.Set(PlatformTime.Now.AddYears(1));
        Assert.Equal(0, Account.RechargeCheck(30));
    }
}
