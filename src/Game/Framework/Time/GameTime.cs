namespace Qelmarch.Game;

/// <summary>Calls back after some seconds of game time. CGameRoot updates it once the game has begun.</summary>
public sealed class GameTime : TUSingleton<GameTime>
{
    sealed class Timer(double end, bool canBeInterrupted, Action<bool>? callback, Component? owner)
    {
        public readonly bool CanBeInterrupted = canBeInterrupted;
        public readonly Action<bool>? Callback = callback;
        public readonly Component? Owner = owner;
        public bool IsDue => Clock.Now >= end;
    }

    readonly List<Timer> timers = [];

    /// <param name="callback">Called with true at the end, with false when interrupted.</param>
    /// <param name="owner">Nothing is called if the owner is destroyed by then.</param>
    public void AddTimer(float seconds, bool canBeInterrupt, Action<bool>? callback, Component? owner = null) =>
        timers.Add(new(Clock.Now + seconds, canBeInterrupt, callback, owner));

    /// <summary>Ends the interruptible timers of an owner. Null: those of all owners.</summary>
    public void InterruptTimers(Component? owner = null) =>
        End(timers.FindAll(timer => timer.CanBeInterrupted && (owner == null || timer.Owner == owner)), completed: false);

    /// <summary>Removes all timers without calling anything.</summary>
    [Promised] public void ClearTimers() => timers.Clear();

    internal void Tick()
    {
        if (timers.Exists(static timer => timer.IsDue)) End(timers.FindAll(static timer => timer.IsDue), completed: true);
    }

    /// <summary>Calls the latest timer first. A callback can add, interrupt or clear others.</summary>
    void End(List<Timer> ended, bool completed)
    {
        for (int i = ended.Count - 1; i >= 0; i--)
        {
            Timer timer = ended[i];
            if (!timers.Remove(timer) || timer.Owner != null && !timer.Owner.Exists()) continue;
            try { timer.Callback?.Invoke(completed); }
            catch (Exception fault) { Log.Fault(fault, "A timer"); }
        }
    }
}
