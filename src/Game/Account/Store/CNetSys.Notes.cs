namespace Qelmarch.Game;

// Notes about what happened to the account, each with the money of that moment.
public sealed partial class CNetSys
{
    /// <summary>Notes that each list keeps.</summary>
    const int MaxNotes = 500;
    /// <summary>Campaigns with this number or a higher one are listed without their number.</summary>
    const uint UnnumberedCampaign = 999;

    /// <summary>Adds a note, which replaces the last one of its kind. Notes of kind 0 are all kept.</summary>
    public void RecordAccount(string text, uint kind)
    {
        GameRecordOneCS note = FindOrAdd(accountRecordCS.list, old => kind != 0 && old.op == kind, () => new() { op = kind });
        FillNote(note, text);
        RemoveOldNotes(accountRecordCS.list);
        LocalSave(SaveRequestId.E_AccountRecordCS);
    }

    /// <summary>Adds a note and backs the whole account up.</summary>
    [Promised]
    public void Record(uint kind, string text)
    {
        var note = new GameRecordOneCS { op = kind };
        gameRecordCS.list.Add(note);
        FillNote(note, text);
        RemoveOldNotes(gameRecordCS.list);
        LocalSave(SaveRequestId.E_GameRecordCS);
        BackupAll();
    }

    /// <summary>Welfare rewards that were taken, newest first, with a dashed line between two campaigns.</summary>
    public List<string> GetWelfareRecordStr()
    {
        List<string> lines = [];
        int number = 0;
        for (int i = gameCfg.oldkey_rewards.Count - 1; i >= 0; i--)
        {
            RewardDateOneCS reward = gameCfg.oldkey_rewards[i];
            if (number > 0 && reward.order != gameCfg.oldkey_rewards[i + 1].order) lines.Add(new string('-', 60));
            DateTime taken = GameUtil.UnixSecondsToDate(reward.take_time);
            object[] date = [taken.Year, taken.Month, taken.Day, taken.Hour, taken.Minute, taken.Second];
            string text = reward.order < UnnumberedCampaign
                ? GameUtil.GetText(Words.NumberedRewardTaken, [.. date, reward.order, reward.money, reward.totalRMB])
                : GameUtil.GetText(Words.RewardTaken, [.. date, reward.money, reward.totalRMB]);
            number++;
            lines.Add($"{number}、{text}");
        }
        return lines;
    }

    /// <summary>Notes of the player, newest first, with dashed lines between them.</summary>
    [Promised] public List<string> GetRecordStr() => ListNotes(gameRecordCS.list, 110, new string('-', 61));

    [Promised] public string GetAccountRecord() => string.Concat(ListNotes(accountRecordCS.list, 15, new string('-', 62)).Select(line => line + "\n"));

    /// <param name="lastKind">Highest kind that is listed. Notes of kind 0 are left out, too.</param>
    /// <param name="rule">Line between two notes.</param>
    static List<string> ListNotes(List<GameRecordOneCS> records, uint lastKind, string rule)
    {
        List<string> lines = [];
        int number = 0;
        for (int i = records.Count - 1; i >= 0; i--)
        {
            if (records[i].op == 0 || records[i].op > lastKind) continue;
            number++;
            lines.Add($"{number}、{GameUtil.GetText(Words.DiaryLine, records[i].date, records[i].msg)}");
            if (i > 0) lines.Add(rule);
        }
        return lines;
    }

    void FillNote(GameRecordOneCS note, string text)
    {
        DateTime now = PlatformTime.Now;
        note.coin = accountCS.coin;
        note.diamond = accountCS.diamond;
        note.msg = text;
        note.time = now.ToBinary();
        note.date = $"{now.Year}/{now.Month}/{now.Day}-{now.Hour}:{now.Minute}:{now.Second}";
    }

    static void RemoveOldNotes(List<GameRecordOneCS> records)
    {
        if (records.Count > MaxNotes) records.RemoveRange(0, records.Count - MaxNotes);
    }
}
