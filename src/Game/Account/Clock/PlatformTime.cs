using System.Collections;

namespace Qelmarch.Game;

/// <summary>
/// The game's clock, for all rules that depend on the date. It is set from the computer's clock or a service on the network, moves on by whole real
/// seconds, and tells when an hour, a day or a week begins.
/// </summary>
[OpenToScripts]
public sealed class PlatformTime : TUSingleton<PlatformTime>
{
    /// <summary>Seconds until a service that didn't answer is asked again.</summary>
    const int RetrySeconds = 30;
    /// <summary>Least seconds until a service is asked again after its first answer. Later pauses are longer.</summary>
    const int FirstPauseSeconds = 1200;
    /// <summary>Answers of a service outside of these years are faulty.</summary>
    const int EarliestYear = 2020, LatestYear = 2200;
    /// <summary>A jump of the computer's clock by more than this means that the computer has slept or its clock was changed.</summary>
    static readonly TimeSpan MaxJump = TimeSpan.FromMinutes(5);

    /// <summary>Second of the program up to which the clock has moved on.</summary>
    static double advancedTo;
    /// <summary>Second of the program from which on a service is asked again.</summary>
    static double nextReading;
    /// <summary>Least seconds until a service is asked after its next answer.</summary>
    static int pause;
    /// <summary>True when a service has told the time, which counts before the computer's clock.</summary>
    static bool isFromService;
    /// <summary>Last reading of the computer's clock.</summary>
    static DateTime lastComputerTime;
    /// <summary>When the clock was last set.</summary>
    static DateTime setAt;

    /// <summary>Reads the computer's clock; nothing else does. Tests and tools set a date of their own here.</summary>
#pragma warning disable RS0030
    public static Func<DateTime> Computer { get; set; } = static () => DateTime.Now;
#pragma warning restore RS0030

    public static DateTime Now { get; private set; }

    /// <summary>Moment up to which hours, days and weeks have been told. It is later than Now when the clock was set back.</summary>
    public static DateTime Told { get; private set; }

    /// <summary>True once the clock has been set, from whatever source.</summary>
    public static bool HasGotServerTime { get; private set; }

    /// <summary>Minutes since the clock was last set.</summary>
    [Promised] public static double GetOnlineTime() => (Now - setAt).TotalMinutes;

    /// <summary>True during a fight, which belongs to the day in which it began: what begins meanwhile is told after it. Set by the fights.</summary>
    public static Func<bool> IsHeld { get; set; } = static () => false;

    protected override void OnCreated()
    {
        base.OnCreated();
        IsHeld = static () => false;
        Now = default;
        HasGotServerTime = false;
        isFromService = false;
        nextReading = 0;
        pause = FirstPauseSeconds;
    }

    /// <summary>
    /// Sets the clock before the game begins, as it decides whether a new day has come. If a service doesn't answer, the computer's clock is used
    /// until it does.
    /// </summary>
    public static IEnumerator Init()
    {
        if (!HasGotServerTime && Device.Host.HasNetwork)
        {
            ServerTime();
            yield return Waits.Until(static () => HasGotServerTime, 3);
        }
        LocalTime();
    }

    /// <summary>Sets the clock from the computer's, unless it has been set.</summary>
    public static void LocalTime()
    {
        if (!HasGotServerTime) Set(Computer());
    }

    /// <summary>Asks the service that the settings name. Without one, the computer's clock is used.</summary>
    public static void ServerTime()
    {
        nextReading = Clock.SinceStart + RetrySeconds;
        if (TimeSource.Chosen is { } source) Instance.Run(Ask(source));
        else LocalTime();
    }

    static IEnumerator Ask(TimeSource source)
    {
        Task<string> reply = Web.Get(source.Address);
        while (!reply.IsCompleted) yield return null;
        DateTime reading;
        try
        {
            reading = source.Read(reply.GetAwaiter().GetResult());
            if (reading.Year is < EarliestYear or > LatestYear) throw new FormatException($"It can't be {reading:yyyy-MM-dd}.");
        }
        // No answer, or one without a valid time.
        catch (Exception fault) when (Web.IsTrouble(fault) || fault is FormatException or OverflowException or ArgumentException)
        {
            Log.Warning($"No time from the network: {fault.Message}");
            yield break;
        }
        Set(reading);
        isFromService = true;
        nextReading = Clock.SinceStart + Chance.Fraction(pause, pause * 1.5f);
        pause *= 2;
    }

    /// <summary>Sets the clock. If that skips hours, they are told; if it goes back, nothing is told twice.</summary>
    public static void Set(DateTime reading)
    {
        DateTime before = Now;
        Now = setAt = DateTime.SpecifyKind(reading, DateTimeKind.Unspecified);
        if (Now < before && HasBegun) CNetSys.Instance.SetBack(before - Now);
        advancedTo = Clock.SinceStart;
        lastComputerTime = Computer();
        if (!HasGotServerTime || IsMistaken(Told)) Told = Now;
        HasGotServerTime = true;
        TellPassed();
        if (HasBegun) CNetSys.Instance.ResetOnline();   // otherwise the next start would go by the clock that was wrong
        Notify.Event.Fire(GameMsgID.E_GetServerTime);
    }

    /// <summary>True for moments more than a day ahead: they were saved by a wrong clock, and waiting for them would take too long.</summary>
    public static bool IsMistaken(DateTime moment) => moment - Now > TimeSpan.FromDays(1);

    /// <summary>Tells everything that has begun since the player was last here. A midnight that was told already isn't told again.</summary>
    public static void TellSince(DateTime before)
    {
        Told = before > Now && !IsMistaken(before) ? before : Now;
        Calendar.TellPassed(before, Now);
    }

    protected override void OnUpdate()
    {
        if (!HasGotServerTime) return;
        int seconds = (int)(Clock.SinceStart - advancedTo);
        if (seconds <= 0) return;
        advancedTo += seconds;
        Now += TimeSpan.FromSeconds(seconds);
        TellPassed();
        WatchComputer();
        if (TimeSource.Chosen != null && Clock.SinceStart >= nextReading && Device.Host.HasNetwork) ServerTime();
    }

    /// <summary>Sets the clock anew when the computer has slept or its clock was changed.</summary>
    static void WatchComputer()
    {
        DateTime now = Computer();
        if (TimeSource.Chosen == null || !isFromService)
        {
            if (now - Now > MaxJump || lastComputerTime - now > MaxJump) Set(now);
        }
        else if ((now - lastComputerTime).Duration() > MaxJump) nextReading = 0;   // asks the service at once
        lastComputerTime = now;
    }

    /// <summary>Tells what has begun. Nothing is told before the game has begun, which makes up for it.</summary>
    static void TellPassed()
    {
        if (Now <= Told || IsHeld()) return;
        DateTime before = Told;
        Told = Now;
        if (HasBegun) Calendar.TellPassed(before, Now);
    }

    static bool HasBegun => CNetSys.Instance.Exists() && CNetSys.Instance.IsGameBegun;
}
