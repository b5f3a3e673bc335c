namespace Qelmarch.Game;

/// <summary>
/// The game clock. It is set once, then goes on by whole real seconds, and tells when an hour, a day or a week begins. Every
/// dated rule of the game reads it.
/// </summary>
public sealed class PlatformTime : TUSingleton<PlatformTime>
{
    static double advancedTo;

    /// <summary>The one place that reads the computer's clock. Tests and tools put a date of their own here.</summary>
#pragma warning disable RS0030
    public static Func<DateTime> Computer { get; set; } = static () => DateTime.Now;
#pragma warning restore RS0030

    public static DateTime Now { get; private set; }

    /// <summary>The clock has been set, from whatever source.</summary>
    public static bool HasGotServerTime { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        (Now, HasGotServerTime) = (default, false);
    }

    /// <summary>Sets the clock by the computer's, unless it has been set.</summary>
    public static void LocalTime()
    {
        if (!HasGotServerTime) Set(Computer());
    }

    /// <summary>
    /// Takes over a reading. The first one only sets the clock; a later one that is ahead makes up for the hours in between,
    /// so that no day is lost.
    /// </summary>
    public static void Set(DateTime reading)
    {
        DateTime before = Now;
        Now = DateTime.SpecifyKind(reading, DateTimeKind.Unspecified);
        advancedTo = Clock.SinceStart;
        if (HasGotServerTime) TellPassed(before, Now);
        HasGotServerTime = true;
        Notify.Event.Fire(GameMsgID.E_GetServerTime);
    }

    protected override void OnUpdate()
    {
        int seconds = (int)(Clock.SinceStart - advancedTo);
        if (!HasGotServerTime || seconds <= 0) return;
        advancedTo += seconds;
        DateTime before = Now;
        Now += TimeSpan.FromSeconds(seconds);
        TellPassed(before, Now);
    }

    static void TellPassed(DateTime before, DateTime now)
    {
        if (CNetSys.Instance.Exists() && CNetSys.Instance.IsGameBegun) Calendar.TellPassed(before, now);
    }
}
