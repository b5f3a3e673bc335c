namespace Qelmarch.Game;

/// <summary>Shows an object below a list only when the list leaves room for it.</summary>
public sealed class ShortList : Component
{
    /// <summary>Names of the list and of the object to show; both are children of this object.</summary>
    [Setting] public string List = "", Shows = "";
    /// <summary>Pixels that must be free below the list.</summary>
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
