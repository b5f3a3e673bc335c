namespace Qelmarch.Game;

/// <summary>
/// Opens pages by the names of their files, such as "uiloading/uistartpage". There is one of each; a page that is left stays hidden until it is
/// opened again.
/// </summary>
public sealed class UIManager : TUSingleton<UIManager>
{
    /// <summary>Drawing order of pages that name none: over the main page, under questions and tips.</summary>
    const int UsualOrder = 200;

    readonly Dictionary<string, SceneObject> pages = new(StringComparer.OrdinalIgnoreCase);
    /// <summary>The newest item made from each file.</summary>
    readonly Dictionary<string, SceneObject> items = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Parent of all pages. It stays when the scene changes.</summary>
    public SceneObject uiRoot { get; private set; } = null!;

    /// <summary>Shows a page over all that were opened before it. Null when there is no such file.</summary>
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

    /// <summary>
    /// Finds a control by a path such as "uibag/uibagpage/Tabs", on a page that was opened before or on the newest item of a file. Null when there is none.
    /// </summary>
    public SceneObject? Find(string control)
    {
        int end = control.IndexOf('/', control.IndexOf('/') + 1);
        if (end <= 0) return null;
        string file = control[..end];
        SceneObject? open = pages.GetValueOrDefault(file) ?? items.GetValueOrDefault(file);
        return open.Exists() ? open.Trace(control.AsSpan(end + 1)) : null;
    }

    /// <summary>Has all pictures of a page painted, also those of hidden parts, and returns them.</summary>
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

    /// <summary>Shows a page and returns its view. Adds the view when the page's file names none.</summary>
    public T? GetUI<T>(string path) where T : BaseUIView, new()
    {
        if (GetUI(path) is not { } page) return null;
        if (page.Get<T>() is { } view) return view;
        view = page.Add<T>();
        view.OnInitOnce();
        return view;
    }

    /// <summary>Makes an item that a page shows several times. The caller destroys it.</summary>
    public T? GetItemUI<T>(string path, SceneObject parent) where T : BaseUIView, new()
    {
        if (Load(path, parent) is not { } item) return null;
        items[path] = item;
        T view = item.GetOrAdd<T>();
        view.OnInitOnce();
        return view;
    }

    /// <summary>Shows a picture, such as "uis/uiatlas/box_2", on an image; an unknown name shows none.</summary>
    [Promised] public static void LoadUIAtlasTextrue(Image image, string path) => Utility.LoadUITextrue(image, path);
    [Promised] public static void LoadUIAtlasTextrue(Image image, string bundle, string name) => LoadUIAtlasTextrue(image, $"{bundle}/{name}");
    [Promised] public static void UnloadUITextrue(Image image) => Utility.UnloadUITextrue(image);

    /// <summary>Destroys a page. The next call for it makes a new one.</summary>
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
