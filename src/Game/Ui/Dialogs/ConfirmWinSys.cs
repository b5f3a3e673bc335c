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

/// <summary>The window that asks the player. A new question replaces one that is open.</summary>
public sealed class ConfirmWinSys() : PageSys<ConfirmWinSys, UIConfirmWinView>("uimessagetip/uiconfirmwin")
{
    /// <summary>Smallest height of the window, in pixels.</summary>
    const float MinHeight = 272;
    /// <summary>Greatest height of the window, in pixels. Longer questions get smaller letters.</summary>
    const float MaxHeight = 600;
    /// <summary>Pixels from the middle to a button.</summary>
    const float ButtonDistance = 123;
    /// <summary>Pixels that the countdown needs below the question.</summary>
    const float CountdownRoom = 28;
    /// <summary>Lines of the longest question that is centred.</summary>
    const int MostCentred = 3;

    string cancelWords = "", okWords = "";
    Action? cancel, ok;
    /// <summary>True when the first answer gives something up, and no key may choose it.</summary>
    bool isAboutLoss;
    /// <summary>Real time at which the question is answered with no; 0 for never.</summary>
    double endTime;
    int? usualOrder;

    public string Title { get; private set; } = "";
    public string Content { get; private set; } = "";

    /// <summary>Drawing order of the window; null for its usual one over all pages.</summary>
    public int? Order { get; set; }

    /// <summary>Asks a question. Missing texts get their usual words. A button without an action closes the window; an action has to close it itself.</summary>
    public static void OpenSys(string? title, string content, string? cancelText, string? okText, Action? cancelAction, Action? okAction) =>
        Instance.Open(title, content, cancelText, okText, cancelAction, okAction, 0);

    [Promised]
    public static void OpenSys(string? title, string content, string? okText, Action? okAction) =>
        OpenSys(title, content, null, okText, null, okAction);

    /// <summary>Asks a question. The window closes before the action of an answer, so that the action can ask again.</summary>
    public static void Ask(string question, Action then, string title = "", string no = "", string yes = "") =>
        OpenSys(title, question, no, yes, null, () =>
        {
            Instance.Close();
            then();
        });

    /// <param name="question">Id of a text with a place for the price.</param>
    public static void AskForDiamonds(int question, ulong price, Action then) =>
        Ask(GameUtil.GetText(question, GameUtil.ColorText(GameUtil.GetText(Words.SoManyDiamonds, price), ETextColor.Normal_Yellow)), then);

    /// <summary>Asks whether to give something up. Only a tap agrees: Escape and Enter both keep it.</summary>
    public static void AskAboutLoss(string title, string content, string lose, string keep, Action loseAction, Action? keepAction) =>
        Instance.Open(title, content, lose, keep, loseAction, keepAction, 0, isAboutLoss: true);

    /// <summary>Shows a message and ends the game with either button, or when the seconds are over; 0 sets no limit.</summary>
    public static void OpenQuit(string content, int seconds = 0) =>
        Instance.Open("", content, "", GameUtil.GetText(Words.Quit), Device.Host.Quit, Device.Host.Quit, Math.Max(0, seconds));

    /// <summary>Answers the question as the buttons do.</summary>
    public void Answer(bool yes)
    {
        AudioManager.Instance.PlaySound(Sounds.Tap);
        endTime = 0;
        Action answer = (yes ? ok : cancel) ?? Close;
        answer();
        if (IsSysEnter) Pointer.Renew();   // a double click doesn't answer the next question, too
    }

    void Open(string? title, string content, string? cancelText, string? okText, Action? cancelAction, Action? okAction, int seconds,
        bool isAboutLoss = false)
    {
        Title = Or(title, Words.Notice);
        Content = content;
        cancelWords = Or(cancelText, Words.Cancel);
        okWords = Or(okText, Words.Ok);
        cancel = cancelAction;
        ok = okAction;
        this.isAboutLoss = isAboutLoss;
        endTime = seconds > 0 ? Clock.SinceStart + seconds : 0;
        if (CGameRoot.SystemIsOn(SystemEnum.ConfirmWin)) Fill();
        else CGameRoot.OverlapState(SystemEnum.ConfirmWin);

        static string Or(string? text, int usual) => string.IsNullOrEmpty(text) ? GameUtil.GetText(usual) : text;
    }

    protected override void SysInit()
    {
        base.SysInit();
        Notify.Event.Register(GameMsgID.E_Question, this, static args => { if (args is Question asked) Ask(asked.text, asked.then, yes: asked.yes); });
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
        View.Title_Label.Text = Title;
        View.Content_Label.Text = Content;
        View.CancelContent_Label.Text = cancelWords;
        View.OkContent_Label.Text = okWords;
        (View.CancelBtn_Button.Key, View.OkBtn_Button.Key) = isAboutLoss ? (Key.Other, Key.Either) : (Key.Escape, Key.Enter);
        View.LeftTime.Text = "";
        FitWindow();
        PlaceButtons();
    }

    /// <summary>Makes the window as high as the question needs.</summary>
    void FitWindow()
    {
        Label words = View.Content_Label;
        RectPlace window = View.MainTweener.Rect!;
        Vector2 room = words.Object.Rect!.Size, taken = words.Measure(room.X);
        float height = window.Size.Y + taken.Y - room.Y + (endTime > 0 ? CountdownRoom : 0);
        window.Resize(window.Size with { Y = Math.Clamp(height, MinHeight, MaxHeight) });
        bool isWrapped = taken.Y > words.Measure().Y;
        bool isLong = isWrapped && taken.Y > MostCentred * words.Size * words.LineHeight + 1;
        words.Align = isLong ? Align.Left : Align.Centre;
    }

    /// <summary>Shows only one button when both do the same.</summary>
    void PlaceButtons()
    {
        bool isAlone = ok != null && ok == cancel;
        View.CancelBtn_Button.Object.Active = !isAlone;
        RectPlace left = View.CancelBtn_Button.Object.Rect!, right = View.OkBtn_Button.Object.Rect!;
        left.AnchoredPosition = left.AnchoredPosition with { X = -ButtonDistance };
        right.AnchoredPosition = right.AnchoredPosition with { X = isAlone ? 0 : ButtonDistance };
    }

    // Not SysUpdate, which doesn't run before the game has begun.
    protected override void OnUpdate()
    {
        if (!IsSysEnter || endTime == 0) return;
        if (Clock.SinceStart >= endTime) Answer(false);
        else View.LeftTime.Text = GameUtil.GetText(Words.SecondsLeft, (int)(endTime - Clock.SinceStart));
    }
}
