namespace Qelmarch.Game;

public sealed class UIWelfarePageView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!;
    [Bind] public readonly Label LastDay_Text = null!;
    [Bind] public readonly Toggle Tab01_Toggle = null!, Tab02_Toggle = null!, Tab03_Toggle = null!, Tab04_Toggle = null!, Tab05_Toggle = null!;
    [Bind] public readonly Toggle Tab07_Toggle = null!, Tab08_Toggle = null!;
    [Bind] public readonly SceneObject Tabs = null!, Panels = null!;
    [Bind] public readonly SignInPanel Sign = null!;
    [Bind] public readonly MonthCardsPanel Cards = null!;
    [Bind] public readonly SavedPanel Saved = null!;
    [Bind] public readonly SavedTodayPanel SavedToday = null!;
    [Bind] public readonly GrowthPanel Growth = null!;
    [Bind] public readonly ParcelsPanel Parcels = null!;
    [Bind] public readonly SwapsPanel Swaps = null!;
}

/// <summary>A tab with one kind of gifts.</summary>
public abstract class WelfarePanel : BaseUIView
{
    protected static CNetSys Account => CNetSys.Instance;

    /// <summary>True when the panel can be shown.</summary>
    public virtual bool IsOpen => true;
    /// <summary>True when the tab is shown. Without it, scripts can still switch it on.</summary>
    public virtual bool HasTab => IsOpen;
    /// <summary>When the tab closes; null when it stays.</summary>
    public virtual DateTime? End => null;
    /// <summary>True when a gift can be taken.</summary>
    public virtual bool HasGift => false;

    /// <summary>Fills the panel from the account.</summary>
    public abstract void Show();

    protected static void FillAwards(GridLayoutHelper grid, IReadOnlyList<BagItem> gifts) =>
        grid.BindDataSource(gifts.Count, (cell, i) => ItemCellRenderer.FillItemCell(cell.Get<UIBagItemView>(), gifts[i], clickable: true));

    protected static BagItem[] Items(IEnumerable<AwardAttr> awards) =>
        [.. awards.Where(award => award is { id: not 0, count: not 0 }).Select(award => new BagItem(award.id, award.count))];

    /// <summary>Fires a message with each row that is selected.</summary>
    protected static void Announce(ScrollViewLooper list, GameMsgID choice) => list.onCellSelected = (row, _, isSelected) =>
    {
        if (isSelected) Notify.Event.Fire(choice, new GameNotify { objContent = row });
    };

    protected static void Take(Func<bool> take)
    {
        if (take()) AudioManager.Instance.PlaySound(Sounds.Gift);
    }
}

/// <summary>A step with its gifts.</summary>
public sealed class GiftRowView : BaseUIView
{
    [Bind] public readonly SceneObject Row = null!, RowOn = null!, Take_Img = null!;
    [Bind] public readonly Label Title_Txt = null!;
    [Bind] public readonly GridLayoutHelper Awards = null!;
    [Bind] public readonly Button Take_Btn = null!;

    /// <param name="state">Null when the gifts can't be taken at all: the row has neither a button nor a stamp then.</param>
    public void Show(string title, GiftState? state, Action take)
    {
        Title_Txt.Text = title;
        Row.Active = state != GiftState.Due;
        RowOn.Active = state == GiftState.Due;
        Take_Btn.Object.Active = state is GiftState.NotYet or GiftState.Due;
        Take_Img.Active = state == GiftState.Taken;
        Take_Btn.SetReady(state == GiftState.Due);   // a tap says what is missing
        Take_Btn.Clicked = take;
    }
}
