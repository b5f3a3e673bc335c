using System.Text.Json;

namespace Qelmarch.Game;

/// <summary>An answer of the advert service.</summary>
/// <param name="code">0 when there is an advert, or when its reward is confirmed; else the service's reason.</param>
/// <param name="link">Where a tap on the advert leads; empty for nowhere.</param>
/// <param name="seconds">How long it has to be watched.</param>
sealed record Advert(int code, string title = "", string text = "", string link = "", double seconds = AdMaskSys.ReadingSeconds);

/// <summary>The operators' service for adverts. Without an address, the game shows sheets of its own.</summary>
static class AdvertService
{
    /// <summary>Code of adverts that the game didn't get, because nothing or something else has answered.</summary>
    const int NoAnswer = -1;

    static readonly JsonSerializerOptions Strict = new() { RespectNullableAnnotations = true, RespectRequiredConstructorParameters = true };

    static Uri? Address => Web.Address(RemoteSetControl.Instance.AdvertAddress);

    public static bool IsConfigured => Address != null;

    /// <summary>The next advert of a unit.</summary>
    public static Task<Advert> Load(string unit) => Ask("load", unit);
    /// <summary>Asks whether the advert that was watched may be rewarded.</summary>
    public static Task<Advert> Confirm(string unit) => Ask("reward", unit);

    static async Task<Advert> Ask(string what, string unit)
    {
        try
        {
            string answer = await Web.Get(Web.With(Web.With(Address!, "ask", what), "unit", unit));
            return JsonSerializer.Deserialize<Advert>(answer, Strict) ?? new(NoAnswer);
        }
        catch (Exception fault) when (Web.IsTrouble(fault) || fault is JsonException)
        {
            Log.Warning($"No advert from the network: {fault.Message}");
            return new(NoAnswer);
        }
    }
}
