using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Game;

/// <summary>Effects on fighters: those that play once, and those that stay.</summary>
public sealed class BattleEffects(SceneObject field)
{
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
    static readonly Vector2 FirstSign = new(-.26f, .2f);
    const float MakeWaySeconds = .2f;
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
        public bool Lasts, IsOver, IsSign, IsBlow, IsMark, IsUltimate, MakesWay;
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
        effect.IsBlow = effect.IsUltimate || follow && effect.Animator.Seconds <= MaxHitSeconds;
        effect.IsMark = !effect.IsUltimate && follow && !bearer.Role.attack.IsAttack;
        effect.Picture.Order = effect.Row.layer > 0 ? effect.Row.layer : UsualOrder;
        Place(effect, at ?? bearer.Point(effect.Row.pos));
        return effect.Animator.Seconds;
    }

    /// <summary>Fades out what is left of an ultimate.</summary>
    public void MakeWay()
    {
        foreach (Effect one in shown) one.MakesWay |= one.IsUltimate;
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

    public void Drop(uint id, BattleFigure bearer) => shown.Find(one => one.Lasts && one.Id == id && one.Bearer == bearer)?.IsOver = true;

    public void DropAll(BattleFigure bearer)
    {
        foreach (Effect one in shown) if (one.Lasts && one.Bearer == bearer) one.IsOver = true;
    }

    /// <summary>Called once a frame, after the figures.</summary>
    public void Follow()
    {
        for (int i = shown.Count - 1; i >= 0; i--)
        {
            Effect one = shown[i];
            one.Animator.Speed = one.IsBlow ? HitSpeed : 1;
            if (one.MakesWay) Fade(one);
            if (one.IsOver) Retire(i);
            else if (one.IsSign)
                one.Thing.LocalPosition = new(one.Bearer!.Point(E_RolePos.E_BloodBar) + FirstSign + new Vector2(SignsBefore(i) * SignPitch, 0), 0);
            else if (one.Bearer is { } bearer)
            {
                Place(one, bearer.Point(one.Row.pos));
                if (one.IsMark && one.Animator.Time > SecondsInFront) one.Picture.Order = bearer.Order - 1;
                if (one.Lasts) one.Picture.Order = OnGround(one) ? bearer.Order - 1 : bearer.Order;
            }
        }
    }

    static void Fade(Effect one)
    {
        float left = one.Picture.Colour.Alpha / 255f - Clock.RealStep / MakeWaySeconds;
        one.IsOver |= left <= 0;
        one.Picture.Colour = SKColors.White.WithAlpha((byte)(Math.Max(left, 0) * 255));
    }

    int SignsBefore(int place)
    {
        int count = 0;
        for (int i = 0; i < place; i++) if (shown[i].IsSign && shown[i].Bearer == shown[place].Bearer) count++;
        return count;
    }

    /// <param name="on">Fighter whose size the effect has to fit; null for its own size.</param>
    Effect? Show(uint id, bool flip, BattleFigure? on, string? clip = null)
    {
        if (TableResMgr.GetRecordById<TabGameResData>(id) is not { } row) return null;
        if (!clips.TryGetValue(row.res_path, out BundleClips? known)) clips[row.res_path] = known = new(row.res_path);
        clip ??= row.res_name;
        if (known.Find(clip) == null) return null;
        if (flip && known.Find($"{clip}~") != null) clip += '~';
        if (!idle.TryPop(out Effect? effect)) effect = Make();
        (effect.Id, effect.Row, effect.Picture.Colour) = (id, row, SKColors.White);
        effect.Lasts = effect.IsOver = effect.IsSign = effect.IsBlow = effect.IsMark = effect.IsUltimate = effect.MakesWay = false;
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
        effect.Animator.Ended += name =>
        {
            if (effect.Lasts) TurnIntoSign(effect, name);
            else effect.IsOver = true;
        };
        return effect;
    }

    static void TurnIntoSign(Effect effect, string name)
    {
        Sprite? sign = effect.Animator.Clips?.Find(name)?.At(effect.Animator.Seconds * SignMoment);
        effect.Animator.Clips = null;
        (effect.Picture.Sprite, effect.Picture.Order, effect.IsSign) = (sign, UsualOrder, true);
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
