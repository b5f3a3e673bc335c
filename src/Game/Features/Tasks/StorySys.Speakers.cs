using System.Collections;
using System.Globalization;

namespace Qelmarch.Game;

// Voices and faces of those who speak.
public sealed partial class StorySys
{
    const int MaxSyllables = 9;
    /// <summary>Seconds from one syllable to the next.</summary>
    const float SyllableSeconds = .075f;
    /// <summary>Share by which the pitch of a syllable is at most higher or lower than the voice.</summary>
    const float PitchRange = .06f;
    /// <summary>Factor for the pitch of each <see cref="Art.Voice"/>.</summary>
    static readonly float[] Pitches = [1, .9f, 1.12f, 1.3f, .8f];

    readonly Random random = new(1);
    /// <summary>Number of the last syllable, from 0 to 2. The next one is always another.</summary>
    int syllable;

    /// <summary>Plays the speaker's greeting as a talk begins. Things and the main hero have none.</summary>
    static void Greet(uint speaker)
    {
        if (speaker == ResHeroData.Goose) AudioManager.Instance.PlaySound(Sounds.GooseGreets);
        if (speaker is ResHeroData.Goose or ResHeroData.MainHero) return;
        Art.Voice voice = VoiceOf(speaker);
        if (voice != Art.Voice.None) AudioManager.Instance.PlaySound(Sounds.Greetings[(int)voice - 1]);
    }

    static Art.Voice VoiceOf(uint speaker) => Art.Catalogue.Figure(speaker.ToString(CultureInfo.InvariantCulture))?.Voice ?? Art.Voice.None;

    /// <summary>Plays syllables without meaning in the speaker's voice, one for two letters, silent where the text has punctuation.</summary>
    IEnumerator Murmur(Speech speech)
    {
        float pitch = Pitches[(int)VoiceOf(speech.Speaker)];
        for (int i = 0; i < Math.Min(speech.Words.Length / 2, MaxSyllables); i++)
        {
            if (!speech.Words[(2 * i)..(2 * i + 2)].Any(char.IsPunctuation))
            {
                syllable = (syllable + random.Next(1, 3)) % 3;
                float change = PitchRange * (2 * random.NextSingle() - 1);
                AudioManager.Instance.PlaySound(Sounds.Syllables + (uint)syllable, pitch * (1 + change));
            }
            yield return Wait.Seconds(SyllableSeconds);
        }
    }

    /// <summary>Portrait of the speaker with the line's expression; the main hero looks to the left. Null when there is none.</summary>
    static Sprite? FaceOf(Speech speech)
    {
        if (CNetSys.GetItemData(speech.Speaker)?.halfBody_icon is not { Length: > 0 } picture) return null;
        if (speech.Face.Length > 0) picture += $"/{speech.Face}";
        return Assets.Sprite(speech.Speaker == ResHeroData.MainHero ? $"{picture}/left" : picture);
    }
}
