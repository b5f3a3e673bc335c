using System.Numerics;
using Qelmarch.Game.Tables;
using SkiaSharp;

namespace Qelmarch.Game;

/// <summary>
/// Numbers and words that rise from the fighters. They live in real time, so that they can be read at every speed of the fight, and
/// stand still with it.
/// </summary>
public sealed class FlyingTexts(SceneObject field, BattleCamera eye, List<BattleFigure> figures)
{
    const int Order = 60;
    const float Between = .16f, BeforeWords = .32f;
    /// <summary>Nobody's own bar is hidden.</summary>
    const float OverBar = .34f;
    /// <summary>Where it comes to rest, from where it begins, and how far another one keeps away from it: farther where one still rises.</summary>
    const float RestAcross = .42f, RestUp = .5f, Gap = .04f, Drift = .12f;
    /// <summary>So long one can be seen, and from when on less and less.</summary>
    const float Together = .85f, Vanishing = .6f;
    /// <summary>Nobody reads more words at once, nor one of something that is long over, nor the same of the same one again and again.</summary>
    const int WordsAtOnce = 3;
    const float Stale = 2, Remembered = 12;
    /// <summary>From when on a number stands, and how long it waits there for the next stroke, which it adds to itself.</summary>
    const float Settled = .16f, Adding = .4f, Swelling = .35f, SwellSeconds = .14f;
    /// <summary>So much of the screen's edge stays free: it takes nobody's number away.</summary>
    const float Edge = .1f, Down = 40, TipHigh = .42f;
    /// <summary>A face with the bar over it, from the top of the head; and how far somebody's text goes to leave it free, as places are counted.</summary>
    const float FaceUnder = .52f, FaceOver = .26f, FaceAside = .3f, Detour = 32;
    /// <summary>To lie over what is being read is worse than any way. Over a critical number nothing may lie at all.</summary>
    const float Covering = 1000;
    /// <summary>Whoever is broader than this has a face that no number may lie on, and often no room over it.</summary>
    const float Broad = .9f;
    /// <summary>From here on a number is cut to its 万.</summary>
    const long Long = 100_000;
    /// <summary>It begins so close to where it comes to rest, or it would fly across those that are there already.</summary>
    const float Start = .55f;

    /// <param name="Sign">Before the number.</param>
    /// <param name="Word">Over it.</param>
    sealed record Style(float Size, string Upper, string Lower, string Sign = "", string Word = "", bool IsWord = false)
    {
        public readonly SKColor From = SKColor.Parse(Upper), To = SKColor.Parse(Lower);
    }

    static readonly Dictionary<ETextType, Style> Styles = new()
    {
        [ETextType.E_Hurt] = new(36, "#FFFFFF", "#FFD9B0", "-"),
        [ETextType.E_HurtCrit] = new(56, "#FFF09A", "#FF9A2A", "-", "暴击"),
        [ETextType.E_Cure] = new(36, "#C8FF9A", "#58C23E", "+"),
        [ETextType.E_CureCrit] = new(50, "#DCFFB0", "#3FB52E", "+", "妙手"),
        [ETextType.E_Shield] = new(34, "#D6F4FF", "#6FBFE6", "+"),
        [ETextType.E_ShieldDamage] = new(32, "#D8E6EE", "#7F9FB4", "-"),
        [ETextType.E_State] = new(28, "#FFF3A0", "#FFD21E", IsWord: true),
        [ETextType.E_StateNeg] = new(28, "#FFB09A", "#FF5236", IsWord: true),
        [ETextType.E_Dot] = new(32, "#F0C8FF", "#B060D8", "-"),
    };

    // How high a text is over its start, how large and how clear, in seconds.
    static readonly KeyCurve Up = new(new(0, 0), new(.16f, .42f, Ease.OutQuad), new(.55f, .5f, Ease.OutQuad), new(.85f, .62f, Ease.InQuad));
    static readonly KeyCurve Scale = new(new(0, .5f), new(.07f, 1.35f, Ease.OutQuad), new(.16f, 1, Ease.InOutQuad), new(.85f, .85f, Ease.InQuad));
    static readonly KeyCurve Alpha = new(new(0, 1), new(Vanishing, 1), new(.85f, 0));

    /// <summary>
    /// Where else a text may go when its own place is taken, the nearest first: on its way rather than aside, and down only under the edge
    /// of the screen.
    /// </summary>
    static readonly List<(Vector2 At, float Far)> Places = FindPlaces();

    /// <summary>Under the number of the round, and under a tip as long as one stands there.</summary>
    float Top => eye.Ceiling - Edge - (MessageTipSys.IsTelling ? TipHigh : 0);

    readonly Stack<FlyingText> idle = [];
    readonly List<FlyingText> flying = [];
    readonly Dictionary<(BattleFigure, string), double> told = [];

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
        if (isNumber && flying.Find(other => other.Counts(kind, bearer)) is { } sum)
        {
            bool isNews = sum.Add(amount, kind);
            sum.Write(Styles[sum.Kind], GameUtil.FormatBigNumber(sum.Amount, Long));
            // It begins anew, and may lie over what has come to where it would have been gone by then.
            if (isNews || flying.Exists(other => other != sum && sum.Covers(other))) MakeRoom(sum);
            return;
        }
        if (style.IsWord && !IsNews(bearer, text)) return;
        if (style.IsWord && flying.Find(other => other.Says(text, bearer)) is { } same)
        {
            same.Count++;
            same.Write(style, $"{text} ×{same.Count}");
            MakeRoom(same);
            return;
        }
        // What comes at once is told one after the other, or nobody could read any of it: first what it cost him, then what else it does to him.
        float wait = style.IsWord ? Math.Max(BeforeWords, UntilHeard()) : 0;
        if (wait > Stale) return;
        if (!idle.TryPop(out FlyingText? one)) one = new(field);
        foreach (FlyingText other in flying)
        {
            if (other.Bearer != bearer || other.IsWord != style.IsWord) continue;
            if (other.Age < Between) wait = Math.Max(wait, Between - other.Age);
            else if (isNumber) other.Leave();
        }
        one.Begin(text, bearer, raise ? from + new Vector2(0, OverBar) : from, bearer.Role.IsEnemy ? 1 : -1, raise ? 1 : -1, wait);
        (one.Kind, one.Amount) = (kind, amount);
        one.Write(style, isNumber ? GameUtil.FormatBigNumber(amount, Long) : text);
        float breadth = bearer.Breadth;
        if (breadth > Broad && (style.IsWord || !raise || one.IsOver(Top))) one.StandBeside(breadth);
        one.KeepUnder(Top);
        MakeRoom(one);
        flying.Add(one);
    }

    /// <summary>What holds on has its sign at his bar, and who is proof against something is so at every blow.</summary>
    bool IsNews(BattleFigure bearer, string word)
    {
        bool isKnown = told.TryGetValue((bearer, word), out double at) && Clock.SinceStart - at < Remembered;
        if (!isKnown) told[(bearer, word)] = Clock.SinceStart;
        return !isKnown;
    }

    /// <summary>When a fight begins everybody has something to say of himself.</summary>
    float UntilHeard() => flying.Where(static other => other.IsWord).Select(static other => Alpha.LastTime - other.Age).OrderDescending()
        .ElementAtOrDefault(WordsAtOnce - 1);

    public void Fly()
    {
        if (Clock.Scale == 0) return;
        for (int i = flying.Count - 1; i >= 0; i--)
        {
            FlyingText one = flying[i];
            float age = one.Age += Clock.RealStep;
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
            if (!IsSeen(one) || flying.Exists(other => other != one && other.IsCritical && one.Covers(other))) continue;
            float cost = far + Detour * FacesUnder(one) + (flying.Exists(other => other != one && one.Covers(other)) ? Covering : 0);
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

    sealed class FlyingText
    {
        readonly WorldText number, word;
        readonly Group group;
        Vector2 from, extent;
        string said = "";
        float side, way, above, beside, swollen;

        public FlyingText(SceneObject field)
        {
            Thing = new("Number", field);
            group = Thing.Add<Group>();
            number = Thing.Add(new WorldText { Order = Order, Outline = 4.5f, Slant = .16f });
            word = new SceneObject("Word", Thing).Add(new WorldText { Order = Order, Font = "brush", Outline = 4, Colour = new(0xFF, 0x6A, 0x3A) });
        }

        public SceneObject Thing { get; }
        public float Age { get; set; }

        public BattleFigure? Bearer { get; private set; }

        public bool IsWord { get; private set; }

        public ETextType Kind { get; set; }
        public long Amount { get; set; }
        public bool IsCritical => Kind is ETextType.E_HurtCrit or ETextType.E_CureCrit;

        /// <summary>A blow of many strokes costs him one number, which grows.</summary>
        public bool Counts(ETextType kind, BattleFigure of) => Bearer == of && !IsWord && Plain(Kind) == Plain(kind) && Age < Settled + Adding;

        /// <returns>It has become critical.</returns>
        public bool Add(long amount, ETextType kind)
        {
            bool was = IsCritical;
            Amount += amount;
            if (Kind == ETextType.E_Dot || kind is ETextType.E_HurtCrit or ETextType.E_CureCrit) Kind = kind;
            (Age, swollen) = (Math.Min(Age, Settled), 1);
            return IsCritical != was;
        }

        /// <summary>Poison that works while he is struck is one pain with the blow.</summary>
        static ETextType Plain(ETextType kind) => kind switch
        {
            ETextType.E_HurtCrit or ETextType.E_Dot => ETextType.E_Hurt,
            ETextType.E_CureCrit => ETextType.E_Cure,
            _ => kind,
        };

        public void Wait(float seconds)
        {
            Age -= seconds;
            Thing.Active = false;
        }

        /// <summary>Makes room for somebody else's.</summary>
        public void Leave()
        {
            if (Age > 0) Age = Math.Max(Age, Vanishing);
            else if (IsWord) Age = Alpha.LastTime;
        }

        /// <summary>How many of his side it is said of. Six who say the same at once would be a chorus.</summary>
        public int Count { get; set; }

        public bool Says(string word, BattleFigure other) =>
            Age < Between && Bearer != other && Bearer!.Role.camp == other.Role.camp && said == word;

        /// <summary>From where it would be by itself.</summary>
        public Vector2 Aside { get; set; }

        /// <summary>One would hide the other.</summary>
        public bool Covers(FlyingText other)
        {
            Vector2 apart = Vector2.Abs(Rest - other.Rest), room = (extent + other.extent) / 2;
            return Math.Abs(Age - other.Age) < Together && apart.X < room.X + Gap && apart.Y < room.Y + Drift;
        }

        public Vector2 Extent => extent;

        float Across => (beside > 0 ? beside + extent.X / 2 : RestAcross) + Aside.X;

        public Vector2 Rest => from + new Vector2(side * Across, way * (RestUp + Aside.Y)) + new Vector2(0, above);

        public void Begin(string text, BattleFigure bearer, Vector2 at, float side, float way, float wait)
        {
            (said, Count, Bearer, from, this.side, this.way, Age, Aside, beside, swollen) = (text, 1, bearer, at, side, way, -wait, default, 0, 0);
            Thing.Active = wait <= 0;
        }

        public bool IsOver(float ceiling) => Rest.Y + extent.Y / 2 > ceiling;

        /// <summary>Next to all of him, on the side where the others stand.</summary>
        public void StandBeside(float breadth) => (beside, side) = (breadth, -side);

        /// <summary>Over the head of somebody very large there is no room left.</summary>
        public void KeepUnder(float ceiling) => from.Y = Math.Min(from.Y, ceiling - extent.Y / 2 - above - RestUp);

        /// <summary>The picture may move on after it was written: then its edge takes it along.</summary>
        public void KeepWithin(float centre, float half)
        {
            Vector3 at = Thing.LocalPosition;
            float room = Math.Max(half - extent.X * Thing.LocalScale.X / 2, 0);
            Thing.LocalPosition = at with { X = Math.Clamp(at.X, centre - room, centre + room) };
        }

        public void Write(Style style, string text)
        {
            float size = style.Size, high = size * (style.Word.Length > 0 ? .016f : .0105f);
            IsWord = style.IsWord;
            (number.Text, number.Size, number.Font) = (style.Sign + text, size, IsWord ? "brush" : "bold");
            (number.Colour, number.LowerColour) = (style.From, style.To);
            (word.Text, word.Size) = (style.Word, size * .62f);
            extent = new(number.Text.Sum(static letter => letter < 128 ? .0062f : .0105f) * size, high);
            above = (high - size * .0105f) / 2;
            word.Object.LocalPosition = new(-size * .002f, size * .0095f, 0);
            if (Age <= 0) Put(0, Scale.At(0), 1);
        }

        public void Put(float up, float scale, float alpha)
        {
            float gone = float.Lerp(Start, 1, Math.Min(up / RestUp, 1)), farther = Math.Max(up - RestUp, 0);
            swollen = Math.Max(swollen - Clock.RealStep / SwellSeconds, 0);
            scale *= 1 + Swelling * swollen;
            Thing.LocalPosition = new(from.X + side * Across * gone, from.Y + way * ((RestUp + Aside.Y) * gone + farther), 0);
            Thing.LocalScale = new(scale, scale, 1);
            group.Alpha = alpha;
        }
    }
}
