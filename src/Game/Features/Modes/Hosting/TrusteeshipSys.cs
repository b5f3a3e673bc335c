namespace Qelmarch.Game;

/// <summary>Hosted runs: treasure maps, endless tower or secret maps are walked for the player, also while the game is closed.</summary>
public sealed class TrusteeshipSys() : PageSys<TrusteeshipSys, UITrusteeshipPageView>("uiwelfare/uitrusteeshippage")
{
    /// <summary>Seconds until the same refusal is shown again.</summary>
    const double RefusalSeconds = 1;
    static readonly AdType[] Adverts = [AdType.OfflineTreasure, AdType.OfflineEndlessTower, AdType.OfflineSecretMap];

    ETrusteeshipType kind = ETrusteeshipType.Treasure;
    HostedRunOffer[] offers = [];
    uint[] counts = [];
    UIHostedGateView[] gates = [];
    int gate, back;
    double toldFull;

    AdType Advert => Adverts[(int)kind - 1];
    UIHostedPanelView Panel => View.PanelOf(kind);

    [Promised] public static void OpenSys() => CGameRoot.OverlapState(SystemEnum.Trusteeship);

    /// <summary>Buys minutes for the runs that the page shows.</summary>
    [Promised] public void BuyHostOneHour()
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
            int own = i;
            gates[i].Get<Toggle>()!.IsOn = i == gate;
            View.AddListeners(gates[i].Get<Toggle>()!, on => { if (on) ShowGate(own); });
        }
        View.AddListeners(View.ToBoss, _ => ShowRuns());
        foreach (UIHostedPanelView panel in (UIHostedPanelView[])[View.Treasure, View.Tower, View.Secret])
            View.AddListeners(panel.Cover, Sounds.Tap, static () => MessageTipSys.ShowMessage(RefusalTexts.RunsAreBooked));
        kind = ETrusteeshipType.Treasure;
        Toggle[] tabs = [.. View.Tabs.AllBelow<Toggle>()];
        for (int i = 0; i < tabs.Length; i++)
        {
            var own = (ETrusteeshipType)(i + 1);
            tabs[i].IsOn = own == kind;
            View.AddListeners(tabs[i], on => { if (on) ShowTab(own); });
        }
        ShowTab(kind);
    }

    protected override void AddEventListener() => Listen(CNetMsgID.E_Host_OfflineUpdate, () =>
    {
        // Chosen runs stay when only minutes or tickets have changed.
        if (Account.IsHosting(kind) != Panel.Cover.Object.Active) ShowTab(kind);
        else ShowRuns();
        RefreshDots();
    });

    protected override void SysUpdate()
    {
        if (Account.IsHosting(kind)) ShowLeft();
        if (CountBack() == back) return;
        if (Account.CanTakeHost(kind)) ShowTab(kind);
        else RefreshDots();
    }

    public override bool HasRedDot => CountBack() > 0;

    /// <summary>Number of finished runs whose rewards wait to be taken.</summary>
    public static int CountBack()
    {
        int count = 0;
        for (var kind = ETrusteeshipType.Treasure; kind <= ETrusteeshipType.SecretMap; kind++) if (Account.CanTakeHost(kind)) count++;
        return count;
    }

    void ShowTab(ETrusteeshipType next)
    {
        kind = next;
        offers = HostedRunOffer.Of(kind);
        counts = new uint[offers.Length];
        gates[0].Get<Toggle>()!.IsOn = View.Usual.IsOn = true;
        foreach (ETrusteeshipType each in Enum.GetValues<ETrusteeshipType>()) View.PanelOf(each).Object.Active = each == kind;
        (bool isOn, bool isBack) = (Account.IsHosting(kind), Account.CanTakeHost(kind));
        Panel.Cover.Object.Active = isOn;
        if (Panel.Waits is { } waits) waits.Active = !isOn || isBack;
        if (Panel.Runs is { } runner) runner.Active = isOn && !isBack;
        View.StartBtn.Object.Active = !isOn;
        View.TakeBtn.Object.Active = View.RedueTimeBtn.Object.Active = false;
        PriceTag.Show(View.HurryCost, ECoinType.Diamond, GameUtil.GetControlValInt(PriceValues.HostingHaste));
        if (isOn)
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

    void ShowRuns()
    {
        UIHostedRunView[] cells = [.. Panel.Object.AllBelow<UIHostedRunView>()];
        for (int i = 0; i < cells.Length; i++) Fill(cells[i], kind == ETrusteeshipType.SecretMap ? 2 * gate + (View.ToBoss.IsOn ? 1 : 0) : i);
        RefreshTotal();
    }

    void RefreshDots()
    {
        back = CountBack();
        foreach ((Toggle tab, ETrusteeshipType own) in View.Tabs.AllBelow<Toggle>().Zip(Enum.GetValues<ETrusteeshipType>()))
            tab.Object.Find("Red")!.Active = Account.CanTakeHost(own);
    }

    void RefreshTotal()
    {
        if (Account.IsHosting(kind)) ShowLeft();
        else ShowPlanned();
        View.StartBtn.SetReady(Array.Exists(counts, static count => count > 0));
        View.Tip.Text = GameUtil.GetText(ModeTexts.MinutesLeft, Account.GetHostMinutes(kind));
        if (kind == ETrusteeshipType.EndlessTower && Account.roomCS is var tower)
            Panel.Note!.Text = GameUtil.GetText(ModeTexts.EndlessTowerSoFar, tower.max_layer, tower.max_key, tower.total_key, Account.IsEL_free() ? 1 : 0);
        if (kind == ETrusteeshipType.SecretMap) RefreshGates();
    }

    void ShowLeft()
    {
        long left = Account.GetHostSecondsLeft(kind);
        // Two digits each, so that the text keeps its width while it counts down.
        string time = GameUtil.GetText(ModeTexts.TimeToGo, $"{left / 3600:00}", $"{left / 60 % 60:00}", $"{left % 60:00}");
        View.TotalTime.Text = GameUtil.ColorText(time, ETextColor.Normal_Yellow);
        View.TakeBtn.Object.Active = left == 0;
        View.RedueTimeBtn.Object.Active = left > 0;
    }

    void ShowPlanned()
    {
        long minutes = Account.GetPlannedMinutes(kind, counts);
        View.TotalTime.Text = GameUtil.GetText(ModeTexts.TimeToGo, minutes / 60, minutes % 60, 0);
    }

    /// <summary>Shows the chosen runs through each secret map, and the tickets that runs to its leader need.</summary>
    void RefreshGates()
    {
        for (int i = 0; i < gates.Length; i++)
        {
            UIHostedGateView view = gates[i];
            view.Name_Text.Text = offers[2 * i].Name;
            view.Chosen_Text.Text = GameUtil.GetText(ModeTexts.RunsChosen, counts[2 * i], counts[2 * i + 1]);
            (view.Completed.Active, view.Completed_Boss.Active) = (offers[2 * i].IsOpen, offers[2 * i + 1].IsOpen);
            (view.Shut.Active, view.Open_Gate.Active) = (i != gate, i == gate);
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
        uint[] one = new uint[offers.Length];
        one[index] = 1;
        int each = kind == ETrusteeshipType.Treasure ? ModeTexts.MinutesAMap : ModeTexts.MinutesARun;
        cell.Desc_Text.Text = GameUtil.GetText(each, Account.GetPlannedMinutes(kind, one));
        cell.Flag.Active = offer.IsOpen;
        cell.Count_Text.Text = $"{counts[index]}";
        cell.Amount.EmptyText = MissingTexts.Item;
        cell.Amount.Show(counts[index], offer.Most, value => Change(cell, index, value));
        cell.Amount.Object.Active = !Account.IsHosting(kind);
    }

    /// <summary>Lowers the number to what the day's minutes allow.</summary>
    void Change(UIHostedRunView cell, int index, uint value)
    {
        counts[index] = value;
        bool isTooMany = Overdrawn > 0;
        while (Overdrawn > 0 && counts[index] > 0) counts[index]--;
        if (isTooMany)
        {
            if (Clock.SinceStart - toldFull > RefusalSeconds) MessageTipSys.ShowMessage(RefusalTexts.TooManyMinutes);
            toldFull = Clock.SinceStart;
            cell.Amount.Show(counts[index], offers[index].Most, again => Change(cell, index, again));
        }
        cell.Count_Text.Text = $"{counts[index]}";
        RefreshTotal();
    }

    long Overdrawn => Account.GetPlannedMinutes(kind, counts) - Account.GetHostMinutes(kind);

    void StartRuns()
    {
        HostedRunOffer? closed = offers.Where((offer, i) => !offer.IsOpen && counts[i] > 0).FirstOrDefault();
        if (Account.GetItemCount(AppHelper.SecretMapTicketWash) < HostedRun.BossTicketsFor(kind, counts)) MessageTipSys.ShowMessage(MissingTexts.BossTickets);
        else if (closed != null) MessageTipSys.ShowMessage(closed.Refusal);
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

    void AskForMinutes()
    {
        ETrusteeshipType asked = kind;
        if (Account.GetLastAdNum(Advert) > 0)
            AdController.Instance.ShowPosAds(Advert, View.AddAdBtn, () => Account.AddHostTime(asked, GameUtil.GetControlValInt(HostingMinutes.ByAdvert)));
        else AskToBuyTime(asked);
    }

    internal static void AskToBuyTime(ETrusteeshipType kind)
    {
        (int price, int minutes) = (GameUtil.GetControlValInt(PriceValues.HostingTime), GameUtil.GetControlValInt(HostingMinutes.Bought));
        ConfirmWinSys.Ask(GameUtil.GetText(Questions.BuyHostingTime, price, minutes), () => Account.BuyHostOneHour(kind));
    }

    void AskToHurry() => ConfirmWinSys.Ask(GameUtil.GetText(ModeTexts.AskToHurry), () => Account.ReduceHostTime(kind));
}
