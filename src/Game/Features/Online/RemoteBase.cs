using System.Collections;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Qelmarch.Game;

/// <summary>Fetches the operators' settings at the start, and again after some time. Without an address, nothing waits for them.</summary>
[OpenToScripts]
public sealed class RemoteBase : TUSingleton<RemoteBase>
{
    /// <summary>Seconds until the next attempt when there is no network.</summary>
    const int RetrySeconds = 10;
    /// <summary>Longest wait for the settings at the start, in seconds.</summary>
    const double StartSeconds = 2;

    Task<string>? fetch;
    /// <summary>Time of the next fetch, by <see cref="Clock.SinceStart"/>; 0 before the first one.</summary>
    double nextFetch;

    /// <summary>Fetches the settings in place of the address in the player's file. Set by tests.</summary>
    public static Func<Task<string>>? Service { get; set; }

    /// <summary>True when the settings are there, or won't come because there is no address.</summary>
    public static bool HasInit => Fetcher == null || HasFetched;
    /// <summary>True once the operators' settings have been fetched.</summary>
    public static bool HasFetched { get; private set; }

    /// <summary>True while the settings are being fetched.</summary>
    internal static bool IsAsking => Instance.fetch != null;

    /// <summary>Fetches the settings; null when there is no address.</summary>
    static Func<Task<string>>? Fetcher
    {
        get
        {
            if (Service != null) return Service;
            return Web.Address(RemoteSetControl.Instance.SettingsAddress) is { } address ? () => Web.Get(address) : null;
        }
    }

    /// <summary>Waits a short time for the settings, and goes on without them.</summary>
    public static IEnumerator Init()
    {
        if (!HasInit) GetRemote();
        yield return Waits.Until(static () => HasInit, StartSeconds);
    }

    public static void GetRemote()
    {
        if (Instance.fetch != null || Fetcher is not { } fetcher) return;
        Instance.fetch = fetcher();
        Instance.nextFetch = Clock.SinceStart + RemoteSetControl.Instance.RefreshSeconds;
    }

    /// <summary>Deletes the file in which a service may have kept earlier settings.</summary>
    [Promised]
    public static void DeleteFileCache()
    {
        string file = Path.Combine(Device.DataFolder, "RemoteConfigCache.json");
        if (!File.Exists(file)) return;
        File.Delete(file);
        Log.Info("DeleteRemoteCache");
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
            ApplyAnswer(answer);
        }
        else if (nextFetch > 0 && Clock.SinceStart >= nextFetch)
        {
            nextFetch = Clock.SinceStart + RetrySeconds;   // looking for a network takes too long for every frame
            if (Device.Host.HasNetwork) GetRemote();
        }
    }

    static void ApplyAnswer(Task<string> answer)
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
        // Before the game has begun, FirstLoadSys checks the version itself.
        if (FirstLoadSys.Instance.enterGame) FirstLoadSys.EndOldVersion();
    }
}
