/*
 * Copies a sprite's picture to where it stands and lets the copy fade. Leave takes a renderer from
 * idle, or makes one, and lists it in shown; Fade ages those and hands finished ones back to idle
 * for reuse.
 */
using SkiaSharp;

namespace Qelmarch.Game;

/// <summary>Fading pictures that fast fighters leave behind.</summary>
public sealed class Afterimages(SceneObject field)
{
    /// <summary>Seconds until an afterimage has faded.</summary>
    const float FadeSeconds = .2f;
    /// <summary>Opacity of a new afterimage, from 0 to 1.</summary>
    const float StartAlpha = .45f;
    static readonly SKColor Colour = new(0xB8, 0xD8, 0xFF);

    readonly Stack<SpriteRenderer> idle = [];
    readonly List<(SpriteRenderer Picture, float Age)> shown = [];

    public void Leave(SpriteRenderer of)
    {
        if (!idle.TryPop(out SpriteRenderer? picture)) picture = new SceneObject("Afterimage", field).Add<SpriteRenderer>();
        SceneObject thing = picture.Object;
        thing.Active = true;
        (thing.WorldPosition, thing.LocalScale) = (of.Object.WorldPosition, of.Object.LocalScale);
        (picture.Sprite, picture.Order) = (of.Sprite, of.Order - 1);
        shown.Add((picture, 0));
    }

    /// <summary>Called once a frame.</summary>
    public void Fade()
    {
        // Ages count real time, so slow motion doesn't prolong the fading; only a stopped clock
        // holds it.
        if (Clock.Scale == 0) return;
        // Backwards, because RemoveAt shifts the later entries.
        for (int i = shown.Count - 1; i >= 0; i--)
        {
            (SpriteRenderer picture, float age) = shown[i];
            age += Clock.RealStep;
            shown[i] = (picture, age);
            // At an age of .1 this gives .5 * .45 * 255, an alpha of 57. Max stops a long frame
            // from making it negative.
            picture.Colour = Colour.WithAlpha((byte)(Math.Max(1 - age / FadeSeconds, 0) * StartAlpha * 255));
            if (age < FadeSeconds) continue;
            picture.Object.Active = false;
            picture.Sprite = null;
            shown.RemoveAt(i);
            idle.Push(picture);
        }
    }
}
