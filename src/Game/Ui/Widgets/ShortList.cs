namespace Qelmarch.Game;

/// <summary>Below a list that leaves room, something is shown that would otherwise lie under its rows.</summary>
public sealed class ShortList : Component
{
    /// <summary>Names of the list and of what is shown; both lie below this object.</summary>
    [Setting] public string List = "", Shows = "";
    /// <summary>As much must be free.</summary>
    [Setting] public float Room = 200;

    ScrollView? list;
    SceneObject? shown;

    protected override void OnLayout()
    {
        list ??= Object.FindByName(List)?.Get<ScrollView>();
        shown ??= Object.FindByName(Shows);
        if (shown != null && list?.Content?.Rect is { } content) shown.Active = list.Viewport.Rect!.Size.Y - content.Size.Y >= Room;
    }
}
