namespace Qelmarch.Game;

/// <summary>True qi of a practice so far: the usual amount, and what a pill adds at its rate in percent.</summary>
[OpenToScripts]
public readonly record struct PracticeGain(int Minutes, int Base, int Medicine, int MedicineRate)
{
    /// <summary>True qi of a minute.</summary>
    const int QiPerMinute = 6;
    /// <summary>Percent that a pill adds.</summary>
    const int PillPercent = 30;
    /// <summary>Gold for each minute when more is collected.</summary>
    const int GoldPerMinute = 10_000;

    /// <summary>True qi that a practice has brought until now; 0 when the clock was set back before its start.</summary>
    internal static PracticeGain Of(PracticeOneCS slot, DateTime now)
    {
        int minutes = (int)Math.Clamp((now - DateTime.FromBinary(slot.beginTime)).TotalMinutes, 0, slot.lastTime * 60);
        int gathered = minutes * QiPerMinute, rate = slot.isMed ? PillPercent : 0;
        return new(minutes, gathered, (int)(gathered * rate * .01f), rate);
    }

    public int Total => Base + Medicine;
    /// <summary>True qi when the player pays for more.</summary>
    internal int PaidTotal => Total + (int)(Total * .5f);
    public ulong GoldPrice => (ulong)Minutes * GoldPerMinute;
    /// <summary>True qi that the main hero gets besides.</summary>
    public static int ShareOf(int amount) => (int)(amount * .25f);
}
