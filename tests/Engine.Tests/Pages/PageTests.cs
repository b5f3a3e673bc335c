/*
 * Checks how page markup becomes scene objects and how mistakes in it are reported. Read puts the
 * shared Kit into a new PageKit and reads a page against it, adding faults from both to the
 * caller's list. Make then builds the objects from the resulting plan and can add further faults.
 * The world is static, so it is reset before and after each test.
 */
using System.Numerics;

namespace Qelmarch.Engine.Tests;

public class PageTests : IDisposable
{
    public PageTests() => World.Reset();
    public void Dispose() => World.Reset();

    /// <summary>
    /// An "if" decides whether an object is made: in the tests, a filled title gives a Ribbon and
    /// close="no" leaves out Close_Button. The slot in Body takes the elements written inside a
    /// window.
    /// </summary>
    const string Kit = """
        <kit>
          <colour name="gold" is="#C9A15A"/>
          <style name="quiet" colour="gold" fill="0.5"/>
          <template name="window" title="" close="yes">
            <Image style="quiet">
              <object name="Ribbon" if="{title}" box="100,-20,200,40"/>
              <object name="Close_Button" if="{close}" box="0,0,40,40"/>
              <object name="Body" box="20,40,360,200"><slot/></object>
            </Image>
          </template>
        </kit>
        """;

    public sealed class View : Component
    {
        /// <summary>
        /// The single attribute covers all three fields, and the field name is the object name that
        /// is looked for.
        /// </summary>
        [Bind] public readonly Image? Icon, Frame, Gone;
        [Bind(Optional = true)] public readonly Image? Extra;

        protected internal override void OnCreated() => Binder.Bind(this);
    }

    public sealed class Choosy : Component, IDemanding
    {
        /// <summary>
        /// Null means that nothing is missing. A text becomes a fault at the element's place in the
        /// page.
        /// </summary>
        public string? Missing => Object.Children.Count == 0 ? "Nothing to choose from" : null;
    }

    static PagePlan? Read(string page, List<PageFault> faults)
    {
        var kit = new PageKit();
        kit.Add("kit.xml", Kit, faults);
        return kit.Read("page.xml", page, faults);
    }

    [Fact]
    public void Template_accepts_attributes_parts_and_inner_elements()
    {
        List<PageFault> faults = [];
        SceneObject page = Read("""
            <page name="Page">
              <window name="Window" box="100,50,400,300" title="行囊" close="no" fill="1">
                <part is="Group" alpha="0.5"/>
                <Image name="Cell {i}" box="10,10,30,30" repeat="3" step="40,0"/>
              </window>
              <object name="Purse" box="1200,10,100,40" hold="right top"/>
            </page>
            """, faults)!.Make(new SceneObject("UIRoot").Add<ScreenRoot>().Object, faults);

        Assert.Empty(faults);
        SceneObject window = page.Find("Window")!;
        // The colour comes from the style by way of "gold", printed with alpha first. The window's
        // own fill="1" wins over the 0.5 of the style, and the part adds its Group to the window's
        // object, not to a child.
        Assert.Equal("#ffc9a15a", window.Get<Image>()!.Colour.ToString());
        Assert.Equal((1f, .5f), (window.Get<Image>()!.Fill, window.Get<Group>()!.Alpha));
        Assert.NotNull(window.Find("Ribbon"));
        Assert.Null(window.Find("Close_Button"));

        // Upper left corner of the third cell within the page.
        SceneObject cell = window.Find("Body/Cell 2")!;
        // Boxes count downwards from the upper left while world Y goes up, hence the negative Y.
        // Across, the window gives 100, Body 20, the cell 10, and two steps of 40 the last 80,
        // since {i} starts at 0.
        Vector2 corner = cell.ToWorld(new(cell.Rect!.Low.X, cell.Rect.High.Y)) - page.ToWorld(new(page.Rect!.Low.X, page.Rect.High.Y));
        Assert.Equal(new(100 + 20 + 10 + 80, -(50 + 40 + 10)), corner);

        // The purse ends at 1200 + 100 = 1300, which is 34 short of a width of 1334. Held at the
        // right, it must keep those 34 when the screen grows by 200.
        Screen.Resize(1534, 750);
        SceneObject purse = page.Find("Purse")!;
        Assert.Equal(page.ToWorld(page.Rect.High).X - 34, purse.ToWorld(purse.Rect!.High).X, 3);
        Screen.Resize(1334, 750);
    }

    [Fact]
    public void Page_reader_reports_all_faults_with_their_lines()
    {
        List<PageFault> faults = [];
        Read("""
            <page>
              <Imagine/>
              <Image fill="much"/>
              <Image depth="3"/>
              <window style="loud" box="1,2,3"/>
              <Image><part is="Group" alpha="{none}"/></Image>
            </page>
            """, faults);
        Assert.Equal([2, 3, 4, 5, 5, 6, 6], faults.Select(fault => fault.Line).Order());

        // Broken markup, or a page that switches itself off, must leave a fault behind. The list
        // is cleared each time so that an earlier fault can't satisfy the check.
        foreach (string nothing in (string[])["<page", "<page if=''/>", "<page repeat='no'/>"])
        {
            faults.Clear();
            Read(nothing, faults);
            Assert.NotEmpty(faults);
        }
    }

    [Fact]
    public void Faults_found_while_making_a_page_name_their_file_and_line()
    {
        // Makes the components of this assembly, such as Choosy, known as page elements, so it has
        // to come before the page is read.
        PageWords.Know(typeof(PageTests).Assembly);
        List<PageFault> faults = [];
        var kit = new PageKit();
        kit.Add("kit.xml", """
            <kit>
              <template name="cell" picture="">
                <object>
                  <Image sprite="{picture}"/>
                  <Image sprite="not/there"/>
                </object>
              </template>
            </kit>
            """, faults);
        kit.Read("page.xml", """
            <page>
              <cell picture="nor/here"/>
              <Choosy/>
              <Choosy><object/></Choosy>
            </page>
            """, faults)!.Make(faults: faults);
        // A bad value is blamed on the place where it was written: "nor/here" came from the page,
        // "not/there" stands in the template. The second Choosy has a child and gives no fault.
        // The order counts here.
        Assert.Equal([("page.xml", 2), ("kit.xml", 5), ("page.xml", 3)], faults.Select(fault => (fault.File, fault.Line)));
    }

    [Fact]
    public void View_reports_missing_and_ambiguous_controls()
    {
        PageWords.Know(typeof(PageTests).Assembly);
        List<string> told = [];
        Binder.Missing += told.Add;
        const string Page = """<page view="View"><Image name="Icon"/><object name="Frame"/><object><Image name="Frame"/><Image name="Icon"/></object></page>""";
        // The event is static, so the handler must go even when making the page fails, or later
        // tests would add to this list.
        try { Read(Page, [])!.Make(); }
        finally { Binder.Missing -= told.Add; }
        // Icon occurs twice and Gone not at all. Frame is no fault, because only one of the two
        // objects of that name has an Image, and Extra is optional.
        Assert.Equal(2, told.Count);
        Assert.Contains("2 times a Image at \"Icon\"", told[0]);
        Assert.Contains("no Image at \"Gone\"", told[1]);
    }

    [Fact]
    public void Too_deeply_nested_page_is_a_fault_and_not_a_crash()
    {
        List<PageFault> faults = [];
        // A stack overflow can't be caught and would end the whole test run, so the depth has to
        // be refused with a fault.
        Read($"<page>{string.Concat(Enumerable.Repeat("<object>", 30_000))}{string.Concat(Enumerable.Repeat("</object>", 30_000))}</page>", faults);
        Assert.Single(faults);
    }
}
