namespace Qelmarch.Game;

public sealed class UIJadeQualityView : BaseUIView
{
    [Bind] public readonly JadeChangeView Change = null!;
    [Bind] public readonly SceneObject Qualityup_mat = null!, MaxQuality = null!;
    [Bind] public readonly EquipCellView QualityupMat_EquipCell1 = null!, QualityupMat_EquipCell2 = null!;
    [Bind] public readonly UIBagItemView Sand = null!, Gold = null!;
    [Bind] public readonly Button QualityupBtn = null!;
}

/// <summary>Raises the quality of a jade; two others of the same quality are used up.</summary>
sealed class JadeQualityPanel(JadeTab tab) : EquipTab<UIJadeQualityView>("uibag/uijadequality")
{
    /// <summary>Guids of the two jades to use up; 0 while none is chosen.</summary>
    readonly int[] others = [0, 0];

    protected override void Bind()
    {
        On(View.QualityupBtn, Raise);
        UIEventListener.Get(View.QualityupMat_EquipCell1.Object).onClick = _ => Choose(0);
        UIEventListener.Get(View.QualityupMat_EquipCell2.Object).onClick = _ => Choose(1);
    }

    protected override void Begin() => Array.Clear(others);

    public override void Refresh()
    {
        BagItem item = tab.Jade?.Item ?? new();
        bool isBest = item.Quality >= (int)ItemQuality.E_Red;
        View.Qualityup_mat.Active = item.EquipRecord != null && !isBest;
        View.MaxQuality.Active = item.EquipRecord != null && isBest;
        if (item.EquipRecord is not { } jade)
        {
            View.Change.Show(1, GameUtil.GetText(Words.Nothing), "", "", "");
            return;
        }
        string now = JadeTexts.Growth(jade.jade_attr_list, item.Quality);
        string next = isBest ? GameUtil.GetText(WorkshopTexts.BestQuality) : JadeTexts.Growth(jade.jade_attr_list, item.Quality + 1);
        View.Change.Show(item.Quality, GameUtil.GetText(Words.Now), now, GameUtil.GetText(WorkshopTexts.AtNextQuality), next);
        if (!isBest) ShowPrice(item);
    }

    /// <summary>Shows the jades and materials that the next quality costs.</summary>
    void ShowPrice(BagItem item)
    {
        EquipCellView[] cells = [View.QualityupMat_EquipCell1, View.QualityupMat_EquipCell2];
        for (int i = 0; i < cells.Length; i++)
        {
            BagItem? other = Other(i);
            EquipCellPresenter.FillEquipCell(cells[i], other, other == null ? EquipCellState.CanUse : EquipCellState.HasEquip);
        }
        KeyPairVal[] price = JadePrices.ForQuality(item);
        ItemCellRenderer.FillPriceCell(View.Sand, price[0]);
        ItemCellRenderer.FillPriceCell(View.Gold, price[1]);
    }

    /// <summary>First or second jade to use up; null while none is chosen.</summary>
    BagItem? Other(int place) => others[place] == 0 ? null : BagSys.Instance.GetItem(others[place]);

    /// <summary>Lets the player choose the first or second jade to use up.</summary>
    void Choose(int place)
    {
        AudioManager.Instance.PlaySound(Sounds.Tap);
        if (tab.Jade == null) return;
        List<BagItem> choices = BagSys.Instance.GetJadelist(tab.Jade.Item.Quality, [tab.Jade.Item.Guid, others[1 - place]]);
        UIChooseSys.OpenSys(GameUtil.GetText(place == 0 ? WorkshopTexts.FirstJade : WorkshopTexts.SecondJade), choices, jade =>
        {
            if (jade.IsLocked) MessageTipSys.ShowMessage(RefusalTexts.PieceIsLocked);
            else others[place] = jade.Guid;
            Refresh();
        });
    }

    /// <summary>Raises the quality, but asks first when a jade with levels would be used up.</summary>
    void Raise()
    {
        BagItem[] used = [.. others.Select((_, i) => Other(i)).OfType<BagItem>()];
        if (Array.Exists(used, jade => jade.EnhanceLevel > 0)) ConfirmWinSys.Ask(GameUtil.GetText(WorkshopTexts.AskToUseJades), Go);
        else Go();

        void Go()
        {
            if (!Account.RaiseJadeQuality(tab.Jade, used)) return;
            Array.Clear(others);
            Refresh();
            tab.Shine();
        }
    }
}
