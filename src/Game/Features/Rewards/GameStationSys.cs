using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Where rewards fly into the bag.</summary>
public sealed class UIGameStationPageView : BaseUIView
{
    [Bind] public readonly SceneObject AnimatePanel = null!;
}

/// <summary>Shows what the player receives, one thing after the other, and where he has come to.</summary>
public sealed partial class GameStationSys : CGameSys<GameStationSys>
{
    [Ref(typeof(ResGameResInfo))] const uint Chime = 11300037;
    const int Most = 10;
    /// <summary>Of a great heap the first ones tell enough: the rest would fly over every page for a minute.</summary>
    const int Heap = 24;
    const float FixedStep = .02f;
    const float Pause = .3f, RiseSeconds = .35f, HoldSeconds = .35f, FlySeconds = .4f;
    static readonly Vector2 Start = new(0, -270), Top = Start + new Vector2(0, 80);

    readonly Queue<BagItem> pendingItems = [];
    /// <summary>The next one to be used comes first: an idle one, else the one that is longest on its way.</summary>
    readonly List<UIBagItemView> cells = [];
    float showTimer;

    protected override void SysInit()
    {
        base.SysInit();
        Notify.Event.Register(GameMsgID.E_ChangeMap, this, () => ShowMapTips(MainGamePageSys.PlaceName));
        // An item that is still flying into the bag would stay on the screen for the whole fight.
        CGameRoot.stateEnterCallback += state => { if (state == SystemEnum.Battle) cells.ForEach(static cell => cell.Object.Active = false); };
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
    }

    /// <param name="isNew">The bag says with a red dot that there is something to look at.</param>
    public void EnqueueRewardItem(BagItem item, bool isNew)
    {
        if (item.TableId == 0) return;
        if (isNew) BagSys.Instance.RaiseRedDot(item);
        if (MessageTipSys.IsQuiet || pendingItems.Count >= Heap) return;
        pendingItems.Enqueue(item);
    }

    protected override void OnFixedStep()
    {
        showTimer += FixedStep;
        // In a fight nobody looks into his bag; what falls there is shown by its result.
        if (showTimer < Pause || cells.Count == 0 || CGameRoot.mCurState == SystemEnum.Battle || !pendingItems.TryDequeue(out BagItem? item)) return;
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
}
