using System.Globalization;
using System.Net.Sockets;
using System.Text;

namespace Qelmarch.Game;

/// <summary>Time of the daytime servers in the settings, for scripts. The game's clock has sources of its own.</summary>
public static class DateTimeHelper
{
    const int Port = 13, MostServers = 13, LongestAnswer = 1024;
    /// <summary>Milliseconds for all servers together, as the game waits for them.</summary>
    const int Patience = 3000;
    static readonly string[] Formats = ["yy-MM-dd HH:mm:ss", "yyyy-MM-dd HH:mm:ss"];
    static readonly DateTime Unknown = new(2016, 1, 1);

    /// <summary>The time in Beijing; the first day of 2016 when no server tells it.</summary>
    [Promised] public static DateTime GetBeijingTime()
    {
        using var end = new CancellationTokenSource(Patience);
        return Task.Run(() => Ask(end.Token)).GetAwaiter().GetResult();
    }

    /// <summary>Seconds that are left of a span.</summary>
    /// <param name="ticks">Beginning of the span, in ticks of a date.</param>
    /// <param name="leftSeconds">Length of the span.</param>
    [Promised] public static int GetSeconds(long ticks, int leftSeconds)
    {
        double passed = (GetBeijingTime() - new DateTime(ticks)).TotalSeconds;
        return (int)Math.Max(0, leftSeconds - Math.Max(0, passed));
    }

    static async Task<DateTime> Ask(CancellationToken end)
    {
        string[] servers = RemoteSetControl.Instance.DaytimeServers.Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        foreach (string server in servers.Take(MostServers))
        {
            try
            {
                var address = new Uri($"daytime://{server}");
                using var client = new TcpClient();
                await client.ConnectAsync(address.Host, address.Port > 0 ? address.Port : Port, end);
                byte[] answer = new byte[LongestAnswer];
                int length = await client.GetStream().ReadAtLeastAsync(answer, LongestAnswer, throwOnEndOfStream: false, end);
                return Encoding.ASCII.GetString(answer, 0, length).Split(' ') is [_, var day, var time, ..]
                    && DateTime.TryParseExact($"{day} {time}", Formats, CultureInfo.InvariantCulture, DateTimeStyles.None, out DateTime found)
                    ? found.AddHours(8) : Unknown;
            }
            catch (Exception fault) when (fault is SocketException or IOException or OperationCanceledException or UriFormatException)
            {
                Log.Warning($"{server} tells no time: {fault.Message}");
            }
        }
        return Unknown;
    }
}
