using System.Collections;
using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Whoever has just joined.</summary>
public sealed class GuestItemView : BaseUIView
{
    [Bind] public readonly Image Card_Image = null!;
    [Bind] public readonly Label Name_Text = null!, Title_Text = null!, Knack_Text = null!, Word_Text = null!;
}

/// <summary>Something that one doesn't get every day.</summary>
public sealed class PrizeItemView : BaseUIView
{
    [Bind] public readonly SceneObject Card = null!;
    [Bind] public readonly UIBagItemView Thing = null!;
    [Bind] public readonly Label Name_Text = null!, Effect_Text = null!, Words_Text = null!;
    [Bind] public readonly Button Wear_Button = null!, Later_Button = null!;
    [Bind("Card/Wear_Button/Text")] public readonly Label Wear_Text = null!;
    [Bind] public readonly GridLayoutHelper Wearers = null!;
}

/// <summary>Somebody who could wear it, and how well it would suit him.</summary>
public sealed class WearerView : BaseUIView
{
    [Bind] public readonly Image Frame_Image = null!, HeadIcon_Image = null!;
    [Bind] public readonly SceneObject Check_Image = null!;
    [Bind] public readonly Label Gain_Text = null!;
}

// Whoever joins, and a great find, have a moment of their own.
public sealed partial class GameStationSys
{
    /// <summary>A card comes in beside the talk that has just ended, and leaves before the next begins.</summary>
    const float CardSeconds = 3.2f, CardComes = .45f;
    /// <summary>What somebody has use for waits for the player.</summary>
    const float Patience = 600, EnoughToRead = .5f;
    /// <summary>Whoever is always busy sees it in his bag.</summary>
    const int MostTimes = 3;
    /// <summary>What there is to be seen begins a moment after the last word.</summary>
    const float Breath = .1f;
    const float WithFaces = 318, WithButton = 228, WithoutButton = 172;
    /// <summary>From the middle of the screen to that of a prize, and down to its lower edge.</summary>
    const float Aside = 472, Floor = -240;
    static readonly Vector2 Door = new(-860, -16), Seat = new(-440, -16);
    /// <summary>A card covers so much of the screen.</summary>
    const float BesideScreen = .36f;

    GuestItemView? guest;
    PrizeItemView? prize;

    /// <summary>A great find lies there.</summary>
    public bool ShowsPrize => prize is { Object.Active: true };
    /// <summary>Where it lies: what floats beside it goes to the other side.</summary>
    public bool HasPrizeOnLeft => ShowsPrize && prize!.Object.Rect!.AnchoredPosition.X < 0;
    int welcomes, prizes, choices;

    /// <summary>One waits to be shown; a box, until he has time to choose.</summary>
    public bool HasPrize => prizes > 0;
    public bool HoldsOut => choices > 0;

    /// <summary>What somebody has left behind for good is looked at.</summary>
    public void Bring(IEnumerable<BagItem> won)
    {
        foreach (BagItem gift in won.Where(static item => Keepsakes.Find(item.TableId) != null).ToArray()) ShowInTime(gift.TableId);
    }

    /// <summary>
    /// The one great thing among bowls and herbs, for whoever needs it most: as soon as the player has his hands free, and once more from the beginning when
    /// something has come between before he could read it.
    /// </summary>
    /// <param name="isAsked">He has just taken it himself, and wants to see it.</param>
    /// <param name="promised">Who of the team was to have it.</param>
    public void ShowInTime(uint id, bool isAsked = true, uint promised = 0)
    {
        if (prize != null) Run(Show(prize));

        IEnumerator Show(PrizeItemView view)
        {
            for (int times = 0; times < MostTimes; times++)
            {
                if (!isAsked) prizes++;
                do yield return Wait.Seconds(Breath);
                while (view.Object.Active || !(isAsked ? Attention.HasTimeForPrizes : Attention.MayAsk(Matter.Prize)));
                if (!isAsked) prizes--;
                if (CNetSys.Instance.bagCS.array.FindLast(had => had.itemId == id) is not { } gift) yield break;
                MainGamePageSys.Instance.HasAnswered = true;
                MessageTipSys.MakeWay();
                float side = FreeSide();
                double read = Clock.SinceStart + ShowPrize(view, new(gift), side, promised) * EnoughToRead;
                while (view.Object.Active && Attention.HasTimeForTalks)
                {
                    yield return null;
                    if (FreeSide(side) is var free && free != side) view.Object.Tween.SlideTo(ShelfAt(view, side = free), CardComes).With(Ease.OutCubic);
                }
                bool isDone = !view.Object.Active || Clock.SinceStart > read;
                Hide(view.Object);
                if (isDone) yield break;
            }
        }
    }

    /// <summary>
    /// The player's hero isn't to be covered, and may walk to where it lies; nor is anybody who has just talked, unless something is still to be read on the
    /// other side.
    /// </summary>
    /// <returns>1 is on the right.</returns>
    static float FreeSide(float side = 0)
    {
        if (!ClickToMove.Instance.Exists() || CameraFollow.theCamera is not { } eye) return 1;
        float Across(Vector2 place) => (eye.ToScreen(place) / Screen.Pixels).X;
        if (Across(ClickToMove.Instance.agent.Position) is var hero and (> 1 - BesideScreen or < BesideScreen)) return hero < .5f ? 1 : -1;
        if (side != 0) return side;
        if (MessageTipSys.IsTelling) return 1;
        float[] people = [.. MapSceneSys.Instance.gridMapMgr?.mapData?.Of<Npc2D>().Where(static one => one.HadPlant).Select(one => Across(one.Position)) ?? []];
        return people.Any(static at => at is > 1 - BesideScreen and < 1) && !people.Any(static at => at is > 0 and < BesideScreen) ? -1 : 1;
    }

    static Vector2 ShelfAt(PrizeItemView view, float side) => new(side * Aside, Floor + view.Card.Rect!.Size.Y / 2);

    /// <returns>For how many seconds.</returns>
    static float ShowPrize(PrizeItemView view, BagItem piece, float side, uint promised)
    {
        ItemCellRenderer.FillItemCell(view.Thing, piece, clickable: true);
        (view.Name_Text.Text, view.Effect_Text.Text, view.Words_Text.Text) = (piece.DisplayName, ItemSections.PointOf(piece), piece.Description);
        bool isBook = piece.SubType == ItemType.E_KunfuFull;
        List<HeroOneCS> people = [];
        HeroEntry? absent = MainPlayerSys.Instance.GetHeroEntry(piece.ItemData!.Owner) is { } owner && !WardBearer.Fights(owner) ? owner : null;
        EquippedItem? fang = piece.TableId == CNetSys.ToothMedicine ? Fang.Companion : null;
        if (fang != null) (view.Effect_Text.Text, view.Words_Text.Text) = (Fang.Ambition(fang.Item), Fang.Remark(fang.Item));
        bool asks = isBook || absent != null || fang != null || people.Count > 0;
        float seconds = asks ? Patience : CardSeconds;
        view.Card.Rect!.Resize(view.Card.Rect.Size with { Y = people.Count > 0 ? WithFaces : asks ? WithButton : WithoutButton });
        SceneObject card = Present(view.Object, ShelfAt(view, side), seconds);
        view.Wear_Button.Object.Active = view.Later_Button.Object.Active = asks;
        view.AddListeners(view.Later_Button, Sounds.Close, () => Hide(card));
        if (isBook) Offer("翻开看看", () => HeroGongSys.OpenWith(piece.TableId));   // who shall learn it, and instead of what, is asked there
        else if (absent != null) Offer($"叫{absent.HeroData.hero_name}带上", () => BattleArraySys.Offer(absent));
        else if (fang != null) Offer("喂它", () => CNetSys.Instance.PamperDuskfang(fang));
        card.LocalScale = new(.3f);
        card.Tween.ScaleTo(1, CardComes).With(Ease.OutBack).Then(() => UICommonSys.Sparkle(card, new(96, 150), new(-104, 100), new(112, 70)));
        return seconds;

        void Offer(string what, Action then)
        {
            view.Wear_Text.Text = what;
            view.AddListeners(view.Wear_Button, Sounds.Tap, () =>
            {
                Hide(card);
                then();
            });
        }
    }

    /// <summary>While he still knows who offers it, he is asked which one he takes. Whoever puts it off has the box in his bag.</summary>
    public void HoldOut(BagItem box)
    {
        Run(AskInTime());

        IEnumerator AskInTime()
        {
            choices++;
            do yield return Wait.Seconds(Breath);
            while (!Attention.MayAsk(Matter.Choice));
            choices--;
            if (CNetSys.Instance.GetItemCount(box.TableId) == 0) yield break;
            MainGamePageSys.Instance.HasAnswered = true;
            Aim.Now = null;   // who shall have it is asked before the next fight
            MessageTipSys.MakeWay();   // they would lie across what there is to choose from
            BagSys.OpenBox(box);
            while (CGameRoot.SystemIsOn(SystemEnum.SelItem)) yield return null;
            MessageTipSys.Mention(Remark.Opening, () => CNetSys.Instance.GetItemCount(box.TableId) == 0 ? null : $"“{box.DisplayName}”收在行囊里了，想好了再挑。");
        }
    }

    /// <summary>Somebody is met on the map, and one looks at him before anything else is told.</summary>
    public bool IsWelcoming => welcomes > 0 && Attention.IsMapSeen;

    /// <summary>Somebody joins: one wants to see who. False: nobody will.</summary>
    public bool ShowGuest(ResHeroData hero)
    {
        if (guest == null || MessageTipSys.IsQuiet || CNetSys.GetItemData(hero.data.id) is not { } item) return false;
        Run(Welcome(hero, item, guest));
        return true;
    }

    IEnumerator Welcome(ResHeroData hero, ResItemData item, GuestItemView guest)
    {
        bool isMet = Attention.IsMapSeen;   // and not asked in on a page, which then shows him
        if (isMet) welcomes++;
        do yield return Wait.Seconds(Breath);
        while (!Attention.HasTimeForGifts || IsTaken || isMet && TipPlace.Newest != null);
        guest.Card_Image.Sprite = Assets.Sprite($"card/{item.quality}/{hero.data.id}");
        (guest.Name_Text.Text, guest.Title_Text.Text, guest.Word_Text.Text) = (hero.hero_name, hero.hero_title, item.item_desc);
        guest.Knack_Text.Text = $"会{Knack.InShort(new(hero))}";
        AudioManager.Instance.PlaySound(Sounds.Joins((int)hero.data.star));
        SceneObject card = Present(guest.Object, Door);
        card.Tween.SlideTo(Seat, CardComes).With(Ease.OutBack).Then(() => UICommonSys.Sparkle(card, new(90, 120), new(-100, 40), new(70, -90)));
        yield return UntilTaken(card);
        if (isMet) welcomes--;
    }

    static IEnumerator UntilTaken(SceneObject card)
    {
        while (card.Active && !IsTaken) yield return null;
        if (card.Active) Hide(card);
    }

    static void Hide(SceneObject card)
    {
        card.StopTweens();
        card.Active = false;
    }

    /// <summary>Beside a question there is room for both. Whoever opens a page wants to see that.</summary>
    void MakeWay(SystemEnum opened)
    {
        if (opened is SystemEnum.ConfirmWin or SystemEnum.Guide or SystemEnum.UnlockGame) return;
        if (!Attention.IsMapBehind && opened is not (SystemEnum.MaskTransfer or SystemEnum.BattleResult)) pendingItems.Clear();   // all of it is in his bag
        foreach (SceneObject? thing in (SceneObject?[])[guest?.Object, .. cells.Select(static cell => cell.Object)])
            if (thing is { Active: true }) TakeAway(thing);
    }

    static void TakeAway(SceneObject card)
    {
        card.StopTweens();
        card.Tween.FadeTo(0, FadeSeconds).Then(() => card.Active = false);
    }

    /// <summary>Where the card would be stand one's own, lies what was won, or is the face of whoever speaks.</summary>
    static bool IsTaken =>
        CGameRoot.mCurState == SystemEnum.Battle || CGameRoot.SystemIsOn(SystemEnum.BattleResult) || CGameRoot.SystemIsOn(SystemEnum.Story);

    /// <summary>In front of everything, until it fades.</summary>
    static SceneObject Present(SceneObject card, Vector2 at, float seconds = CardSeconds)
    {
        card.StopTweens();
        card.Active = true;
        card.MoveToFront();
        card.GetOrAdd<Group>().Alpha = 1;
        card.Rect!.AnchoredPosition = at;
        card.Tween.FadeTo(0, FadeSeconds).After(seconds).Then(() => card.Active = false);
        return card;
    }
}
