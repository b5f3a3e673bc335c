namespace Qelmarch.Game;

// Changes of the line-up. The account announces them, and the page redraws itself.
public sealed partial class BattleArraySys
{
    /// <summary>Sends a hero from the list to a station. A hero who stands there leaves the line-up.</summary>
    void SendTo(int station, HeroEntry hero)
    {
        AudioManager.Instance.PlaySound(Sounds.PutDown);
        Unpick();
        if (HeroAt(station) is not { } other)
        {
            if (IsTeamFull(hero)) MessageTipSys.ShowMessage(FightTexts.TeamIsFull);
            else SetStation(hero, station, true);
        }
        else if (IsLockedMain(other)) MessageTipSys.ShowMessage(FightTexts.MainStays);
        else if (IsSwapBlocked(other, hero)) MessageTipSys.ShowMessage(FightTexts.TeamIsFull);
        else ExchangeStations(other, -1, false, hero, station, true);
    }

    void Remove(HeroEntry hero)
    {
        if (IsLockedMain(hero))
        {
            MessageTipSys.ShowMessage(FightTexts.MainStays);
            return;
        }
        SetStation(hero, -1, false);
        MessageTipSys.ShowMessage(NoticeTexts.SentToRest, GameUtil.GetItemName(hero.HeroId));
    }

    /// <summary>Exchanges the heroes of two stations, of which one may be empty.</summary>
    void Exchange(int stationA, int stationB)
    {
        HeroEntry? a = HeroAt(stationA);
        HeroEntry? b = HeroAt(stationB);
        if (a != null && b != null) ExchangeStations(a, stationB, true, b, stationA, true);
        else if (a != null) SetStation(a, stationB, true);
        else SetStation(b!, stationA, true);
    }

    static void SetStation(HeroEntry hero, int station, bool inTeam)
    {
        if (Account.IsInBattleGround) Account.ChangeBattleHeroStation(hero.HeroId, station, inTeam);
        else Account.ChangeHeroStation(hero.HeroId, station, inTeam);
    }

    static void ExchangeStations(HeroEntry a, int stationA, bool inTeamA, HeroEntry b, int stationB, bool inTeamB)
    {
        if (!Account.IsInBattleGround)
        {
            Account.SwapHeroStation(a.HeroId, stationA, inTeamA, b.HeroId, stationB, inTeamB);
            return;
        }
        SetStation(a, stationA, inTeamA);
        SetStation(b, stationB, inTeamB);
    }

    /// <summary>True for the main hero, who leaves the line-up only on the battleground.</summary>
    static bool IsLockedMain(HeroEntry hero) => hero.IsMainHero && !Account.IsInBattleGround;

    bool IsTeamFull(HeroEntry hero) =>
        heroList.Count(IsInTeam) >= TeamLimit || Account.IsInBattleGround && !HasRosterPlace(hero.HeroId);

    /// <summary>True when a swap would put an eleventh hero on the roster: those who have fought in this run stay on it.</summary>
    static bool IsSwapBlocked(HeroEntry leaves, HeroEntry comes) =>
        Account.IsInBattleGround && !HasRosterPlace(comes.HeroId) && RosterEntry(leaves.HeroId) is not { had_battle: false };

    /// <summary>True when the hero is on the battleground's roster, or there is room for one more.</summary>
    internal static bool HasRosterPlace(uint heroId) => RosterEntry(heroId) != null || Account.battleGroundCS.heros.Count < RosterLimit;

    static BattleGroundHeroOneCS? RosterEntry(uint heroId) => Account.battleGroundCS.heros.Find(entry => entry.id == heroId);
}
