namespace Qelmarch.Game.Account;

// What the player has done today, for the daily tasks.
public sealed partial class CNetSys
{
    /// <summary>
    /// Spending, crafting, better equipment and sweeps count by themselves. Fights, finds and bounties are told by whoever ends them.
    /// </summary>
    public void TriggerDaily(AchieveEnum kind, ulong amount)
    {
        AchieveOneCS? one = GetDaily(kind);
        if (one == null) dailyCS.list.Add(one = new() { type = (int)kind });
        one.own = one.own.Plus(amount);
        Tell(SaveRequestId.E_DailyCS, CNetMsgID.E_UpdateAchieve);
    }

    public AchieveOneCS? GetDaily(AchieveEnum kind) => dailyCS.list.Find(one => one.type == (int)kind);

    public IReadOnlyList<uint> GetDailyComplete() => dailyCS.complete;
    public bool CheckDailyComplete(uint id) => dailyCS.complete.Contains(id);
    public bool CheckDailyReward(uint id) => dailyCS.take_rewards.Contains(id);

    /// <summary>False when it was done already.</summary>
    public bool CompleteDaily(uint id) => Note(dailyCS.complete, id);
    public bool TakeDailyReward(uint id) => Note(dailyCS.take_rewards, id);

    static bool Note(List<uint> done, uint id)
    {
        if (done.Contains(id)) return false;
        done.Add(id);
        LocalSave(SaveRequestId.E_DailyCS);
        return true;
    }

    void ResetDaily()
    {
        dailyCS.score = 0;
        dailyCS.list.Clear();
        dailyCS.complete.Clear();
        dailyCS.take_rewards.Clear();
        dailyCS.reset_time = Now;
        LocalSave(SaveRequestId.E_DailyCS);
    }
}
