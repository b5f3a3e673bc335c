using System.Numerics;

namespace Qelmarch.Game;

// What the rules tell, and what becomes of it.
public sealed partial class BattleScene : IBattleScene
{
    const float CritShake = .45f, UltimateShake = 1.3f;
    [Ref(typeof(ResGameResInfo))] const uint TargetMark = 11200008, CriticalHit = 11100057;

    BattleFigure? marked;
    SkillInstance? ultimate;
    /// <summary>What it looks like.</summary>
    uint ultimateEffect;
    string? ultimateClip;
    bool isUltimateKnown;
    /// <summary>It has met somebody.</summary>
    bool hasLanded;
    readonly HashSet<CampType> introduced = [];
    /// <summary>What holds for the other side, or held last.</summary>
    SkillInstance? ward;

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
        if (effectId == SkillEvtHit.UsualHit && from.attack.skill?.row.fly_fxId > 0) return;   // it would hide what is really to be seen
        bool isUltimate = effectId == ultimateEffect;
        if (isUltimate) effects.MakeWay();
        float seconds = effects.Play(effectId, figure, at, follow, flip: !holdFlip && from.IsEnemy != from.IsFlipped, isUltimate ? ultimateClip : null);
        if (!isUltimate) return;
        pace.Linger(seconds, isUltimateKnown);
        if (ultimate!.skillEffect != EffectEnum.E_Hurt) sounds.Play(ultimate.row.hit_clip);   // it strikes nobody, and is heard all the same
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
        if (!role.attack.IsAttack && kind is (ETextType.E_Hurt or ETextType.E_HurtCrit or ETextType.E_ShieldDamage)) texts.LookAt(figure, this.striker);
        texts.Show(figure, figure.Point(from), kind, text, raise);
        if (kind == ETextType.E_ShieldDamage && role.data.mWall < 1) sounds.Play(Sounds.ShieldBroken);
        else sounds.Text(kind);
        if (kind is not (ETextType.E_Hurt or ETextType.E_HurtCrit or ETextType.E_ShieldDamage)) return;
        bool isCrit = kind == ETextType.E_HurtCrit;
        figure.TakeBlow(isCrit);
        if (role.target.attacker is { } attacker && byRole.TryGetValue(attacker, out BattleFigure? striker))
        {
            striker.Strike(isCrit);
            if (attacker.attack.skill != ultimate) MakeWay();
            else if (!hasLanded)
            {
                hasLanded = true;
                Eye.Shake(UltimateShake);
            }
        }
        if (!isCrit) return;
        ground.Eye.Shake(CritShake);
        effects.Play(CriticalHit, figure, at: null, follow: false, flip: false);
    }

    /// <summary>Somebody else strikes: what is left of an ultimate has been seen and heard.</summary>
    void MakeWay()
    {
        effects.MakeWay();
        sounds.MakeWay();
    }

    public void ShowHealth(RoleBase role) => Hud?.ShowHealth(role);

    public void ShowSkillIcon(RoleBase role, bool show)
    {
        if (show && role.skills.GetEsoSkill() is { } skill)
        {
            FighterMovements.ExpectUltimate(skill);
            if (!pace.Known.Contains(role.resId)) BattleHud.ExpectSplash(skill);
        }
        Hud?.ShowSkillIcon(role, show);
    }

    public void ShowDeath(RoleBase role)
    {
        if (byRole.TryGetValue(role, out BattleFigure? figure))
        {
            effects.DropAll(figure);
            lastDead = figure;
        }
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
        striker = byRole.GetValueOrDefault(skill.role);
        if (skill.row.data.attach_state != 0)
            foreach (RoleBase target in skill.skillTargets) if (byRole.TryGetValue(target, out BattleFigure? figure)) figure.Movements.ExpectFlight();
        Hud?.ShowBanner(skill);
    }

    /// <summary>Only the first of a side appears in person, and once: some begin something for all in every round.</summary>
    public void ShowSplash(SkillInstance skill)
    {
        if (introduced.Add(skill.role.camp) && pace.Known.Add(skill.row.data.id)) Hud?.ShowSplash(skill, pace.Present());
    }

    /// <summary>Whoever has lived by it feels at once that it is over.</summary>
    public void ShowWard(CampType camp, SkillInstance? skill)
    {
        Hud?.ShowWard(camp, skill);
        if (camp == CampType.E_RED) ward = skill ?? ward;
        if (skill != null) return;
        sounds.Play(Sounds.ShieldBroken);
        ShakeCamera();
        foreach (BattleFigure figure in figures)
            if (figure.Role is { IsDead: false } role && role.camp == camp) ShowText(role, E_RolePos.E_Head, ETextType.E_Call, "散了", raise: true);
        if (camp == CampType.E_RED) ShowUndone(ward!);
    }

    /// <summary>Its bearer has appeared with it: whoever of ours has put an end to it does the same, and for a moment nobody moves.</summary>
    void ShowUndone(SkillInstance ward)
    {
        BattleTeam side = ward.role.Team;
        if (side.HasLive && (side.foiler ?? ward.role.target.attacker)?.skills.GetEsoSkill() is { role.IsEnemy: false } known && pace.Known.Add(ward.ward))
            Hud?.ShowUndone(ward, known, pace.Stop());
    }

    public void ShowUltimate(SkillInstance skill)
    {
        (ultimate, hasLanded) = (skill, false);
        ultimateEffect = skill.row.fly_fxId;
        ultimateClip = TableResMgr.GetRecordById<TabGameResData>(ultimateEffect) is { } effect ? UltimateStage.ClipOf(skill, effect) : null;
        isUltimateKnown = !pace.Known.Add(ultimateEffect);
        FighterMovements.ExpectUltimate(skill);
        Hud?.ShowUse(skill.role);
        if (pace.Known.Add(skill.role.resId)) Hud?.ShowSplash(skill, pace.Present());
        else pace.Present(isKnown: true);
    }

    public void ShowTarget(RoleBase? role)
    {
        if (marked != null) effects.Drop(TargetMark, marked);
        marked = role == null ? null : byRole.GetValueOrDefault(role);
        if (marked == null) return;
        effects.Keep(TargetMark, marked, closesIn: true);
        marked.Flash();
        sounds.Play(Sounds.Tap);
    }

    public void OnBattleOver(bool isWin, bool quit) => Over?.Invoke(isWin, quit);
}
