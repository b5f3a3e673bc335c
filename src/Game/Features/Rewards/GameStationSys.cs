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

/// <summary>Who has just joined.</summary>
public sealed class NewcomerView : BaseUIView
{
    [Bind] public readonly HeroCardView Card = null!;
}

/// <summary>Shows what the player receives, one thing after the other, and where he has come to.</summary>
public sealed class GameStationSys : CGameSys<GameStationSys>
{
    const uint Chime = 11300037;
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
    readonly Queue<uint> newcomers = [];
    NewcomerView? newcomer;
    MapLockItemView? name;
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
        newcomer = UIManager.Instance.GetItemUI<NewcomerView>("uimainpage/newcomer", page.AnimatePanel);
        if (newcomer != null) newcomer.Object.Active = false;
    }

    /// <summary>Who joins on the way is seen, not only read of among bowls and boots.</summary>
    public void Welcome(uint heroId)
    {
        if (MessageTipSys.IsQuiet || newcomer == null) return;
        newcomers.Enqueue(heroId);
        if (newcomers.Count == 1) Run(ShowNewcomers(newcomer));
    }

    /// <summary>On the map or on a page, but not into a fight or a talk.</summary>
    static bool IsElsewhere => CGameRoot.mCurState is SystemEnum.Battle or SystemEnum.Loading || CGameRoot.SystemIsOn(SystemEnum.Story) || CGameRoot.SystemIsOn(SystemEnum.Guide);

    IEnumerator ShowNewcomers(NewcomerView view)
    {
        const float Before = .8f, In = .45f, Stays = 3.2f, Out = .3f, Size = .72f;
        Vector2 beside = new(-840, 10), there = new(-512, 10);
        SceneObject card = view.Object;
        for (; newcomers.TryPeek(out uint id); newcomers.Dequeue())
        {
            do yield return Wait.Seconds(Before);
            while (IsElsewhere);
            if (TableResMgr.GetRecordById<ResHeroData>(id) is not { } hero) continue;
            HeroCellPresenter.FillCard(view.Card, new HeroEntry(hero), "card");
            card.Active = true;
            card.LocalScale = new(Size);
            card.Rect!.AnchoredPosition = beside;
            card.Tween.SlideTo(there, In).With(Ease.OutBack);
            AudioManager.Instance.PlaySound(Sounds.HeroUp);
            yield return Wait.Seconds(In);
            view.Card.Rejoice();
            yield return Wait.Seconds(Stays);
            card.Tween.SlideTo(beside, Out).With(Ease.InCubic);
            yield return Wait.Seconds(Out);
            card.Active = false;
        }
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
