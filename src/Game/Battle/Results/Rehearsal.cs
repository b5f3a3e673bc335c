using System.Collections;

namespace Qelmarch.Game;

/// <summary>
/// A fight that was lost, laid out again on the table: by the same rules, and as the player has led it, what another place or another companion
/// would have made of it. Nobody's account hears of it.
/// </summary>
sealed class Rehearsal
{
    /// <summary>So often the old line-up and the best are tried in the end; what is told of them.</summary>
    public const int Tries = 10;
    /// <summary>A first look at everybody, a second at the best of them.</summary>
    const int FirstLook = 2, SecondLook = 4, Finalists = 5;
    /// <summary>So many are tried in everybody's place, the others only where they could come best.</summary>
    const int Favourites = 6;
    /// <summary>It must be clearly better, and good enough to be worth another try.</summary>
    const int ClearlyMore = 3, GoodChance = 6;
    /// <summary>So many one can choose among.</summary>
    const int MostWays = 3;

    /// <summary>At most one who comes for another, and one who changes his place.</summary>
    /// <param name="Guest">He stands where his host stood.</param>
    /// <param name="Mover">By the place he leaves, to that of somebody else or a free one.</param>
    /// <param name="IsLed">The player says whom all shall hit.</param>
    public sealed record Change(HeroEntry? Guest = null, HeroEntry? Host = null, int Mover = -1, int To = -1, bool IsLed = false)
    {
        internal int Wins, Fights;
        double margin;

        internal double Worth => Fights == 0 ? 0 : margin / Fights;

        internal void Note(BattleSys fight)
        {
            Fights++;
            if (fight.IsWin) Wins++;
            margin += fight.GetTeam(CampType.E_BLUE).roles.Average(static role => role.data.hpRate)
                - fight.GetTeam(CampType.E_RED).roles.Average(static role => role.data.hpRate) + (fight.IsWin ? 1 : 0);
        }

        /// <summary>For the team that will really fight.</summary>
        public void Apply()
        {
            if (Guest != null) BattleArraySys.Replace(Host!, Guest);
            if (Mover < 0) return;
            foreach (HeroEntry hero in MainPlayerSys.Instance.GetBattleHeroes().ToArray())
                if (Place(hero.Record!.station) is var place && place != hero.Record.station) CNetSys.Instance.ChangeHeroStation(hero.HeroId, place, true);
        }

        /// <summary>Who stands there before anybody moves. Null: nobody.</summary>
        internal HeroEntry? At(int station)
        {
            HeroEntry? one = MainPlayerSys.Instance.GetBattleHeroes().Find(hero => hero.Record!.station == station);
            return one != null && one == Host ? Guest : one;
        }

        /// <summary>One is enough where it does as well as two, and best is what he needn't think of again in each fight.</summary>
        internal int Value => Wins - (IsLed || this is { Guest: not null, Mover: >= 0 } ? 1 : 0);

        /// <summary>Where whoever stood there stands now.</summary>
        internal int Place(int station) => station == Mover ? To : station == To ? Mover : station;
    }

    readonly BattleSys lost;
    readonly Feud feud;
    readonly List<HeroEntry> team = MainPlayerSys.Instance.GetBattleHeroes(), idle;
    readonly IEnumerator work;

    /// <param name="lost">Its enemies come again, as strong as they would be now.</param>
    /// <param name="idle">Who could come along, the best first.</param>
    /// <param name="feud">What is known of them by now.</param>
    public Rehearsal(BattleSys lost, IEnumerable<HeroEntry> idle, Feud feud)
    {
        (this.lost, this.feud, this.idle) = (lost, feud, [.. idle]);
        work = Think();
    }

    /// <summary>Each by somebody else, or by another place, the best first. Empty: nothing of that kind would have helped.</summary>
    public Change[] Ways { get; private set; } = [];
    /// <summary>As they stood, of <see cref="Tries"/>.</summary>
    public int WinsBefore { get; private set; }
    /// <summary>They stood well enough.</summary>
    public bool WasClose => WinsBefore >= GoodChance;

    /// <summary>One fight more. False: it is over.</summary>
    public bool GoOn() => work.MoveNext();

    IEnumerator Think()
    {
        Change before = new();
        Change[] moves = [.. Moves()], guests = [.. Guests()];
        foreach (Change[] all in (Change[][])[moves, guests])
        {
            foreach (Change one in all) for (int i = 0; i < FirstLook; i++) yield return Try(one);
            foreach (Change one in BestOf(all).ToArray()) for (int i = 0; i < SecondLook; i++) yield return Try(one);
        }
        Change[] both =
        [
            .. from guest in BestOf(guests).Take(MostWays)
               from move in BestOf(moves).Take(2)
               select guest with { Mover = move.Mover, To = move.To },
        ];
        foreach (Change one in both) for (int i = 0; i < FirstLook + SecondLook; i++) yield return Try(one);
        List<Change> best = [.. BestOf(moves).Take(1), .. BestOf(guests).Take(MostWays), .. BestOf(both).Take(1)];
        if (!feud.HasAimed) best.Add(new(IsLed: true));
        // Whoever was only lucky so far is found out by other chances than those that have chosen him.
        best = [.. best.Select(static one => one with { Wins = 0, Fights = 0 })];
        for (int i = 0; i < Tries; i++)
        {
            yield return Try(before, Tries);
            foreach (Change one in best) yield return Try(one, Tries);
        }
        foreach (Change one in best.Prepend(before)) one.Wins = feud.Recall(LineUp(one), one.IsLed, one.Wins);
        WinsBefore = before.Wins;
        int enough = Math.Clamp(WinsBefore + ClearlyMore, GoodChance, Tries);
        Change[] good = [.. best.Where(one => one.Wins >= enough && one.Wins > WinsBefore).OrderByDescending(static one => one.Value)
            .DistinctBy(static one => (one.Guest, one.IsLed))];
        // A place, or whom all shall hit, is another kind of thought than one more guest.
        Ways = [.. good.OrderBy(static one => one.Guest != null).Take(MostWays - 1).Union(good).Take(MostWays).OrderByDescending(static one => one.Value)];
    }

    /// <summary>Of whoever could come only in the place where he does best.</summary>
    static IEnumerable<Change> BestOf(IEnumerable<Change> all) => all.OrderByDescending(static one => one.Worth)
        .DistinctBy(static one => one.Guest ?? (object)one).Take(Finalists);

    IEnumerable<Change> Moves()
    {
        int[] taken = [.. team.Select(static hero => hero.Record!.station)];
        return from mover in taken
               from to in Enumerable.Range(0, BattleField.Stations)
               where to != mover && (to > mover || !taken.Contains(to))
               select new Change(Mover: mover, To: to);
    }

    IEnumerable<Change> Guests() => idle.SelectMany((guest, i) => i >= Favourites && Understudy.Find(guest) is { } best ? [new Change(guest, best.Host)]
        : team.Where(static host => !host.IsMainHero).Select(host => new Change(guest, host)));

    /// <summary>Every line-up has the same luck, as far as fights that go different ways can have it.</summary>
    object? Try(Change change, int luck = 0)
    {
        var setup = new BattleSetup
        {
            type = lost.setup.type, mapId = lost.setup.mapId, instanceId = lost.setup.instanceId, enemyDamageRate = lost.setup.enemyDamageRate,
            red = lost.setup.red, answer = lost.setup.answer, foils = lost.setup.foils, blue = LineUp(change),
        };
        if (BattleSys.Create(setup) is not { } fight) return null;
        fight.Seed = (ulong)(luck + change.Fights + 1);
        fight.IsAuto = true;
        fight.StartFight();
        while (fight.batState != BattleState.E_Over)
        {
            if (feud.HasAimed || change.IsLed) Leader.Lead(fight);
            fight.Tick();
        }
        change.Note(fight);
        return null;
    }

    CSTeam LineUp(Change change) => new()
    {
        team_hero =
        [
            .. team.Select(hero =>
            {
                HeroOneCS record = hero == change.Host ? new Understudy(change.Guest!, hero).Record : Understudy.Copy(hero.Record!);
                return new CSTeamOne { id = record.id, hero = record, station = change.Place(hero.Record!.station) };
            }),
        ],
    };
}
