using System.Numerics;

namespace Qelmarch.Engine;

/// <summary>Fades the object and everything below it.</summary>
public sealed class UITweenAlpha : UITweenHandler
{
    [Setting] public float From, To = 1;

    Group Faded => Object.GetOrAdd<Group>();

    public override void Convert() => (From, To) = (To, From);
    protected override void Jump(bool toEnd) => Faded.Alpha = toEnd ? To : From;

    protected override Tween Start(bool toEnd)
    {
        _ = Faded;   // without a group only the object's own picture would fade
        return Object.Tween.FadeTo(toEnd ? To : From, Duration);
    }
}

public abstract class UITweenPlace : UITweenHandler
{
    [Setting] public Vector3 From, To;

    public override void Convert() => (From, To) = (To, From);
}

/// <summary>Moves the anchored position.</summary>
public sealed class UITweenPosition : UITweenPlace
{
    protected override void Jump(bool toEnd) => Object.UseRect().AnchoredPosition = End(toEnd);
    protected override Tween Start(bool toEnd) => Object.Tween.SlideTo(End(toEnd), Duration);
    Vector2 End(bool toEnd) => toEnd ? new(To.X, To.Y) : new(From.X, From.Y);
}

/// <summary>Turns the object from one angle to the other, whole turns included.</summary>
public sealed class UITweenRotate : UITweenPlace
{
    protected override void Jump(bool toEnd) => Object.LocalAngles = toEnd ? To : From;
    protected override Tween Start(bool toEnd) => Object.Tween.TurnTo(toEnd ? To : From, Duration);
}

public sealed class UITweenScale : UITweenPlace
{
    protected override void Jump(bool toEnd) => Object.LocalScale = toEnd ? To : From;
    protected override Tween Start(bool toEnd) => Object.Tween.ScaleTo(toEnd ? To : From, Duration);
}
