/*
 * Builds the names and coloured texts that pages show. Names of heroes, monsters and items come
 * from their own rows, those of attributes from the page texts. An item's name also passes through
 * ColorText, which asks Hex for the colour code and wraps the text in a tag. FindItem gives null
 * for an unknown id, and its callers turn that into their own fallback.
 */
namespace Qelmarch.Game;

public static partial class GameUtil
{
    /// <summary>
    /// GetAttrList hands out this very array, so a change of order here shows on the panels.
    /// </summary>
    static readonly HeroAttrEnum[] PanelAttrs =
    [
        HeroAttrEnum.E_Hp, HeroAttrEnum.E_Attack, HeroAttrEnum.E_Defence, HeroAttrEnum.E_MagAttack, HeroAttrEnum.E_MagDefence,
        HeroAttrEnum.E_Speed, HeroAttrEnum.E_Crit, HeroAttrEnum.E_CritDam, HeroAttrEnum.E_Combo, HeroAttrEnum.E_Control,
        HeroAttrEnum.E_DamReduce, HeroAttrEnum.E_CritResist,
    ];

    /// <summary>The attributes that panels show, in their order.</summary>
    public static IReadOnlyList<HeroAttrEnum> GetAttrList() => PanelAttrs;

    /// <summary>
    /// Attribute 1 reads text 1001. A missing text gives an empty string, whereas GetGongTypeText
    /// would show the id.
    /// </summary>
    [Promised] public static string GetAttrName(HeroAttrEnum attr) => (int)attr is >= 1 and <= 17 ? FindText(AttrNames + (int)attr) ?? "" : "";

    public static string GetGongTypeText(int type) => type is >= 1 and <= 5 ? GetText(GongTypes + type) : "";

    public static string ColorText(string text, int color) => ColorText(text, (ETextColor)color);

    /// <summary>
    /// A colour that Hex doesn't know gives an empty string, not the plain text, so the words
    /// themselves vanish.
    /// </summary>
    public static string ColorText(string text, ETextColor color) => Hex(color) is { } hex ? $"<color={hex}>{text}</color>" : "";

    /// <summary>The text in green when there is enough, else in red.</summary>
    public static string ColorText(string text, bool isEnough) => ColorText(text, isEnough ? ETextColor.Normal_Green : ETextColor.Normal_Red);

    public static string GetHeroName(uint id) => TableResMgr.GetRecordById<ResHeroData>(id)?.hero_name ?? "";
    public static string GetMonsterName(uint id) => TableResMgr.GetRecordById<ResMonsterData>(id)?.monster_name ?? "";

    /// <summary>
    /// The quality serves as the colour, so it needs an entry in Hex or the name comes out empty.
    /// </summary>
    public static string GetItemName(uint itemId) => FindItem(itemId) is { } item ? ColorText(item.item_name, item.quality) : GetText(Words.Nothing);

    /// <summary>
    /// An unknown id counts as locked.
    /// </summary>
    public static bool IsItemLocked(uint itemId) => FindItem(itemId)?.data.is_lock ?? true;

    /// <summary>True when the item log tells of each one gained or lost.</summary>
    public static bool IsInIdList(uint itemId) => FindItem(itemId)?.data.mark == YesNo.Yes;

    static ResItemData? FindItem(uint id) => TableResMgr.GetRecordById<ResItemData>(id);

    static string? Hex(ETextColor color) => color switch
    {
        ETextColor.Quality_White => "#ffffff",
        ETextColor.Quality_Green => "#00c957",
        ETextColor.Quality_Blue => "#1e90ff",
        ETextColor.Quality_Purple => "#DC02FF",
        ETextColor.Quality_Orange => "#ff4500",
        ETextColor.Quality_Red => "#FB1146",
        ETextColor.Normal_Red => "#ff0200",
        ETextColor.Normal_Green => "#02ff00",
        ETextColor.Normal_Blue => "#15B1FF",
        ETextColor.Normal_Yellow => "#FFED00",
        ETextColor.Normal_Gray => "#888888",
        ETextColor.Normal_Pink => "#FFD700",
        _ => null,
    };
}
