using System.Numerics;

namespace Qelmarch.Game;

public sealed class UISilenceView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!;
}

/// <summary>
/// After some words nobody should say any more: for a while there are only the people and the place. What the player gets, is asked or can do waits.
/// </summary>
public sealed class SilenceSys() : PageSys<SilenceSys, UISilenceView>("uistory/uisilence")
{
    /// <summary>Nobody taps it away before that: whoever taps his way through a talk taps once too often.</summary>
    public const float Breath = 2;
    /// <summary>Who still stands there after that has collected himself.</summary>
    const float Collected = 12;

    double began, ends;
    Vector2? place;
    Action? then;

    /// <summary>He hasn't taken a step since, nor touched anything.</summary>
    public static bool Lingers => ClickToMove.Instance.Exists() && ClickToMove.Instance.agent.Position == Instance.place
        && Clock.SinceStart < Instance.ends + Collected;

    public static void Keep(float seconds = Breath, Action? then = null)
    {
        (Instance.began, Instance.ends, Instance.then) = (Clock.SinceStart, Clock.SinceStart + seconds, then);
        CGameRoot.OverlapState(SystemEnum.Silence);
    }

    protected override void AddFunction() => View.AddListeners(View.Close_Button, () =>
    {
        if (Clock.SinceStart > began + Breath) Close();
    });

    protected override void OnUpdate()
    {
        if (Input.Pressed(0)) place = null;
    }

    protected override void SysUpdate()
    {
        if (Clock.SinceStart > ends) Close();
    }

    public override void Close()
    {
        base.Close();
        place = ClickToMove.Instance?.agent.Position;
        (Action? next, then) = (then, null);
        next?.Invoke();
    }
}
