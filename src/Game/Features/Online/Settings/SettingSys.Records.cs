using System.Text.RegularExpressions;

namespace Qelmarch.Game;

// The part of the page for the item log and the list of gifts that were taken.
public sealed partial class SettingSys
{
    void AddRecords()
    {
        View.RecordGetPanel.Active = false;
        View.AddListeners(View.ItemBookbtn, Sounds.Tap, () => UpdateRecordAccountPanel(search: false));
        View.AddListeners(View.SearchBtn, Sounds.Tap, () => UpdateRecordAccountPanel(search: true));
        View.AddListeners(View.WelfareBtn, Sounds.Tap, UpdateTakeRecordsPanel);
        View.RecordContentScroll.onCellSelected = static (cell, _, on) => cell.Object.Find("Chosen")!.Active = on;
        View.RecordContentScroll.OnTap(index => View.RecordContentScroll.SelectCell(index));
        View.AddListeners(View.CloseCode_Image, Sounds.Close, () => View.Close(View.RecordGetPanel));
    }

    /// <param name="search">False shows all lines, true those with the searched words.</param>
    void UpdateRecordAccountPanel(bool search)
    {
        if (!search) View.SearchInput.Text = "";
        ShowRecords(SettingTexts.ItemLog, Account.GetRecordItemAction(View.SearchInput.Text), hasSearch: true);
    }

    void UpdateTakeRecordsPanel() => ShowRecords(SettingTexts.WelfareLog, Account.GetWelfareRecordStr(), hasSearch: false);

    void ShowRecords(int title, List<string> lines, bool hasSearch)
    {
        if (!View.RecordGetPanel.Active) View.Open(View.RecordGetPanel);
        View.Title_RecordTxt.Text = GameUtil.GetText(title);
        View.SearchInput.Object.Active = View.SearchBtn.Object.Active = hasSearch;
        View.NoRecords.Active = lines.Count == 0;
        View.RecordContentScroll.ClearSelectCell();
        View.RecordContentScroll.BindDataSource(lines.SelectMany(Fold).ToList());
    }

    /// <summary>Breaks a line into lines of one cell each, between two items.</summary>
    static List<string> Fold(string line)
    {
        // Chinese letters that fit into an indented cell.
        const float CellLetters = 37;
        // Share of a Chinese letter or mark that Latin letters and digits take.
        const float NarrowLetter = .6f;
        List<string> folded = [];
        float room = 0;
        foreach (string item in line.Split('、'))
        {
            float length = 1 + Tags().Replace(item, "").Sum(static letter => char.IsAscii(letter) ? NarrowLetter : 1);
            if (room >= length) folded[^1] += $"、{item}";
            else
            {
                if (folded.Count > 0) folded[^1] += "、";
                folded.Add(folded.Count == 0 ? item : $"　　{item}");
                room = CellLetters;
            }
            room -= length;
        }
        return folded;
    }

    [GeneratedRegex("<[^>]*>")]
    private static partial Regex Tags();
}
