using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Everything around the fighters: rounds, energy, heads, bars, and who does what.</summary>
public sealed partial class BattleHud
{
    const float EnergySeconds = .5f, PopSeconds = .1f, FeatShake = .6f;
    /// <summary>How far a new row lifts the older ones, and how long it is seen, whatever the speed of the fight.</summary>
    const float RowPitch = 60, RowSeconds = 1.3f;
    [Ref(typeof(ResGameResInfo))] const uint ComboEffect = 11000011;
    const string UltimateKnown = "UltimateKnown", ThreatKnown = "ThreatKnown", AnswerKnown = "AnswerKnown";
    const double ExcuseSeconds = 1.8, PointSeconds = 2;
    /// <summary>For so many rounds whoever sees through them says so; then he leaves it to the player.</summary>
    const int OfferRounds = 2;
    /// <summary>Of the rounds since it began, the first in which anybody helps with a riddle.</summary>
    const int HintRound = 3;
    /// <summary>Whoever flies behind the number of the round shines through it. How far from its middle, in the fight's own measures.</summary>
    const float Sheer = .25f, SheerSeconds = .12f, RoundAside = 1.4f;

    readonly UIBattleView view;
    readonly BattleSys battle;
    readonly BattleCamera eye;
    readonly Group round;
    readonly Dictionary<RoleBase, (BattleFigure Figure, UIBloodBarView Bar)> bars = [];
    readonly Dictionary<RoleBase, BattleHeroUICtrl> heads = [];
    /// <summary>The player has never told anybody to use his ultimate.</summary>
    bool explains = !Preferences.Player.Get(UltimateKnown, false);
    /// <summary>He knows by which sign one sees who of the others is about to use his.</summary>
    bool isWarned = Preferences.Player.Get(ThreatKnown, false);
    /// <summary>The player has once called for whoever sees through them.</summary>
    readonly bool knowsAnswers = Preferences.Player.Get(AnswerKnown, false);
    /// <summary>The first ward against which he could have called for the answer, and since which round.</summary>
    (SkillInstance? Ward, int Round) answerable;
    double refused = double.NegativeInfinity, pointed = double.NegativeInfinity;
    /// <summary>What somebody has offered to end, whether he could do it at once, and since which round.</summary>
    (SkillInstance? Ward, bool CanUse, int Round) offered;
    int hintsFrom;

    /// <summary>Who was shown to the player.</summary>
    public RoleBase? PointedOut { get; private set; }

    public BattleHud(UIBattleView view, BattleSys battle, IReadOnlyList<BattleFigure> figures, BattleCamera eye, Func<RoleBase, bool> useUltimate)
    {
        (this.view, this.battle, this.eye) = (view, battle, eye);
        round = view.RoundText.Object.Parent!.GetOrAdd<Group>();
        view.BloodBarCanvas.Get<Canvas>()!.Camera = eye.Camera;
        view.BloodBarCanvas.Object.LocalScale = new(1 / BattleCamera.Unit, 1 / BattleCamera.Unit, 1);
        // Wherever he stands, his face is where it was.
        List<RoleBase> ours = [.. battle.GetTeam(CampType.E_BLUE).roles.OrderBy(static role => role.resId)];
        view.hero_grid.BindDataSource(Math.Max(ours.Count, BattleArraySys.TeamLimit), (cell, i) =>
        {
            BattleHeroUICtrl head = cell.Get<BattleHeroUICtrl>()!;
            RoleBase? role = i < ours.Count ? ours[i] : null;
            head.SetNumber(i);
            head.Begin(role, _ =>
            {
                bool isAnswer = role!.skills.Foils;
                if (!useUltimate(role))
                {
                    if (!role.skills.CanReadyEsoSkill(role.Team.TotalEnergy)) Refuse(role, head);
                    return;
                }
                if (explains) Preferences.Player.Set(UltimateKnown, true);
                if (isAnswer) Preferences.Player.Set(AnswerKnown, true);
                explains = false;
            });
            if (role == null) return;
            heads[role] = head;
            head.OnSetCD(role.skills.GetEsoEnterCD());
        });
        foreach ((Button key, RoleBase role) in view.Keys.AllBelow<Button>().Zip(ours))
        {
            key.Key = heads[role].heroUIRoot.Key;
            view.AddListeners(key, () => heads[role].heroUIRoot.Clicked?.Invoke(), onlyOne: true);
        }
        view.BloodBarCanvas.BindDataSource(figures.Count, (cell, i) =>
        {
            UIBloodBarView bar = cell.Get<UIBloodBarView>()!;
            RoleBase role = figures[i].Role;
            string? icon = role.skills.GetEsoSkill()?.row.skill_icon;
            bar.Begin(role.IsEnemy, role.data.hpRate, icon is { Length: > 0 } ? Assets.Sprite(icon) : null);
            bars[role] = (figures[i], bar);
        });
        view.RoundText.Text = "开打";
        view.ComboAni.Active = view.SpeechBlue.Object.Active = view.SpeechRed.Object.Active = false;
        view.EnergySlider.Fill = 0;
        view.Hands.Begin();
        view.WardLeftImg.Object.Active = view.WardRightImg.Object.Active = false;
        EndSplash();
        if (view.comboFx.Children.Count == 0) UICommonSys.Show(ComboEffect, view.comboFx);
        InkDoors.Part(view.InkLeft, view.InkRight);
    }

    /// <summary>Once a frame: the bars stay over their fighters.</summary>
    public void Follow()
    {
        bool isCovering = false, isPointing = Clock.SinceStart - pointed < PointSeconds || PointedOut != null && GuideSys.Instance.IsSysEnter;
        view.PointedOut.Object.Active = isPointing;
        RoleBase? threat = battle is { batState: BattleState.E_Update, Round: > 0 } ? battle.Threat : null;
        if (threat != null && !isWarned && !MessageTipSys.IsTelling && !IsIntroducing) Warn();
        foreach ((BattleFigure figure, UIBloodBarView bar) in bars.Values)
        {
            figure.IsMeant = isPointing && figure.Role.IsEnemy ? figure.Role == PointedOut : null;
            bar.Follow(figure.Point(E_RolePos.E_BloodBar) * BattleCamera.Unit);
            bar.Threat.Active = figure.Role == threat;
            Vector2 head = figure.Point(E_RolePos.E_Head);
            isCovering |= head.Y > eye.Ceiling && Math.Abs(head.X - eye.Centre.X) < RoundAside;
        }
        float step = Clock.RealStep / SheerSeconds;
        round.Alpha += Math.Clamp((isCovering ? Sheer : 1) - round.Alpha, -step, step);
        Listen(view.SpeechBlue, view.SkillTableBlue);
        Listen(view.SpeechRed, view.SkillTableRed);
    }

    /// <summary>Once: from then on one knows the sign.</summary>
    void Warn()
    {
        isWarned = true;
        Preferences.Player.Set(ThreatKnown, true);
        MessageTipSys.ShowMessage("谁头上盖了“奥”，下回合一开头就放奥义。");
    }

    /// <summary>What he says matters more than what his side does meanwhile.</summary>
    void Listen(SpeechBubble speech, QueueTableHelper deeds)
    {
        if (!IsIntroducing) speech.GoOn();
        deeds.Object.GetOrAdd<Group>().Alpha = speech.Object.Active ? 0 : 1;
    }

    /// <summary>Whose ultimate can be paid, and who has to wait.</summary>
    public void ShowHeads(int energy, bool isAuto)
    {
        bool isRefusing = Clock.SinceStart - refused < ExcuseSeconds;
        bool explained = !explains || isAuto || heads.Keys.Any(static role => role.skills.Foils);
        (RoleBase? saver, string? news) = Rally(energy, isAuto);
        RoleBase? expert = FindExpert();
        if (expert != null && !HasMissed(expert, energy)) expert = null;
        HearThrough();
        foreach ((RoleBase role, BattleHeroUICtrl head) in heads)
        {
            bool isOffering = role == expert && OffersAnswer(role, head.CanUse);
            head.offer.Active = isOffering && head.CanUse;
            if (!isRefusing)
                head.Say(role == saver ? news : isOffering && !head.CanUse ? "攒精神，这招我会拆"
                    : head.CanUse && !isAuto && !Ward.IsRiddle && role.skills.FoilsFrom > battle.Round ? "看清那招，下回合点我"
                    : !explained && head.CanUse ? "点头像，放奥义！" : null);
            explained |= head.CanUse;
            if (role.IsDeathDone) continue;
            head.CanUse = role.skills.CanReadyEsoSkill(energy);
            head.OnSetCD(role.skills.GetEsoSkillCD());
            head.ShowPrice(role.skills.GetSkillEnergy());
        }
        bool isOffered = heads.Values.Any(static head => head.offer.Active);
        foreach (BattleHeroUICtrl head in heads.Values) head.IsHushed = isOffered;
    }

    /// <summary>Of those who see through them, whoever needs least for it. Null: none of them can, or one is at it.</summary>
    RoleBase? FindExpert()
    {
        RoleBase? cheapest = null;
        foreach (RoleBase role in heads.Keys)
        {
            if (!role.skills.Foils) continue;
            if (role.skills.IsAtUltimate) return null;
            if (role.buffs.Silence == null && role.skills.CanReadyEsoSkill(BattleTeam.MostEnergy)
                && (cheapest == null || role.skills.GetSkillEnergy() < cheapest.skills.GetSkillEnergy())) cheapest = role;
        }
        return cheapest;
    }

    /// <summary>
    /// Who knows that finds the right one by himself, and only hears of him when a round has gone by in which he could have done it,
    /// or a fight was lost.
    /// </summary>
    bool HasMissed(RoleBase expert, int energy)
    {
        if (hintsFrom > 0 || BattleResultSys.Instance.HasJustLost || !knowsAnswers) return true;
        SkillInstance? ward = battle.GetTeam(expert.OtherCamp).teamSkill;
        if (answerable.Ward != ward && expert.skills.CanReadyEsoSkill(energy)) answerable = (ward, battle.Round);
        return answerable.Ward == ward && battle.Round > answerable.Round;
    }

    /// <summary>Where it takes a round without ultimates, whoever needs least for his says so.</summary>
    (RoleBase? Who, string? Words) Rally(int energy, bool isAuto)
    {
        if (battle.GetTeam(CampType.E_RED).teamSkill is not { } ward || Ward.AnswerTo(ward) != WardAnswer.HeldBack) return default;
        RoleBase? ready = heads.Keys.Where(static role => role.skills.CanReadyEsoSkill(BattleTeam.MostEnergy))
            .MinBy(static role => role.skills.GetSkillEnergy());
        // Whoever can't pay anyway has nothing to hold back.
        if (ready?.skills.CanReadyEsoSkill(energy) != true || !Offers(ready, battle.HasHeldBack)) return default;
        return (ready, battle.HasHeldBack ? "憋够了，放！" : isAuto ? "关了自动，才憋得住" : "憋一回合，下回合再放");
    }

    /// <summary>Until then the player only sees what their trick does.</summary>
    public bool MayHint => battle.Round >= hintsFrom;

    /// <summary>Whoever sees through them, and could never pay for it yet, is saved up for until he can.</summary>
    bool OffersAnswer(RoleBase expert, bool canUse) => Offers(expert, canUse) || MayHint && !offered.CanUse;

    /// <summary>Whoever hasn't been listened to for some rounds doesn't insist.</summary>
    bool Offers(RoleBase role, bool canUse)
    {
        SkillInstance? ward = role.battle.GetTeam(role.OtherCamp).teamSkill;
        if (!MayHint) return false;
        if (offered.Ward != ward || canUse && !offered.CanUse) offered = (ward, canUse, battle.Round);
        return battle.Round < offered.Round + OfferRounds;
    }

    /// <summary>Nothing is left to be done: no good advice either.</summary>
    public void Settle()
    {
        foreach (BattleHeroUICtrl head in heads.Values)
        {
            head.Say(null);
            head.offer.Active = false;
        }
    }

    /// <summary>For so many real seconds nothing is to be read.</summary>
    /// <param name="isOver">Nobody needs to know any more who has how much of his life left.</param>
    public void Veil(float seconds, bool isOver = true)
    {
        view.BloodBarCanvas.Object.Active = false;
        (view.Around.Alpha, view.Around.BlocksTaps) = (0, isOver);
        view.Around.Object.Tween.Run(seconds, static _ => { }).Then(() =>
            (view.Around.Alpha, view.Around.BlocksTaps, view.BloodBarCanvas.Object.Active) = (1, true, !isOver));
    }

    /// <summary>He says why, and nobody talks across him.</summary>
    void Refuse(RoleBase role, BattleHeroUICtrl head)
    {
        AudioManager.Instance.PlaySound(Sounds.NotYet);
        Settle();
        head.Say(head.Excuse(role));
        refused = Clock.SinceStart;
    }

    public void ShowHealth(RoleBase role)
    {
        if (!bars.TryGetValue(role, out (BattleFigure, UIBloodBarView Bar) one)) return;
        one.Bar.ShowLife(role.data.mHp < 1 ? 0 : role.data.hpRate);
        one.Bar.ShowShield(role.data.mWall < 1 ? 0 : role.data.mWall / (float)role.data.maxWall);
    }

    public void ShowSkillIcon(RoleBase role, bool show)
    {
        if (bars.TryGetValue(role, out (BattleFigure, UIBloodBarView Bar) one)) one.Bar.ShowSkillIcon(show);
    }

    public void ShowDeath(RoleBase role) => heads.GetValueOrDefault(role)?.OnRoleDie();
    public void ShowUse(RoleBase role) => heads.GetValueOrDefault(role)?.ShowUse();

    public void ShowRound(int round)
    {
        view.RoundText.Text = $"第{round}回合";
        Pop(view.RoundText.Object, 1.4f);
    }

    public void ShowEnergy(int energy)
    {
        view.EnergySlider.Object.Tween.FillTo(energy / (float)BattleTeam.MostEnergy, EnergySeconds).With(Ease.OutQuad);
        view.EnergyText.Text = $"{energy}/{BattleTeam.MostEnergy}";
    }

    public void ShowCombo(int hits)
    {
        view.ComboAni.Active = hits > 1;
        view.Hands.Object.Active &= hits > 1;
        if (hits <= 1) return;
        view.comboText.Text = $"x{hits}";
        Pop(view.comboText.Object, 1.6f);
    }

    public void ShowBanner(SkillInstance skill)
    {
        if (!skill.role.IsEnemy && view.Hands.Follow(skill) is > 0 and var many)
        {
            AudioManager.Instance.PlaySound(Sounds.Joins(many - 2));
            eye.Shake(FeatShake);
        }
        if (skill.skillType == SkillTypeEnum.E_Normal || skill.row.data.is_subskill || CNetSys.GetItemData(skill.role.resId) is not { } who) return;
        QueueTableHelper table = skill.role.IsEnemy ? view.SkillTableRed : view.SkillTableBlue;
        table.OnFlush(row =>
        {
            UISkillHeroItemBlueView shown = row.Get<UISkillHeroItemBlueView>()!;
            shown.heroIcon.Sprite = Assets.Sprite(who.head_icon);
            shown.skillName.Text = skill.row.skill_name;
        }, RowPitch, RowSeconds * Math.Max(Clock.Scale, 1));
    }

    public void ShowWard(CampType camp, SkillInstance? skill)
    {
        if (camp == CampType.E_RED && skill != null)
            hintsFrom = battle.setup.type == BattleType.E_TaskNpc && Ward.IsLeftToThePlayer ? Math.Max(battle.Round, 1) + HintRound - 1 : 0;
        Image sign = camp == CampType.E_BLUE ? view.WardLeftImg : view.WardRightImg;
        sign.Sprite = skill == null ? null : Ward.PictureOf(skill.ward);
        sign.Object.Active = sign.Sprite != null;
        foreach ((RoleBase role, (_, UIBloodBarView bar)) in bars)
            if (role.camp == camp) bar.ShowWard(role == skill?.role ? SkillCellPresenter.Sign(skill!.row) : null);
    }

    public void Say(RoleBase role, string words)
    {
        if (!bars.TryGetValue(role, out (BattleFigure Figure, UIBloodBarView) one)) return;
        SpeechBubble speech = role.IsEnemy ? view.SpeechRed : view.SpeechBlue;
        speech.Say(Assets.Sprite(CNetSys.GetItemData(role.resId)?.head_icon ?? ""), words, eye.Camera.ToScreen(one.Figure.Point(E_RolePos.E_Head)));
        Pop(speech.Object, 1.25f);
    }

    /// <summary>He stands in the light for a moment, and for as long as a guide speaks of him.</summary>
    public void PointOut(RoleBase role)
    {
        if (!bars.TryGetValue(role, out (BattleFigure Figure, UIBloodBarView) one) || Camera.Interface is not { } page) return;
        (PointedOut, pointed) = (role, Clock.SinceStart);
        view.PointedOut.Object.Active = true;
        view.PointedOut.Object.Rect!.AnchoredPosition = page.ToRect(eye.Camera.ToScreen(one.Figure.Point(E_RolePos.E_Body)), view.Object);
    }

    static void Pop(SceneObject thing, float size)
    {
        thing.StopTweens();
        thing.LocalScale = new(size, size, 1);
        thing.Tween.ScaleTo(new Vector3(1), PopSeconds).With(Ease.OutQuad);
    }

    public void Leave()
    {
        view.SkillTableBlue.OnClear();
        view.SkillTableRed.OnClear();
        view.BloodBarCanvas.CleanDataSource();
    }
}
