namespace Qelmarch.Game;

static class Readiness
{
    /// <summary>A button whose work can't be done now is grey, and still answers: a tap says what is missing.</summary>
    public static void SetReady(this Button button, bool isReady) => button.Object.GetOrAdd<Group>().Tone = isReady ? Tone.Colour : Tone.Grey;
}
