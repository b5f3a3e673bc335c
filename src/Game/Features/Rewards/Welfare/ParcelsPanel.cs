/*
 * Lists the gifts of a festival as parcels, one for each entry in Account.activityGiftCS. Show
 * sets the callback that fills a cell for an index, then binds the list to the looper. A tap on a
 * parcel's button goes through Take to Account.TakeActivityGift.
 */
namespace Qelmarch.Game;

public sealed class ParcelView : BaseUIView
{
    [Bind] public readonly Image Cloth = null!;
    [Bind] public readonly Label Title_Text = null!;
    [Bind] public readonly GridLayoutHelper Awards = null!;
    [Bind] public readonly Button Take_Button = null!;
    [Bind] public readonly SceneObject Take_Image = null!;
}

/// <summary>Gifts for each day of a festival.</summary>
public sealed class ParcelsPanel : WelfarePanel
{
    /// <summary>Pictures of the parcels, used in turn.</summary>
    static readonly string[] Cloths = ["red", "blue", "green", "gold"];

    [Bind] public readonly ScrollViewLooper Days = null!;

    public override bool IsOpen => Account.CheckIsInActivity();
    public override DateTime? End => DateTime.FromBinary(Account.activityGiftCS.end_time);
    public override bool HasGift => Account.HasActivityGift;

    public override void Show()
    {
        List<ActivityGiftOneCS> gifts = Account.activityGiftCS.items;
        Days.onCellInit = (cell, index) =>
        {
            ActivityGiftOneCS gift = gifts[index];
            ParcelView parcel = cell.Get<ParcelView>()!;
            // The remainder keeps the index within the four cloths: index 5 gives 5 % 4 = 1, the
            // blue one.
            parcel.Cloth.Sprite = Assets.Sprite($"scene/parcel-{Cloths[index % Cloths.Length]}");
            parcel.Title_Text.Text = GameUtil.GetText(GiftTexts.GiftOfDay, index + 1);
            FillAwards(parcel.Awards, Items(gift.items));
            parcel.Take_Button.Object.Active = gift.hasTake == 0;
            parcel.Take_Image.Active = gift.hasTake != 0;
            // A gift that isn't taken keeps its button in view, but the button reacts only once
            // IsGiftDue agrees.
            parcel.Take_Button.Interactable = CNetSys.IsGiftDue(gift);
            // Passes the gift's own index, not the cell's place in the list.
            parcel.Take_Button.Clicked = () => Take(() => Account.TakeActivityGift(gift.index));
        };
        Announce(Days, GameMsgID.E_ActivityCellCheck);
        Days.BindDataSource(gifts, backToStart: false);
    }
}
