using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Everything around the fighters: round, energy, the heads of the heroes, health bars and the names of skills.</summary>
public sealed partial class BattleHud
{
    const float EnergySeconds = .5f, PopSeconds = .1f;
    /// <summary>Distance between two skill names, in interface units.</summary>
    const float RowPitch = 90;
    /// <summary>Real seconds for which the name of a hero's skill is shown.</summary>
    const float OwnRowSeconds = 2;
    /// <summary>Real seconds for which the name of an enemy's skill is shown.</summary>
    const float EnemyRowSeconds = 1;
    /// <summary>Real seconds for which a head says why it can't be used.</summary>
    const double ExcuseSeconds = 1.8;
    [Ref(typeof(ResGameResInfo))] const uint ComboEffect = 11000011;
    /// <summary>Preference that is set once the player has used an ultimate.</summary>
    const string UltimateKnown = "UltimateKnown";
    /// <summary>Alpha of the round's ribbon while a fighter flies behind it.</summary>
    const float Sheer = .25f;
    const float SheerSeconds = .12f;
    /// <summary>Distance from the middle of the field, in fight units, within which a fighter is behind the ribbon.</summary>
    const float RoundAside = 1.4f;

    readonly UIBattleView view;
    readonly BattleCamera eye;
    readonly Group round;
    readonly ChiefTalk talk;
    readonly Dictionary<RoleBase, (BattleFigure Figure, UIBloodBarView Bar)> bars = [];
    readonly Dictionary<RoleBase, BattleHeroUICtrl> heads = [];
    bool explainsUltimates = !Preferences.Player.Get(UltimateKnown, false);
    double refusedAt = double.NegativeInfinity;

    public BattleHud(UIBattleView view, BattleSys battle, IReadOnlyList<BattleFigure> figures, BattleCamera eye)
    {
        (this.view, this.eye, talk) = (view, eye, new(battle.setup));
        round = view.RoundText.Object.Parent!.GetOrAdd<Group>();
        view.BloodBarCanvas.Get<Canvas>()!.Camera = eye.Camera;
        view.BloodBarCanvas.Object.LocalScale = new(1 / BattleCamera.Unit, 1 / BattleCamera.Unit, 1);
        BindHeads(battle);
        view.BloodBarCanvas.BindDataSource(figures.Count, (cell, i) =>
        {
            UIBloodBarView bar = cell.Get<UIBloodBarView>()!;
            RoleBase role = figures[i].Role;
            string? icon = role.skills.GetEsoSkill()?.row.skill_icon;
            bar.Begin(role.IsEnemy, role.data.hpRate, icon is { Length: > 0 } ? Assets.Sprite(icon) : null);
            bars[role] = (figures[i], bar);
        });
        view.RoundText.Text = GameUtil.GetText(FightTexts.Begin);
        view.ComboAni.Active = view.SpeechBlue.Object.Active = view.SpeechRed.Object.Active = false;
        view.EnergySlider.Fill = 0;
        view.WardLeftImg.Object.Active = view.WardRightImg.Object.Active = false;
        EndSplash();
        if (view.comboFx.Children.Count == 0) UICommonSys.Show(ComboEffect, view.comboFx);
        InkDoors.Part(view.InkLeft, view.InkRight);
    }

    void BindHeads(BattleSys battle)
    {
        List<RoleBase> heroes = [.. battle.GetTeam(CampType.E_BLUE).roles.OrderBy(static role => role.station)];
        view.hero_grid.BindDataSource(Math.Max(heroes.Count, BattleField.TeamLimit), (cell, i) =>
        {
            BattleHeroUICtrl head = cell.Get<BattleHeroUICtrl>()!;
            RoleBase? role = heroes.ElementAtOrDefault(i);
            head.SetNumber(i);
            head.Begin(role, _ => UseUltimate(battle, role!, head));
            if (role == null) return;
            heads[role] = head;
            head.OnSetCD(role.skills.GetEsoEnterCD());
        });
    }

    void UseUltimate(BattleSys battle, RoleBase role, BattleHeroUICtrl head)
    {
        if (!battle.UseUltimate(role))
        {
            Refuse(role, head);
            return;
        }
        if (explainsUltimates) Preferences.Player.Set(UltimateKnown, true);
        explainsUltimates = false;
    }

    void Refuse(RoleBase role, BattleHeroUICtrl head)
    {
        AudioManager.Instance.PlaySound(Sounds.NotYet);
        ClearHints();
        head.Say(head.Excuse(role));
        refusedAt = Clock.SinceStart;
    }

    /// <summary>Called once a frame: keeps the health bars over their fighters.</summary>
    public void Follow()
    {
        bool isCovering = false;
        foreach ((BattleFigure figure, UIBloodBarView bar) in bars.Values)
        {
            bar.Follow(figure.Point(E_RolePos.E_BloodBar) * BattleCamera.Unit);
            Vector2 head = figure.Point(E_RolePos.E_Head);
            isCovering |= head.Y > eye.Ceiling && Math.Abs(head.X - eye.Centre.X) < RoundAside;
        }
        float step = Clock.RealStep / SheerSeconds;
        round.Alpha += Math.Clamp((isCovering ? Sheer : 1) - round.Alpha, -step, step);
        FollowSpeech(view.SpeechBlue, view.SkillTableBlue);
        FollowSpeech(view.SpeechRed, view.SkillTableRed);
    }

    /// <summary>A bubble takes the place of its side's skill names.</summary>
    void FollowSpeech(SpeechBubble speech, QueueTableHelper skillNames)
    {
        if (!IsIntroducing) speech.GoOn();
        skillNames.Object.GetOrAdd<Group>().Alpha = speech.Object.Active ? 0 : 1;
    }

    /// <summary>Shows which ultimates can be used, their prices and cool-downs.</summary>
    public void ShowHeads(int energy, bool isAuto)
    {
        bool isRefusing = Clock.SinceStart - refusedAt < ExcuseSeconds;
        bool isExplained = !explainsUltimates || isAuto;   // the hint stands over the first head only that can be used
        foreach ((RoleBase role, BattleHeroUICtrl head) in heads)
        {
            if (!isRefusing) head.Say(!isExplained && head.CanUse ? GameUtil.GetText(FightTexts.TapFace) : null);
            isExplained |= head.CanUse;
            if (role.IsDeathDone) continue;
            head.CanUse = role.skills.CanReadyEsoSkill(energy);
            head.OnSetCD(role.skills.GetEsoSkillCD());
            head.ShowPrice(role.skills.GetSkillEnergy());
        }
    }

    public void ClearHints()
    {
        foreach (BattleHeroUICtrl head in heads.Values) head.Say(null);
    }

    /// <summary>Hides everything around the fighters for some real seconds, and the health bars for the rest of the fight.</summary>
    public void Veil(float seconds)
    {
        view.BloodBarCanvas.Object.Active = false;
        (view.Around.Alpha, view.Around.BlocksTaps) = (0, true);
        view.Around.Object.Tween.Run(seconds, static _ => { }).Then(() => view.Around.Alpha = 1);
    }

    public void ShowHealth(RoleBase role)
    {
        if (!bars.TryGetValue(role, out (BattleFigure, UIBloodBarView Bar) shown)) return;
        shown.Bar.ShowLife(role.data.mHp < 1 ? 0 : role.data.hpRate);
        shown.Bar.ShowShield(role.data.mWall < 1 ? 0 : role.data.mWall / (float)role.data.maxWall);
    }

    public void ShowSkillIcon(RoleBase role, bool show)
    {
        if (bars.TryGetValue(role, out (BattleFigure, UIBloodBarView Bar) shown)) shown.Bar.ShowSkillIcon(show);
    }

    public void ShowDeath(RoleBase role) => heads.GetValueOrDefault(role)?.OnRoleDie();
    public void ShowUse(RoleBase role) => heads.GetValueOrDefault(role)?.ShowUse();

    public void ShowRound(int round)
    {
        view.RoundText.Text = GameUtil.GetText(FightTexts.RoundIs, round);
        Pop(view.RoundText.Object, 1.4f);
    }

    public void ShowEnergy(int energy)
    {
        view.EnergySlider.Object.Tween.FillTo(energy / (float)BattleTeam.MaxEnergy, EnergySeconds).With(Ease.OutQuad);
        view.EnergyText.Text = $"{energy}/{BattleTeam.MaxEnergy}";
    }

    public void ShowCombo(int hits)
    {
        view.ComboAni.Active = hits > 0;
        if (hits == 0) return;
        view.comboText.Text = $"x{hits}";
        if (view.comboFx.GetBelow<Animator>() is { } ink) ink.CrossFade(ink.First);
        view.comboText.Object.StopTweens();
        view.comboText.Object.LocalScale = Vector3.One;
        view.comboText.Object.Tween.ScaleTo(new Vector3(2, 2, 1), PopSeconds).Repeat(2, andBack: true);
    }

    /// <summary>Shows the caster's face and the name of the skill, unless it is a normal attack or a sub-skill.</summary>
    public void ShowBanner(SkillInstance skill)
    {
        if (skill.skillType == SkillTypeEnum.E_Normal || skill.row.data.is_subskill || CNetSys.GetItemData(skill.role.resId) is not { } caster) return;
        QueueTableHelper table = skill.role.IsEnemy ? view.SkillTableRed : view.SkillTableBlue;
        table.OnFlush(row =>
        {
            UISkillHeroItemBlueView shown = row.Get<UISkillHeroItemBlueView>()!;
            shown.heroIcon.Sprite = Assets.Sprite(caster.head_icon);
            shown.skillName.Text = skill.row.skill_name;
        }, RowPitch, (skill.role.IsEnemy ? EnemyRowSeconds : OwnRowSeconds) * Math.Max(Clock.Scale, 1));
    }

    /// <param name="skill">Team skill in effect on the side; null when it has ended.</param>
    public void ShowWard(CampType camp, SkillInstance? skill)
    {
        Image sign = camp == CampType.E_BLUE ? view.WardLeftImg : view.WardRightImg;
        TabGameResData? row = skill == null ? null : TableResMgr.GetRecordById<TabGameResData>(skill.ward);
        sign.Sprite = row == null ? null : Assets.Sprite(row.res_path, row.res_name);
        sign.Object.Active = sign.Sprite != null;
        foreach ((RoleBase role, (_, UIBloodBarView bar)) in bars)
            if (role.camp == camp) bar.ShowWard(role == skill?.role ? SkillCellPresenter.Sign(skill!.row) : null);
        if (camp == CampType.E_RED && talk.Follow(skill) is { } line) Say(line.Speaker, line.Words);
    }

    void Say(RoleBase role, string words)
    {
        if (!bars.TryGetValue(role, out (BattleFigure Figure, UIBloodBarView) shown)) return;
        SpeechBubble speech = role.IsEnemy ? view.SpeechRed : view.SpeechBlue;
        speech.Say(Assets.Sprite(CNetSys.GetItemData(role.resId)?.head_icon ?? ""), words, eye.Camera.ToScreen(shown.Figure.Point(E_RolePos.E_Head)));
        Pop(speech.Object, 1.25f);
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
