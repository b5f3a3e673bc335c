using System.Numerics;

namespace Qelmarch.Game;

// What the rules report, and how it is shown.
public sealed partial class BattleScene : IBattleScene
{
    /// <summary>Strength of the camera's shake at a critical hit; 1 is that of a fall.</summary>
    const float CritShake = .45f;
    /// <summary>Strength of the camera's shake at an ultimate; 1 is that of a fall.</summary>
    const float UltimateShake = 1.3f;
    [Ref(typeof(ResGameResInfo))] const uint TargetMark = 11200008, CriticalHit = 11100057;

    /// <summary>Enemy that the player has picked.</summary>
    BattleFigure? marked;
    /// <summary>Latest ultimate; null before the first one.</summary>
    SkillInstance? ultimate;
    /// <summary>Effect of the latest ultimate; 0 when it has none.</summary>
    uint ultimateEffect;
    /// <summary>Clip of that effect for the fighters who stand at the moment.</summary>
    string? ultimateClip;
    /// <summary>True once the latest ultimate has hit, and before the first one.</summary>
    bool hasUltimateLanded = true;
    /// <summary>Sides whose first team skill was shown with a portrait.</summary>
    readonly HashSet<CampType> introduced = [];

    public void PlayClip(RoleBase role, string clip)
    {
        if (!byRole.TryGetValue(role, out BattleFigure? figure)) return;
        figure.Play(clip);
        sounds.Move(clip);
    }

    public void ShowEffect(RoleBase role, uint effectId, Vector2? at, bool follow, bool holdFlip)
    {
        if (!byRole.TryGetValue(role, out BattleFigure? figure)) return;
        // The effect of a hit looks the way of the attacker.
        RoleBase from = role.attack.IsAttack ? role : role.target.attacker ?? role;
        if (effectId == SkillEvtHit.UsualHit && from.attack.skill?.row.fly_fxId > 0) return;   // it would hide the skill's own effect
        bool isUltimate = effectId == ultimateEffect;
        if (isUltimate) effects.MakeWay();
        effects.Play(effectId, figure, at, follow, flip: !holdFlip && from.IsEnemy != from.IsFlipped, isUltimate ? ultimateClip : null);
        // Ultimates without damage have no hit that would play their sound.
        if (isUltimate && ultimate!.skillEffect != EffectEnum.E_Hurt) sounds.Play(ultimate.row.hit_clip);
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
        bool isHit = kind is ETextType.E_Hurt or ETextType.E_HurtCrit or ETextType.E_ShieldDamage;
        if (isHit && !role.attack.IsAttack) texts.LookAt(figure, striker);
        texts.Show(figure, figure.Point(from), kind, text, raise);
        if (kind == ETextType.E_ShieldDamage && role.data.mWall < 1) sounds.Play(Sounds.ShieldBroken);
        else sounds.Text(kind);
        if (isHit) ShowHit(role, figure, isCrit: kind == ETextType.E_HurtCrit);
    }

    void ShowHit(RoleBase role, BattleFigure figure, bool isCrit)
    {
        figure.TakeBlow(isCrit);
        if (role.target.attacker is { } attacker && byRole.TryGetValue(attacker, out BattleFigure? from))
        {
            from.Strike(isCrit);
            if (attacker.attack.skill != ultimate) MakeWay();
            else if (!hasUltimateLanded)
            {
                hasUltimateLanded = true;
                Eye.Shake(UltimateShake);
            }
        }
        if (!isCrit) return;
        Eye.Shake(CritShake);
        effects.Play(CriticalHit, figure, at: null, follow: false, flip: false);
    }

    /// <summary>Ends the effect and the sound of the latest ultimate.</summary>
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

    /// <summary>Shows a portrait for the first team skill of each side only: some are cast anew in every round.</summary>
    public void ShowSplash(SkillInstance skill)
    {
        bool isFirst = introduced.Add(skill.role.camp);
        if (isFirst && pace.Known.Add(skill.row.data.id)) Hud?.ShowSplash(skill, pace.Present());
    }

    public void ShowWard(CampType camp, SkillInstance? skill)
    {
        Hud?.ShowWard(camp, skill);
        if (skill != null) return;
        sounds.Play(Sounds.ShieldBroken);
        ShakeCamera();
    }

    public void ShowUltimate(SkillInstance skill)
    {
        (ultimate, hasUltimateLanded) = (skill, false);
        ultimateEffect = skill.row.fly_fxId;
        ultimateClip = TableResMgr.GetRecordById<TabGameResData>(ultimateEffect) is { } effect ? UltimateStage.ClipOf(skill, effect) : null;
        FighterMovements.ExpectUltimate(skill);
        Hud?.ShowUse(skill.role);
        if (pace.Known.Add(skill.role.resId)) Hud?.ShowSplash(skill, pace.Present());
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

    public void Announce(EventId moment, RoleBase? who) => Notify.Event.Fire(moment, who == null ? null : new NotifyRoleDie(who));

    public void AnnounceEnergy(CampType camp) => Notify.Event.Fire((int)EBuffTriggerEnum.E_EnergyRevert, new NotifyEnergyRevert(camp));

    public void OnBattleOver(bool isWin, bool quit) => Over?.Invoke(isWin, quit);
}
