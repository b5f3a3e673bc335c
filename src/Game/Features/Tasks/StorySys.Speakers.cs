using System.Collections;
using System.Globalization;

namespace Qelmarch.Game;

// How people sound and look while they speak.
public sealed partial class StorySys
{
    const int MostSyllables = 9;
    /// <summary>A voice goes so far up and down.</summary>
    const float Syllable = .075f, Sway = .06f;
    /// <summary>Of things, a man, a woman, a child and an old man.</summary>
    static readonly float[] Pitches = [1, .9f, 1.12f, 1.3f, .8f];

    readonly Random chance = new(1);
    int syllable;

    /// <summary>Everybody has a voice for the first word; things that talk keep theirs to themselves.</summary>
    static void Greet(uint speaker)
    {
        if (speaker == ResHeroData.Goose) AudioManager.Instance.PlaySound(Sounds.GooseGreets);
        if (speaker is ResHeroData.Goose or ResHeroData.MainHero) return;
        if (VoiceOf(speaker) is var voice and not Art.Voice.None) AudioManager.Instance.PlaySound(Sounds.Greetings[(int)voice - 1]);
    }

    static Art.Voice VoiceOf(uint speaker) => Art.Catalogue.Figure(speaker.ToString(CultureInfo.InvariantCulture))?.Voice ?? Art.Voice.None;

    /// <summary>One hears who is speaking and where he takes a breath, but not what he says.</summary>
    IEnumerator Murmur(Speech speech)
    {
        float pitch = Pitches[(int)VoiceOf(speech.Speaker)];
        for (int i = 0; i < Math.Min(speech.Words.Length / 2, MostSyllables); i++)
        {
            if (!speech.Words[(2 * i)..(2 * i + 2)].Any(char.IsPunctuation))
            {
                syllable = (syllable + chance.Next(1, 3)) % 3;
                AudioManager.Instance.PlaySound(Sounds.Syllables + (uint)syllable, pitch * (1 + Sway * (2 * chance.NextSingle() - 1)));
            }
            yield return Wait.Seconds(Syllable);
        }
    }

    /// <summary>Everybody looks as the line wants it, and the player looks at whom he talks to.</summary>
    static Sprite? FaceOf(Speech speech)
    {
        if (CNetSys.GetItemData(speech.Speaker)?.halfBody_icon is not { Length: > 0 } picture) return null;
        if (speech.Face.Length > 0) picture += $"/{speech.Face}";
        return Assets.Sprite(speech.Speaker == ResHeroData.MainHero ? $"{picture}/left" : picture);
    }
}
