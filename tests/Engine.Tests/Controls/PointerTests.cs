/*
 * Checks which object a tap, key or drag reaches, and when a second one coming too soon must be
 * ignored. Buttons from the helper share the counter clicks, so a test with several of them counts
 * their hits together. Delays are given in frames of .02 seconds: 20 frames are .4 seconds. Where
 * a test needs a slow frame, it reports to Input itself and then runs World.Frame with a length of
 * its own.
 */
namespace Qelmarch.Engine.Tests;

public class PointerTests : PageFixture
{
    int clicks;

    /// <summary>
    /// The counter is added before any handler of a test, so those handlers already see the new
    /// count.
    /// </summary>
    Button Button(SceneObject parent, string name, float x, float y)
    {
        var button = Box(parent, name, x, y).Add<Button>();
        button.Clicked += () => clicks++;
        return button;
    }

    [Fact]
    public void Click_goes_to_the_frontmost_object_or_its_nearest_parent_with_a_handler()
    {
        Button button = Button(Root, "button", 200, 200);
        Box(button.Object, "icon", 200, 200, 20, 20);
        // With the clock of the game stopped, buttons must still work.
        Clock.Scale = 0;
        Click(200, 200);
        Assert.Equal(1, clicks);

        // A press that is released elsewhere is no click.
        Press(200, 200);
        Release(500, 500);
        Assert.Equal(1, clicks);

        Press(200, 200);
        Pointer.Cancel();   // the window lost the focus
        Frames(1);
        Assert.Equal((1, false), (clicks, Input.Held(0)));

        SceneObject window = Surface("window", 5);
        // The veil has no handler and still swallows the tap: the search goes from the frontmost
        // object to its parents, not to what lies behind it. Once TakesTaps is off, the tap passes
        // through.
        SceneObject veil = Box(window, "veil", 200, 200, 400, 400);
        Click(200, 200);
        Assert.Equal(1, clicks);
        Assert.Equal(["veil", "icon", "button"], Pointer.AllAt(new(200, 200)).Select(hit => hit.Name));

        veil.Get<Image>()!.TakesTaps = false;
        Frames(20);   // too late for a double click
        Click(200, 200);
        Assert.Equal(2, clicks);
    }

    /// <summary>
    /// The button "below" is 100 wide, so a second tap 30 to the side still hits it, but is too far
    /// off to belong to a double click.
    /// </summary>
    [Theory]
    [InlineData(5, 0, 0)]
    [InlineData(20, 0, 1)]   // too late for a double click
    [InlineData(5, 30, 1)]
    [InlineData(0, 0, 0, 2)]   // the first half took long to show
    public void Second_half_of_a_double_click_ignores_what_the_first_uncovered(int frames, float way, int meant, double frameSeconds = Step)
    {
        Button(Root, "below", 200, 200);
        SceneObject window = Surface("window", 5);
        Box(window, "close", 200, 200).Add<Button>().Clicked += () => window.Active = false;
        Click(200, 200);
        Frames(frames);
        // Reported before a frame of chosen length. In the last case 2 seconds pass by the clock,
        // but the player tapped before seeing that the window had gone, so the tap must be ignored
        // all the same.
        Input.Button(0, true, new(200 + way, 200));
        World.Frame(frameSeconds);
        Release(200 + way, 200);
        Assert.Equal(meant, clicks);
        // Holds for an ignored tap as well: it still counts as one on the interface.
        Assert.True(Pointer.IsOverInterface);
    }

    [Theory]
    [InlineData(20, 1)]
    [InlineData(40, 2)]   // enough time to read it
    [InlineData(8, 1, true)]
    [InlineData(20, 2, true)]
    public void Second_tap_is_ignored_right_after_a_button_changed_its_meaning_or_drew(int frames, int meant, bool hasDrawn = false)
    {
        Button button = Button(Root, "button", 200, 200);
        // Renew guards for longer than IgnoreSecondClick: after 20 frames the first still drops a
        // tap, which the second lets through.
        button.Clicked += hasDrawn ? Pointer.IgnoreSecondClick : Pointer.Renew;
        Click(200, 200);
        Frames(frames);
        Click(200, 200);
        Assert.Equal(meant, clicks);
    }

    [Fact]
    public void Taps_during_a_slow_frame_do_not_draw_again()
    {
        Button(Root, "button", 200, 200).Clicked += Pointer.IgnoreSecondClick;
        Click(200, 200);
        // Reports three whole taps before a single frame of 2 seconds. Press and release are
        // handed out in separate frames, so the ten frames below are needed to play them all. By
        // the clock they come late, yet none may count.
        for (int i = 0; i < 6; i++) Input.Button(0, i % 2 == 0, new(200, 200));
        World.Frame(2);
        Frames(10);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Extra_taps_at_the_end_of_a_talk_are_ignored()
    {
        Button(Root, "below", 200, 200);
        SceneObject talk = Surface("talk", 5);
        Box(talk, "on", 200, 200).Add<Button>().Clicked += () =>
        {
            talk.Active = false;
            Pointer.Forgive(1.6);
        };
        // A click and 22 frames take .48 seconds. The first click closes the talk, and the other
        // three follow up to 1.44 seconds later, each 6 further on; they fall within the 1.6
        // seconds. Waiting 22 frames rules out that the guard against double clicks drops them.
        for (int i = 0; i < 4; i++, Frames(22)) Click(200 + 6 * i, 200);
        Assert.Equal(0, clicks);
        Click(200, 200);   // the 1.6 seconds are over
        Assert.Equal(1, clicks);
    }

    [Theory]
    [InlineData(.03, 0, 1)]   // a repeated report
    [InlineData(.08, 0, 2)]   // a fast double click
    [InlineData(.03, 5, 2)]   // two places
    public void Click_reported_twice_counts_once(double pause, float way, int real)
    {
        var filter = new EchoFilter();
        (bool Down, float At, double Time)[] reported =
            [(true, 0, 1), (false, 0, 1.01), (true, way, 1.01 + pause), (false, way, 1.02 + pause), (true, 0, 2), (false, 0, 2.1)];
        bool[] passed = [.. reported.Select(step => filter.Passes(step.Down, new(step.At), step.Time))];
        // When the second press is dropped, its release must go with it, so that presses and
        // releases stay in pairs. The click at 2 seconds passes in each case.
        Assert.Equal([true, true, real == 2, real == 2, true, true], passed);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 12)]   // the release adds none
    [InlineData(true, 3, 3)]
    public void Button_can_repeat_while_it_is_held(bool repeats, int presses, int? refused = null)
    {
        Button button = Button(Root, "button", 200, 200);
        button.Repeats = repeats;
        // Runs after the counter, so the third click itself sets IsRefused and ends the repeating
        // at 3. With null the comparison is false throughout.
        button.Clicked += () => button.IsRefused = clicks == refused;
        Press(200, 200);
        Frames(90);
        Release(200, 200);
        // A button that went on repeating after its release would raise the count here.
        Frames(60);
        Assert.Equal(presses, clicks);
    }

    [Fact]
    public void Key_counts_after_a_hold_that_ended_beside_the_button()
    {
        Button button = Button(Root, "button", 200, 200);
        (button.Repeats, button.Key) = (true, Key.Escape);
        Press(200, 200);
        Frames(60);
        // After a hold that has repeated, a release on the button adds no click. Here the release
        // goes elsewhere, and that exception must not linger and swallow the next click, which
        // comes from the key.
        Release(600, 200);
        Frames(1);
        int before = clicks;
        Input.Press(new(Key.Escape));
        Frames(1);
        Assert.Equal(before + 1, clicks);
    }

    [Fact]
    public void Key_presses_the_frontmost_button_that_a_tap_could_reach()
    {
        List<string> pressed = [];
        SceneObject window = Surface("window", 5);
        (string, SceneObject, float)[] places = [("page", Root, 200), ("note on it", Root, 350), ("window", window, 500)];
        foreach ((string name, SceneObject on, float x) in places)
        {
            Button button = Button(on, name, x, 200);
            button.Key = Key.Escape;
            // Assigned, not added, so it replaces the shared counter: this test needs the names in
            // their order.
            button.Clicked = () => pressed.Add(name);
        }
        Escape();
        // Leaves the two buttons of the page, of which the later one lies in front and is pressed.
        window.Active = false;
        Escape();
        window.Active = true;
        // The window now has no visible button, and its veil, from 0 to 400, covers both buttons
        // of the page. The key must press nothing.
        window.Find("window")!.Active = false;
        Box(window, "veil", 200, 200, 400, 400);
        Escape();   // neither the hidden one nor what lies below the veil
        Assert.Equal(["window", "note on it"], pressed);

        window.Active = false;
        Escape(isHeld: true);   // still held since it closed the window
        Assert.Equal(2, pressed.Count);
        // A key that is still held is passed on to a button that repeats by itself.
        Root.Find<Button>("note on it")!.Repeats = true;
        Escape(isHeld: true);
        Assert.Equal(3, pressed.Count);

        void Escape(bool isHeld = false)
        {
            Input.Press(new(Key.Escape, Repeated: isHeld));
            Frames(20);   // too late for a double press
        }
    }

    [Theory]
    [InlineData("key", "key", 5, 1)]
    [InlineData("key", "key", 20, 2)]   // enough time to read it
    [InlineData("key", "key", 1, 1, 2)]   // a slow frame
    [InlineData("tap", "tap", 5, 1)]
    [InlineData("tap", "tap", 20, 2)]
    [InlineData("tap", "key", 5, 1)]
    [InlineData("key", "tap", 5, 1)]
    [InlineData("arrival", "tap", 5, 0)]   // it opens by itself
    [InlineData("arrival", "tap", 20, 1)]
    public void Question_is_not_answered_before_players_can_read_it(string asks, string answers, int frames, int presses, double frameSeconds = Step)
    {
        SceneObject window = Surface("window", 5);
        Button ask = Button(Root, "ask", 200, 200), yes = Button(window, "yes", 500, 200);
        ask.Key = yes.Key = Key.Enter;
        ask.Clicked += () => window.Active = true;
        yes.Clicked += Pointer.Renew;   // as when another question follows
        // Answers the question once beforehand, so that the window has been shown and renewed long
        // ago. Opening it again must start the waiting time afresh.
        Click(500, 200);
        Frames(60);
        window.Active = false;
        clicks = 0;
        Do(asks, 200);
        Frames(frames);
        Do(answers, 500);
        // The tap needs two frames, one for the press and one for the release, and the first has
        // the chosen length. The asking is counted too: 1 means asked but not answered, 2 means
        // both. A window that opens by itself starts from 0.
        World.Frame(frameSeconds);
        Frames(1);
        Assert.Equal(presses, clicks);

        // Runs no frame, unlike Press and Click, so that the test decides how long the next one
        // lasts.
        void Do(string deed, float x)
        {
            if (deed == "arrival") window.Active = true;
            else if (deed == "key") Input.Press(new(Key.Enter));
            else for (int i = 0; i < 2; i++) Input.Button(0, i == 0, new(x, 200));
        }
    }

    [Fact]
    public void Button_around_a_window_answers_keys_though_its_middle_is_covered()
    {
        Button around = Box(Root, "around", 600, 300, 1000, 500).Add<Button>();
        around.Key = Key.Either;
        around.Clicked += () => clicks++;
        // Covers the centre of the button but leaves its edges free for taps, so the button can
        // still be reached and must answer keys. Either stands for Escape and Enter, not for Home,
        // hence two clicks.
        Box(Root, "window", 600, 300, 400, 200);
        foreach (Key key in (Key[])[Key.Escape, Key.Enter, Key.Home])
        {
            Input.Press(new(key));
            Frames(1);
        }
        Assert.Equal(2, clicks);
    }

    [Fact]
    public void Click_between_two_frames_is_a_press_and_then_a_release()
    {
        // Both reports arrive before a frame. They must not cancel each other out: the first frame
        // shows the press alone, the second the release at its own place, and after that the
        // position falls back to zero.
        Input.Button(0, true, new(5, 6));
        Input.Button(0, false, new(7, 8));
        World.Frame(.02);
        Assert.True(Input.Pressed(0) && !Input.Released(0));
        World.Frame(.02);
        Assert.True(Input.Released(0) && Input.HasTouch);
        Assert.Equal(new(7, 8), Input.PointPosition);
        World.Frame(.02);
        Assert.Equal(new(0, 0), Input.PointPosition);
    }

    [Theory]
    // Obstacle, whether the button is clicked, whether the tap is on the interface
    [InlineData("nothing", true, true)]
    [InlineData("not interactable", false, true)]
    [InlineData("open group", false, false)]
    [InlineData("mask beside it", false, false)]
    [InlineData("disabled", false, true)]
    [InlineData("inactive", false, false)]
    public void Button_is_clicked_only_when_nothing_blocks_it(string around, bool clicked, bool touched)
    {
        SceneObject panel = Box(Root, "panel", 200, 200);
        // The panel itself takes no taps, so whether the tap is on the interface depends on the
        // button alone.
        panel.Get<Image>()!.TakesTaps = false;
        Button button = Button(panel, "button", 200, 200);
        switch (around)
        {
            case "not interactable": panel.Add<Group>().Interactable = false; break;
            case "open group": panel.Add<Group>().BlocksTaps = false; break;
            case "mask beside it":
                panel.Add<Mask>();
                panel.Rect!.SizeDelta = new(10, 10);
                break;
            case "disabled": button.Interactable = false; break;
            case "inactive": panel.Active = false; break;
        }
        // The button spans 150 to 250, so 230 hits it, but lies outside the mask, which covers 195
        // to 205.
        Click(230, 200);
        Assert.Equal(clicked ? 1 : 0, clicks);
        Assert.Equal(touched, Pointer.IsOverInterface);
    }

    [Fact]
    public void List_scrolls_when_its_buttons_are_dragged()
    {
        SceneObject window = Box(Root, "window", 400, 300, 200, 100);
        var content = new SceneObject("content", window);
        content.UseRect().SizeDelta = new(200, 400);
        (content.Rect!.AnchorMin, content.Rect.AnchorMax, content.Rect.Pivot) = (new(.5f, 1), new(.5f, 1), new(.5f, 1));
        Button(content, "first", 400, 320);
        window.Add<ScrollView>();
        SceneObject thumb = Box(Box(Root, "bar", 510, 300, 6, 100), "Thumb", 510, 300);
        thumb.Parent!.Add<ScrollBar>();

        Click(400, 320);
        Assert.Equal(1, clicks);
        Press(400, 320);
        for (int y = 320; y <= 380; y += 10) Move(400, y);
        Assert.Equal(60, content.Rect.AnchoredPosition.Y, 1);
        // The window shows 100 of 400, so the thumb is .25 long. Scrolled by 60, its upper end is
        // at 1 - 60 / 400 = .85 and its lower end at .6.
        Assert.Equal((.6f, .85f), (MathF.Round(thumb.Rect!.AnchorMin.Y, 3), MathF.Round(thumb.Rect.AnchorMax.Y, 3)));
        Release(400, 380);
        Assert.Equal(1, clicks);
        float let = content.Rect.AnchoredPosition.Y;
        Frames(20);
        Assert.True(content.Rect.AnchoredPosition.Y > let + 20, "it scrolls on after the release");

        // The last release was at y = 380, above the window, which ends at 350. The pointer has to
        // be over the list for the wheel to turn it.
        Move(400, 320);
        Input.Turn(100);
        Frames(100);
        Assert.Equal(0, content.Rect.AnchoredPosition.Y, 1);

        // A finger on a button stops the running list, and the wheel doesn't pull the button away.
        Input.Turn(-1);
        Frames(1);
        Press(400, 335);
        // Read after the frame of the press, when the finger has stopped the list.
        float stopped = content.Rect.AnchoredPosition.Y;
        Input.Turn(-1);
        Frames(20);
        Release(400, 335);
        Frames(20);
        Assert.Equal((stopped, 2), (content.Rect.AnchoredPosition.Y, clicks));
        Input.Turn(100);
        Frames(100);

        // Dragged beyond its end, it springs back.
        Press(400, 320);
        Move(400, 250);
        // The pointer went down by 70, but the content must lag behind once it is pulled past its
        // end.
        Assert.InRange(content.Rect.AnchoredPosition.Y, -60, -5);
        Release(400, 250);
        Frames(100);
        Assert.Equal(0, content.Rect.AnchoredPosition.Y, 1);
    }

    [Fact]
    public void Toggle_group_keeps_one_on_and_reports_only_changes()
    {
        List<string> told = [];
        Root.Add<ToggleGroup>();
        Toggle[] tabs = [.. Enumerable.Range(0, 2).Select(i => Box(Root, $"{i}", 100 + i * 200, 100).Add<Toggle>())];
        foreach (Toggle tab in tabs) tab.Changed += on => told.Add($"{tab.Object.Name} {on}");
        tabs[0].IsOn = true;
        tabs[0].IsOn = true;
        Click(300, 100);
        Click(300, 100);
        tabs[1].IsOn = false;
        tabs[1].Object.Destroy();
        tabs[0].IsOn = true;   // a destroyed one is neither switched off nor reported
        tabs[0].IsOn = false;
        // The first tab is reported once although it was set twice, and its switching off comes
        // before the second is on. Clicking the active tab or setting it to false changes nothing,
        // since one must stay on.
        Assert.Equal(["0 True", "0 False", "1 True", "0 True"], told);
    }

    [Fact]
    public void Slider_follows_the_pointer_and_also_reports_changes_by_code()
    {
        var slider = Box(Root, "slider", 300, 100, 200, 20).Add(new Slider { Max = 10, Whole = true });
        List<float> told = [];
        slider.Changed += told.Add;
        slider.Value = 3;
        Press(300, 100);
        Move(363, 300);
        Release(900, 300);
        // The bar spans 200 to 400. Its middle gives 5, and 363 gives 8.15, rounded to 8, although
        // the pointer is far above the bar. The release at 900 stops at the maximum of 10.
        Assert.Equal([3, 5, 8, 10], told);
    }

    [Fact]
    public void Slider_knob_can_be_dragged_by_its_half_beyond_the_end()
    {
        SceneObject bar = new("slider", Root);
        bar.UseRect().SizeDelta = new(200, 20);
        SceneObject knob = Box(bar, "Handle", 0, 0, 30, 30);
        knob.Get<Image>()!.TakesTaps = false;
        var slider = bar.Add(new Slider());
        (float left, float middle) = (Screen.Design.X / 2 - 100, Screen.Design.Y / 2);
        // Box has placed the knob by pixel; zero puts it onto its anchor at the end of the bar.
        knob.Rect!.AnchoredPosition = default;
        // Ten pixels outside the bar, but on the knob, which reaches 15 beyond it. The press must
        // start a drag even though the knob takes no taps itself.
        Press(left - 10, middle);
        Move(left + 100, middle);
        Release(left + 100, middle);
        Assert.Equal(.5f, slider.Value, .01f);
    }
}
