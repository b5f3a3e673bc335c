/*
 * Declares the widgets that ItemDetails fills: a header for the item and a list of sections below
 * it. Each section cell is a UIItemSectionView with lists of its own, whose cells are read as
 * Image for elements, UIJedGemCellView for holes and UISealAttrItemView for seals.
 */
namespace Qelmarch.Game;

/// <summary>Description of an item: <c>&lt;item-details/&gt;</c>.</summary>
public sealed class UIItemDetailsView : BaseUIView
{
    [Bind] public readonly UIBagItemView UIBagItem = null!;
    [Bind] public readonly Label EquipName_Text = null!, EquipType_Text = null!, EquipQuality_Text = null!, EquipLevel_Text = null!;
    [Bind] public readonly Image Mark = null!, Stage_Image = null!;
    [Bind] public readonly ScrollView Sections_Scroll = null!;
    [Bind] public readonly GridLayoutHelper Sections = null!;
}

/// <summary>A section of the description.</summary>
public sealed class UIItemSectionView : BaseUIView
{
    [Bind] public readonly SceneObject Heading = null!;
    [Bind] public readonly Label Title_Text = null!, Body_Text = null!;
    /// <summary>
    /// ItemDetails hides Holes and Seals when they are empty, and makes the cells of Holes taller
    /// when at least one hole has a gem.
    /// </summary>
    [Bind] public readonly GridLayoutHelper Elements = null!, Holes = null!, Seals = null!;
}

/// <summary>A hole of a jade: <c>&lt;gem-hole/&gt;</c>.</summary>
public sealed class UIJedGemCellView : BaseUIView
{
    /// <summary>
    /// AddBtn shows for an empty hole and SealState for a closed one, so at most one of them is
    /// active; a filled hole shows neither.
    /// </summary>
    [Bind] public readonly SceneObject AddBtn = null!, SealState = null!, Selected = null!;
    [Bind] public readonly Image GemImg = null!;
    [Bind] public readonly Label GemName = null!;
}

/// <summary>An effect that unsealing has given to equipment: <c>&lt;seal-line/&gt;</c>.</summary>
public sealed class UISealAttrItemView : BaseUIView
{
    [Bind] public readonly Image icon_Image = null!;
    [Bind] public readonly Label SealEffect_Text = null!;
}
