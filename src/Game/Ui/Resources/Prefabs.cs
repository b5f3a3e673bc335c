namespace Qelmarch.Game;

/// <summary>Makes the object for a name: a page, an effect, a figure or a picture.</summary>
static class Prefabs
{
    public static SceneObject? Make(string bundle, string name, SceneObject? parent = null)
    {
        if (PageLoader.Make(bundle, name, parent) is { } page) return page;
        var clips = new BundleClips(bundle);
        if (clips.Find(name) != null) return Figure(clips, name);
        if (clips.Find("idle") != null) return Figure(clips, "idle");
        if (Assets.Sprite(bundle, name) is not { } picture) return null;
        SceneObject thing = new(name, parent);
        thing.Add(new SpriteRenderer { Sprite = picture });
        return thing;

        SceneObject Figure(IClips movements, string first)
        {
            SceneObject figure = new(name, parent);
            figure.Add<SpriteRenderer>();
            figure.Add(new Animator { Clips = movements, First = first });
            return figure;
        }
    }
}
