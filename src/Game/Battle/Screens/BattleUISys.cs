using System.Collections;

namespace Qelmarch.Game;

/// <summary>A fight on the screen: begun by the map or a play mode, and left when its result has been seen.</summary>
public sealed partial class BattleUISys() : PageSys<BattleUISys, UIBattleView>(Page)
{
    const string Page = "uibattle/uibattle";
    const float BaseSpeed = 2, SpeedStep = 1.5f, TopSpeed = 5;
    const string SpeedKey = "Speedup", AutoKey = "Battleauto", SpeedToldKey = "SpeedupTold";
    /// <summary>Who has come this far on the main line may hurry.</summary>
    const uint SpeedTask = 1030;
    /// <summary>By then one knows one's people by heart: whoever stands by the wayside is fought quickly.</summary>
    const uint RoutineTask = 1036;
    /// <summary>Nobody waits longer than this for a picture.</summary>
    const double LongestWait = 3;

    readonly BattlePace pace = new();
    BattleSys? battle;
    BattleScene? scene;
    bool isAsked;
    SoundSource? tune;

    /// <summary>The fight that runs, or waits to begin.</summary>
    public BattleSys? Battle => battle;

    /// <summary>The player's team against whoever was laid out; they are painted while it gets dark. False: a side has nobody who can fight.</summary>
    public bool Prepare(BattleSetup setup)
    {
        EndBattle();
        LineUp(setup);
        KnowAgain(setup);
        try { battle = BattleSys.Create(setup); }
        catch (Exception fault) { Log.Fault(fault, $"A fight of kind {setup.type}"); }   // somebody brings along what the rules can't deal with
        if (battle == null) return false;
        BattlePlace.PictureOf(setup.mapId)?.Picture.Want();
        FighterMovements.Expect(selfTeam, isEnemy: false);
        FighterMovements.Expect(enemyTeam, isEnemy: true);
        return true;
    }

    void LineUp(BattleSetup setup)
    {
        BuildSelfTeam();
        (setup.blue, setup.red, setup.answer, setup.foils) = (selfTeam, enemyTeam, Ward.AnswerTo, WardBearer.IsFoiledBy);
    }

    /// <summary>In the dark between map and fight: one after the other comes onto the field.</summary>
    public IEnumerator BattleSceneSetup()
    {
        if (battle == null) yield break;
        if (battle.setup.type.HasChief()) pace.Known.Clear();   // what matters is worth a long look
        battle.scene = scene = new(battle.setup.mapId, pace) { IsRoutine = IsRoutine };
        foreach (CampType camp in (CampType[])[CampType.E_BLUE, CampType.E_RED])
            foreach (RoleBase role in battle.GetTeam(camp).roles.OrderBy(static role => role.station))
            {
                scene.Add(role);
                yield return null;
            }
        UIBattleView view = UIManager.Instance.GetUI<UIBattleView>(Page)!;
        view.Object.Active = false;   // nobody answers there before the fight begins
        Picture[] controls = [.. Controls(view)];
        for (double began = Clock.SinceStart; Clock.SinceStart - began < LongestWait; )
        {
            foreach (Picture one in controls) one.Want();   // asked for last, they are painted first
            if (scene.IsReady && Array.TrueForAll(controls, static one => one.Image != null)) break;
            yield return null;
        }
        scene.Frame();
    }

    /// <summary>What the player wants to tap as soon as it gets light: buttons, and the faces of his team.</summary>
    IEnumerable<Picture> Controls(UIBattleView view) => new[] { view.BtnSpeedUp, view.BtnAuto, view.BtnEscape }
        .SelectMany(static button => button.Object.AllBelow<Image>()).Select(static image => image.Sprite)
        .Concat(selfTeam.team_hero.Select(static one => Assets.Sprite(CNetSys.GetItemData(one.id)!.head_icon)))
        .OfType<Sprite>().Select(static sprite => sprite.Picture);

    /// <summary>By the same rules, without a screen.</summary>
    /// <param name="watch">Before each step.</param>
    internal BattleSys? FightUnseen(BattleSetup setup, Action<BattleSys>? watch = null)
    {
        LineUp(setup);
        if (BattleSys.Create(setup) is not { } fight) return null;
        fight.IsAuto = true;
        fight.StartFight();
        while (fight.batState != BattleState.E_Over)
        {
            watch?.Invoke(fight);
            fight.Tick();
        }
        return fight;
    }

    bool IsRoutine => battle!.setup.type is BattleType.E_Normal or BattleType.E_Elit or BattleType.E_Reward or BattleType.E_TaskMonster
        && Account.IsMainTaskUnLock(RoutineTask);

    /// <summary>Every frame, whatever page is open.</summary>
    public void TickBattle()
    {
        if (battle == null || scene == null) return;
        if (scene.IsOpening)
        {
            Clock.Scale = 1;
            scene.Follow();
            return;
        }
        if (scene.Hud != null) battle.StartFight();   // a no-op from then on
        if (IsSysEnter && battle.batState != BattleState.E_Over)
        {
            pace.IsHalted = isAsked || mine.Window.Active || theirs.Window.Active || GuideSys.Instance.IsSysEnter;
            pace.Apply(scene.IsQuiet, scene.IsPreparing, battle.batState == BattleState.E_Result,
                scene.IsAsGoodAsWon ? BattleSys.LastRound : battle.Round, IsRoutine);
        }
        if (IsSysEnter && battle.batState is not (BattleState.E_Result or BattleState.E_Over)) PickTarget();
        battle.Advance(Clock.Step);
        scene?.Follow();
    }

    protected override void SysEnter()
    {
        base.SysEnter();
        if (battle == null || scene == null) return;
        scene.Hud = new(View, battle, scene.Figures, scene.Eye, role => battle.UseUltimate(role));
        scene.Over = OnBattleOver;
        BeginWards();
        SetSpeed(Preferences.Player.Get(SpeedKey, BaseSpeed));
        View.BtnSpeedUp.SetReady(Account.IsMainTaskUnLock(SpeedTask));
        // Whoever lets his hero walk alone doesn't stand by to call out ultimates.
        battle.IsAuto = View.auto.Active = Preferences.Player.Get(AutoKey, false) || MainGamePageSys.Instance.autoMove;
        TellOfSpeed();
        tune = AudioManager.Instance.PlayFightTune();
        scene.Open();
    }

    protected override void AddFunction()
    {
        View.AddListeners(View.BtnSpeedUp, Sounds.Tap, OnBattleSpeedButton);
        View.AddListeners(View.BtnAuto, Sounds.Tap, OnAutoBattleButton);
        View.AddListeners(View.BtnEscape, Sounds.Tap, OnEscapeButton);
        View.AddListeners(View.RestBtn, Sounds.Tap, OnRestButton);
        View.AddListeners(View.PointedOut, () => battle?.SelectTarget(scene?.Hud?.PointedOut));
        BindPanels();
    }

    protected override void SysUpdate()
    {
        if (battle is not { batState: BattleState.E_Update }) return;
        tune?.Tension = scene!.Seriousness;
        scene!.Hud!.ShowHeads(battle.GetTeam(CampType.E_BLUE).TotalEnergy, battle.IsAuto);
        FollowWards();
        if (battle.SelectedTarget != aimed) GoOnAiming();
    }

    protected override void SysLeave()
    {
        EndBattle();
        base.SysLeave();
    }

    void EndBattle()
    {
        scene?.Hud?.Leave();
        scene?.Leave();
        (battle, scene, isAsked) = (null, null, false);
        Clock.Scale = 1;
    }

    void OnBattleOver(bool isWin, bool quit)
    {
        Clock.Scale = 1;
        uint level = (battle!.setup as BattlePlan)?.Level ?? 0;
        // As tools/Stage begins it again.
        Log.Info($"fight {MapSceneSys.Instance.BattleId} {battle.setup.type} {level} {battle.Seed}: {battle.Outcome} in round {battle.Round}");
        MapSceneSys.Instance.OnBattleFinish(isWin, quit);
        BattleResultSys.Instance.OpenSys(isWin, MapSceneSys.Instance.OverBattle, battle);
    }

    /// <summary>2, 3.5 or 5; whatever else the preferences hold is the first of them.</summary>
    void SetSpeed(float speed)
    {
        if (speed is not (BaseSpeed or BaseSpeed + SpeedStep or TopSpeed)) speed = BaseSpeed;
        pace.Speed = speed;
        Preferences.Player.Set(SpeedKey, speed);
        int level = (int)((speed - BaseSpeed) / SpeedStep) + 1;
        View.speedupText.Text = level > 1 ? $"x{level}" : "";
    }

    void SetAuto(bool on)
    {
        battle!.IsAuto = View.auto.Active = on;
        Preferences.Player.Set(AutoKey, on);
    }

    /// <summary>Once: the button has stood there all the time, but it refused.</summary>
    static void TellOfSpeed()
    {
        if (!Account.IsMainTaskUnLock(SpeedTask) || Preferences.Player.Get(SpeedToldKey, false)) return;
        Preferences.Player.Set(SpeedToldKey, true);
        MessageTipSys.ShowMessage(FightTexts.HurryIsOpen);
    }

    void OnBattleSpeedButton()
    {
        if (Account.IsMainTaskUnLock(SpeedTask)) SetSpeed(pace.Speed + SpeedStep);
        else MessageTipSys.ShowMessage(FightTexts.HurryIsLocked, TableResMgr.GetRecordById<ResTaskData>(SpeedTask)?.tab_data.name ?? "");
    }

    void OnAutoBattleButton()
    {
        if (battle != null) SetAuto(!battle.IsAuto);
    }

    /// <summary>Whoever gets weak knees from it is asked first.</summary>
    void OnEscapeButton()
    {
        if (!MapSceneSys.Instance.IsWeakable) battle?.ForceDefeat();
        else AskToFlee("逃跑");
    }

    /// <summary>A key that is pressed by habit must not lose a fight.</summary>
    void OnRestButton()
    {
        if (battle is { batState: BattleState.E_Update }) AskToFlee("歇口气", "接着打", "溜了");
    }

    void AskToFlee(string title, string no = "", string yes = "")
    {
        isAsked = true;
        int deaths = Account.accountCS.dead_count;
        string question = MapSceneSys.Instance.IsWeakable
            ? GameUtil.GetText(FightTexts.AskToFlee, deaths, (deaths + 1) * CNetSys.WeakAddTime).Replace('^', '\n')
            : battle?.setup.type == BattleType.E_Deadman ? "木人桩站着等你，不催。\n现在溜，也不算输。"
            : "两边都站着，等你喘匀了再打。\n现在溜，算打输。";
        ConfirmWinSys.OpenSys(title, question, no, yes, () => Answer(false), () => Answer(true));

        void Answer(bool runs)
        {
            isAsked = false;
            ConfirmWinSys.Instance.Close();
            if (runs) battle?.ForceDefeat();
        }
    }

    /// <summary>
    /// A tap on an enemy sends everybody to him, as soon as the finger is down: a moment later he may be elsewhere. While somebody is introduced, one
    /// beside them all means that one has seen enough of him.
    /// </summary>
    void PickTarget()
    {
        if (!Input.Pressed(0) || Pointer.IsOverInterface) return;
        BattleHud hud = scene!.Hud!;
        bool isSkipping = hud.IsIntroducing && !hud.IsUnnoticed;
        if (hud.IsIntroducing)
        {
            pace.Skip();
            if (hud.TapSplash()) return;
        }
        if (scene.EnemyAt(Input.Pointer, isSkipping) is not { } enemy) return;
        if (enemy == battle!.SelectedTarget) scene.ShowTarget(enemy);   // he hears that he was heard
        else
        {
            battle.SelectTarget(enemy);
            WarnOf(enemy);
        }
    }
}
