namespace Qelmarch.Game;

/// <summary>One place of a <see cref="ScrollViewLooper"/>, lent to one element after the other.</summary>
public class ScrollViewCell : Component, IClickHandler
{
    /// <summary>False when the cell stays visible without an element.</summary>
    [Setting] public bool deactivateIfNull = true;

    public ScrollViewLooper? controller { get; private set; }
    /// <summary>The element; null behind the end of the list.</summary>
    public object? dataObject { get; private set; }
    /// <summary>The element's place in the list; -1 before the first.</summary>
    public int dataIndex { get; private set; } = -1;

    public void InitCell(ScrollViewLooper list, object? element, int index)
    {
        controller = list;
        dataObject = element;
        dataIndex = index;
        if (deactivateIfNull) Object.Active = element != null;
    }

    public void OnClick(in PointerEvent pointer)
    {
        if (pointer.Button == 0 && dataObject != null) controller?.onCellClick?.Invoke(this, dataIndex);
    }

    /// <summary>Called once when the cell is made.</summary>
    protected virtual void StartInit() { }
    /// <summary>Shows the element.</summary>
    public virtual void ConfigureBlockData() { }
    /// <summary>Shows whether the element is selected. Called for every cell in view whenever the selection changes.</summary>
    public virtual void ChooseBlockData(bool selected) { }
    /// <summary>Gives back pictures when the page closes.</summary>
    public virtual void CleanBlock() { }

    protected override void OnCreated() => StartInit();
}
