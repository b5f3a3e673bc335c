using System.Numerics;

namespace Qelmarch.Game;

/// <summary>
/// Numbers and words that rise from the fighters. They move in real time, so that they can be read at every speed of the fight, and stop
/// while it is halted.
/// </summary>
public sealed partial class FlyingTexts(SceneObject field, BattleCamera eye, List<BattleFigure> figures)
{
    /// <summary>Seconds between two texts of a fighter.</summary>
    const float SecondsBetween = .16f;
    /// <summary>Seconds by which words come after the damage.</summary>
    const float WordDelaySeconds = .32f;
    /// <summary>Distance over a fighter's own bar, in fight units.</summary>
    const float OverBar = .34f;
    /// <summary>Longest time that a word waits for others; after that it is left out.</summary>
    const float MaxWaitSeconds = 2;
    /// <summary>Seconds in which the same word isn't repeated for a fighter.</summary>
    const float NoRepeatSeconds = 3;
    /// <summary>Distance that texts keep from the edge of the screen, in fight units.</summary>
    const float Edge = .1f;
    /// <summary>Cost of a place below the usual one.</summary>
    const float CostOfLower = 40;
    /// <summary>Height of a face below the top of the head, in fight units.</summary>
    const float FaceBelow = .52f;
    /// <summary>Height of the health bar above the top of the head, in fight units.</summary>
    const float FaceAbove = .26f;
    /// <summary>Half width of a face with its health bar, in fight units.</summary>
    const float FaceAside = .3f;
    /// <summary>Cost of covering a face.</summary>
    const float CostOfFace = 64;
    /// <summary>Cost of covering another text, higher than that of any free place.</summary>
    const float CostOfText = 1000;
    /// <summary>Half width of a fighter, in fight units, from which on texts stand beside the figure instead of over the head.</summary>
    const float BroadFrom = .9f;
    /// <summary>Amount from which on a number is written in 万.</summary>
    const ulong ShortenFrom = 10_000;
    /// <summary>Amount from which on a number is written without decimals.</summary>
    const ulong NoDecimalsFrom = 100_000;

    /// <summary>Shifts that a text may get when its place is taken, with their costs, the cheapest first.</summary>
    static readonly List<(Vector2 At, float Far)> Places = FindPlaces();

    /// <summary>Highest place of a text, under the number of the round.</summary>
    float Top => eye.Ceiling - Edge;

    readonly Stack<FlyingText> idle = [];
    readonly List<FlyingText> flying = [];
    readonly Dictionary<(BattleFigure, string), double> told = [];
    BattleFigure? striker;

    /// <summary>Lists the shifts. A query would have to be compiled in the first frame of a fight.</summary>
    static List<(Vector2 At, float Far)> FindPlaces()
    {
        List<(Vector2 At, float Far)> places = [];
        for (int up = -9; up <= 10; up++)
            for (int aside = -8; aside <= 7; aside++)
                places.Add((new(aside * .2f, up * .14f), up * up + aside * aside * 2.2f + (up < 0 ? CostOfLower : 0)));
        places.Sort(static (one, other) => one.Far == other.Far ? other.At.X.CompareTo(one.At.X) : one.Far.CompareTo(other.Far));
        return places;
    }

    public void Show(BattleFigure bearer, Vector2 from, ETextType kind, string text, bool raise)
    {
        Style style = Styles[kind];
        bool isNumber = long.TryParse(text, out long amount);
        float share = isNumber ? ShareOf(amount, bearer) : 0;
        if (isNumber && flying.Find(other => other.Counts(kind, bearer)) is { } sum)
        {
            sum.Add(amount, kind);
            sum.Write(Styles[sum.Kind], Short(sum.Amount), ShareOf(sum.Amount, bearer));
            // The grown number stays longer and may now cover a newer one.
            if (CostOfCovering(sum) > 0) MakeRoom(sum);
            return;
        }
        if (style.IsWord && told.TryGetValue((bearer, text), out double at) && Clock.SinceStart - at < NoRepeatSeconds) return;
        string shown = isNumber ? Short(amount) : text;
        if ((style.IsWord || kind is ETextType.E_Shield or ETextType.E_ShieldDamage) && flying.Find(other => other.Says(text, kind, bearer)) is { } same)
        {
            told[(bearer, text)] = Clock.SinceStart;
            same.SayAgain();
            same.Write(style, style.IsWord && same.Count == CountSide(bearer) ? GameUtil.GetText(FightTexts.AllOfThem, shown) : $"{shown} ×{same.Count}");
            MakeRoom(same);
            return;
        }
        // Debuffs replace other words that aren't visible yet.
        if (kind == ETextType.E_StateNeg)
            foreach (FlyingText other in flying)
                if (other is { IsWord: true, Age: < 0, Kind: not ETextType.E_StateNeg }) Forget(other);
        // Words wait for the damage and for each other, so that they can be read.
        float wait = 0;
        if (style.IsWord) wait = Math.Max(WordDelaySeconds, UntilHeard(other => other.IsWord && other.Bearer!.Role.camp == bearer.Role.camp));
        if (wait > MaxWaitSeconds) return;
        if (style.IsWord) told[(bearer, text)] = Clock.SinceStart;
        if (!idle.TryPop(out FlyingText? one)) one = new(field);
        foreach (FlyingText other in flying)
        {
            if (other.Bearer != bearer || other.IsWord != style.IsWord) continue;
            if (other.Age < SecondsBetween) wait = Math.Max(wait, SecondsBetween - other.Age);
            else if (isNumber && !other.IsCritical) other.Leave();
        }
        one.Begin(text, bearer, raise ? from + new Vector2(0, OverBar) : from, bearer.Role.IsEnemy ? 1 : -1, raise ? 1 : -1, wait);
        (one.Kind, one.Amount) = (kind, amount);
        one.Write(style, shown, share);
        float breadth = bearer.Breadth;
        if (breadth > BroadFrom && (style.IsWord || !raise || one.IsOver(Top))) one.StandBeside(breadth);
        one.KeepUnder(Top);
        MakeRoom(one);
        flying.Add(one);
    }

    /// <summary>Fades out the numbers of other fighters when a new attacker hits.</summary>
    public void LookAt(BattleFigure struck, BattleFigure? by)
    {
        if (by == striker) return;
        striker = by;
        foreach (FlyingText other in flying) if (other is { IsWord: false, Age: > RiseSeconds } && other.Bearer != struck) other.Leave();
    }

    static string Short(long amount) =>
        GameUtil.FormatBigNumber((ulong)amount, ShortenFrom, decimals: (ulong)amount < NoDecimalsFrom).Replace(".0", "");

    static float ShareOf(long amount, BattleFigure of) => amount / (float)of.Role.data.maxHP;

    /// <summary>True in fights without a boss: numbers are larger there, and no word marks critical hits.</summary>
    static bool IsOrdinary(BattleFigure who) => !who.Role.battle.setup.type.HasChief();

    /// <summary>Drops a word that wasn't visible yet. It may be shown when it comes again.</summary>
    void Forget(FlyingText word)
    {
        word.Age = Alpha.LastTime;
        told.Remove((word.Bearer!, word.Said));
    }

    int CountSide(BattleFigure of) => figures.Count(figure => !figure.Role.IsDead && figure.Role.IsEnemy == of.Role.IsEnemy);

    /// <summary>Seconds until all texts of a kind have faded.</summary>
    float UntilHeard(Func<FlyingText, bool> isMeant) =>
        flying.Where(isMeant).Select(static other => (Alpha.LastTime - other.Age) / WordSpeed).DefaultIfEmpty().Max();

    public void Fly()
    {
        if (Clock.Scale == 0) return;
        for (int i = flying.Count - 1; i >= 0; i--)
        {
            FlyingText one = flying[i];
            float age = one.Age += Clock.RealStep * (one.Age < RiseSeconds ? 1 : one.IsWord ? WordSpeed : NumberSpeed);
            if (age < 0) continue;
            one.Thing.Active = true;
            if (age >= Alpha.LastTime)
            {
                one.Thing.Active = false;
                flying.RemoveAt(i);
                idle.Push(one);
                continue;
            }
            one.Put(Up.At(age), Scale.At(age), Alpha.At(age));
            one.KeepWithin(eye.Centre.X, eye.Half.X);
        }
    }

    /// <summary>Moves a text to the cheapest place where it covers no other text and, if possible, no face.</summary>
    void MakeRoom(FlyingText one)
    {
        (Vector2 best, float least) = (default, float.MaxValue);
        foreach ((Vector2 place, float far) in Places)
        {
            if (far >= least) break;
            one.Aside = place;
            if (!IsSeen(one)) continue;
            float cost = far + CostOfFace * FacesUnder(one) + CostOfCovering(one);
            if (cost < least) (best, least) = (place, cost);
        }
        one.Aside = best;
        if (least < CostOfText) return;
        // Without a free place the covered texts fade out, and a new text waits for that.
        foreach (FlyingText other in flying) if (other != one && one.Covers(other)) other.Leave();
        if (!flying.Contains(one)) one.Wait(FadeFromSeconds);
    }

    bool IsSeen(FlyingText one) =>
        Math.Abs(one.Rest.X - eye.Centre.X) < eye.Half.X - one.Extent.X / 2 - Edge && one.Rest.Y < Top - one.Extent.Y / 2;

    /// <summary>Cost of the texts that a text would cover. Critical numbers must never be covered.</summary>
    float CostOfCovering(FlyingText one)
    {
        float cost = 0;
        foreach (FlyingText other in flying)
            if (other != one && one.Covers(other)) cost = Math.Max(cost, other.IsCritical ? float.MaxValue : CostOfText);
        return cost;
    }

    int FacesUnder(FlyingText one)
    {
        (int count, Vector2 at, Vector2 room) = (0, one.Rest, one.Extent / 2);
        foreach (BattleFigure figure in figures)
        {
            if (figure.Role.IsDead) continue;
            Vector2 off = at - figure.Point(E_RolePos.E_Head);
            if (Math.Abs(off.X) < room.X + FaceAside && off.Y > -FaceBelow - room.Y && off.Y < FaceAbove + room.Y) count++;
        }
        return count;
    }
}
