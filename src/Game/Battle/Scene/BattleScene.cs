using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Shows a fight: the rules say what happens, the scene what it looks and sounds like.</summary>
public sealed class BattleScene : IBattleScene
{
    const float CritShake = .45f;
    const uint TargetMark = 11200008, UsualHit = 11100002;

    readonly BattleGround ground;
    readonly BattleEffects effects;
    readonly FlyingTexts texts;
    readonly Afterimages afterimages;
    readonly BattleSounds sounds = new();
    readonly BattlePace pace;
    readonly List<BattleFigure> figures = [];
    readonly Dictionary<RoleBase, BattleFigure> byRole = [];
    BattleFigure? marked;
    uint ultimateEffect;
    bool hasCelebrated;
    /// <summary>Who has appeared in person. Once is enough.</summary>
    readonly HashSet<uint> presented = [];

    public BattleScene(uint mapId, BattlePace pace)
    {
        this.pace = pace;
        ground = BattleGround.Create(mapId);
        effects = new(ground.Object);
        texts = new(ground.Object);
        afterimages = new(ground.Object);
    }

    /// <summary>Set while the page of the fight is open.</summary>
    public BattleHud? Hud { get; set; }
    public IReadOnlyList<BattleFigure> Figures => figures;
    public BattleCamera Eye => ground.Eye;
    /// <summary>Told whether it was won, and whether the player has run.</summary>
    public Action<bool, bool>? Over { get; set; }

    /// <summary>Nobody strikes, and nothing is about to land.</summary>
    public bool IsQuiet => figures.TrueForAll(static figure => !figure.Role.attack.IsAttack);

    /// <summary>How close it is to its end, from 0 to 1.</summary>
    public float Seriousness => 1 - Math.Min(LifeOf(isEnemy: false), LifeOf(isEnemy: true));

    float LifeOf(bool isEnemy)
    {
        (long life, long most) = (0, 1);
        foreach (BattleFigure figure in figures)
            if (figure.Role.IsEnemy == isEnemy) (life, most) = (life + figure.Role.data.mHp, most + figure.Role.data.CurrentMaxhp);
        return Math.Min(life / (float)most, 1);
    }

    /// <summary>Everybody can be seen.</summary>
    public bool IsReady => figures.TrueForAll(static figure => figure.Movements.IsReady);

    public void Add(RoleBase role)
    {
        var figure = new BattleFigure(role, ground.Object, afterimages);
        figures.Add(figure);
        byRole.Add(role, figure);
        effects.Keep(role.row.data.own_fx, figure);
        if (!role.IsEnemy) effects.Keep(BattleUISys.ShownGongEffect(role.resId), figure);
    }

    /// <summary>Once a frame, after the rules.</summary>
    public void Follow()
    {
        foreach (BattleFigure figure in figures)
        {
            figure.Follow();
            figure.Movements.Keep();
        }
        if (!hasCelebrated && figures is [{ Role.battle.batState: BattleState.E_Result }, ..]) Celebrate();
        effects.Follow();
        texts.Fly();
        afterimages.Fade();
        ground.Darkness = pace.Darkness;
        Hud?.Follow();
    }

    public void Leave() => ground.Object.Destroy();

    /// <summary>Whose body lies under a point of the screen.</summary>
    public RoleBase? EnemyAt(Vector2 pixel)
    {
        Vector2 at = ground.Eye.Camera.ToWorld(pixel);
        return figures.Where(figure => figure.Role is { IsEnemy: true, IsDead: false } && figure.Contains(at)).MaxBy(static figure => figure.Order)?.Role;
    }

    public void PlayClip(RoleBase role, string clip)
    {
        if (!byRole.TryGetValue(role, out BattleFigure? figure)) return;
        figure.Play(clip);
        sounds.Move(clip);
    }

    public void ShowEffect(RoleBase role, uint effectId, Vector2? at, bool follow, bool holdFlip)
    {
        if (!byRole.TryGetValue(role, out BattleFigure? figure)) return;
        // What hits somebody comes from whoever strikes him.
        RoleBase from = role.attack.IsAttack ? role : role.target.attacker ?? role;
        if (effectId == UsualHit && from.attack.skill?.row.fly_fxId > 0) return;   // it would hide what is really to be seen
        float seconds = effects.Play(effectId, figure, at, follow, flip: !holdFlip && from.IsEnemy != from.IsFlipped);
        if (effectId == ultimateEffect) pace.Linger(seconds);
    }

    public void KeepEffect(RoleBase role, uint effectId)
    {
        if (!byRole.TryGetValue(role, out BattleFigure? figure)) return;
        effects.Keep(effectId, figure);
        sounds.State(effectId);
    }

    public void DropEffect(RoleBase role, uint effectId)
    {
        if (byRole.TryGetValue(role, out BattleFigure? figure)) effects.Drop(effectId, figure);
    }

    public void PlaySound(uint soundId) => sounds.Play(soundId);
    public void ShakeCamera() => ground.Eye.Shake();

    public void ShowText(RoleBase role, E_RolePos from, ETextType kind, string text, bool raise)
    {
        if (!byRole.TryGetValue(role, out BattleFigure? figure)) return;
        texts.Show(figure, figure.Point(from), kind, text, raise);
        sounds.Text(kind);
        if (kind is not (ETextType.E_Hurt or ETextType.E_HurtCrit or ETextType.E_ShieldDamage)) return;
        bool isCrit = kind == ETextType.E_HurtCrit;
        figure.TakeBlow(isCrit);
        if (role.target.attacker is { } attacker && byRole.TryGetValue(attacker, out BattleFigure? striker)) striker.Strike(isCrit);
        if (isCrit) ground.Eye.Shake(CritShake);
    }

    public void ShowHealth(RoleBase role) => Hud?.ShowHealth(role);

    public void ShowSkillIcon(RoleBase role, bool show)
    {
        if (show && role.skills.GetEsoSkill() is { } skill) FighterMovements.ExpectUltimate(skill);
        Hud?.ShowSkillIcon(role, show);
    }

    public void ShowDeath(RoleBase role)
    {
        if (byRole.TryGetValue(role, out BattleFigure? figure)) effects.DropAll(figure);
        Hud?.ShowDeath(role);
    }

    public void ShowRound(int round)
    {
        sounds.Play(Sounds.Round);
        Hud?.ShowRound(round);
    }

    public void ShowCombo(CampType camp, int hits)
    {
        if (camp == CampType.E_BLUE) Hud?.ShowCombo(hits);
    }

    public void ShowEnergy(CampType camp, int energy)
    {
        if (camp == CampType.E_BLUE) Hud?.ShowEnergy(energy);
    }

    public void ShowSkillBanner(SkillInstance skill)
    {
        sounds.Begin(skill);
        if (skill.row.data.attach_state != 0)
            foreach (RoleBase target in skill.skillTargets) if (byRole.TryGetValue(target, out BattleFigure? figure)) figure.Movements.ExpectFlight();
        Hud?.ShowBanner(skill);
    }

    public void ShowSplash(SkillInstance skill) => Hud?.ShowSplash(skill, pace.Present());
    public void ShowWard(CampType camp, SkillInstance? skill) => Hud?.ShowWard(camp, skill);

    public void ShowUltimate(SkillInstance skill)
    {
        ultimateEffect = skill.row.fly_fxId;
        FighterMovements.ExpectUltimate(skill);
        Hud?.ShowUse(skill.role);
        if (presented.Add(skill.role.resId)) Hud?.ShowSplash(skill, pace.Present());
        else pace.Present(isKnown: true);
    }

    public void ShowTarget(RoleBase? role)
    {
        if (marked != null) effects.Drop(TargetMark, marked);
        marked = role == null ? null : byRole.GetValueOrDefault(role);
        if (marked != null) effects.Keep(TargetMark, marked);
    }

    /// <summary>Whoever still stands has something to be glad about.</summary>
    void Celebrate()
    {
        hasCelebrated = true;
        foreach (BattleFigure figure in figures) if (figure.Role is { IsDead: false } role && role.IsEnemy != role.battle.IsWin) figure.Play(SkillManager.Win);
    }

    public void OnBattleOver(bool isWin, bool quit) => Over?.Invoke(isWin, quit);
}
