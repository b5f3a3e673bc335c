using System.Collections;

namespace Qelmarch.Game;

/// <summary>
/// The game clock. It is set from the computer's clock or a service on the network, goes on by whole real seconds, and tells
/// when an hour, a day or a week begins. Every dated rule of the game reads it.
/// </summary>
public sealed class PlatformTime : TUSingleton<PlatformTime>
{
    /// <summary>Seconds after a reading that failed, and after the first that succeeded.</summary>
    const int Retry = 30, FirstPause = 1200;
    /// <summary>What a service tells outside of these years is no time.</summary>
    const int Earliest = 2020, Latest = 2200;
    static readonly TimeSpan Nap = TimeSpan.FromMinutes(5);

    static double advancedTo, nextReading;
    static int pause;
    /// <summary>A service has told the time: it knows better than the computer.</summary>
    static bool isServed;
    /// <summary>What the computer's clock said last.</summary>
    static DateTime computer;

    /// <summary>The one place that reads the computer's clock. Tests and tools put a date of their own here.</summary>
#pragma warning disable RS0030
    public static Func<DateTime> Computer { get; set; } = static () => DateTime.Now;
#pragma warning restore RS0030

    public static DateTime Now { get; private set; }

    /// <summary>All hours, days and weeks that began up to then have been told. Ahead of the clock where that was set back.</summary>
    public static DateTime Told { get; private set; }

    /// <summary>The clock has been set, from whatever source.</summary>
    public static bool HasGotServerTime { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        (Now, HasGotServerTime, nextReading, pause, isServed) = (default, false, 0, FirstPause, false);
    }

    /// <summary>
    /// The clock is set before anybody plays: it decides what a new day brings. A service that is silent keeps nobody out; the computer's
    /// clock serves until it answers.
    /// </summary>
    public static IEnumerator Init()
    {
        if (!HasGotServerTime && Device.Host.HasNetwork)
        {
            ServerTime();
            yield return Steps.Until(static () => HasGotServerTime, 3);
        }
        LocalTime();
    }

    /// <summary>Sets the clock by the computer's, unless it has been set.</summary>
    public static void LocalTime()
    {
        if (!HasGotServerTime) Set(Computer());
    }

    /// <summary>Asks the service that the settings name. Without one the computer's clock serves.</summary>
    public static void ServerTime()
    {
        nextReading = Clock.SinceStart + Retry;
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
            if (reading.Year is < Earliest or > Latest) throw new FormatException($"It can't be {reading:yyyy-MM-dd}.");
        }
        // No answer, or one that tells no time.
        catch (Exception fault) when (Web.IsTrouble(fault) || fault is FormatException or OverflowException or ArgumentException)
        {
            Log.Warning($"No time from the network: {fault.Message}");
            yield break;
        }
        Set(reading);
        isServed = true;
        nextReading = Clock.SinceStart + Chance.Fraction(pause, pause * 1.5f);
        pause *= 2;
    }

    /// <summary>
    /// Takes over a reading. One that is ahead makes up for the hours in between, so that no day is lost; after one that is
    /// behind, nothing is told twice, and what has passed stays passed.
    /// </summary>
    public static void Set(DateTime reading)
    {
        DateTime before = Now;
        Now = DateTime.SpecifyKind(reading, DateTimeKind.Unspecified);
        if (Now < before && HasBegun) CNetSys.Instance.SetBack(before - Now);
        (advancedTo, computer) = (Clock.SinceStart, Computer());
        if (!HasGotServerTime || IsMistaken(Told)) Told = Now;
        HasGotServerTime = true;
        TellPassed();
        Notify.Event.Fire(GameMsgID.E_GetServerTime);
    }

    /// <summary>
    /// Written down by a clock that was simply wrong, not one that was set back a little: nobody waits until it is as late as that again.
    /// </summary>
    public static bool IsMistaken(DateTime moment) => moment - Now > TimeSpan.FromDays(1);

    /// <summary>The player is back: makes up for all that began since then. A midnight that he has had isn't told again.</summary>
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

    /// <summary>A computer that slept hasn't counted the seconds, and one that was ahead may have been set right.</summary>
    static void WatchComputer()
    {
        DateTime now = Computer();
        if (TimeSource.Chosen == null || !isServed)
        {
            if (now - Now > Nap || computer - now > Nap) Set(now);
        }
        else if ((now - computer).Duration() > Nap) nextReading = 0;
        computer = now;
    }

    /// <summary>
    /// Before the game has begun nobody could act on it; its beginning makes up for that. A fight belongs to the day and the week in which it began: they
    /// last until it is over.
    /// </summary>
    static void TellPassed()
    {
        if (Now <= Told || BattleUISys.Instance?.Battle is { batState: not BattleState.E_Over }) return;
        DateTime before = Told;
        Told = Now;
        if (HasBegun) Calendar.TellPassed(before, Now);
    }

    static bool HasBegun => CNetSys.Instance.Exists() && CNetSys.Instance.IsGameBegun;
}
