/*
 * Runs the gem bench of the jade tab: it shows the holes of the chosen jade, drills them anew, and
 * puts in, exchanges, removes or raises gems. The jade belongs to JadeTab and is read through
 * tab.Jade; the panel itself keeps just the chosen hole and the wanted number of holes. A tap on a
 * hole or a number changes one of these fields and calls Refresh, which redraws everything from
 * the jade's record. The buttons pass the jade and the hole to Account, mostly after a question or
 * a choice, and the tab shines when Account reports success.
 */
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
    /// <summary>Texts for the numbers of holes that the player can choose; 0 leaves the number to chance.</summary>
    static readonly Dictionary<int, int> HoleNumbers = new()
    {
        [0] = WorkshopTexts.AnyHoles,
        [2] = WorkshopTexts.Holes,
        [3] = WorkshopTexts.Holes + 1,
        [4] = WorkshopTexts.Holes + 2,
        [5] = WorkshopTexts.Holes + 3,
    };

    /// <summary>Number of the chosen hole, from 0 on.</summary>
    int hole;
    /// <summary>How many holes the jade shall have after drilling; 0 leaves it to chance. Kept for the next jade, if that can have as many.</summary>
    int wantedHoles;

    /// <summary>Gem in the chosen hole; 0 for none.</summary>
    uint Gem => tab.Jade?.Item.EquipRecord?.gem_ids.ElementAtOrDefault(hole) ?? 0;

    protected override void Bind()
    {
        On(View.GemEquipBtn, PutIn);
        On(View.GemChangeBtn, Exchange);
        On(View.GemLevelUpBtn, Raise);
        On(View.UnequipBtn, () => Account.TakeGemOut(tab.Jade, hole));
        On(View.SelectHole, () => ShowMenu(!View.Menu.Active));
        On(View.MakeHoleBtn, Drill);
    }

    /// <summary>
    /// A hole number means nothing for another jade, so the choice starts at the first hole again.
    /// The wanted number of holes stays and is checked in Refresh.
    /// </summary>
    protected override void Begin() => hole = 0;

    /// <summary>
    /// Works from the most holes that the quality allows: 0 without a jade or for a quality that
    /// takes no gems, and then the method ends before any price is asked for.
    /// </summary>
    public override void Refresh()
    {
        ShowMenu(false);
        BagItem item = tab.Jade?.Item ?? new();
        EquipOneCs? jade = item.EquipRecord;
        int most = jade == null ? 0 : AppHelper.GetJadeHoleMaxnum(item.Quality);
        // Must come before ShowDrill, which offers numbers up to most. A wish for 5 falls back to
        // chance when the next jade can have 3, and also when there is no jade.
        if (wantedHoles > most) wantedHoles = 0;
        uint?[] gems = jade == null ? [] : JadeTexts.Holes(jade, most);
        View.RightGemsGrid.Object.Active = most > 0;
        ShowHoles(gems);
        if (jade == null) View.Gem_attr_all.Text = GameUtil.GetText(Words.Nothing);
        else if (most == 0) View.Gem_attr_all.Text = GameUtil.GetText(WorkshopTexts.WhiteJadesTakeNoGems);
        else View.Gem_attr_all.Text = GameUtil.ColorText(JadeTexts.GemTotals(jade.gem_ids, 3), ETextColor.Normal_Green);
        // Gem is 0 for an empty hole as well as for one beyond the record's list, so taking out is
        // offered just for a hole with a gem.
        View.GemUnqeuipObj.Active = Gem != 0;
        View.MakeHoleObj.Active = most > 0 && !CNetSys.Jade_hasGem(jade);
        // Min keeps the index inside the array: hole 4 on a jade with at most 3 holes shows
        // gems[2]. The check of most comes first, because the array is empty when it is 0.
        ShowGem(most == 0 ? null : gems[Math.Min(hole, most - 1)]);
        View.SelJedGem.Object.Active = most > 0;
        if (most == 0)
        {
            View.GemSel_name.Text = "";
            View.GemSel_attr.Text = GameUtil.GetText(WorkshopTexts.NoHoleChosen);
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

    /// <summary>
    /// The grid is bound anew at each Refresh. A tap stores the cell's index and refreshes, which
    /// moves the mark, redraws the chosen gem and closes the menu of numbers.
    /// </summary>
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

    /// <summary>Shows the price of drilling, and the numbers of holes that the jade can have.</summary>
    void ShowDrill(BagItem item, int most)
    {
        KeyPairVal drill = JadePrices.ForHoles(item, wantedHoles);
        ItemCellRenderer.FillCost(View.MakeHole, drill.id, drill.itemNum);
        // The lookup can't miss: wantedHoles starts at 0, is set back to 0, or comes from the
        // offered keys of HoleNumbers.
        View.MakeHoleNum.Text = GameUtil.GetText(HoleNumbers[wantedHoles]);
        View.MakeHoleBtn.SetReady(!CNetSys.HasHoles(item, wantedHoles));
        // A jade with at most 3 holes offers 0, 2 and 3. A wish for exactly one hole doesn't
        // exist. Both callbacks below read this array by row, so the text and the stored number
        // belong together.
        int[] offered = [.. HoleNumbers.Keys.Where(count => count <= most)];
        View.SelectHolePanel.BindDataSource(offered.Length, (row, i) =>
        {
            row.GetBelow<Label>()!.Text = GameUtil.GetText(HoleNumbers[offered[i]]);
            row.Get<Button>()!.Clicked = () =>
            {
                AudioManager.Instance.PlaySound(Sounds.Tap);
                wantedHoles = offered[i];
                Refresh();
            };
        });
    }

    /// <summary>Drills, but asks first when the jade may lose holes.</summary>
    void Drill()
    {
        // The jade is held in a local, so an answer given later still drills the jade that the
        // question was about.
        if (tab.Jade is not { Item.EquipRecord: { } record } jade) return;
        int now = record.gem_ids.Count;
        // Drilling sets the number of holes anew, so it can lower it. With 4 holes, a wish for 3
        // asks, and so does chance (4 > 1); a wish for 5 doesn't. Chance on a jade with one hole
        // doesn't ask either, since 1 > 1 is false.
        bool mayLoseHoles = now > Math.Max(wantedHoles, 1) && !CNetSys.HasHoles(jade.Item, wantedHoles);
        if (mayLoseHoles) ConfirmWinSys.Ask(GameUtil.GetText(WorkshopTexts.AskToDrill, now), Go);
        else Go();

        void Go() { if (Account.DrillJade(jade, wantedHoles)) tab.Shine(); }
    }

    /// <param name="gem">0 for an empty hole, null for a closed one.</param>
    void ShowGem(uint? gem)
    {
        // Null and 0 must stay apart here: null is a closed hole and 0 an open one without a gem.
        ItemDetails.FillHole(View.SelJedGem, gem, named: false);
        (View.GemSel_name.Text, View.GemSel_attr.Text) = gem switch
        {
            null => (GameUtil.GetText(WorkshopTexts.ClosedHole), GameUtil.GetText(WorkshopTexts.HoleIsClosed)),
            0 => (GameUtil.GetText(WorkshopTexts.EmptyHole), GameUtil.GetText(ItemTexts.NoGemAttributes)),
            { } id => (GameUtil.GetItemName(id), GameUtil.ColorText(AppHelper.GetGemAttr(id), ETextColor.Normal_Green)),
        };
        View.GemEquipBtn.Object.Active = gem == 0;
        // Comparing null with a number gives false, so a closed hole hides all three buttons,
        // while an empty one shows just the button for putting in.
        View.GemChangeBtn.Object.Active = gem > 0;
        View.GemLevelUpBtn.Object.Active = gem > 0;
        // The price is looked up only when there is a gem, and a gem implies a jade; that is why
        // tab.Jade can be used without a check. A null price means that the gem has no higher
        // level.
        View.GemLevelUpBtn.SetReady(gem > 0 && JadePrices.ForGemLevel(tab.Jade!.Item, gem.Value) != null);
    }

    /// <summary>Lets the player choose a gem of the bag.</summary>
    static void Choose(int title, Action<uint> then) =>
        UIChooseSys.OpenSys(GameUtil.GetText(title), BagSys.Instance.GetGemlist(), gem => { if (gem.TableId != 0) then(gem.TableId); });

    /// <summary>
    /// The hole and the jade are read when the gem is picked, not when the list opens. Hero 0 is
    /// also what JadeTab gives to jades in the bag.
    /// </summary>
    void PutIn() => Choose(WorkshopTexts.ChooseGem, gem =>
    {
        if (Account.Jade_GemAdd(tab.Jade?.Item.EquipRecord, gem, hole, tab.Jade?.HeroId ?? 0)) tab.Shine();
    });

    void Exchange()
    {
        // Relies on ShowGem, which shows this button just for a hole with a gem, and so for an
        // existing jade.
        KeyPairVal price = JadePrices.ForTakingOut(tab.Jade!.Item);
        ConfirmWinSys.Ask(GameUtil.GetText(WorkshopTexts.AskToExchange, GameUtil.GetItemName(price.id), Coloured(price)), () =>
        {
            // The price is checked after the player agrees and before the gem list opens, so
            // nobody picks a gem for an exchange that can't be paid.
            if (Account.HasItems([price])) Choose(WorkshopTexts.ExchangeGem, gem => Account.ExchangeGem(tab.Jade, hole, gem));
            else MessageTipSys.ShowMessage(MissingTexts.JadeMaterial);
        }, GameUtil.GetText(WorkshopTexts.ExchangeGem));
    }

    /// <summary>Raises the level of the gem in the chosen hole.</summary>
    void Raise()
    {
        // Looks the price up again on the click instead of relying on the state of the button;
        // null ends with a message.
        if (JadePrices.ForGemLevel(tab.Jade!.Item, Gem) is not { } price)
        {
            MessageTipSys.ShowMessage(WorkshopTexts.GemIsAtItsTop);
            return;
        }
        string costs = string.Join("\n", price.Select(cost => $"{GameUtil.GetItemName(cost.id)}x{Coloured(cost)}"));
        // The id of a gem's next level is its own id plus one: gem 5 is announced with the name of
        // item 6. The gem table has to keep levels in such a row.
        ConfirmWinSys.Ask(GameUtil.GetText(WorkshopTexts.AskToRaiseGem, costs, GameUtil.GetItemName(Gem + 1)),
            () => { if (Account.RaiseGem(tab.Jade, hole)) tab.Shine(); }, GameUtil.GetText(WorkshopTexts.RaiseGem));
    }

    static string Coloured(KeyPairVal price) => GameUtil.ColorText($"{price.itemNum}", Account.HasItems([price]));
}
