using System.Collections;

namespace Qelmarch.Game;

/// <summary>The loading page: a picture, and what is being loaded.</summary>
public sealed class UILoadingView : BaseUIView
{
    [Bind] public readonly Image ImgBg = null!;
    [Bind] public readonly Label DescText = null!, VersionText = null!;

    public override void UIEnter()
    {
        base.UIEnter();
        VersionText.Text = $"version:{Device.Version}";
    }
}

/// <summary>The loading page between two maps. It ends in the main state, even when a step fails.</summary>
public sealed class LoadingSys() : PageSys<LoadingSys, UILoadingView>(Page, unloads: true)
{
    internal const string Page = "uiloading/uiloading";

    Transition transition = Transition.None;
    bool byDay;

    /// <param name="before">Done at once.</param>
    /// <param name="loader">Steps that may take many frames. The old scene is gone by then.</param>
    /// <param name="after">Done when everything is loaded.</param>
    /// <param name="byDay">True shows the picture of the day.</param>
    public static void StartLoading(Action? before = null, Func<IEnumerator>? loader = null, Action? after = null, bool byDay = false)
    {
        Instance.transition = new(before, loader, after);
        Instance.byDay = byDay;
        CGameRoot.SwitchStateSingleton(SystemEnum.Loading);
    }

    protected override void SysEnter()
    {
        base.SysEnter();
        View.ImgBg.Sprite = Assets.Sprite(byDay ? "uiprefabs/uiloading/morning" : "uiprefabs/uiloading/loading");
        View.DescText.Text = GameUtil.GetText(Words.Loading);
        Run(Travel());
    }

    IEnumerator Travel()
    {
        // A step may send the player on to another map.
        do
        {
            Transition now = transition;
            transition = Transition.None;
            yield return Run(DoSteps(now));   // a routine of its own: when it fails, this one goes on
        }
        while (transition != Transition.None);
        CGameRoot.SwitchState(SystemEnum.Main);
    }

    static IEnumerator DoSteps(Transition transition)
    {
        if (transition.Before != null)
        {
            transition.Before();
            yield return null;
        }
        ResPoolMgr.UnloadAll();
        if (transition.Loader != null)
        {
            World.ClearScene();
            yield return null;
            // Frees the old scene at once; its pictures go only when their owners are collected.
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
            yield return transition.Loader();
        }
        if (transition.After == null) yield break;
        yield return null;
        transition.After();
    }
}
