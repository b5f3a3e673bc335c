namespace Qelmarch.Engine;

/// <summary>Makes the pictures that bundles name but don't hold. Size and cut are known at once, the pixels come later.</summary>
public interface IPictureSource
{
    Sprite? Sprite(string bundle, string name);
}

/// <summary>What the game shows and plays, by bundle and name or by "bundle/name". Case doesn't matter; what isn't there is null.</summary>
public static partial class Assets
{
    public static IPictureSource? Pictures { get; set; }

    public static Sprite? Sprite(string bundle, string name) => Pictures?.Sprite(bundle, name);

    public static Sprite? Sprite(string path)
    {
        int end = path.LastIndexOf('/');
        return end < 0 ? null : Sprite(path[..end], path[(end + 1)..]);
    }
}
