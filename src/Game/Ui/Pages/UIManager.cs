namespace Qelmarch.Game;

/// <summary>
/// Opens the pages of the game: "uiloading/uistartpage" is the file of that name. There is one of each; a page that is left stays
/// hidden until somebody opens it again.
/// </summary>
public sealed class UIManager : TUSingleton<UIManager>
{
    /// <summary>A page that names no order of its own covers the main page, and lies below questions and tips.</summary>
    const int UsualOrder = 200;

    readonly Dictionary<string, SceneObject> pages = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Everything of the interface hangs below it, through all scenes.</summary>
    public SceneObject uiRoot { get; private set; } = null!;

    /// <summary>The page, visible, and over those that were opened before it. Null without such a file.</summary>
    public SceneObject? GetUI(string path)
    {
        if (!pages.TryGetValue(path, out SceneObject? page) || !page.Exists())
        {
            if (Load(path, uiRoot) is not { } fresh) return null;
            pages[path] = page = fresh;
            if (page.Get<Canvas>() == null) page.Add(new Canvas { Order = UsualOrder });
            page.Get<BaseUIView>()?.OnInitOnce();
        }
        if (!page.Active) Renderer.Raise(page);
        page.Active = true;
        return page;
    }

    /// <summary>A control of a page that has been opened before: "uibag/uibagpage/Tabs".</summary>
    public SceneObject? Find(string control)
    {
        int page = control.IndexOf('/', control.IndexOf('/') + 1);
        return page > 0 && pages.TryGetValue(control[..page], out SceneObject? open) && open.Exists() ? open.Trace(control.AsSpan(page + 1)) : null;
    }

    /// <summary>
    /// Has all that a page may show painted, and tells what it is: of a page that will soon be opened, or the hidden parts of an open
    /// one.
    /// </summary>
    public IReadOnlyList<Image> Prepare(string path)
    {
        if (!pages.TryGetValue(path, out SceneObject? page) || !page.Exists())
        {
            page = GetUI(path);
            if (page == null) return [];
            page.Active = false;
        }
        List<Image> images = page.AllBelow<Image>();
        foreach (Image image in images) image.Sprite?.Picture.Want();
        return images;
    }

    /// <summary>The view of a page. A page file names its view; one that names none gets it here.</summary>
    public T? GetUI<T>(string path) where T : BaseUIView, new()
    {
        if (GetUI(path) is not { } page) return null;
        if (page.Get<T>() is { } view) return view;
        view = page.Add<T>();
        view.OnInitOnce();
        return view;
    }

    /// <summary>One more of something that a page shows several times. It belongs to the caller.</summary>
    public T? GetItemUI<T>(string path, SceneObject parent) where T : BaseUIView, new()
    {
        if (Load(path, parent) is not { } item) return null;
        T view = item.GetOrAdd<T>();
        view.OnInitOnce();
        return view;
    }

    /// <summary>Destroys a page; the next call for it makes a new one.</summary>
    public void UnloadUI(string path)
    {
        if (!pages.Remove(path, out SceneObject? page)) return;
        if (page.Get<BaseUIView>() is { } view) view.Unload();
        else page.Destroy();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Camera.Interface = new SceneObject("UICamera", Object).Add(new Camera { Layers = ["UI"], Depth = 100 });
        uiRoot = new SceneObject("UIRoot") { KeepAcrossScenes = true, Layer = "UI" };
        uiRoot.Add<ScreenRoot>();
    }

    static SceneObject? Load(string path, SceneObject parent)
    {
        SceneObject? made = PageLoader.MakePage(path, parent);
        if (made == null) Log.Fault(new FileNotFoundException("There is no such page."), path);
        return made;
    }
}
