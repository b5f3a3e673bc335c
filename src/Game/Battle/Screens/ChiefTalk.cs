namespace Qelmarch.Game;

/// <summary>What is said in a fight of the story: two lines for each ward, as it begins and when it has come to nothing.</summary>
static class ChiefTalk
{
    const uint MostLines = 10;

    public static ResStoryInfo? Line(uint battle, int ward, bool isBroken) =>
        TableResMgr.GetRecordById<TabStoryData>(battle * MostLines + (uint)ward * 2 + (isBroken ? 1u : 0))?.tab_data;

    /// <summary>What his first ward begins with, and who says it.</summary>
    public static string? Before(uint battle)
    {
        if (Line(battle, 0, isBroken: false) is not { } line) return null;
        string who = TableResMgr.GetRecordById<TabNPCData>(line.npc_id)?.tab_data.name ?? "";
        return line.dialog_content.StartsWith('（') ? who + line.dialog_content : $"{who}：“{line.dialog_content}”";
    }
}
