/*
 * Runs one page for several crafts; the NPC type given to OpenCookPage decides its texts, picture,
 * tabs and recipes. AddFunction sets the page up from OpenCraft, then Rebuild lists the recipes of
 * ShownKind and SelectRecipe shows one of them. A change of tab or of the bag leads back to
 * Rebuild. RefusalFor is the one test of whether a recipe can be made: SelectRecipe uses it for
 * the look of the button and the warning, and Make asks it again before Account makes the item.
 */
namespace Qelmarch.Game;

/// <summary>Makes food, medicine, equipment, books and gems from materials, each kind at its own NPC.</summary>
public sealed class CookSys() : PageSys<CookSys, UICookPageView>("uicook/uicookpage")
{
    /// <param name="Title">Text for the title of the page.</param>
    /// <param name="Effects">Text above what a product does.</param>
    /// <param name="Materials">Text above the materials.</param>
    /// <param name="Recipes">Kind of recipes on the first tab; see <see cref="BagSys.GetCompoundDatas"/>.</param>
    /// <param name="Place">Picture of the workplace.</param>
    /// <param name="Tab">First tab; None when the craft has no tabs.</param>
    readonly record struct Craft(int Title, int Effects, int Materials, int Recipes, string Place, ETabType Tab = ETabType.None);

    // Kinds of recipes
    const int Dishes = 1;
    const int Medicines = 2;
    const int SinglePieces = 3;
    const int Suits = 4;
    const int Books = 5;
    /// <summary>The five families of gems follow from 61 on.</summary>
    const int Gems = 60;

    /// <summary>Room for the tabs above the recipes, in pixels.</summary>
    const float TabHeight = 62;

    NPCType openNpcType = NPCType.E_CookingNpc;
    ETabType currentTab;
    List<ResGoodsCompData> recipes = [];
    ResGoodsCompData? selectedRecipe;

    /// <summary>
    /// Worked out anew at each read, so it follows openNpcType. An NPC that isn't listed gets the
    /// stove and its dishes.
    /// </summary>
    Craft OpenCraft => openNpcType switch
    {
        NPCType.E_MedicineNpc => new(WorkshopTexts.Oven, WorkshopTexts.MedicineEffects, WorkshopTexts.MedicineMaterials, Medicines, "oven"),
        NPCType.E_MakeNpc => new(WorkshopTexts.Anvil, WorkshopTexts.PieceEffects, WorkshopTexts.PieceMaterials, SinglePieces, "anvil", ETabType.Cook_Scattered),
        NPCType.E_GongComp => new(WorkshopTexts.Desk, WorkshopTexts.BookEffects, WorkshopTexts.BookMaterials, Books, "desk"),
        NPCType.E_GemComp => new(WorkshopTexts.JadeTable, WorkshopTexts.GemEffects, WorkshopTexts.GemMaterials, Gems, "jade-table", ETabType.Gem_One),
        _ => new(WorkshopTexts.Stove, WorkshopTexts.DishEffects, WorkshopTexts.DishMaterials, Dishes, "stove"),
    };

    public static void OpenCookPage(NPCType npc)
    {
        // Must be set before the page opens, because AddFunction chooses the craft by it.
        Instance.openNpcType = npc;
        CGameRoot.OverlapState(SystemEnum.Cook);
    }

    protected override void AddFunction()
    {
        Craft craft = OpenCraft;
        View.TitleText.Text = GameUtil.GetText(craft.Title);
        View.FoodMaterialTitleText.Text = GameUtil.GetText(craft.Materials);
        View.Place.Sprite = Assets.Sprite($"scene/{craft.Place}");
        View.Steam.Active = openNpcType is not (NPCType.E_MakeNpc or NPCType.E_GongComp or NPCType.E_GemComp);
        View.CookTab.Active = craft.Tab == ETabType.Cook_Scattered;
        View.GemTab.Active = craft.Tab == ETabType.Gem_One;
        PlaceRecipes(craft.Tab == ETabType.None ? 0 : TabHeight);
        // Set before the toggles below, so that a tab event for this same tab is ignored by the
        // listener and the list isn't built twice.
        currentTab = craft.Tab;
        if (View.CookTab.Active) View.ScatteredToggle.SetState(true);
        if (View.GemTab.Active) View.Toggle_GemType1.SetState(true);

        View.AddListeners(View.CloseBtn, Sounds.Close, Close);
        View.AddListeners(View.GoBtn, Sounds.Tap, Make);
        View.ScrollLooper.OnTap(SelectRecipe);
        Rebuild(keep: false);
    }

    /// <summary>Leaves room above the list of recipes, in pixels.</summary>
    void PlaceRecipes(float above)
    {
        RectPlace list = View.Recipes.Rect!;
        // With tabs, the height goes from -108 to -170 and the position from -34 to -65. Moving by
        // half of the lost height keeps the lower edge in place when the pivot is in the middle.
        list.SizeDelta = list.SizeDelta with { Y = -108 - above };
        list.AnchoredPosition = list.AnchoredPosition with { Y = -34 - above / 2 };
    }

    protected override void AddEventListener()
    {
        // Making something changes the counts of materials and product, so the page is filled
        // again with the same recipe chosen.
        Listen(GameMsgID.E_BagUpdate, () => Rebuild(keep: true));
        Listen(GameMsgID.E_GroupTab, args =>
        {
            if ((ETabType?)(args as GameNotify)?.intContent is not { } tab || tab == currentTab) return;
            // Other pages use this event for their own tabs, as the bag does; those values must
            // not become currentTab.
            if (tab is not (ETabType.Cook_Scattered or ETabType.Cook_Suit or (>= ETabType.Gem_One and <= ETabType.Gem_Five))) return;
            currentTab = tab;
            Rebuild(keep: false);
        });
    }

    /// <summary>Kind of recipes on the open tab.</summary>
    int ShownKind()
    {
        if (currentTab == ETabType.Cook_Suit) return Suits;
        // Relies on the last digits of the gem tabs being 1 to 5. A tab ending in 3 gives 63, for
        // which GetCompoundDatas picks the recipes whose id divided by 10000 is 43.
        return openNpcType == NPCType.E_GemComp ? Gems + (int)currentTab % 10 : OpenCraft.Recipes;
    }

    /// <param name="keep">Keeps the chosen recipe and the place in the list.</param>
    void Rebuild(bool keep)
    {
        int kind = ShownKind();
        IEnumerable<ResGoodsCompData> found = BagSys.GetCompoundDatas(kind);
        // Single pieces go by the level they need, and those without a record in the equipment
        // table come first. Suits stay in the order of the table; the rest go by quality, the
        // lowest first.
        recipes = kind switch
        {
            SinglePieces => [.. found.OrderBy(recipe => TableResMgr.GetRecordById<ResEquipData>(recipe.data.id)?.data.need_level)],
            Suits => [.. found],
            _ => [.. found.OrderBy(recipe => recipe.itemData.quality)],
        };
        View.ScrollLooper.BindDataSource(recipes, backToStart: !keep);
        // FindIndex gives -1 when the recipe isn't in the new list or none was chosen; Max turns
        // that into the first row.
        SelectRecipe(keep ? Math.Max(0, recipes.FindIndex(recipe => recipe.data.id == selectedRecipe?.data.id)) : 0);
    }

    void SelectRecipe(int index)
    {
        // Null when the list is empty, which turns the button off.
        selectedRecipe = recipes.ElementAtOrDefault(index);
        View.GoBtn.Interactable = selectedRecipe != null;
        if (selectedRecipe is not { } recipe) return;
        View.ScrollLooper.SelectCell(index);
        ItemDetails.Show(View.Product, new BagItem(recipe.data.id, Account.GetItemCount(recipe.data.id)), effects: GameUtil.GetText(OpenCraft.Effects));
        View.FoodMaterials.BindDataSource(recipe.MaterialsList.Count, (cell, i) =>
            ItemCellRenderer.FillCost(cell.Get<UICostView>(), recipe.MaterialsList[i].id, recipe.MaterialsList[i].itemNum));
        View.MoneyIconImg.Sprite = Assets.Sprite(GameUtil.GetCoinIcon(recipe.data.cost_type));
        PriceTag.Show(View.MoneyCostText, recipe.data.cost_type, recipe.data.cost_num);
        // This changes the look for a recipe that can't be made yet, but the button stays
        // interactable, so that a tap reaches Make and the player hears the reason.
        View.GoBtn.SetReady(RefusalFor(recipe) == null);
        View.WarnText.Text = WarningFor(recipe);
        View.HoldText.Object.Active = View.WarnText.Text == "";
    }

    /// <summary>What is missing for a recipe, or the chance where it may fail. Empty when nothing is to say.</summary>
    static string WarningFor(ResGoodsCompData recipe)
    {
        // Level comes first, with the number that is needed. Books then show their odds even when
        // materials or money are missing; for them, the lack is told by Make.
        if (AccountMag.Level < recipe.data.limit) return GameUtil.GetText(Words.MadeFromLevel, recipe.data.limit);
        if (recipe.itemData.type == ItemType.E_KunfuBook) return OddsOfCopying;
        return RefusalFor(recipe) is { } refusal ? GameUtil.GetText(refusal) : "";
    }

    static string OddsOfCopying =>
        $"{GameUtil.GetText(Words.ChanceIs, $"{GameUtil.GetControlVal(ChanceValues.CopyingMartialArt)}%")}\n{GameUtil.GetText(Words.CopyingMayFail)}";

    /// <summary>Text that says what is missing; null when the recipe can be made.</summary>
    static int? RefusalFor(ResGoodsCompData recipe)
    {
        // The first lack found is the one reported: level, then materials, then money. Having
        // exactly the price is enough, so 500 pays for a cost of 500.
        ECoinType coin = recipe.data.cost_type;
        if (AccountMag.Level < recipe.data.limit) return RefusalTexts.TooYoungToMake;
        if (!Account.HasItems(recipe.MaterialsList)) return MissingTexts.Ingredients;
        if (Account.GetMoney(coin) >= recipe.data.cost_num) return null;
        return coin == ECoinType.Gold ? MissingTexts.GoldToMake : MissingTexts.DiamondsToDraw;
    }

    void Make()
    {
        if (selectedRecipe is not { } recipe) return;
        int? refusal = RefusalFor(recipe);
        // Set on success as well, so that an earlier refusal is cleared.
        View.GoBtn.IsRefused = refusal != null;
        if (refusal is { } reason)
        {
            AudioManager.Instance.PlaySound(Sounds.Refused);
            MessageTipSys.ShowMessage(reason);
            return;
        }
        // Counted before MakeItem, because a spoilt copy is known by an unchanged count. With 2
        // books before, 3 afterwards mean success and 2 mean that the copying failed.
        uint had = Account.GetItemCount(recipe.data.id);
        if (!Account.MakeItem(recipe, openNpcType)) return;
        // MakeItem returns true for a spoilt book, too, so its result alone can't tell. Other
        // crafts are never taken as spoilt.
        bool isSpoilt = openNpcType == NPCType.E_GongComp && Account.GetItemCount(recipe.data.id) == had;
        AudioManager.Instance.PlaySound(openNpcType switch
        {
            NPCType.E_MedicineNpc => Sounds.Medicine,
            NPCType.E_CookingNpc => Sounds.Cooked,
            _ => isSpoilt ? Sounds.Failed : Sounds.Done,
        });
        if (!isSpoilt) UICommonSys.Sparkle(View.Product.UIBagItem.Object, new(-34, 26), new(38, -8));
    }
}
