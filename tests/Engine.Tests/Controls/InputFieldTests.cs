/*
 * Types into an input field as a player does: taps, keys, text and compositions are reported to
 * Input, and the next World.Frame hands them to the field that was tapped. Input.TextArea is null
 * while no field is being edited. The text of the field begins at x = 200 and a letter is 20 wide,
 * from which the tests derive where to tap. The clipboard belongs to the Headless device that the
 * constructor installs.
 */
namespace Qelmarch.Engine.Tests;

public class InputFieldTests : PageFixture
{
    readonly InputField field;
    readonly Headless device = new("");

    public InputFieldTests()
    {
        Device.Host = device;
        field = Box(Root, "field", 300, 100, 228, 50).Add(new InputField { Size = 20, Limit = 8 });
    }

    static void Keys(params KeyPress[] keys)
    {
        // All keys of a call are reported before a single frame, so the field must handle several
        // in order.
        foreach (KeyPress key in keys) Input.Press(key);
        World.Frame(Step);
    }

    static void Type(string text)
    {
        Input.Type(text);
        World.Frame(Step);
    }

    [Fact]
    public void Typing_edits_only_the_field_that_was_tapped()
    {
        Type("no");
        Assert.Equal("", field.Text);

        Click(300, 100);
        Assert.NotNull(Input.TextArea);
        Type("剑😀客😀\n");
        // The cursor starts at the end. Left and Delete remove the second emoji, Left and
        // Backspace the first, each as one character although it takes two chars. The line break
        // was never entered. The cursor now stands between the two letters, where six of the next
        // seven still fit the limit of 8.
        Keys(new(Key.Left), new(Key.Delete), new(Key.Left), new(Key.Backspace));
        Assert.Equal("剑客", field.Text);
        Type("一二三四五六七");
        Assert.Equal("剑一二三四五六客", field.Text);

        string ended = "";
        field.Ended += text => ended = text;
        Click(900, 600);
        Assert.Equal(field.Text, ended);
        Assert.Null(Input.TextArea);
    }

    [Fact]
    public void Enter_ends_typing_and_presses_the_button_of_the_page()
    {
        var searched = "";
        Box(Root, "search", 300, 200).Add(new Button { Key = Key.Enter }).Clicked = () => searched = field.Text;
        Click(300, 100);
        Type("枣");
        Keys(new KeyPress(Key.Enter));
        Assert.Equal("枣", searched);
        Assert.Null(Input.TextArea);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Closing_the_page_ends_typing(bool forGood)
    {
        Click(300, 100);
        if (forGood) Root.Destroy(); else Root.Active = false;
        World.Frame(Step);
        Assert.Null(Input.TextArea);
        // A destroyed page can't be opened again. For one that was hidden, the marks in the field
        // must not come back with it.
        if (forGood) return;
        Root.Active = true;
        World.Frame(Step);
        Assert.False(field.Object.Find<InputMarks>("Area/Marks")!.Live);
    }

    [Fact]
    public void Selection_can_be_cut_pasted_and_typed_over()
    {
        field.Text = "天地玄黄";
        // The text begins at 200 and each letter is 20 wide: these places are nearest to the ends of the first and the third.
        Press(212, 100);
        Move(252, 100);
        Release(252, 100);
        Keys(new KeyPress(Key.X, Control: true));
        Assert.Equal(("天黄", "地玄"), (field.Text, device.Clipboard));
        // Pasting at the end gives 天黄地玄. Shift with Left selects the last letter, which the typed
        // one then replaces.
        Keys(new(Key.End), new(Key.V, Control: true), new(Key.Left, Shift: true));
        Type("宇");
        Assert.Equal("天黄地宇", field.Text);

        field.Secret = true;
        Keys(new(Key.A, Control: true), new(Key.C, Control: true), new(Key.X, Control: true));
        Assert.Equal(("天黄地宇", "地玄"), (field.Text, device.Clipboard));   // a password never leaves its field
        device.Clipboard = "";
        // Control and A above has selected everything, so this also shows that pasting nothing
        // doesn't delete the selection.
        Keys(new KeyPress(Key.V, Control: true));
        Assert.Equal("天黄地宇", field.Text);
    }

    [Fact]
    public void Composed_text_is_shown_but_not_yet_entered()
    {
        field.Text = "甲";
        Click(300, 100);
        Input.Compose("yi", 2);
        World.Frame(Step);
        Assert.Equal("甲yi", field.Object.Find<Label>("Area/Line")!.Text);
        Assert.Equal("甲", field.Text);
        // Ends the composition, as an input method does before it delivers the finished text.
        Input.Compose("", 0);
        Type("乙");
        Assert.Equal("甲乙", field.Text);
        field.Secret = true;
        Input.Compose("yi", 2);
        World.Frame(Step);
        // Two entered letters and two composed ones make four dots: a password hides what is still
        // being composed, too.
        Assert.Equal("●●●●", field.Object.Find<Label>("Area/Line")!.Text);
    }

    [Fact]
    public void Tap_beside_composed_text_places_the_cursor_correctly()
    {
        field.Text = "甲丙";
        Click(300, 100);
        Input.Compose("ni hao", 6);
        World.Frame(Step);
        // The tap lands behind eight visible characters, of which two are entered. The cursor must
        // end at 2, so that a single Left puts it between them.
        Click(400, 100);
        Input.Compose("", 0);
        Keys(new KeyPress(Key.Left));
        Type("乙");
        Assert.Equal("甲乙丙", field.Text);
    }

    [Fact]
    public void Composed_text_stays_in_the_field_that_is_left()
    {
        InputField second = Box(Root, "second", 300, 200).Add(new InputField());
        Click(300, 100);
        Input.Compose("甲", 1);
        World.Frame(Step);
        Click(300, 200);
        // Leaving the field enters the unfinished text there and clears the composition, so
        // nothing carries over into the second field.
        Assert.Equal(("甲", "", ""), (field.Text, second.Object.Find<Label>("Area/Line")!.Text, Input.Composition.Text));
    }

    [Fact]
    public void Tab_moves_through_the_usable_fields()
    {
        InputField second = Box(Root, "second", 300, 200).Add(new InputField()), off = Box(Root, "off", 300, 300).Add(new InputField { Interactable = false });
        Click(300, 100);
        // Goes to the second field. The next Tab skips the one that isn't interactable and wraps
        // round to the first, and Shift goes back to the second, where 丙 follows 乙.
        Keys(new KeyPress(Key.Tab));
        Type("乙");
        Keys(new KeyPress(Key.Tab));
        Type("甲");
        Keys(new KeyPress(Key.Tab, Shift: true));
        Type("丙");
        Assert.Equal(("甲", "乙丙", ""), (field.Text, second.Text, off.Text));
    }

    [Fact]
    public void Pasted_text_is_cut_to_a_thousand_characters()
    {
        // Without a limit of its own, the field still cuts the 1,048,576 pasted characters.
        field.Limit = 0;
        Click(300, 100);
        device.Clipboard = new('书', 1 << 20);
        Keys(new KeyPress(Key.V, Control: true));
        Assert.Equal(1000, field.Text.Length);
    }

    [Fact]
    public void Tap_in_a_password_never_splits_a_character()
    {
        field.Secret = true;
        field.Text = "a😀b";
        Click(200 + 19, 100);   // a dot is 10 wide, and the emoji has two
        // A place of 19 is nearest to index 2, which would be inside the emoji. The cursor moves
        // back to 1, so the letter goes in front of it.
        Type("c");
        Assert.Equal("ac😀b", field.Text);
    }
}
