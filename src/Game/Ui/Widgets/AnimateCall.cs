namespace Qelmarch.Game;

/// <summary>Fires an event when the object's animation ends.</summary>
public sealed class AnimateCall : Component
{
    public void FinishCall() => Notify.Event.Fire(GameMsgID.E_AnimateCheck, new GameNotify { objContent = Object });

    protected override void OnStart() { if (Get<Animator>() is { } animator) animator.Ended += _ => FinishCall(); }
}
