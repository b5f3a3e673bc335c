namespace Qelmarch.Game;

// Gold, diamonds and the orders of purgatory.
public sealed partial class CNetSys
{
    /// <summary>Secret orders that the account can hold.</summary>
    const uint MaxSecretOrders = 1_000_000;

    public void AddMoney(ECoinType type, ulong amount)
    {
        if (amount == 0) return;
        switch (type)
        {
            case ECoinType.Order:
                purgatoryCs.totalOrder = purgatoryCs.totalOrder.Plus(amount);
                TellOrders();
                return;
            case ECoinType.Gold: accountCS.coin = accountCS.coin.Plus(amount); break;
            case ECoinType.Diamond: accountCS.diamond = accountCS.diamond.Plus(amount); break;
            default: return;
        }
        AudioManager.Instance.PlaySound(Sounds.Coins);
        Tips.SendGain(GameUtil.GetCoinName(type), amount);
        LocalSave(SaveRequestId.E_AccountDataCS);
        // delayed, so that the notices of items that come with them are first
        if (type == ECoinType.Diamond) NotifyNet.Event.Firedelay(CNetMsgID.E_Account_UpdateMoney);
        else NotifyNet.Event.Fire(CNetMsgID.E_Account_UpdateMoney);
    }

    /// <summary>Takes money. False, with nothing taken, when there isn't enough: the caller tells the player.</summary>
    public bool ReduceMoney(ECoinType type, ulong amount)
    {
        if (amount == 0) return true;
        if (GetMoney(type) < amount) return false;
        switch (type)
        {
            case ECoinType.Order:
                purgatoryCs.totalOrder -= (uint)amount;
                TellOrders();
                return true;
            case ECoinType.Diamond: accountCS.diamond -= amount; break;
            case ECoinType.Gold:
                accountCS.coin -= amount;
                TriggerDaily(AchieveEnum.E_UseCoin, amount);
                break;
        }
        LocalSave(SaveRequestId.E_AccountDataCS);
        AudioManager.Instance.PlaySound(Sounds.Coins);
        NotifyNet.Event.Fire(CNetMsgID.E_Account_UpdateMoney);
        return true;
    }

    public ulong GetMoney(ECoinType type) => type switch
    {
        ECoinType.Gold => accountCS.coin,
        ECoinType.Diamond => accountCS.diamond,
        ECoinType.Order => purgatoryCs.totalOrder,
        _ => 0,
    };

    /// <summary>Adds secret orders, which start a run of purgatory again.</summary>
    public void AddKillMoney(uint amount)
    {
        purgatoryCs.batRefresh = purgatoryCs.batRefresh.Plus(amount);
        if (purgatoryCs.batRefresh > MaxSecretOrders)
        {
            Tips.Send(RefusalTexts.NoRoomForSecretOrders);
            purgatoryCs.batRefresh = MaxSecretOrders;
        }
        TellOrders();
    }

    static void TellOrders()
    {
        AudioManager.Instance.PlaySound(Sounds.Coins);
        TellPurgatory();
    }
}
