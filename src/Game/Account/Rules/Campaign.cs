using System.Globalization;

namespace Qelmarch.Game;

/// <summary>
/// A campaign that operators write as "version,word|start|end|description|steps", with steps like "need$item*count&amp;item*count#…".
/// The word "new" leaves a running campaign of that version as it is; any other word changes its texts and steps.
/// </summary>
/// <param name="End">Moment of the end. A date without a time is its first minute, so the last day needs 23:59.</param>
sealed record Campaign(uint Version, bool IsNew, string Start, string End, string Description, List<WelfareBackOneCS> Steps)
{
    /// <summary>Reads a campaign; null when the log names a fault in it.</summary>
    public static Campaign? Read(string code)
    {
        Campaign? campaign = Parse(code);
        if (campaign == null && code.Length > 0) Log.Warning($"A campaign has a wrong form, date or item: {code}");
        return campaign;
    }

    static Campaign? Parse(string code)
    {
        string[] parts = code.Split('|');
        if (parts.Length != 5 || parts[0].Split(',') is not [var version, var word] || !uint.TryParse(version.Trim(), out uint number)) return null;
        if (!IsDate(parts[1]) || !IsDate(parts[2])) return null;
        return ReadSteps(parts[4]) is { } steps ? new(number, word == "new", parts[1].Trim(), parts[2].Trim(), parts[3].Trim(), steps) : null;
    }

    static bool IsDate(string text) => DateTime.TryParse(text, CultureInfo.InvariantCulture, out _);

    /// <summary>Reads the steps of a campaign; null when the text has another form or names an unknown item.</summary>
    public static List<WelfareBackOneCS>? ReadSteps(string text)
    {
        List<WelfareBackOneCS> steps = [];
        foreach (string part in text.Replace(" ", "").Split('#', StringSplitOptions.RemoveEmptyEntries))
        {
            if (part.Split('$') is not [var need, var rewards] || !uint.TryParse(need, out uint total)) return null;
            var step = new WelfareBackOneCS { needRMB = total };
            foreach (string reward in rewards.Split('&'))
            {
                if (reward.Split('*') is not [var item, var count]) return null;
                if (!uint.TryParse(item, out uint id) || !uint.TryParse(count, out uint amount)) return null;
                if (id != 0 && CNetSys.GetItemData(id) == null) return null;
                step.items.Add(new() { id = id, count = amount });
            }
            steps.Add(step);
        }
        return steps;
    }

    /// <summary>True between two dates of a campaign; false when they aren't dates.</summary>
    public static bool Runs(string start, string end) =>
        DateTime.TryParse(start, CultureInfo.InvariantCulture, out DateTime from)
        && DateTime.TryParse(end, CultureInfo.InvariantCulture, out DateTime to)
        && GameUtil.IsTimeBetween(PlatformTime.Now, from, to);
}
