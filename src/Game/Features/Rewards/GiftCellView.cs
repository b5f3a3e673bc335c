/*
 * Draws one gift in the state its caller hands over, and turns two flags into such a state for
 * panels that have them.
 */
namespace Qelmarch.Game;

public enum GiftState { NotYet, Due, Taken }

/// <summary>A gift with its state: <c>&lt;gift-cell/&gt;</c>.</summary>
public sealed class GiftCellView : BaseUIView
{
    [Bind] public readonly UIBagItemView UIBagItem = null!;
    [Bind] public readonly SceneObject CompleteImg = null!;

    public static GiftState StateOf(bool isTaken, bool isDue)
    {
        // Taken is tested first, so a gift that is both taken and due shows as Taken.
        if (isTaken) return GiftState.Taken;
        return isDue ? GiftState.Due : GiftState.NotYet;
    }

    /// <param name="tapped">Called by a tap; null describes the gift instead.</param>
    public void Show(BagItem gift, GiftState state, Action? tapped = null)
    {
        ItemCellRenderer.FillItemCell(UIBagItem, gift, showCountAlways: true, clickable: tapped == null);
        UIBagItem.Object.GetOrAdd<Group>().Tone = state == GiftState.Taken ? Tone.Grey : default;
        if (UIBagItem.Red != null) UIBagItem.Red.Active = state == GiftState.Due;
        CompleteImg.Active = state == GiftState.Taken;
        // Assigning replaces the earlier action, so a cell shown again acts for its present gift.
        Get<Button>()!.Clicked = tapped ?? (() => RapidUseSys.Open(gift));
    }
}
