using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Game;

/// <summary>
/// Numbers and words that rise from the fighters. They live in real time, so that they can be read at every speed of the fight, and
/// stand still with it.
/// </summary>
public sealed class FlyingTexts(SceneObject field)
{
    const int Order = 60;
    const float Between = .16f;
    /// <summary>Nobody's own bar is hidden.</summary>
    const float OverBar = .34f;
    /// <summary>What comes later pushes on whatever is still there.</summary>
    const float Beside = .8f, HighestPush = 1.3f, PushSpeed = 5;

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

    // Where a text is from its start, how large and how clear, in seconds.
    static readonly KeyCurve Across = new(new(0, 0), new(.6f, .42f, Ease.OutQuad));
    static readonly KeyCurve Up = new(new(0, 0), new(.16f, .42f, Ease.OutQuad), new(.55f, .56f, Ease.OutQuad), new(.85f, .9f, Ease.InQuad));
    static readonly KeyCurve Scale = new(new(0, .5f), new(.07f, 1.35f, Ease.OutQuad), new(.16f, 1, Ease.InOutQuad), new(.85f, .85f, Ease.InQuad));
    static readonly KeyCurve Alpha = new(new(0, 1), new(.6f, 1), new(.85f, 0));

    /// <summary>Not the game's own chance: a fight runs the same whether anybody looks or not.</summary>
    readonly Random look = new(1);
    readonly Stack<FlyingText> idle = [];
    readonly List<FlyingText> flying = [];

    public void Show(BattleFigure bearer, Vector2 from, ETextType kind, string text, bool raise)
    {
        Style style = Styles[kind];
        if (!idle.TryPop(out FlyingText? one)) one = new(field);
        // What comes at once is told one after the other, or nobody could read any of it.
        float wait = 0;
        foreach (FlyingText other in flying) if (other.Bearer == bearer && other.Age < Between) wait = Math.Max(wait, Between - other.Age);
        Vector2 aside = new((look.NextSingle() - .5f) * .5f, (look.NextSingle() - .5f) * .2f + (raise ? OverBar : 0));
        one.Begin(bearer, from + aside, bearer.Role.IsEnemy ? 1 : -1, raise ? 1 : -1, wait);
        one.Write(style.Sign + text.TrimStart('~'), style.Size, style.From, style.To, style.Word, style.IsWord ? "brush" : "bold");
        flying.Add(one);
    }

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
            one.Rise = Up.At(age);
            float push = PushOn(one, i) - one.Push, step = Clock.RealStep * PushSpeed;
            one.Push += Math.Clamp(push, 0, step);
            one.Put(Across.At(age), Scale.At(age), Alpha.At(age));
        }
    }

    /// <summary>How far it has to go so that it doesn't lie under a later one of the same fighter.</summary>
    float PushOn(FlyingText one, int place)
    {
        float push = one.Push;
        for (int i = place + 1; i < flying.Count; i++)
        {
            FlyingText later = flying[i];
            if (later.Age < 0 || later.Bearer != one.Bearer || !one.IsOver(later, Beside)) continue;
            push = Math.Max(push, later.Height + later.Rise + later.Push + (one.Size + later.Size) / 2 - one.Height - one.Rise);
        }
        return Math.Min(push, HighestPush);
    }

    sealed class FlyingText
    {
        readonly WorldText number, word;
        readonly Group group;
        Vector2 from;
        float side, way;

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

        /// <summary>Room from top to bottom.</summary>
        public float Size { get; private set; }
        /// <summary>Where it began, on the way it goes.</summary>
        public float Height => from.Y * way;
        /// <summary>How far it went from there by itself, and how far it was pushed.</summary>
        public float Rise { get; set; }
        public float Push { get; set; }

        public bool IsOver(FlyingText other, float near) => way == other.way && Math.Abs(from.X - other.from.X) < near;

        public void Begin(BattleFigure bearer, Vector2 at, float side, float way, float wait)
        {
            (Bearer, from, this.side, this.way, Age, Rise, Push) = (bearer, at, side, way, -wait, 0, 0);
            Thing.Active = wait <= 0;
        }

        public void Write(string text, float size, SKColor upper, SKColor lower, string above, string font)
        {
            (number.Text, number.Size, number.Colour, number.LowerColour, number.Font) = (text, size, upper, lower, font);
            (word.Text, word.Size) = (above, size * .62f);
            Size = size * (above.Length > 0 ? .016f : .01f);
            word.Object.LocalPosition = new(-size * .002f, size * .0095f, 0);
            Put(0, Scale.At(0), 1);
        }

        public void Put(float across, float scale, float alpha)
        {
            Thing.LocalPosition = new(from.X + side * across, from.Y + way * (Rise + Push), 0);
            Thing.LocalScale = new(scale, scale, 1);
            group.Alpha = alpha;
        }
    }
}
