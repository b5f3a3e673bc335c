namespace Qelmarch.Game;

public sealed class UIJadeGemView : BaseUIView
{
    [Bind] public readonly GridLayoutHelper RightGemsGrid = null!, SelectHolePanel = null!;
    [Bind] public readonly Label Gem_attr_all = null!, GemSel_name = null!, GemSel_attr = null!, MakeHoleNum = null!;
    [Bind] public readonly UIJedGemCellView SelJedGem = null!;
    [Bind] public readonly SceneObject GemUnqeuipObj = null!, MakeHoleObj = null!, Menu = null!, MakeholeArray = null!;
    [Bind] public readonly UICostView TakeOffGem = null!, MakeHole = null!;
    [Bind] public readonly Button GemEquipBtn = null!, GemChangeBtn = null!, GemLevelUpBtn = null!, UnequipBtn = null!, MakeHoleBtn = null!, SelectHole = null!;
}

/// <summary>Drills holes into a jade, and puts gems into them.</summary>
sealed class JadeGemPanel(JadeTab tab) : EquipTab<UIJadeGemView>("uibag/uijadegems")
{
    /// <summary>Number of holes to drill; 0 leaves it to chance.</summary>
    static readonly Dictionary<int, int> Choices = new() { [0] = WorkshopTexts.AnyHoles, [2] = WorkshopTexts.Holes, [3] = WorkshopTexts.Holes + 1,
        [4] = WorkshopTexts.Holes + 2, [5] = WorkshopTexts.Holes + 3 };

    int hole, holes;

    uint Gem => tab.Jade?.Item.EquipRecord?.gem_ids.ElementAtOrDefault(hole) ?? 0;

    protected override void Bind()
    {
        On(View.GemEquipBtn, () => Choose(WorkshopTexts.ChooseGem, gem =>
        {
            if (Account.Jade_GemAdd(tab.Jade?.Item.EquipRecord, gem, hole, tab.Jade?.HeroId ?? 0)) tab.Shine();
        }));
        On(View.GemChangeBtn, Exchange);
        On(View.GemLevelUpBtn, Raise);
        On(View.UnequipBtn, () => Account.TakeGemOut(tab.Jade, hole));
        On(View.SelectHole, () => ShowMenu(!View.Menu.Active));
        On(View.MakeHoleBtn, Drill);
    }

    protected override void Begin() => (hole, holes) = (0, 0);

    public override void Refresh()
    {
        ShowMenu(false);
        BagItem item = tab.Jade?.Item ?? new();
        EquipOneCs? jade = item.EquipRecord;
        int most = jade == null ? 0 : AppHelper.GetJadeHoleMaxnum(item.Quality);
        uint?[] gems = jade == null ? [] : JadeTexts.Holes(jade, most);
        View.RightGemsGrid.Object.Active = most > 0;
        ShowHoles(gems);
        if (jade == null) View.Gem_attr_all.Text = GameUtil.GetText(Words.Nothing);
        else if (most == 0) View.Gem_attr_all.Text = GameUtil.GetText(WorkshopTexts.WhiteJadesTakeNoGems);
        else View.Gem_attr_all.Text = GameUtil.ColorText(JadeTexts.GemTotals(jade.gem_ids, 3), ETextColor.Normal_Green);
        View.GemUnqeuipObj.Active = Gem != 0;
        View.MakeHoleObj.Active = most > 0 && !CNetSys.Jade_hasGem(jade);
        ShowGem(most == 0 ? null : gems[Math.Min(hole, most - 1)]);
        View.SelJedGem.Object.Active = most > 0;
        if (most == 0)
        {
            (View.GemSel_name.Text, View.GemSel_attr.Text) = ("", GameUtil.GetText(WorkshopTexts.NoHoleChosen));
            return;
        }
        KeyPairVal tweezers = JadePrices.ForTakingOut(item);
        ItemCellRenderer.FillCost(View.TakeOffGem, tweezers.id, tweezers.itemNum);
        ShowDrill(item, most);
    }

    /// <summary>Opens or closes the menu of numbers above its button. The arrow points to where it goes.</summary>
    void ShowMenu(bool isOpen)
    {
        View.Menu.Active = isOpen;
        View.MakeholeArray.LocalScale = new(1, isOpen ? 1 : -1, 1);
    }

    void ShowHoles(uint?[] gems) => View.RightGemsGrid.BindDataSource(gems.Length, (cell, i) =>
    {
        var view = cell.Get<UIJedGemCellView>()!;
        ItemDetails.FillHole(view, gems[i], named: true);
        view.Selected.Active = i == hole;
        UIEventListener.Get(cell).onClick = _ =>
        {
            AudioManager.Instance.PlaySound(Sounds.Tap);
            hole = i;
            Refresh();
        };
    });

    /// <summary>Shows the number of holes and the price.</summary>
    void ShowDrill(BagItem item, int most)
    {
        KeyPairVal drill = JadePrices.ForHoles(item, holes);
        ItemCellRenderer.FillCost(View.MakeHole, drill.id, drill.itemNum);
        View.MakeHoleNum.Text = GameUtil.GetText(Choices[holes]);
        View.MakeHoleBtn.SetReady(!CNetSys.HasHoles(item, holes));
        int[] offered = [.. Choices.Keys.Where(count => count <= most)];
        View.SelectHolePanel.BindDataSource(offered.Length, (row, i) =>
        {
            row.GetBelow<Label>()!.Text = GameUtil.GetText(Choices[offered[i]]);
            row.Get<Button>()!.Clicked = () =>
            {
                AudioManager.Instance.PlaySound(Sounds.Tap);
                holes = offered[i];
                Refresh();
            };
        });
    }

    /// <summary>Drills, but asks first when the jade may lose holes.</summary>
    void Drill()
    {
        if (tab.Jade is not { Item: { EquipRecord.gem_ids.Count: var now } item } jade) return;
        if (now > Math.Max(holes, 1) && !CNetSys.HasHoles(item, holes)) ConfirmWinSys.Ask(GameUtil.GetText(WorkshopTexts.AskToDrill, now), Go);
        else Go();

        void Go() { if (Account.DrillJade(jade, holes)) tab.Shine(); }
    }

    void ShowGem(uint? gem)
    {
        ItemDetails.FillHole(View.SelJedGem, gem, named: false);
        View.GemSel_name.Text = gem > 0 ? GameUtil.GetItemName(gem.Value)
            : GameUtil.GetText(gem == null ? WorkshopTexts.ClosedHole : WorkshopTexts.EmptyHole);
        View.GemSel_attr.Text = gem > 0 ? GameUtil.ColorText(AppHelper.GetGemAttr(gem.Value), ETextColor.Normal_Green)
            : GameUtil.GetText(gem == null ? WorkshopTexts.HoleIsClosed : ItemTexts.NoGemAttributes);
        View.GemEquipBtn.Object.Active = gem == 0;
        View.GemChangeBtn.Object.Active = View.GemLevelUpBtn.Object.Active = gem > 0;
    }

    static void Choose(int title, Action<uint> then) =>
        UIChooseSys.OpenSys(GameUtil.GetText(title), BagSys.Instance.GetGemlist(), gem => { if (gem.TableId != 0) then(gem.TableId); });

    void Exchange()
    {
        KeyPairVal price = JadePrices.ForTakingOut(tab.Jade!.Item);
        ConfirmWinSys.Ask(GameUtil.GetText(WorkshopTexts.AskToExchange, GameUtil.GetItemName(price.id), Coloured(price)), () =>
        {
            if (Account.HasItems([price])) Choose(WorkshopTexts.ExchangeGem, gem => Account.ExchangeGem(tab.Jade, hole, gem));
            else MessageTipSys.ShowMessage(MissingTexts.JadeMaterial);
        }, GameUtil.GetText(WorkshopTexts.ExchangeGem));
    }

    void Raise()
    {
        if (JadePrices.ForGemLevel(tab.Jade!.Item, Gem) is not { } price)
        {
            MessageTipSys.ShowMessage(WorkshopTexts.GemIsAtItsTop);
            return;
        }
        string costs = string.Join("\n", price.Select(cost => $"{GameUtil.GetItemName(cost.id)}x{Coloured(cost)}"));
        ConfirmWinSys.Ask(GameUtil.GetText(WorkshopTexts.AskToRaiseGem, costs, GameUtil.GetItemName(Gem + 1)),
            () => { if (Account.RaiseGem(tab.Jade, hole)) tab.Shine(); }, GameUtil.GetText(WorkshopTexts.RaiseGem));
    }

    static string Coloured(KeyPairVal price) =>
        GameUtil.ColorText($"{price.itemNum}", Account.HasItems([price]));
}
