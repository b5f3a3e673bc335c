namespace Qelmarch.Game.Account;

// What the player has done today, for the daily tasks.
public sealed partial class CNetSys
{
    /// <summary>Gifts for the points of a day.</summary>
    public const int DailyGifts = 7;
    const uint PointsOfStep = 15, PointsOfDay = 100, HardKeyLevel = 74;

    static readonly KeyPairVal[] FirstDailyGifts =
        [new(90028, 5), new(2100015, 1), new(180030, 10), new(90033, 1), new(90032, 1), new(2150003, 1)];

    /// <summary>The last gift of a day is the one that was promised when somebody first looked.</summary>
    uint promisedKey;

    public static uint PointsFor(int gift) => gift == DailyGifts - 1 ? PointsOfDay : PointsOfStep * ((uint)gift + 1);

    public BagItem GetDailyGift(int gift)
    {
        if (gift < FirstDailyGifts.Length) return new(FirstDailyGifts[gift].id, FirstDailyGifts[gift].itemNum);
        if (promisedKey == 0) promisedKey = accountCS.level > HardKeyLevel ? AppHelper.SecretMapTicket : AppHelper.SecretMapTicket2;
        return new(promisedKey, 1);
    }

    /// <summary>Of everything whose reward he has taken today.</summary>
    public uint GetDailyPoints() => (uint)dailyCS.complete.Sum(static id => TableResMgr.GetRecordById<ResAchieveData>(id)?.data.ap ?? 0);

    public bool HasDailyReward =>
        Enumerable.Range(0, DailyGifts).Any(gift => !CheckDailyReward((uint)gift) && GetDailyPoints() >= PointsFor(gift))
        || TableResMgr.All<ResAchieveData>().Any(IsDailyDue);

    public bool IsDailyDue(ResAchieveData goal) => !CheckDailyComplete(goal.data.id) && (GetDaily(goal.type)?.own ?? 0) >= goal.data.need_num;

    public bool TakeDailyGoal(ResAchieveData goal)
    {
        if (CheckDailyComplete(goal.data.id)) return Refuse(Because.RewardIsTaken);
        if (!IsDailyDue(goal)) return Refuse(Because.RewardIsNotReached);
        CompleteDaily(goal.data.id);
        AddItemOne(goal.rewards.id, (uint)goal.rewards.count);
        RecordItemsAction(Deeds.DidDailyGoal, [goal.rewards], extra: goal.desc);
        return true;
    }

    public bool TakeDailyGift(int gift)
    {
        if (GetDailyPoints() < PointsFor(gift)) return Refuse(Because.TooFewPoints);
        if (RemoteSetControl.Instance.CloseAd) return Refuse("广告模块暂时关闭！");
        if (!TakeDailyReward((uint)gift)) return Refuse(Because.DailyGiftIsTaken);
        BagItem item = GetDailyGift(gift);
        Give(item.TableId, item.Count, Deeds.ReachedPoints);
        return true;
    }

    /// <summary>Takes the rewards of all goals that are reached. False when none is.</summary>
    public bool TakeDailyGoals() => TableResMgr.All<ResAchieveData>().Where(IsDailyDue).Count(TakeDailyGoal) > 0;

    /// <summary>Takes all gifts that today's points have reached. False when there is none.</summary>
    public bool TakeDailyGifts() =>
        Enumerable.Range(0, DailyGifts).Count(gift => !CheckDailyReward((uint)gift) && GetDailyPoints() >= PointsFor(gift) && TakeDailyGift(gift)) > 0;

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

    public bool CheckDailyComplete(uint id) => dailyCS.complete.Contains(id);
    public bool CheckDailyReward(uint id) => dailyCS.take_rewards.Contains(id);

    /// <summary>False when it was done already.</summary>
    public bool CompleteDaily(uint id) => Note(dailyCS.complete, id);
    public bool TakeDailyReward(uint id) => Note(dailyCS.take_rewards, id);

    static bool Note(List<uint> done, uint id)
    {
        if (done.Contains(id)) return false;
        done.Add(id);
        Tell(SaveRequestId.E_DailyCS, CNetMsgID.E_UpdateAchieve);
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
