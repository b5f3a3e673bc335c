using System.Globalization;
using Qelmarch.Engine;

namespace Qelmarch.Desktop;

/// <summary>
/// For tests that compare pictures: if QELMARCH_STAND_AT is set to a second, the game runs there in even steps, always with the same random numbers
/// and without mouse and keys, and stops.
/// </summary>
static class FixedTimeMode
{
    static readonly double End = Read(Environment.GetEnvironmentVariable("QELMARCH_STAND_AT"));

    public static bool IsOn => End > 0;

    /// <summary>Seconds by which the next frame moves the game on; 0 while pictures are painted and once the end is reached.</summary>
    public static double Step => Assets.IsPainting || Clock.SinceStart >= End ? 0 : 1 / 60.0;

    static double Read(string? text) => double.TryParse(text, CultureInfo.InvariantCulture, out double second) ? second : 0;
}
