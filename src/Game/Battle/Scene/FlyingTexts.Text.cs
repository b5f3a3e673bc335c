using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Game;

// A single text, and the styles of texts.
public sealed partial class FlyingTexts
{
    const int Order = 60;
    /// <summary>Distance from the fighter at which a text stops, to the side, in fight units.</summary>
    const float RestAside = .42f;
    /// <summary>Height by which a text rises, in fight units.</summary>
    const float RestUp = .5f;
    /// <summary>Smallest gap beside another text, in fight units.</summary>
    const float GapAside = .04f;
    /// <summary>Smallest gap above and below another text, in fight units.</summary>
    const float GapAbove = .12f;
    /// <summary>Seconds for which a text is visible.</summary>
    const float VisibleSeconds = .85f;
    /// <summary>Age in seconds at which a text begins to fade.</summary>
    const float FadeFromSeconds = .6f;
    /// <summary>Seconds in which a text rises.</summary>
    const float RiseSeconds = .16f;
    /// <summary>Seconds after the rise in which a number adds up further damage.</summary>
    const float AddingSeconds = .4f;
    /// <summary>Share by which a number swells when damage is added.</summary>
    const float SwellShare = .35f;
    /// <summary>Seconds in which the swelling ends.</summary>
    const float SwellSeconds = .14f;
    /// <summary>Speed of words once they have risen; 1 is that of the rise.</summary>
    const float WordSpeed = .45f;
    /// <summary>Speed of numbers once they have risen; 1 is that of the rise.</summary>
    const float NumberSpeed = .65f;
    /// <summary>Share of the way at which a text begins, so that it doesn't cross others.</summary>
    const float StartShare = .55f;
    /// <summary>Share of full health from which on a number is written in full size.</summary>
    const float FullSizeShare = .2f;
    /// <summary>Scale of the smallest numbers.</summary>
    const float MinScale = .62f;
    /// <summary>Scale of numbers in fights without a boss.</summary>
    const float OrdinaryScale = 1.24f;
    /// <summary>Height of a line in fight units, for each point of the font's size.</summary>
    const float LineHeight = .0105f;
    /// <summary>Height of a number with a word over it, in fight units for each point.</summary>
    const float HeightWithWord = .016f;
    /// <summary>Width of a digit in fight units, for each point.</summary>
    const float DigitWidth = .0062f;
    /// <summary>Width of a Chinese character in fight units, for each point.</summary>
    const float CharacterWidth = .0105f;

    /// <param name="Sign">Sign before the number.</param>
    /// <param name="Word">Word over the number.</param>
    sealed record Style(float Size, string Upper, string Lower, string Sign = "", string Word = "", bool IsWord = false)
    {
        public readonly SKColor From = SKColor.Parse(Upper), To = SKColor.Parse(Lower);
    }

    static readonly Dictionary<ETextType, Style> Styles = new()
    {
        [ETextType.E_Hurt] = new(40, "#FFFFFF", "#FFD9B0", "-"),
        [ETextType.E_HurtCrit] = new(54, "#FFF09A", "#FF9A2A", "-", GameUtil.GetAttrName(HeroAttrEnum.E_Crit)),
        [ETextType.E_Cure] = new(32, "#C8FF9A", "#58C23E", "+"),
        [ETextType.E_CureCrit] = new(42, "#DCFFB0", "#3FB52E", "+", GameUtil.GetText(FightTexts.LuckyCure)),
        [ETextType.E_Shield] = new(34, "#D6F4FF", "#6FBFE6", "+"),
        [ETextType.E_ShieldDamage] = new(32, "#D8E6EE", "#7F9FB4", "-"),
        [ETextType.E_State] = new(26, "#FFF3A0", "#FFD21E", IsWord: true),
        [ETextType.E_StateNeg] = new(26, "#FFB09A", "#FF5236", IsWord: true),
        [ETextType.E_Dot] = new(32, "#F0C8FF", "#B060D8", "-"),
        [ETextType.E_NoDamage] = new(42, "#FFF3A0", "#FFD21E"),   // in place of a number, so it doesn't wait as other words do
    };

    // Height, scale and alpha of a text by its age in seconds.
    static readonly KeyCurve Up =
        new(new(0, 0), new(RiseSeconds, .42f, Ease.OutQuad), new(.55f, .5f, Ease.OutQuad), new(VisibleSeconds, .62f, Ease.InQuad));
    static readonly KeyCurve Scale =
        new(new(0, .5f), new(.07f, 1.35f, Ease.OutQuad), new(RiseSeconds, 1, Ease.InOutQuad), new(VisibleSeconds, .85f, Ease.InQuad));
    static readonly KeyCurve Alpha = new(new(0, 1), new(FadeFromSeconds, 1), new(VisibleSeconds, 0));

    sealed class FlyingText
    {
        readonly WorldText number, word;
        readonly Group group;
        /// <summary>Position at which the text begins.</summary>
        Vector2 from;
        Vector2 extent;
        /// <summary>1 for a text to the right of its fighter, -1 to the left.</summary>
        float side;
        /// <summary>1 for a text that rises, -1 for one that sinks.</summary>
        float rise;
        /// <summary>Shift of the text's middle upwards, for the word over a number.</summary>
        float above;
        /// <summary>Half width of a broad fighter beside whom the text stands; 0 when it stands over the head.</summary>
        float breadth;
        /// <summary>How much the number is swollen by further damage, from 0 to 1.</summary>
        float swelling;

        public FlyingText(SceneObject field)
        {
            Thing = new("Number", field);
            group = Thing.Add<Group>();
            number = Thing.Add(new WorldText { Order = Order, Outline = 4.5f, Slant = .16f });
            word = new SceneObject("Word", Thing).Add(new WorldText { Order = Order, Font = "brush", Outline = 4, Colour = new(0xFF, 0x6A, 0x3A) });
        }

        public SceneObject Thing { get; }
        /// <summary>Seconds since the text became visible; below 0 while it waits.</summary>
        public float Age { get; set; }

        public BattleFigure? Bearer { get; private set; }
        /// <summary>Text as the rules have written it; for a number, the sum.</summary>
        public string Said { get; private set; } = "";

        /// <summary>False for numbers.</summary>
        public bool IsWord { get; private set; }

        public ETextType Kind { get; set; }
        public long Amount { get; set; }
        public bool IsCritical => Kind is ETextType.E_HurtCrit or ETextType.E_CureCrit;

        /// <summary>True when the text adds up further damage or healing of a kind.</summary>
        public bool Counts(ETextType kind, BattleFigure of) =>
            Bearer == of && !IsWord && Count == 1 && Plain(Kind) == Plain(kind) && Age < RiseSeconds + AddingSeconds;

        public void Add(long amount, ETextType kind)
        {
            Amount += amount;
            Said = $"{Amount}";
            if (Kind == ETextType.E_Dot) Kind = kind;
            Age = Math.Min(Age, RiseSeconds);
            swelling = 1;
        }

        /// <summary>Kind by which numbers are added up: damage over time counts as damage, crits only count as crits.</summary>
        static ETextType Plain(ETextType kind) => kind == ETextType.E_Dot ? ETextType.E_Hurt : kind;

        public void Wait(float seconds)
        {
            Age -= seconds;
            Thing.Active = false;
        }

        /// <summary>Fades the text out to make room for another one.</summary>
        public void Leave()
        {
            if (Age > 0) Age = Math.Max(Age, FadeFromSeconds);
            else if (IsWord) Age = VisibleSeconds;
        }

        /// <summary>Number of equal texts over the side's fighters for which this one stands.</summary>
        public int Count { get; private set; }

        /// <summary>True when the text also stands for an equal one over a fighter of the side.</summary>
        public bool Says(string word, ETextType kind, BattleFigure other)
        {
            bool isShared = Bearer != other || Count > 1 && !IsWord;
            return isShared && Bearer!.Role.camp == other.Role.camp && Kind == kind && Said == word && Age < FadeFromSeconds;
        }

        public void SayAgain()
        {
            Count++;
            Age = Math.Min(Age, RiseSeconds);
        }

        /// <summary>Shift from the text's own place.</summary>
        public Vector2 Aside { get; set; }

        /// <summary>True when two texts would cover each other.</summary>
        public bool Covers(FlyingText other)
        {
            Vector2 apart = Vector2.Abs(Rest - other.Rest), room = (extent + other.extent) / 2;
            return Math.Abs(Age - other.Age) < VisibleSeconds && apart.X < room.X + GapAside && apart.Y < room.Y + GapAbove;
        }

        public Vector2 Extent => extent;

        /// <summary>Distance from the start to the side at which the text stops.</summary>
        float RestDistance => (breadth > 0 ? breadth + extent.X / 2 : RestAside) + Aside.X;

        /// <summary>Middle of the text where it stops.</summary>
        public Vector2 Rest => from + new Vector2(side * RestDistance, rise * (RestUp + Aside.Y) + above);

        /// <param name="side">1 to the right, -1 to the left.</param>
        /// <param name="rise">1 to rise, -1 to sink.</param>
        /// <param name="wait">Seconds until the text becomes visible.</param>
        public void Begin(string text, BattleFigure bearer, Vector2 at, float side, float rise, float wait)
        {
            Said = text;
            Count = 1;
            Bearer = bearer;
            from = at;
            this.side = side;
            this.rise = rise;
            Age = -wait;
            Aside = default;
            breadth = swelling = 0;
            Thing.Active = wait <= 0;
        }

        public bool IsOver(float ceiling) => Rest.Y + extent.Y / 2 > ceiling;

        /// <summary>Places the text beside a broad fighter, on the side of the enemies.</summary>
        public void StandBeside(float breadth)
        {
            this.breadth = breadth;
            side = -side;
        }

        /// <summary>Lowers the text of a very tall fighter under the ceiling.</summary>
        public void KeepUnder(float ceiling) => from.Y = Math.Min(from.Y, ceiling - extent.Y / 2 - above - RestUp);

        /// <summary>Keeps the text inside the picture when the camera moves.</summary>
        public void KeepWithin(float centre, float half)
        {
            Vector3 at = Thing.LocalPosition;
            float room = Math.Max(half - extent.X * Thing.LocalScale.X / 2, 0);
            Thing.LocalPosition = at with { X = Math.Clamp(at.X, centre - room, centre + room) };
        }

        /// <param name="share">Share of the full health. Small amounts are written smaller.</param>
        public void Write(Style style, string text, float share = 0)
        {
            bool isOrdinary = IsOrdinary(Bearer!);
            float size = style.Size;
            if (!style.IsWord) size *= float.Lerp(MinScale, 1, Math.Min(share / FullSizeShare, 1)) * (isOrdinary ? OrdinaryScale : 1);
            string over = share < FullSizeShare / 2 || isOrdinary ? "" : style.Word;   // small critical hits are marked by their colour only
            float height = size * (over.Length > 0 ? HeightWithWord : LineHeight);

            IsWord = style.IsWord;
            (number.Text, number.Size, number.Font) = (style.Sign + text, size, IsWord ? "brush" : "bold");
            (number.Colour, number.LowerColour) = (style.From, style.To);
            (word.Text, word.Size) = (over, size * .62f);
            word.Object.LocalPosition = new(-size * .002f, size * .0095f, 0);
            extent = new(number.Text.Sum(static letter => letter < 128 ? DigitWidth : CharacterWidth) * size, height);
            above = (height - size * LineHeight) / 2;
            if (Age <= 0) Put(0, Scale.At(0), 1);
        }

        /// <param name="up">Height above the start, in fight units.</param>
        public void Put(float up, float scale, float alpha)
        {
            float gone = float.Lerp(StartShare, 1, Math.Min(up / RestUp, 1)), farther = Math.Max(up - RestUp, 0);
            swelling = Math.Max(swelling - Clock.RealStep / SwellSeconds, 0);
            scale *= 1 + SwellShare * swelling;
            Thing.LocalPosition = new(from.X + side * RestDistance * gone, from.Y + rise * ((RestUp + Aside.Y) * gone + farther), 0);
            Thing.LocalScale = new(scale, scale, 1);
            group.Alpha = alpha;
        }
    }
}
