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
    /// <summary>Times at which words were shown last, by fighter and word.</summary>
    readonly Dictionary<(BattleFigure, string), double> told = [];
    BattleFigure? striker;

    /// <summary>Lists the shifts. A query would have to be compiled in the first frame of a fight.</summary>
    static List<(Vector2 At, float Far)> FindPlaces()
    {
        List<(Vector2 At, float Far)> places = [];
        for (int up = -9; up <= 10; up++)
            for (int aside = -8; aside <= 7; aside++)
                places.Add((new(aside * .2f, up * .14f), up * up + aside * aside * 2.2f + (up < 0 ? CostOfLower : 0)));
        places.Sort(static (a, b) => a.Far == b.Far ? b.At.X.CompareTo(a.At.X) : a.Far.CompareTo(b.Far));
        return places;
    }

    public void Show(BattleFigure bearer, Vector2 from, ETextType kind, string text, bool raise)
    {
        Style style = Styles[kind];
        text = text.TrimStart('~');   // the style has the word of a crit
        bool isNumber = long.TryParse(text, out long amount);
        string shown = isNumber ? Short(amount) : text;
        if (isNumber && AddToNumber(bearer, kind, amount)) return;
        if (style.IsWord && told.TryGetValue((bearer, text), out double at) && Clock.SinceStart - at < NoRepeatSeconds) return;
        bool isShared = style.IsWord || kind is ETextType.E_Shield or ETextType.E_ShieldDamage;
        if (isShared && AddToSide(bearer, kind, text, shown)) return;

        float wait = 0;
        if (style.IsWord)
        {
            if (kind == ETextType.E_StateNeg) ForgetWaitingWords();
            // Words wait for the damage and for each other, so that they can be read.
            wait = Math.Max(WordDelaySeconds, UntilWordsFade(bearer.Role.camp));
            if (wait > MaxWaitSeconds) return;
            told[(bearer, text)] = Clock.SinceStart;
        }
        foreach (FlyingText other in flying)
        {
            if (other.Bearer != bearer || other.IsWord != style.IsWord) continue;
            if (other.Age < SecondsBetween) wait = Math.Max(wait, SecondsBetween - other.Age);
            else if (isNumber && !other.IsCritical) other.Leave();
        }

        if (!idle.TryPop(out FlyingText? added)) added = new(field);
        if (raise) from.Y += OverBar;
        added.Begin(text, bearer, from, side: bearer.Role.IsEnemy ? 1 : -1, rise: raise ? 1 : -1, wait);
        (added.Kind, added.Amount) = (kind, amount);
        added.Write(style, shown, isNumber ? ShareOf(amount, bearer) : 0);
        float breadth = bearer.Breadth;
        if (breadth > BroadFrom && (style.IsWord || !raise || added.IsOver(Top))) added.StandBeside(breadth);
        added.KeepUnder(Top);
        MakeRoom(added);
        flying.Add(added);
    }

    /// <summary>Adds an amount to the latest number over a fighter. False when there is none of the kind.</summary>
    bool AddToNumber(BattleFigure bearer, ETextType kind, long amount)
    {
        if (flying.Find(other => other.Counts(kind, bearer)) is not { } sum) return false;
        sum.Add(amount, kind);
        sum.Write(Styles[sum.Kind], Short(sum.Amount), ShareOf(sum.Amount, bearer));
        // The grown number stays longer and may now cover a newer one.
        if (CostOfCovering(sum) > 0) MakeRoom(sum);
        return true;
    }

    /// <summary>Lets the same text over another fighter of the side stand for this one, too. False when there is none.</summary>
    bool AddToSide(BattleFigure bearer, ETextType kind, string text, string shown)
    {
        if (flying.Find(other => other.Says(text, kind, bearer)) is not { } same) return false;
        told[(bearer, text)] = Clock.SinceStart;
        same.SayAgain();
        bool isForAll = same.IsWord && same.Count == CountSide(bearer);
        same.Write(Styles[kind], isForAll ? GameUtil.GetText(FightTexts.AllOfThem, shown) : $"{shown} ×{same.Count}");
        MakeRoom(same);
        return true;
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
    static bool IsOrdinary(BattleFigure who) => who.Role.battle.setup is not BattlePlan { HasChief: true };

    /// <summary>Drops words that aren't visible yet, to make room for a debuff. They may be shown when they come again.</summary>
    void ForgetWaitingWords()
    {
        foreach (FlyingText word in flying)
        {
            if (word is not { IsWord: true, Age: < 0, Kind: not ETextType.E_StateNeg }) continue;
            word.Age = VisibleSeconds;
            told.Remove((word.Bearer!, word.Said));
        }
    }

    int CountSide(BattleFigure of) => figures.Count(figure => !figure.Role.IsDead && figure.Role.IsEnemy == of.Role.IsEnemy);

    /// <summary>Seconds until all words over a side's fighters have faded.</summary>
    float UntilWordsFade(CampType camp)
    {
        float longest = 0;
        foreach (FlyingText other in flying)
            if (other.IsWord && other.Bearer!.Role.camp == camp) longest = Math.Max(longest, (VisibleSeconds - other.Age) / WordSpeed);
        return longest;
    }

    /// <summary>Moves all texts. Called once a frame.</summary>
    public void Fly()
    {
        if (Clock.Scale == 0) return;
        for (int i = flying.Count - 1; i >= 0; i--)
        {
            FlyingText text = flying[i];
            float restSpeed = text.IsWord ? WordSpeed : NumberSpeed;
            text.Age += Clock.RealStep * (text.Age < RiseSeconds ? 1 : restSpeed);
            if (text.Age < 0) continue;
            text.Thing.Active = text.Age < VisibleSeconds;
            if (!text.Thing.Active)
            {
                flying.RemoveAt(i);
                idle.Push(text);
                continue;
            }
            text.Put(Up.At(text.Age), Scale.At(text.Age), Alpha.At(text.Age));
            text.KeepWithin(eye.Centre.X, eye.Half.X - Edge);
        }
    }

    /// <summary>Moves a text to the cheapest place where it covers no other text and, if possible, no face.</summary>
    void MakeRoom(FlyingText text)
    {
        Vector2 best = default;
        float least = float.MaxValue;
        foreach ((Vector2 place, float costOfPlace) in Places)
        {
            if (costOfPlace >= least) break;
            text.Aside = place;
            if (!IsSeen(text)) continue;
            float cost = costOfPlace + CostOfFace * FacesUnder(text) + CostOfCovering(text);
            if (cost >= least) continue;
            best = place;
            least = cost;
        }
        text.Aside = best;
        if (least < CostOfText) return;
        // Without a free place the covered texts fade out, and a new text waits for that.
        foreach (FlyingText other in flying) if (other != text && text.Covers(other)) other.Leave();
        if (!flying.Contains(text)) text.Wait(FadeFromSeconds);
    }

    bool IsSeen(FlyingText text) =>
        Math.Abs(text.Rest.X - eye.Centre.X) < eye.Half.X - text.Extent.X / 2 - Edge && text.Rest.Y < Top - text.Extent.Y / 2;

    /// <summary>Cost of the texts that a text would cover. Critical numbers must never be covered.</summary>
    float CostOfCovering(FlyingText text)
    {
        float cost = 0;
        foreach (FlyingText other in flying)
            if (other != text && text.Covers(other)) cost = Math.Max(cost, other.IsCritical ? float.MaxValue : CostOfText);
        return cost;
    }

    int FacesUnder(FlyingText text)
    {
        int count = 0;
        Vector2 room = text.Extent / 2;
        foreach (BattleFigure figure in figures)
        {
            if (figure.Role.IsDead) continue;
            Vector2 off = text.Rest - figure.Point(E_RolePos.E_Head);
            if (Math.Abs(off.X) < room.X + FaceAside && off.Y > -FaceBelow - room.Y && off.Y < FaceAbove + room.Y) count++;
        }
        return count;
    }
}
