/*
 * Runs the page on which heroes practise over time and the player collects what they gathered.
 * AddFunction binds the buttons and seats, then Refresh redraws the page from the practices held
 * by the account, which is asked again by seat number each time. Tapping a free seat leads through
 * OpenPick, ChooseCandidate and StartPractice to a new practice; ending one goes through
 * OpenCollect and Collect. SysUpdate keeps times, gains and the open collect panel current in
 * between. The field chosen decides which practice the gain and pill controls refer to, while
 * ending belongs to the collect panel alone.
 */
namespace Qelmarch.Game;

public sealed class UIPracticePageView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!, MedicineBtn = null!, CloseSelHero_Button = null!, StartButton = null!;
    [Bind] public readonly Button CancelBtn = null!, OkBtn = null!, OkBtn2 = null!, Again_Button = null!;
    [Bind]
    public readonly Label NameText = null!, BaseRate_Text = null!, MedicineRate_Text = null!, AdsMoney_Text = null!, EarnMoney_Text = null!,
        Content_Label = null!;
    /// <summary>
    /// Whether UIGetExpPanel is active also steers the update loop: while it is, SysUpdate redraws
    /// its text from the practice being ended.
    /// </summary>
    [Bind] public readonly SceneObject DownPanelGrid = null!, HeroSelPanel = null!, UIGetExpPanel = null!, Hurry = null!;
    [Bind] public readonly ScrollViewLooper HeroScrollLooper = null!;
    /// <summary>
    /// The first three toggles stand for the entries of Hours in the same order, so the second one
    /// means 6 hours.
    /// </summary>
    [Bind] public readonly Toggle OneToggle = null!, TwoToggle = null!, ThreeToggle = null!, MedToggle = null!;
    [Bind] public readonly UIBagItemView Pill = null!, PillAtStart = null!;
}

/// <summary>One of the three places where a hero can practise.</summary>
public sealed class UIPracticeItemView : BaseUIView
{
    [Bind] public readonly Label ResetText = null!;
    /// <summary>
    /// ClickBtn shows on a free seat, EndBtn and AdsBtn while a practice runs, and CheckTextBtn
    /// once it is over.
    /// </summary>
    [Bind] public readonly Button ClickBtn = null!, CheckTextBtn = null!, EndBtn = null!, AdsBtn = null!, HeroPos = null!;
    [Bind] public readonly SceneObject Light = null!, Incense = null!;
    [Bind] public readonly Bystander Place = null!;
}

/// <summary>Cultivation: up to three heroes gather true qi for some hours, also while the game is closed.</summary>
public sealed class PracticeSys() : PageSys<PracticeSys, UIPracticePageView>("uipractice/uipracticepage")
{
    /// <summary>Minutes by which an advert shortens a practice.</summary>
    const int AdvertMinutes = 120;
    /// <summary>Hours that a practice can last.</summary>
    static readonly int[] Hours = [3, 6, 12];

    /// <summary>
    /// The index in this array is the seat number under which the account looks up a practice, so
    /// the order of the seats in the grid matters.
    /// </summary>
    UIPracticeItemView[] seats = [];
    /// <summary>Practice whose gain the page shows; null when no hero practises.</summary>
    PracticeOneCS? chosen;
    /// <summary>Practice that the player is asked to end; null before the first question.</summary>
    PracticeOneCS? ending;
    /// <summary>Seat for which the player chooses a hero.</summary>
    uint freeSeat;
    /// <summary>Heroes whom the player can choose.</summary>
    List<HeroEntry> candidates = [];
    /// <summary>Index of the chosen hero in <see cref="candidates"/>.</summary>
    int candidate;
    /// <summary>Index of the chosen time in <see cref="Hours"/>.</summary>
    int span;

    /// <summary>A toggle for each of <see cref="Hours"/>.</summary>
    Toggle[] Spans => [View.OneToggle, View.TwoToggle, View.ThreeToggle];

    protected override void AddFunction()
    {
        View.AddListeners(View.Close_Button, Sounds.Close, Close);
        View.AddListeners(View.MedicineBtn, Sounds.Tap, TakePill);
        View.AddListeners(View.CloseSelHero_Button, Sounds.Close, () => View.HeroSelPanel.Active = false);
        View.AddListeners(View.StartButton, Sounds.Tap, StartPractice);
        View.AddListeners(View.Again_Button, Sounds.HeroUp, () =>
        {
            // When the account refuses, the page stays as it is; otherwise the first practice in
            // the list becomes the chosen one, whichever was chosen before.
            if (!Account.PractiseOn()) return;
            chosen = Account.practiceCS.list.FirstOrDefault();
            Refresh();
        });
        View.AddListeners(View.CancelBtn, Sounds.Close, () => View.UIGetExpPanel.Active = false);
        View.AddListeners(View.OkBtn, Sounds.HeroUp, () => Collect(paid: false));
        View.AddListeners(View.OkBtn2, Sounds.HeroUp, () => Collect(paid: true));
        // The collect panel has to start hidden, because SysUpdate expects a practice in ending as
        // soon as it is active.
        View.HeroSelPanel.Active = View.UIGetExpPanel.Active = false;
        // Reads the candidates field when a cell is filled, not now, so OpenPick must replace the
        // list before it binds the scroller to it.
        View.HeroScrollLooper.onCellInit = (cell, i) => HeroCellPresenter.FillPlayerHeroCell(cell.Get<UIHeroCellView>(), candidates[i]);
        View.HeroScrollLooper.onCellSelected = static (cell, _, selected) => HeroCellPresenter.SetPlayerCellChecked(cell.Get<UIHeroCellView>(), selected);
        View.HeroScrollLooper.OnTap(ChooseCandidate);
        seats = [.. View.DownPanelGrid.AllBelow<UIPracticeItemView>()];
        for (int i = 0; i < seats.Length; i++) Bind(seats[i], (uint)i);
        chosen = Account.practiceCS.list.FirstOrDefault();
        Refresh();
    }

    protected override void AddEventListener() => Listen(GameMsgID.E_BagUpdate, Refresh);

    /// <summary>
    /// Wires one seat. The handlers keep only the seat number and look up its practice at each tap,
    /// so they stay right when the seat is emptied or taken by another hero.
    /// </summary>
    void Bind(UIPracticeItemView seat, uint pos)
    {
        View.AddListeners(seat.ClickBtn, Sounds.Tap, () => OpenPick(pos));
        View.AddListeners(seat.HeroPos, Sounds.Tap, () =>
        {
            if (Account.GetPracticeSlot(pos) is not { } slot) OpenPick(pos);
            else
            {
                chosen = slot;
                Refresh();
            }
        });
        View.AddListeners(seat.CheckTextBtn, Sounds.Tap, () => OpenCollect(Account.GetPracticeSlot(pos)));
        View.AddListeners(seat.EndBtn, Sounds.Tap, () => OpenCollect(Account.GetPracticeSlot(pos)));
        View.AddListeners(seat.AdsBtn, Sounds.Tap, () =>
        {
            if (Account.GetPracticeSlot(pos) is not { } slot) return;
            // Checked before the advert starts, so that nobody watches one for a practice that is
            // already over. The reward goes to the practice found at the tap.
            if (CNetSys.IsPracticeDone(slot)) MessageTipSys.ShowMessage(RefusalTexts.PracticeIsDone);
            else AdController.Instance.ShowPosAds(AdType.XiuLian, seat.AdsBtn, () => Account.ChangePracticeTime(slot, -AdvertMinutes));
        });
    }

    protected override void SysUpdate()
    {
        for (int i = 0; i < seats.Length; i++) ShowTime(seats[i], Account.GetPracticeSlot((uint)i));
        bool isAnyDone = Account.practiceCS.list.Exists(CNetSys.IsPracticeDone);
        View.Again_Button.Object.Active = isAnyDone;
        View.Hurry.Active = !isAnyDone;
        ShowGain();
        // OpenCollect sets ending before it activates the panel, which is why it can't be null
        // here.
        if (View.UIGetExpPanel.Active) ShowGathered(ending!);
        if (Account.IsPracticeAdsTimeOver) Account.PracticeAdsTimeReset();
    }

    void Refresh()
    {
        for (int i = 0; i < seats.Length; i++) ShowSeat(seats[i], Account.GetPracticeSlot((uint)i));
        var pills = new BagItem(CNetSys.PracticePill, Account.GetItemCount(CNetSys.PracticePill));
        ItemCellRenderer.FillItemCell(View.Pill, pills, showCountAlways: true, clickable: true);
        ItemCellRenderer.FillItemCell(View.PillAtStart, pills, showCountAlways: true);
        // Not ready without a chosen practice or when its pill is taken; TakePill tests both again
        // and tells the player the reason.
        View.MedicineBtn.SetReady(chosen is { isMed: false });
        ShowGain();
    }

    /// <param name="slot">Null for a free seat.</param>
    void ShowSeat(UIPracticeItemView seat, PracticeOneCS? slot)
    {
        seat.ClickBtn.Object.Active = slot == null;
        // The null test is needed: with no practice chosen, a free seat would otherwise equal
        // chosen and light up.
        seat.Light.Active = slot != null && slot == chosen;
        seat.Place.Show(slot?.heroId ?? 0);
        ShowTime(seat, slot);
    }

    static void ShowTime(UIPracticeItemView seat, PracticeOneCS? slot)
    {
        // A free seat counts as zero time left, so goesOn is false for it, and only the slot test
        // tells it from a finished practice.
        TimeSpan left = slot == null ? TimeSpan.Zero : CNetSys.GetPracticeLeft(slot);
        bool goesOn = left > TimeSpan.Zero;
        if (slot == null) seat.ResetText.Text = GameUtil.GetText(ModeTexts.SeatIsFree);
        else if (goesOn) seat.ResetText.Text = GameUtil.GetText(ModeTexts.PracticeLasts, $"{(int)left.TotalHours}:{left.Minutes:00}:{left.Seconds:00}");
        else seat.ResetText.Text = GameUtil.ColorText(GameUtil.GetText(ModeTexts.PracticeIsDone), ETextColor.Normal_Yellow);
        seat.AdsBtn.Object.Active = seat.EndBtn.Object.Active = seat.Incense.Active = goesOn;
        seat.CheckTextBtn.Object.Active = slot != null && !goesOn;
    }

    void ShowGain()
    {
        PracticeGain gain = chosen == null ? default : Account.GetPracticeGain(chosen);
        View.NameText.Text = chosen == null ? GameUtil.GetText(ModeTexts.NobodySits) : GameUtil.GetHeroName(chosen.heroId);
        View.BaseRate_Text.Text = chosen == null ? "0%" : $"{gain.Base}(100%)";
        View.MedicineRate_Text.Text = chosen == null ? "0%" : $"{gain.Medicine}({gain.MedicineRate}%)";
        View.AdsMoney_Text.Text = chosen == null ? "0" : "0(30%)";   // adverts shorten a practice and add nothing to it
        View.EarnMoney_Text.Text = $"{gain.Total}";
    }

    void TakePill()
    {
        // The checks run from the broadest to the narrowest, so the player sees one reason at a
        // time. The question keeps this slot, so the pill goes to it even if another practice is
        // chosen before the answer.
        if (chosen is not { } slot) MessageTipSys.ShowMessage(RefusalTexts.NobodyPractises);
        else if (slot.isMed) MessageTipSys.ShowMessage(RefusalTexts.PillIsTaken);
        else if (Account.GetItemCount(CNetSys.PracticePill) == 0) MessageTipSys.ShowMessage(MissingTexts.Item);
        else ConfirmWinSys.Ask(GameUtil.GetText(ModeTexts.AskToTakePill), () =>
        {
            if (Account.TakePracticePill(slot)) Refresh();
        });
    }

    /// <summary>Lets the player choose a hero for a seat.</summary>
    void OpenPick(uint pos)
    {
        freeSeat = pos;
        // Leaves out the main hero and those who already practise.
        candidates = MainPlayerSys.Instance.m_herosData.FindAll(static hero => !hero.IsMainHero && !Account.IsPracticeHero(hero.HeroId));
        if (candidates.Count == 0)
        {
            MessageTipSys.ShowMessage(RefusalTexts.NobodyIsIdle);
            return;
        }
        // Ticks the time that was used for the last start; the pill, in contrast, is unticked at
        // each opening.
        Spans[span].IsOn = true;
        View.HeroSelPanel.Active = true;
        View.MedToggle.IsOn = false;
        View.HeroScrollLooper.BindDataSource(candidates);
        // Index 0 exists, since an empty list has returned above.
        ChooseCandidate(0);
    }

    void ChooseCandidate(int index)
    {
        candidate = index;
        View.HeroScrollLooper.SelectCell(index);
    }

    void StartPractice()
    {
        // Gives null when the index lies outside the list, and then nothing starts.
        if (candidates.ElementAtOrDefault(candidate) is not { } hero) return;
        // FindIndex gives -1 when no toggle is on, which Math.Max turns into 0, the 3 hours.
        span = Math.Max(0, Array.FindIndex(Spans, static tick => tick.IsOn));
        View.HeroSelPanel.Active = false;
        // Starts at once unless a pill is wanted and none is left; then the player is asked
        // whether to go on without one.
        if (!View.MedToggle.IsOn || Account.GetItemCount(CNetSys.PracticePill) > 0) Begin(View.MedToggle.IsOn);
        else ConfirmWinSys.Ask(GameUtil.GetText(ModeTexts.AskWithoutPills), () => Begin(withPill: false));

        void Begin(bool withPill)
        {
            // The hero panel is already closed here, so after a refusal the player has to open the
            // seat again.
            if (!Account.StartPractice(freeSeat, hero.HeroId, Hours[span], withPill)) return;
            chosen = Account.GetPracticeSlot(freeSeat);
            Refresh();
        }
    }

    /// <summary>Asks whether to end a practice and take its true qi.</summary>
    void OpenCollect(PracticeOneCS? slot)
    {
        if (slot == null) return;
        ending = slot;
        ShowGathered(slot);
        View.UIGetExpPanel.Active = true;
    }

    /// <summary>Shows what the hero has gathered so far. Amount and price grow while the panel is open.</summary>
    void ShowGathered(PracticeOneCS slot)
    {
        PracticeGain gain = Account.GetPracticeGain(slot);
        View.Content_Label.Text = GameUtil.GetText(ModeTexts.PracticeGathered, GameUtil.GetHeroName(slot.heroId), gain.Total, gain.Base, gain.Medicine,
            PracticeGain.ShareOf(gain.Total), Wallet.Price(ECoinType.Gold, gain.GoldPrice));
    }

    /// <param name="paid">True when the player pays gold for a larger share.</param>
    void Collect(bool paid)
    {
        // After a refusal the panel stays open, so the player can still use the other button or
        // cancel.
        if (ending == null || !Account.CollectPractice(ending, paid)) return;
        View.UIGetExpPanel.Active = false;
        // Only a practice that was on show is replaced, by the first one left or by null when the
        // list is empty. Another chosen practice stays.
        if (chosen == ending) chosen = Account.practiceCS.list.FirstOrDefault();
        Refresh();
    }
}
