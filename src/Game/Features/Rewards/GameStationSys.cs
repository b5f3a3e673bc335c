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
    /// <summary>Icons that can be on their way at the same time.</summary>
    const int MaxIcons = 10;
    /// <summary>Seconds between two calls of <see cref="OnFixedStep"/>.</summary>
    const float FixedStep = .02f;
    const float SecondsBetweenIcons = .3f;
    /// <summary>Seconds in which an icon rises to where it rests.</summary>
    const float RiseSeconds = .35f;
    /// <summary>Seconds for which an icon rests.</summary>
    const float HoldSeconds = .35f;
    /// <summary>Seconds in which an icon flies into the bag.</summary>
    const float FlySeconds = .4f;
    /// <summary>Where icons appear, in pixels from the middle of the screen.</summary>
    static readonly Vector2 Start = new(0, -270);
    /// <summary>Where icons rest, in pixels from the middle of the screen.</summary>
    static readonly Vector2 Top = new(0, -190);

    readonly Queue<BagItem> pendingItems = [];
    /// <summary>Idle icons come first, then those on their way; the oldest of them is reused first.</summary>
    readonly List<UIBagItemView> icons = [];
    /// <summary>Seconds since the last icon has appeared.</summary>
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
    public void EnqueueRewardItem(BagItem? item, bool isNew)
    {
        if (item is null or { TableId: 0 }) return;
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
        SceneObject picture = icon.Object;
        picture.StopTweens();
        picture.Active = true;
        picture.MoveToFront();
        ItemCellRenderer.FillItemCell(icon, item);
        picture.GetOrAdd<Group>().Alpha = 1;
        picture.LocalScale = Vector3.One;
        picture.Rect!.AnchoredPosition = Start;
        picture.Tween.SlideTo(Top, RiseSeconds).With(Ease.OutCubic).Then(() =>
        {
            Vector2 bag = MainGamePageSys.Instance.BagPlace is { } place ? picture.Parent!.ToLocal(place) : Vector2.Zero;
            picture.Tween.SlideTo(bag, FlySeconds).After(HoldSeconds).With(Ease.InCubic);
            picture.Tween.FadeTo(0, FlySeconds).After(HoldSeconds).With(Ease.InCubic).Then(() =>
            {
                AudioManager.Instance.PlaySound(Sounds.Landing(item.Type));
                picture.Get<AnimateCall>()!.FinishCall();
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
