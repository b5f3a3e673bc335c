using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Engine;

public sealed partial class SceneObject
{
    /// <summary>Moves a value of this object over time: <c>thing.Tween.ScaleTo(2, .3f).With(Ease.OutBack)</c>.</summary>
    public TweenMaker Tween => new(this);
}

/// <summary>Makes tweens for the values of an object. Inside, every value is four numbers.</summary>
public sealed class TweenMaker(SceneObject thing)
{
    /// <summary>Changes the alpha of the object's group, or of its own picture when it has no group.</summary>
    public Tween FadeTo(float alpha, float seconds)
    {
        bool hasPicture = thing.Graphic != null || thing.Get<SpriteRenderer>() != null;
        if (thing.Group == null && hasPicture)
            return Make(() => new(Colour.Alpha / 255f), now => Colour = Colour.WithAlpha(Whole(now.X * 255)), new(alpha), seconds);

        Group group = thing.GetOrAdd<Group>();
        return Make(() => new(group.Alpha), now => group.Alpha = now.X, new(alpha), seconds);
    }

    /// <summary>Changes the colour of the object's own picture, with alpha.</summary>
    public Tween ColourTo(SKColor colour, float seconds) => Make(() => Pack(Colour), now => Colour = Unpack(now), Pack(colour), seconds);

    public Tween FillTo(float fill, float seconds)
    {
        Image image = Part<Image>();
        return Make(() => new(image.Fill), now => image.Fill = now.X, new(fill), seconds);
    }

    /// <summary>Changes the anchored position, for objects of the interface.</summary>
    public Tween SlideTo(Vector2 position, float seconds)
    {
        RectPlace rect = thing.UseRect();
        return Make(() => new(rect.AnchoredPosition, 0, 0), now => rect.AnchoredPosition = now.AsVector2(), new(position, 0, 0), seconds);
    }

    /// <summary>Changes the local position.</summary>
    public Tween MoveTo(Vector3 position, float seconds) =>
        Make(() => new(thing.LocalPosition, 0), now => thing.LocalPosition = now.AsVector3(), new(position, 0), seconds);

    /// <summary>Changes the angles, in degrees. More than 360 is more than one turn.</summary>
    public Tween TurnTo(Vector3 angles, float seconds) =>
        Make(() => new(thing.LocalAngles, 0), now => thing.LocalAngles = now.AsVector3(), new(angles, 0), seconds);

    public Tween ScaleTo(Vector3 scale, float seconds) =>
        Make(() => new(thing.LocalScale, 0), now => thing.LocalScale = now.AsVector3(), new(scale, 0), seconds);

    public Tween ScaleTo(float scale, float seconds) => ScaleTo(new Vector3(scale), seconds);

    /// <summary>Shows a text in the label letter by letter. Tags always stay whole.</summary>
    public Tween Type(string text, float seconds)
    {
        Label label = Part<Label>();
        int letters = TypedText.Letters(text), shown = -1;
        return Run(seconds, share =>
        {
            int now = (int)(share * letters);
            if (now == shown) return;
            shown = now;
            label.Text = TypedText.Begin(text, now);
        });
    }

    /// <summary>Calls `step` with the share of the time that has passed, from 0 to 1.</summary>
    public Tween Run(float seconds, Action<float> step) => Make(static () => Vector4.Zero, now => step(now.X), Vector4.One, seconds);

    /// <summary>Calls something after some real seconds; at once when there are none.</summary>
    public void Later(float seconds, Action call)
    {
        if (seconds <= 0) call();
        else Run(seconds, static _ => { }).Then(call);
    }

    Tween Make(Func<Vector4> read, Action<Vector4> write, Vector4 to, float seconds) => new(thing, read, write, to, seconds);

    T Part<T>() where T : Component => thing.Get<T>() ?? throw new InvalidOperationException($"{thing} has no {typeof(T).Name}.");

    /// <summary>Colour of the object's own picture, in the interface or in the world.</summary>
    SKColor Colour
    {
        get => thing.Graphic?.Colour ?? Part<SpriteRenderer>().Colour;
        set
        {
            if (thing.Graphic is { } graphic) graphic.Colour = value;
            else Part<SpriteRenderer>().Colour = value;
        }
    }

    static Vector4 Pack(SKColor colour) => new(colour.Red, colour.Green, colour.Blue, colour.Alpha);
    static SKColor Unpack(Vector4 colour) => new(Whole(colour.X), Whole(colour.Y), Whole(colour.Z), Whole(colour.W));

    /// <summary>Some eases leave the range for a while, so the value is cut to it.</summary>
    static byte Whole(float part) => (byte)Math.Clamp(part + .5f, 0, 255);
}
