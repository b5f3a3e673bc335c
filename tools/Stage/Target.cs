using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using Qelmarch.Engine;
using Qelmarch.Game;

namespace Qelmarch.Stage;

/// <summary>A control on the screen, as scripts name it: by its "text", by its path below a page, or by a point from the upper left.</summary>
sealed partial record Target(string Name, bool IsText, Vector2? At)
{
    public static Target Read(string word)
    {
        bool isText = word.Length > 1 && word[0] == '"' && word[^1] == '"';
        return isText ? new(word[1..^1].Replace("\\n", "\n"), true, null) : new(word, false, Point(word));
    }

    public static Vector2? Point(string word)
    {
        if (word.Split(',') is not [var x, var y]) return null;
        if (!float.TryParse(x, CultureInfo.InvariantCulture, out float across)) return null;
        return float.TryParse(y, CultureInfo.InvariantCulture, out float down) ? new(across, down) : null;
    }

    /// <summary>Turns a point from the upper left into a pixel of the engine, which counts from the lower left.</summary>
    public static Vector2 Pixel(Vector2 point) => new(point.X, Screen.Pixels.Y - point.Y);

    /// <summary>Frontmost object that fits and that a player can see; null for none.</summary>
    public SceneObject? Seen => (IsText ? Labelled() : Placed()).FirstOrDefault(IsVisible);

    public SceneObject Find() => Seen
        ?? throw new StepException(IsText ? $"Nothing shows \"{Name}\"" : $"No page shows anything at {Name}");

    /// <summary>Pixel to tap. Fails when the tap would reach something else.</summary>
    public Vector2 Reach()
    {
        if (At is { } written)
        {
            Vector2 pixel = Pixel(written);
            return Handler(pixel) != null || IsLand(pixel) ? pixel : throw new StepException($"Nothing takes a tap there: {Under(pixel)}");
        }
        SceneObject thing = Find();
        if (PointOn(thing) is { } point) return point;
        Vector2 middle = Middle(thing);
        string effect = Handler(middle) is { } hit ? $"reach {hit}" : "do nothing";
        throw new StepException($"A tap on {thing} would {effect}: {Under(middle)}");
    }

    /// <summary>Pixel at which the object can be tapped; null when something covers it.</summary>
    public static Vector2? PointOn(SceneObject thing)
    {
        Vector2 middle = Middle(thing);
        SceneObject? hit = Handler(middle);
        return hit != null && (hit == thing || thing.IsBelow(hit) || hit.IsBelow(thing) || thing.Parent == hit.Parent) ? middle : null;
    }

    /// <summary>All parts of a kind that a player can see, those of the frontmost page first.</summary>
    public static IEnumerable<T> All<T>() where T : Component =>
        Canvases().SelectMany(static canvas => canvas.AllBelow<T>()).Where(static part => IsVisible(part.Object));

    IEnumerable<SceneObject> Labelled()
    {
        Label[] labels = [.. Canvases().SelectMany(canvas => canvas.AllBelow<Label>()).Where(label => Plain(label.Text).Contains(Name))];
        return labels.OrderByDescending(label => Plain(label.Text) == Name).Select(label => label.Object);
    }

    /// <summary>Objects whose path ends with the name, those nearest to the root first.</summary>
    IEnumerable<SceneObject> Placed() => Canvases().SelectMany(Levels).Select(thing => thing.Find(Name)).OfType<SceneObject>();

    static IEnumerable<SceneObject> Levels(SceneObject top)
    {
        var waiting = new Queue<SceneObject>([top]);
        while (waiting.TryDequeue(out SceneObject? next))
        {
            yield return next;
            foreach (SceneObject child in next.Children) waiting.Enqueue(child);
        }
    }

    static IEnumerable<SceneObject> Canvases() => Renderer.All.Reverse().OfType<Canvas>().Select(canvas => canvas.Object).ToArray();

    static bool IsVisible(SceneObject thing)
    {
        if (!thing.IsActive || !thing.Exists()) return false;
        if (thing.Get<Graphic>() is { } graphic && (!graphic.IsLive || graphic.Colour.Alpha == 0)) return false;
        Vector2 middle = Middle(thing);
        if (middle.X < 0 || middle.Y < 0 || middle.X > Screen.Pixels.X || middle.Y > Screen.Pixels.Y) return false;
        if (IsCovered(thing, middle)) return false;
        for (SceneObject? above = thing; above != null; above = above.Parent)
        {
            if (above.Get<Engine.Group>() is { IsLive: true, Alpha: <= 0 }) return false;
            if (above.Get<Mask>() is { IsLive: true } && !above.Rect!.Contains(Eye.ToWorld(middle))) return false;
        }
        return true;
    }

    /// <summary>True when an opaque picture of a page further in front covers the pixel.</summary>
    static bool IsCovered(SceneObject thing, Vector2 pixel)
    {
        int order = thing.GetAbove<Canvas>()?.Order ?? 0;
        return Pointer.AllAt(pixel).Exists(hit => hit.Get<Image>() is { Colour.Alpha: 255 } && hit.GetAbove<Canvas>()!.Order > order);
    }

    static Vector2 Middle(SceneObject thing) => Eye.ToScreen(thing.ToWorld(thing.Rect is { } rect ? (rect.Low + rect.High) / 2 : default));

    static Camera Eye => Camera.Interface ?? throw new StepException("There is no interface yet");

    static SceneObject? Handler(Vector2 pixel)
    {
        SceneObject? top = Pointer.FirstAt(pixel);
        return Pointer.HandlerOf<IClickHandler>(top) ?? Pointer.HandlerOf<IPressHandler>(top);
    }

    /// <summary>True when a tap on the pixel reaches the map or the field of a fight, not a control.</summary>
    static bool IsLand(Vector2 pixel) => Pointer.FirstAt(pixel) == null
        && (CGameRoot.mCurState == SystemEnum.Battle || CGameRoot.mCurState == SystemEnum.Main && !CGameRoot.HasSystemOn2());

    static string Under(Vector2 pixel)
    {
        List<SceneObject> things = Pointer.AllAt(pixel);
        return things.Count == 0 ? "there lies nothing" : $"there lies {string.Join(", on ", things.Take(3))}";
    }

    /// <summary>The text without its tags.</summary>
    public static string Plain(string text) => Tag().Replace(text, "");

    [GeneratedRegex("<[^<>]*>")]
    private static partial Regex Tag();
}
