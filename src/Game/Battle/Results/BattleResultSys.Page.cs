/*
 * Shows how a fight or a sweep ended and leads the player back. AddFunction wires the taps and
 * then runs Show, which resets the page, picks the panel for a good end or a defeat and fills it.
 * On a good end ShowSpoils lays out the prizes and starts a PayOut, which calls AwardText with a
 * growing share of the amounts. The page closes through OnTap or, when it goes on without the
 * player, through OnUpdate; both end in Close. After a sweep there is no fight, and the prizes go
 * to the Swept view instead of Fought.
 */
namespace Qelmarch.Game;

// What the player sees of it.
public sealed partial class BattleResultSys
{
    /// <summary>Seconds until it closes by itself.</summary>
    const float OpenFor = 1;
    /// <summary>For so long taps on a defeat are still meant for the fight.</summary>
    const double Shock = 1;
    /// <summary>
    /// An amount is told from a hundredth of PayOfBounty(1, 1) on: beside 5000, 50 is told and 49
    /// counts as 0.
    /// </summary>
    const ulong Trifle = 100;

    /// <summary>
    /// Null until ShowSpoils has made it, so after a defeat no tap is spent on finishing it.
    /// </summary>
    PayOut? payOut;
    float elapsed;
    double shownAt;

    /// <summary>It goes on without the player. A sweep he asked for himself, and wants to see what it brought.</summary>
    bool IsAuto => fight != null && MainGamePageSys.Instance.autoMove;

    /// <summary>Against wooden men nobody loses, nor wins anything.</summary>
    bool IsSparring => fight?.setup.type == BattleType.E_Deadman;
    bool IsGood => isWin || IsSparring;
    bool HasFled => fight?.Outcome == BattleEnd.Fled;
    /// <summary>A boss pays for his wounds, whoever stood last.</summary>
    bool HasWounded => isWin && fight is { setup.type: BattleType.E_Boss } && fight.GetTeam(CampType.E_RED).HasLive;
    /// <summary>What is next to nothing beside a bounty of today isn't worth the reading.</summary>
    ulong ExpWorthTelling => givenExp * Trifle < Winnings.PayOfBounty(1, 1).Exp ? 0 : givenExp;
    ulong GoldWorthTelling => givenGold * Trifle < Winnings.PayOfBounty(1, 1).Gold ? 0 : givenGold;
    /// <summary>
    /// Goes by the amounts worth telling, so it can be true although a little experience or gold
    /// was given.
    /// </summary>
    bool IsUnpaid => ExpWorthTelling == 0 && GoldWorthTelling == 0 && diamond == 0;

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
        (elapsed, payOut, shownAt) = (0, null, Clock.SinceStart);
        View.TextCountDown.Text = "";
        View.PlayerID_Text.Text = $"ID:{AccountMag.PlayerID}";
        View.BattleDataPanel.Active = false;
        View.BattleDataBtn.Object.Active = View.Field.Active = fight != null;
        View.SuccessPanel.Object.Active = IsGood;
        View.FailPanel.Active = !IsGood;
        View.FxPanel.Active = showFx;
        AudioManager.Instance.PlaySound(IsLastOfAll ? Sounds.Leaf : IsGood ? Sounds.Victory : Sounds.Defeat);
        // Set first, because the next two lines read it back: of Wounds, Fled and Lesson exactly
        // one is on, and a boss outranks a flight.
        View.Wounds.Active = fight?.setup.type == BattleType.E_Boss;
        View.Fled.Active = HasFled && !View.Wounds.Active;
        View.Lesson.Active = !HasFled && !View.Wounds.Active;
        View.Saying.Text = fight?.Outcome switch
        {
            BattleEnd.OutOfRounds => "二十回合打不完，算你输。",
            BattleEnd.StoodStill => "两边都愣着，这一架没打成。",
            _ => FirstLoss is { Length: > 0 } loss ? loss : "饭要一口一口吃，架要一场一场打。",
        };
        if (fight != null) ShowField(fight);
        else View.Calm.Sprite = BattlePlace.PictureOf(MapSceneSys.Instance.mapid);
        // Must come before Remarks is read below, which repeats the text that ShowWounds puts into
        // Taken.
        if (View.Wounds.Active) ShowWounds(fight!);
        else if (!IsGood) ShowCauses();
        else HasJustLost = false;
        if (IsGood) ShowSpoils();
        // The first that fits is taken. A boss who was hurt but lives has to lead, since isWin is
        // true for him too.
        View.Fought.Verdict.Text = HasWounded ? "没白打" : IsSparring ? "练过了" : IsLastOfAll ? "合上了" : IsAtTheTop ? "到顶了" : "赢了";
        // Remarks does its work only while it is joined here, and marks its one-time explanation
        // as given; reading it twice would lose that line.
        View.Errand.Text = string.Join('　', Remarks().Where(static remark => remark.Length > 0));
        ShowMoreOfTheField();
        ShowEnd();
        // Only now, as the panel was switched off above. While it is open, OnUpdate doesn't count
        // down.
        if (IsSparring) ShowReport();
    }

    /// <summary>What else comes of it: for a task, for the week's list; and whoever is paid for the first time wonders what it says there.</summary>
    IEnumerable<string> Remarks()
    {
        const string Explained = "privilegesExplained";
        MapSceneSys map = MapSceneSys.Instance;
        yield return remark;
        if (isWin && !IsLastOfAll && fight is { setup.type: not (BattleType.E_Normal or BattleType.E_Elit or BattleType.E_Reward or BattleType.E_TaskMonster) })
            yield return Reason(fight);
        // With nothing to pay, AwardText shows the last word among the spoils; here it would be
        // said twice.
        if (!IsUnpaid) yield return LastWord ?? "";
        if (isWin && fight?.setup.type is BattleType.E_Normal or BattleType.E_Elit or BattleType.E_Reward or BattleType.E_TaskMonster)
            yield return TaskSys.ProgressBy(map.BattleId);
        if (HasWounded) yield return View.Taken.Text;
        if (View.Wounds.Active && !isWin && fight!.GetTeam(CampType.E_RED).teamSkill is { } stood && Ward.Of(stood.ward) is { } ward)
            yield return new WardBearer(stood.role.row, ward).Counsel;   // he comes back to him with the next breath
        if (isWin && View.Wounds.Active && BossRankSys.IsDue(map.BattleId, map.InstanceId)) yield return "这周的功劳记在“周榜”上，记得去领。";
        if (!IsGood || givenExp + gold == 0 || Preferences.Player.Get(Explained, 0) == 1) yield break;
        Preferences.Player.Set(Explained, 1);
        yield return "<color=#CDB78C>“VIP”就是街坊，说的是你。</color>";
    }

    /// <summary>He keeps them until the next fight, and the part of his life that pays comes nearer.</summary>
    void ShowWounds(BattleSys fight)
    {
        List<RoleBase> bosses = fight.GetTeam(CampType.E_RED).roles;
        long left = bosses.Sum(static boss => (long)boss.data.mHp), taken = bosses.Sum(static boss => (long)boss.data.LifeBrought) - left;
        // On an exact multiple a whole step is still to go, not 0: with 2.3 steps of life left it
        // is 0.3, with 2 it is 1.
        long toNext = left % RoleData.BossStep is > 0 and var rest ? rest : RoleData.BossStep;
        View.Taken.Text = $"打掉它 {GameUtil.ColorText($"{taken:N0}", ETextColor.Normal_Yellow)} 血，伤口留着";
        // First the bar as it stood before this fight, then as it stands now: with 0.3 of a step
        // to go and 0.2 taken, 0.5 and then 0.7. If 0.9 was taken, a step was crossed, and the
        // start is held at 0 because a negative number wouldn't survive the cast.
        View.ToNext.Show((ulong)Math.Max(0, RoleData.BossStep - toNext - taken), (ulong)RoleData.BossStep, "");
        View.ToNext.Show((ulong)(RoleData.BossStep - toNext), (ulong)RoleData.BossStep, "", rounds: 0);
        View.Next.Text = $"再打掉 {toNext:N0} 血，它就掉一份东西";
    }

    void ShowSpoils()
    {
        UISpoilsView spoils = fight != null ? View.Fought : View.Swept;
        View.Fought.Object.Active = spoils == View.Fought;
        View.Swept.Object.Active = spoils == View.Swept;

        List<BagItem> won = Heap.Sort(rewardItems.Where(IsShown));
        // The first after sorting gets a line of its own. Where the view has a Best place, that
        // line moves there and leaves the list before the rest is bound, so it shows only once.
        List<BagItem[]> lines = [.. won.Take(1).Select(static best => new[] { best }), .. Heap.Lines([.. won.Skip(1)])];
        SceneObject[] best = [];
        if (spoils.Best is { } place && (place.Object.Active = lines.Count > 0))
        {
            Heap.Show(place, lines[0]);
            best = [place.Object];
            lines.RemoveAt(0);
        }
        spoils.Content.BindDataSource(lines.Count, (cell, i) => Heap.Show(cell.Get<UIPrizeView>()!, lines[i]));
        // PayOut reveals them in this order, the best first. The cells are fetched after the
        // binding that fills them.
        SceneObject[] things = [.. best, .. Enumerable.Range(0, lines.Count).Select(spoils.Content.Get)];
        // In a hurry it runs three times as fast: even the longest, 2.42 seconds, then takes about
        // 0.8 and fits into OpenFor.
        payOut = new(View.Object, share => spoils.AwardText.Text = AwardText(share, things.Length > 0), Learning(spoils), things,
            hurry: IsAuto || IsUnpaid && things.Length == 0);
    }

    /// <summary>Whoever has learned something, where the page shows him.</summary>
    (Learner, UILearnerView)[] Learning(UISpoilsView spoils)
    {
        // Matched by id; whoever has learned without being among the fighters is left out. The
        // index found also picks the cell, so the grid must keep the order of Fighters.
        if (fight != null)
        {
            List<RoleBase> ours = Fighters(fight);
            return
            [
                .. from learner in learners
                   let at = ours.FindIndex(role => role.resId == learner.Id)
                   where at >= 0
                   select (learner, ViewAt(View.Fighters, at)),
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

    string AwardText(float share, bool withThings)
    {
        const string Nothing = "这一架不为钱，手脚活络了。";
        if (IsSparring) return "奖励:无";
        if (IsUnpaid && LastWord is { } last) return last;
        if (IsUnpaid) return withThings ? "" : fight?.setup.type switch
        {
            BattleType.E_TaskNpc => "谢礼交差时给。",
            BattleType.E_Reward => "赏银交差时给。",
            _ => Nothing,
        };
        string bonus = Won.IsTaken ? "" : "(含VIP加成)";
        string text = ExpWorthTelling > 0 ? $"经验值{bonus}:{Part(givenExp)}  " : "";
        if (GoldWorthTelling > 0) text += $"{GameUtil.GetCoinName(ECoinType.Gold)}{bonus}:{Part(givenGold)}";
        if (diamond > 0) text += $"  {GameUtil.GetCoinName(ECoinType.Diamond)}:{Part(diamond)}";
        return text;

        // Counts in double, since float loses single units above some 16 million. At the end the
        // amount itself is returned, free of rounding; before that 1235 at a share of 0.5 gives
        // 617.
        ulong Part(ulong amount) => share >= 1 ? amount : (ulong)(amount * (double)share);
    }

    /// <summary>Whoever can't wait sees everything at once; then a tap leads back.</summary>
    void OnTap()
    {
        // No longer true in the last quarter of a second, when a tap closes at once.
        if (payOut is { IsRunning: true })
        {
            payOut.Finish();
            return;
        }
        if (!IsGood && Clock.SinceStart - shownAt < Shock) return;
        AudioManager.Instance.PlaySound(Sounds.Close);
        Close();
    }

    protected override void OnUpdate()
    {
        // An open report only halts the count: elapsed is kept and goes on from there.
        if (!IsSysEnter || !IsAuto || !IsGood || View.BattleDataPanel.Active) return;   // a defeat waits until somebody has seen it
        elapsed += Clock.RealStep;
        View.TextCountDown.Text = $"{Math.Max(OpenFor - elapsed, 0):0.0}秒后自动关闭";
        if (elapsed >= OpenFor) Close();
    }
}
