namespace Qelmarch.Game;

/// <summary>Hosted runs: treasure maps, endless tower or secret maps are walked for the player, also while the game is closed.</summary>
public sealed class TrusteeshipSys() : PageSys<TrusteeshipSys, UITrusteeshipPageView>("uiwelfare/uitrusteeshippage")
{
    /// <summary>Seconds until the same refusal is shown again.</summary>
    const double RefusalSeconds = 1;
    static readonly AdType[] Adverts = [AdType.OfflineTreasure, AdType.OfflineEndlessTower, AdType.OfflineSecretMap];

    /// <summary>Kind of runs on the open tab.</summary>
    ETrusteeshipType kind = ETrusteeshipType.Treasure;
    /// <summary>Runs that the tab offers. For each secret map there is the usual run, then the one to its boss.</summary>
    HostedRunOffer[] offers = [];
    /// <summary>Chosen number of runs for each of <see cref="offers"/>.</summary>
    uint[] counts = [];
    UIHostedGateView[] gates = [];
    /// <summary>Index of the chosen secret map.</summary>
    int gate;
    /// <summary>Result of <see cref="CountBack"/> when the red dots were drawn last.</summary>
    int shownBack;
    /// <summary>Second of the game at which the player was told last that the minutes are used up.</summary>
    double refusedAt;

    AdType Advert => Adverts[(int)kind - 1];
    UIHostedPanelView Panel => View.PanelOf(kind);

    [Promised] public static void OpenSys() => CGameRoot.OverlapState(SystemEnum.Trusteeship);

    /// <summary>Buys minutes for the runs that the page shows.</summary>
    [Promised]
    public void BuyHostOneHour()
    {
        if (IsSysEnter) Account.BuyHostOneHour(kind);
    }

    protected override void AddFunction()
    {
        View.AddListeners(View.Close_Button, Sounds.Close, Close);
        View.AddListeners(View.StartBtn, Sounds.Tap, StartRuns);
        View.AddListeners(View.TakeBtn, Sounds.Gift, TakeRewards);
        View.AddListeners(View.RedueTimeBtn, Sounds.Tap, AskToHurry);
        View.AddListeners(View.AddAdBtn, Sounds.Tap, AskForMinutes);
        gates = [.. View.Gates.AllBelow<UIHostedGateView>()];
        for (int i = 0; i < gates.Length; i++)
        {
            int index = i;
            Toggle toggle = gates[i].Get<Toggle>()!;
            toggle.IsOn = i == gate;
            View.AddListeners(toggle, on => { if (on) ShowGate(index); });
        }
        View.AddListeners(View.ToBoss, _ => ShowRuns());
        foreach (UIHostedPanelView panel in (UIHostedPanelView[])[View.Treasure, View.Tower, View.Secret])
            View.AddListeners(panel.Cover, Sounds.Tap, static () => MessageTipSys.ShowMessage(RefusalTexts.RunsAreBooked));
        kind = ETrusteeshipType.Treasure;
        Toggle[] tabs = [.. View.Tabs.AllBelow<Toggle>()];
        for (int i = 0; i < tabs.Length; i++)
        {
            var tabKind = (ETrusteeshipType)(i + 1);
            tabs[i].IsOn = tabKind == kind;
            View.AddListeners(tabs[i], on => { if (on) ShowTab(tabKind); });
        }
        ShowTab(kind);
    }

    protected override void AddEventListener() => Listen(CNetMsgID.E_Host_OfflineUpdate, () =>
    {
        // The player's choice stays when only minutes or tickets have changed.
        if (Account.IsHosting(kind) != Panel.Cover.Object.Active) ShowTab(kind);
        else ShowRuns();
        RefreshDots();
    });

    protected override void SysUpdate()
    {
        if (Account.IsHosting(kind)) ShowLeft();
        if (CountBack() == shownBack) return;
        if (Account.CanTakeHost(kind)) ShowTab(kind);
        else RefreshDots();
    }

    public override bool HasRedDot => CountBack() > 0;

    /// <summary>Number of kinds whose runs are over and whose rewards wait for the player.</summary>
    public static int CountBack()
    {
        int count = 0;
        // A plain loop: the main page asks in each frame, and must not allocate memory while the game is idle.
        for (var each = ETrusteeshipType.Treasure; each <= ETrusteeshipType.SecretMap; each++)
            if (Account.CanTakeHost(each)) count++;
        return count;
    }

    /// <summary>Opens a tab anew: no runs are chosen, and the first secret map is shown.</summary>
    void ShowTab(ETrusteeshipType next)
    {
        kind = next;
        offers = HostedRunOffer.Of(kind);
        counts = new uint[offers.Length];
        View.Usual.IsOn = true;
        gates[0].Get<Toggle>()!.IsOn = true;
        foreach (ETrusteeshipType each in Enum.GetValues<ETrusteeshipType>()) View.PanelOf(each).Object.Active = each == kind;
        bool isBooked = Account.IsHosting(kind);
        bool isBack = Account.CanTakeHost(kind);
        Panel.Cover.Object.Active = isBooked;
        if (Panel.Waits is { } waits) waits.Active = !isBooked || isBack;
        if (Panel.Runs is { } runner) runner.Active = isBooked && !isBack;
        View.StartBtn.Object.Active = !isBooked;
        View.TakeBtn.Object.Active = View.RedueTimeBtn.Object.Active = false;
        PriceTag.Show(View.HurryCost, ECoinType.Diamond, GameUtil.GetControlValInt(PriceValues.HostingHaste));
        if (isBooked)
        {
            IEnumerable<string> runs = offers.Zip(Account.GetHostedRuns(kind)).Where(static run => run.Second > 0)
                .Select(static run => GameUtil.GetText(ModeTexts.SoManyRuns, run.First.Name, run.Second));
            Panel.OnText.Text = $"{GameUtil.GetText(isBack ? ModeTexts.RunsAreOver : ModeTexts.RunsGoOn)}\n{string.Join('　', runs)}";
        }
        ShowRuns();
        RefreshDots();
    }

    void ShowGate(int next)
    {
        gate = next;
        ShowRuns();
    }

    /// <summary>Shows the runs of the tab with their numbers; of secret maps, only the chosen run.</summary>
    void ShowRuns()
    {
        UIHostedRunView[] cells = [.. Panel.Object.AllBelow<UIHostedRunView>()];
        if (kind == ETrusteeshipType.SecretMap) Fill(cells[0], 2 * gate + (View.ToBoss.IsOn ? 1 : 0));
        else
        {
            for (int i = 0; i < cells.Length; i++) Fill(cells[i], i);
        }
        RefreshTotal();
    }

    void RefreshDots()
    {
        shownBack = CountBack();
        foreach ((Toggle tab, ETrusteeshipType tabKind) in View.Tabs.AllBelow<Toggle>().Zip(Enum.GetValues<ETrusteeshipType>()))
            tab.Object.Find("Red")!.Active = Account.CanTakeHost(tabKind);
    }

    void RefreshTotal()
    {
        if (Account.IsHosting(kind)) ShowLeft();
        else ShowPlanned();
        View.StartBtn.SetReady(Array.Exists(counts, static count => count > 0) && ClosedChoice == null);
        View.Tip.Text = GameUtil.GetText(ModeTexts.MinutesLeft, Account.GetHostMinutes(kind));
        if (kind == ETrusteeshipType.EndlessTower)
        {
            EndlessTowerCS tower = Account.roomCS;
            Panel.Note!.Text = GameUtil.GetText(ModeTexts.EndlessTowerSoFar, tower.max_layer, tower.max_key, tower.total_key, Account.IsEL_free() ? 1 : 0);
        }
        if (kind == ETrusteeshipType.SecretMap) RefreshGates();
    }

    /// <summary>Shows how long the booked runs still take.</summary>
    void ShowLeft()
    {
        long left = Account.GetHostSecondsLeft(kind);
        // Two digits each, so that the text keeps its width while it counts down.
        string time = GameUtil.GetText(ModeTexts.TimeToGo, $"{left / 3600:00}", $"{left / 60 % 60:00}", $"{left % 60:00}");
        View.TotalTime.Text = GameUtil.ColorText(time, ETextColor.Normal_Yellow);
        View.TakeBtn.Object.Active = left == 0;
        View.RedueTimeBtn.Object.Active = left > 0;
    }

    /// <summary>Shows how long the chosen runs would take.</summary>
    void ShowPlanned()
    {
        long minutes = Account.GetPlannedMinutes(kind, counts);
        View.TotalTime.Text = GameUtil.GetText(ModeTexts.TimeToGo, minutes / 60, minutes % 60, 0);
    }

    /// <summary>Shows the chosen runs through each secret map, and the tickets that runs to its boss need.</summary>
    void RefreshGates()
    {
        for (int i = 0; i < gates.Length; i++)
        {
            UIHostedGateView view = gates[i];
            int usual = 2 * i, toBoss = 2 * i + 1;
            view.Name_Text.Text = offers[usual].Name;
            view.Chosen_Text.Text = GameUtil.GetText(ModeTexts.RunsChosen, counts[usual], counts[toBoss]);
            view.Completed.Active = offers[usual].IsOpen;
            view.Completed_Boss.Active = offers[toBoss].IsOpen;
            view.Shut.Active = i != gate;
            view.Open_Gate.Active = i == gate;
            view.Plate.Sprite = Assets.Sprite(i == gate ? "kit/row-on" : "kit/row");
        }
        Panel.Note!.Text = GameUtil.GetText(View.ToBoss.IsOn ? ModeTexts.BossesCostMore : ModeTexts.OneKey);
        View.Lots.Object.Active = View.ToBoss.IsOn;
        ItemCellRenderer.FillCostCell(View.Lots, AppHelper.SecretMapTicketWash, (ulong)HostedRun.BossTicketsFor(kind, counts));
    }

    void Fill(UIHostedRunView cell, int index)
    {
        HostedRunOffer offer = offers[index];
        uint ticket = offer.Run.Ticket;
        ItemCellRenderer.FillItemCell(cell.Ticket, new BagItem(ticket, Account.GetItemCount(ticket)), showCountAlways: true, clickable: true);
        cell.Name_Text.Text = offer.Name;
        uint[] oneRun = new uint[offers.Length];
        oneRun[index] = 1;
        int text = kind == ETrusteeshipType.Treasure ? ModeTexts.MinutesAMap : ModeTexts.MinutesARun;
        cell.Desc_Text.Text = GameUtil.GetText(text, Account.GetPlannedMinutes(kind, oneRun));
        cell.Flag.Active = offer.IsOpen;
        cell.Count_Text.Text = $"{counts[index]}";
        cell.Amount.EmptyText = MissingTexts.Item;
        cell.Amount.Show(counts[index], offer.MostRuns, value => ChangeCount(cell, index, value));
        cell.Amount.Object.Active = !Account.IsHosting(kind);
    }

    /// <summary>Sets the number of a run, but at most to what the minutes of the day allow.</summary>
    void ChangeCount(UIHostedRunView cell, int index, uint value)
    {
        counts[index] = value;
        bool isTooMany = MissingMinutes > 0;
        while (MissingMinutes > 0 && counts[index] > 0) counts[index]--;
        if (isTooMany)
        {
            if (Clock.SinceStart - refusedAt > RefusalSeconds) MessageTipSys.ShowMessage(RefusalTexts.TooManyMinutes);
            refusedAt = Clock.SinceStart;
            cell.Amount.Show(counts[index], offers[index].MostRuns, next => ChangeCount(cell, index, next));
        }
        cell.Count_Text.Text = $"{counts[index]}";
        RefreshTotal();
    }

    /// <summary>Minutes that the chosen runs take beyond those that are left; 0 or less when there are enough.</summary>
    long MissingMinutes => Account.GetPlannedMinutes(kind, counts) - Account.GetHostMinutes(kind);

    /// <summary>First chosen run whose map the player hasn't won yet; null when all chosen runs can start.</summary>
    HostedRunOffer? ClosedChoice => offers.Where((offer, i) => !offer.IsOpen && counts[i] > 0).FirstOrDefault();

    void StartRuns()
    {
        if (Account.GetItemCount(AppHelper.SecretMapTicketWash) < HostedRun.BossTicketsFor(kind, counts)) MessageTipSys.ShowMessage(MissingTexts.BossTickets);
        else if (ClosedChoice is { } closed) MessageTipSys.ShowMessage(closed.Refusal);
        else Account.StartHost(kind, counts);
    }

    /// <summary>Shows the rewards, and then this tab again.</summary>
    void TakeRewards()
    {
        int tab = (int)kind - 1;
        Account.EndHost(kind, _ =>
        {
            CGameRoot.OverlapState(SystemEnum.Trusteeship);
            if (IsSysEnter) View.Tabs.AllBelow<Toggle>().ElementAt(tab).IsOn = true;
        });
    }

    /// <summary>Gives minutes for an advert, or sells them when there are no adverts left.</summary>
    void AskForMinutes()
    {
        ETrusteeshipType asked = kind;
        if (Account.GetLastAdNum(Advert) > 0)
            AdController.Instance.ShowPosAds(Advert, View.AddAdBtn, () => Account.AddHostTime(asked, GameUtil.GetControlValInt(HostingMinutes.ByAdvert)));
        else AskToBuyTime(asked);
    }

    internal static void AskToBuyTime(ETrusteeshipType kind)
    {
        int price = GameUtil.GetControlValInt(PriceValues.HostingTime);
        int minutes = GameUtil.GetControlValInt(HostingMinutes.Bought);
        ConfirmWinSys.Ask(GameUtil.GetText(Questions.BuyHostingTime, price, minutes), () => Account.BuyHostOneHour(kind));
    }

    void AskToHurry() => ConfirmWinSys.Ask(GameUtil.GetText(ModeTexts.AskToHurry), () => Account.ReduceHostTime(kind));
}
