namespace Qelmarch.Game;

public sealed class UIELBoxPageView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!, OpenKey_Btn = null!, OpenKey_Btn_more = null!, OpenDiamond_Btn = null!;
    [Bind] public readonly Label CostKeyText = null!, CostKeyText_more = null!, Text_more = null!, CostDiamondText = null!;
    [Bind] public readonly Label Keys_Text = null!, ExploreText = null!, Prize_Text = null!;
    [Bind] public readonly SceneObject Explore_Image = null!, ExploreProgress = null!;
}

/// <summary>A chest on a stair of the tower. Keys open it quietly; money may wake something better.</summary>
public sealed class UIELBoxSys() : PageSys<UIELBoxSys, UIELBoxPageView>("uimainpage/uielboxpage")
{
    /// <summary>The button that opens one, beside the other and alone.</summary>
    const float Half = 198, Whole = 410;

    Action<bool>? callback;

    static int Keys => (int)Account.roomCS.total_key;
    static int Many => Math.Min(Keys, 100);

    /// <param name="callback">Told whether the chest was opened.</param>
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
        View.AddListeners(View.OpenDiamond_Btn, Sounds.Chest, () => { if (Account.OpenTowerBoxForDiamonds()) End(opened: true); });
        Show();
    }

    void Show()
    {
        View.Prize_Text.Text = "打赢心魔能得塔钥，一把开一次。";
        View.CostKeyText.Text = "1";
        View.Keys_Text.Text = $"手里{GameUtil.ColorText($"{Keys}", Keys > 0)}把";
        View.OpenKey_Btn_more.Object.Active = Many > 1;
        RectPlace one = View.OpenKey_Btn.Object.Rect!;
        one.Resize(one.Size with { X = Many > 1 ? Half : Whole });
        View.CostKeyText_more.Text = $"{Many}";
        View.Text_more.Text = Many switch { 100 => "百连开", 10 => "十连开", _ => "全开" };
        PriceTag.Show(View.CostDiamondText, ECoinType.Diamond, Account.TowerBoxPrice);
        int chance = Math.Min(100, Account.SurpriseChance);
        View.ExploreText.Text = $"{chance}%";
        View.ExploreProgress.Find("Fill")!.Get<Image>()!.Fill = chance / 100f;
        View.Explore_Image.Get<Sway>()!.Enabled = chance >= 100;
    }

    void End(bool opened)
    {
        Close();
        if (opened) BattleResultSys.Instance.OpenSys(true);
        (Action<bool>? told, callback) = (callback, null);
        told?.Invoke(opened);
        if (opened) Notify.Event.Fire(GameMsgID.E_ChangeMap);
    }
}
