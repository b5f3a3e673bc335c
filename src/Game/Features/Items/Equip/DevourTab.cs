/*
 * Lets the player pick a worn piece and feed it pieces from the bag. Refresh finds the eater,
 * shows its trait and then the food; taps and quality switches change chosenFood, and MarkFood
 * brings the cells and the button in line with it. Devour and ChangeTrait hand the request to
 * Account and play the effect only if it returns true.
 */
namespace Qelmarch.Game;

public sealed class UIDevourTabView : BaseUIView
{
    [Bind] public readonly PieceListView List = null!;
    [Bind] public readonly BenchView Bench = null!;
    [Bind] public readonly ChosenPieceView Chosen = null!;
    [Bind] public readonly LevelBarView Level = null!;
    [Bind] public readonly ChangeView Change = null!;
    [Bind] public readonly UIBagItemView TihuanItem = null!;
    [Bind] public readonly Button TunshiChangeBtn_Button = null!, TunshiBtn_Button = null!;
    [Bind] public readonly ScrollViewLooper Food = null!;
    [Bind] public readonly SceneObject NoFood_Text = null!;
    [Bind] public readonly SceneObject Qualities = null!;
}

/// <summary>A worn piece devours pieces of the bag, and gets a stronger trait with each level.</summary>
public sealed class DevourTab() : EquipTab<UIDevourTabView>("uibag/uiequipdevour")
{
    [Ref(typeof(ResGameResInfo))] const uint EatingEffect = 11000019;

    /// <summary>Guids of the chosen pieces.</summary>
    readonly HashSet<int> chosenFood = [];
    /// <summary>Switches that choose all pieces of a quality, from quality 1 on.</summary>
    List<Toggle> qualities = [];
    /// <summary>
    /// Cells are addressed by their index in this list, so the list and the data bound to View.Food
    /// must change together.
    /// </summary>
    List<BagItem> food = [];
    /// <summary>Piece that devours the others; null when none is worn.</summary>
    EquippedItem? eater;

    protected override void Bind()
    {
        View.List.Tapped = Choose;
        ChoiceFrame.Follow(View.List.Pieces, GameMsgID.E_TunShiCellCheck);
        View.Food.TakesArrows = false;   // a tap adds a piece to the meal
        View.Food.onCellClick = (_, i) => Toggle(food[i]);
        qualities = View.Qualities.AllBelow<Toggle>();
        for (int i = 0; i < qualities.Count; i++)
        {
            // Each handler needs its own copy, because a for loop shares one i among all closures
            // and they would all see its final value.
            int quality = i + 1;
            qualities[i].Changed = on => ChooseQuality(quality, on);
        }
        On(View.TunshiChangeBtn_Button, ChangeTrait);
        On(View.TunshiBtn_Button, Devour);
    }

    /// <summary>
    /// Resets the choice and the switches together; otherwise a switch could stay on while none of
    /// its pieces is chosen. ShowFood calls this too when the food has changed.
    /// </summary>
    protected override void Begin()
    {
        chosenFood.Clear();
        foreach (Toggle quality in qualities) quality.IsOn = false;
    }

    public override void Refresh()
    {
        View.List.Show(MainPlayerSys.Instance.GetBestWornList(), WorkshopTexts.NoEaters);
        // Falls back to the first worn piece when Guid isn't in the list. This must be set before
        // ShowFood, since MarkFood reads it to decide whether the button is ready.
        eater = View.List.Find(Guid) ?? View.List.First;
        View.List.Mark(eater);
        Workbench.Show(View.Chosen, eater);
        View.Bench.Show(eater != null);
        ShowTrait(eater?.Item.EquipRecord);
        ShowFood();
    }

    void ShowTrait(EquipOneCs? equip)
    {
        View.Level.Show(equip);
        View.Change.Now.Text = DevourTexts.Now(equip, (int)ItemQuality.E_Orange);
        View.Change.Next.Text = DevourTexts.Next(equip, (int)ItemQuality.E_Orange);
        // The cost equals the trait's level but is at least 1: level 0 or no piece shows 1, level
        // 3 shows 3.
        ItemCellRenderer.FillCostCell(View.TihuanItem, CNetSys.Mouthwash, Math.Max(1, equip?.eatLevel ?? 1));
        View.TunshiChangeBtn_Button.SetReady(equip is { eatLevel: > 0 });
    }

    /// <summary>Shows the food. When the bag has other pieces than before, none is chosen any more.</summary>
    void ShowFood()
    {
        // Taken before food is replaced. The comparison is by set, so the same pieces in another
        // order keep the player's choice.
        HashSet<int> before = [.. food.Select(static item => item.Guid)];
        food = BagSys.Instance.GetEatMaterial();
        if (!before.SetEquals(food.Select(static item => item.Guid))) Begin();
        View.NoFood_Text.Active = food.Count == 0;
        View.Food.BindDataSource(food, backToStart: false);
        MarkFood();
    }

    void MarkFood()
    {
        // The choice is kept as guids and translated to indices here, so it survives a reordered
        // list.
        View.Food.SelectCells(Enumerable.Range(0, food.Count).Where(i => chosenFood.Contains(food[i].Guid)));
        // Devouring needs a chosen piece, an eater with an equipment record, and room for that
        // eater to grow.
        View.TunshiBtn_Button.SetReady(chosenFood.Count > 0 && eater?.Item.EquipRecord is { } equip && !DevourGrowth.IsFull(equip));
    }

    void Toggle(BagItem item)
    {
        AudioManager.Instance.PlaySound(Sounds.Tap);
        // Remove returns false when the piece wasn't chosen, and only then is it added, so a
        // second tap undoes the first.
        if (!chosenFood.Remove(item.Guid)) chosenFood.Add(item.Guid);
        MarkFood();
    }

    void ChooseQuality(int quality, bool on)
    {
        // Covers the pieces of this quality however they were chosen: switching off also drops
        // those that were tapped one by one.
        IEnumerable<int> guids = food.Where(item => item.Quality == quality).Select(static item => item.Guid);
        if (on) chosenFood.UnionWith(guids);
        else chosenFood.ExceptWith(guids);
        MarkFood();
    }

    /// <summary>Rolls another trait for the piece.</summary>
    void ChangeTrait()
    {
        if (!Account.ChangeTunshiAttr(eater)) return;
        Pointer.IgnoreSecondClick();
        Play(EatingEffect, View.Chosen.Piece, Sounds.Devoured);
    }

    /// <summary>Devours the chosen pieces, but asks first when precious ones are among them.</summary>
    void Devour()
    {
        // A separate list, so the pieces eaten are those the player was asked about, even if the
        // choice changes before the answer.
        List<BagItem> meal = food.FindAll(item => chosenFood.Contains(item.Guid));
        // A single piece of purple quality or above is enough to ask. Eat then runs only through
        // the question; otherwise it runs at once.
        if (meal.Exists(item => item.Quality >= (int)ItemQuality.E_Purple)) ConfirmWinSys.Ask(GameUtil.GetText(WorkshopTexts.AskToEatPreciousFood), Eat);
        else Eat();

        void Eat()
        {
            if (Account.TunshiEquip(eater, meal)) Play(EatingEffect, View.Chosen.Piece, Sounds.Devoured);
        }
    }
}
