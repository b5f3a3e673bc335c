/*
 * Shows one piece with its attributes now and at the next level, the price and the chance, and
 * tries to raise its level when the button is pressed. Open stores the piece and its hero in the
 * shared Instance, and Refresh and Enhance work from these two fields. AddFunction binds the
 * buttons and draws the page once; after that, messages about the bag, heroes or money redraw it.
 * Enhance itself does not redraw.
 */
namespace Qelmarch.Game;

public sealed class UIEnhancePageView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!, GoBtn_Button = null!;
    [Bind] public readonly UIBagItemView UIBagItem = null!;
    [Bind] public readonly Label EquipName_Text = null!, EquipQuality_Text = null!, EquipLevel_Text = null!;
    [Bind] public readonly Label EquipDesc_Text = null!, MoneyCost_Text = null!, GaiLv_Text = null!;
    [Bind] public readonly GridLayoutHelper EquipAttr = null!;
    [Bind] public readonly SceneObject Cost = null!;
}

/// <summary>An attribute now and at the next level.</summary>
public sealed class UIEnhanceLineView : BaseUIView
{
    [Bind] public readonly Label Name_Text = null!, Now_Text = null!, Next_Text = null!, Step_Text = null!;
}

/// <summary>Raises the enhancement level of a piece for coins, with a chance of failure.</summary>
public sealed class EquipEnhanceSys() : PageSys<EquipEnhanceSys, UIEnhancePageView>("uibag/uienhancepage")
{
    [Ref(typeof(ResGameResInfo))] const uint EnhanceEffect = 11000008;

    BagItem item = new();
    uint heroId;

    /// <param name="heroId">Hero who wears the piece; 0 for a piece of the bag.</param>
    public static void Open(BagItem item, uint heroId)
    {
        // The pattern also turns null away, so the page opens only for an item that has its
        // records.
        if (item is not { HasNoRecord: false, HasItemRecord: true }) return;
        // Both fields must be set before the state changes, because the page draws from them when
        // it opens.
        Instance.item = item;
        Instance.heroId = heroId;
        CGameRoot.OverlapState(SystemEnum.Enhance);
    }

    protected override void AddFunction()
    {
        View.AddListeners(View.Close_Button, Sounds.Close, Close);
        View.AddListeners(View.GoBtn_Button, Sounds.Tap, Enhance);
        Refresh();
    }

    protected override void AddEventListener()
    {
        Listen(GameMsgID.E_BagUpdate, Refresh);
        Listen(GameMsgID.E_HeroUpdate, Refresh);
        Listen(GameMsgID.E_Account_Money, Refresh);
    }

    void Enhance()
    {
        uint before = item.EnhanceLevel;
        View.GoBtn_Button.IsRefused = !Account.EnhanceEquip(item.Guid, heroId);
        // An accepted attempt can still fail by chance, so success is read from the level of the
        // same item before and after the call. The effect and sound play only if it rose.
        if (item.EnhanceLevel <= before) return;
        UICommonSys.PlayEffectAt(EnhanceEffect, View.UIBagItem.Object);
        AudioManager.Instance.PlaySound(Sounds.Hammered);
    }

    void Refresh()
    {
        ResEquipData? equip = item.EquipData;
        ItemCellRenderer.FillItemCell(View.UIBagItem, item);
        View.EquipName_Text.Text = GameUtil.GetItemNameText(item);
        View.EquipQuality_Text.Text = ItemDetails.QualityOf(item);
        View.EquipDesc_Text.Text = item.Description;
        View.EquipLevel_Text.Text = equip == null ? "" : ItemDetails.NeedLevel(equip, null);
        // An item without equipment data counts as done too; the price below relies on this when
        // it uses equip without a null check.
        bool isDone = equip == null || item.EnhanceLevel >= equip.Top;
        View.EquipAttr.BindDataSource(equip?.attr.Count ?? 0, (line, i) => Fill(line.Get<UIEnhanceLineView>()!, equip!.attr[i], isDone));
        // A chance of 0 stands for a finished piece as well, so the one check on chance below also
        // disables the button at the top level.
        int chance = isDone ? 0 : CNetSys.EnhanceChance(item.EnhanceLevel, heroId);
        View.GaiLv_Text.Text = isDone ? GameUtil.GetText(Words.BestLevel) : $"{chance}%";
        View.GoBtn_Button.SetReady(chance > 0);
        View.Cost.Active = !isDone;
        View.MoneyCost_Text.Text = isDone ? "" : Wallet.Price(ECoinType.Gold, equip!.PriceAfter(item.EnhanceLevel));
    }

    /// <summary>
    /// With a value of 120 and a step of 8 the line reads 120, 128 and (+8); a finished piece shows
    /// the best-level text and no step.
    /// </summary>
    void Fill(UIEnhanceLineView line, ResEquipAttr attr, bool isDone)
    {
        long now = attr.ValueAt(item.EnhanceLevel);
        line.Name_Text.Text = GameUtil.GetAttrName(attr.type);
        line.Now_Text.Text = $"{now}";
        line.Next_Text.Text = isDone ? GameUtil.GetText(Words.BestLevel) : $"{now + attr.enhance}";
        line.Step_Text.Text = isDone ? "" : $"(+{attr.enhance})";
    }
}
