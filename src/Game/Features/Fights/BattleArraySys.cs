using System.Numerics;

namespace Qelmarch.Game;

/// <summary>
/// Page of the line-up: places heroes on the nine stations. In the battleground it changes the roster of the run.
/// Every change is saved at once.
/// </summary>
public sealed partial class BattleArraySys() : PageSys<BattleArraySys, UIBattleArrayView>("uibattlearray/uibattlearray")
{
    public const int TeamLimit = BattleField.TeamLimit;
    /// <summary>Companion whom the guide places: 邓三更.</summary>
    [Ref(typeof(ResHeroInfo))] const uint GuidedHero = 20021;
    /// <summary>Heroes that the battleground's roster can hold.</summary>
    const int RosterLimit = 10;
    /// <summary>Height of the window that the hero list and the field leave free, in interface units.</summary>
    const float UsualGap = 108;
    /// <summary>Height that the hero list leaves free when the tabs of the heroes' page are below it, in interface units.</summary>
    const float TabsGap = 178;
    /// <summary>Height that the field leaves free when the battleground's roster is above it, in interface units.</summary>
    const float RosterGap = 168;

    /// <summary>Heroes in the order of the list: the line-up as it was when the page opened, then the others by level, stars and id.</summary>
    List<HeroEntry> heroList = [];
    /// <summary>Hero of the list who was tapped, and goes to the next station that is tapped; null for none.</summary>
    HeroEntry? pickedHero;

    /// <summary>True when the page is a tab of the heroes' page.</summary>
    static bool IsAmongHeroes => CGameRoot.SystemIsOn(SystemEnum.MainHeroInfo);
    static bool IsHeroPick => CGameRoot.SystemIsOn(SystemEnum.BattleGroundHeroPick);

    /// <summary>Station that was tapped first; -1 when there is none.</summary>
    int SelectedStation { get => View.Board.Chosen; set => View.Board.Chosen = value; }

    protected override void AddFunction()
    {
        if (Account.IsInBattleGround) HeroPickSys.BringUsualTeam();
        View.AddListeners(View.Back_Obj, Sounds.Close, Close);
        View.Team.Rect!.SizeDelta = View.Team.Rect.SizeDelta with { Y = IsAmongHeroes ? -TabsGap : -UsualGap };
        View.Formation.Rect!.SizeDelta = View.Formation.Rect.SizeDelta with { Y = IsHeroPick ? -RosterGap : -UsualGap };
        View.Looper.TakesArrows = false;   // a tap sends heroes into the fight, or home
        View.Looper.onCellClick = (_, index) => TapHero(index);
        View.Looper.onCellInit = (cell, index) =>
        {
            CarriedFace face = cell.Object.GetOrAdd<CarriedFace>();
            face.Face = Assets.Sprite(heroList[index].ItemData.head_icon);
            face.Dropped = at => Drop(heroList.ElementAtOrDefault(index), View.Board.StationAt(at));
        };
        View.Board.Tapped = TapStation;
        BindHand(View.Board.Hand);
        BindSkills();
        View.Help.Text = GameUtil.GetText(FightTexts.LineUpExplained);
        Unpick();
        View.Board.ShowGround(CGameRoot.SystemIsOn(SystemEnum.HeroIsland) ? IslandFight.Shore : MapSceneSys.Instance.mapid);
        // The guide lights the first hero below the line-up.
        uint guided = HeroInfoSys.Instance.guidID == 0 ? 0 : GuidedHero;
        heroList =
        [
            .. from hero in MainPlayerSys.Instance.m_herosData
               let record = hero.Record!
               let fights = IsInTeam(hero)
               orderby fights descending, hero.HeroId == guided descending, record.level descending,
                   fights ? 0 : record.star descending, fights ? 0 : Account.heroDataCS.heros.IndexOf(record) descending
               select hero,
        ];
        View.Looper.BindDataSource(heroList);
        PlaceTeam();
    }

    /// <summary>Lets heroes be dragged from one station to another.</summary>
    void BindHand(CarriedFace hand)
    {
        HeroEntry? held = null;
        hand.Grasped = at =>
        {
            held = HeroAt(View.Board.StationAt(at));
            hand.Face = held == null ? null : Assets.Sprite(held.ItemData.head_icon);
        };
        hand.Dropped = at => Drop(held, View.Board.StationAt(at));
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

    protected override void SysLeave()
    {
        if (View.Exists()) View.Board.Clear();
        pickedHero = null;
        base.SysLeave();
    }

    public override void Close()
    {
        if (IsAmongHeroes)
        {
            CGameRoot.SwitchStateSingleton(SystemEnum.Main);
            return;
        }
        base.Close();
        if (IsHeroPick) CGameRoot.SwitchStateSingleton(SystemEnum.EnemyArray);
    }

    /// <summary>Keeps the order of the list, so that a hero who was tapped stays under the pointer.</summary>
    void Redraw()
    {
        View.Looper.RefreshList(heroList);
        PlaceTeam();
    }

    void PlaceTeam()
    {
        foreach (HeroEntry hero in heroList)
            if (IsInTeam(hero)) View.Board.Put(hero.HeroId, Account.GetHeroStation(hero.HeroId));
            else View.Board.Remove(hero.HeroId);
    }

    static bool IsInTeam(HeroEntry hero) => Account.GetHeroBattleState(hero.HeroId);
    HeroEntry? HeroAt(int station) => heroList.Find(hero => IsInTeam(hero) && Account.GetHeroStation(hero.HeroId) == station);

    void TapHero(int index)
    {
        if (heroList.ElementAtOrDefault(index) is not { } hero) return;
        AudioManager.Instance.PlaySound(Sounds.Tap);
        int station = SelectedStation;
        if (Account.GetHeroDefeatState(hero.HeroId)) MessageTipSys.ShowMessage(FightTexts.LiesDown);
        else if (IsInTeam(hero))
        {
            Unpick();
            Remove(hero);
        }
        else if (hero == pickedHero) Unpick();
        else
        {
            Pick(hero, index);
            if (station >= 0) SendTo(station, hero);
        }
    }

    /// <summary>Ends a drag from the list or from a station.</summary>
    /// <param name="station">-1 when the hero was dropped beside the stations.</param>
    void Drop(HeroEntry? hero, int station)
    {
        if (hero == null || station < 0) return;
        Unpick();
        if (Account.GetHeroDefeatState(hero.HeroId)) MessageTipSys.ShowMessage(FightTexts.LiesDown);
        else if (!IsInTeam(hero)) SendTo(station, hero);
        else
        {
            int from = Account.GetHeroStation(hero.HeroId);
            if (from != station) Exchange(from, station);
        }
    }

    /// <summary>Sends the picked hero to the station. Without one, the first tap selects a station, and the second exchanges the heroes of both.</summary>
    /// <param name="station">-1 for a tap beside the stations.</param>
    void TapStation(int station)
    {
        AudioManager.Instance.PlaySound(Sounds.Tap);
        int from = SelectedStation;
        if (pickedHero is { } hero)
        {
            if (station >= 0) SendTo(station, hero);
        }
        else if (from == station || station < 0) Unpick();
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
        pickedHero = hero;
        View.Looper.SelectCell(index);
        ShowSkills(hero);
    }

    void Unpick()
    {
        pickedHero = null;
        SelectedStation = -1;
        View.Looper.SelectCell(-1);
        ShowSkills(null);
    }
}
