namespace Qelmarch.Game;

/// <summary>Cell of an item: <c>&lt;item-cell/&gt;</c>. Other cells may leave parts out.</summary>
public sealed class UIBagItemView : BaseUIView
{
    [Bind(Optional = true)] public readonly Image? Quality_Image, ItemIcon_Image, ItemStage_Image;
    [Bind(Optional = true)] public readonly Label? Num_Txt, EnhanceLv_Txt, Extra_Txt;
    [Bind(Optional = true)] public readonly SceneObject? ItemLock, HasSeal_Image, NoSeal_Image, Devour_Image, OrangeFx, RedFx, Select_Image, Red;
}
