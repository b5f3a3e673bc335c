namespace Qelmarch.Game;

// What becomes of the team. The store tells everybody, and the page draws itself anew.
public sealed partial class BattleArraySys
{
    /// <summary>Somebody from the list to a place, where somebody may have to make room for him.</summary>
    void SendTo(int station, HeroEntry hero)
    {
        AudioManager.Instance.PlaySound(Sounds.PutDown);
        Unpick();
        filled = station;
        if (HeroAt(station) is not { } other)
        {
            if (IsTeamFull(hero)) MessageTipSys.ShowMessage(FightTexts.TeamIsFull);
            else
            {
                SetStation(hero, station, true);
                Prepare(hero, "上场了");
            }
        }
        else if (IsLockedMain(other)) MessageTipSys.ShowMessage(FightTexts.MainStays);
        else if (IsSwapBlocked(other, hero)) MessageTipSys.ShowMessage(FightTexts.TeamIsFull);
        else Replace(other, hero);
    }

    /// <summary>He stands where the other one stood.</summary>
    public static void Replace(HeroEntry host, HeroEntry guest)
    {
        string loss = IsHeroPick ? "" : Understudy.LossBy(guest, host);
        ExchangeStations(host, -1, false, guest, Account.GetHeroStation(host.HeroId), true);
        Prepare(guest, $"换下了{host.HeroData.hero_name}{(loss == "" ? "" : $"，{loss}")}");
    }

    /// <summary>He can fight at once: he watches the others, eats what there is, and puts on the best of what hangs at home.</summary>
    public static void Prepare(HeroEntry hero, string news)
    {
        if (hero.Record is not { } record) return;
        uint before = record.level;
        Account.CatchUp(hero.HeroId);
        MessageTipSys.Quietly(() => WholeTeam.Feed(record));
        if (IsHeroPick) Account.ComeRested(hero.HeroId);
        if (record.level > before) news += $"，一口气吃到{record.level}级";
        if (hero.IsFarBehind) news += "，还饿着，灶上得添几碗";
        MessageTipSys.ShowMessage($"{hero.HeroData.hero_name}{news}。");
    }

    void Remove(HeroEntry hero)
    {
        if (IsLockedMain(hero))
        {
            MessageTipSys.ShowMessage(FightTexts.MainStays);
            return;
        }
        SetStation(hero, -1, false);
        MessageTipSys.ShowMessage(News.SentToRest, GameUtil.GetItemName(hero.HeroId));
    }

    /// <summary>Whoever stands at either place goes to the other.</summary>
    void Exchange(int one, int other)
    {
        (HeroEntry? first, HeroEntry? second) = (HeroAt(one), HeroAt(other));
        if (first != null && second != null) ExchangeStations(first, other, true, second, one, true);
        else if (first != null) SetStation(first, other, true);
        else SetStation(second!, one, true);
    }

    static void SetStation(HeroEntry hero, int station, bool inTeam)
    {
        if (IsHeroPick) Account.ChangeBattleHeroStation(hero.HeroId, station, inTeam);
        else Account.ChangeHeroStation(hero.HeroId, station, inTeam);
    }

    static void ExchangeStations(HeroEntry a, int stationA, bool inTeamA, HeroEntry b, int stationB, bool inTeamB)
    {
        if (!IsHeroPick)
        {
            Account.SwapHeroStation(a.HeroId, stationA, inTeamA, b.HeroId, stationB, inTeamB);
            return;
        }
        SetStation(a, stationA, inTeamA);
        SetStation(b, stationB, inTeamB);
    }

    /// <summary>Without him nobody gets any soup. Only on the battleground he may rest.</summary>
    static bool IsLockedMain(HeroEntry hero) => hero.IsMainHero && !IsHeroPick;

    bool IsTeamFull(HeroEntry hero) =>
        heroList.Count(IsInTeam) >= TeamLimit
        || IsHeroPick && Account.battleGroundCS.heros.Count >= RosterLimit && RosterEntry(hero) == null;

    /// <summary>Whoever has fought keeps his place among those who may.</summary>
    static bool IsSwapBlocked(HeroEntry leaves, HeroEntry comes) =>
        IsHeroPick && RosterEntry(comes) == null && RosterEntry(leaves) is not { had_battle: false } && Account.battleGroundCS.heros.Count >= RosterLimit;

    static BattleGroundHeroOneCS? RosterEntry(HeroEntry hero) => Account.battleGroundCS.heros.Find(one => one.id == hero.HeroId);
}
