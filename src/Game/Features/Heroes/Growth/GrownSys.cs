using System.Numerics;

namespace Qelmarch.Game;

public sealed class UIGrownView : BaseUIView
{
    [Bind] public readonly Button Veil = null!, Enough_Button = null!, GoOn_Button = null!;
    [Bind] public readonly ScrollViewLooper People = null!;
    [Bind] public readonly Label Idle_Text = null!, Next_Text = null!, GoOn_Text = null!, Price_Text = null!;
    [Bind] public readonly Image Coin_Image = null!, Card_Image = null!;
    [Bind] public readonly SceneObject Window = null!, Card = null!;
    [Bind("Window/Ribbon/Title_Text")] public readonly Label Title_Text = null!;
}

/// <summary>What somebody has become; or would, if the player took that for him.</summary>
/// <param name="Merit">What speaks for him.</param>
sealed record Growth(Strides Steps, string Merit = "", string Words = "", Func<bool>? Take = null);

/// <summary>Somebody who has grown: what he has learnt, and how hard he strikes and how much he bears, before and now.</summary>
public sealed class GrownItemView : BaseUIView
{
    [Bind] public readonly Image Frame_Image = null!, HeadIcon_Image = null!;
    [Bind] public readonly StarLayoutHelper StartPanel = null!;
    [Bind] public readonly Label Name_Text = null!, Deeds_Text = null!, News_Text = null!;
    [Bind] public readonly Label HadBlow_Text = null!, HasBlow_Text = null!, HadLife_Text = null!, HasLife_Text = null!;
    [Bind] public readonly SceneObject HasBlow_TextArrow = null!, HasLife_TextArrow = null!;

    Strides? shown;

    /// <summary>A tap on him says that it shall be he.</summary>
    public bool IsOffer { get; private set; }

    internal void Show(Growth growth)
    {
        Strides one = shown = growth.Steps;
        ResItemData who = CNetSys.GetItemData(one.Hero.id)!;
        (Frame_Image.Sprite, HeadIcon_Image.Sprite) = (Assets.Sprite($"head/{who.quality}"), Assets.Sprite(who.head_icon));
        StartPanel.BindDataSource((int)one.Hero.star, HeroCellPresenter.StarsShown);
        Name_Text.Text = who.item_name;
        (Deeds_Text.Text, News_Text.Text) = one.News.Length > 0 ? (one.Deeds, string.Join('\n', one.News.Take(2))) : ("", one.Deeds);
        IsOffer = growth.Take != null;
        if (IsOffer) (Deeds_Text.Text, News_Text.Text) = (growth.Merit, growth.Words);
        Object.Get<Image>()!.Sprite = Assets.Sprite(IsOffer ? "kit/plain" : "kit/row");
        HasBlow_Text.Object.Parent!.Active = !IsOffer || one.Blow.Had != one.Blow.Has;
        HasLife_Text.Object.Parent!.Active = !IsOffer || one.Life.Had != one.Life.Has;
        Roll(1);
    }

    /// <summary>So far on the way from before to now.</summary>
    public void Roll(float share)
    {
        if (shown == null) return;
        Count(HadBlow_Text, HasBlow_TextArrow, HasBlow_Text, shown.Blow);
        Count(HadLife_Text, HasLife_TextArrow, HasLife_Text, shown.Life);

        void Count(Label before, SceneObject arrow, Label now, (int Had, int Has) value)
        {
            string had = InWords(value.Had);
            bool changes = had != InWords(value.Has);
            before.Object.Active = arrow.Active = changes;
            before.Text = had;
            string number = InWords(value.Had + (int)((value.Has - value.Had) * share));
            now.Text = changes ? GameUtil.ColorText(number, value.Has > value.Had) : number;

            static string InWords(int number) => $"{number}";
        }
    }
}

sealed class GrownCell : BaseUIViewCell<GrownItemView, Growth>
{
    protected override void Fill(GrownItemView view, Growth data) => view.Show(data);
}

/// <summary>
/// What has been done for people, and what could be done next: it stays until the player has seen it. Or for whom of them it shall be done.
/// </summary>
public sealed class GrownSys() : PageSys<GrownSys, UIGrownView>("uigrowup/uigrown")
{
    const float Rolls = .9f, Comes = .45f;
    const int Named = 2;
    /// <summary>Below the card.</summary>
    const float Lower = -140;
    static readonly Vector2[] Round = [new(96, 130), new(-108, 90), new(112, -60), new(-84, -110)];

    /// <summary>Asks for whom of several.</summary>
    /// <param name="Rest">Follows the answer. Null: he has just read what comes of it, and needs no window for that.</param>
    /// <param name="Later">Where he finds it again, if he answers nothing.</param>
    sealed record Question(string Title, string Words, string No, Action? Otherwise, Action? Rest, string? Later);

    /// <summary>How they were when the player last read of them: small steps wait until they have come to something.</summary>
    readonly Dictionary<uint, Strides> told = [];
    /// <summary>How they were before he answered: what comes of that is told with the rest.</summary>
    Strides[]? begun;

    Growth[] grown = [];
    /// <summary>Coins that the smith had had for the old clothes, and that the others didn't take.</summary>
    ulong paidBack;
    string idle = "";
    Question? question;
    double opened;

    /// <summary>He has come to the page of heroes for the button that helps everybody: when that is done, he goes back to the map with one tap.</summary>
    public bool LeadsBack { get; set; }

    /// <summary>A question may have opened by itself, under a finger that was tapping something else.</summary>
    bool IsTooSoon => question != null && Clock.SinceStart < opened + ConfirmWinSys.Startled;

    /// <summary>Does something for them, and shows what has come of it. False: nothing.</summary>
    public static bool Watch(Func<bool> act)
    {
        Strides[] all = Instance.begun ?? Everybody;
        Instance.begun = null;
        ulong coins = Account.accountCS.coin;
        MessageTipSys.Quietly(act);
        ulong paidBack = Account.accountCS.coin > coins ? Account.accountCS.coin - coins : 0;
        // Whoever sits out may have lent something; that is no news of his.
        Strides[] grown = [.. all.Where(static one => one.Measure().HasGrown
                && (one.Hero.is_battle || one.Share >= 1 && (one.News.Length > 0 || one.Deeds != "")))
            .OrderByDescending(static one => (one.Hero.is_battle, one.News.Length > 0, one.Share))];
        if (grown.Length == 0) return false;
        Strides[] felt = [.. grown.Select(Instance.SinceTold).Where(static one => one.IsWorthTelling)];
        foreach (Strides one in felt) Forget(one.Hero);
        if (felt.Length == 0)
        {
            if (grown.Length > Named) MessageTipSys.ShowMessage("大伙儿都长进了一点");
            else Array.ForEach(grown, static one => MessageTipSys.ShowMessage(one.InShort));
            if (paidBack > 0) MessageTipSys.ShowMessage(BackFrom(paidBack));
            return true;
        }
        felt[0].Announce();
        Show([.. felt.Select(static one => new Growth(one))], paidBack: paidBack);
        return true;
    }

    static Strides[] Everybody => [.. Account.heroDataCS.heros.Select(static hero => new Strides(hero))];

    /// <summary>Another game has other people of the same names.</summary>
    Strides SinceTold(Strides one) =>
        told.TryGetValue(one.Hero.id, out Strides? since) && since.Hero == one.Hero ? since.Measure() : told[one.Hero.id] = one;

    /// <summary>The player has heard how far that one has come.</summary>
    internal static void Forget(HeroOneCS hero) => Instance.told.Remove(hero.id);

    static string BackFrom(ulong coins) => $"旧行头上敲剩的钱，退回{Wallet.Price(ECoinType.Gold, coins)}。";

    /// <summary>Nothing has come of it: at least one sees what would help.</summary>
    public static void Tell(string idle) => Show([], idle);

    /// <summary>Shows beforehand what would come of it for each. Whoever is tapped has it.</summary>
    internal static void Choose(string title, string words, Growth[] all, string no, Action? otherwise = null, Action? rest = null,
        string? later = null) => Show(all, question: new(title, words, no, otherwise, rest, later));

    static void Show(Growth[] grown, string idle = "", Question? question = null, ulong paidBack = 0)
    {
        (Instance.grown, Instance.idle, Instance.question, Instance.paidBack) = (grown, idle, question, paidBack);
        CGameRoot.OverlapState(SystemEnum.Grown);
    }

    protected override void AddFunction()
    {
        opened = Clock.SinceStart;
        bool leaves = question == null && LeadsBack && CGameRoot.SystemIsOn(SystemEnum.Heros);
        bool setsOff = leaves && TaskSys.Followed != null && !MapSceneSys.Instance.IsMapOnce(MapSceneSys.Instance.mapid);
        View.AddListeners(View.Veil, Sounds.WindowClosed, () =>
        {
            if (IsTooSoon) return;
            (LeadsBack, begun) = (false, null);
            Close();
            if (question?.Later is { } later) MessageTipSys.ShowMessage(later);
        });
        View.AddListeners(View.Enough_Button, Sounds.WindowClosed, () =>
        {
            if (IsTooSoon) return;
            Close();
            question?.Otherwise?.Invoke();
            begun = null;
            if (!leaves) return;
            MainPlayerSys.Instance.Close();
            if (setsOff) MainGamePageSys.Instance.Remedy = TaskSys.GoOn;
        });
        View.Enough_Button.Key = question == null ? Key.Enter : Key.Other;   // nobody answers by reading on
        View.Enough_Button.Words = question?.No ?? (setsOff ? "上路" : "好");
        View.Title_Text.Text = question?.Title ?? (grown.Length > 0 ? "长本事了" : "下一步");
        View.Idle_Text.Text = idle;
        View.Idle_Text.Object.Active = grown.Length == 0;
        View.People.BindDataSource(grown);
        View.People.OnTap(Take);
        ShowNext();
        bool learnt = question == null && grown is [{ Steps.News.Length: > 0 }, ..], isAlone = learnt && grown.Length == 1;
        View.Card.Active = isAlone;
        View.Window.Rect!.AnchoredPosition = new(0, isAlone ? Lower : 0);
        if (isAlone) Present(CNetSys.GetItemData(grown[0].Steps.Hero.id)!);
        if (grown.Length == 0 || question != null) return;
        AudioManager.Instance.PlaySound(learnt ? Sounds.HeroUp : Sounds.LevelUp);
        GrownItemView[] rows = [.. View.People.Object.AllBelow<GrownItemView>()];
        View.People.Object.StopTweens();
        View.People.Object.Tween.Run(Rolls, share => Array.ForEach(rows, row => row.Roll(share)));
    }

    void Take(int index)
    {
        if (IsTooSoon || grown[index].Take is not { } take) return;
        Action? rest = question?.Rest;
        Close();
        if (rest == null)
        {
            AudioManager.Instance.PlaySound(Sounds.LevelUp);
            take();
            return;
        }
        begun ??= Everybody;
        MessageTipSys.Quietly(take);
        rest();
    }

    void Present(ResItemData who)
    {
        View.Card_Image.Sprite = Assets.Sprite($"card/{who.quality}/{who.data.id}");
        View.Card.StopTweens();
        View.Card.LocalScale = new(.3f);
        View.Card.Tween.ScaleTo(1, Comes).With(Ease.OutBack).Then(() => UICommonSys.Sparkle(View.Card, Round));
    }

    void ShowNext()
    {
        View.GoOn_Button.Object.Active = false;
        View.Next_Text.Text = question?.Words ?? "";
        if (paidBack > 0) View.Next_Text.Text = $"{BackFrom(paidBack)}\n{View.Next_Text.Text}";
    }
}
