/*
 * Changes a jade's attributes in three ways: washing rolls new values at once, refining offers one
 * new set to take or leave, and a batch rolls several sets in a window of its own. Refresh shows
 * the present attributes beside their growth by level, and the prices. The jade comes from
 * JadeTab, while the rolls and payments go through Account or JadeBatch.
 */
namespace Qelmarch.Game;

public sealed class UIJadeWashView : BaseUIView
{
    [Bind] public readonly JadeChangeView Change = null!;
    [Bind] public readonly SceneObject RollBtmPanel = null!;
    [Bind] public readonly UICostView CommonRoll = null!, SpecialRoll = null!;
    [Bind] public readonly Button JadeRollBtn = null!, JadeRefineBtn = null!, JadeBatchRefineBtn = null!;
    [Bind] public readonly Label Price_Text = null!;
}

/// <summary>Rolls new values or new attributes for a jade, once or ten times.</summary>
sealed class JadeWashPanel(JadeTab tab) : EquipTab<UIJadeWashView>("uibag/uijadewash")
{
    readonly JadeBatch batch = new();

    protected override void Bind()
    {
        On(View.JadeRollBtn, Wash);
        On(View.JadeRefineBtn, Refine);
        // Opening rolls and pays right away; the window appears when the roll has given results.
        On(View.JadeBatchRefineBtn, () => { if (tab.Jade != null) batch.Open(tab.Jade); });
    }

    /// <summary>
    /// The batch window lives outside this panel's view and has to be closed along with it. JadeTab
    /// closes the panel before it changes the jade, so a batch doesn't outlive its piece.
    /// </summary>
    public override void Close()
    {
        batch.Close();
        base.Close();
    }

    public override void Refresh()
    {
        View.RollBtmPanel.Active = tab.Jade != null;
        if (tab.Jade is not { Item: { EquipRecord: { } jade } item })
        {
            View.Change.Show(1, GameUtil.GetText(Words.Nothing), "", "", "");
            return;
        }
        View.Change.Show(item.Quality, GameUtil.GetText(Words.Now),
            JadeTexts.Attributes(jade.jade_attr_list, item.Quality, item.EnhanceLevel), GameUtil.GetText(WorkshopTexts.ByLevel),
            JadeTexts.Growth(jade.jade_attr_list, item.Quality));
        // The price of washing depends on the jade's record, while that of refining is fixed; a
        // batch costs the fixed price times JadesAtOnce.
        KeyPairVal wash = JadePrices.ForWashing(jade);
        ItemCellRenderer.FillCost(View.CommonRoll, wash.id, wash.itemNum);
        ItemCellRenderer.FillCost(View.SpecialRoll, CNetSys.JadeRefineMaterial, CNetSys.JadeRefinePrice);
        View.Price_Text.Text = $"{CNetSys.JadeRefinePrice * CNetSys.JadesAtOnce}";
    }

    /// <summary>Rolls new values for the jade's attributes.</summary>
    void Wash()
    {
        if (!Account.WashJade(tab.Jade)) return;
        Pointer.IgnoreSecondClick();
        tab.Shine();
    }

    /// <summary>Lets the player choose between the old and the new attributes.</summary>
    void Refine()
    {
        // Rolls just when there is a jade with a record, and stops if the roll gives null. The
        // roll comes before the choice, so declining doesn't undo it. The locals keep the answer
        // tied to the jade that was rolled, even if another is chosen meanwhile.
        if (tab.Jade is not { Item.EquipRecord: { } jade } piece || Account.RollJade(piece) is not { } fresh) return;
        UIChooseAttrSys.OpenSys(jade.jade_attr_list, fresh, isTaken =>
        {
            if (!isTaken) return;
            Account.JadeRefine_ok(jade, fresh, piece.HeroId);
            AudioManager.Instance.PlaySound(Sounds.Done);
            tab.Shine();
        });
    }
}
