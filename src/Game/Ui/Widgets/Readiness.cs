namespace Qelmarch.Game;

static class Readiness
{
    /// <summary>Draws a button grey when its action isn't possible. It still takes taps, which say why.</summary>
    public static void SetReady(this Button button, bool isReady) => button.Object.GetOrAdd<Group>().Tone = isReady ? Tone.Colour : Tone.Grey;
}
