using System.Net.Http.Headers;
using System.Text;

namespace Qelmarch.Game;

/// <summary>
/// Short questions to services on the network. Each is given an address by the player's own file; without one nobody is asked. An
/// answer may be late, cut off, or a page of something else: whoever asks reads it as if a stranger had written it.
/// </summary>
static class Web
{
    /// <summary>No answer that the game waits for is longer.</summary>
    const int LongestAnswer = 1 << 20;

    /// <summary>Whoever is asked can't send the question on to somebody else: it may tell who plays.</summary>
    static readonly HttpClient Client = new(new HttpClientHandler { AllowAutoRedirect = false })
    {
        Timeout = TimeSpan.FromSeconds(30),
        MaxResponseContentBufferSize = LongestAnswer,
    };

    /// <summary>Null unless it is a whole address on the web.</summary>
    public static Uri? Address(string text) =>
        Uri.TryCreate(text, UriKind.Absolute, out Uri? address) && address.Scheme is "https" or "http" ? address : null;

    public static async Task<string> Get(Uri address) => Read(await Client.GetByteArrayAsync(address));

    public static async Task<string> Post(Uri address, HttpContent content, AuthenticationHeaderValue? key = null)
    {
        using var question = new HttpRequestMessage(HttpMethod.Post, address) { Content = content };
        question.Headers.Authorization = key;
        using HttpResponseMessage answer = await Client.SendAsync(question);
        answer.EnsureSuccessStatusCode();
        return Read(await answer.Content.ReadAsByteArrayAsync());
    }

    /// <summary>However an answer says that it is written: it may name what nobody knows.</summary>
    static string Read(byte[] answer) => Encoding.UTF8.GetString(answer).TrimStart('\uFEFF');

    /// <summary>What can go wrong on the way, as opposed to a mistake in the game.</summary>
    public static bool IsTrouble(Exception? fault) => fault is HttpRequestException or OperationCanceledException or IOException;
}
