using System.Collections;

namespace Qelmarch.Game;

/// <summary>A fight on the screen. The map or a play mode begins it, and it is left once its result has been seen.</summary>
public sealed partial class BattleUISys() : PageSys<BattleUISys, UIBattleView>(Page)
{
    const string Page = "uibattle/uibattle";
    const float SpeedStep = 1.5f, TopSpeed = 5;
    const string SpeedKey = "Speedup", AutoKey = "Battleauto";
    /// <summary>Main task that unlocks the higher speeds.</summary>
    [Ref(typeof(ResTaskInfo))] const uint SpeedTask = 1030;
    /// <summary>Most seconds for which a fight waits for its pictures.</summary>
    const double LongestWait = 3;

    readonly BattlePace pace = new();
    BattleSys? battle;
    BattleScene? scene;
    SoundSource? tune;

    /// <summary>Fight that runs or is about to begin; null when there is none.</summary>
    public BattleSys? Battle => battle;

    /// <summary>Fired at the end of a fight. Arguments: whether the fight was won, and whether the player gave up.</summary>
    public event Action<bool, bool>? Over;

    BattlePlan? Plan => battle?.setup as BattlePlan;

    protected override void SysAwake()
    {
        base.SysAwake();
        PlatformTime.IsHeld = () => battle is { batState: not BattleState.E_Over };
    }

    /// <summary>Sets up a fight of the line-up against the enemies that were laid out. False when a side has no fighter.</summary>
    public bool Prepare(BattlePlan plan)
    {
        EndBattle();
        BuildSelfTeam();
        (plan.blue, plan.red) = (selfTeam, enemyTeam);
        try
        {
            plan.PrepareFighters();
            battle = BattleSys.Create(plan);
        }
        catch (Exception fault) { Log.Fault(fault, $"A fight of kind {plan.type}"); }   // the save or a table holds what the rules can't use
        if (battle == null) return false;
        BattlePlace.PictureOf(plan.mapId)?.Picture.Want();
        FighterMovements.Expect(selfTeam, isEnemy: false);
        FighterMovements.Expect(enemyTeam, isEnemy: true);
        return true;
    }

    /// <summary>Builds the scene while the screen is dark, one fighter a frame.</summary>
    public IEnumerator BattleSceneSetup()
    {
        if (battle == null) yield break;
        if (Plan?.HasChief == true) pace.Known.Clear();
        battle.scene = scene = new(battle.setup.mapId, pace);
        foreach (CampType camp in (CampType[])[CampType.E_BLUE, CampType.E_RED])
            foreach (RoleBase role in battle.GetTeam(camp).roles.OrderBy(static role => role.station))
            {
                scene.Add(role);
                yield return null;
            }
        UIBattleView view = UIManager.Instance.GetUI<UIBattleView>(Page)!;
        view.Object.Active = false;   // no button works before the fight begins
        List<Picture> controls = FindControls(view);
        double latest = Clock.SinceStart + LongestWait;
        while (Clock.SinceStart < latest)
        {
            foreach (Picture picture in controls) picture.Want();   // asked for last, they are painted first
            if (scene.IsReady && controls.TrueForAll(static picture => picture.Image != null)) break;
            yield return null;
        }
        scene.Frame();
    }

    /// <summary>Pictures of the buttons and of the heroes' heads.</summary>
    List<Picture> FindControls(UIBattleView view)
    {
        List<Sprite?> sprites = [];
        foreach (Button button in (Button[])[view.BtnSpeedUp, view.BtnAuto, view.BtnEscape])
            sprites.AddRange(button.Object.AllBelow<Image>().Select(static image => image.Sprite));
        foreach (CSTeamOne hero in selfTeam.team_hero) sprites.Add(Assets.Sprite(CNetSys.GetItemData(hero.id)!.head_icon));
        return [.. sprites.OfType<Sprite>().Select(static sprite => sprite.Picture)];
    }

    /// <summary>Called every frame, whatever page is open.</summary>
    public void TickBattle()
    {
        if (battle == null || scene == null) return;
        if (battle.batState == BattleState.E_None && scene.Hud != null && !MaskTransfer.Instance.IsTransferring)
        {
            battle.StartFight();
            Account.PayForFight(battle.Result);
        }
        if (IsSysEnter && battle.batState != BattleState.E_Over)
        {
            pace.IsHalted = CGameRoot.SystemIsOn(SystemEnum.ConfirmWin) || mine.Window.Active || theirs.Window.Active || GuideSys.Instance.IsSysEnter;
            pace.Apply(isOver: battle.batState == BattleState.E_Result);
        }
        if (IsSysEnter && battle.batState is not (BattleState.E_Result or BattleState.E_Over)) PickTarget();
        if (!pace.IsHalted) battle.Advance(Clock.Step);   // the clock stops only from the next frame on
        scene?.Follow();
    }

    protected override void SysEnter()
    {
        base.SysEnter();
        if (battle == null || scene == null) return;
        scene.Hud = new(View, battle, scene.Figures, scene.Eye);
        scene.Over = OnBattleOver;
        // the preference may be left from another account
        bool canHurry = Account.IsMainTaskUnLock(SpeedTask);
        SetSpeed(canHurry ? Preferences.Player.Get(SpeedKey, BattlePace.UsualSpeed) : BattlePace.UsualSpeed);
        View.BtnSpeedUp.SetReady(canHurry);
        battle.IsAuto = View.auto.Active = Preferences.Player.Get(AutoKey, false);
        tune = AudioManager.Instance.PlayFightTune(CurrentMap?.data.is_loop ?? true);
    }

    protected override void AddFunction()
    {
        View.AddListeners(View.BtnSpeedUp, Sounds.Tap, OnBattleSpeedButton);
        View.AddListeners(View.BtnAuto, Sounds.Tap, OnAutoBattleButton);
        View.AddListeners(View.BtnEscape, Sounds.Tap, OnEscapeButton);
        View.AddListeners(View.RestBtn, Sounds.Tap, OnRestButton);
        BindPanels();
    }

    protected override void SysUpdate()
    {
        if (battle is not { batState: BattleState.E_Update }) return;
        tune?.Tension = scene!.Seriousness;
        scene!.Hud!.ShowHeads(battle.GetTeam(CampType.E_BLUE).TotalEnergy, battle.IsAuto);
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
        (battle, scene) = (null, null);
        Clock.Scale = 1;
    }

    void OnBattleOver(bool isWin, bool quit)
    {
        Clock.Scale = 1;
        Log.Info($"The fight has ended: {battle!.Outcome} in round {battle.Round}");
        // A boss's drops and the quality of equipment are drawn only now. With the fight's luck they are the same when the fight is repeated.
        Chance.WithSeed(battle.Luck.State, () => Over?.Invoke(isWin, quit));
    }

    /// <summary>Sets the speed to 2, 3.5 or 5. Any other value, such as that of a damaged preference, becomes 2.</summary>
    void SetSpeed(float speed)
    {
        if (speed is not (BattlePace.UsualSpeed or BattlePace.UsualSpeed + SpeedStep or TopSpeed)) speed = BattlePace.UsualSpeed;
        pace.Speed = speed;
        Preferences.Player.Set(SpeedKey, speed);
        int level = (int)((speed - BattlePace.UsualSpeed) / SpeedStep) + 1;
        View.speedupText.Text = level > 1 ? $"x{level}" : "";
    }

    void OnBattleSpeedButton()
    {
        if (Account.IsMainTaskUnLock(SpeedTask)) SetSpeed(pace.Speed + SpeedStep);
        else MessageTipSys.ShowMessage(FightTexts.HurryIsLocked, TableResMgr.GetRecordById<ResTaskData>(SpeedTask)?.tab_data.name ?? "");
    }

    void OnAutoBattleButton()
    {
        if (battle == null) return;
        battle.IsAuto = View.auto.Active = !battle.IsAuto;
        Preferences.Player.Set(AutoKey, battle.IsAuto);
    }

    /// <summary>Asks first where a defeat weakens the team.</summary>
    void OnEscapeButton()
    {
        if (Plan?.IsWeakable == true) ConfirmWinSys.Ask(FleeQuestion(), Flee, GameUtil.GetText(FightTexts.FleeTitle));
        else Flee();
    }

    /// <summary>Pauses the fight. The Escape key does the same, so that only a tap flees.</summary>
    void OnRestButton()
    {
        if (battle is not { batState: BattleState.E_Update }) return;
        ConfirmWinSys.AskAboutLoss(GameUtil.GetText(FightTexts.Pause), FleeQuestion(),
            GameUtil.GetText(FightTexts.Flee), GameUtil.GetText(FightTexts.FightOn), () =>
            {
                ConfirmWinSys.Instance.Close();
                Flee();
            }, null);
    }

    void Flee() => battle?.ForceDefeat();

    string FleeQuestion()
    {
        int deaths = Account.accountCS.dead_count;
        if (Plan?.IsWeakable == true) return GameUtil.GetText(FightTexts.AskToFlee, deaths, CNetSys.WeaknessAfter(deaths + 1)).Replace('^', '\n');
        return GameUtil.GetText(Plan?.FleeQuestion ?? FightTexts.AskToGiveUp);
    }

    /// <summary>Ends a portrait that is shown, or sends all heroes to the enemy under the pointer.</summary>
    void PickTarget()
    {
        if (!Input.Pressed(0) || Pointer.IsOverInterface) return;
        if (scene!.Hud!.IsIntroducing)
        {
            scene.Hud.EndSplash();
            pace.EndPortrait();
            return;
        }
        if (scene.EnemyAt(Input.Pointer) is not { } enemy) return;
        if (enemy == battle!.SelectedTarget) scene.ShowTarget(enemy);   // shows again that the tap was heard
        else battle.SelectTarget(enemy);
    }
}
