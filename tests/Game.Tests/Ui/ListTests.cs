/*
 * Tests the long list that reuses its cells, the grid and the queue that make cells as needed, and
 * a list described by a page file. List builds a small looper from a template cell, BindDataSource
 * gives it data, and Seen turns what the window shows into a string to compare. Most changes to
 * size or position take effect in the next World.Frame. The static counters made and configured
 * tell whether cells were reused, and List sets them to 0, so they count for one list at a time.
 */
using System.Numerics;
using Qelmarch.Engine.Tests;

namespace Qelmarch.Game.Tests.Ui;

public class ListTests : PageFixture
{
    /// <summary>
    /// Static because the list creates the cells from a template, so a test has no way to hand them
    /// an object to count in.
    /// </summary>
    static int configured, made;

    public sealed class RowCell : ScrollViewCell
    {
        protected override void StartInit() => made++;

        /// <summary>
        /// Runs again whenever a cell is given other data, whereas StartInit runs once for a cell.
        /// </summary>
        public override void ConfigureBlockData()
        {
            configured++;
            Get<Label>()!.Text = $"{dataObject}";
        }
    }

    /// <param name="set">Changes settings before the list is created.</param>
    static ScrollViewLooper List(SceneObject parent, float width, float height, Action<ScrollViewLooper>? set = null)
    {
        SceneObject window = Box(parent, "list", 400, 400, width, height);
        // The template is a child of the window before the looper is added. Its height of 20
        // decides how much fits: a window of 100 shows five rows.
        var template = new SceneObject("cell", window);
        template.Add<Label>();
        template.Rect!.SizeDelta = new(100, 20);
        template.Add<RowCell>();
        var list = new ScrollViewLooper();
        set?.Invoke(list);
        window.Add(list);
        (configured, made) = (0, 0);
        return list;
    }

    /// <summary>What a player sees, from top to bottom and from left to right.</summary>
    static string Seen(ScrollViewLooper list)
    {
        // A cell counts as seen when its middle lies in the window, so one half cut off at the
        // edge may still count. Heights are rounded to keep the cells of a row together before
        // they are sorted from left to right.
        return string.Join(" ", list.Object.AllBelow<RowCell>().Where(cell => cell.IsLive)
            .Select(cell => (cell.Get<Label>()!.Text, Middle: Middle(cell.Object)))
            .Where(cell => list.Object.Rect!.Contains(cell.Middle))
            .OrderByDescending(cell => MathF.Round(cell.Middle.Y)).ThenBy(cell => cell.Middle.X).Select(cell => cell.Text));
    }

    static Vector2 Middle(SceneObject thing) => thing.ToWorld((thing.Rect!.Low + thing.Rect.High) / 2);

    [Fact]
    public void Long_list_has_cells_for_one_window_and_a_row()
    {
        ScrollViewLooper list = List(Root, 100, 100);
        Root.LocalScale *= .9f;   // as windows are while they open
        list.BindDataSource(Enumerable.Range(0, 10_000).ToArray());
        Root.LocalScale /= .9f;
        // A window of 100 holds 100 / 20 = 5 rows, and one more makes 6 cells for 10,000 items.
        Assert.Equal((6, 6, "0 1 2 3 4"), (made, configured, Seen(list)));

        list.scrollRect.ScrollBy(new(0, 60));
        World.Frame(Step);
        // Scrolling by 60 passes three rows: three cells are filled anew, 6 + 3 = 9, and none is
        // made.
        Assert.Equal((6, 9, "3 4 5 6 7"), (made, configured, Seen(list)));

        // It stays where it is when the same list comes again, and goes back when asked.
        list.BindDataSource(Enumerable.Range(100, 50).ToArray(), backToStart: false);
        // Still three rows down, so the new data begins at 103.
        Assert.Equal("103 104 105 106 107", Seen(list));
        // Far more than the list is long: it has to stop with the last five of its fifty rows.
        list.scrollRect.ScrollBy(new(0, 1e6f));
        World.Frame(Step);
        Assert.Equal("145 146 147 148 149", Seen(list));
        // Two rows leave nothing to scroll, so even a list that should stay in place has to return
        // to the start.
        list.BindDataSource(Enumerable.Range(0, 2).ToArray(), backToStart: false);
        Assert.Equal("0 1", Seen(list));
        Assert.Equal(6, made);

        list.BindDataSource(Enumerable.Range(0, 50).ToArray());
        // A taller window shows 160 / 20 = 8 rows, for which more cells have to be made.
        list.Object.Rect!.SizeDelta = new(100, 160);
        World.Frame(Step);
        Assert.Equal("0 1 2 3 4 5 6 7", Seen(list));
    }

    /// <summary>
    /// The window of 300 by 100 has room for three cells across and five down, so 100 items show 3
    /// * 5 = 15. Sideways, columns counts the rows, and items run down before they run across: two
    /// rows read 0 2 4 and 1 3 5.
    /// </summary>
    [Theory]
    [InlineData(false, 3, 7, INITSTATE.TOP, "0 1 2 3 4 5 6")]
    [InlineData(false, 3, 100, INITSTATE.TOP, "0 1 2 3 4 5 6 7 8 9 10 11 12 13 14")]
    [InlineData(true, 1, 100, INITSTATE.LEFT, "0 1 2")]
    [InlineData(true, 2, 100, INITSTATE.LEFT, "0 2 4 1 3 5")]
    [InlineData(false, 1, 1, INITSTATE.CENTER, "0")]
    public void List_fills_rows_or_columns(bool sideways, int columns, int count, INITSTATE start, string seen)
    {
        ScrollViewLooper list = List(Root, 300, 100, fresh =>
        {
            fresh.Columns = columns;
            fresh.initState = start;
        });
        (list.scrollRect.Horizontal, list.scrollRect.Vertical) = (sideways, !sideways);
        list.BindDataSource(Enumerable.Range(0, count).ToArray());
        Assert.Equal(seen, Seen(list));
        // Only a centred list has a place to check beyond the order: its single cell lies in the
        // middle of the window.
        if (start != INITSTATE.CENTER) return;
        RowCell only = list.Object.AllBelow<RowCell>().Single(cell => cell.IsLive);
        Assert.Equal(list.Object.WorldPosition.Y, Middle(only.Object).Y, 1);
    }

    [Fact]
    public void Selection_is_told_to_all_cells_in_the_window()
    {
        ScrollViewLooper list = List(Root, 100, 100);
        string told = "";
        // A chosen cell is written in brackets, so one selection in a list of three reads 01[2].
        list.onCellSelected = (_, index, on) => told += on ? $"[{index}]" : $"{index}";
        list.onCellClick = (_, index) => list.SelectCell(index);
        // Set before there is any data, it still takes the place of "a" after binding.
        list.SetCellsData("A", 0);
        list.BindDataSource(new List<string> { "a", "b", "c" });
        told = "";
        Click(400, 400);   // the third row
        // Choosing the same cell again keeps it chosen and tells all cells once more.
        list.SelectCell(2);
        Assert.Equal("01[2]01[2]", told);
        list.SelectCell(0, multiple: true);
        Assert.Equal([2, 0], list.GetSelectCells());
        // With multiple, a cell that is already chosen is taken out again and the others stay.
        list.SelectCell(2, multiple: true);
        Assert.Equal([0], list.selectedIndex);

        list.SetCellsData("B", 1);
        Assert.Equal("A B c", Seen(list));
    }

    /// <summary>
    /// A walk is the starting index, then pairs of a key and the index it should lead to. Down from
    /// 5 would be 8, which doesn't exist, so it ends at 7. Left from 3 goes to 2 in the row above,
    /// and at the last item Right stays.
    /// </summary>
    [Theory]
    [InlineData(3, "1 Right 2 Down 5 Down 7 Right 7 Up 4 Left 3 Left 2")]   // eight things: the last row is short
    [InlineData(1, "6 Down 7 Down 7 Right 7 Up 6")]
    public void Arrow_keys_choose_the_neighbour_and_scroll_to_it(int columns, string walk)
    {
        // Only two rows fit into a height of 40, so the walk can't succeed without scrolling.
        ScrollViewLooper list = List(Root, 300, 40, fresh => fresh.Columns = columns);
        list.onCellClick = (_, index) => list.SelectCell(index);
        list.BindDataSource(Enumerable.Range(0, 8).ToArray());
        string[] steps = walk.Split(' ');
        Input.Press(new(Key.Down));
        World.Frame(Step);
        Assert.Empty(list.selectedIndex);   // nothing is chosen
        list.ScrollTo(int.Parse(steps[0]));
        list.SelectCell(int.Parse(steps[0]));
        // Steps by two, over a key and its expected index.
        for (int i = 1; i < steps.Length; i += 2)
        {
            Input.Press(new(Enum.Parse<Key>(steps[i])));
            World.Frame(Step);
            Assert.Equal([int.Parse(steps[i + 1])], list.selectedIndex);
            Assert.Contains(steps[i + 1], Seen(list).Split(' '));
        }
    }

    [Fact]
    public void List_scrolls_on_when_it_is_bound_anew()
    {
        ScrollViewLooper list = List(Root, 100, 100);
        list.BindDataSource(Enumerable.Range(0, 50).ToArray());
        list.scrollRect.ScrollBy(new(0, 60));
        // The second turn has nothing left to scroll and gives false, although the list is still
        // gliding towards the start.
        Assert.Equal((true, false), (list.scrollRect.OnWheel(5), list.scrollRect.OnWheel(5)));   // the first turn reaches the start
        World.Frame(Step);
        // New data during the glide must not stop it: after 60 frames it has arrived at 0.
        list.RefreshList(Enumerable.Range(0, 50).ToArray());
        Frames(60);
        Assert.Equal("0 1 2 3 4", Seen(list));
        Assert.Equal(0, list.scrollRect.Seen.Start, .001f);
    }

    [Fact]
    public void Grid_makes_hides_and_keeps_cells()
    {
        SceneObject grid = Box(Root, "grid", 300, 300);
        new SceneObject("first", grid).Add<Label>();
        var helper = grid.Add<GridLayoutHelper>();
        // Growing, shrinking and growing again: the text with the count shows that old cells are
        // filled anew as well.
        foreach (int count in (int[])[3, 1, 4]) helper.BindDataSource(count, (cell, i) => cell.Get<Label>()!.Text = $"{i}/{count}");
        Assert.Equal(["0/4", "1/4", "2/4", "3/4"], grid.Children.Where(c => c.Active).Select(c => c.Get<Label>()!.Text));
        helper.BindDataSource(2, (_, _) => { });
        // Cells beyond the count are hidden and kept for later, not removed.
        Assert.Equal([true, true, false, false], grid.Children.Select(c => c.Active));
        // With no items the whole grid is hidden, and the next binding has to show it again.
        helper.Refresh(0);
        Assert.False(grid.Active);
        helper.BindDataSource(1, (_, _) => { });   // the page opens again
        Assert.True(grid.Active);
    }

    [Fact]
    public void Rows_are_lifted_by_newer_ones_and_used_again()
    {
        SceneObject table = Box(Root, "table", 300, 300);
        new SceneObject("row", table).Add<Label>();
        var queue = table.Add(new QueueTableHelper { initCount = 2 });
        foreach (string text in (string[])["a", "b", "c"])
        {
            // Each new row starts at 0 and lifts the older ones by 30, which puts the first of
            // three at 60.
            queue.OnFlush(row => row.Get<Label>()!.Text = text, 30, 1);
            World.Frame(Step);
        }
        Frames(15);
        IEnumerable<SceneObject> rows = table.Children.Where(row => row.Active);
        Assert.Equal(["a 60", "b 30", "c 0"], rows.Select(row => $"{row.Get<Label>()!.Text} {MathF.Round(row.Rect!.AnchoredPosition.Y)}"));
        Frames(70);
        Assert.DoesNotContain(table.Children, row => row.Active);
        queue.OnFlush(null, 30, 1);
        // A faded row is used again with its alpha back at 1, and a fill action of null is
        // accepted.
        Assert.Equal((4, 1f), (table.Children.Count, rows.Single().Get<Group>()!.Alpha));
    }

    /// <summary>
    /// The view of a cell: Binder fills Name with the label of that name once the view is created.
    /// </summary>
    public sealed class NameView : Component
    {
        [Bind] public Label Name = null!;
        protected override void OnCreated() => Binder.Bind(this);
    }

    public sealed class NameCell : BaseUIViewCell<NameView, string>
    {
        protected override void Fill(NameView view, string data) => view.Name.Text = data;
    }

    [Fact]
    public void List_takes_its_settings_from_the_page_file()
    {
        // The reader has to know the types of both assemblies before it meets ScrollViewLooper and
        // NameCell as tags.
        PageWords.Know(typeof(ScrollViewLooper).Assembly);
        PageWords.Know(typeof(NameCell).Assembly);
        // Collects the faults of reading and of making the page, so one check covers both.
        List<PageFault> faults = [];
        SceneObject page = new PageKit().Read("page", """
            <page order="3">
              <ScrollViewLooper name="Looper" box="100,100,300,100" columns="2" spacing="10,0">
                <part is="ScrollView" elastic="no"/>
                <NameCell view="NameView" box="0,0,100,40"><Label name="Name"/></NameCell>
              </ScrollViewLooper>
            </page>
            """, faults)!.Make(Root, faults);
        Assert.Empty(faults);
        var list = page.Find<ScrollViewLooper>("Looper")!;
        World.Frame(Step);
        Assert.DoesNotContain(page.AllBelow<Label>(), label => label.IsLive);   // the template itself is never seen

        list.BindDataSource(new[] { "甲", "乙", "丙" });
        World.Frame(Step);
        Assert.Equal(["甲", "乙", "丙"], page.AllBelow<Label>().Where(label => label.IsLive).Select(label => label.Text));
    }
}
