using System.Collections;
using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Where rewards fly into the bag.</summary>
public sealed class UIGameStationPageView : BaseUIView
{
    [Bind] public readonly SceneObject AnimatePanel = null!;
}

/// <summary>The name of a place just entered, or of the next task and what it is about.</summary>
public sealed class MapLockItemView : BaseUIView
{
    [Bind] public readonly Label Lock_Text = null!, Teaser_Text = null!;
    [Bind] public readonly SceneObject Teaser = null!;
}

/// <summary>Whoever has just joined.</summary>
public sealed class GuestItemView : BaseUIView
{
    [Bind] public readonly Image Card_Image = null!;
    [Bind] public readonly Label Name_Text = null!, Title_Text = null!, Word_Text = null!;
}

/// <summary>Something that one doesn't get every day.</summary>
public sealed class PrizeItemView : BaseUIView
{
    [Bind] public readonly UIBagItemView Thing = null!;
    [Bind] public readonly Label Name_Text = null!, Words_Text = null!;
}

/// <summary>Shows what the player receives, one thing after the other, and where he has come to.</summary>
public sealed class GameStationSys : CGameSys<GameStationSys>
{
    [Ref(typeof(ResGameResInfo))] const uint Chime = 11300037;
    const int Most = 10;
    /// <summary>Of a great heap the first ones tell enough: the rest would fly over every page for a minute.</summary>
    const int Heap = 24;
    const float FixedStep = .02f;
    const float Pause = .3f, LeastPause = .12f, RiseSeconds = .35f, HoldSeconds = .35f, FlySeconds = .4f;
    static readonly Vector2 Start = new(0, -270), Top = Start + new Vector2(0, 80);
    const float BeforeName = 1, NameSeconds = 3, FadeSeconds = .25f;
    /// <summary>What was paid for the last task is read first.</summary>
    const float BeforeTask = 3, TaskSeconds = 5;

    readonly Queue<BagItem> pendingItems = [];
    /// <summary>The next one to be used comes first: an idle one, else the one that is longest on its way.</summary>
    readonly List<UIBagItemView> cells = [];
    /// <summary>A card comes in beside the talk that has just ended, and leaves before the next begins.</summary>
    const float GuestSeconds = 3.2f, GuestComes = .45f;
    static readonly Vector2 Door = new(-860, 20), Seat = new(-440, 20);

    MapLockItemView? name;
    GuestItemView? guest;
    PrizeItemView? prize;
    Routine? naming;
    float showTimer;

    protected override void SysInit()
    {
        base.SysInit();
        Notify.Event.Register(GameMsgID.E_ChangeMap, this, () => ShowMapTips(MainGamePageSys.PlaceName));
    }

    protected override void SysBuild()
    {
        base.SysBuild();
        if (UIManager.Instance.GetUI<UIGameStationPageView>("uimainpage/uigamestationpage") is not { } page) return;
        for (int i = 0; i < Most && UIManager.Instance.GetItemUI<UIBagItemView>("uimainpage/animateitem", page.AnimatePanel) is { } cell; i++)
        {
            cell.Object.Active = false;
            cells.Add(cell);
        }
        name = UIManager.Instance.GetItemUI<MapLockItemView>("uimainpage/maplockitem", page.AnimatePanel);
        if (name != null) name.Object.Active = false;
        guest = UIManager.Instance.GetItemUI<GuestItemView>("uimainpage/guestitem", page.AnimatePanel);
        if (guest != null) guest.Object.Active = false;
        prize = UIManager.Instance.GetItemUI<PrizeItemView>("uimainpage/prizeitem", page.AnimatePanel);
        if (prize != null) prize.Object.Active = false;
    }

    /// <summary>The one great thing among bowls and herbs gets a moment of its own.</summary>
    public void ShowPrize(BagItem item)
    {
        if (prize == null || item.ItemData is not { } row) return;
        ItemCellRenderer.FillItemCell(prize.Thing, item);
        (prize.Name_Text.Text, prize.Words_Text.Text) = (GameUtil.GetItemName(item.TableId), row.item_desc);
        SceneObject plate = prize.Object;
        plate.StopTweens();
        plate.Active = true;
        plate.MoveToFront();
        plate.GetOrAdd<Group>().Alpha = 1;
        plate.Rect!.AnchoredPosition = new(472, Seat.Y);
        plate.LocalScale = new(.3f);
        plate.Tween.ScaleTo(1, GuestComes).With(Ease.OutBack).Then(() => UICommonSys.Sparkle(plate, new(90, 100), new(-100, 60), new(70, -50)));
        plate.Tween.FadeTo(0, FadeSeconds).After(GuestSeconds).Then(() => plate.Active = false);
    }

    /// <summary>Somebody joins: one wants to see who.</summary>
    public void ShowGuest(ResHeroData hero)
    {
        if (guest == null || MessageTipSys.IsQuiet || CNetSys.GetItemData(hero.data.id) is not { } item) return;
        guest.Card_Image.Sprite = Assets.Sprite($"card/{item.quality}/{hero.data.id}");
        (guest.Name_Text.Text, guest.Title_Text.Text, guest.Word_Text.Text) = (hero.hero_name, hero.hero_title, item.item_desc);
        AudioManager.Instance.PlaySound(Sounds.Joins((int)hero.data.star));
        SceneObject card = guest.Object;
        card.StopTweens();
        card.Active = true;
        card.MoveToFront();
        card.GetOrAdd<Group>().Alpha = 1;
        card.Rect!.AnchoredPosition = Door;
        card.Tween.SlideTo(Seat, GuestComes).With(Ease.OutBack).Then(() => UICommonSys.Sparkle(card, new(90, 120), new(-100, 40), new(70, -90)));
        card.Tween.FadeTo(0, FadeSeconds).After(GuestSeconds).Then(() => card.Active = false);
    }

    /// <param name="isNew">The bag says with a red dot that there is something to look at.</param>
    public void EnqueueRewardItem(BagItem item, bool isNew)
    {
        if (item.TableId == 0) return;
        if (isNew) BagSys.Instance.RaiseRedDot(item);
        if (MessageTipSys.IsQuiet || pendingItems.Count >= Heap) return;
        if (pendingItems.Count == 0) showTimer = Pause;
        pendingItems.Enqueue(item);
    }

    /// <summary>The name of the place is about to be shown, or can be read.</summary>
    public bool IsNaming => naming is { IsDone: false };

    /// <summary>The player looks at something else there.</summary>
    public void StopNaming()
    {
        naming?.Stop();
        if (name != null) name.Object.Active = false;
    }

    public void ShowMapTips(string place) => Show(Tell(place, "", BeforeName, NameSeconds));

    /// <summary>How the story goes on: few open the book of tasks for it.</summary>
    public void ShowTask(ResTaskInfo task) => Show(Tell(task.name, task.desc, BeforeTask, TaskSeconds));

    void Show(IEnumerator telling)
    {
        naming?.Stop();
        naming = Run(telling);
    }

    protected override void OnFixedStep()
    {
        showTimer += FixedStep;
        // In a fight nobody looks into his bag; what falls there is shown by its result.
        // Much at once comes faster.
        if (showTimer < Math.Max(LeastPause, Pause / (1 + pendingItems.Count / 4)) || cells.Count == 0 || CGameRoot.mCurState == SystemEnum.Battle
            || !pendingItems.TryDequeue(out BagItem? item)) return;
        showTimer = 0;
        UIBagItemView cell = cells[0];
        cells.RemoveAt(0);
        cells.Add(cell);
        Fly(cell, item);
        AudioManager.Instance.PlaySound(Chime);
    }

    void Fly(UIBagItemView cell, BagItem item)
    {
        SceneObject thing = cell.Object;
        thing.StopTweens();
        thing.Active = true;
        thing.MoveToFront();
        ItemCellRenderer.FillItemCell(cell, item);
        thing.GetOrAdd<Group>().Alpha = 1;
        thing.LocalScale = new(.6f);
        thing.Rect!.AnchoredPosition = Start;
        thing.Tween.ScaleTo(1, RiseSeconds).With(Ease.OutBack);
        thing.Tween.SlideTo(Top, RiseSeconds).With(Ease.OutCubic).Then(() =>
        {
            Vector2 bag = MainGamePageSys.Instance.BagPlace is { } place ? thing.Parent!.ToLocal(place) : Vector2.Zero;
            thing.Tween.SlideTo(bag, FlySeconds).After(HoldSeconds).With(Ease.InCubic);
            thing.Tween.ScaleTo(.35f, FlySeconds).After(HoldSeconds).With(Ease.InCubic);
            thing.Tween.FadeTo(0, FlySeconds).After(HoldSeconds).With(Ease.InCubic).Then(() => Land(cell, item));
        });
    }

    /// <summary>Everything sounds as it feels.</summary>
    void Land(UIBagItemView cell, BagItem item)
    {
        AudioManager.Instance.PlaySound(Sounds.Landing(item.Type));
        cell.Object.Active = false;
        cells.Remove(cell);
        cells.Insert(0, cell);
    }

    IEnumerator Tell(string title, string teaser, float before, float seconds)
    {
        if (name == null) yield break;
        name.Object.Active = false;
        yield return Wait.Seconds(before);
        // Whoever has opened a page meanwhile knows where he is.
        if (CGameRoot.HasSystemOn2()) yield break;
        (name.Lock_Text.Text, name.Teaser_Text.Text, name.Teaser.Active) = (title, teaser, teaser != "");
        name.Object.Active = true;
        Group group = name.Object.GetOrAdd<Group>();
        group.Alpha = 0;
        name.Object.Tween.FadeTo(1, FadeSeconds);
        for (double end = Clock.SinceStart + seconds; Clock.SinceStart < end && !CGameRoot.HasSystemOn2();) yield return null;
        name.Object.Tween.FadeTo(0, FadeSeconds).Then(() => name.Object.Active = false);
    }
}
