/*
 * Tests the tips, the confirm window, the guide and the effects that appear over the pages. Each
 * test starts a TestGame, causes something through a system class, lets time pass with game.Run
 * and then looks at the views that UIManager holds. Buttons are either called directly through
 * Clicked, which leaves out aiming and timing, or tapped through Input at their place on the
 * screen, where a double click can go wrong. The using statement ends the game before the next
 * test.
 */
using System.Numerics;

namespace Qelmarch.Game.Tests.Ui;

public class DialogTests
{
    [Fact]
    public void Tips_rise_for_newer_ones_and_fade()
    {
        using var game = new TestGame();
        MessageTipSys.ShowMessage("{0}和{1}", "盐");   // too few words for its places
        MessageTipSys.ShowMessage("二");
        MessageTipSys.ShowMessage(NoticeTexts.NameVerified);
        game.Run(3, step: 3);   // after a slow frame, tips can still be read
        game.Run(.5);
        // The newest tip lies at 0 and each newer one has lifted the older by 45, so the first of
        // three is at 90.
        Assert.Equal([("{0}和{1}", 90f), ("二", 45f), (GameUtil.GetText(NoticeTexts.NameVerified), 0f)], Seen());

        for (int i = 0; i < 60; i++) MessageTipSys.ShowMessage($"{i}");
        game.Run(.3);
        // Sixty tips at once have to share ten lines, at heights from 0 to 9 * 45 = 405.
        Assert.Equal(10, Seen().Length);
        Assert.Equal("59", Seen()[^1].Text);   // took the place of the newest
        Assert.Equal(Enumerable.Range(0, 10).Select(static line => 45f * line), Seen().Select(static tip => tip.Height).Order());
        game.Run(4);
        Assert.Empty(Seen());

        ConfirmWinSys.Ask("再来一碗？", static () => { });
        MessageTipSys.ShowMessage("over the question");
        game.Run(1.55);
        MessageTipSys.ShowMessage("newer");
        game.Run(.1);
        // The first tip is 1.65 seconds old and still there, but already on its way out.
        Assert.Equal(["over the question", "newer"], Seen().Select(static tip => tip.Text));
        Assert.InRange(Seen()[0].Height, 20, 200);   // fades and makes room at once

        // Sorted by height, so the oldest tip comes first.
        static (string Text, float Height)[] Seen() =>
            [.. TipTexts().Select(static tip => (tip.Text.Text, tip.Object.Rect!.AnchoredPosition.Y)).OrderByDescending(static tip => tip.Y)];
    }

    static IEnumerable<UIMessageTipItemView> TipTexts() =>
        UIManager.Instance.GetUI("uimessagetip/uimessagetip")!.AllBelow<UIMessageTipItemView>().Where(static tip => tip.Object.Active);

    [Fact]
    public void Tips_are_held_back_unless_the_action_fails()
    {
        using var game = new TestGame();
        foreach (bool isDone in (bool[])[true, false])
        {
            // The result of the action decides about its tips: true drops them, false lets them
            // appear.
            Tips.Quietly(() =>
            {
                MessageTipSys.ShowMessage("说了");
                return isDone;
            });
            game.Run(.1);
            Assert.Equal(isDone ? 0 : 1, TipTexts().Count());
        }
    }

    [Fact]
    public void Help_takes_a_text_or_its_id()
    {
        using var game = new TestGame();
        game.Load();
        // The help button belongs to the page that is open, so Practice has to be opened first.
        CGameRoot.OverlapState(SystemEnum.Practice);
        game.Run(.1);
        UIManager.Instance.uiRoot.GetBelow<HelpBtn>()!.Get<Button>()!.Clicked!();
        Assert.Contains("修炼", UIManager.Instance.uiRoot.GetBelow<UIHelpView>()!.Body_Text.Text);
    }

    [Fact]
    public void Confirm_window_shows_the_newest_question()
    {
        using var game = new TestGame();
        List<string> answers = [];
        // Both questions come before a frame has passed. The second replaces the first, whose
        // answer must never be called.
        ConfirmWinSys.OpenSys("", "一", "", "", null, () => answers.Add("first"));
        ConfirmWinSys.Ask("二", () => answers.Add("second"), "卖了？", "不", "好");
        game.Run(.1);
        UIConfirmWinView window = UIManager.Instance.GetUI<UIConfirmWinView>("uimessagetip/uiconfirmwin")!;
        Label[] words = [window.Title_Label, window.Content_Label, window.CancelContent_Label, window.OkContent_Label];
        Assert.Equal(["卖了？", "二", "不", "好"], words.Select(label => label.Text));

        window.OkBtn_Button.Clicked!();
        game.Run(.5);
        Assert.Equal(["second"], answers);
        // Closing has two sides: the system has to be off and the window, after its fade, hidden.
        Assert.False(CGameRoot.SystemIsOn(SystemEnum.ConfirmWin));
        Assert.False(window.Object.Active);
    }

    [Fact]
    public void Confirm_window_takes_one_answer_for_each_question()
    {
        using var game = new TestGame();
        int paid = 0;
        game.Run(.1);
        for (int asked = 1; asked <= 2; asked++)
        {
            ConfirmWinSys.Ask("付账？", () => paid++);
            game.Run(.3);   // sooner, taps don't count
            SceneObject button = UIManager.Instance.GetUI<UIConfirmWinView>("uimessagetip/uiconfirmwin")!.OkBtn_Button.Object;
            // The default vector is the button's own origin, turned into a point of the screen for
            // the taps.
            var place = Camera.Interface!.ToScreen(button.ToWorld(default));
            // Three taps follow within 0.12 seconds. The first pays; the others meet a window that
            // is already closing, so paid grows by one a round.
            for (int tap = 0; tap < 3; tap++)
            {
                Input.Button(0, true, place);
                Input.Button(0, false, place);
                game.Run(.04);
            }
            // The next question comes while this one still fades.
            Assert.Equal(asked, paid);
        }
    }

    /// <summary>
    /// The steps are 0.1 seconds apart. In the last case the button is held down while Enter
    /// answers, and letting go afterwards must not answer the next question.
    /// </summary>
    [Theory, InlineData("tap", "tap"), InlineData("tap", "key"), InlineData("key", "tap"), InlineData("press", "key", "release")]
    public void Double_click_answers_only_the_first_of_two_questions(params string[] steps)
    {
        using var game = new TestGame();
        int answers = 0;
        // The second question is asked from within the answer to the first, so the same button is
        // back under the pointer at once.
        ConfirmWinSys.Ask("去吗？", () =>
        {
            answers++;
            ConfirmWinSys.Ask("这儿不要了？", () => answers++);
        });
        game.Run(1);
        SceneObject button = UIManager.Instance.GetUI<UIConfirmWinView>("uimessagetip/uiconfirmwin")!.OkBtn_Button.Object;
        var place = Camera.Interface!.ToScreen(button.ToWorld(default));
        foreach (string step in steps) Do(step);
        Assert.Equal(1, answers);
        // After a second the new question takes answers again, which shows that taps were held off
        // only for a while.
        game.Run(1);
        Do("tap");
        Assert.Equal(2, answers);

        // Input only takes note of what was pressed or released; the game sees it during the Run
        // after it.
        void Do(string step)
        {
            if (step == "key") Input.Press(new(Key.Enter));
            if (step is "tap" or "press") Input.Button(0, true, place);
            if (step is "tap" or "release") Input.Button(0, false, place);
            game.Run(.1);
        }
    }

    [Fact]
    public void Guide_fires_the_event_of_each_step_and_closes_after_the_last()
    {
        using var game = new TestGame();
        List<int> told = [];
        // Registered before the guide starts, so that no event is missed.
        Notify.Event.Register(4002, this, () => told.Add(4002));
        Notify.Event.Register(4003, this, () => told.Add(4003));
        GuideSys.Instance.StartGuide(2002);
        game.Run(.1);
        UIGuidePageView page = UIManager.Instance.GetUI<UIGuidePageView>("uimainpage/uiguidepage")!;
        page.NextClick_Btn.Clicked!();
        // The first click leads to the next step, whose text has to be on the page without another
        // frame.
        Assert.Equal(GuideSys.Instance.mNowData!.guide_content, page.Content_Text.Text);
        page.NextClick_Btn.Clicked!();
        Assert.Equal([4002, 4003], told);
        Assert.False(CGameRoot.SystemIsOn(SystemEnum.Guide));
    }

    [Fact]
    public void Double_click_takes_only_one_step_of_a_guide()
    {
        using var game = new TestGame();
        GuideSys.Instance.StartGuide(2004);
        game.Run(1);
        SceneObject light = UIManager.Instance.GetUI<UIGuidePageView>("uimainpage/uiguidepage")!.NextClick_Btn.Object;
        for (int half = 0; half < 2; half++)
        {
            // Worked out anew for each click, as the light can move with the step.
            var place = Camera.Interface!.ToScreen(light.ToWorld(default));
            Input.Button(0, true, place);
            Input.Button(0, false, place);
            game.Run(.1);
        }
        // Two clicks 0.1 seconds apart lead from 2004 to 2005 and no further.
        Assert.Equal(2005u, GuideSys.Instance.mNowData?.tab_data.id);
    }

    [Fact]
    public void Guide_follows_its_control_and_presses_it()
    {
        using var game = new TestGame();
        SceneObject task = UIManager.Instance.GetUI("uitask/uitaskpage")!, go = task.FindByName("BtnGo")!;
        GuideSys.Instance.StartGuide(1002);
        Button light = UIManager.Instance.GetUI<UIGuidePageView>("uimainpage/uiguidepage")!.NextClick_Btn;
        // The first round checks the place at rest, the second after the control has moved 200 to
        // the right and 200 down.
        foreach (float moved in (float[])[0, 200])
        {
            go.LocalPosition += new Vector3(moved, -moved, 0);
            game.Run(.1);
            Assert.InRange(Vector3.Distance(go.WorldPosition, light.Object.WorldPosition), 0, .01f);
        }
        bool isTapped = false;
        // Replaces the button's own action, so that only the press that the guide passes on is
        // seen.
        go.Get<Button>()!.Clicked = () => isTapped = true;
        light.Clicked!();
        Assert.True(isTapped);
    }

    [Fact]
    public void Effect_plays_once_over_the_pages()
    {
        using var game = new TestGame();
        UICommonSys.PlayEffectAtAnchor(11000001, EffectAnchor.E_Center);
        UICommonSys.PlayEffectAtAnchor(1, EffectAnchor.E_Top);   // there is none
        SceneObject anchor = UIManager.Instance.GetUI<UICommonView>("uimessagetip/uicommon")!.Center_Trans;
        // Stops the game's clock: the effect has to run on regardless, and after 0.1 seconds its
        // animator stands near 0.1.
        Clock.Scale = 0;
        game.Run(.1);
        Assert.InRange(Assert.Single(anchor.Children).Get<Animator>()!.Time, .05f, .15f);
        game.Run(5);
        // Once played, the effect is removed from its anchor, not merely hidden.
        Assert.Empty(anchor.Children);
    }
}
