/*
 * Runs the tavern page, where heroes sit on seats, one is chosen, and he can be recruited or the
 * whole table exchanged for money. The account owns the list of guests; RefreshUI reads it into
 * guests, fills the seats and ends in Choose, which sets seatIndex and redraws the description,
 * prices and skills. Recruit and CallOthers first let the account decide, and refresh only when it
 * agrees. AddFunction has to fill seats before the first refresh, because everything after it
 * loops over them.
 */
using System.Numerics;

namespace Qelmarch.Game;

public sealed class UIPubView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!, BtnRefreshCoin = null!, BtnRefreshDiamond = null!, BtnGetGold = null!, BtnGet = null!;
    [Bind]
    public readonly Label Text_Refresh_Coin = null!, Text_Refresh_Diamond = null!, Text_Get_Gold = null!, Text_Get_Diamond = null!, SkillsOf = null!,
        Saying_Text = null!;
    [Bind] public readonly SceneObject Guests = null!, SkillPanel = null!, Saying = null!;
}

/// <summary>A hero at the tavern's table.</summary>
public sealed class UIPubItemView : BaseUIView
{
    [Bind] public readonly Image Half_Image = null!;
    [Bind] public readonly SceneObject CheckImg_Image = null!, Glow = null!, Met = null!;
    [Bind] public readonly Label Type_Text = null!, NickName_Text = null!, PlayerName_Text = null!;
    [Bind] public readonly StarLayoutHelper StartGroup = null!;
}

/// <summary>The tavern: five heroes who can be recruited today. For money the player draws five others.</summary>
public sealed class PubSys() : PageSys<PubSys, UIPubView>("uipub/uipub")
{
    /// <summary>Pixels from one hero to the next.</summary>
    const float SeatWidth = 260;
    /// <summary>Greatest distance of the description from the middle, in pixels.</summary>
    const float MaxAside = 455;

    /// <summary>Seconds in which the description, and the stamp on heroes who have joined, take their size.</summary>
    const float PopSeconds = .2f;

    UIPubItemView[] seats = [];
    /// <summary>Heroes on the seats, in their order.</summary>
    List<ResHeroData> guests = [];
    /// <summary>Index of the chosen seat. It stays the same when other heroes come.</summary>
    int seatIndex;

    /// <summary>Hero on the chosen seat; null when the tavern is empty.</summary>
    ResHeroData? Chosen => guests.ElementAtOrDefault(seatIndex);

    protected override void AddFunction()
    {
        seats = [.. View.Guests.AllBelow<UIPubItemView>()];
        for (int i = 0; i < seats.Length; i++)
        {
            // Each listener needs its own copy. The loop variable is shared, so with i itself
            // every tap would choose seats.Length, past the last seat.
            int index = i;
            View.AddListeners(seats[i].Get<Button>()!, Sounds.Tap, () => Choose(index));
        }
        View.AddListeners(View.Close_Button, Sounds.Close, static () => CGameRoot.SwitchStateSingleton(SystemEnum.Main));
        View.AddListeners(View.BtnRefreshDiamond, Sounds.Tap, () => CallOthers(ECoinType.Diamond));
        View.AddListeners(View.BtnRefreshCoin, Sounds.Tap, () => CallOthers(ECoinType.Gold));
        View.AddListeners(View.BtnGet, Sounds.Tap, () => Recruit(ECoinType.Diamond));
        View.AddListeners(View.BtnGetGold, Sounds.Tap, () => Recruit(ECoinType.Gold));
        RefreshUI();
    }

    protected override void AddEventListener() => Listen(GameMsgID.E_OnlineNewDay, RefreshUI);

    [Promised] public static bool HasStrangers => Account.HasStrangers;

    [Promised] public static List<ResHeroData> DrawOffer() => TavernGuests.Draw();

    void RefreshUI()
    {
        // Only an empty list is filled here, so opening the page again shows the guests the
        // account already holds.
        if (Account.GetPubList().Count == 0) Account.SetPubData(TavernGuests.Draw());
        // Ids without a hero in the tables drop out, so guests can be shorter than the account's
        // list. A seat index therefore counts in guests, not in that list.
        guests = [.. Account.GetPubList().Select(static id => TableResMgr.GetRecordById<ResHeroData>(id)).OfType<ResHeroData>()];
        PriceTag.Show(View.Text_Refresh_Diamond, ECoinType.Diamond, Account.GetPriceOfGuests(ECoinType.Diamond));
        PriceTag.Show(View.Text_Refresh_Coin, ECoinType.Gold, Account.GetPriceOfGuests(ECoinType.Gold));
        View.BtnRefreshDiamond.SetReady(Account.HasStrangers);
        View.BtnRefreshCoin.SetReady(Account.HasStrangers);
        for (int i = 0; i < seats.Length; i++)
        {
            seats[i].Object.Active = i < guests.Count;
            if (i < guests.Count) ShowGuest(seats[i], guests[i]);
        }
        // Runs even when the seat stays the same, since another hero may sit there now. With seat
        // 4 chosen and three guests left, the choice falls back to seat 0.
        Choose(seatIndex < guests.Count ? seatIndex : 0);
    }

    static void ShowGuest(UIPubItemView seat, ResHeroData hero)
    {
        bool hasJoined = Account.IsContainHero(hero.data.id);
        seat.Half_Image.Sprite = Assets.Sprite(TableResMgr.GetRecordById<ResItemData>(hero.data.id)!.halfBody_icon + (hasJoined ? "/happy" : ""));
        seat.NickName_Text.Text = hero.hero_title;
        seat.PlayerName_Text.Text = hero.hero_name;
        seat.Type_Text.Text = GameUtil.GetText(hero.hero_feature == FeatureEnum.E_Magic ? Words.InnerForce : Words.OuterForce);
        seat.StartGroup.BindDataSource((int)hero.data.star, HeroCellPresenter.StarsShown);
        // Met still shows what the last refresh left, so this must be read before the next line
        // overwrites it. That way the stamp falls once and not at every refresh. The comparison
        // belongs to the seat, not to the hero: a joined hero who takes an unstamped seat gets the
        // animation too.
        bool hasJustJoined = hasJoined && !seat.Met.Active;
        seat.Met.Active = hasJoined;
        if (!hasJustJoined) return;
        seat.Met.LocalScale = new(2.2f, 2.2f, 1);   // the stamp comes down on the seat
        seat.Met.Tween.ScaleTo(1, PopSeconds).With(Ease.OutBack);
    }

    /// <summary>Chooses a seat, and shows beside it what its hero is like.</summary>
    void Choose(int index)
    {
        // Must come before ShowChosen and the checks below, which find the hero through this
        // index.
        seatIndex = index;
        for (int i = 0; i < seats.Length; i++)
        {
            seats[i].CheckImg_Image.Active = i == index;
            seats[i].Glow.Active = i == index;
        }
        ShowChosen();
        View.Saying.Active = Chosen != null;
        if (Chosen is not { } hero) return;
        View.Saying_Text.Text = CNetSys.GetItemData(hero.data.id)!.item_desc;
        // Distance from the middle seat, using whole-number division. With five seats the middle
        // is 2: seat 1 gives -260, while seat 0 gives -520 and is clamped to -455, so that the
        // description stays near the middle.
        float aside = (index - TavernGuests.Seats / 2) * SeatWidth;
        Vector2 place = View.Saying.Rect!.AnchoredPosition;
        View.Saying.Rect.AnchoredPosition = place with { X = Math.Clamp(aside, -MaxAside, MaxAside) };
        // Set back on each choice, otherwise the description would already have its full size and
        // wouldn't pop up again.
        View.Saying.LocalScale = new(.6f);
        View.Saying.Tween.ScaleTo(1, PopSeconds).With(Ease.OutBack);
    }

    /// <summary>Shows the price and the skills of the chosen hero.</summary>
    void ShowChosen()
    {
        View.SkillPanel.Active = Chosen != null;
        // A price of 0 means that the hero can't be had for this coin, so its button disappears.
        // With no hero chosen the pattern fails as well, and both buttons are hidden.
        View.BtnGet.Object.Active = Chosen is { data.pub_diamond: > 0 };
        View.BtnGetGold.Object.Active = Chosen is { data.pub_gold: > 0 };
        if (Chosen is not { } hero) return;
        bool canJoin = !Account.IsContainHero(hero.data.id);
        View.BtnGet.SetReady(canJoin);
        View.BtnGetGold.SetReady(canJoin);
        PriceTag.Show(View.Text_Get_Diamond, ECoinType.Diamond, hero.data.pub_diamond);
        PriceTag.Show(View.Text_Get_Gold, ECoinType.Gold, hero.data.pub_gold);
        View.SkillsOf.Text = GameUtil.GetText(ModeTexts.SkillsOf, hero.hero_name);
        SkillLittleItemView[] cells = [.. View.SkillPanel.AllBelow<SkillLittleItemView>()];
        for (int i = 0; i < cells.Length; i++)
        {
            // Cells beyond the hero's skills get null, as do skills missing from the tables, and
            // are hidden. This also clears what a hero with more skills left behind.
            ResSkillData? skill = i < hero.skillList.Count ? TableResMgr.GetRecordById<ResSkillData>(hero.skillList[i]) : null;
            cells[i].Object.Active = skill != null;
            if (skill == null) continue;
            SkillCellPresenter.FillSkillCell(cells[i], skill);
            // The variable skill is declared inside the loop, so each cell opens its own.
            cells[i].AddListeners(cells[i].Get<Button>()!, Sounds.Tap, () => HeroSkillInfoSys.Open(null, skill));
        }
    }

    void Recruit(ECoinType coin)
    {
        // Without a chosen hero the account isn't asked at all. The hero is held in a local, so
        // the message and sound below are about him whatever the account's list holds by then.
        if (Chosen is not { } hero || !Account.InviteGuest(hero, coin)) return;
        MessageTipSys.ShowMessage(NoticeTexts.GuestRecruited, hero.hero_name);
        AudioManager.Instance.PlaySound(Sounds.Joins((int)hero.data.star));
        RefreshUI();
        // Comes after the refresh, which may have moved seatIndex back to 0; the sparks fly at the
        // seat chosen now.
        UICommonSys.Sparkle(seats[seatIndex].Object, new(90, 120), new(-100, 60), new(80, -30));
    }

    /// <summary>Draws five other heroes for gold or diamonds.</summary>
    void CallOthers(ECoinType coin)
    {
        // A refusal leaves the guests and the page as they are. RefreshUI takes the new heroes
        // from the account, so they must be stored there by the time this call returns.
        if (!Account.CallOtherGuests(coin)) return;
        Pointer.IgnoreSecondClick();
        RefreshUI();
        MessageTipSys.ShowMessage(NoticeTexts.GuestsChanged);
    }
}
