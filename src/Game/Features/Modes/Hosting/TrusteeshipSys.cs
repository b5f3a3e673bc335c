namespace Qelmarch.Game;

public sealed class UITrusteeshipPageView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!, StartBtn = null!, AddAdBtn = null!, TakeBtn = null!, RedueTimeBtn = null!;
    [Bind] public readonly SceneObject Tabs = null!, Cover = null!, Hint = null!;
    [Bind] public readonly Image Ground_Image = null!;
    [Bind] public readonly ScrollViewLooper Runs = null!;
    [Bind] public readonly Label TotalTime = null!, Tip = null!, Note = null!, OnText = null!, LeftTime = null!, HurryCost = null!;
}

/// <summary>A kind of run that somebody else can make.</summary>
public sealed class UIHostedRunView : BaseUIView
{
    [Bind] public readonly UIBagItemView Ticket = null!;
    [Bind] public readonly Label Name_Text = null!, Desc_Text = null!, Count_Text = null!;
    [Bind] public readonly AmountView Amount = null!;
    [Bind] public readonly SceneObject Flag = null!;
}

/// <summary>Somebody runs for the player: three kinds of errands, each with its own minutes of the day. It goes on while the game is closed.</summary>
public sealed class TrusteeshipSys() : PageSys<TrusteeshipSys, UITrusteeshipPageView>("uiwelfare/uitrusteeshippage")
{
    const int MinutesAMap = 10200, MinutesARun = 10208, MinutesLeft = 10203, Time = 10204, TowerSoFar = 10212, BossesCostMore = 10214, AskHurry = 10224;
    const uint LotsForBoss = 11027;
    static readonly AdType[] Adverts = [AdType.OfflineTreasure, AdType.OfflineEndlessTower, AdType.OfflineSecretMap];

    ETrusteeshipType kind = ETrusteeshipType.Treasure;
    HostedErrand[] errands = [];
    uint[] counts = [];

    static CNetSys Account => CNetSys.Instance;
    AdType Advert => Adverts[(int)kind - 1];

    protected override void AddFunction()
    {
        View.AddListeners(View.Close_Button, Sounds.Close, static () => CGameRoot.CloseOverlapState(SystemEnum.Trusteeship));
        View.AddListeners(View.StartBtn, Sounds.Tap, StartRuns);
        View.AddListeners(View.TakeBtn, Sounds.Gift, () => Account.EndHost(kind, static _ => CGameRoot.OverlapState(SystemEnum.Trusteeship)));
        View.AddListeners(View.RedueTimeBtn, Sounds.Tap, AskToHurry);
        View.AddListeners(View.AddAdBtn, Sounds.Tap, AskForMinutes);
        View.Runs.onCellInit = (cell, i) => Fill(cell.Get<UIHostedRunView>()!, i);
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
        // More minutes don't unmake what has been chosen so far.
        if (Account.IsHosting(kind) != View.Cover.Active) ShowTab(kind);
        else RefreshTotal();
        RefreshDots();
    });

    protected override void SysUpdate()
    {
        if (!Account.IsHosting(kind)) return;
        long left = Account.GetHostSecondsLeft(kind);
        View.LeftTime.Text = left > 0 ? $"{left / 3600}:{left / 60 % 60:00}:{left % 60:00}" : "跑完了！";
        View.TakeBtn.Object.Active = left == 0;
        View.RedueTimeBtn.Object.Active = left > 0;
    }

    void ShowTab(ETrusteeshipType next)
    {
        kind = next;
        errands = HostedErrand.Of(kind);
        counts = new uint[errands.Length];
        View.Ground_Image.Sprite = Assets.Sprite(kind == ETrusteeshipType.EndlessTower ? "scene/errand-tower" : "scene/errand-road");
        bool isOn = Account.IsHosting(kind);
        View.Cover.Active = isOn;
        View.Runs.Object.Active = !isOn;
        View.Hint.Active = !isOn && kind == ETrusteeshipType.Treasure;
        View.StartBtn.Object.Active = View.TotalTime.Object.Active = !isOn;
        View.HurryCost.Text = $"{GameUtil.GetControlValInt(Prices.HostingHaste)}";
        if (isOn) View.OnText.Text = "正在代跑\n" + string.Join('　', errands.Zip(Account.GetHostedRuns(kind)).Where(static run => run.Second > 0).Select(static run => $"{run.First.Name}{run.Second}趟"));
        else View.Runs.BindDataSource(errands);
        RefreshDots();
        RefreshTotal();
    }

    void RefreshDots()
    {
        foreach ((Toggle tab, ETrusteeshipType own) in View.Tabs.AllBelow<Toggle>().Zip(Enum.GetValues<ETrusteeshipType>())) tab.Object.Find("Red")!.Active = Account.CanTakeHost(own);
    }

    void RefreshTotal()
    {
        long minutes = Account.GetPlannedMinutes(kind, counts);
        View.TotalTime.Text = GameUtil.GetText(Time, minutes / 60, minutes % 60, 0);
        View.Tip.Text = GameUtil.GetText(MinutesLeft, Account.GetHostMinutes(kind));
        View.Note.Text = kind switch
        {
            ETrusteeshipType.EndlessTower => GameUtil.GetText(TowerSoFar, Account.roomCS.max_layer, Account.roomCS.max_key, Account.roomCS.total_key, Account.IsEL_free() ? 1 : 0),
            ETrusteeshipType.SecretMap => $"{GameUtil.GetText(BossesCostMore)}\n{GameUtil.GetItemName(AppHelper.SecretMapTicketWash)}：{LotsNeeded}/{Account.GetItemCount(AppHelper.SecretMapTicketWash)}",
            _ => "",
        };
        View.Note.Object.Parent!.Active = View.Note.Text != "";
    }

    long LotsNeeded => errands.Zip(counts).Where(static run => run.First.ToBoss).Sum(static run => run.Second) * GameUtil.GetControlValInt(LotsForBoss);

    void Fill(UIHostedRunView cell, int index)
    {
        HostedErrand errand = errands[index];
        ItemCellRenderer.FillItemCell(cell.Ticket, new BagItem(errand.Ticket, Account.GetItemCount(errand.Ticket)), showCountAlways: true, clickable: true);
        cell.Name_Text.Text = errand.Name;
        uint[] one = new uint[errands.Length];
        one[index] = 1;
        cell.Desc_Text.Text = GameUtil.GetText(kind == ETrusteeshipType.Treasure ? MinutesAMap : MinutesARun, Account.GetPlannedMinutes(kind, one));
        cell.Flag.Active = errand.IsOpen;
        cell.Count_Text.Text = $"{counts[index]}";
        cell.Amount.Show(counts[index], errand.Most, value => Change(cell, index, value));
    }

    /// <summary>Only as many as the minutes of the day allow.</summary>
    void Change(UIHostedRunView cell, int index, uint value)
    {
        uint before = counts[index];
        if (value == before) return;
        counts[index] = value;
        if (value > before && Account.GetPlannedMinutes(kind, counts) > Account.GetHostMinutes(kind))
        {
            counts[index] = before;
            MessageTipSys.ShowMessage(Because.TooManyMinutes);
            cell.Amount.Show(before, errands[index].Most, again => Change(cell, index, again));
        }
        cell.Count_Text.Text = $"{counts[index]}";
        RefreshTotal();
    }

    void StartRuns()
    {
        int closed = Array.FindIndex(errands, errand => !errand.IsOpen && counts[Array.IndexOf(errands, errand)] > 0);
        if (closed >= 0) MessageTipSys.ShowMessage(errands[closed].Refusal);
        else Account.StartHost(kind, counts);
    }

    void AskForMinutes()
    {
        if (Account.GetLastAdNum(Advert) > 0)
            AdController.Instance.ShowPosAds(Advert, View.AddAdBtn, () => Account.AddHostTime(kind, GameUtil.GetControlValInt(HostingMinutes.ByAdvert)));
        else ConfirmWinSys.OpenSys("", $"今天的告示看完了。花{GameUtil.GetControlValInt(Prices.HostingTime)}元宝，多要{GameUtil.GetControlValInt(HostingMinutes.Bought)}分钟？", "", () =>
        {
            ConfirmWinSys.Close();
            Account.BuyHostOneHour(kind);
        });
    }

    void AskToHurry() => ConfirmWinSys.OpenSys("", GameUtil.GetText(AskHurry), "", () =>
    {
        ConfirmWinSys.Close();
        Account.ReduceHostTime(kind);
    });
}
