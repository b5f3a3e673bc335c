namespace Qelmarch.Game;

// Log of items that came and went, for players who miss something. Only items that their table marks are logged.
public sealed partial class CNetSys
{
    /// <summary>Days that the log keeps.</summary>
    const int LoggedDays = 3;
    /// <summary>Entries of a day that the log keeps.</summary>
    const int EntriesPerDay = 1000;

    public void RecordItemsAction(uint eventId, uint itemId, uint count, ulong coin = 0, ulong diamond = 0, string extra = "") =>
        RecordItemsAction(eventId, itemId == 0 || count == 0 ? [] : [new RewardEntry(itemId, count)], coin, diamond, extra);

    public void RecordItemsAction(uint eventId, IEnumerable<KeyPairVal> items, ulong coin = 0, ulong diamond = 0, string extra = "") =>
        RecordItemsAction(eventId, items.Select(item => new RewardEntry(item.id, item.itemNum)), coin, diamond, extra);

    public void RecordItemsAction(uint eventId, IEnumerable<BagItem> items, ulong coin = 0, ulong diamond = 0, string extra = "") =>
        RecordItemsAction(eventId, items.Select(item => new RewardEntry(item.TableId, item.Count)), coin, diamond, extra);

    /// <summary>Adds an entry to the log. Without a marked item or money, nothing is logged.</summary>
    /// <param name="eventId">One of <see cref="ItemLogIds"/>.</param>
    /// <param name="extra">Text before the items, for entries that have a place for it.</param>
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
        ActionRecordOneCS today = FindOrAdd(days, day => day.date == date, () => new() { date = date });
        if (days.Count > LoggedDays) days.RemoveAt(0);
        if (today.list.Count >= EntriesPerDay) today.list.RemoveAt(0);
        today.list.Add(new() { event_id = eventId, event_time = now.Hour * 100 + now.Minute, extra = extra, item_list = logged });
        LocalSave(SaveRequestId.E_AccountRecordCS);
    }

    [Promised]
    public void ClearAccountRecord()
    {
        accountRecordCS.event_list.Clear();
        LocalSave(SaveRequestId.E_AccountRecordCS);
    }

    /// <summary>Lines of the log, newest first, with the items whose names contain a text.</summary>
    public List<string> GetRecordItemAction(string filter)
    {
        List<string> lines = [];
        foreach (ActionRecordOneCS day in Enumerable.Reverse(accountRecordCS.event_list))
        {
            lines.Add(GameUtil.GetText(SettingTexts.DayOfLog, day.date / 10000, day.date % 10000 / 100, day.date % 100));
            int number = 0;
            foreach (RecordEventOneCS entry in Enumerable.Reverse(day.list))
            {
                if (Describe(entry, filter) is not { } text) continue;
                number++;
                lines.Add(GameUtil.GetText(SettingTexts.LineOfLog, number, entry.event_time / 100, entry.event_time % 100, text));
            }
        }
        return lines;
    }

    /// <summary>Text of an entry; null when no item in it matches.</summary>
    static string? Describe(RecordEventOneCS entry, string filter)
    {
        if (TableResMgr.GetRecordById<ResGameEventsData>(entry.event_id) is not { } row) return null;
        string items = string.Join("、",
            from amount in entry.item_list
            let item = GetItemData(amount.id)
            where amount.value != 0 && item?.item_name.Contains(filter) == true
            // F0 writes all digits, 0 only the first seven.
            select GameUtil.ColorText($"{item.item_name}*{amount.value:F0}", item.quality));
        if (items.Length == 0) return null;
        if (!row.content.Contains("{1}")) return Utility.Fill(row.content, items);
        return Utility.Fill(row.content, entry.extra.Length > 0 ? entry.extra : GameUtil.GetText(Words.SomeDeed), items);
    }
}
