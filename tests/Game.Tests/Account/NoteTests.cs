/*
 * Checks the logs an account keeps and the text made from them: items gained, notes by kind, and
 * welfare taken. Each test builds its own game, and the clock or the stored time is fixed, so that
 * dates in the text can be compared exactly. Entries are stored oldest first and listed newest
 * first.
 */
namespace Qelmarch.Game.Tests.Account;

public sealed class NoteTests
{
    [Fact]
    public void Item_log_keeps_three_days_newest_first()
    {
        using var game = new TestGame("2030-05-01 09:07:00").Load();
        CNetSys account = game.Account;
        (uint marked, uint plain) = (Find(YesNo.Yes), Find(YesNo.No));
        string name = CNetSys.GetItemData(marked)!.item_name;
        account.RecordItemsAction(3001, plain, 5);   // its row isn't marked for the log
        Assert.Empty(account.accountRecordCS.event_list);

        // The day serves as the amount too, so each entry can be told apart. The fourth day pushes
        // out the first.
        for (int day = 1; day <= 4; day++)
        {
            PlatformTime.Set(new DateTime(2030, 5, day, 9, 7, 0));
            account.RecordItemsAction(3001, marked, (uint)day);
        }
        // A second entry on the last day, with 2^33 gold, which a uint couldn't hold.
        account.RecordItemsAction(3001, marked, 7, coin: 8_589_934_592);
        Assert.Equal([20300502, 20300503, 20300504], account.accountRecordCS.event_list.Select(day => day.date));

        List<string> lines = account.GetRecordItemAction(name);
        // Three headings for the days and four entries: one each for the 2nd and 3rd, two for the
        // 4th.
        Assert.Equal(7, lines.Count);
        Assert.Contains("2030年5月4日", lines[0]);
        Assert.StartsWith("1.在<color=#33CCFF>9点7分</color>", lines[1]);
        Assert.Contains($"{name}*7", lines[1]);
        // A search by item name leaves out the gold of the same entry; the empty search below
        // shows it.
        Assert.DoesNotContain("铜钱", lines[1]);
        Assert.Contains("铜钱*8589934592", account.GetRecordItemAction("")[1]);
        // Headings stay even when no entry matches.
        Assert.Equal(3, account.GetRecordItemAction("nothing like it").Count);

        static uint Find(YesNo mark) => TableResMgr.All<ResItemData>().First(item => item.data.mark == mark).data.id;
    }

    [Fact]
    public void Account_keeps_the_latest_note_of_each_kind()
    {
        using var game = new TestGame("2030-05-01 09:07:00").Load();
        CNetSys account = game.Account;
        foreach ((string text, uint kind) in new[] { ("a", 3u), ("b", 0u), ("c", 3u), ("d", 0u), ("e", 16u), ("f", 4u) })
        {
            account.RecordAccount(text, kind);
            account.Record(kind, text);
        }
        // A new note replaces the one of its kind in place, so c stands where a was. Kind 0 is the
        // exception and keeps both b and d.
        Assert.Equal(["c", "b", "d", "e", "f"], account.accountRecordCS.list.Select(one => one.msg));
        // Rules and empty lines are dropped. Of the notes, only f and c are listed; those of kinds
        // 0 and 16 are left out.
        IEnumerable<string> lines = account.GetAccountRecord().Split('\n').Where(line => line.Length > 0 && line[0] != '-');
        Assert.Equal(["1、2030/5/1-9:7:0　f", "2、2030/5/1-9:7:0　c"], lines);
        // The last character is a note's letter, or a dash for a rule. This log keeps both notes
        // of kind 3, a and c, but shows none of kind 0.
        Assert.Equal("f-e-c-a", string.Concat(account.GetRecordStr().Select(line => line[^1])));
    }

    [Fact]
    public void Taken_welfare_is_listed_newest_first()
    {
        using var game = new TestGame();
        // Two entries share campaign 2, so no rule parts them, and campaign 1000 is listed without
        // a number. The time 86400 is one day in seconds after the start of 1970.
        foreach ((uint campaign, uint money) in new[] { (1u, 6u), (2u, 30u), (2u, 68u), (1000u, 98u) })
            game.Account.gameCfg.oldkey_rewards.Add(new() { order = campaign, money = money, totalRMB = 100, take_time = 86400 });
        string rule = new('-', 60), day = "1970年1月2日 0:0:0　";
        string[] lines =
        [
            $"1、{day}98元，共100元", rule,
            $"2、{day}第2期，68元，共100元", $"3、{day}第2期，30元，共100元", rule,
            $"4、{day}第1期，6元，共100元",
        ];
        Assert.Equal(lines, game.Account.GetWelfareRecordStr());
    }
}
