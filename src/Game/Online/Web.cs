using System.Net.Http.Headers;

namespace Qelmarch.Game;

/// <summary>
/// Short questions to services on the network. Each is given an address by the player's own file; without one nobody is asked. An
/// answer may be late, cut off, or a page of something else: whoever asks reads it as if a stranger had written it.
/// </summary>
static class Web
{
    /// <summary>No answer that the game waits for is longer.</summary>
    const int LongestAnswer = 1 << 20;

    static readonly HttpClient Client = new() { Timeout = TimeSpan.FromSeconds(30), MaxResponseContentBufferSize = LongestAnswer };

    /// <summary>Null unless it is a whole address on the web.</summary>
    public static Uri? Address(string text) =>
        Uri.TryCreate(text, UriKind.Absolute, out Uri? address) && address.Scheme is "https" or "http" ? address : null;

    public static Task<string> Get(Uri address) => Client.GetStringAsync(address);

    public static async Task<string> Post(Uri address, HttpContent content, AuthenticationHeaderValue? key = null)
    {
        using var question = new HttpRequestMessage(HttpMethod.Post, address) { Content = content };
        question.Headers.Authorization = key;
        using HttpResponseMessage answer = await Client.SendAsync(question);
        answer.EnsureSuccessStatusCode();
        return await answer.Content.ReadAsStringAsync();
    }

    /// <summary>What can go wrong on the way, as opposed to a mistake in the game.</summary>
    public static bool IsTrouble(Exception? fault) => fault is HttpRequestException or OperationCanceledException or IOException;
}
