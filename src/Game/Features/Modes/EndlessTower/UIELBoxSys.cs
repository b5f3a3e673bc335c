namespace Qelmarch.Game;

public sealed class UIELBoxPageView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!, OpenKey_Btn = null!, OpenKey_Btn_more = null!, OpenDiamond_Btn = null!;
    [Bind] public readonly Label CostKeyText = null!, CostKeyText_more = null!, Text_more = null!, CostDiamondText = null!;
    [Bind] public readonly Label Keys_Text = null!, ExploreText = null!;
    [Bind] public readonly SceneObject Explore_Image = null!, ExploreProgress = null!;
}

/// <summary>A reward box in the endless tower. Keys open it; diamonds may open a better one.</summary>
public sealed class UIELBoxSys() : PageSys<UIELBoxSys, UIELBoxPageView>("uimainpage/uielboxpage")
{
    /// <summary>Width of the button for one key beside the second button, in pixels.</summary>
    const float HalfWidth = 198;
    /// <summary>Width of the button for one key when it stands alone, in pixels.</summary>
    const float FullWidth = 410;

    Action<bool>? callback;

    static int Keys => (int)Account.roomCS.total_key;
    /// <summary>Keys that the second button uses: 100 when the player has as many, otherwise 10.</summary>
    static int Many => Keys >= 100 ? 100 : 10;

    /// <param name="callback">Called with true when the box was opened.</param>
    public static void OpenSys(Action<bool>? callback)
    {
        Instance.callback = callback;
        CGameRoot.OverlapState(SystemEnum.ELBox);
    }

    protected override void AddFunction()
    {
        View.AddListeners(View.Close_Button, Sounds.Close, () => End(opened: false));
        View.AddListeners(View.OpenKey_Btn, Sounds.Chest, () => { if (Account.OpenTowerBox(1)) End(opened: true); });
        View.AddListeners(View.OpenKey_Btn_more, Sounds.Chest, () => { if (Account.OpenTowerBox(Many)) End(opened: true); });
        View.AddListeners(View.OpenDiamond_Btn, Sounds.Chest, () =>
        {
            if (!Account.OpenTowerBoxForDiamonds()) return;
            // Only the better box sets the number of boxes opened for diamonds back to 0.
            End(opened: true, isSurprise: Account.roomCS.diamond_num == 0);
        });
        Show();
    }

    void Show()
    {
        View.CostKeyText.Text = "1";
        View.Keys_Text.Text = GameUtil.GetText(ModeTexts.KeysHeld, GameUtil.ColorText($"{Keys}", Keys > 0));
        bool hasMany = Keys >= Many;
        View.OpenKey_Btn_more.Object.Active = hasMany;
        RectPlace one = View.OpenKey_Btn.Object.Rect!;
        one.Resize(one.Size with { X = hasMany ? HalfWidth : FullWidth });
        View.CostKeyText_more.Text = $"{Many}";
        View.Text_more.Text = GameUtil.GetText(Many == 100 ? ModeTexts.OpenHundred : ModeTexts.OpenTen);
        PriceTag.Show(View.CostDiamondText, ECoinType.Diamond, Account.TowerBoxPrice);
        int chance = Math.Min(100, Account.SurpriseChance);
        View.ExploreText.Text = $"{chance}%";
        View.ExploreProgress.Find("Fill")!.Get<Image>()!.Fill = chance / 100f;
        View.Explore_Image.Get<Sway>()!.Enabled = chance >= 100;
    }

    /// <summary>Shows the rewards of an opened box, tells the caller, and closes the page.</summary>
    /// <param name="isSurprise">True for the better box, which is shown with an effect.</param>
    void End(bool opened, bool isSurprise = false)
    {
        if (opened) BattleResultSys.Instance.OpenSys(true, showFx: isSurprise);
        Action<bool>? told = callback;
        callback = null;
        told?.Invoke(opened);
        Close();
        if (opened) Notify.Event.Fire(GameMsgID.E_ChangeMap);
    }
}
