namespace Qelmarch.Game;

/// <summary>
/// A short list with one cell for each element. Cells that aren't needed are hidden and kept. Its first child is the template of the cells,
/// unless the page names another.
/// </summary>
public sealed class GridLayoutHelper : Component, IDemanding, ICells
{
    Action<SceneObject, int>? fill;

    [Setting] public SceneObject? itemPrefab;
    [Setting] public float itemScale = 1;
    /// <summary>True when the grid's cells get the size of the template.</summary>
    [Setting] public bool autoCalculateBorder;

    string? IDemanding.Missing => CellBox.Missing(itemPrefab, Object);

    public void BindDataSource(int count, Action<SceneObject, int> callback)
    {
        fill = callback;
        if (count > 0) Object.Active = true;   // an empty list may have hidden it
        SceneObject? template = Template();
        while (Object.Children.Count < count && template != null)
        {
            SceneObject item = template.Clone(Object, $"item_{Object.Children.Count}");
            item.LocalScale = new(itemScale);
            item.LocalAngles = default;
        }
        for (int i = 0; i < Object.Children.Count; i++)
        {
            Object.Children[i].Active = i < count;
            if (i < count) callback(Object.Children[i], i);
        }
    }

    /// <summary>Fills the cells anew, as the last binding did. Without any the whole grid is hidden.</summary>
    [Promised]
    public void Refresh(int count)
    {
        if (fill == null) return;
        if (count > 0) BindDataSource(count, fill);
        else Object.Active = false;
    }

    /// <summary>Hides all cells and hands each one out to be cleaned.</summary>
    public void CleanDataSource(Action<SceneObject>? callback = null)
    {
        foreach (SceneObject child in Object.Children.ToArray())
        {
            child.Active = false;
            callback?.Invoke(child);
        }
    }

    public SceneObject Get(int index) => Object.Children[index];
    SceneObject? ICells.Cell(int index) => Object.Children.ElementAtOrDefault(index);

    SceneObject? Template()
    {
        itemPrefab ??= Object.Children.FirstOrDefault();
        if (autoCalculateBorder && itemPrefab != null && Get<GridLayout>() is { } grid) grid.CellSize = CellBox.Measure(itemPrefab);
        autoCalculateBorder = false;
        return itemPrefab;
    }
}
