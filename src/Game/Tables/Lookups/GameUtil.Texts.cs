/*
 * Fetches page texts and control values by id. A family of texts shares a base id, to which the
 * code adds a small number, and the Ref marks state the range of those numbers. FindText gives
 * null for a missing text, which GetText replaces by the id; a missing control value counts as 0.
 */
namespace Qelmarch.Game;

public static partial class GameUtil
{
    // Texts of a family stand behind these ids: attribute 1 has text 1001.
    [Ref(typeof(ResPageValueInfo), First = (uint)HeroAttrEnum.E_Hp, Last = (uint)HeroAttrEnum.E_CritResist)] const int AttrNames = 1000;
    [Ref(typeof(ResPageValueInfo), First = 1, Last = 5)] const int GongTypes = 802;
    [Ref(typeof(ResPageValueInfo), First = 1, Last = TipCount)] const int Tips = 1000000;
    [Ref(typeof(ResPageValueInfo), First = (uint)ItemType.E_Equip, Last = (uint)ItemType.E_DuskfangChip)]
    [Ref(typeof(ResPageValueInfo), First = (uint)ItemType.E_Gift, Last = (uint)ItemType.E_JadeGem)]
    const int ItemTypes = 500;
    /// <summary>
    /// Both the Ref mark and RandomTip depend on this, so further tips are drawn only once it is
    /// raised.
    /// </summary>
    const int TipCount = 47;

    /// <summary>The text, or its id when there is none.</summary>
    public static string GetText(int id) => FindText(id) ?? id.ToString();

    /// <summary>The text with {0}, {1} … replaced by `args`.</summary>
    public static string GetText(int id, params object[] args) => Utility.Fill(GetText(id), args);

    public static string GetTextPlus500(uint id) => GetText((int)id + ItemTypes);

    /// <summary>
    /// Whole leaves out its upper bound, hence the + 1: ids run from 1000001 to 1000047.
    /// </summary>
    public static string RandomTip() => FindText(Tips + Chance.Whole(1, TipCount + 1)) ?? "江湖：注意阵容搭配，脆皮侠客放在后排！";

    public static float GetControlVal(uint id) => TableResMgr.GetRecordById<TabControlValData>(id)?.control_val ?? 0;

    /// <summary>
    /// The cast cuts towards zero, so 2.9 gives 2.
    /// </summary>
    public static int GetControlValInt(uint id) => (int)GetControlVal(id);

    internal static string? FindText(int id) => TableResMgr.GetRecordById<TabPageValueData>(id)?.content;
}
