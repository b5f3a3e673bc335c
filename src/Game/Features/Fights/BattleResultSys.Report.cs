namespace Qelmarch.Game;

// Statistics of the fight.
public sealed partial class BattleResultSys
{
    void ShowReport()
    {
        if (fight == null) return;
        View.BattleDataPanel.Active = true;
        View.RoundText.Text = GameUtil.GetText(Words.Rounds, fight.Round);
        List<RoleBase> ours = fight.GetTeam(CampType.E_BLUE).roles, roles = [.. ours, .. fight.GetTeam(CampType.E_RED).roles];
        View.Grid.Get<GridLayout>()!.Columns = Math.Clamp(ours.Count, 4, 7);   // enemies begin a new row
        View.Grid.BindDataSource(roles.Count, (cell, i) => Fill(cell.Get<UIBattleDataBlockView>()!, roles[i], fight.Record(roles[i])));
    }

    static void ShowFace(Image frame, Image icon, uint heroId)
    {
        if (CNetSys.GetItemData(heroId) is not { } who) return;
        frame.Sprite = Assets.Sprite($"head/{who.quality}");
        icon.Sprite = Assets.Sprite(who.head_icon);
    }

    /// <summary>Letters of a name that fit into one line beside the face.</summary>
    const int InLine = 4;

    static void Fill(UIBattleDataBlockView view, RoleBase role, BattleRoundRecord deeds)
    {
        view.ChipName.Text = role.row.data.name;
        view.ChipName.Wrap = view.ChipName.Text.Length > InLine;
        ShowFace(view.Frame, view.HeadIcon, role.resId);
        view.CampBlue.Active = !role.IsEnemy;
        view.CampRed.Active = role.IsEnemy;
        long[] amounts = [deeds.damage, deeds.critDamage, deeds.lifeSteal, deeds.healing, deeds.stateDamage];
        view.Data_Text.Text = string.Join('\n', amounts.Select(static amount => GameUtil.FormatBigNumber((ulong)amount, 10_000, amount < 1_000_000)));
    }
}
