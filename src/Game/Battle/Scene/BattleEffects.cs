using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Game;

/// <summary>Effects on fighters: those that play once, and those that stay.</summary>
public sealed class BattleEffects(SceneObject field)
{
    /// <summary>Dome around fighters with a shield.</summary>
    [Ref(typeof(ResGameResInfo))] internal const uint Dome = 11100041;

    /// <summary>Draw order of effects before all fighters.</summary>
    const int UsualOrder = 40;

    /// <summary>Scale of the signs that lasting effects leave over the health bar.</summary>
    const float SignSize = .3f;
    /// <summary>Moment of an effect that is shown as its sign, as a share of its length.</summary>
    const float SignMoment = .45f;
    /// <summary>Distance between two signs, in fight units.</summary>
    const float SignPitch = .36f;
    /// <summary>Speed of hit effects in the fight's time: at the usual speed of a fight they take as long as their sounds.</summary>
    const float HitSpeed = 1 / BattlePace.UsualSpeed;
    /// <summary>Seconds up to which an effect counts as that of a hit.</summary>
    const float MaxHitSeconds = .9f;
    /// <summary>Position of the first sign, in fight units from the health bar.</summary>
    static readonly Vector2 FirstSign = new(-.26f, .2f);
    /// <summary>Seconds in which an ultimate's effect fades out.</summary>
    const float FadeSeconds = .2f;
    /// <summary>Seconds for which the effect of a hit is drawn before its target. After that the target is drawn before it.</summary>
    const float SecondsInFront = .14f;

    sealed class Effect(SceneObject thing)
    {
        public readonly SceneObject Thing = thing;
        public readonly SpriteRenderer Picture = thing.Add<SpriteRenderer>();
        public readonly Animator Animator = thing.Add<Animator>();
        public uint Id;
        /// <summary>Fighter whom the effect follows; null when it stays where it is.</summary>
        public BattleFigure? Bearer;
        public TabGameResData Row = null!;
        /// <summary>True when the effect stays until it is dropped.</summary>
        public bool Lasts;
        /// <summary>True when a lasting effect has played and is only a sign over the health bar.</summary>
        public bool IsSign;
        /// <summary>True when the effect runs at the speed of hits.</summary>
        public bool IsHit;
        /// <summary>True when the effect belongs to the target of a hit, who is soon drawn before it.</summary>
        public bool IsOnTarget;
        public bool IsUltimate;
        /// <summary>True when the effect fades out before its end.</summary>
        public bool IsFading;
        /// <summary>True when the effect is removed in the next frame.</summary>
        public bool IsOver;
    }

    readonly Stack<Effect> idle = [];
    readonly List<Effect> shown = [];
    readonly Dictionary<string, BundleClips> clips = [];

    /// <summary>Plays an effect once.</summary>
    /// <param name="at">Null: at the point of the body that the effect names.</param>
    /// <param name="ultimate">Clip of an ultimate; null takes that of the table.</param>
    /// <returns>Seconds that the effect takes.</returns>
    public float Play(uint id, BattleFigure bearer, Vector2? at, bool follow, bool flip, string? ultimate = null)
    {
        if (Show(id, flip, at == null ? bearer : null, ultimate) is not { } effect) return 0;
        // Effects of hits grow less than their target, which has to stay visible.
        if (at == null && effect.Row.pos == E_RolePos.E_Body) effect.Thing.LocalScale /= MathF.Sqrt(Math.Max(bearer.SizeOf(effect.Row.pos), 1));
        effect.Bearer = follow ? bearer : null;
        effect.IsUltimate = ultimate != null;
        effect.IsHit = effect.IsUltimate || follow && effect.Animator.Seconds <= MaxHitSeconds;
        effect.IsOnTarget = !effect.IsUltimate && follow && !bearer.Role.attack.IsAttack;
        effect.Picture.Order = effect.Row.layer > 0 ? effect.Row.layer : UsualOrder;
        Place(effect, at ?? bearer.Point(effect.Row.pos));
        return effect.Animator.Seconds;
    }

    /// <summary>Fades out what is left of an ultimate.</summary>
    public void MakeWay()
    {
        foreach (Effect effect in shown) if (effect.IsUltimate) effect.IsFading = true;
    }

    /// <summary>Shows an effect until it is dropped.</summary>
    /// <param name="closesIn">True to begin large and shrink to the fighter.</param>
    public void Keep(uint id, BattleFigure bearer, bool closesIn = false)
    {
        const float Wide = 3, Seconds = .2f;
        if (Show(id, flip: false, bearer) is not { } effect) return;
        (effect.Bearer, effect.Lasts) = (bearer, true);
        Place(effect, bearer.Point(effect.Row.pos));
        if (!closesIn) return;
        Vector3 size = effect.Thing.LocalScale;
        effect.Thing.LocalScale = size * Wide;
        effect.Thing.Tween.ScaleTo(size, Seconds).With(Ease.OutQuad);
    }

    public void Drop(uint id, BattleFigure bearer) =>
        shown.Find(effect => effect is { Lasts: true, IsOver: false } && effect.Id == id && effect.Bearer == bearer)?.IsOver = true;

    public void DropAll(BattleFigure bearer)
    {
        foreach (Effect effect in shown) if (effect.Lasts && effect.Bearer == bearer) effect.IsOver = true;
    }

    /// <summary>Called once a frame, after the figures.</summary>
    public void Follow()
    {
        for (int i = shown.Count - 1; i >= 0; i--)
        {
            Effect effect = shown[i];
            effect.Animator.Speed = effect.IsHit ? HitSpeed : 1;
            if (effect.IsFading) Fade(effect);
            if (effect.IsOver) Retire(i);
            else if (effect.IsSign) PlaceSign(i);
            else if (effect.Bearer is { } bearer)
            {
                Place(effect, bearer.Point(effect.Row.pos));
                if (effect.IsOnTarget && effect.Animator.Time > SecondsInFront) effect.Picture.Order = bearer.Order - 1;
                if (effect.Lasts) effect.Picture.Order = OnGround(effect) ? bearer.Order - 1 : bearer.Order;
                // The buff outlasts a shield that is used up.
                if (effect.Id == Dome) effect.Picture.Colour = bearer.Role.data.mWall > 0 ? SKColors.White : SKColors.Transparent;
            }
        }
    }

    static void Fade(Effect effect)
    {
        float left = effect.Picture.Colour.Alpha / 255f - Clock.RealStep / FadeSeconds;
        if (left <= 0) effect.IsOver = true;
        effect.Picture.Colour = SKColors.White.WithAlpha((byte)(Math.Max(left, 0) * 255));
    }

    /// <summary>Places a sign beside the bearer's older ones.</summary>
    void PlaceSign(int index)
    {
        Effect sign = shown[index];
        int older = 0;
        for (int i = 0; i < index; i++) if (shown[i].IsSign && shown[i].Bearer == sign.Bearer) older++;
        sign.Thing.LocalPosition = new(sign.Bearer!.Point(E_RolePos.E_BloodBar) + FirstSign + new Vector2(older * SignPitch, 0), 0);
    }

    /// <summary>Starts an effect. Null when the tables or the bundle don't have it.</summary>
    /// <param name="on">Fighter whose size the effect has to fit; null for its own size.</param>
    /// <param name="clip">Null takes the clip of the table.</param>
    Effect? Show(uint id, bool flip, BattleFigure? on, string? clip = null)
    {
        if (TableResMgr.GetRecordById<TabGameResData>(id) is not { } row) return null;
        if (!clips.TryGetValue(row.res_path, out BundleClips? known)) clips[row.res_path] = known = new(row.res_path);
        clip ??= row.res_name;
        if (known.Find(clip) == null) return null;
        if (flip && known.Find($"{clip}~") != null) clip += '~';
        if (!idle.TryPop(out Effect? effect)) effect = Make();
        (effect.Id, effect.Row, effect.Picture.Colour) = (id, row, SKColors.White);
        effect.Lasts = effect.IsSign = effect.IsHit = effect.IsOnTarget = effect.IsUltimate = effect.IsFading = effect.IsOver = false;
        effect.Thing.Active = true;
        float size = on?.SizeOf(row.pos) ?? 1;
        effect.Thing.LocalScale = new(flip ? -row.scale * size : row.scale * size, row.scale_y * size, 1);
        effect.Animator.Clips = known;
        effect.Animator.Play(clip);
        shown.Add(effect);
        return effect;
    }

    Effect Make()
    {
        Effect effect = new(new("Effect", field));
        effect.Animator.Ended += _ =>
        {
            if (effect.Lasts) TurnIntoSign(effect);
            else effect.IsOver = true;
        };
        return effect;
    }

    static void TurnIntoSign(Effect effect)
    {
        effect.Animator.Time = effect.Animator.Seconds * SignMoment;   // stays there, and so keeps the picture in memory
        effect.Picture.Order = UsualOrder;
        effect.IsSign = true;
        effect.Thing.LocalScale = new(SignSize, SignSize, 1);
    }

    static bool OnGround(Effect effect) => effect.Row.pos is E_RolePos.E_Shadow or E_RolePos.E_Foot or E_RolePos.E_FrontFoot;

    /// <summary>Places an effect. Its offset grows with its size.</summary>
    static void Place(Effect effect, Vector2 at)
    {
        ResGameResInfo row = effect.Row.tab_data;
        Vector3 scale = effect.Thing.LocalScale;
        effect.Thing.LocalPosition = new(at.X + row.offsetX * Math.Abs(scale.X), at.Y + row.offsetY * scale.Y, 0);
    }

    void Retire(int index)
    {
        Effect effect = shown[index];
        shown.RemoveAt(index);
        effect.Bearer = null;
        effect.Thing.StopTweens();
        effect.Thing.Active = false;
        idle.Push(effect);
    }
}
