namespace Qelmarch.Game;

public sealed class UIFeastView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!;
}

/// <summary>The picture after the last words of the story: everybody sits down to eat. A tap closes it and hands in the task.</summary>
public sealed class FeastSys() : PageSys<FeastSys, UIFeastView>("uistory/uifeast", unloads: true)
{
    /// <summary>The task that ends with the picture.</summary>
    [Ref(typeof(ResTaskInfo))] public const uint Task = 1099;
    /// <summary>Seconds in which taps don't count. Without them, a player who taps through the talk closes the picture unseen.</summary>
    const double UnseenSeconds = 4;
    /// <summary>Seconds between the picture and the stamp and gains.</summary>
    const float SecondsBeforeReward = 1.5f;

    protected override void AddFunction()
    {
        View.AddListeners(View.Close_Button, Sounds.Close, Close);
        Pointer.Forgive(UnseenSeconds);
        AudioManager.Instance.PlayBgAudio(Sounds.Title);
    }

    /// <summary>Hides the picture, and hands in the task a moment later: until then, nothing else is shown.</summary>
    public override void Close()
    {
        View.UILeave();
        MapSceneSys.Instance.PlayTune();
        Object.Tween.Later(SecondsBeforeReward, () =>
        {
            base.Close();
            TaskSys.CompleteTask(Task);
        });
    }
}
