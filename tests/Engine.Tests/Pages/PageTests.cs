using System.Numerics;

namespace Qelmarch.Engine.Tests;

public class PageTests : IDisposable
{
    public PageTests() => World.Reset();
    public void Dispose() => World.Reset();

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

    static PagePlan? Read(string page, List<PageFault> faults)
    {
        var kit = new PageKit();
        kit.Add("kit.xml", Kit, faults);
        return kit.Read("page.xml", page, faults);
    }

    [Fact]
    public void Templates_take_words_places_parts_and_what_stands_between_their_tags()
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
        Assert.Equal("#ffc9a15a", window.Get<Image>()!.Colour.ToString());
        Assert.Equal((1f, .5f), (window.Get<Image>()!.Fill, window.Get<Group>()!.Alpha));
        Assert.NotNull(window.Find("Ribbon"));
        Assert.Null(window.Find("Close_Button"));

        // The upper left corner of the third cell, counted as it was written.
        SceneObject cell = window.Find("Body/Cell 2")!;
        Vector2 corner = cell.ToWorld(new(cell.Rect!.Low.X, cell.Rect.High.Y)) - page.ToWorld(new(page.Rect!.Low.X, page.Rect.High.Y));
        Assert.Equal(new(100 + 20 + 10 + 80, -(50 + 40 + 10)), corner);

        Screen.Resize(1534, 750);
        SceneObject purse = page.Find("Purse")!;
        Assert.Equal(page.ToWorld(page.Rect.High).X - 34, purse.ToWorld(purse.Rect!.High).X, 3);
        Screen.Resize(1334, 750);
    }

    [Fact]
    public void Everything_that_does_not_fit_is_told_at_once_with_its_line()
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

        foreach (string nothing in (string[])["<page", "<page if=''/>", "<page repeat='no'/>"])
        {
            faults.Clear();
            Read(nothing, faults);
            Assert.NotEmpty(faults);
        }
    }
}
