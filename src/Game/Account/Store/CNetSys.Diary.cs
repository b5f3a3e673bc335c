namespace Qelmarch.Game.Account;

// What happened to the account, with the money of that moment.
public sealed partial class CNetSys
{
    const int LongestDiary = 500;
    /// <summary>From here on the number of a campaign tells players nothing.</summary>
    const uint UnnumberedCampaign = 999;

    /// <summary>Keeps the latest line of each kind; of kind 0 every line.</summary>
    public void RecordAccount(string text, uint kind)
    {
        GameRecordOneCS? one = kind == 0 ? null : accountRecordCS.list.Find(line => line.op == kind);
        if (one == null) accountRecordCS.list.Add(one = new() { op = kind });
        Write(one, text);
        Shorten(accountRecordCS.list);
        LocalSave(SaveRequestId.E_AccountRecordCS);
    }

    /// <summary>Keeps every line, and the whole account beside it.</summary>
    [Promised] public void Record(uint kind, string text)
    {
        var one = new GameRecordOneCS { op = kind };
        gameRecordCS.list.Add(one);
        Write(one, text);
        Shorten(gameRecordCS.list);
        LocalSave(SaveRequestId.E_GameRecordCS);
        BackupAll();
    }

    /// <summary>Welfare rewards that were taken, newest first, with a rule between two campaigns.</summary>
    public List<string> GetWelfareRecordStr()
    {
        List<string> lines = [];
        int number = 0;
        for (int i = gameCfg.oldkey_rewards.Count - 1; i >= 0; i--)
        {
            RewardDateOneCS one = gameCfg.oldkey_rewards[i];
            if (number > 0 && one.order != gameCfg.oldkey_rewards[i + 1].order) lines.Add(new string('-', 60));
            DateTime taken = GameUtil.UnixSecondsToDate(one.take_time);
            object[] date = [taken.Year, taken.Month, taken.Day, taken.Hour, taken.Minute, taken.Second];
            lines.Add($"{++number}、" + (one.order < UnnumberedCampaign
                ? GameUtil.GetText(Words.NumberedRewardTaken, [.. date, one.order, one.money, one.totalRMB])
                : GameUtil.GetText(Words.RewardTaken, [.. date, one.money, one.totalRMB])));
        }
        return lines;
    }

    /// <summary>Newest first, with a rule between them.</summary>
    [Promised] public List<string> GetRecordStr() => Lines(gameRecordCS.list, 110, new string('-', 61));

    [Promised] public string GetAccountRecord() => string.Concat(Lines(accountRecordCS.list, 15, new string('-', 62)).Select(line => line + "\n"));

    static List<string> Lines(List<GameRecordOneCS> records, uint lastKind, string rule)
    {
        List<string> lines = [];
        int number = 0;
        for (int i = records.Count - 1; i >= 0; i--)
        {
            if (records[i].op == 0 || records[i].op > lastKind) continue;
            lines.Add($"{++number}、{GameUtil.GetText(Words.DiaryLine, records[i].date, records[i].msg)}");
            if (i > 0) lines.Add(rule);
        }
        return lines;
    }

    void Write(GameRecordOneCS one, string text)
    {
        DateTime now = PlatformTime.Now;
        (one.coin, one.diamond, one.msg, one.time) = (accountCS.coin, accountCS.diamond, text, now.ToBinary());
        one.date = $"{now.Year}/{now.Month}/{now.Day}-{now.Hour}:{now.Minute}:{now.Second}";
    }

    static void Shorten(List<GameRecordOneCS> records)
    {
        if (records.Count > LongestDiary) records.RemoveRange(0, records.Count - LongestDiary);
    }
}
