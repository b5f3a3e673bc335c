using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Shows a fight: the rules say what happens, the scene what it looks and sounds like.</summary>
public sealed partial class BattleScene
{
    readonly BattlePlace ground;
    readonly BattleEffects effects;
    readonly FlyingTexts texts;
    readonly Afterimages afterimages;
    readonly TurnMark turn;
    readonly BrushStroke stroke;
    readonly BattleSounds sounds = new();
    readonly BattlePace pace;
    readonly List<BattleFigure> figures = [];
    readonly Dictionary<RoleBase, BattleFigure> byRole = [];
    /// <summary>Real seconds from the last blow to the first cheer.</summary>
    const float Astonished = .45f;
    /// <summary>Parts of a whole side's life.</summary>
    const float Remains = .2f, Safe = .5f;
    /// <summary>Nothing moves for so long after the last blow on a chief, and how dark it is about it.</summary>
    const float LastStill = .45f, LastDark = .8f;
    /// <summary>Who has begun the latest blow.</summary>
    BattleFigure? striker;
    BattleFigure? lastDead, fallen;
    double gladAt;
    bool hasCelebrated;

    public BattleScene(uint mapId, BattlePace pace)
    {
        this.pace = pace;
        ground = BattlePlace.Create(mapId);
        effects = new(ground.Object);
        texts = new(ground.Object, Eye, figures);
        afterimages = new(ground.Object);
        turn = new SceneObject("Turn", ground.Object).Add<TurnMark>();
        stroke = new SceneObject("Stroke", ground.Object).Add<BrushStroke>();
    }

    /// <summary>Set while the page of the fight is open.</summary>
    public BattleHud? Hud { get; set; }
    public IReadOnlyList<BattleFigure> Figures => figures;
    public BattleCamera Eye => ground.Eye;
    /// <summary>One of those of which the player has won many.</summary>
    public bool IsRoutine { init => texts.IsRoutine = value; }
    /// <summary>Told whether it was won, and whether the player has run.</summary>
    public Action<bool, bool>? Over { get; set; }

    /// <summary>Nobody strikes, and nothing is about to land.</summary>
    public bool IsQuiet => figures.TrueForAll(static figure => !figure.Role.attack.IsAttack);

    /// <summary>Whoever is at something only makes himself or his friends ready.</summary>
    public bool IsPreparing => figures.TrueForAll(static figure =>
        figure.Role.attack.skill is null or { skillType: SkillTypeEnum.E_Passive, skillEffect: not EffectEnum.E_Hurt });

    /// <summary>Hardly anything is left of the others: what remains to be done holds no surprise.</summary>
    public bool IsAsGoodAsWon => LifeOf(isEnemy: true) < Remains && LifeOf(isEnemy: false) > Safe;

    /// <summary>How close it is to its end, from 0 to 1.</summary>
    public float Seriousness => 1 - Math.Min(LifeOf(isEnemy: false), LifeOf(isEnemy: true));

    /// <summary>Everybody can be seen.</summary>
    public bool IsReady => figures.TrueForAll(static figure => figure.Movements.IsReady);

    public void Add(RoleBase role)
    {
        var figure = new BattleFigure(role, ground.Object, afterimages, Eye);
        figures.Add(figure);
        byRole.Add(role, figure);
        effects.Keep(role.row.data.own_fx, figure);
        if (!role.IsEnemy) effects.Keep(BattleUISys.ShownGongEffect(role.resId), figure);
        // The bearer of a ward appears before anybody has struck.
        foreach (SkillInstance skill in role.skills.mSkillList) if (skill.ward != 0) BattleHud.ExpectSplash(skill);
        Frame();
    }

    /// <summary>Looks at all of them. Once they are painted, it is known how much room they need.</summary>
    public void Frame()
    {
        (Vector2 Low, Vector2 High)[] rooms = [.. figures.Select(static one => one.Room)];
        Eye.Frame(rooms.Select(static room => room.Low).Aggregate(Vector2.Min), rooms.Select(static room => room.High).Aggregate(Vector2.Max), rooms.Length);
    }

    /// <summary>Once a frame, after the rules.</summary>
    public void Follow()
    {
        foreach (BattleFigure figure in figures)
        {
            figure.Follow();
            if (Hud != null) figure.Movements.Keep();
            // Whoever runs off to strike doesn't leave behind what was wound around him.
            if (figure.Role is { attack.IsAttack: true } role && role.Position != role.StandPosition && ultimate != null
                && ultimate.skillTargets.Contains(role)) MakeWay();
        }
        if (!hasCelebrated && figures is [{ Role.battle.batState: BattleState.E_Result }, ..]) End();
        turn.Follow(fallen != null && pace.IsStill ? null : striker is { Role.attack.IsAttack: true } ? striker : UpNext);
        effects.Follow(pace.OfBlows);
        texts.Fly();
        afterimages.Fade();
        ground.Darkness = IsOpening ? Come() : fallen != null && pace.IsStill ? LastDark : pace.Darkness;
        Hud?.Follow();
    }

    public void Leave() => ground.Object.Destroy();

    /// <summary>Whom somebody means who taps a point of the screen: the foremost whose body lies there, or whoever is nearest.</summary>
    /// <param name="isSure">Only whoever is there himself.</param>
    public RoleBase? EnemyAt(Vector2 pixel, bool isSure = false)
    {
        const float Near = 1.3f;
        Vector2 at = ground.Eye.Camera.ToWorld(pixel);
        (BattleFigure? nearest, float least) = (null, isSure ? 0 : Near);
        foreach (BattleFigure figure in figures)
        {
            if (figure.Role is { IsEnemy: false } or { IsDead: true } || figure.DistanceTo(at) is var far && far > least) continue;
            if (far < least || nearest == null || figure.Order > nearest.Order) (nearest, least) = (figure, far);
        }
        return nearest?.Role;
    }

    /// <summary>First somebody falls, and everybody looks; then whoever still stands has something to be glad about.</summary>
    void End()
    {
        if (fallen == null)
        {
            fallen = lastDead ?? figures[0];
            gladAt = Clock.SinceStart + Astonished;
            Hud?.Settle();
            if (fallen.Role is { IsDead: true, battle: { IsWin: true } battle } && battle.setup.type.HasChief()) gladAt += ShowLastBlow(fallen);
            else if (fallen.Role.IsDead) Eye.LeanTo(fallen.Point(E_RolePos.E_Body));
        }
        if (Clock.SinceStart < gladAt) return;
        hasCelebrated = true;
        ground.IsEvening &= !figures[0].Role.battle.IsWin;
        foreach (BattleFigure figure in figures) figure.StandsOut = false;
        foreach (BattleFigure figure in figures) if (figure.Role is { IsDead: false } role && role.IsEnemy != role.battle.IsWin) figure.Play(SkillManager.Win);
    }

    /// <summary>For a breath there is nobody but him and whoever has felled him.</summary>
    /// <returns>For how many real seconds.</returns>
    float ShowLastBlow(BattleFigure fallen)
    {
        float seconds = pace.Stop(LastStill);
        fallen.StandsOut = true;
        if (fallen.Role.target.attacker is { IsEnemy: false } by && byRole.TryGetValue(by, out BattleFigure? victor)) victor.StandsOut = true;
        Vector2 at = fallen.Point(E_RolePos.E_Body);
        Eye.LeanTo(at, seconds);
        stroke.Draw(at, BattleField.Back(CampType.E_RED));
        sounds.Play(Sounds.LastBlow);
        Hud?.Veil(seconds);
        return seconds;
    }

    BattleFigure? UpNext => figures is [{ Role.battle: { batState: BattleState.E_Update, UpNext: { } next } }, ..] ? byRole.GetValueOrDefault(next) : null;

    float LifeOf(bool isEnemy)
    {
        (long life, long most) = (0, 1);
        foreach (BattleFigure figure in figures)
            if (figure.Role.IsEnemy == isEnemy) (life, most) = (life + figure.Role.data.mHp, most + figure.Role.data.CurrentMaxhp);
        return Math.Min(life / (float)most, 1);
    }
}
