using System.Collections;
using System.Numerics;

namespace Qelmarch.Game;

/// <summary>The name of a place just entered, or of the next task and what it is about.</summary>
public sealed class MapLockItemView : BaseUIView
{
    [Bind] public readonly SceneObject Place = null!, Task = null!;
    [Bind] public readonly Label Place_Text = null!, Lock_Text = null!, Teaser_Text = null!;
}

// Where the player has come to, and what his next task is.
public sealed partial class GameStationSys
{
    const float BeforeName = 1, NameSeconds = 3, FadeSeconds = .25f;
    /// <summary>What was paid for the last task is read first.</summary>
    const float BeforeTask = 3, TaskSeconds = 5;

    /// <summary>From its place in the upper part of the window to the one below the player.</summary>
    const float Lower = 370;

    MapLockItemView? name;
    Routine? naming;

    /// <summary>The name of the place is about to be shown, or can be read.</summary>
    public bool IsNaming => naming is { IsDone: false };

    /// <summary>The player has just come to a place, whose name is about to be written across the land, or can be read.</summary>
    public bool IsArriving => name is { Place.Active: true } && IsNaming;

    /// <summary>That, or a task, can be read.</summary>
    public bool ShowsName => name is { Object.Active: true };

    /// <summary>It is written there.</summary>
    public bool ShowsPlace => ShowsName && IsArriving;

    /// <summary>The player looks at something else there.</summary>
    public void StopNaming()
    {
        naming?.Stop();
        if (name != null) name.Object.Active = false;
    }

    public void ShowMapTips(string place) => Show(Tell(place, "", BeforeName, NameSeconds));

    /// <summary>How the story goes on: few open the book of tasks for it.</summary>
    public void ShowTask(ResTaskInfo task) => Show(Tell(task.name, task.desc, BeforeTask, TaskSeconds));

    void Show(IEnumerator telling)
    {
        naming?.Stop();
        naming = Run(telling);
    }

    IEnumerator Tell(string title, string teaser, float before, float seconds)
    {
        if (name == null) yield break;
        name.Object.Active = false;
        (name.Place.Active, name.Task.Active) = (teaser == "", teaser != "");
        yield return Wait.Seconds(before);
        while (!Attention.HasTimeForNames) yield return null;
        // Whoever has opened a page meanwhile knows where he is.
        if (CGameRoot.HasSystemOn2()) yield break;
        (name.Place_Text.Text, name.Lock_Text.Text, name.Teaser_Text.Text) = (string.Join('\n', title.AsEnumerable()), title, teaser);
        name.Task.Rect!.AnchoredPosition = HidesGoal ? new(0, -Lower) : Vector2.Zero;
        name.Object.Active = true;
        Group group = name.Object.GetOrAdd<Group>();
        group.Alpha = 0;
        name.Object.Tween.FadeTo(1, FadeSeconds);
        for (double end = Clock.SinceStart + seconds; Clock.SinceStart < end && !CGameRoot.HasSystemOn2();) yield return null;
        name.Object.Tween.FadeTo(0, FadeSeconds).Then(() => name.Object.Active = false);
    }

    /// <summary>It would lie on the very person it speaks of, or on the sign over his head.</summary>
    static bool HidesGoal => TaskSigns.Goal is { } goal && CameraFollow.theCamera!.ToScreen(goal.Position) / Screen.Pixels
        is { X: > .14f and < .86f, Y: > .5f and < .9f };
}
