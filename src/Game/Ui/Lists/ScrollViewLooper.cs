using System.Collections;
using System.Numerics;

namespace Qelmarch.Game;

public enum INITSTATE { LEFT, TOP, CENTER }

/// <summary>
/// A list of any length on a scroll view. Only the rows in the window have cells, which are used again for other rows. Its first child is the
/// template of the cells, unless the page names another.
/// </summary>
public sealed class ScrollViewLooper : Component, IDemanding, ICells, IArrowHandler
{
    readonly List<ScrollViewCell> cells = [];
    readonly List<int> selected = [];
    /// <summary>Elements that were set before the first list.</summary>
    readonly List<(object Element, int Index)> early = [];
    IList? data;
    SceneObject content = null!, viewport = null!;
    int firstRow, seenRows;
    /// <summary>Pixels before the first row.</summary>
    float margin;
    /// <summary>Length of the window for which the list was laid out, in pixels.</summary>
    float room;

    [Setting] public ScrollViewCell? cellPrefab;
    /// <summary>Number of cells in a row, or in a column of a list that scrolls sideways.</summary>
    [Setting] public int Columns = 1;
    /// <summary>Pixels from one cell to the next; 0 measures the template.</summary>
    [Setting] public float cellWidth, cellHeight;
    /// <summary>Pixels between two cells, when their distance is measured.</summary>
    [Setting] public Vector2 Spacing;
    /// <summary>True when all rows share the height of the window, so that nothing scrolls.</summary>
    [Setting] public bool Stretch;
    /// <summary>Pixels that always stay free before the first row.</summary>
    [Setting] public float Offset;
    /// <summary>CENTER keeps a list that doesn't fill its window in the middle.</summary>
    [Setting] public INITSTATE initState = INITSTATE.TOP;
    /// <summary>False when a tap does more than choose one cell. Arrow keys do nothing then.</summary>
    public bool TakesArrows = true;

    public Action<ScrollViewCell, int>? onCellInit, onCellClick;
    public Action<ScrollViewCell, int, bool>? onCellSelected;

    string? IDemanding.Missing
    {
        get
        {
            SceneObject window = Object.Find("Viewport") ?? Object;
            return CellBox.Missing(cellPrefab, window.Find("Content") ?? window);
        }
    }

    public ScrollView scrollRect { get; private set; } = null!;
    public IReadOnlyList<int> selectedIndex => selected;
    /// <summary>The first selected element; -1 for none.</summary>
    public int Choice => selected is [var first, ..] ? first : -1;

    bool IsSideways => scrollRect.Horizontal;
    /// <summary>Pixels from one row to the next.</summary>
    float Pitch => IsSideways ? cellWidth : cellHeight;
    /// <summary>Length of the window in pixels.</summary>
    float Room => IsSideways ? viewport.Rect!.Size.X : viewport.Rect!.Size.Y;
    /// <summary>Pixels by which the list is scrolled.</summary>
    float Scrolled => IsSideways ? -content.Rect!.AnchoredPosition.X : content.Rect!.AnchoredPosition.Y;
    int Rows => data == null ? 0 : (data.Count + Columns - 1) / Columns;

    /// <summary>Shows a list. It stays scrolled as it is when backToStart is false.</summary>
    public void BindDataSource(IList? list, bool backToStart = true)
    {
        if (list == null) return;
        SetUp();
        if (cells.Count == 0) Measure();
        data = list;
        if (backToStart)
        {
            scrollRect.Halt();
            content.Rect!.AnchoredPosition = default;
        }
        LayOut();
        if (scrollRect.Seen.Start >= 1) scrollRect.ScrollBy(default);   // the new list may end above the window
        foreach ((object element, int index) in early) SetCellsData(element, index);
        early.Clear();
    }

    /// <summary>Plays a sound for each tap on a cell, and tells its index.</summary>
    public void OnTap(Action<int> choose) => onCellClick = (_, index) =>
    {
        AudioManager.Instance.PlaySound(Sounds.Tap);
        choose(index);
    };

    public void RefreshList(IList? list, bool backToStart = false) => BindDataSource(list, backToStart);

    /// <summary>Selects one element. With multiple, others stay selected, and a second call unselects it.</summary>
    public void SelectCell(int index, bool multiple = false)
    {
        if (!selected.Contains(index))
        {
            if (!multiple) selected.Clear();
            selected.Add(index);
        }
        else if (multiple) selected.Remove(index);

        MarkAll();
    }

    /// <summary>Selects these elements and no others.</summary>
    public void SelectCells(IEnumerable<int> indices)
    {
        selected.Clear();
        selected.AddRange(indices);
        MarkAll();
    }

    /// <summary>Scrolls an element to the middle of the window, as far as the list's ends allow.</summary>
    public void ScrollTo(int index)
    {
        float start = margin + index / Columns * Pitch - Scrolled;
        ScrollOn(start - (Room - Pitch) / 2);
    }

    void ScrollOn(float pixels) => scrollRect.ScrollBy(IsSideways ? new(-pixels, 0) : new(0, pixels));

    /// <summary>Chooses the neighbour of the selected cell. False when not exactly one is selected, or the list doesn't run in this direction.</summary>
    bool IArrowHandler.OnArrow(int right, int down)
    {
        if (IsSideways) (right, down) = (down, right);
        if (!TakesArrows || data == null || onCellClick == null) return false;
        if (selected is not [var from and >= 0]) return false;
        if (right != 0 && Columns == 1) return false;

        int to = from + right + down * Columns;
        if (down > 0 && from / Columns < Rows - 1) to = Math.Min(to, data.Count - 1);   // the last row may be short
        Tap(to);
        return true;
    }

    /// <summary>Scrolls to an element and does what a tap on it does. Nothing happens on a closed page, or without such an element.</summary>
    public void Tap(int index)
    {
        if (!Object.IsActive || index < 0 || index >= (data?.Count ?? 0)) return;
        ScrollIntoView(index);
        if (cells.Find(cell => cell.dataIndex == index && cell.dataObject != null) is { } cell) onCellClick?.Invoke(cell, index);
    }

    /// <summary>Scrolls only as far as needed to show the whole row of an element.</summary>
    void ScrollIntoView(int index)
    {
        float start = margin + index / Columns * Pitch - Scrolled;
        float hiddenBefore = Math.Min(0, start), hiddenAfter = Math.Max(0, start + Pitch - Room);
        float way = hiddenBefore + hiddenAfter;
        if (way != 0) ScrollOn(way);
        Fill();
    }

    /// <summary>Finds the cell of an element; scrolls there first when it is out of the window.</summary>
    SceneObject? ICells.Cell(int index)
    {
        if (index >= (data?.Count ?? 0)) return null;
        if (cells.Find(cell => cell.dataIndex == index) is { } cell) return cell.Object;
        ScrollTo(index);
        return null;
    }

    public void ClearSelectCell() => selected.Clear();
    [Promised] public List<int> GetSelectCells() => [.. selected];

    /// <summary>Shows an element anew when its cell is in the window. Before the first list, it waits for that.</summary>
    /// <param name="index">-1 looks for the element in the list.</param>
    public void SetCellsData(object element, int index = -1)
    {
        if (data == null)
        {
            early.Add((element, index));
            return;
        }
        if (index < 0) index = data.IndexOf(element);
        if (index < 0 || cells.Find(cell => cell.dataIndex == index && cell.dataObject != null) is not { } cell) return;
        cell.InitCell(this, element, index);
        cell.ConfigureBlockData();
    }

    /// <summary>Cleans the cells when the page closes.</summary>
    [Promised]
    public void Clean()
    {
        foreach (ScrollViewCell cell in cells) cell.CleanBlock();
    }

    /// <summary>Cleans also the cells of lists inside the cells.</summary>
    [Promised]
    public void CleanWithChildren()
    {
        foreach (ScrollViewCell inner in cells.SelectMany(cell => cell.Object.AllBelow<ScrollViewCell>())) inner.CleanBlock();
    }

    protected override void OnCreated() => SetUp();

    // After the scroll view has moved, before anything is drawn.
    protected override void OnAfterUpdate()
    {
        if (data == null) return;
        if (Room != room) LayOut();   // the window has another size
        else if (FirstRow() != firstRow) Fill();
    }

    void SetUp()
    {
        if (scrollRect != null) return;
        scrollRect = Object.GetOrAdd<ScrollView>();
        viewport = scrollRect.Viewport;
        content = scrollRect.Content = viewport.Find("Content") ?? WrapChildren();
        cellPrefab ??= content.Children.FirstOrDefault()?.GetOrAdd<ScrollViewCell>()
            ?? throw new InvalidOperationException($"{Object} has no template for its cells.");
        cellPrefab.Object.Active = false;
    }

    /// <summary>Measures the template, and anchors content and cells to the edge where the list begins.</summary>
    void Measure()
    {
        SceneObject template = cellPrefab!.Object;
        Columns = Math.Max(1, Columns);
        Vector2 size = template.Rect!.Size, box = CellBox.Measure(template) + Spacing;
        if (cellWidth <= 0) cellWidth = box.X;
        if (cellHeight <= 0) cellHeight = box.Y;
        foreach (RectPlace rect in (RectPlace[])[content.Rect!, template.Rect])
        {
            rect.AnchorMin = rect.AnchorMax = rect.Pivot = IsSideways ? new(0, .5f) : new(.5f, 1);
            rect.AnchoredPosition = default;
        }
        template.Rect.SizeDelta = size;
    }

    SceneObject WrapChildren()
    {
        SceneObject[] children = [.. viewport.Children];
        var wrap = new SceneObject("Content", viewport);
        wrap.UseRect();
        foreach (SceneObject child in children)
        {
            Vector2 size = child.UseRect().Size;   // keeps children that are as wide as the list
            child.MoveTo(wrap, keepPlace: false);
            child.Rect!.Resize(size);
        }
        return wrap;
    }

    void LayOut()
    {
        room = Room;
        if (Stretch && Rows > 0)
        {
            cellHeight = (room - Offset) / Rows;
            foreach (SceneObject cell in cells.Select(static cell => cell.Object).Prepend(cellPrefab!.Object))
                cell.Rect!.Resize(cell.Rect.Size with { Y = cellHeight - Spacing.Y });
        }
        float length = Rows * Pitch + Offset;
        margin = Offset + (initState == INITSTATE.CENTER ? Math.Max(0, (room - length) / 2) : 0);
        length += margin - Offset;
        content.Rect!.SizeDelta = IsSideways ? new(length, cellHeight * Columns) : new(cellWidth * Columns, length);

        seenRows = Math.Max(1, (int)MathF.Ceiling(room / Pitch - .001f));
        while (cells.Count < Columns * (seenRows + 1)) cells.Add(cellPrefab!.Object.Clone(content, $"{cells.Count}").Get<ScrollViewCell>()!);
        firstRow = FirstRow();
        for (int i = 0; i < cells.Count; i++) Show(firstRow * Columns + i);
    }

    /// <summary>First row in the window, at most the one from which the rest of the list fills it.</summary>
    int FirstRow()
    {
        int row = (int)MathF.Floor((Scrolled - margin) / Pitch);
        return Math.Clamp(row, 0, Math.Max(0, Rows - seenRows - 1));
    }

    /// <summary>Gives cells that have left the window to rows that have come into it.</summary>
    void Fill()
    {
        firstRow = FirstRow();
        for (int i = 0; i < cells.Count; i++)
        {
            int index = firstRow * Columns + i;
            if (cells[index % cells.Count].dataIndex != index) Show(index);
        }
    }

    void Show(int index)
    {
        ScrollViewCell cell = cells[index % cells.Count];
        (int row, int column) = (index / Columns, index % Columns);
        float along = margin + row * Pitch, across = column - (Columns - 1) / 2f;
        cell.Object.Rect!.AnchoredPosition = IsSideways ? new(along, -across * cellHeight) : new(across * cellWidth, -along);
        cell.InitCell(this, index < data!.Count ? data[index] : null, index);
        if (cell.dataObject == null) return;
        cell.ConfigureBlockData();
        onCellInit?.Invoke(cell, index);
        Mark(cell);
    }

    void MarkAll()
    {
        // Listeners may change the selection or the list.
        foreach (ScrollViewCell cell in cells.ToArray()) if (cell.dataObject != null) Mark(cell);
    }

    /// <summary>Tells the cell and the page whether the cell's element is selected.</summary>
    void Mark(ScrollViewCell cell)
    {
        bool chosen = selected.Contains(cell.dataIndex);
        cell.ChooseBlockData(chosen);
        onCellSelected?.Invoke(cell, cell.dataIndex, chosen);
    }
}
