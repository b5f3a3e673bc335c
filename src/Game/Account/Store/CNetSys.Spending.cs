namespace Qelmarch.Game.Account;

// How much minors may spend.
public sealed partial class CNetSys
{
    public bool GetHasCheckRealName() => accountCS.check_realname;
    public bool GetIsAdult() => accountCS.is_adult;

    public void SetRealName(bool adult, bool isChecked)
    {
        (accountCS.is_adult, accountCS.check_realname) = (adult, isChecked);
        LocalSave(SaveRequestId.E_AccountDataCS);
    }

    /// <summary>0 when this may be spent now, otherwise the reason why not: too young (2), too much at once (3, 5), too much this month (4, 6).</summary>
    public int RechargeCheck(uint amount)
    {
        (uint once, uint monthly, int reason) = realnameCS.age switch { < 8 => (0u, 0u, 2), < 16 => (50u, 200u, 3), < 18 => (100u, 400u, 5), _ => (uint.MaxValue, uint.MaxValue, 0) };
        if (reason is 0 or 2) return reason;
        if (amount > once) return reason;
        return SpentThisMonth() + amount > monthly ? reason + 1 : 0;
    }

    public void RechargeSuccess(uint amount)
    {
        if (!IsYongger()) return;
        monthcardCS.currentMonthTotal = SpentThisMonth() + amount;
        LocalSave(SaveRequestId.E_MonthCardCS);
    }

    long SpentThisMonth()
    {
        // Saves from before the year counted hold the month alone: such a sum is from some other year.
        long month = PlatformTime.Now.Year * 100 + PlatformTime.Now.Month;
        if (monthcardCS.currentMonth != month)
        {
            (monthcardCS.currentMonth, monthcardCS.currentMonthTotal) = (month, 0);
            LocalSave(SaveRequestId.E_MonthCardCS);
        }
        return monthcardCS.currentMonthTotal;
    }
}
