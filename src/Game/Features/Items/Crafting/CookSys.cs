using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Makes food, medicine, equipment, books and gems from materials, each kind at its own NPC.</summary>
public sealed class CookSys() : PageSys<CookSys, UICookPageView>("uicook/uicookpage")
{
    /// <summary>A craft: texts of its titles, kind of its recipes, picture, and its first tab, if it has tabs.</summary>
    readonly record struct Craft(int Title, int Effects, int Materials, int Recipes, string Place, ETabType Tab = ETabType.None);

    /// <summary>Room for the tabs above the recipes, in pixels.</summary>
    const float TabHeight = 62;

    NPCType openNpcType = NPCType.E_CookingNpc;
    ETabType currentTab;
    List<ResGoodsCompData> recipes = [];
    ResGoodsCompData? selectedRecipe;

    Craft Now => openNpcType switch
    {
        NPCType.E_MedicineNpc => new(302, 306, 307, 2, "oven"),
        NPCType.E_MakeNpc => new(303, 308, 309, 3, "anvil", ETabType.Cook_Scattered),
        NPCType.E_GongComp => new(323, 325, 324, 5, "desk"),
        NPCType.E_GemComp => new(808, 809, 810, 60, "jade-table", ETabType.Gem_One),
        _ => new(301, 304, 305, 1, "stove"),
    };

    public static void OpenCookPage(NPCType npc)
    {
        Instance.openNpcType = npc;
        CGameRoot.OverlapState(SystemEnum.Cook);
    }

    protected override void AddFunction()
    {
        Craft craft = Now;
        View.TitleText.Text = GameUtil.GetText(craft.Title);
        View.FoodMaterialTitleText.Text = GameUtil.GetText(craft.Materials);
        View.Place.Sprite = Assets.Sprite($"scene/{craft.Place}");
        View.Steam.Active = openNpcType is not (NPCType.E_MakeNpc or NPCType.E_GongComp or NPCType.E_GemComp);
        View.CookTab.Active = craft.Tab == ETabType.Cook_Scattered;
        View.GemTab.Active = craft.Tab == ETabType.Gem_One;
        float above = craft.Tab == ETabType.None ? 0 : TabHeight;
        View.Recipes.Rect!.SizeDelta = new Vector2(View.Recipes.Rect.SizeDelta.X, -108 - above);
        View.Recipes.Rect.AnchoredPosition = new(View.Recipes.Rect.AnchoredPosition.X, -34 - above / 2);
        currentTab = craft.Tab;
        if (View.CookTab.Active) View.ScatteredToggle.SetState(true);
        if (View.GemTab.Active) View.Toggle_GemType1.SetState(true);

        View.AddListeners(View.CloseBtn, Sounds.Close, Close);
        View.AddListeners(View.GoBtn, Sounds.Tap, Make);
        View.ScrollLooper.OnTap(SelectRecipe);
        Rebuild(keep: false);
    }

    protected override void AddEventListener()
    {
        Listen(GameMsgID.E_BagUpdate, () => Rebuild(keep: true));
        Listen(GameMsgID.E_GroupTab, args =>
        {
            if ((ETabType?)(args as GameNotify)?.intContent is not { } tab || tab == currentTab) return;
            if (tab is not (ETabType.Cook_Scattered or ETabType.Cook_Suit or (>= ETabType.Gem_One and <= ETabType.Gem_Five))) return;
            currentTab = tab;
            Rebuild(keep: false);
        });
    }

    void Rebuild(bool keep)
    {
        int kind = Now.Recipes + (openNpcType switch
        {
            NPCType.E_MakeNpc when currentTab == ETabType.Cook_Suit => 1,
            NPCType.E_GemComp => (int)currentTab % 10,
            _ => 0,
        });
        IEnumerable<ResGoodsCompData> found = BagSys.GetCompoundDatas(kind);
        recipes = kind switch
        {
            3 => [.. found.OrderBy(recipe => TableResMgr.GetRecordById<ResEquipData>(recipe.data.id)?.data.need_level)],
            4 => [.. found],
            _ => [.. found.OrderBy(recipe => recipe.itemData.quality)],
        };
        View.ScrollLooper.BindDataSource(recipes, backToStart: !keep);
        SelectRecipe(keep ? Math.Max(0, recipes.FindIndex(recipe => recipe.data.id == selectedRecipe?.data.id)) : 0);
    }

    void SelectRecipe(int index)
    {
        selectedRecipe = recipes.ElementAtOrDefault(index);
        View.GoBtn.Interactable = selectedRecipe != null;
        if (selectedRecipe is not { } recipe) return;
        View.ScrollLooper.SelectCell(index);
        ItemDetails.Show(View.Product, new BagItem(recipe.data.id, Account.GetItemCount(recipe.data.id)), effects: GameUtil.GetText(Now.Effects));
        View.FoodMaterials.BindDataSource(recipe.MaterialsList.Count, (cell, i) =>
            ItemCellRenderer.FillCost(cell.Get<UICostView>(), recipe.MaterialsList[i].id, recipe.MaterialsList[i].itemNum));
        View.MoneyIconImg.Sprite = Assets.Sprite(GameUtil.GetCoinIcon(recipe.data.cost_type));
        PriceTag.Show(View.MoneyCostText, recipe.data.cost_type, recipe.data.cost_num);
        View.GoBtn.SetReady(WhyNot(recipe) == null);
        View.WarnText.Text =
            AccountMag.Level < recipe.data.limit ? GameUtil.GetText(Words.MadeFromLevel, recipe.data.limit) :
            recipe.itemData.type == ItemType.E_KunfuBook ? OddsOfCopying :
            WhyNot(recipe) is { } why ? GameUtil.GetText(why) : "";
        View.HoldText.Object.Active = View.WarnText.Text == "";
    }

    static string OddsOfCopying =>
        $"{GameUtil.GetText(Words.ChanceIs, $"{GameUtil.GetControlVal(ChanceValues.CopyingMartialArt)}%")}\n{GameUtil.GetText(Words.CopyingMayFail)}";

    /// <summary>Text that says what is missing; null when the recipe can be made.</summary>
    static int? WhyNot(ResGoodsCompData recipe)
    {
        var coin = recipe.data.cost_type;
        return AccountMag.Level < recipe.data.limit ? RefusalTexts.TooYoungToMake :
            !Account.HasItems(recipe.MaterialsList) ? MissingTexts.Ingredients :
            Account.GetMoney(coin) >= recipe.data.cost_num ? null :
            coin == ECoinType.Gold ? MissingTexts.GoldToMake : MissingTexts.DiamondsToDraw;
    }

    void Make()
    {
        if (selectedRecipe is not { } recipe) return;
        if (WhyNot(recipe) is { } why)
        {
            Refuse(why);
            return;
        }
        uint had = Account.GetItemCount(recipe.data.id);
        if (!Account.MakeItem(recipe, openNpcType)) return;
        bool isSpoilt = openNpcType == NPCType.E_GongComp && Account.GetItemCount(recipe.data.id) == had;
        AudioManager.Instance.PlaySound(openNpcType switch
        {
            NPCType.E_MedicineNpc => Sounds.Medicine,
            NPCType.E_CookingNpc => Sounds.Cooked,
            _ => isSpoilt ? Sounds.Failed : Sounds.Done,
        });
        if (!isSpoilt) UICommonSys.Sparkle(View.Product.UIBagItem.Object, new(-34, 26), new(38, -8));
    }

    static void Refuse(int why)
    {
        AudioManager.Instance.PlaySound(Sounds.Refused);
        MessageTipSys.ShowMessage(why);
    }
}
