using Qelmarch.Art;
using Qelmarch.Engine;
using Qelmarch.Look;

namespace Qelmarch.Stage;

/// <summary>Steps that check and save the sound of the game.</summary>
static class SoundSteps
{
    const int Rate = Recording.Rate, Slices = 60;
    /// <summary>Volume from 0 to 1 below which a sample counts as silent.</summary>
    const float Faintest = 1e-4f;

    [Step("hear SECONDS", "fails when nothing is heard in this time")]
    static void Hear(Session game, double seconds)
    {
        if (Loudest(game, seconds) < Faintest) throw new StepException("Nothing is heard");
    }

    [Step("silence SECONDS", "fails when anything is heard in this time")]
    static void Silence(Session game, double seconds)
    {
        float loudest = Loudest(game, seconds);
        if (loudest >= Faintest) throw new StepException($"Something is heard, as loud as {loudest:0.###} of 1");
    }

    [Step("record", "starts to record the sound")]
    static void Record(Session game) => game.Record();

    [Step("heard NAME", "saves the recorded sound as a WAV file, and prints how loud it was")]
    static void Heard(Session game, string name)
    {
        float[] samples = game.EndRecord();
        WaveFile.Save(samples, game.FileFor(name + ".wav"));
        Console.WriteLine($"{name}: {samples.Length / 2.0 / Rate:0.0} s, up to {samples.Max(MathF.Abs):0.00} of 1");
    }

    static float Loudest(Session game, double seconds)
    {
        float[] samples = new float[Rate / Slices * 2];
        float loudest = 0;
        Mixer.Fill(samples, Rate);   // Volumes glide to their settings while sound is mixed, so the first samples are thrown away.
        for (int left = (int)(seconds * Slices); left > 0; left--)
        {
            game.Pass(1.0 / Slices);
            Mixer.Fill(samples, Rate);
            loudest = Math.Max(loudest, samples.Max(MathF.Abs));
        }
        return loudest;
    }
}
