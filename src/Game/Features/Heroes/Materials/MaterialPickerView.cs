/*
 * Widgets only: MaterialPicker fills them, and after each choice updates the rows still below the
 * list.
 */
namespace Qelmarch.Game;

/// <summary>The window of <see cref="MaterialPicker"/>: <c>&lt;material-picker/&gt;</c>.</summary>
public sealed class MaterialPickerView : BaseUIView
{
    [Bind] public readonly ScrollViewLooper ChipScrollRect = null!;
    [Bind] public readonly SceneObject EmptyText = null!;
    [Bind] public readonly Label UseCountText = null!, DegreeText = null!;
    /// <summary>
    /// With nothing chosen, ChipSureBtn just closes the window without asking.
    /// </summary>
    [Bind] public readonly Button ChipPageCloseBtn = null!, ChipSureBtn = null!;
}

/// <summary>A material with its slider.</summary>
public sealed class UIGongChipItemView : BaseUIView
{
    [Bind] public readonly UIBagItemView Chip_Item = null!;
    [Bind] public readonly Label NameText = null!, CurrentDegreeText = null!, CurrentUse_Label = null!, MaxText = null!;
    /// <summary>
    /// Its maximum shrinks as other rows use the shared limit, but never below the count chosen
    /// here.
    /// </summary>
    [Bind] public readonly AmountView Amount = null!;
}
