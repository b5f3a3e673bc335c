using System.Globalization;

namespace Qelmarch.Game;

// Festivals: a gift for each day, and items that can be exchanged for others.
public sealed partial class CNetSys
{
    /// <summary>True while the festival gives gifts.</summary>
    public bool CheckIsInActivity() => activityGiftCS.version != 0 && IsBetween(activityGiftCS.start_time, activityGiftCS.end_time);
    /// <summary>True while the festival exchanges items.</summary>
    public bool CheckIsInSwapActivity() => activitySwapCS.version != 0 && IsBetween(activitySwapCS.start_time, activitySwapCS.end_time);

    /// <summary>True when a gift of the festival can be taken now.</summary>
    public bool HasActivityGift => CheckIsInActivity() && activityGiftCS.items.Exists(static gift => gift.hasTake == 0 && IsGiftDue(gift));

    /// <summary>True from midnight of the gift's day on.</summary>
    public static bool IsGiftDue(ActivityGiftOneCS gift) => DateOf(gift.set_time) is not { } day || PlatformTime.Now >= day.Date;

    /// <param name="day">Number of the gift, from 0 on.</param>
    public bool TakeActivityGift(uint day)
    {
        if (activityGiftCS.items.Find(gift => gift.index == day) is not { hasTake: 0 } gift) return Refuse(RefusalTexts.GiftIsTaken);
        if (!IsGiftDue(gift)) return Refuse(RefusalTexts.GiftIsNotDue);
        gift.hasTake = 1;
        Give([.. gift.items.Where(item => item is { id: not 0, count: not 0 }).Select(item => new RewardEntry(item.id, item.count))], ItemLogIds.TookGift);
        SaveAndTell(SaveRequestId.E_ActivityGiftCS, CNetMsgID.E_Activity_GiftUpdate);
        return true;
    }

    /// <summary>Exchanges the items of an offer, up to its limit of the day.</summary>
    public bool TakeActivitySwap(uint index)
    {
        if (activitySwapCS.items.Find(swap => swap.index == index) is not { } swap) return false;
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
        ActivityGiftCS festival = activityGiftCS;
        string set = RemoteSetControl.Instance.GetActivityDate();
        string dates = DatesOf(festival.version, set, festival.start_time, festival.end_time, festival.disappear_time);
        if (ReadPeriod(dates, 4) is not (var version, var times)) return;
        DateTime now = PlatformTime.Now;
        if (now < times[0] || now >= times[1])
        {
            festival.version = 0;
            festival.start_time = festival.record_time = festival.end_time = festival.disappear_time = 0;
            festival.items.Clear();
        }
        else
        {
            festival.end_time = times[1].ToBinary();
            festival.disappear_time = times[2].ToBinary();
            if (festival.version != version)
            {
                festival.version = version;
                festival.start_time = times[0].ToBinary();
                festival.record_time = now.ToBinary();
                festival.items.Clear();
            }
            AddGifts(times[1]);
        }
        LocalSave(SaveRequestId.E_ActivityGiftCS);
    }

    /// <summary>Adds the gifts that can be taken before the festival's end. When the end is put off, later ones are added.</summary>
    void AddGifts(DateTime end)
    {
        List<ActivityGiftOneCS> gifts = activityGiftCS.items;
        DateTime first = DateOf(activityGiftCS.record_time) ?? PlatformTime.Now;
        int days = (int)Math.Ceiling((end - first.Date).TotalDays);
        foreach (TabActivityGiftData row in TableResMgr.All<TabActivityGiftData>().Take(days).Skip(gifts.Count))
        {
            gifts.Add(new()
            {
                index = (uint)gifts.Count,
                set_time = first.AddDays(gifts.Count).ToBinary(),
                items = [.. row.reward.Select(item => new AwardAttr { id = item.id, count = item.count })],
            });
        }
    }

    /// <summary>Starts, prolongs or ends the exchange by the dates that operators have set, and resets its counts on a new day.</summary>
    void RefreshActivitySwap()
    {
        ActivitySwapCS exchange = activitySwapCS;
        string dates = DatesOf(exchange.version, RemoteSetControl.Instance.GetActivitySwapDate(), exchange.start_time, exchange.end_time);
        if (ReadPeriod(dates, 3) is not (var version, var times)) return;
        DateTime now = PlatformTime.Now;
        if (now < times[0] || now >= times[1])
        {
            exchange.version = 0;
            exchange.start_time = exchange.end_time = exchange.current_time = 0;
            exchange.items.Clear();
        }
        else
        {
            exchange.end_time = times[1].ToBinary();
            if (exchange.version != version)
            {
                exchange.version = version;
                exchange.start_time = times[0].ToBinary();
                exchange.current_time = now.ToBinary();
                exchange.items = [.. TableResMgr.All<TabActivitySwapData>().Select((row, place) => new ActivitySwapOneCS
                {
                    index = (uint)place,
                    day_limit = row.tab_data.max,
                    id = row.tab_data.id,
                })];
            }
            else if (DateOf(exchange.current_time) is not { } counted || counted.Date < now.Date || PlatformTime.IsMistaken(counted))
            {
                foreach (ActivitySwapOneCS swap in exchange.items) swap.day_count = 0;
                exchange.current_time = now.ToBinary();
            }
        }
        SaveAndTell(SaveRequestId.E_ActivitySwapCS, CNetMsgID.E_Activity_SwapUpdate);
    }

    /// <summary>The dates that operators have set. While their settings are missing, a running festival keeps its own.</summary>
    static string DatesOf(uint running, string set, params long[] own) => running != 0 && RemoteSetControl.Instance.IsWaitingForOperators
        ? $"{running}|{string.Join('|', own.Select(static moment => GameUtil.DateToText(DateOf(moment) ?? default)))}"
        : set;

    /// <summary>Reads "version|date|date…"; null when the log names a fault in it. The first date counts from midnight on.</summary>
    static (uint Version, DateTime[] Times)? ReadPeriod(string code, int parts)
    {
        string[] given = code.Split('|');
        var times = new DateTime[given.Length - 1];
        bool isPeriod = uint.TryParse(given[0], out uint version) && given.Length == parts;
        for (int i = 0; i < times.Length; i++) isPeriod &= DateTime.TryParse(given[i + 1], CultureInfo.InvariantCulture, out times[i]);
        if (!isPeriod)
        {
            if (code.Length > 0) Log.Warning($"A festival needs a version and {parts - 1} dates: {code}");
            return null;
        }
        times[0] = times[0].Date;
        return (version, times);
    }

    static bool IsBetween(long start, long end) => PlatformTime.Now >= DateOf(start) && PlatformTime.Now < DateOf(end);
}
