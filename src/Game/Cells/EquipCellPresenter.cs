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
        SetCellState(cell, state);
        ItemCellRenderer.FillItemCell(cell?.UIBagItem, item, showCountAlways, extraText);
        if (cell?.Name_Text is { } name) name.Text = item?.DisplayName ?? "";
    }

    public static void SetCellState(EquipCellView? cell, EquipCellState state) =>
        ShowCellMarks(cell, state == EquipCellState.Locked, state == EquipCellState.CanUse, state == EquipCellState.None);

    public static void ShowCellMarks(EquipCellView? cell, bool locked, bool add, bool desc)
    {
        if (cell?.Lock_Image != null) cell.Lock_Image.Active = locked;
        if (cell?.Desc_Text != null) cell.Desc_Text.Object.Active = desc;
        if (cell?.Add_Image is not { } mark) return;
        mark.Active = add;
        if (add) mark.GetBelow<UITweenAlpha>()?.Play(true);
    }
}
