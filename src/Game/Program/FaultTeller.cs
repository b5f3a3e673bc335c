namespace Qelmarch.Game;

/// <summary>Tells the player when something has gone wrong and has been written down. The game goes on.</summary>
sealed class FaultTeller : Component
{
    /// <summary>A fault in every frame is still one piece of news.</summary>
    const double Pause = 8;

    double nextTelling;
    volatile bool isNew;

    protected override void OnCreated() => Log.Faulted += Hear;
    protected override void OnDestroyed() => Log.Faulted -= Hear;

    /// <summary>On whatever thread it happened.</summary>
    void Hear(Exception fault) => isNew = true;

    protected override void OnUpdate()
    {
        if (!isNew || Clock.SinceStart < nextTelling) return;
        isNew = false;
        nextTelling = Clock.SinceStart + Pause;
        MessageTipSys.ShowMessage("刚才出了点岔子，已经记下来了。接着玩吧。");
    }
}
