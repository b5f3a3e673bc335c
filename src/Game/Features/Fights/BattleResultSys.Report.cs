namespace Qelmarch.Game;

// Statistics of the fight.
public sealed partial class BattleResultSys
{
    void ShowReport()
    {
        if (fight == null) return;
        View.BattleDataPanel.Active = true;
        View.RoundText.Text = GameUtil.GetText(Words.Rounds, fight.Round);
        List<RoleBase> heroes = fight.GetTeam(CampType.E_BLUE).roles;
        List<RoleBase> roles = [.. heroes, .. fight.GetTeam(CampType.E_RED).roles];
        View.Grid.Get<GridLayout>()!.Columns = Math.Clamp(heroes.Count, 4, 7);   // enemies begin a new row
        View.Grid.BindDataSource(roles.Count, (cell, i) => Fill(cell.Get<UIBattleDataBlockView>()!, roles[i], fight.Record(roles[i])));
    }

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
        long[] amounts = [record.damage, record.critDamage, record.lifeSteal, record.healing, record.stateDamage];
        view.Data_Text.Text = string.Join('\n',
            amounts.Select(static amount => GameUtil.FormatBigNumber((ulong)amount, threshold: 10_000, decimals: amount < 1_000_000)));
    }
}
