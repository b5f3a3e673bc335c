/*
 * Shows the statistics of both teams, on a tap on the page's button or at once after sparring.
 * ShowReport puts the two teams into one grid and passes each fighter with its record to Fill.
 * ShowFace also serves the page's list of learners after a sweep.
 */
namespace Qelmarch.Game;

// Statistics of the fight.
public sealed partial class BattleResultSys
{
    /// <summary>Most fighters in a row.</summary>
    const int MaxColumns = 7;

    void ShowReport()
    {
        if (fight == null) return;
        View.BattleDataPanel.Active = true;
        View.RoundText.Text = GameUtil.GetText(Words.Rounds, fight.Round);
        List<RoleBase> heroes = fight.GetTeam(CampType.E_BLUE).roles, enemies = fight.GetTeam(CampType.E_RED).roles;
        // The larger team sets the width: 3 heroes against 5 enemies give 5 columns, so 2 empty
        // cells follow the heroes and the enemies start at index 5. Two empty teams still give one
        // column.
        int columns = Math.Clamp(Math.Max(heroes.Count, enemies.Count), 1, MaxColumns);
        View.Grid.Get<GridLayout>()!.Columns = columns;
        // Invisible cells fill the heroes' row, so that enemies begin a new one.
        RoleBase?[] cells = [.. heroes, .. Enumerable.Repeat<RoleBase?>(null, Math.Max(columns - heroes.Count, 0)), .. enemies];
        View.Grid.BindDataSource(cells.Length, (cell, i) =>
        {
            cell.LocalScale = cells[i] == null ? default : new(1);
            if (cells[i] is { } role) Fill(cell.Get<UIBattleDataBlockView>()!, role, fight.Record(role));
        });
    }

    /// <summary>
    /// An id without item data leaves both pictures as they were.
    /// </summary>
    static void ShowFace(Image frame, Image icon, uint heroId)
    {
        if (CNetSys.GetItemData(heroId) is not { } who) return;
        frame.Sprite = Assets.Sprite($"head/{who.quality}");
        icon.Sprite = Assets.Sprite(who.head_icon);
    }

    static void Fill(UIBattleDataBlockView view, RoleBase role, BattleRoundRecord record)
    {
        const int LettersInLine = 4;
        view.ChipName.Text = role.row.data.name;
        view.ChipName.Wrap = view.ChipName.Text.Length > LettersInLine;
        ShowFace(view.Frame, view.HeadIcon, role.resId);
        view.CampBlue.Active = !role.IsEnemy;
        view.CampRed.Active = role.IsEnemy;
        // The order here is the order of the lines in the text.
        long[] amounts = [record.damage, record.critDamage, record.lifeSteal, record.healing, record.stateDamage];
        view.Data_Text.Text = string.Join('\n',
            amounts.Select(static amount => GameUtil.FormatBigNumber((ulong)amount, threshold: 10_000, decimals: amount < 1_000_000)));
    }
}
