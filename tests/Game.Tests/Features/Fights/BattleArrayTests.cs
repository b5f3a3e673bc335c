/*
 * Drives the line-up page through its own handlers and reads the outcome from the account. The
 * constructor owns six extra heroes, puts the main hero on station 1 and opens the page, so each
 * test starts from "20000@1". Tests then tap heroes in the list with TapHero and stations with
 * Board.Tapped, in either order, and compare Team, a text of id@station pairs. Other tests send
 * real pointer input, drag through Board.Hand, fire guide events or resize the window.
 */
using System.Numerics;
using Qelmarch.Game.Tests.Account;

namespace Qelmarch.Game.Tests.Features.Fights;

/// <summary>The line-up page.</summary>
public sealed class BattleArrayTests : AccountFixture
{
    const uint Third = 20009, Fourth = 20033, Fifth = 20048, Sixth = 20010;

    /// <summary>
    /// Looked up at each use, because the battleground test closes the page and opens it again.
    /// </summary>
    FormationBoard Board => UIManager.Instance.uiRoot.GetBelow<FormationBoard>()!;

    public BattleArrayTests()
    {
        // Must precede the opening of the page: CellOf throws for a hero without a cell in the
        // list.
        foreach (uint id in (uint[])[Companion, Star, Third, Fourth, Fifth, Sixth]) Account.AddHeroOne(id);
        Account.ChangeHeroStation(CNetSys.MainHero, 1, true);
        CGameRoot.OverlapState(SystemEnum.BattleArray);
        Game.Run(.1);
    }

    [Fact]
    public void Heroes_are_placed_moved_exchanged_and_removed_by_taps()
    {
        TapHero(Companion);
        Board.Tapped!(4);
        Assert.Equal("20000@1 20001@4", Team());

        Board.Tapped!(7);   // the station first, then the hero
        TapHero(Star);
        Assert.Equal("20000@1 20001@4 20006@7", Team());

        // Two taken stations change places: 20001 goes from 4 to 7 and 20006 from 7 to 4.
        Board.Tapped!(4);
        Board.Tapped!(7);
        Assert.Equal("20000@1 20001@7 20006@4", Team());

        Board.Tapped!(0);   // picks another free station
        Board.Tapped!(2);
        // Station 2 has replaced 0 as the chosen one, so the hero tapped on 4 moves to 2.
        Board.Tapped!(4);
        Assert.Equal("20000@1 20001@7 20006@2", Team());

        // A tap in the list on a hero who is already placed takes that hero off the board.
        TapHero(Star);
        TapHero(CNetSys.MainHero);   // the main hero can't be removed
        Assert.Equal("20000@1 20001@7", Team());

        TapHero(Star);
        Board.Tapped!(5);
        Board.Tapped!(5);   // picks the new hero, who then changes places with another
        Board.Tapped!(7);
        Assert.Equal("20000@1 20001@5 20006@7", Team());

        // Leaves a hero chosen but not placed while the keys are pressed.
        TapHero(Third);
        foreach (Key key in (Key[])[Key.Up, Key.Down, Key.Up, Key.Up])
        {
            Input.Press(new(key));
            Game.Run(.05);
        }
        Assert.Equal("20000@1 20001@5 20006@7", Team());   // arrow keys remove no hero
    }

    [Fact]
    public void Taps_beside_the_stations_unselect_a_station()
    {
        Board.Tapped!(1);
        Vector2 corner = Board.Object.CameraOf()!.ToScreen(Board.Object.ToWorld(Board.Object.Rect!.High - new Vector2(8)));
        // Makes sure that the point hits no station; otherwise the click would test something
        // else.
        Assert.Equal(-1, Board.StationAt(corner));
        Input.Button(0, true, corner);
        Game.Run(.05);
        Input.Button(0, false, corner);
        Game.Run(.05);
        Assert.Equal(-1, Board.Chosen);
    }

    [Fact]
    public void The_guide_places_a_hero_at_the_station_that_it_shows()
    {
        Notify.Event.Fire(GameMsgID.E_Guide_2002);
        Notify.Event.Fire(GameMsgID.E_Guide_2003);
        // The station is the last part of func, after the final slash. Team sorts by id, so the
        // guided hero stands behind main hero 20000 and ends the text.
        string place = TableResMgr.GetRecordById<TabGuideData>(2003)!.tab_data.func.Split('/')[^1];
        Assert.EndsWith($"@{place}", Team());
    }

    [Fact]
    public void A_sixth_hero_replaces_any_hero_but_the_main_one()
    {
        // With the main hero these four make five, the full line-up.
        foreach ((uint id, int station) in ((uint, int)[])[(Companion, 0), (Star, 2), (Third, 3), (Fourth, 4)])
        {
            TapHero(id);
            Board.Tapped!(station);
        }
        string full = Team();
        TapHero(Fifth);
        // A free station doesn't help: a sixth hero may only take the place of another.
        Board.Tapped!(8);
        Assert.Equal(full, Team());
        TapHero(Fifth);
        Board.Tapped!(1);   // the main hero's station
        Assert.Equal(full, Team());
        TapHero(Fifth);
        Board.Tapped!(4);
        Assert.Equal(full.Replace($"{Fourth}@4", $"{Fifth}@4"), Team());
    }

    [Fact]
    public void Heroes_can_be_dragged_from_station_to_station()
    {
        const float Chest = 120;
        Account.ChangeHeroStation(Companion, 4, true);
        Game.Run(.1);
        Board.Hand.Grasped!(At(4, Chest));
        // Both handlers take screen points; At projects a point 120 units above the origin of the
        // station.
        Board.Hand.Dropped!(At(8, Chest));
        Assert.Equal("20000@1 20001@8", Team());

        Vector2 At(int station, float high)
        {
            SceneObject place = ((ICells)Board).Cell(station)!;
            return place.CameraOf()!.ToScreen(place.ToWorld(new(0, high)));
        }
    }

    /// <summary>The page can be opened on the maps of the battleground, too, from the page of all heroes.</summary>
    [Fact]
    public void In_the_battleground_only_the_roster_of_the_run_changes()
    {
        CGameRoot.CloseOverlapState(SystemEnum.BattleArray);
        Account.roleSpawnCS.map_id = TableResMgr.All<ResMapData>().First(static map => map.map_type == MapTypeEnum.E_BattleGroundMap).data.id;
        CGameRoot.OverlapState(SystemEnum.BattleArray);
        Game.Run(.1);
        TapHero(Companion);
        // Station 1 is free here, since the main hero stands in the account's line-up and not in
        // that of the run.
        Board.Tapped!(1);
        TapHero(Star);
        Board.Tapped!(4);
        Assert.Equal("20000@1", Team());
        Assert.Equal("20001@1 20006@4", string.Join(" ", Account.battleGroundCS.heros.Select(static hero => $"{hero.id}@{hero.station}")));
    }

    [Theory]
    [InlineData(1334, 750)]
    [InlineData(900, 900)]
    public void The_battlefield_fills_the_board_in_windows_of_every_shape(float width, float height)
    {
        Screen.Resize(width, height);
        Game.Run(.1);
        RectPlace ground = Board.Object.Find("Ground")!.Rect!;
        // Half the board less half the picture, plus the picture's shift, is the wider gap on each
        // axis. A board of 1000 under a picture of 1100 shifted by 20 gives 500 - 550 + 20 = -30,
        // so nothing stays free.
        Vector2 free = Board.Object.Rect!.Size / 2 - ground.Size / 2 + Vector2.Abs(ground.AnchoredPosition);
        // Restored before the assertion, so that a failure doesn't leave the odd size to later
        // tests.
        Screen.Resize(Screen.Design.X, Screen.Design.Y);
        Assert.True(free.X < .1f && free.Y < .1f, $"{free} units beside the picture stay free");
    }

    static void TapHero(uint id)
    {
        ScrollViewCell cell = CellOf(id);
        List.onCellClick!(cell, cell.dataIndex);
    }

    static ScrollViewLooper List => UIManager.Instance.uiRoot.FindByName("Looper")!.Get<ScrollViewLooper>()!;
    static ScrollViewCell CellOf(uint id) =>
        List.Object.AllBelow<ScrollViewCell>().First(cell => cell.dataObject is HeroEntry entry && entry.HeroId == id);

    /// <summary>
    /// Sorted by id and not by station, so a move changes only the number behind the @.
    /// </summary>
    string Team() => string.Join(" ",
        Account.heroDataCS.heros.Where(static hero => hero.is_battle).OrderBy(static hero => hero.id).Select(static hero => $"{hero.id}@{hero.station}"));
}
