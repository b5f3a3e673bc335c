namespace Qelmarch.Game.Account;

// What the player has done today, for the daily tasks.
public sealed partial class CNetSys
{
    public void TriggerDaily(AchieveEnum kind, ulong amount)
    {
        AchieveOneCS? one = dailyCS.list.Find(a => a.type == (int)kind);
        if (one == null) dailyCS.list.Add(one = new() { type = (int)kind });
        one.own = one.own.Plus(amount);
        LocalSave(SaveRequestId.E_DailyCS);
        NotifyNet.Event.Fire(CNetMsgID.E_UpdateAchieve);
    }

    void ResetDaily()
    {
        dailyCS.score = 0;
        dailyCS.list.Clear();
        dailyCS.complete.Clear();
        dailyCS.take_rewards.Clear();
        dailyCS.reset_time = PlatformTime.Now.ToBinary();
        LocalSave(SaveRequestId.E_DailyCS);
    }
}
