/*
 * Lists the rows of the TabMapCopyExpData table as cells beside a panel for the chosen map, where
 * the player can fight, sweep, or buy another try. AddFunction pairs cells with rows by position
 * and picks the first; Choose stores the pick in chosen, fills in what belongs to the map, and
 * calls RefreshUI for what changes with the account. The button handlers start from chosen but
 * copy what they need before they ask anything, because their callbacks may run later. RefreshUI
 * runs again after a payment and when a new day starts.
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

/// <summary>Copy maps, each with a boss that gives experience. A map that was won once can be swept.</summary>
public sealed class MapExpSys() : PageSys<MapExpSys, UIMapExpPageView>("uimap/uimapexppage")
{
    TabMapCopyExpData? chosen;

    protected override void AddFunction()
    {
        View.AddListeners(View.Close_Button, Sounds.Close, Close);
        View.AddListeners(View.ChallangeBtn, Sounds.Tap, Challenge);
        View.AddListeners(View.SaoDangBtn, Sounds.Tap, AskToSweep);
        View.AddListeners(View.BuyBtn, Sounds.Tap, AskToBuy);
        View.Question.Text = GameUtil.GetText(ModeTexts.CopyMapsExplained, CNetSys.HallTries, CNetSys.HallBuys);
        TabMapCopyExpData[] maps = [.. TableResMgr.All<TabMapCopyExpData>()];
        UIMapExpCellView[] signs = [.. View.MapLooper.AllBelow<UIMapExpCellView>()];
        // Goes by cells, not rows: with five cells and three maps, cells 3 and 4 are hidden, while
        // maps beyond the last cell are not listed.
        for (int i = 0; i < signs.Length; i++)
        {
            signs[i].Object.Active = i < maps.Length;
            if (i >= maps.Length) continue;
            // These locals belong to one pass of the loop, so each listener below keeps its own
            // cell and map; capturing i instead would give every listener its final value.
            UIMapExpCellView sign = signs[i];
            TabMapCopyExpData map = maps[i];
            sign.NameText.Text = TableResMgr.GetRecordById<ResMapData>(map.tab_data.map_id)?.data.name ?? "";
            sign.LevelText.Text = GameUtil.GetText(Words.Level, map.tab_data.level);
            sign.HeadIcon.Sprite = Assets.Sprite(map.map_path);
            sign.AddListeners(sign.Get<Button>()!, Sounds.Tap, () => Choose(signs, sign, map));
        }
        // Gives the handlers a map to work on from the start. The page needs at least one cell
        // whenever the table has rows.
        if (maps.Length > 0) Choose(signs, signs[0], maps[0]);
    }

    protected override void AddEventListener() => Listen(GameMsgID.E_OnlineNewDay, RefreshUI);

    void Choose(UIMapExpCellView[] signs, UIMapExpCellView sign, TabMapCopyExpData map)
    {
        chosen = map;
        foreach (UIMapExpCellView each in signs) each.ImageSelected.Active = each == sign;
        View.BossName.Text = GameUtil.GetMonsterName(map.tab_data.boss_id);
        View.HeadIconImg.Sprite = Assets.Sprite(map.map_path);
        // The label names differ from their use: ClearCostText shows the price of a sweep,
        // RefreshCostText that of another try.
        PriceTag.Show(View.ClearCostText, ECoinType.Diamond, map.tab_data.sweep_cost);
        PriceTag.Show(View.RefreshCostText, ECoinType.Diamond, map.tab_data.buy_cost);
        View.LockImg.Active = AccountMag.Level < map.tab_data.level;
        RefreshUI();
    }

    public void RefreshUI()
    {
        // The new-day event or a finished payment can call this while the page is not entered, and
        // an empty table leaves nothing chosen.
        if (!IsSysEnter || chosen == null) return;
        uint exp = Calculator.CalExpAttenuate(chosen.tab_data.exp, chosen.tab_data.map_id, Account.GetMinLvInTeam());
        View.DescText.Text = $"{chosen.exp_desc}\n{GameUtil.GetText(ModeTexts.CopyMapPays, exp, chosen.tab_data.gold)}\n"
            + GameUtil.GetText(ModeTexts.CopyMapTries, Coloured(Account.HallTriesLeft), CNetSys.HallTries, Coloured(Account.HallBuysLeft));
        View.Completed.Active = Account.IsCopyMapCompleted(chosen.tab_data.map_id);
        // A level equal to the map's is enough: level 30 enters a map of level 30, level 29 does
        // not.
        bool canEnter = AccountMag.Level >= chosen.tab_data.level && Account.HallTriesLeft > 0;
        View.ChallangeBtn.SetReady(canEnter);
        // Reads the flag set from the account just above, so Completed must be updated before this
        // line.
        View.SaoDangBtn.SetReady(canEnter && View.Completed.Active);
        // A try can be bought only after one was used: with all HallTries left the button is not
        // ready, however many buys remain.
        View.BuyBtn.SetReady(Account.HallTriesLeft < CNetSys.HallTries && Account.HallBuysLeft > 0);

        static string Coloured(int left) => GameUtil.ColorText($"{left}", left > 0);
    }

    /// <summary>True when the player has the level for the chosen map; otherwise tells which one it takes.</summary>
    bool CanEnterOrTell()
    {
        if (chosen == null) return false;
        if (AccountMag.Level >= chosen.tab_data.level) return true;
        MessageTipSys.ShowMessage(ModeTexts.CopyMapNeedsLevel, chosen.tab_data.level);
        return false;
    }

    void Challenge()
    {
        if (!CanEnterOrTell()) return;
        if (Account.HallTriesLeft == 0)
        {
            MessageTipSys.ShowMessage(RefusalTexts.NoChallengeLeft);
            return;
        }
        // Copied now, so that the callback enters this map even if chosen changes before the
        // player agrees to leave.
        uint map = chosen!.tab_data.map_id;
        MapSceneSys.Instance.AskToLeave(() =>
        {
            Account.AddExpCopyMapTimes();
            Account.SetCurrentChallangeCopyMapId(map);
            MapSceneSys.Instance.ChangeCopymap(map);
        });
    }

    void AskToSweep()
    {
        if (!CanEnterOrTell()) return;
        // The price asked and the sweep paid for both come from this local, so they stay the same
        // map while the question is open.
        ResMapCopyExpInfo map = chosen!.tab_data;
        if (Account.CheckSweepHall(map)) Ask(Questions.Sweep, map.sweep_cost, () => Account.SweepHall(map));
    }

    void AskToBuy()
    {
        if (chosen?.tab_data is { } map && CheckBuy()) Ask(Questions.BuyTry, map.buy_cost, () => Account.BuyHallTry(map));
    }

    public static bool CheckBuy() => Account.CheckBuyHallTry();

    /// <summary>Asks whether to pay a price in diamonds, and redraws the page after <paramref name="pay"/>.</summary>
    void Ask(int question, uint price, Action pay) => ConfirmWinSys.AskForDiamonds(question, price, () =>
    {
        // Must come before RefreshUI, which reads the tries and buys that the payment changes.
        pay();
        RefreshUI();
    });
}
