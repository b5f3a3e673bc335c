namespace Qelmarch.Game;

/// <summary>Shows an item in its cell, with quality, number and marks of what was done to it.</summary>
public static partial class ItemCellRenderer
{
    /// <summary>Opens the details of an item that was tapped. Set by their page.</summary>
    public static Action<BagItem> Describe { get; set; } = static _ => { };

    /// <param name="showCountAlways">Shows the number of a single item, too.</param>
    /// <param name="extraText">Text on the cell, such as "have/need" of a material.</param>
    /// <param name="clickable">A tap opens its details.</param>
    public static void FillItemCell(
        UIBagItemView? cell, BagItem? item, bool showCountAlways = false, string extraText = "", bool showCount = true, bool clickable = false)
    {
        if (cell == null) return;
        ClearItemCell(cell);
        if (item?.ItemData is not { } row) return;

        Show(cell.Quality_Image, GameUtil.GetQualityIcon((ItemQuality)item.Quality));
        Show(cell.ItemIcon_Image, row.item_icon);
        Show(cell.OrangeFx, item.Quality == (int)ItemQuality.E_Orange);
        Show(cell.RedFx, item.Quality == (int)ItemQuality.E_Red);
        if (showCount) Write(cell.Num_Txt, CountText(item.HasItemRecord ? item.Num : item.Count, showCountAlways));
        Write(cell.Extra_Txt, extraText);
        if (item.EnhanceLevel > 0) Write(cell.EnhanceLv_Txt, $"+{item.EnhanceLevel}");
        if (item.EquipRecord is { } equip) ShowMarks(cell, item, equip);
        if (clickable) UIEventListener.Get(cell.Object).onClick = _ => Describe(item);
    }

    public static void ClearItemCell(UIBagItemView? cell)
    {
        if (cell == null) return;
        foreach (SceneObject? part in (SceneObject?[])
            [cell.Quality_Image?.Object, cell.ItemIcon_Image?.Object, cell.ItemStage_Image?.Object, cell.Select_Image, cell.OrangeFx, cell.RedFx,
            cell.ItemLock, cell.HasSeal_Image, cell.NoSeal_Image, cell.Devour_Image]) Show(part, false);
        foreach (Label? text in (Label?[])[cell.Num_Txt, cell.EnhanceLv_Txt, cell.Extra_Txt]) Write(text, "");
        // Lists use cells again: one must not open the item that it showed before, nor keep taps from the list.
        cell.Get<UIEventListener>()?.Destroy();
    }

    /// <summary>Marks a reward that isn't certain.</summary>
    public static void MarkAsLuck(UIBagItemView? cell) =>
        Write(cell?.Extra_Txt, GameUtil.ColorText(GameUtil.GetText(ItemTexts.ByLuck), ETextColor.Normal_Yellow));

    public static void SetItemIcon(Image? image, uint itemId) => Show(image, TableResMgr.GetRecordById<ResItemData>(itemId)?.item_icon ?? "");

    public static void SetActiveSafe(UIBagItemView? cell, bool selected) => Show(cell?.Select_Image, selected);

    static string CountText(uint count, bool always) =>
        count > 1 || always ? GameUtil.ColorText($"{count}", count > 0 ? ETextColor.Quality_White : ETextColor.Normal_Red) : "";

    static void ShowMarks(UIBagItemView cell, BagItem item, EquipOneCs equip)
    {
        if (item.SubType == ItemType.E_Jade) Show(cell.ItemStage_Image, GameUtil.GetQualityBadgeIcon(equip.jade_attr_list.Count));
        Show(cell.ItemLock, equip.isLock == 1);
        Show(cell.Devour_Image, equip.eatLevel > 0);
        Show(cell.HasSeal_Image, item is { IsSealed: true, HasSealValues: false });
        Show(cell.NoSeal_Image, item is { IsSealed: true, HasSealValues: true });
    }

    /// <summary>Shows a sprite; hides the image when there is none.</summary>
    static void Show(Image? image, string sprite)
    {
        if (image == null) return;
        image.Sprite = sprite.Length > 0 ? Assets.Sprite(sprite) : null;
        image.Object.Active = image.Sprite != null;
    }

    static void Show(SceneObject? part, bool on) => part?.Active = on;

    static void Write(Label? label, string text) => label?.Text = text;
}
