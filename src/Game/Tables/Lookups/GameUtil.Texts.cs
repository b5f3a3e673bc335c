namespace Qelmarch.Game.Tables;

public static partial class GameUtil
{
    /// <summary>Added to an attribute, it gives the text with its name.</summary>
    const int AttrNames = 1000;
    /// <summary>Added to a type of martial arts, it gives the text with its name.</summary>
    const int GongTypes = 802;
    /// <summary>Added to a number from 1 on, it gives the text of a tip.</summary>
    const int Tips = 1000000;
    /// <summary>Number of tips.</summary>
    const int TipCount = 47;

    /// <summary>A text of the table; its number when there is none.</summary>
    public static string GetText(int id) => FindText(id) ?? id.ToString();

    /// <summary>The text with <c>{0}</c>, <c>{1}</c> … replaced by <paramref name="args"/>.</summary>
    public static string GetText(int id, params object[] args) => Utility.Fill(GetText(id), args);

    public static string GetTextPlus500(uint id) => GetText((int)id + 500);

    public static string RandomTip() => FindText(Tips + Chance.Whole(1, TipCount + 1)) ?? "江湖：注意阵容搭配，脆皮侠客放在后排！";

    public static float GetControlVal(uint id) => TableResMgr.GetRecordById<TabControlValData>(id)?.control_val ?? 0;

    public static int GetControlValInt(uint id) => (int)GetControlVal(id);

    internal static string? FindText(int id) => TableResMgr.GetRecordById<TabPageValueData>(id)?.content;
}
