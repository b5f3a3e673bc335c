using System.Collections;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Qelmarch.Game;

/// <summary>Fetches what the operators have set, at the start and again and again. Without an address nobody waits for it.</summary>
public sealed class RemoteBase : TUSingleton<RemoteBase>
{
    const int Retry = 10;

    Task<string>? fetch;
    /// <summary>When to ask again; 0 as long as nobody has.</summary>
    double next;

    /// <summary>Asks for the settings; tests put an answer of their own here.</summary>
    public static Func<Task<string>>? Service { get; set; }

    /// <summary>The settings are those that the game is to run with.</summary>
    public static bool HasInit => Asking == null || HasFetched;
    /// <summary>The operators have been heard of.</summary>
    public static bool HasFetched { get; private set; }

    /// <summary>The answer is on its way.</summary>
    internal static bool IsAsking => Instance.fetch != null;

    static Func<Task<string>>? Asking =>
        Service ?? (Web.Address(RemoteSetControl.Instance.SettingsAddress) is { } address ? () => Web.Get(address) : null);

    /// <summary>Whoever needs them first waits a moment, and goes on without them where they don't come.</summary>
    public static IEnumerator Init()
    {
        if (!HasInit) GetRemote();
        yield return Steps.Until(static () => HasInit, 2);
    }

    public static void GetRemote()
    {
        if (Instance.fetch != null || Asking is not { } ask) return;
        Instance.fetch = ask();
        Instance.next = Clock.SinceStart + RemoteSetControl.Instance.RefreshSeconds;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        HasFetched = false;
    }

    protected override void OnUpdate()
    {
        if (fetch is { IsCompleted: true } answer)
        {
            fetch = null;
            Take(answer);
        }
        else if (next > 0 && Clock.SinceStart >= next)
        {
            next = Clock.SinceStart + Retry;   // to ask for the network in every frame takes too long
            if (Device.Host.HasNetwork) GetRemote();
        }
    }

    static void Take(Task<string> answer)
    {
        try
        {
            if (JsonNode.Parse(answer.GetAwaiter().GetResult(), documentOptions: RemoteSetControl.Lenient) is not JsonObject settings)
                throw new JsonException("These are no settings.");
            RemoteSetControl.Instance.Apply(settings);
            HasFetched = true;
        }
        catch (Exception fault) when (Web.IsTrouble(fault) || fault is JsonException)
        {
            Log.Warning($"No settings from the network: {fault.Message}");
            return;
        }
        // Who is still on the way into the game is asked there.
        if (FirstLoadSys.Instance.enterGame) FirstLoadSys.CheckVersion();
    }
}
