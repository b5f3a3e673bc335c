using System.Numerics;

namespace Qelmarch.Game;

public sealed class UIPubView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!, BtnRefreshCoin = null!, BtnRefreshDiamond = null!, BtnGetGold = null!, BtnGet = null!;
    [Bind] public readonly Label Text_Refresh_Coin = null!, Text_Refresh_Diamond = null!, Text_Get_Gold = null!, Text_Get_Diamond = null!, SkillsOf = null!,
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

    /// <summary>Hero on the chosen seat; null when the tavern is empty.</summary>
    ResHeroData? chosen;
    /// <summary>Index of the chosen seat. It stays the same when other heroes come.</summary>
    int seatIndex;

    protected override void AddFunction()
    {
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
        if (Account.GetPubList().Count == 0) Account.SetPubData(TavernGuests.Draw());
        List<ResHeroData> offer = [.. Account.GetPubList().Select(static id => TableResMgr.GetRecordById<ResHeroData>(id)).OfType<ResHeroData>()];
        PriceTag.Show(View.Text_Refresh_Diamond, ECoinType.Diamond, Account.GetPriceOfGuests(ECoinType.Diamond));
        PriceTag.Show(View.Text_Refresh_Coin, ECoinType.Gold, Account.GetPriceOfGuests(ECoinType.Gold));
        UIPubItemView[] seats = [.. View.Guests.AllBelow<UIPubItemView>()];
        for (int i = 0; i < seats.Length; i++)
        {
            seats[i].Object.Active = i < offer.Count;
            if (i < offer.Count) ShowGuest(seats[i], offer[i]);
        }
        Choose(offer.ElementAtOrDefault(seatIndex) ?? offer.FirstOrDefault());

        void ShowGuest(UIPubItemView seat, ResHeroData hero)
        {
            bool hasJoined = Account.IsContainHero(hero.data.id);
            seat.Half_Image.Sprite = Assets.Sprite(TableResMgr.GetRecordById<ResItemData>(hero.data.id)!.halfBody_icon + (hasJoined ? "/happy" : ""));
            seat.NickName_Text.Text = hero.hero_title;
            seat.PlayerName_Text.Text = hero.hero_name;
            seat.Type_Text.Text = GameUtil.GetText(hero.hero_feature == FeatureEnum.E_Magic ? Words.InnerForce : Words.OuterForce);
            seat.StartGroup.BindDataSource((int)hero.data.star, HeroCellPresenter.StarsShown);
            bool hasJustJoined = hasJoined && !seat.Met.Active;
            seat.Met.Active = hasJoined;
            if (hasJustJoined) Stamp(seat.Met);
            seat.AddListeners(seat.Get<Button>()!, Sounds.Tap, () => Choose(hero));
        }

        // Lets the stamp for heroes who have joined come down on the seat.
        static void Stamp(SceneObject met)
        {
            met.LocalScale = new(2.2f, 2.2f, 1);
            met.Tween.ScaleTo(1, .2f).With(Ease.OutBack);
        }

        void Choose(ResHeroData? hero)
        {
            chosen = hero;
            seatIndex = hero == null ? 0 : offer.IndexOf(hero);
            for (int i = 0; i < offer.Count && i < seats.Length; i++) seats[i].CheckImg_Image.Active = seats[i].Glow.Active = offer[i] == hero;
            ShowChosen();
            View.Saying.Active = hero != null;
            if (hero == null) return;
            View.Saying_Text.Text = CNetSys.GetItemData(hero.data.id)!.item_desc;
            float aside = (seatIndex - TavernGuests.Seats / 2) * SeatWidth;
            Vector2 place = View.Saying.Rect!.AnchoredPosition;
            View.Saying.Rect.AnchoredPosition = place with { X = Math.Clamp(aside, -MaxAside, MaxAside) };
            View.Saying.LocalScale = new(.6f);
            View.Saying.Tween.ScaleTo(1, .2f).With(Ease.OutBack);
        }
    }

    void ShowChosen()
    {
        View.SkillPanel.Active = chosen != null;
        View.BtnGet.Object.Active = chosen is { data.pub_diamond: > 0 };
        View.BtnGetGold.Object.Active = chosen is { data.pub_gold: > 0 };
        if (chosen == null) return;
        foreach (Button get in (Button[])[View.BtnGet, View.BtnGetGold]) get.SetReady(!Account.IsContainHero(chosen.data.id));
        PriceTag.Show(View.Text_Get_Diamond, ECoinType.Diamond, chosen.data.pub_diamond);
        PriceTag.Show(View.Text_Get_Gold, ECoinType.Gold, chosen.data.pub_gold);
        View.SkillsOf.Text = GameUtil.GetText(ModeTexts.SkillsOf, chosen.hero_name);
        SkillLittleItemView[] cells = [.. View.SkillPanel.AllBelow<SkillLittleItemView>()];
        for (int i = 0; i < cells.Length; i++)
        {
            ResSkillData? skill = i < chosen.skillList.Count ? TableResMgr.GetRecordById<ResSkillData>(chosen.skillList[i]) : null;
            cells[i].Object.Active = skill != null;
            if (skill == null) continue;
            SkillCellPresenter.FillSkillCell(cells[i], skill);
            cells[i].AddListeners(cells[i].Get<Button>()!, Sounds.Tap, () => HeroSkillInfoSys.Open(null, skill));
        }
    }

    void Recruit(ECoinType coin)
    {
        if (chosen is not { } hero || !Account.InviteGuest(hero, coin)) return;
        MessageTipSys.ShowMessage(NoticeTexts.GuestRecruited, hero.hero_name);
        AudioManager.Instance.PlaySound(Sounds.Joins((int)hero.data.star));
        RefreshUI();
        if (View.Guests.AllBelow<UIPubItemView>().FirstOrDefault(static seat => seat.Glow.Active) is { } guest)
            UICommonSys.Sparkle(guest.Object, new(90, 120), new(-100, 60), new(80, -30));
    }

    /// <summary>Draws five other heroes for gold or diamonds.</summary>
    void CallOthers(ECoinType coin)
    {
        if (!Account.CallOtherGuests(coin)) return;
        RefreshUI();
        MessageTipSys.ShowMessage(NoticeTexts.GuestsChanged);
    }
}
