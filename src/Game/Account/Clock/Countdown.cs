namespace Qelmarch.Game;

/// <summary>Time until a record ends, a number of seconds after a date. The number is read each time, as the account can change it.</summary>
sealed class Countdown<T>(T record, long from, Func<T, uint> seconds)
{
    DateTime start = DateTime.FromBinary(from);

    public T Record => record;

    /// <summary>Seconds left; 0 or less at the end.</summary>
    public float Left
    {
        get
        {
            if (start > PlatformTime.Now) start = PlatformTime.Now;   // the clock was set back
            return (float)(seconds(record) - (PlatformTime.Now - start).TotalSeconds);
        }
    }
}
