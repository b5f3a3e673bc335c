/*
 * Draws one equipment place from a bag item and a state that the caller chooses. FillEquipCell
 * sets the marks of the state, lets ItemCellRenderer draw the item, then writes its name. State
 * and item aren't compared, so callers must pass a matching pair.
 */
namespace Qelmarch.Game;

/// <summary>A place for a piece of equipment: <c>&lt;equip-cell/&gt;</c>.</summary>
public sealed class EquipCellView : BaseUIView
{
    [Bind] public readonly UIBagItemView UIBagItem = null!;
    [Bind(Optional = true)] public readonly SceneObject? Lock_Image, Add_Image;
    [Bind(Optional = true)] public readonly Label? Desc_Text, Name_Text;
}

/// <summary>State of a place for equipment: empty, worn, the bag holds something for it, or closed.</summary>
public enum EquipCellState { None, HasEquip, CanUse, Locked }

public static class EquipCellPresenter
{
    public static void FillEquipCell(EquipCellView? cell, BagItem? item, EquipCellState state, bool showCountAlways = false, string extraText = "")
    {
        if (cell == null) return;
        ShowState(cell, state);
        // A null item leaves this part cleared, without icon, number or extra text.
        ItemCellRenderer.FillItemCell(cell.UIBagItem, item, showCountAlways, extraText);
        cell.Name_Text?.Text = item?.DisplayName ?? "";
    }

    static void ShowState(EquipCellView cell, EquipCellState state)
    {
        // HasEquip meets none of these three tests, so lock, description and add mark are all
        // hidden.
        cell.Lock_Image?.Active = state == EquipCellState.Locked;
        cell.Desc_Text?.Object.Active = state == EquipCellState.None;
        cell.Add_Image?.Active = state == EquipCellState.CanUse;
        if (state == EquipCellState.CanUse) cell.Add_Image?.GetBelow<UITweenAlpha>()?.Play(true);
    }
}
