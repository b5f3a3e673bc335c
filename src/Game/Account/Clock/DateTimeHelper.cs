using System.Globalization;
using System.Net.Sockets;
using System.Text;

namespace Qelmarch.Game;

/// <summary>Time of the daytime servers in the settings, for scripts. The game's clock has sources of its own.</summary>
[OpenToScripts]
public static class DateTimeHelper
{
    /// <summary>Port of daytime servers.</summary>
    const int DaytimePort = 13;
    /// <summary>Most servers that are asked.</summary>
    const int MaxServers = 13;
    const int MaxAnswerBytes = 1024;
    /// <summary>Milliseconds for all servers together, as the game stands still meanwhile.</summary>
    const int TimeoutMilliseconds = 3000;
    static readonly string[] Formats = ["yy-MM-dd HH:mm:ss", "yyyy-MM-dd HH:mm:ss"];
    static readonly DateTime Unknown = new(2016, 1, 1);

    /// <summary>The time in Beijing; the first day of 2016 when no server tells it.</summary>
    [Promised]
    public static DateTime GetBeijingTime()
    {
        using var end = new CancellationTokenSource(TimeoutMilliseconds);
        return Task.Run(() => Ask(end.Token)).GetAwaiter().GetResult();
    }

    /// <summary>Seconds that are left of a span.</summary>
    /// <param name="ticks">Beginning of the span, in ticks of a date.</param>
    /// <param name="leftSeconds">Length of the span.</param>
    [Promised]
    public static int GetSeconds(long ticks, int leftSeconds)
    {
        double passed = (GetBeijingTime() - new DateTime(ticks)).TotalSeconds;
        return (int)Math.Max(0, leftSeconds - Math.Max(0, passed));
    }

    static async Task<DateTime> Ask(CancellationToken end)
    {
        string[] servers = RemoteSetControl.Instance.DaytimeServers.Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        foreach (string server in servers.Take(MaxServers))
        {
            try
            {
                var address = new Uri($"daytime://{server}");
                using var client = new TcpClient();
                await client.ConnectAsync(address.Host, address.Port > 0 ? address.Port : DaytimePort, end);
                byte[] answer = new byte[MaxAnswerBytes];
                int length = await client.GetStream().ReadAtLeastAsync(answer, MaxAnswerBytes, throwOnEndOfStream: false, end);
                return ReadAnswer(Encoding.ASCII.GetString(answer, 0, length));
            }
            catch (Exception fault) when (fault is SocketException or IOException or OperationCanceledException or UriFormatException)
            {
                Log.Warning($"{server} tells no time: {fault.Message}");
            }
        }
        return Unknown;
    }

    /// <summary>Reads an answer whose second and third words are date and time in UTC.</summary>
    static DateTime ReadAnswer(string answer)
    {
        if (answer.Split(' ') is not [_, var day, var time, ..]) return Unknown;
        bool isTime = DateTime.TryParseExact($"{day} {time}", Formats, CultureInfo.InvariantCulture, DateTimeStyles.None, out DateTime found);
        return isTime ? found.AddHours(8) : Unknown;
    }
}
