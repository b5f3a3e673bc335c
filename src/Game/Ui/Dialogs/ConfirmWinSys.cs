using System.Numerics;

namespace Qelmarch.Game;

public sealed class UIConfirmWinView : BaseUIView
{
    [Bind("MainTweener/Ribbon/Title_Text")] public readonly Label Title_Label = null!;
    [Bind] public readonly SceneObject MainTweener = null!;
    [Bind] public readonly Label Content_Label = null!, LeftTime = null!;
    [Bind] public readonly Button CancelBtn_Button = null!, OkBtn_Button = null!;
    [Bind("MainTweener/CancelBtn_Button/Text")] public readonly Label CancelContent_Label = null!;
    [Bind("MainTweener/OkBtn_Button/Text")] public readonly Label OkContent_Label = null!;
}

/// <summary>The one window that asks. Asked again while it is open, it shows the new question; the old one is forgotten.</summary>
public sealed class ConfirmWinSys() : PageSys<ConfirmWinSys, UIConfirmWinView>("uimessagetip/uiconfirmwin")
{
    /// <summary>A long question gets a higher window; only beyond that its letters get smaller.</summary>
    const float Lowest = 272, Highest = 600;
    /// <summary>How far from the middle a button is.</summary>
    const float Aside = 123;
    /// <summary>Between the question and the seconds that are left.</summary>
    const float CountdownRoom = 28;
    /// <summary>In lines.</summary>
    const int MostCentred = 3;

    string cancelWords = "", okWords = "";
    Action? cancel, ok;
    double endTime;
    int? usualOrder;

    public string Title { get; private set; } = "";
    public string Content { get; private set; } = "";

    /// <summary>Set: the window lies at this place among the pages, and no longer before all of them.</summary>
    public int? Order { get; set; }

    /// <summary>
    /// Empty texts have their usual words. A button without an action only closes the window, one with an action leaves that to it.
    /// </summary>
    public static void OpenSys(string title, string content, string cancelText, string okText, Action? cancelAction, Action? okAction) =>
        Instance.Open(title, content, cancelText, okText, cancelAction, okAction, 0);

    /// <summary>Closes with either answer; then what was agreed to happens, which may itself have something to ask.</summary>
    public static void Ask(string question, Action then, string title = "", string no = "", string yes = "") =>
        OpenSys(title, question, no, yes, null, Closing(then));

    static Action Closing(Action then) => () =>
    {
        Instance.Close();
        then();
    };

    /// <param name="question">A text with a place for the price.</param>
    public static void AskForDiamonds(int question, ulong price, Action then) =>
        Ask(GameUtil.GetText(question, GameUtil.ColorText(GameUtil.GetText(Words.SoManyDiamonds, price), ETextColor.Normal_Yellow)), then);

    /// <summary>The game ends with either button, or when the seconds are over; 0 waits for ever.</summary>
    public static void OpenQuit(string content, int seconds = 0) =>
        Instance.Open("", content, "", GameUtil.GetText(Words.Quit), Device.Host.Quit, Device.Host.Quit, Math.Max(0, seconds));

    /// <summary>The player's answer.</summary>
    public void Answer(bool yes)
    {
        AudioManager.Instance.PlaySound(Sounds.Tap);
        endTime = 0;
        ((yes ? ok : cancel) ?? Close)();
    }

    void Open(string title, string content, string cancelText, string okText, Action? cancelAction, Action? okAction, int seconds)
    {
        (Title, Content) = (Or(title, Words.Notice), content);
        (cancelWords, okWords) = (Or(cancelText, Words.Cancel), Or(okText, Words.Ok));
        (cancel, ok) = (cancelAction, okAction);
        endTime = seconds > 0 ? Clock.SinceStart + seconds : 0;
        if (CGameRoot.SystemIsOn(SystemEnum.ConfirmWin)) Fill();
        else CGameRoot.OverlapState(SystemEnum.ConfirmWin);

        static string Or(string text, int usual) => text.Length > 0 ? text : GameUtil.GetText(usual);
    }

    protected override void SysEnter()
    {
        base.SysEnter();
        Canvas canvas = View.Get<Canvas>()!;
        usualOrder ??= canvas.Order;
        canvas.Order = Order ?? usualOrder.Value;
        Fill();
    }

    protected override void AddFunction()
    {
        View.AddListeners(View.CancelBtn_Button, () => Answer(false), onlyOne: true);
        View.AddListeners(View.OkBtn_Button, () => Answer(true), onlyOne: true);
    }

    protected override void SysLeave()
    {
        base.SysLeave();
        endTime = 0;
    }

    void Fill()
    {
        (View.Title_Label.Text, View.Content_Label.Text) = (Title, Content);
        (View.CancelContent_Label.Text, View.OkContent_Label.Text) = (cancelWords, okWords);
        View.LeftTime.Text = "";
        FitWindow();
        PlaceButtons();
    }

    void FitWindow()
    {
        (RectPlace window, Vector2 room) = (View.MainTweener.Rect!, View.Content_Label.Object.Rect!.Size);
        Vector2 taken = View.Content_Label.Measure(room.X);
        float height = window.Size.Y + taken.Y - room.Y + (endTime > 0 ? CountdownRoom : 0);
        window.Resize(window.Size with { Y = Math.Clamp(height, Lowest, Highest) });
        // Only a short question looks well in the middle.
        Label words = View.Content_Label;
        bool isLong = taken.Y > words.Measure().Y && taken.Y > MostCentred * words.Size * words.LineHeight + 1;
        words.Align = isLong ? Align.Left : Align.Centre;
    }

    /// <summary>Two buttons that do the same would leave the player guessing: then there is only one.</summary>
    void PlaceButtons()
    {
        bool isAlone = ok != null && ok == cancel;
        View.CancelBtn_Button.Object.Active = !isAlone;
        (RectPlace left, RectPlace right) = (View.CancelBtn_Button.Object.Rect!, View.OkBtn_Button.Object.Rect!);
        left.AnchoredPosition = left.AnchoredPosition with { X = -Aside };
        right.AnchoredPosition = right.AnchoredPosition with { X = isAlone ? 0 : Aside };
    }

    // Not the throttled update: the game may not have begun when it has to ask.
    protected override void OnUpdate()
    {
        if (!IsSysEnter || endTime == 0) return;
        if (Clock.SinceStart >= endTime) Answer(false);
        else View.LeftTime.Text = $"倒计时:{(int)(endTime - Clock.SinceStart)}秒";
    }
}
