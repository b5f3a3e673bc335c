using System.Numerics;

namespace Qelmarch.Game;

/// <summary>The page over all others on which received items fly into the bag.</summary>
public sealed class UIGameStationPageView : BaseUIView
{
    [Bind] public readonly SceneObject AnimatePanel = null!;
}

/// <summary>Shows received items one after the other, and the name of a map when the player enters it.</summary>
public sealed partial class GameStationSys : CGameSys<GameStationSys>
{
    [Ref(typeof(ResGameResInfo))] const uint Chime = 11300037;
    const int MaxIcons = 10;
    const float FixedStep = .02f, SecondsBetweenIcons = .3f;
    const float RiseSeconds = .35f, HoldSeconds = .35f, FlySeconds = .4f;
    static readonly Vector2 Start = new(0, -270), Top = Start + new Vector2(0, 80);

    readonly Queue<BagItem> pendingItems = [];
    /// <summary>Idle icons come first, then those on their way; the oldest of them is reused first.</summary>
    readonly List<UIBagItemView> icons = [];
    float showTimer;

    protected override void SysInit()
    {
        base.SysInit();
        Notify.Event.Register(GameMsgID.E_ItemCame, this, static args =>
        {
            if (args is NotifyItem came) Instance.EnqueueRewardItem(came.item, came.isNew);
        });
        Notify.Event.Register(GameMsgID.E_AnimateCheck, this, args => ReturnItemView((args as GameNotify)?.objContent as SceneObject));
        Notify.Event.Register(GameMsgID.E_EnterMap, this, () => ShowMapTips(MainGamePageSys.PlaceName));
        // An icon on its way would stay on the screen for the whole fight.
        CGameRoot.stateEnterCallback += state => { if (state == SystemEnum.Battle) icons.ForEach(static icon => icon.Object.Active = false); };
    }

    protected override void SysBuild()
    {
        base.SysBuild();
        if (UIManager.Instance.GetUI<UIGameStationPageView>("uimainpage/uigamestationpage") is not { } page) return;
        for (int i = 0; i < MaxIcons && UIManager.Instance.GetItemUI<UIBagItemView>("uimainpage/animateitem", page.AnimatePanel) is { } icon; i++)
        {
            icon.Object.Active = false;
            icons.Add(icon);
        }
        mapLockItem = UIManager.Instance.GetItemUI<MapLockItemView>("uimainpage/maplockitem", page.AnimatePanel);
        if (mapLockItem != null) mapLockItem.Object.Active = false;
    }

    /// <param name="isNew">Raises the red dots of the bag.</param>
    public void EnqueueRewardItem(BagItem item, bool isNew)
    {
        if (item.TableId == 0) return;
        if (isNew) BagSys.Instance.RaiseRedDot(item);
        if (Tips.IsQuiet) return;
        if (pendingItems.Count == 0) showTimer = SecondsBetweenIcons;   // the first icon doesn't wait
        pendingItems.Enqueue(item);
    }

    protected override void OnFixedStep()
    {
        // The result page shows what fights bring, and icons would cover the words of a talk.
        if (CGameRoot.mCurState == SystemEnum.Battle || CGameRoot.SystemIsOn(SystemEnum.Story)) return;
        showTimer += FixedStep;
        if (showTimer <= SecondsBetweenIcons || icons.Count == 0 || !pendingItems.TryDequeue(out BagItem? item)) return;
        showTimer = 0;
        UIBagItemView icon = icons[0];
        icons.RemoveAt(0);
        icons.Add(icon);
        Fly(icon, item);
        AudioManager.Instance.PlaySound(Chime);
    }

    void Fly(UIBagItemView icon, BagItem item)
    {
        SceneObject thing = icon.Object;
        thing.StopTweens();
        thing.Active = true;
        thing.MoveToFront();
        ItemCellRenderer.FillItemCell(icon, item);
        thing.GetOrAdd<Group>().Alpha = 1;
        thing.LocalScale = Vector3.One;
        thing.Rect!.AnchoredPosition = Start;
        thing.Tween.SlideTo(Top, RiseSeconds).With(Ease.OutCubic).Then(() =>
        {
            Vector2 bag = MainGamePageSys.Instance.BagPlace is { } place ? thing.Parent!.ToLocal(place) : Vector2.Zero;
            thing.Tween.SlideTo(bag, FlySeconds).After(HoldSeconds).With(Ease.InCubic);
            thing.Tween.FadeTo(0, FlySeconds).After(HoldSeconds).With(Ease.InCubic).Then(() =>
            {
                AudioManager.Instance.PlaySound(Sounds.Landing(item.Type));
                thing.Get<AnimateCall>()!.FinishCall();
            });
        });
    }

    /// <summary>Makes an icon that has reached the bag ready for the next item.</summary>
    void ReturnItemView(SceneObject? thing)
    {
        if (icons.Find(icon => icon.Object == thing) is not { } icon) return;
        icon.Object.Active = false;
        icons.Remove(icon);
        icons.Insert(0, icon);
    }
}
