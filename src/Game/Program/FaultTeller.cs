namespace Qelmarch.Game;

/// <summary>Tells the player when a fault was written to the log. The game goes on.</summary>
sealed class FaultTeller : Component
{
    /// <summary>Seconds between two tips, as a fault can occur in every frame.</summary>
    const double TipSeconds = 8;

    double nextTip;
    volatile bool isNew;

    protected override void OnCreated() => Log.Faulted += Hear;
    protected override void OnDestroyed() => Log.Faulted -= Hear;

    /// <summary>Notes a fault. Can be called on any thread.</summary>
    void Hear(Exception fault) => isNew = true;

    protected override void OnUpdate()
    {
        if (!isNew || Clock.SinceStart < nextTip) return;
        isNew = false;
        nextTip = Clock.SinceStart + TipSeconds;
        MessageTipSys.ShowMessage(NoticeTexts.Fault);
    }
}
