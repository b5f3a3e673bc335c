using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Engine;

public sealed partial class SceneObject
{
    /// <summary>Moves a value of this object over time: <c>thing.Tween.ScaleTo(2, .3f).With(Ease.OutBack)</c>.</summary>
    public TweenMaker Tween => new(this);
}

public readonly struct TweenMaker(SceneObject thing)
{
    /// <summary>The group's alpha where there is one, else that of the object's own picture.</summary>
    public Tween FadeTo(float alpha, float seconds)
    {
        object faded = thing.Group ?? thing.Graphic ?? thing.Get<SpriteRenderer>() ?? (object)thing.Add<Group>();
        return new(thing, faded, static it => new(Alpha(it)), static (it, value) => SetAlpha(it, value.X), new(alpha), seconds);
    }

    /// <summary>Of its own picture, alpha included.</summary>
    public Tween ColourTo(SKColor colour, float seconds) => thing.Graphic is { } graphic
        ? new(thing, graphic, static it => Pack(((Graphic)it).Colour), static (it, value) => ((Graphic)it).Colour = Unpack(value), Pack(colour), seconds)
        : new(thing, Part<SpriteRenderer>(), static it => Pack(((SpriteRenderer)it).Colour), static (it, value) => ((SpriteRenderer)it).Colour = Unpack(value), Pack(colour), seconds);

    public Tween FillTo(float fill, float seconds) =>
        new(thing, Part<Image>(), static it => new(((Image)it).Fill), static (it, value) => ((Image)it).Fill = value.X, new(fill), seconds);

    /// <summary>The anchored position of something in the interface.</summary>
    public Tween SlideTo(Vector2 position, float seconds) =>
        new(thing, thing.UseRect(), static it => new(((RectPlace)it).AnchoredPosition, 0, 0), static (it, value) => ((RectPlace)it).AnchoredPosition = new(value.X, value.Y), new(position, 0, 0), seconds);

    /// <summary>The local position.</summary>
    public Tween MoveTo(Vector3 position, float seconds) =>
        new(thing, thing, static it => new(((SceneObject)it).LocalPosition, 0), static (it, value) => ((SceneObject)it).LocalPosition = Flat(value), new(position, 0), seconds);

    /// <summary>Degrees. More than 360 is more than one turn.</summary>
    public Tween TurnTo(Vector3 angles, float seconds) =>
        new(thing, thing, static it => new(((SceneObject)it).LocalAngles, 0), static (it, value) => ((SceneObject)it).LocalAngles = Flat(value), new(angles, 0), seconds);

    public Tween ScaleTo(Vector3 scale, float seconds) =>
        new(thing, thing, static it => new(((SceneObject)it).LocalScale, 0), static (it, value) => ((SceneObject)it).LocalScale = Flat(value), new(scale, 0), seconds);

    public Tween ScaleTo(float scale, float seconds) => ScaleTo(new Vector3(scale), seconds);

    /// <summary>Writes a text into the label letter by letter, its tags always whole.</summary>
    public Tween Type(string text, float seconds)
    {
        Label label = Part<Label>();
        int letters = TypedText.Letters(text), shown = -1;
        return Run(seconds, share =>
        {
            int now = (int)(share * letters);
            if (now != shown) label.Text = TypedText.Begin(text, shown = now);
        });
    }

    /// <summary>Hands on the share of the way that is done, from 0 to 1.</summary>
    public Tween Run(float seconds, Action<float> step) =>
        new(thing, step, static _ => Vector4.Zero, static (it, value) => ((Action<float>)it)(value.X), Vector4.One, seconds);

    /// <summary>For what has to happen after a while, even if the game stands still; without a delay it happens at once.</summary>
    public void Later(float seconds, Action call)
    {
        if (seconds <= 0) call();
        else Run(seconds, static _ => { }).Then(call);
    }

    T Part<T>() where T : Component => thing.Get<T>() ?? throw new InvalidOperationException($"{thing} has no {typeof(T).Name}.");

    static Vector3 Flat(Vector4 value) => new(value.X, value.Y, value.Z);

    static float Alpha(object it) => it switch { Group group => group.Alpha, Graphic graphic => graphic.Colour.Alpha / 255f, _ => ((SpriteRenderer)it).Colour.Alpha / 255f };

    static void SetAlpha(object it, float alpha)
    {
        byte whole = (byte)Math.Clamp(alpha * 255 + .5f, 0, 255);
        if (it is Group group) group.Alpha = alpha;
        else if (it is Graphic graphic) graphic.Colour = graphic.Colour.WithAlpha(whole);
        else if (it is SpriteRenderer sprite) sprite.Colour = sprite.Colour.WithAlpha(whole);
    }

    static Vector4 Pack(SKColor colour) => new(colour.Red, colour.Green, colour.Blue, colour.Alpha);

    static SKColor Unpack(Vector4 value)
    {
        // Springs and run-ups leave the range on their way.
        value = Vector4.Clamp(value + new Vector4(.5f), Vector4.Zero, new(255));
        return new((byte)value.X, (byte)value.Y, (byte)value.Z, (byte)value.W);
    }
}
