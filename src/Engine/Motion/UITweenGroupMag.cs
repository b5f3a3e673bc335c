namespace Qelmarch.Engine;

/// <summary>Plays all tweens of one group on its object together.</summary>
public sealed class UITweenGroupMag : Component
{
    public void Play(int group, bool forward, float delay = 0) => Object.Tween.Later(delay, () =>
    {
        foreach (UITweenHandler handler in Of(group)) handler.Play(forward);
    });

    /// <summary>Called once, when the first tween of the group ends.</summary>
    public void SetFinishFunc(int group, Action<bool> done)
    {
        if (Of(group).FirstOrDefault() is { } first) first.OnFinishCallBack = done;
    }

    List<UITweenHandler> Of(int group) => [.. Object.Components.OfType<UITweenHandler>().Where(handler => handler.Group == group)];
}
