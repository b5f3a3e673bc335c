/*
 * Shows halls from the TabMapCopyExpData table and lets the player challenge or sweep the chosen
 * one, or buy another try, with diamonds as the price of the last two. AddFunction fills the cells
 * and calls Choose for the first hall; Choose sets chosen, which RefreshUI and the button handlers
 * depend on. Challenge and AskToSweep pass through MayEnter for the level, while AskToBuy asks
 * only CheckBuy. Payments go through Ask, which redraws the page afterwards.
 */
namespace Qelmarch.Game;

public sealed class UIMapExpPageView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!, ChallangeBtn = null!, SaoDangBtn = null!, BuyBtn = null!;
    [Bind] public readonly HelpBtn Question = null!;
    [Bind] public readonly SceneObject MapLooper = null!, Completed = null!, LockImg = null!;
    [Bind] public readonly Image HeadIconImg = null!;
    [Bind] public readonly Label BossName = null!, DescText = null!, ClearCostText = null!, RefreshCostText = null!;
}

public sealed class UIMapExpCellView : BaseUIView
{
    [Bind] public readonly Image HeadIcon = null!;
    [Bind] public readonly Label NameText = null!, LevelText = null!;
    [Bind] public readonly SceneObject ImageSelected = null!;
}

/// <summary>Halls with a boss that gives experience. A hall that was won once can be swept.</summary>
public sealed class MapExpSys() : PageSys<MapExpSys, UIMapExpPageView>("uimap/uimapexppage")
{
    /// <summary>
    /// Null until Choose has run, which does not happen while the table is empty; the methods that
    /// read it check for that first.
    /// </summary>
    TabMapCopyExpData? chosen;

    protected override void AddFunction()
    {
        View.AddListeners(View.Close_Button, Sounds.Close, Close);
        View.AddListeners(View.ChallangeBtn, Sounds.Tap, Challenge);
        View.AddListeners(View.SaoDangBtn, Sounds.Tap, AskToSweep);
        View.AddListeners(View.BuyBtn, Sounds.Tap, AskToBuy);
        View.Question.Text = GameUtil.GetText(ModeTexts.HallsExplained, CNetSys.HallTries, CNetSys.HallBuys);
        TabMapCopyExpData[] halls = [.. TableResMgr.All<TabMapCopyExpData>()];
        UIMapExpCellView[] signs = [.. View.MapLooper.AllBelow<UIMapExpCellView>()];
        // Cells without a hall are hidden, so a page with more cells than rows shows no blank
        // signs.
        for (int i = 0; i < signs.Length; i++)
        {
            signs[i].Object.Active = i < halls.Length;
            if (i >= halls.Length) continue;
            (UIMapExpCellView sign, TabMapCopyExpData hall) = (signs[i], halls[i]);
            sign.NameText.Text = TableResMgr.GetRecordById<ResMapData>(hall.tab_data.map_id)?.data.name ?? "";
            sign.LevelText.Text = $"{hall.tab_data.level}级";
            sign.HeadIcon.Sprite = Assets.Sprite(hall.map_path);
            // The sign and hall captured here are declared inside the loop, so each button chooses
            // its own hall. The whole array goes along because Choose must also unmark the other
            // signs.
            sign.AddListeners(sign.Get<Button>()!, Sounds.Tap, () => Choose(signs, sign, hall));
        }
        // Reads signs[0] without a check, so a table with rows needs a page with at least one
        // cell.
        if (halls.Length > 0) Choose(signs, signs[0], halls[0]);
    }

    protected override void AddEventListener() => Listen(GameMsgID.E_OnlineNewDay, RefreshUI);

    void Choose(UIMapExpCellView[] signs, UIMapExpCellView sign, TabMapCopyExpData hall)
    {
        chosen = hall;
        foreach (UIMapExpCellView one in signs) one.ImageSelected.Active = one == sign;
        View.BossName.Text = GameUtil.GetMonsterName(hall.tab_data.boss_id);
        View.HeadIconImg.Sprite = Assets.Sprite(hall.map_path);
        PriceTag.Show(View.ClearCostText, ECoinType.Diamond, hall.tab_data.sweep_cost);
        PriceTag.Show(View.RefreshCostText, ECoinType.Diamond, hall.tab_data.buy_cost);
        // Set only when a hall is chosen; RefreshUI leaves the lock as it is.
        View.LockImg.Active = AccountMag.Level < hall.tab_data.level;
        RefreshUI();
    }

    public void RefreshUI()
    {
        // Also reached from the new-day event and after a payment, when the page may no longer be
        // entered.
        if (!IsSysEnter || chosen == null) return;
        // The experience shown is not the table's plain value: it is worked out from the hall's
        // value, its map and the result of GetMinLvInTeam.
        uint exp = Calculator.CalExpAttenuate(chosen.tab_data.exp, chosen.tab_data.map_id, Account.GetMinLvInTeam());
        View.DescText.Text = $"{chosen.exp_desc}\n扫荡一趟：经验{exp}，铜钱{chosen.tab_data.gold}\n"
            + $"挑战次数:{Coloured(Account.HallTriesLeft)}/{CNetSys.HallTries}　当日剩余购买次数:{Coloured(Account.HallBuysLeft)}";
        View.Completed.Active = Account.IsCopyMapCompleted(chosen.tab_data.map_id);
        // Depends on the tries alone; the level is checked on the tap, where MayEnter can tell the
        // player which one is needed.
        View.ChallangeBtn.SetReady(Account.HallTriesLeft > 0);

        static string Coloured(int left) => GameUtil.ColorText($"{left}", left > 0);
    }

    bool MayEnter()
    {
        // Joins two cases: with no hall chosen it returns false without a message, and with a
        // sufficient level it returns true. Only a level that is too low goes on to the message.
        if (chosen == null || AccountMag.Level >= chosen.tab_data.level) return chosen != null;
        MessageTipSys.ShowMessage(ModeTexts.HallNeedsLevel, chosen.tab_data.level);
        return false;
    }

    void Challenge()
    {
        if (!MayEnter()) return;
        if (Account.HallTriesLeft == 0)
        {
            MessageTipSys.ShowMessage(RefusalTexts.NoChallengeLeft);
            return;
        }
        // Taken out of chosen before the question, so the hall recorded and the hall entered are
        // the same one even if the choice changes meanwhile.
        uint hall = chosen!.tab_data.map_id;
        MapSceneSys.Instance.AskToLeave(() =>
        {
            Account.AddExpCopyMapTimes();
            Account.SetCurrentChallangeCopyMapId(hall);
            MapSceneSys.Instance.ChangeCopymap(hall);
        });
    }

    void AskToSweep()
    {
        // The order matters: MayEnter rules out a null chosen before it is read, and "is var"
        // always matches and only names the row for the check, the price and the sweep.
        if (MayEnter() && chosen!.tab_data is var hall && Account.CheckSweepHall(hall)) Ask(Questions.Sweep, hall.sweep_cost, () => Account.SweepHall(hall));
    }

    void AskToBuy()
    {
        // Needs a chosen hall, because the price comes from its row, but not the level for it.
        if (chosen?.tab_data is { } hall && CheckBuy()) Ask(Questions.BuyTry, hall.buy_cost, () => Account.BuyHallTry(hall));
    }

    public static bool CheckBuy() => Account.CheckBuyHallTry();

    /// <summary>
    /// The redraw waits for the payment, so the tries and buys on the page are read after it.
    /// </summary>
    void Ask(int question, uint price, Action pay) => ConfirmWinSys.AskForDiamonds(question, price, () =>
    {
        pay();
        RefreshUI();
    });
}
