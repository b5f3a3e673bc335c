namespace Qelmarch.Engine;

public enum TweenAfterForward { DoNothing, Enable, Disable }

public enum TweenOnActive { ContinueFromCurrent, RestartTween }

/// <summary>
/// Moves a value of an object between two ends, and switches the object on and off around that. Pages play these forwards when they open and
/// backwards when they close.
/// </summary>
public abstract class UITweenHandler : Component
{
    Tween? playing;

    /// <summary>Tweens of one group are played together by a <see cref="UITweenGroupMag"/>.</summary>
    [Setting] public int Group;
    /// <summary>Another object that is switched on and off with this one; null for none.</summary>
    [Setting] public SceneObject? AttachRoot;
    [Setting] public float Duration = 1;
    /// <summary>Seconds before it plays by itself.</summary>
    [Setting] public float Delay;
    [Setting] public bool AutoPlay;
    [Setting] public Ease DefaultEaseType;
    [Setting] public TweenAfterForward FinishAfterForward = TweenAfterForward.Enable;
    [Setting] public TweenAfterForward FinishAfterReverse = TweenAfterForward.Disable;
    [Setting] public TweenAfterForward IfTargetIsDisabled = TweenAfterForward.Enable;
    [Setting] public TweenOnActive TweenOnActive;
    /// <summary>True when every second round runs backwards.</summary>
    [Setting] public bool LoopBack;
    /// <summary>0 and 1 play once, -1 plays for ever.</summary>
    [Setting] public int LoopNum;

    /// <summary>Called once, at the end of the next play, with true when it ran forwards.</summary>
    public Action<bool>? OnFinishCallBack { get; set; }

    protected internal override void OnStart()
    {
        if (AutoPlay) Object.Tween.Later(Delay, () => Play(true));
    }

    public void Play(bool isForward)
    {
        // If the page closes while it is still opening, the end of the opening mustn't be reported.
        playing?.Pause();
        Switch(IfTargetIsDisabled);
        if (TweenOnActive == TweenOnActive.RestartTween) Jump(toEnd: !isForward);
        playing = Start(toEnd: isForward).With(DefaultEaseType).Repeat(LoopNum, LoopBack).Then(() => Finish(isForward));
    }

    /// <summary>Stops at the start.</summary>
    public void Rewind()
    {
        playing?.Pause();
        Jump(toEnd: false);
    }

    /// <summary>Swaps the two ends.</summary>
    public abstract void Convert();
    protected abstract void Jump(bool toEnd);
    protected abstract Tween Start(bool toEnd);

    void Finish(bool isForward)
    {
        Switch(isForward ? FinishAfterForward : FinishAfterReverse);
        Action<bool>? told = OnFinishCallBack;
        OnFinishCallBack = null;
        told?.Invoke(isForward);
    }

    void Switch(TweenAfterForward how)
    {
        if (how == TweenAfterForward.DoNothing) return;
        bool on = how == TweenAfterForward.Enable;
        if (AttachRoot.Exists()) AttachRoot.Active = on;
        Object.Active = on;
    }
}
