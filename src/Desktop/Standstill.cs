using System.Globalization;
using Qelmarch.Engine;

namespace Qelmarch.Desktop;

/// <summary>
/// For tests that compare pictures: with QELMARCH_STAND_AT set to a second, the game goes there by even steps, with the same
/// chance each time and deaf to mouse and keys, and stands.
/// </summary>
static class Standstill
{
    static readonly double End = Read(Environment.GetEnvironmentVariable("QELMARCH_STAND_AT"));

    public static bool IsOn => End > 0;

    /// <summary>How far the next frame goes.</summary>
    public static double Step => Assets.IsPainting || Clock.SinceStart >= End ? 0 : 1 / 60.0;

    static double Read(string? text) => double.TryParse(text, CultureInfo.InvariantCulture, out double second) ? second : 0;
}
