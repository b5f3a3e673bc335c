/*
 * Checks how TextLayout turns a string into coloured letters, lines and positions, and how a
 * Label's height drives the column around it. Read parses the text, Break splits it into lines by
 * width, and Place then sets the position of each letter, so the placing tests call them in that
 * order. With size 10 the expected values follow from widths of 10 and 5. The column test runs
 * through World.Frame instead, because the layout only has to be right after a frame.
 */
using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Engine.Tests;

/// <summary>Without fonts, a Chinese character is as wide as the font size and a Latin one half as wide.</summary>
public class TextTests
{
    static string[] Lines(string text, float width, bool even = false)
    {
        // Codes are whole code points, so each becomes a string of one or two chars. That keeps
        // the array index equal to the letter index that Start and End (exclusive) refer to.
        TextLayout layout = new TextLayout().Read(text, new("", 10));
        layout.Break(width, even);
        string[] letters = [.. layout.Letters.Select(letter => char.ConvertFromUtf32(letter.Code))];
        return [.. layout.Lines.Select(line => string.Concat(letters[line.Start..line.End]))];
    }

    /// <summary>
    /// A width of 40 holds four Chinese characters. In the second row a comma would begin the next
    /// line, so 山 moves down with it; an opening quote likewise may not end a line. A word without
    /// a break is cut only when it is too long: six letters of 5 fill 30.
    /// </summary>
    [Theory]
    [InlineData("山外青山楼外楼", 40, "山外青山|楼外楼")]
    [InlineData("山外青山，楼外楼。", 40, "山外青|山，楼外|楼。")]
    [InlineData("他说：“走吧。”", 40, "他说：|“走|吧。”")]
    [InlineData("得 Qelmarch 剑", 40, "得 |Qelmarch |剑")]   // the blank after the word needs no room
    [InlineData("abcdefghijkl", 30, "abcdef|ghijkl")]
    [InlineData("一\n\n二", 100, "一||二")]
    public void Lines_break_where_a_reader_expects_it(string text, float width, string lines) => Assert.Equal(lines.Split('|'), Lines(text, width));

    /// <summary>
    /// A width of 150 holds 15 characters. The 17 of the second row would split 15 and 2, but 13
    /// and 4 are expected. With even set, 16 characters split 8 and 8, while a comma near the
    /// middle is preferred to equal halves.
    /// </summary>
    [Theory]
    [InlineData(false, "每位侠客能学三门功法，同时用一门。", "每位侠客能学三门功法，|同时用一门。")]
    [InlineData(false, "一二三四五六七八九十一二三四五六七", "一二三四五六七八九十一二三|四五六七")]
    [InlineData(false, "一二三四五六七八九十一二三四，再来五个字。", "一二三四五六七八九十一二三四，|再来五个字。")]
    [InlineData(true, "不喜欢这个本事，用漱口水换一个，等级不变。", "不喜欢这个本事，|用漱口水换一个，等级不变。")]
    [InlineData(true, "一二三四五六七八九十一二三四五六", "一二三四五六七八|九十一二三四五六")]
    public void Last_line_never_holds_a_single_character(bool even, string text, string lines) => Assert.Equal(lines.Split('|'), Lines(text, 150, even));

    [Fact]
    public void Colour_tags_nest_and_unknown_ones_are_text()
    {
        // The eight hex digits begin with alpha, whereas SKColor takes it last. A closing tag
        // returns to the enclosing colour, and one with nothing to close vanishes from the text.
        TextLayout layout = new TextLayout().Read("a<color=#10203040>b<color=yellow>c</color>d</color>e<b></color>f", new("", 10));
        Assert.Equal("abcde<b>f", string.Concat(layout.Letters.Select(letter => (char)letter.Code)));
        SKColor outer = new(0x20, 0x30, 0x40, 0x10);
        Assert.Equal([null, outer, SKColors.Yellow, outer, null], layout.Letters.Take(5).Select(letter => letter.Colour));
    }

    [Fact]
    public void Tabs_align_texts_in_columns()
    {
        // 力 ends at 10 and 力量 at 20, so both tabs lead to the same stop at 50.
        TextLayout layout = new TextLayout().Read("力\t一\n力量\t二", new("", 10, TabWidth: 50));
        layout.Break(500);
        layout.Place(new(500, 27), Align.UpperLeft);
        Assert.Equal([50f, 50f], layout.Letters.Where(letter => letter.Code is '一' or '二').Select(letter => letter.At.X));
    }

    /// <summary>
    /// Two characters take 20 of 100, so x is 0, 40 or 80. With the comma only 25 count: (100 - 25)
    /// / 2 = 37.5.
    /// </summary>
    [Theory]
    [InlineData("剑客", Align.UpperLeft, 0, 10.35f)]
    [InlineData("剑客", Align.Centre, 40, 53.6f)]
    [InlineData("剑客，", Align.Centre, 37.5f, 53.6f)]   // the right half of the comma is empty
    [InlineData("剑客", Align.LowerRight, 80, 96.85f)]
    public void Text_is_placed_by_its_alignment(string text, Align align, float x, float y)
    {
        TextLayout layout = new TextLayout().Read(text, new("", 10));
        layout.Break(100);
        layout.Place(new(100, 100), align);
        Assert.Equal(x, layout.Letters[0].At.X, 2);
        Assert.Equal(y, layout.Letters[0].At.Y, 2);
    }

    [Fact]
    public void Column_grows_and_shrinks_with_its_text()
    {
        World.Reset();
        var column = new SceneObject("column");
        column.Add(new RowLayout { Downwards = true, Stretch = true, Fit = Fit.Height, Spacing = new(4) });
        column.Rect!.SizeDelta = new(100, 1);
        // Twelve characters need 120 in a width of 100, hence two lines of 10 * 1.5 = 15 each.
        var label = new SceneObject("text", column).Add(new Label { Size = 10, LineHeight = 1.5f, Fit = Fit.Height, Text = "一二三四五六七八九十又一" });
        var image = new SceneObject("image", column).Add<Image>();
        image.Object.Rect!.SizeDelta = new(50, 20);
        World.Frame(.02);
        Assert.Equal(30 + 4 + 20, column.Rect.Size.Y, 2);
        label.Text = "一";
        World.Frame(.02);
        Assert.Equal(15 + 4 + 20, column.Rect.Size.Y, 2);
        // An inactive child gives up its spacing as well as its height, so 20 remains and not 24.
        label.Object.Active = false;
        World.Frame(.02);
        Assert.Equal(new Vector2(100, 20), column.Rect.Size);
        World.Reset();
    }
}
