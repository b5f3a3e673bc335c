using System.Globalization;

namespace Qelmarch.Game.Account;

// Festivals: a gift for each day, and items that can be exchanged for others.
public sealed partial class CNetSys
{
    public bool CheckIsInActivity() => activityGiftCS.version != 0 && IsBetween(activityGiftCS.start_time, activityGiftCS.end_time);
    public bool CheckIsInSwapActivity() => activitySwapCS.version != 0 && IsBetween(activitySwapCS.start_time, activitySwapCS.end_time);

    /// <summary>True when a gift of the festival can be taken now.</summary>
    public bool HasActivityGift => CheckIsInActivity() && activityGiftCS.items.Exists(static gift => gift.hasTake == 0 && IsGiftDue(gift));

    /// <summary>True from midnight of the gift's day on.</summary>
    public static bool IsGiftDue(ActivityGiftOneCS gift) => DateOf(gift.set_time) is not { } day || PlatformTime.Now >= day.Date;

    public bool TakeActivityGift(uint day)
    {
        if (activityGiftCS.items.Find(item => item.index == day) is not { hasTake: 0 } gift) return Refuse(RefusalTexts.GiftIsTaken);
        if (!IsGiftDue(gift)) return Refuse(RefusalTexts.GiftIsNotDue);
        gift.hasTake = 1;
        Give([.. gift.items.Where(item => item is { id: not 0, count: not 0 }).Select(item => new RewardEntry(item.id, item.count))], ItemLogIds.TookGift);
        SaveAndTell(SaveRequestId.E_ActivityGiftCS, CNetMsgID.E_Activity_GiftUpdate);
        return true;
    }

    public bool TakeActivitySwap(uint index)
    {
        if (activitySwapCS.items.Find(item => item.index == index) is not { } swap) return false;
        if (TableResMgr.GetRecordById<TabActivitySwapData>(swap.id) is not { } row) return false;
        if (swap.day_count >= swap.day_limit) return Refuse(RefusalTexts.SwappedEnoughToday);
        if (!ReduceItems([.. row.material.Select(item => new KeyPairVal(item.id, item.count))])) return Refuse(MissingTexts.SwapMaterial);
        foreach (Reward reward in row.reward) AddItemOne(reward.id, reward.count);
        RecordItemsAction(ItemLogIds.Swapped, row.reward.Select(item => new RewardEntry(item)));
        swap.day_count++;
        SaveAndTell(SaveRequestId.E_ActivitySwapCS, CNetMsgID.E_Activity_SwapUpdate);
        return true;
    }

    /// <summary>Starts, prolongs or ends the gifts by the dates that operators have set.</summary>
    void RefreshActivity()
    {
        if (ReadPeriod(RemoteSetControl.Instance.GetActivityDate(), 4) is not var (version, times)) return;
        ActivityGiftCS mine = activityGiftCS;
        DateTime now = PlatformTime.Now;
        bool runs = now >= times[0] && now < times[1];
        if (!runs)
        {
            (mine.version, mine.start_time, mine.record_time, mine.end_time, mine.disappear_time) = (0, 0, 0, 0, 0);
            mine.items.Clear();
        }
        else
        {
            (mine.end_time, mine.disappear_time) = (times[1].ToBinary(), times[2].ToBinary());
            if (mine.version != version)
            {
                (mine.version, mine.start_time, mine.record_time) = (version, times[0].ToBinary(), now.ToBinary());
                mine.items.Clear();
            }
            AddGifts(times[1]);
        }
        LocalSave(SaveRequestId.E_ActivityGiftCS);
    }

    /// <summary>Adds the gifts that can be taken before the festival's end. When the end is put off, later ones are added.</summary>
    void AddGifts(DateTime end)
    {
        ActivityGiftCS mine = activityGiftCS;
        DateTime first = DateOf(mine.record_time) ?? PlatformTime.Now;
        int days = (int)Math.Ceiling((end - first.Date).TotalDays);
        foreach (TabActivityGiftData row in TableResMgr.All<TabActivityGiftData>().Take(days).Skip(mine.items.Count))
        {
            mine.items.Add(new()
            {
                index = (uint)mine.items.Count,
                set_time = first.AddDays(mine.items.Count).ToBinary(),
                items = [.. row.reward.Select(item => new AwardAttr { id = item.id, count = item.count })],
            });
        }
    }

    /// <summary>Starts, prolongs or ends the exchange by the dates that operators have set, and resets its counts on a new day.</summary>
    void RefreshActivitySwap()
    {
        if (ReadPeriod(RemoteSetControl.Instance.GetActivitySwapDate(), 3) is not var (version, times)) return;
        ActivitySwapCS mine = activitySwapCS;
        DateTime now = PlatformTime.Now;
        if (now < times[0] || now >= times[1])
        {
            (mine.version, mine.start_time, mine.end_time, mine.current_time) = (0, 0, 0, 0);
            mine.items.Clear();
        }
        else
        {
            mine.end_time = times[1].ToBinary();
            if (mine.version != version)
            {
                (mine.version, mine.start_time, mine.current_time) = (version, times[0].ToBinary(), now.ToBinary());
                mine.items = [.. TableResMgr.All<TabActivitySwapData>().Select((row, place) => new ActivitySwapOneCS
                {
                    index = (uint)place,
                    day_limit = row.tab_data.max,
                    id = row.tab_data.id,
                })];
            }
            else if (DateOf(mine.current_time) is not { } counted || counted.Date < now.Date || PlatformTime.IsMistaken(counted))
            {
                foreach (ActivitySwapOneCS swap in mine.items) swap.day_count = 0;
                mine.current_time = now.ToBinary();
            }
        }
        SaveAndTell(SaveRequestId.E_ActivitySwapCS, CNetMsgID.E_Activity_SwapUpdate);
    }

    /// <summary>Reads "version|date|date…"; null when the text has another form. The first date counts from midnight on.</summary>
    static (uint Version, DateTime[] Times)? ReadPeriod(string code, int parts)
    {
        string[] given = code.Split('|');
        var times = new DateTime[given.Length - 1];
        if (given.Length != parts || !uint.TryParse(given[0], out uint version)) return null;
        for (int i = 0; i < times.Length; i++)
            if (!DateTime.TryParse(given[i + 1], CultureInfo.InvariantCulture, out times[i])) return null;
        times[0] = times[0].Date;
        return (version, times);
    }

    static bool IsBetween(long start, long end) => PlatformTime.Now >= DateOf(start) && PlatformTime.Now < DateOf(end);
}
