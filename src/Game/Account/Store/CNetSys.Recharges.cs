namespace Qelmarch.Game;

// Recharges, and how much minors can spend.
public sealed partial class CNetSys
{
    /// <summary>Age from which on there is no limit.</summary>
    internal const uint FullAge = 18;
    /// <summary>Status of receipts that the store has confirmed.</summary>
    const string ValidReceipt = "0";

    /// <summary>True when the player is registered as a minor.</summary>
    public bool IsYongger() => realnameCS is { registered: true, age: < FullAge };

    [Promised] public bool GetHasCheckRealName() => accountCS.check_realname;
    [Promised] public bool GetIsAdult() => accountCS.is_adult;

    [Promised]
    public void SetRealName(bool adult, bool isChecked)
    {
        accountCS.is_adult = adult;
        accountCS.check_realname = isChecked;
        LocalSave(SaveRequestId.E_AccountDataCS);
    }

    /// <summary>0 when the amount can be spent; otherwise too young (2), too much at once (3, 5), or too much this month (4, 6).</summary>
    [Promised]
    public int RechargeCheck(uint amount)
    {
        return realnameCS.age switch
        {
            < 8 => 2,
            < 16 => Within(once: 50, monthly: 200, reason: 3),
            < FullAge => Within(once: 100, monthly: 400, reason: 5),
            _ => 0,
        };

        int Within(uint once, uint monthly, int reason)
        {
            if (amount > once) return reason;
            return SpentThisMonth() + amount > monthly ? reason + 1 : 0;
        }
    }

    /// <summary>Adds a recharge to what a minor has spent this month.</summary>
    [Promised]
    public void RechargeSuccess(uint amount)
    {
        if (!IsYongger()) return;
        monthcardCS.currentMonthTotal = SpentThisMonth() + amount;
        LocalSave(SaveRequestId.E_MonthCardCS);
    }

    [Promised]
    public void SaveTransactionJson(StoreReceiptOneCS? receipt)
    {
        if (receipt == null) return;
        storeReceiptCS.list.Add(receipt);
        LocalSave(SaveRequestId.E_StoreReceiptCS);
    }

    /// <summary>True for a purchase without a valid receipt, in spite of the name: scripts rely on this.</summary>
    [Promised]
    public bool CheckHasTransaction(string id) =>
        !storeReceiptCS.list.Exists(receipt => receipt.transaction_id == id && receipt.status == ValidReceipt);

    /// <summary>What a minor has spent this month. With a new month, the sum starts at 0.</summary>
    long SpentThisMonth()
    {
        DateTime now = PlatformTime.Now;
        long month = now.Year * 100 + now.Month;
        if (monthcardCS.currentMonth != month)
        {
            // Older saves hold the month without its year. Their sum still counts.
            if (monthcardCS.currentMonth != now.Month) monthcardCS.currentMonthTotal = 0;
            monthcardCS.currentMonth = month;
            LocalSave(SaveRequestId.E_MonthCardCS);
        }
        return monthcardCS.currentMonthTotal;
    }
}
