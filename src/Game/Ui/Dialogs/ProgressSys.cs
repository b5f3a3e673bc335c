namespace Qelmarch.Game;

/// <summary>A progress bar for work that takes some seconds. Moving or opening a page interrupts it.</summary>
public sealed class ProgressSys() : PageSys<ProgressSys, UIProgressView>("uiprogress/uiprogress")
{
    string label = "";
    float duration = 1;
    double endTime;
    bool canBeInterrupted = true;
    Action<bool>? callback;

    /// <summary>Always true: the work also has to end when a script has replaced the bar.</summary>
    protected override bool CanUpdate => true;

    /// <param name="done">Called with true when the time is up, with false when the work was interrupted.</param>
    public static void Show(string label, float seconds, bool canBeInterrupted, Action<bool>? done)
    {
        Instance.Close();
        Instance.label = label;
        Instance.duration = seconds;
        Instance.canBeInterrupted = canBeInterrupted;
        Instance.callback = done;
        CGameRoot.SwitchOverlapUIState(SystemEnum.Progress);
    }

    /// <summary>Interrupts the work, if there is any. False when it can't be interrupted.</summary>
    public static bool TryInterrupt()
    {
        if (!Instance.IsSysEnter) return true;
        if (Instance.canBeInterrupted) Instance.Close();
        return Instance.canBeInterrupted;
    }

    /// <summary>Opening a page interrupts the work.</summary>
    protected override void SysInit()
    {
        base.SysInit();
        CGameRoot.overStateEnterCallback += static _ =>
        {
            if (CGameRoot.HasSystemOn2()) TryInterrupt();
        };
    }

    protected override void SysEnter()
    {
        base.SysEnter();
        endTime = Clock.Now + duration;
        Draw();
    }

    protected override void SysUpdate()
    {
        if (Clock.Now < endTime) Draw();
        else
        {
            Action<bool>? done = callback;
            callback = null;
            Close();
            done?.Invoke(true);
        }
    }

    protected override void SysLeave()
    {
        Action<bool>? left = callback;
        callback = null;
        base.SysLeave();
        left?.Invoke(false);
    }

    void Draw()
    {
        float left = (float)(endTime - Clock.Now);
        View.Text.Text = $"{label}:{left:f1}";
        View.Slider.Fill = left / duration;
    }
}
