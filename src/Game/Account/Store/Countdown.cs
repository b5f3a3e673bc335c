namespace Qelmarch.Game;

/// <summary>
/// Something that happens a number of seconds after a date. It reads its record each time, because the account may lengthen it.
/// </summary>
sealed class Countdown<T>(T one, long from, Func<T, uint> seconds)
{
    DateTime start = DateTime.FromBinary(from);

    public T One => one;

    public float Left
    {
        get
        {
            if (start > PlatformTime.Now) start = PlatformTime.Now;   // the clock was set back
            return (float)(seconds(one) - (PlatformTime.Now - start).TotalSeconds);
        }
    }
}
