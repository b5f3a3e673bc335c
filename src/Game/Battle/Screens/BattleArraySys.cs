using System.Numerics;

namespace Qelmarch.Game;

/// <summary>
/// Who fights, and where he stands: somebody from the list and a place, in either order, or two places. While a team for the battleground
/// is picked, it is that team. Every change counts at once.
/// </summary>
public sealed partial class BattleArraySys() : PageSys<BattleArraySys, UIBattleArrayView>("uibattlearray/uibattlearray")
{
    public const int TeamLimit = 5;
    const int RosterLimit = 10;
    /// <summary>How much higher two lines about a hero stand over a third one; how much lower than the window the list of heroes is, and the field.</summary>
    const float Raised = 10, BesideField = 108, AboveTabs = 178, BelowRoster = 168;

    List<HeroEntry> heroList = [];
    HeroEntry? pickedHero;
    /// <summary>What waits for them on the main line: who is good against it comes first, also while it is a secret why.</summary>
    WardBearer? ahead;
    string words = "";
    /// <summary>It is no secret what helps.</summary>
    bool isOpen;
    /// <summary>Something may have come of what they need: looked into once a frame, as the whole bag is tried on.</summary>
    bool isHelpStale;
    /// <summary>Whom the page has opened with. He looks picked: a free place is meant for him, as long as nobody else is thought of.</summary>
    HeroEntry? suggested;
    /// <summary>Whoever has chosen the place first often taps it once more: that mustn't offer it to the next one. -1: another tap has come since.</summary>
    int filled = -1;
    /// <summary>Where he has tapped it once more: with another place it changes, and nothing from the list goes there.</summary>
    int regarded = -1;

    /// <summary>The page of heroes lies below, and its tabs over this one.</summary>
    static bool IsAmongHeroes => CGameRoot.SystemIsOn(SystemEnum.MainHeroInfo);
    static bool IsHeroPick => CGameRoot.SystemIsOn(SystemEnum.BattleGroundHeroPick);

    int SelectedStation { get => View.Board.Chosen; set => View.Board.Chosen = value; }

    protected override void AddFunction()
    {
        View.AddListeners(View.Back_Obj, Sounds.Close, Close);
        View.AddListeners(View.Team_Button, Sounds.Tap, () =>
        {
            WholeTeam.Grow();
            isHelpStale = true;
        });
        View.Team.Rect!.SizeDelta = View.Team.Rect.SizeDelta with { Y = IsAmongHeroes ? -AboveTabs : -BesideField };
        View.Looper.onCellClick = (_, index) => TapHero(index);
        View.Looper.onCellInit = (cell, index) =>
        {
            CarriedFace face = cell.Object.GetOrAdd<CarriedFace>();
            face.Face = Assets.Sprite(heroList[index].ItemData.head_icon);
            face.Dropped = at => Drop(heroList.ElementAtOrDefault(index), View.Board.StationAt(at));
            UIHeroCellView view = cell.Get<UIHeroCellView>()!;
            view.Ward_Image!.Sprite = View.AheadSign.Sprite;
            string? use = ahead?.UseOf(heroList[index]), more = null;
            view.Ward_Image.Object.Active = use != null;
            if (use != null && ahead!.FindWeakSpot() != null)
            {
                HeroCellPresenter.ShowKnack(view, heroList[index], use);
                more = GameUtil.ColorText($"精神{heroList[index].Price}", ETextColor.Normal_Yellow);
            }
            else if (use != null) more = GameUtil.ColorText($"{use}，治得了{ahead!.Who.pronoun}", ETextColor.Normal_Yellow);
            else if (ahead?.TroubleWith(heroList[index]) is { } trouble) more = GameUtil.ColorText(trouble, ETextColor.Normal_Red);
            else if (!IsHeroPick && !IsInTeam(heroList[index]) && Team.Count == TeamLimit) more = Promise(view, heroList[index]);
            view.Use_Text!.Text = more ?? "";
            view.Lines!.Rect!.AnchoredPosition = new(0, string.IsNullOrEmpty(more) ? 0 : Raised);
            view.Hands_Text!.Text = HandsBy(heroList[index]);
        };
        View.Board.Tapped = TapStation;
        HeroEntry? held = null;
        View.Board.Hand.Grasped = at =>
        {
            held = HeroAt(View.Board.StationAt(at));
            View.Board.Hand.Face = held == null ? null : Assets.Sprite(held.ItemData.head_icon);
        };
        View.Board.Hand.Dropped = at => Drop(held, View.Board.StationAt(at));
        BindSkills();
        View.Help.Text = Explained;
        Unpick();
        View.HandsNote.Rect!.Resize(View.HandsNote.Rect.Size with { X = IsHeroPick ? BesideWayIn : WholeBar });
        // The roster of the run lies over the upper edge.
        View.Formation.Rect!.SizeDelta = View.Formation.Rect.SizeDelta with { Y = IsHeroPick ? -BelowRoster : -BesideField };
        View.Board.ShowGround(CGameRoot.SystemIsOn(SystemEnum.HeroIsland) ? HeroIslandSys.Shore : MapSceneSys.Instance.mapid);
        MainPlayerSys.Instance.SortOwnedHeroes();
        ShowAhead();
        heroList = MainPlayerSys.Instance.m_herosData;
        related = null;   // somebody may have learnt something since
        FindRelays();
        heroList = [.. heroList.OrderBy(static hero => Account.GetHeroDefeatState(hero.HeroId))
            .ThenBy(hero => IsInTeam(hero) ? 0 : ahead?.UseOf(hero) != null ? 1 : hero.IsFarBehind ? 4 : HandsBy(hero) != "" ? 2 : 3)
            .ThenByDescending(static hero => IsInTeam(hero) ? 0 : hero.Record!.level)];
        View.Looper.BindDataSource(heroList);
        PlaceTeam();
        ShowTeamButton();
        ExplainHands();
        if (IsAmongHeroes) Regard(heroList.FindIndex(static hero => hero.HeroId == HeroInfoSys.Instance.Wanted));
    }

    protected override void AddEventListener()
    {
        Listen(GameMsgID.E_HeroUpdate, Redraw);
        Listen(GameMsgID.E_Guide_2002, () => TapHero(1));
        Listen(GameMsgID.E_Guide_2003, () => TapStation(4));
        Listen(GameMsgID.E_Guide_2004, () => TapStation(4));
        Listen(GameMsgID.E_Guide_2005, () => TapStation(7));
        Listen(GameMsgID.E_Guide_2006, Close);
    }

    protected override void SysUpdate()
    {
        if (isHelpStale) ShowTeamButton();
    }

    protected override void SysLeave()
    {
        View.Board.Clear();
        pickedHero = suggested = null;
        base.SysLeave();
    }

    public override void Close()
    {
        if (!IsHeroPick && TeamLimit - Team.Count is > 0 and var free && heroList.Count > Team.Count) MessageTipSys.ShowMessage($"队里还空着{free}个位子。");
        if (IsAmongHeroes)
        {
            CGameRoot.SwitchStateSingleton(SystemEnum.Main);
            return;
        }
        base.Close();
        if (IsHeroPick) CGameRoot.SwitchStateSingleton(SystemEnum.EnemyArray);
    }

    /// <summary>The list keeps its order while the page is open: whoever was tapped must not jump away.</summary>
    void Redraw()
    {
        FindRelays();
        View.Looper.RefreshList(heroList);
        PlaceTeam();
    }

    void PlaceTeam()
    {
        foreach (HeroEntry hero in heroList)
            if (IsInTeam(hero)) View.Board.Put(hero.HeroId, Account.GetHeroStation(hero.HeroId));
            else View.Board.Remove(hero.HeroId);
        ShowHands();
        ShowStruck();
        isHelpStale = true;
    }

    /// <summary>Whoever comes because of the dot needn't look for what it means.</summary>
    void ShowTeamButton()
    {
        isHelpStale = false;
        View.Team_Button.Object.Active = !IsHeroPick && WholeTeam.IsWorthIt;
        View.Team_Button.SetReady(WholeTeam.IsWorthIt);
    }

    /// <summary>In the fog those who have fought there lie over its usual place.</summary>
    const float UnderRoster = 32;
    Vector2? usualNote;

    /// <summary>Nobody has to lose first to learn whom to bring.</summary>
    void ShowAhead()
    {
        (WardBearer? bearer, words, isOpen) = Ward.Ahead ?? default;
        words ??= "";
        View.Ahead.Active = bearer != null;
        ahead = bearer;
        if (bearer == null) return;
        RectPlace note = View.Ahead.Rect!;
        note.AnchoredPosition = (usualNote ??= note.AnchoredPosition) - new Vector2(0, IsHeroPick ? UnderRoster : 0);
        View.AheadSign.Sprite = Ward.PictureOf(bearer.Ward.Sign);
    }

    /// <summary>Whom one needs, until he is there.</summary>
    string Counsel(WardBearer bearer)
    {
        if (!isOpen) return words;
        if (Team.Find(bearer.IsHelpedBy) is { } able)
            return words + GameUtil.ColorText($"{able.HeroData.hero_name}会{bearer.TrickOf(able)!.Word}，正好。", ETextColor.Normal_Green);
        if (bearer.Forces is { } forces) return words + GameUtil.ColorText($"练{forces}的齐了，正好。", ETextColor.Normal_Green);
        return bearer.Tricks.Select(static knack => GameUtil.ColorText(knack.Word, ETextColor.Normal_Yellow)).ToArray() switch
        {
            [] => words,
            [var only] => $"{words}最怕会{only}的，带一位去。",
            var several => $"{words}会{string.Join('、', several)}的，都行。",
        };
    }

    /// <summary>Where the next one will strike, until only one stands there.</summary>
    void ShowStruck()
    {
        int[] struck = [];
        if (ahead is { Ward.Answer: WardAnswer.Spread })
        {
            bool isExpected = ahead.IsExpected;
            if (!isExpected) struck = [.. ahead.Threatened([.. Team.Select(static hero => Account.GetHeroStation(hero.HeroId))])];
            View.AheadText.Text = isExpected ? GameUtil.ColorText($"就这么站。{ahead.Who.hero_name}要扑空了。", ETextColor.Normal_Green) : words;
        }
        else if (ahead != null) View.AheadText.Text = Counsel(ahead);
        View.Board.ShowStruck(struck);
        ShowDepth();
    }

    /// <summary>What would be new by him counts more than numbers, which are much alike.</summary>
    string Promise(UIHeroCellView view, HeroEntry guest)
    {
        Understudy? one = Understudy.Find(guest);
        if (Understudy.NewsOf(guest) is { } news)
        {
            HeroCellPresenter.ShowKnack(view, guest, news);
            return one is { IsWeighty: true } ? $"没人会，{one.Much}" : "队里没人会";
        }
        return Teamwork.Partners(guest, Team).FirstOrDefault() is { } partner ? $"跟{partner.HeroData.hero_name}搭手" : one?.Difference ?? "";
    }

    static bool IsInTeam(HeroEntry hero) => Account.GetHeroBattleState(hero.HeroId);
    HeroEntry? HeroAt(int station) => heroList.Find(hero => IsInTeam(hero) && Account.GetHeroStation(hero.HeroId) == station);

    void TapHero(int index)
    {
        if (heroList.ElementAtOrDefault(index) is not { } hero) return;
        AudioManager.Instance.PlaySound(Sounds.Tap);
        int station = SelectedStation;
        filled = regarded = -1;
        if (Account.GetHeroDefeatState(hero.HeroId)) MessageTipSys.ShowMessage(FightTexts.LiesDown);
        else if (IsInTeam(hero) && pickedHero is { } guest) SendTo(Account.GetHeroStation(hero.HeroId), guest);
        else if (IsInTeam(hero))
        {
            Unpick();
            Remove(hero);
        }
        else if (hero == pickedHero && hero != suggested) Unpick();
        else
        {
            Pick(hero, index);
            if (station >= 0) SendTo(station, hero);
        }
    }

    /// <summary>Carried there by hand.</summary>
    void Drop(HeroEntry? hero, int station)
    {
        if (hero == null || station < 0) return;
        Unpick();
        if (Account.GetHeroDefeatState(hero.HeroId)) MessageTipSys.ShowMessage(FightTexts.LiesDown);
        else if (!IsInTeam(hero)) SendTo(station, hero);
        else if (Account.GetHeroStation(hero.HeroId) is var from && from != station) Exchange(from, station);
    }

    void TapStation(int station)
    {
        AudioManager.Instance.PlaySound(Sounds.Tap);
        int from = SelectedStation < 0 ? regarded : SelectedStation;
        HeroEntry? meant = pickedHero ?? (HeroAt(station) == null ? suggested : null);
        bool isAgain = station == filled;
        (suggested, filled, regarded) = (null, -1, isAgain ? station : -1);
        if (meant != null) SendTo(station, meant);
        else if (isAgain) ShowSkills(HeroAt(station));
        else if (from == station) Unpick();
        else if (from < 0 || HeroAt(from) == null && HeroAt(station) == null)
        {
            SelectedStation = station;
            ShowSkills(HeroAt(station));
        }
        else
        {
            Unpick();
            Exchange(from, station);
        }
    }

    void Pick(HeroEntry hero, int index)
    {
        AudioManager.Instance.PlaySound(Sounds.LiftedUp);
        (pickedHero, suggested) = (hero, null);
        View.Looper.SelectCell(index);
        ShowSkills(hero);
    }

    /// <summary>Somebody new is shown at once, however long the list is.</summary>
    void Regard(int index)
    {
        if (index < 0) return;
        View.Looper.Reveal(index);
        HeroEntry hero = heroList[index];
        if (Team.Count == TeamLimit && !IsInTeam(hero)) return;   // a tap on somebody else is about him, and sends nobody home
        View.Looper.SelectCell(index);
        ShowSkills(hero);
        suggested = IsInTeam(hero) || Account.GetHeroDefeatState(hero.HeroId) ? null : hero;
    }

    void Unpick()
    {
        (pickedHero, suggested, SelectedStation) = (null, null, -1);
        View.Looper.SelectCell(-1);
        ShowSkills(null);
    }
}
