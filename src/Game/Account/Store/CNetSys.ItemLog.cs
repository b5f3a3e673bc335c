namespace Qelmarch.Game.Account;

// Where things came from and went to, for a player who misses something. Only items that their table marks are written down.
public sealed partial class CNetSys
{
    const int LoggedDays = 3, LongestDay = 1000;

    public void RecordItemsAction(uint eventId, uint itemId, uint count, ulong coin = 0, ulong diamond = 0, string extra = "") =>
        RecordItemsAction(eventId, itemId == 0 || count == 0 ? [] : [new RewardEntry(itemId, count)], coin, diamond, extra);

    public void RecordItemsAction(uint eventId, IEnumerable<KeyPairVal> items, ulong coin = 0, ulong diamond = 0, string extra = "") =>
        RecordItemsAction(eventId, items.Select(item => new RewardEntry(item.id, item.itemNum)), coin, diamond, extra);

    public void RecordItemsAction(uint eventId, IEnumerable<BagItem> items, ulong coin = 0, ulong diamond = 0, string extra = "") =>
        RecordItemsAction(eventId, items.Select(item => new RewardEntry(item.TableId, item.Count)), coin, diamond, extra);

    public void RecordItemsAction(uint eventId, IEnumerable<RewardEntry> items, ulong coin = 0, ulong diamond = 0, string extra = "")
    {
        if (!RemoteSetControl.Instance.OpenNewFunction) return;
        List<KeyValue> logged =
            [.. items.Where(item => GameUtil.IsInIdList(item.id)).Select(item => new KeyValue { id = item.id, value = item.count })];
        if (diamond > 0) logged.Insert(0, new() { id = AppHelper.DiamondID, value = diamond });
        if (coin > 0) logged.Insert(0, new() { id = AppHelper.CoinID, value = coin });
        if (logged.Count == 0) return;

        DateTime now = PlatformTime.Now;
        int date = GameUtil.DateToNumber(now);
        List<ActionRecordOneCS> days = accountRecordCS.event_list;
        ActionRecordOneCS? today = days.Find(day => day.date == date);
        if (today == null) days.Add(today = new() { date = date });
        if (days.Count > LoggedDays) days.RemoveAt(0);
        if (today.list.Count >= LongestDay) today.list.RemoveAt(0);
        today.list.Add(new() { event_id = eventId, event_time = now.Hour * 100 + now.Minute, extra = extra, item_list = logged });
        LocalSave(SaveRequestId.E_AccountRecordCS);
    }

    [Promised] public void ClearAccountRecord()
    {
        accountRecordCS.event_list.Clear();
        LocalSave(SaveRequestId.E_AccountRecordCS);
    }

    /// <summary>The log as the player reads it, newest first: only things with these words in their names.</summary>
    public List<string> GetRecordItemAction(string filter)
    {
        List<string> lines = [];
        foreach (ActionRecordOneCS day in Enumerable.Reverse(accountRecordCS.event_list))
        {
            string date = $"{day.date / 10000}年{day.date % 10000 / 100}月{day.date % 100}日";
            lines.Add($"<color=#FF8D00>####################{date}记录####################</color>");
            int number = 0;
            foreach (RecordEventOneCS one in Enumerable.Reverse(day.list))
                if (Describe(one, filter) is { } text)
                    lines.Add($"{++number}.在<color=#33CCFF>{one.event_time / 100}点{one.event_time % 100}分</color>{text}");
        }
        return lines;
    }

    static string? Describe(RecordEventOneCS one, string filter)
    {
        if (TableResMgr.GetRecordById<ResGameEventsData>(one.event_id) is not { } row) return null;
        string items = string.Join("、",
            from entry in one.item_list
            let item = GetItemData(entry.id)
            where entry.value != 0 && item?.item_name.Contains(filter) == true
            select GameUtil.ColorText($"{item.item_name}*{entry.value:0}", item.quality));
        if (items.Length == 0) return null;
        return row.content.Contains("{1}") ? Utility.Fill(row.content, one.extra.Length > 0 ? one.extra : "一桩事", items) : Utility.Fill(row.content, items);
    }
}
