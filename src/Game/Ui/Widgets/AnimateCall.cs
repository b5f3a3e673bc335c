namespace Qelmarch.Game;

/// <summary>Tells on the game bus that the animation of its object has come to its end.</summary>
public sealed class AnimateCall : Component
{
    public void FinishCall() => Notify.Event.Fire(GameMsgID.E_AnimateCheck, new GameNotify { objContent = Object });

    protected override void OnStart() { if (Get<Animator>() is { } animator) animator.Ended += _ => FinishCall(); }
}
