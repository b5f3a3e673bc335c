using System.Numerics;

namespace Qelmarch.Game;

/// <summary>
/// Numbers and words that rise from the fighters. They live in real time, so that they can be read at every speed of the fight, and
/// stand still with it.
/// </summary>
public sealed partial class FlyingTexts(SceneObject field, BattleCamera eye, List<BattleFigure> figures)
{
    const float Between = .16f, BeforeWords = .32f;
    /// <summary>Nobody's own bar is hidden.</summary>
    const float OverBar = .34f;
    /// <summary>Nobody reads one of something that is long over, nor again and again that the same one has dodged.</summary>
    const float Stale = 2, Remembered = 12;
    /// <summary>So much of the screen's edge stays free: it takes nobody's number away.</summary>
    const float Edge = .1f, Down = 40;
    /// <summary>A face with the bar over it, from the top of the head; and how far somebody's text goes to leave it free, as places are counted.</summary>
    const float FaceUnder = .52f, FaceOver = .26f, FaceAside = .3f, Detour = 64;
    /// <summary>To lie over what is being read is worse than any way.</summary>
    const float Covering = 1000;
    /// <summary>Whoever is broader than this has a face that no number may lie on, and often no room over it.</summary>
    const float Broad = .9f;
    /// <summary>Of his life: whoever gets back less than this sees it in his bar. Where no chief stands, nobody counts his sips.</summary>
    const float Sip = .07f, Gulp = .3f;
    /// <summary>The same for what comes back at whoever strikes: the eye is with whom he hits.</summary>
    const float Pinch = .1f;
    /// <summary>From here on a number is cut to its 万, and from there on nobody reads what comes after them.</summary>
    const ulong Long = 10_000, VeryLong = 100_000;

    /// <summary>
    /// Where else a text may go when its own place is taken, the nearest first: on its way rather than aside, and down only under the edge
    /// of the screen.
    /// </summary>
    static readonly List<(Vector2 At, float Far)> Places = FindPlaces();

    /// <summary>Under the number of the round.</summary>
    float Top => eye.Ceiling - Edge;

    readonly Stack<FlyingText> idle = [];
    readonly List<FlyingText> flying = [];
    readonly Dictionary<(BattleFigure, string), double> told = [];
    BattleFigure? striker;
    /// <summary>What has a name is introduced once a fight: after that its sign at the bar is enough.</summary>
    readonly HashSet<(CampType, string)> named = [];

    /// <summary>By hand: a query would have to be compiled in the very frame in which the first fight begins.</summary>
    static List<(Vector2 At, float Far)> FindPlaces()
    {
        List<(Vector2 At, float Far)> places = [];
        for (int up = -9; up <= 10; up++)
            for (int aside = -8; aside <= 7; aside++)
                places.Add((new(aside * .2f, up * .14f), up * up + aside * aside * 2.2f + (up < 0 ? Down : 0)));
        places.Sort(static (one, other) => one.Far == other.Far ? other.At.X.CompareTo(one.At.X) : one.Far.CompareTo(other.Far));
        return places;
    }

    public void Show(BattleFigure bearer, Vector2 from, ETextType kind, string text, bool raise)
    {
        Style style = Styles[kind];
        text = text.TrimStart('~');
        bool isNumber = long.TryParse(text, out long amount);
        float share = isNumber ? ShareOf(amount, bearer) : 0;
        if (isNumber && bearer.Role.attack.IsAttack && share < Pinch) return;
        if (isNumber && flying.Find(other => other.Counts(kind, bearer)) is { } sum)
        {
            bool isNews = sum.Add(amount, kind);
            sum.Write(Styles[sum.Kind], Short(sum.Amount), ShareOf(sum.Amount, bearer));
            // It begins anew, and may lie over what has come to where it would have been gone by then.
            if (isNews || CostOfCovering(sum) > 0) MakeRoom(sum);
            return;
        }
        bool isOrdinary = IsOrdinary(bearer);
        if (kind == ETextType.E_Cure && share < (isOrdinary ? Gulp : Sip)) return;
        if (isOrdinary && (kind is ETextType.E_Shield or ETextType.E_ShieldDamage)) return;
        // Before the first blow nobody lacks anything: what they lay up for it is seen in their bars.
        if (kind is ETextType.E_Cure or ETextType.E_CureCrit or ETextType.E_Shield
            && bearer.Role.battle is { Round: 1, RoundType: ERoundType.E_Passive }) return;
        // How a shield grows with every blow is seen in its bar.
        (bool isOnce, string subject) = kind == ETextType.E_Shield ? (true, "") : (style.IsWord, text);
        if (isOnce && told.TryGetValue((bearer, subject), out double at) && (IsName(kind) || Clock.SinceStart - at < Remembered)) return;
        string shown = isNumber ? Short(amount) : text;
        if ((style.IsWord || kind is ETextType.E_Shield or ETextType.E_ShieldDamage) && flying.Find(other => other.Says(text, kind, bearer)) is { } same)
        {
            told[(bearer, subject)] = Clock.SinceStart;
            same.SayAgain();
            same.Write(style, style.IsWord && same.Count == CountSide(bearer) ? $"全队{shown}" : $"{shown} ×{same.Count}");
            MakeRoom(same);
            return;
        }
        if (IsName(kind) && named.Contains((bearer.Role.camp, text))) return;
        // What matters more makes way for itself among those that nobody has begun to read: news first, then harm.
        if (kind == ETextType.E_StateNeg)
            foreach (FlyingText other in flying)
                if (other is { IsWord: true, Age: < 0, Kind: not ETextType.E_StateNeg }) Forget(other);
        // What comes at once is told one after the other, or nobody could read any of it: first what it cost him, then what else it does to him.
        float wait = 0;
        if (style.IsWord) wait = Math.Max(BeforeWords, UntilHeard(other => other.IsWord && (IsName(kind) || other.Bearer!.Role.camp == bearer.Role.camp)));
        if (wait > Stale) return;
        if (isOnce) told[(bearer, subject)] = Clock.SinceStart;
        if (IsName(kind)) named.Add((bearer.Role.camp, text));
        if (!idle.TryPop(out FlyingText? one)) one = new(field);
        foreach (FlyingText other in flying)
        {
            if (other.Bearer != bearer || other.IsWord != style.IsWord) continue;
            if (other.Age < Between) wait = Math.Max(wait, Between - other.Age);
            else if (isNumber) other.Leave();
        }
        one.Begin(text, bearer, raise ? from + new Vector2(0, OverBar) : from, bearer.Role.IsEnemy ? 1 : -1, raise ? 1 : -1, wait);
        (one.Kind, one.Amount) = (kind, amount);
        one.Write(style, shown, share);
        float breadth = bearer.Breadth;
        if (breadth > Broad && (style.IsWord || !raise || one.IsOver(Top))) one.StandBeside(breadth);
        one.KeepUnder(Top);
        MakeRoom(one);
        flying.Add(one);
    }

    /// <summary>Somebody strikes, and the eye goes to whom he hits: what was to be read elsewhere makes way.</summary>
    public void LookAt(BattleFigure struck, BattleFigure? by)
    {
        if (by == striker) return;
        striker = by;
        foreach (FlyingText other in flying) if (other is { IsWord: false, Age: > Settled } && other.Bearer != struck) other.Leave();
    }

    static string Short(long amount) =>
        GameUtil.FormatBigNumber((ulong)amount, Long, decimals: (ulong)amount < VeryLong).Replace(".0", "");

    static float ShareOf(long amount, BattleFigure of) => amount / (float)of.Role.data.maxHP;

    /// <summary>One of many fights on the way: the blows are to be seen, and what they cost, and nothing else.</summary>
    static bool IsOrdinary(BattleFigure who) => !who.Role.battle.setup.type.HasChief();

    static bool IsName(ETextType kind) => kind is ETextType.E_State or ETextType.E_StateNeg;

    /// <summary>It may still be told when it comes again.</summary>
    void Forget(FlyingText word)
    {
        word.Age = Alpha.LastTime;
        told.Remove((word.Bearer!, word.Said));
        named.Remove((word.Bearer!.Role.camp, word.Said));
    }

    int CountSide(BattleFigure of) => figures.Count(figure => !figure.Role.IsDead && figure.Role.IsEnemy == of.Role.IsEnemy);

    /// <summary>When a fight begins everybody has something to say of himself.</summary>
    float UntilHeard(Func<FlyingText, bool> isMeant) =>
        flying.Where(isMeant).Select(static other => (Alpha.LastTime - other.Age) / Reading).DefaultIfEmpty().Max();

    public void Fly()
    {
        if (Clock.Scale == 0) return;
        for (int i = flying.Count - 1; i >= 0; i--)
        {
            FlyingText one = flying[i];
            float age = one.Age += Clock.RealStep * (one.Age < Settled ? 1 : one.IsWord ? Reading : Growing);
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

    /// <summary>
    /// Six are hit at once, and each has something to say: every text gets a place where it can be read, and where it hides no face if
    /// there is one nearby.
    /// </summary>
    void MakeRoom(FlyingText one)
    {
        (Vector2 best, float least) = (default, float.MaxValue);
        foreach ((Vector2 place, float far) in Places)
        {
            if (far >= least) break;
            one.Aside = place;
            if (!IsSeen(one)) continue;
            float cost = far + Detour * FacesUnder(one) + CostOfCovering(one);
            if (cost < least) (best, least) = (place, cost);
        }
        one.Aside = best;
        if (least < Covering) return;
        // No room left: what was said before has been read, what a word would say his bar does, and what has just come waits for that.
        foreach (FlyingText other in flying) if (other != one && one.Covers(other)) other.Leave();
        if (!flying.Contains(one)) one.Wait(Vanishing);
    }

    bool IsSeen(FlyingText one) =>
        Math.Abs(one.Rest.X - eye.Centre.X) < eye.Half.X - one.Extent.X / 2 - Edge && one.Rest.Y < Top - one.Extent.Y / 2;

    /// <summary>Over a critical number nothing may lie at all.</summary>
    float CostOfCovering(FlyingText one)
    {
        float cost = 0;
        foreach (FlyingText other in flying)
            if (other != one && one.Covers(other)) cost = Math.Max(cost, other.IsCritical ? float.MaxValue : Covering);
        return cost;
    }

    int FacesUnder(FlyingText one)
    {
        (int count, Vector2 at, Vector2 room) = (0, one.Rest, one.Extent / 2);
        foreach (BattleFigure figure in figures)
        {
            if (figure.Role.IsDead) continue;
            Vector2 off = at - figure.Point(E_RolePos.E_Head);
            if (Math.Abs(off.X) < room.X + FaceAside && off.Y > -FaceUnder - room.Y && off.Y < FaceOver + room.Y) count++;
        }
        return count;
    }
}
