using System.Net.Http.Headers;
using System.Net.Sockets;
using System.Text;

namespace Qelmarch.Game;

/// <summary>
/// Requests to services on the network. Their addresses come from the player's own file; without one, nothing is sent. Answers may be late, cut off
/// or something else altogether, so check them like input from a stranger.
/// </summary>
static class Web
{
    /// <summary>Most bytes of an answer.</summary>
    const int LongestAnswer = 1 << 20;

    /// <summary>Redirects aren't followed, as a request may contain the player's data.</summary>
    static readonly HttpClient Client = new(new HttpClientHandler { AllowAutoRedirect = false })
    {
        Timeout = TimeSpan.FromSeconds(30),
        MaxResponseContentBufferSize = LongestAnswer,
    };

    /// <summary>The text as a web address; null when it isn't one.</summary>
    public static Uri? Address(string text) =>
        Uri.TryCreate(text, UriKind.Absolute, out Uri? address) && address.Scheme is "https" or "http" ? address : null;

    /// <summary>The address with one more value in its query.</summary>
    public static Uri With(Uri address, string key, string value) =>
        new(address, $"{(address.Query.Length > 0 ? $"{address.Query}&" : "?")}{key}={Uri.EscapeDataString(value)}");

    public static async Task<string> Get(Uri address) => Read(await Client.GetByteArrayAsync(address));

    public static async Task<string> Post(Uri address, HttpContent content, AuthenticationHeaderValue? key = null)
    {
        using var question = new HttpRequestMessage(HttpMethod.Post, address) { Content = content };
        question.Headers.Authorization = key;
        using HttpResponseMessage answer = await Client.SendAsync(question);
        answer.EnsureSuccessStatusCode();
        return Read(await answer.Content.ReadAsByteArrayAsync());
    }

    /// <summary>Always reads the answer as UTF-8, because its header may name an unknown encoding.</summary>
    static string Read(byte[] answer) => Encoding.UTF8.GetString(answer).TrimStart('\uFEFF');

    /// <summary>True for faults of the network, false for those of the game.</summary>
    public static bool IsTrouble(Exception? fault) =>
        fault is HttpRequestException or SocketException or OperationCanceledException or IOException;
}
