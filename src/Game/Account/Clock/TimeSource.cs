using System.Globalization;
using System.Text.RegularExpressions;

namespace Qelmarch.Game;

/// <summary>A service on the network that tells the time, and how to read its answer.</summary>
sealed record TimeSource(Uri Address, Func<string, DateTime> Read)
{
    /// <summary>The service that the settings name; null for the computer's clock.</summary>
    public static TimeSource? Chosen
    {
        get
        {
            RemoteSetControl settings = RemoteSetControl.Instance;
            if (Reader(settings.UseServerTime) is not { } read) return null;
            bool isWeb = Uri.TryCreate(settings.TimeAddress, UriKind.Absolute, out Uri? address) && address.Scheme is "https" or "http";
            return isWeb ? new(address!, read) : null;
        }
    }

    /// <summary>Reads the answers of a kind of service; null for the computer's clock.</summary>
    /// <param name="kind">
    /// 1: Unix milliseconds as the ninth text of a JSON object. 2: a date as its second text. 3: Unix milliseconds alone. 4: a page.
    /// </param>
    static Func<string, DateTime>? Reader(int kind) => kind switch
    {
        1 => static reply => DateTime.UnixEpoch.AddSeconds(Whole(Quoted(reply, 17)) / 1000).ToLocalTime(),
        2 => static reply => DateTime.Parse(Quoted(reply, 3), CultureInfo.InvariantCulture),
        3 => static reply => DateTime.UnixEpoch.AddMilliseconds(Whole(reply)).AddHours(8),
        4 => ReadPage,
        _ => null,
    };

    /// <summary>Reads a page with the numbers of year, month, day, day of the week, hour, minute and second, each before a semicolon.</summary>
    static DateTime ReadPage(string reply)
    {
        string[] numbers = [.. Regex.Matches(reply, "[0-9]+(?=;)").Select(static number => number.Value)];
        if (numbers is not [var year, var month, var day, _, var hour, var minute, var second, ..]) throw new FormatException("The answer is too short.");
        return DateTime.Parse($"{year}-{month}-{day} {hour}:{minute}:{second}", CultureInfo.InvariantCulture);
    }

    /// <summary>A part of the answer when it is cut at each quotation mark. Texts within the marks have odd numbers.</summary>
    static string Quoted(string reply, int part) =>
        reply.Split('"').ElementAtOrDefault(part) ?? throw new FormatException("The answer is too short.");

    static long Whole(string digits) => long.Parse(digits, CultureInfo.InvariantCulture);
}
