/*
 * Opens pages in two ways. `Page` builds one from its file alone, on a canvas of its own, and
 * fills its lists with samples; `Open` goes through the page's system in `CGameRoot`. `Home`
 * closes what lies over the main page, and `Show` switches on a part of a page that is already
 * open. Each step ends by letting game time pass, so that the change can settle before the next
 * step.
 */
using Qelmarch.Engine;
using Qelmarch.Game;

namespace Qelmarch.Stage;

/// <summary>Steps that open any page at once, however far the player is.</summary>
static class PageSteps
{
    /// <summary>Number of sample items: more than any list shows at once.</summary>
    const int Samples = 30;
    const string Shown = "Looked at";

    [Step("page FOLDER/NAME", "shows the file of a page without its system; fails when the file has faults")]
    internal static SceneObject Page(Session game, string path)
    {
        game.EnsureRunning();
        List<PageFault> faults = [];
        // The sample page of an earlier call is found by the name of its root and removed, so they
        // don't pile up.
        World.Find(Shown)?.Destroy();
        SceneObject root = new SceneObject(Shown) { Layer = Camera.Interface!.Layers[0] }.Add<ScreenRoot>().Object;
        root.Add(new Canvas { Order = 1000 });
        SceneObject page = PageLoader.MakePage(path, root, faults) ?? throw new StepException($"There is no page {path}");
        // `MakePage` collects faults in the list instead of stopping at the first, so the message
        // can name them all, one to a line.
        if (faults.Count > 0) throw new StepException(string.Join('\n', faults));
        page.Get<BaseUIView>()?.UIEnter();   // some parts only appear then
        foreach (ScrollViewLooper list in page.AllBelow<ScrollViewLooper>()) list.BindDataSource(new int[Samples]);
        game.Pass(.5);
        return page;
    }

    [Step("open NAME", "opens a page by its name in SystemEnum")]
    static void Open(Session game, SystemEnum state)
    {
        game.EnsureRunning();
        if (!CGameRoot.mSysDic.TryGetValue(state, out CGameSystem? system)) throw new StepException($"CGameRoot creates no system for {state}");
        if (!system.HasPage) throw new StepException($"{state} has no page");
        CGameRoot.OverlapState(state);
        // Asked before any time passes, to catch a system that shuts itself while it opens.
        if (!CGameRoot.SystemIsOn(state)) throw new StepException($"{state} has closed itself at once");
        game.Pass(.5);
    }

    [Step("home", "closes all pages over the main page")]
    static void Home(Session game)
    {
        game.EnsureRunning();
        CGameRoot.SwitchStateSingleton(SystemEnum.Main);
        game.Pass(.5);
        // Loops over a copy, because closing a page may change the collection.
        foreach (SystemEnum left in CGameRoot.mOverlapState.ToArray()) CGameRoot.CloseOverlapState(left);
        game.Pass(.3);
    }

    [Step("show PATH", "shows a hidden part of an open page")]
    static void Show(Session game, string path)
    {
        game.EnsureRunning();
        // Goes through the active pages from the last child to the first and tries the path from
        // every object that holds a component; the first hit wins.
        SceneObject part = UIManager.Instance.uiRoot.Children.Reverse().Where(static page => page.Active)
            .SelectMany(page => page.AllBelow<Component>().Select(part => part.Object.Find(path))).FirstOrDefault(static found => found != null)
            ?? throw new StepException($"No open page has {path}");
        part.Active = true;
        game.Pass(.3);
    }
}
