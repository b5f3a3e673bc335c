namespace Qelmarch.Game;

// Daily goals: what the player has done today, the points that it brings, and the gifts for them.
public sealed partial class CNetSys
{
    /// <summary>Number of gifts for the points of a day.</summary>
    public const int DailyGifts = 7;

    /// <summary>Level of the account when the gifts were first shown; null before. Levels that are gained later don't change the gifts.</summary>
    uint? dailyGiftLevel;

    public static uint PointsFor(int gift) => DailyGiftTable.PointsFor(gift);

    public BagItem GetDailyGift(int gift)
    {
        dailyGiftLevel ??= accountCS.level;
        KeyPairVal item = DailyGiftTable.GetGift(gift, dailyGiftLevel.Value);
        return new(item.id, item.itemNum);
    }

    /// <summary>Points of all goals whose reward was taken today.</summary>
    public uint GetDailyPoints() => (uint)dailyCS.complete.Sum(static id => TableResMgr.GetRecordById<ResAchieveData>(id)?.data.ap ?? 0);

    /// <summary>True when a gift or the reward of a goal can be taken.</summary>
    public bool HasDailyReward =>
        Enumerable.Range(0, DailyGifts).Any(IsDailyGiftDue) || TableResMgr.All<ResAchieveData>().Any(IsDailyDue);

    /// <summary>True when today's points have reached a gift and it isn't taken.</summary>
    bool IsDailyGiftDue(int gift) => !CheckDailyReward((uint)gift) && GetDailyPoints() >= PointsFor(gift);

    /// <summary>True when a goal is reached and its reward isn't taken.</summary>
    public bool IsDailyDue(ResAchieveData goal) => !CheckDailyComplete(goal.data.id) && (GetDaily(goal.type)?.own ?? 0) >= goal.data.need_num;

    /// <summary>Takes the reward of a goal. False when it isn't reached, or was taken.</summary>
    public bool TakeDailyGoal(ResAchieveData goal)
    {
        if (!IsDailyDue(goal)) return false;
        CompleteDaily(goal.data.id);
        AddItemOne(goal.rewards.id, (uint)goal.rewards.count);
        RecordItemsAction(ItemLogIds.DidDailyGoal, [goal.rewards], extra: goal.desc);
        return true;
    }

    public bool TakeDailyGift(int gift)
    {
        if (GetDailyPoints() < PointsFor(gift)) return Refuse(RefusalTexts.TooFewPoints);
        if (RemoteSetControl.Instance.CloseAd) return Refuse(RefusalTexts.AdvertsAreOff);
        if (!TakeDailyReward((uint)gift)) return Refuse(RefusalTexts.DailyGiftIsTaken);
        BagItem item = GetDailyGift(gift);
        Give(item.TableId, item.Count, ItemLogIds.ReachedPoints);
        return true;
    }

    /// <summary>Adds to today's count of something that a daily goal asks for.</summary>
    public void TriggerDaily(AchieveEnum kind, ulong amount)
    {
        AchieveOneCS count = FindOrAdd(dailyCS.list, count => count.type == (int)kind, () => new() { type = (int)kind });
        count.own = count.own.Plus(amount);
        SaveAndTell(SaveRequestId.E_DailyCS, CNetMsgID.E_UpdateAchieve);
    }

    /// <summary>How often something was done today; null when it wasn't.</summary>
    public AchieveOneCS? GetDaily(AchieveEnum kind) => dailyCS.list.Find(count => count.type == (int)kind);

    public bool CheckDailyComplete(uint id) => dailyCS.complete.Contains(id);
    public bool CheckDailyReward(uint id) => dailyCS.take_rewards.Contains(id);

    /// <summary>Notes that a goal's reward was taken. False when it already was.</summary>
    public bool CompleteDaily(uint id) => AddOnce(dailyCS.complete, id);
    /// <summary>Notes that a gift was taken. False when it already was.</summary>
    public bool TakeDailyReward(uint id) => AddOnce(dailyCS.take_rewards, id);

    /// <summary>Adds an id to a list; false when the list has it.</summary>
    static bool AddOnce(List<uint> done, uint id)
    {
        if (done.Contains(id)) return false;
        done.Add(id);
        SaveAndTell(SaveRequestId.E_DailyCS, CNetMsgID.E_UpdateAchieve);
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
