namespace Qelmarch.Game;

// What the page shows.
public sealed partial class BattleResultSys
{
    /// <summary>Seconds until the page closes during automatic play.</summary>
    const float OpenSeconds = 1;
    /// <summary>Seconds for which taps on a defeat are ignored: they are still meant for the fight.</summary>
    const double ShockSeconds = 1;

    RewardAnimation? rewardAnimation;
    /// <summary>Seconds for which the page has been open during automatic play.</summary>
    float elapsed;
    /// <summary>Time at which the page has opened, by <see cref="Clock.SinceStart"/>.</summary>
    double shownAt;

    static bool IsAuto => MainGamePageSys.Instance.autoMove;

    bool IsSparring => Plan?.IsTraining == true;
    /// <summary>True when the page shows a success. Sparring always counts as one.</summary>
    bool IsSuccess => isWin || IsSparring;
    bool HasFled => fight?.Outcome == BattleEnd.Fled;
    /// <summary>True when the enemies give rewards for the health that they lose.</summary>
    bool IsBossFight => fight?.setup.rewardStep > 0;
    bool IsUnpaid => givenExp == 0 && gold == 0 && diamond == 0;

    protected override void AddFunction()
    {
        View.AddListeners(View.BlackMask_Image, OnTap);
        View.AddListeners(View.SuccessPanel, OnTap);
        View.AddListeners(View.TipBtn_Text, OnTap);
        View.AddListeners(View.BattleDataBtn, Sounds.Tap, ShowReport);
        View.AddListeners(View.CloseDataBtn, Sounds.Close, () => View.BattleDataPanel.Active = false);
        Show();
    }

    void Show()
    {
        elapsed = 0;
        rewardAnimation = null;
        shownAt = Clock.SinceStart;
        View.TextCountDown.Text = "";
        View.PlayerID_Text.Text = $"ID:{AccountMag.PlayerID}";
        View.BattleDataPanel.Active = false;
        View.BattleDataBtn.Object.Active = fight != null;
        View.Field.Active = fight != null;
        View.SuccessPanel.Object.Active = IsSuccess;
        View.FailPanel.Active = !IsSuccess;
        View.FxPanel.Active = showFx;
        AudioManager.Instance.PlaySound(IsSuccess ? Sounds.Victory : Sounds.Defeat);
        View.Wounds.Active = IsBossFight;
        View.Fled.Active = HasFled && !IsBossFight;
        View.Lesson.Active = !HasFled && !IsBossFight;
        View.Saying.Text = SayingAfterDefeat();
        // Before the first companion comes, the player can follow none of it.
        View.Advice.Object.Active = CNetSys.Instance.heroDataCS.heros.Count > 1;
        View.Weakness.Text = WeaknessAfterDefeat();
        if (fight != null) ShowField(fight);
        else View.Calm.Sprite = BattlePlace.PictureOf(MapSceneSys.Instance.mapid);
        if (IsBossFight) ShowWounds(fight!);
        if (IsSuccess) ShowSpoils();
        View.Errand.Text = TaskProgress();
        LowerHeroes();
        if (IsSparring) ShowReport();
    }

    string SayingAfterDefeat() => GameUtil.GetText(fight?.Outcome switch
    {
        BattleEnd.OutOfRounds => FightTexts.RoundsAreOver,
        BattleEnd.StoodStill => FightTexts.NobodyHits,
        _ => FightTexts.Beaten,
    });

    /// <summary>For how long the defeat weakens the team; empty when it doesn't.</summary>
    static string WeaknessAfterDefeat()
    {
        float seconds = MapSceneSys.Instance.IsWeakable ? GameTimeGlobal.Instance.GetMedicineLeftTime(CNetSys.WeakDebuffId) : 0;
        return seconds > 0 ? GameUtil.GetText(FightTexts.LegsAreWeak, (int)Math.Ceiling(seconds)) : "";
    }

    /// <summary>Progress of the task that the fight counted for; empty when it counted for none.</summary>
    string TaskProgress() =>
        isWin && fight != null ? TaskSys.ProgressBy(MapSceneSys.Instance.BattleId) : "";

    /// <summary>Shows how much health a boss has lost, and how much is missing for the next reward.</summary>
    void ShowWounds(BattleSys fight)
    {
        List<RoleBase> bosses = fight.GetTeam(CampType.E_RED).roles;
        long left = bosses.Sum(static boss => (long)boss.data.mHp);
        long taken = bosses.Sum(static boss => (long)boss.data.LifeBrought) - left;
        // A boss gives a reward each time that its health falls to a multiple of the step.
        long aboveStep = left % Winnings.BossStep;
        long toNext = aboveStep > 0 ? aboveStep : Winnings.BossStep;
        View.Taken.Text = GameUtil.GetText(FightTexts.BossLost, GameUtil.ColorText($"{taken:N0}", ETextColor.Normal_Yellow));
        // The bar runs from its value before the fight to the present one.
        View.ToNext.Show((ulong)Math.Max(0, Winnings.BossStep - toNext - taken), (ulong)Winnings.BossStep, "");
        View.ToNext.Show((ulong)(Winnings.BossStep - toNext), (ulong)Winnings.BossStep, "", rounds: 0);
        View.Next.Text = GameUtil.GetText(FightTexts.BossDropsAfter, $"{toNext:N0}");
    }

    void ShowSpoils()
    {
        UISpoilsView spoils = fight != null ? View.Fought : View.Swept;
        View.Fought.Object.Active = spoils == View.Fought;
        View.Swept.Object.Active = spoils == View.Swept;
        View.Fought.Verdict.Text = GameUtil.GetText(IsSparring ? FightTexts.Trained : FightTexts.Won);

        BagItem[] won = [.. rewardItems.Where(IsShown).OrderByDescending(static item => item.Quality)];
        spoils.Content.BindDataSource(won.Length, (cell, i) => cell.Get<UIPrizeView>()!.Show(won[i]));
        SceneObject[] cells = [.. Enumerable.Range(0, won.Length).Select(spoils.Content.Get)];
        rewardAnimation = new(View.Object, share => spoils.AwardText.Text = AwardText(share, hasItems: won.Length > 0), LearnersIn(spoils), cells,
            hurry: IsAuto || IsUnpaid && won.Length == 0);
    }

    /// <summary>Heroes who gain experience, with the views that show it.</summary>
    (Learner, UILearnerView)[] LearnersIn(UISpoilsView spoils)
    {
        if (fight != null)
        {
            List<RoleBase> heroes = HeroesOf(fight);
            return
            [
                .. from learner in learners
                   let index = heroes.FindIndex(hero => hero.resId == learner.Id)
                   where index >= 0
                   select (learner, ViewAt(View.Fighters, index)),
            ];
        }
        spoils.Learners!.BindDataSource(learners.Count, (cell, i) =>
        {
            UILearnerView view = cell.Get<UILearnerView>()!;
            ShowFace(view.Frame!, view.HeadIcon!, learners[i].Id);
        });
        return [.. learners.Select((learner, i) => (learner, ViewAt(spoils.Learners, i)))];

        static UILearnerView ViewAt(GridLayoutHelper grid, int index) => grid.Get(index).Get<UILearnerView>()!;
    }

    /// <param name="share">Share of the amounts that is counted up so far, from 0 to 1.</param>
    string AwardText(float share, bool hasItems)
    {
        if (IsSparring) return GameUtil.GetText(FightTexts.NoReward);
        if (IsUnpaid && hasItems) return "";
        if (IsUnpaid) return GameUtil.GetText(Plan?.UnpaidText ?? FightTexts.NotPaid);
        string text = givenExp > 0 ? $"{GameUtil.GetText(FightTexts.ExpWithBonus, Part(givenExp))}  " : "";
        if (gold > 0) text += GameUtil.GetText(FightTexts.GoldWithBonus, GameUtil.GetCoinName(ECoinType.Gold), Part(givenGold));
        if (diamond > 0) text += $"  {GameUtil.GetCoinName(ECoinType.Diamond)}:{Part(diamond)}";
        return text;

        ulong Part(ulong amount) => share >= 1 ? amount : (ulong)(amount * (double)share);
    }

    /// <summary>The first tap shows all rewards at once, the next one closes the page.</summary>
    void OnTap()
    {
        if (rewardAnimation is { IsRunning: true })
        {
            rewardAnimation.Finish();
            return;
        }
        if (!IsSuccess && Clock.SinceStart - shownAt < ShockSeconds) return;
        AudioManager.Instance.PlaySound(Sounds.Close);
        Close();
    }

    protected override void OnUpdate()
    {
        if (!IsSysEnter || !IsAuto || View.BattleDataPanel.Active) return;
        elapsed += Clock.RealStep;
        View.TextCountDown.Text = GameUtil.GetText(FightTexts.ClosesIn, $"{Math.Max(OpenSeconds - elapsed, 0):0.0}");
        if (elapsed >= OpenSeconds) Close();
    }
}
