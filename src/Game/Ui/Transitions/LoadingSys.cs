using System.Collections;

namespace Qelmarch.Game;

/// <summary>Starting and travelling: a picture, and what is being done.</summary>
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

/// <summary>The screen between two maps. It ends in the main state, whatever happens on the way.</summary>
public sealed class LoadingSys() : PageSys<LoadingSys, UILoadingView>(Page, unloads: true)
{
    internal const string Page = "uiloading/uiloading";

    Passage passage = Passage.None;
    bool byDay;

    /// <param name="before">Done at once.</param>
    /// <param name="loader">Steps that may take many frames, with nothing left of the old scene.</param>
    /// <param name="after">Done when all is there.</param>
    /// <param name="byDay">The game always begins at night.</param>
    public static void StartLoading(Action? before = null, Func<IEnumerator>? loader = null, Action? after = null, bool byDay = false)
    {
        Instance.passage = new(before, loader, after);
        Instance.byDay = byDay;
        CGameRoot.SwitchStateSingleton(SystemEnum.Loading);
    }

    protected override void SysEnter()
    {
        base.SysEnter();
        View.ImgBg.Sprite = Assets.Sprite(byDay ? "uiprefabs/uiloading/morning" : "uiprefabs/uiloading/loading");
        View.DescText.Text = "加载中...";
        Run(Travel());
    }

    IEnumerator Travel()
    {
        // On the way somebody may send the player on to another place.
        do
        {
            Passage now = passage;
            passage = Passage.None;
            yield return Run(Way(now));   // a routine of its own: if it fails, this one still arrives
        }
        while (passage != Passage.None);
        CGameRoot.SwitchState(SystemEnum.Main);
    }

    static IEnumerator Way(Passage way)
    {
        if (way.Before != null)
        {
            way.Before();
            yield return null;
        }
        ResPoolMgr.UnloadAll();
        if (way.Loader != null)
        {
            World.ClearScene();
            yield return null;
            // Much has just become free, and pictures that nobody released go only with what held them.
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
            yield return way.Loader();
        }
        if (way.After == null) yield break;
        yield return null;
        way.After();
    }
}
