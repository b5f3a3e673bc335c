using System.Numerics;
using Qelmarch.Art;
using SkiaSharp;

namespace Qelmarch.Game;

/// <summary>Painted things that have something to say to whoever taps them: a line over the finger, and the next one the next time.</summary>
public sealed class TalkingThings : Component
{
    const float Seconds = 2.6f, Rise = .22f;

    IReadOnlyList<MapSaying> things = [];
    int[] said = [];
    SceneObject? line;

    public static void Settle(SceneObject map, Art.Map plan)
    {
        if (plan.Sayings.Count == 0) return;
        var all = new SceneObject("TalkingThings", map).Add<TalkingThings>();
        (all.things, all.said) = (plan.Sayings, new int[plan.Sayings.Count]);
    }

    /// <summary>Whether anything there has answered.</summary>
    public bool Answer(Vector2 place)
    {
        SKPoint pixel = MapLand.ToPixel(place);
        for (int i = 0; i < things.Count; i++)
        {
            if (!things[i].Box.Contains(pixel)) continue;
            Say(place, things[i].Lines[said[i]++ % things[i].Lines.Count]);
            return true;
        }
        return false;
    }

    void Say(Vector2 place, string text)
    {
        if (line.Exists()) line.Destroy();
        SceneObject words = line = new("Line", Object);
        words.LocalPosition = new(place, 0);
        MapLook.Name(words, 0, text, MapLook.Find);
        words.Tween.MoveTo(words.LocalPosition + new Vector3(0, Rise, 0), Seconds);
        words.Tween.Later(Seconds, words.Destroy);
        AudioManager.Instance.PlaySound(Sounds.Coins);
    }
}
